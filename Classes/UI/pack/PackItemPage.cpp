/*
 * Shows the cells of one tab in rows of seven and turns taps into item windows or a selection.
 * show() is the root: it reads the cells, clears what belonged to the old ones and has the list
 * call buildCell() for its places; the guide steps come last, because they point into the list's
 * rows. highlights_ and selection_ both go by index into cells_, so they hold just until the next
 * show(). The selection is kept apart from the pictures, which lets cells be chosen before they
 * are built.
 */
#include "UI/pack/PackItemPage.h"

#include <algorithm>

#include "UI/common/kit/DrawnPieces.h"
#include "UI/common/kit/GuideSteps.h"
#include "UI/common/kit/RowList.h"
#include "UI/item/ItemInforCittaView.h"
#include "UI/item/ItemInforEquipmentView.h"
#include "UI/item/ItemInforItemView.h"
#include "UI/item/ItemInforSkillView.h"
#include "UI/item/ItemInforTrumpView.h"
#include "UI/pack/FramedItem.h"
#include "UI/pack/PackDlg.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "logic/Bag.h"
#include "logic/ChatLink.h"
#include "logic/records/ItemKinds.h"
#include "logic/rules/ItemRules.h"

using PackRules::Cell;
using PackRules::Tab;

namespace {
constexpr int columns = 7;
// Above the button's own look.
enum { highlightZ = 8, iconZ, markZ };
// selectColours() relies on this order, as it compares an item's colour with a lowest and a
// highest number.
enum { White = 1, Green, Blue };

ItemInfo itemOf(const Cell& cell) {
    return tables().getItemConfig()->getItemInfo(cell.itemId);
}

// 魂魄, which can be taken apart.
bool isEquipmentSoul(int itemId) {
    return itemId >= 7000 && itemId <= 7999;
}

// In points from the middle of the cell.
template <class T>
T* putOn(Node* cell, T* node, Point offset, int z) {
    cell->addChild(node, z);
    node->setPosition(offset);
    return node;
}
}  // namespace

PackItemPage* PackItemPage::create(PackDlg* bag) {
    return autoreleased(new PackItemPage(bag));
}

PackItemPage::PackItemPage(PackDlg* bag) : Page(bag), bag_(bag) {
    setContentSize(ui().getSize(480, 256));
    ui().setLayerPosition(this, 50, 50);
    ui().drawFrame(this);
    // The middles of the columns lie at 10 % to 88 % of the width, the bar at 99 %.
    const float width = getContentSize().width;
    list_ = RowList::create(this, {.size = {0.96f * width, ui().getSize(246)},
                                   .cell = {0.13f * width, ui().getSize(90)},
                                   .columns = columns,
                                   .bar = true});
    ui().setPosition(list_, 3.5f, 1);
    guide_ = GuideSteps::create(this);
}

void PackItemPage::show(Tab tab, pack::Mode mode) {
    tab_ = tab;
    mode_ = mode;
    cells_ = PackRules::cells(tab);
    // The old pictures go with the old rows, and the old indices would now mean other cells, so
    // both must be emptied before the list builds.
    highlights_.clear();
    selection_.clear();
    greenAndBlue_ = all_ = false;
    // Rounds up to full rows, and an empty tab still gets one: 15 cells give (15 + 6) / 7 = 3 rows
    // with 6 empty places, 0 cells give 0 and so 1.
    const int rows = std::max(1, (int(cells_.size()) + columns - 1) / columns);
    list_->setRows(rows * columns, [this](Node* place, int index) { buildCell(place, index); });
    addGuideSteps();
}

void PackItemPage::showTop() {
    list_->showTop();
}

void PackItemPage::buildCell(Node* place, int index) {
    if (index >= int(cells_.size())) {
        putPicture(place, "pack/item_shadow.png", {50, 50});
        return;
    }
    const Cell cell = cells_[index];
    const ItemInfo item = itemOf(cell);
    // The cell is copied, but mode_ is read at the moment of the tap.
    const Press press(this, [this, cell, index] {
        mode_ == pack::Mode::Browse ? openWindow(cell) : select(index, !isSelected(index));
    });
    Node* button =
        list_->putControl(place, SpriteButton::buttonWithSingleFile(press, "pack/item_pattern.png"), {50, 50});

    highlights_[index] = putPicture(button, "pack/item_highlight.png", {0, 0}, highlightZ);
    // A cell can be chosen through the bar before it is built, so the picture takes its state from
    // the selection.
    highlights_[index]->setVisible(isSelected(index));
    putOn(button, framedItem(cell.itemId), {0, 20}, iconZ)->setScale(0.95f);
    Label* name = ui().createTextLabel_Lang(item.name, 50, 22, 10);
    putOn(button, name, {0, ui().getSize(-26)}, markZ)->setColour(ui().getColorByItemColorType(item.color));
    // A cell with a number is a single piece and shows no count. Others ask for at least 3 digits:
    // a count of 5 takes 3, one of 1234 takes 4.
    if (!cell.number)
        putOn(button, ui().getImageNum(cell.count, std::max(3, digitCount(cell.count)), /*enhance*/ false),
              {ui().getSize(-4), ui().getSize(-8)}, markZ);
    if (cell.enhanceLevel)
        putOn(button, ui().getImageNum(cell.enhanceLevel, /*digits*/ 3, /*enhance*/ true),
              {ui().getSize(-3.5f), ui().getSize(19)}, markZ);
    if (cell.bound) putOn(button, Sprite::create("common/lock.png"), {-28, 48}, markZ)->setScale(1.3f);
}

// The tutorial has the newcomer open his gift boxes. It gives up on one that is not there.
void PackItemPage::addGuideSteps() {
    guide_->clear();
    for (const auto& [step, box] : {std::pair{702, 18}, {3102, 19}, {3402, 20}, {3802, 21}}) {
        const auto cell = std::ranges::find(cells_, box, &Cell::itemId);
        if (cell == cells_.end()) {
            guide_->listen({step}, [] { return false; });
            continue;
        }
        guide_->add({step}, list_->getRow(int(cell - cells_.begin())), [this, cell = *cell] {
            // The box can have been used up since the step was set, so the bag is asked again.
            if (!Bag::count(cell.itemId)) return false;
            openWindow(cell);
            return true;
        });
    }
}

// --- Browsing

void PackItemPage::openWindow(const Cell& cell) {
    // Holds the bag and a copy of the cell, not an index into cells_, so an open window still acts
    // on its own item after a rebuild. The first two buttons share it; the function number in the
    // pair tells them apart.
    const Callback operate(bag_, [bag = bag_, cell](Pair& pair) { pack::operate(bag, cell, pair.getInt("function")); });
    const auto actions = [&](Callback third, bool showsFlaunt = true) {
        return ItemActions{.firstButton = operate,
                           .secondButton = operate,
                           .thirdButton = std::move(third),
                           .flaunt = [id = cell.id()] { ChatLink::showItem(id); },
                           .showsFlaunt = showsFlaunt};
    };
    const auto openOrdinary = [&](int layout, const ItemActions& actions) {
        ItemInforItemView::createWithPackItemPage(bag_, cell.itemId, layout, actions);
    };
    const int type = itemOf(cell).type;
    const Callback study(bag_, &PackDlg::onShowPackToCittaPage);
    const Callback wear(bag_, &PackDlg::onShowPackToFighterPage);
    const bool booksOrSouls = tab_ == Tab::Books || tab_ == Tab::Souls || tab_ == Tab::Spirits;
    const ItemRules::Teaching teaching = booksOrSouls ? ItemRules::teaches(cell.itemId) : ItemRules::Teaching();

    // The order of the cases decides: numbered pieces first, then the gem tab, then souls by id,
    // and after that what the item teaches. Item 7500 on the souls tab thus gets the decomposable
    // window, whatever teaches() has found.
    if (cell.number && ItemType::isGear(type))
        ItemInforEquipmentView::create(bag_, int(cell.number), ItemInforEquipmentView::InBag, actions(wear));
    else if (cell.number)
        ItemInforTrumpView::create(bag_, int(cell.number), ItemInforTrumpView::InBag, actions(wear));
    else if (tab_ == Tab::Gems)
        openOrdinary(ItemInforItemView::Gem, actions({bag_, &PackDlg::onShowPackToUpgradePage}));
    else if (booksOrSouls && isEquipmentSoul(cell.itemId))
        openOrdinary(ItemInforItemView::Decomposable, actions(operate, false));
    else if (teaching.kind == ItemRules::Teaching::Skill)
        ItemInforSkillView::createWithPackItemPage(bag_, teaching.id, actions(study));
    else if (teaching.kind == ItemRules::Teaching::Citta)
        ItemInforCittaView::createWithPackItemPage(bag_, teaching.id, actions(study));
    else if (booksOrSouls || type == ItemType::TrumpMaterial || type == ItemType::ArtefactMaterial)
        openOrdinary(ItemInforItemView::Composable, actions({bag_, &PackDlg::onShowPackToComposePage}));
    else
        openOrdinary(ItemInforItemView::Usable, actions(operate));
}

// --- Choosing

bool PackItemPage::isSelected(int index) const {
    return std::ranges::find(selection_, index) != selection_.end();
}

// An index is not entered twice, or getSelection() would hand over the same cell twice.
void PackItemPage::select(int index, bool selected) {
    if (!selected)
        std::erase(selection_, index);
    else if (!isSelected(index))
        selection_.push_back(index);
    // A cell that has not been built has no picture, and operator[] alone would insert a null one.
    if (highlights_.count(index)) highlights_[index]->setVisible(selected);
}

// Cells outside the range keep their state, but those inside it are dropped even if they were
// chosen by hand. Green to Blue means the colours 2 and 3.
void PackItemPage::selectColours(int lowest, int highest, bool selected) {
    for (int index = 0; index < int(cells_.size()); ++index)
        if (const int colour = itemOf(cells_[index]).color; colour >= lowest && colour <= highest)
            select(index, selected);
}

void PackItemPage::selectAllGreenBlueEquip() {
    // The flag remembers the last press, not the cells: if a tap has dropped one of them since,
    // the next press drops the rest.
    greenAndBlue_ = !greenAndBlue_;
    selectColours(Green, Blue, greenAndBlue_);
}

// All that one would sell.
void PackItemPage::selectAll() {
    all_ = !all_;
    selectColours(White, Blue, all_);
}

pack::Cells PackItemPage::getSelection() const {
    pack::Cells chosen;
    for (int index : selection_) chosen.push_back(cells_[index]);
    return chosen;
}
