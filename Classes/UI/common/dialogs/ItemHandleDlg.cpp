/*
 * Lets the player pick a number of items from a pile, for some items also a fighter, and then what
 * to do with them. The item comes as a Pair: its "type" chooses the set of buttons, while
 * "itemType" and "op_mode" have a say in whether a fighter is asked for. init copies the item and
 * builds the title, the count, the fighter's choice and the buttons from it. A press reads the
 * typed count again, gathers the answer in a new Pair, calls the callback with it and closes the
 * dialog.
 */
#include "UI/common/dialogs/ItemHandleDlg.h"

#include <algorithm>

#include "UI/common/base/Palette.h"
#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/CountStepper.h"
#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/GuideSteps.h"
#include "UI/common/kit/KeyboardLift.h"
#include "UI/common/kit/RowList.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/TextButton.h"
#include "core/Openers.h"
#include "draw/Sprite.h"
#include "input/TextField.h"
#include "logic/DataManager.h"
#include "logic/FighterLook.h"
#include "logic/records/Fighter.h"
#include "logic/rules/FighterRules.h"

static const Opens<&ItemHandleDlg::create> itemHandleDlg(openers::itemHandleDlg);

namespace {

// These are used by one fighter; those of type 22 not by the player character.
constexpr int fighterItems[] = {21, 22, 40}, onlyForOthers = 22;
// The "op_mode" in which the bag uses an item, as against selling it and so on.
constexpr int toUse = 3;

// One button of a set: its caption, the method it calls and its place across the dialog in
// percent.
struct Action {
    const char* text;
    void (ItemHandleDlg::*press)();
    float x;
};
constexpr auto one = &ItemHandleDlg::onBtnOneClick, two = &ItemHandleDlg::onBtnTwoClick,
               three = &ItemHandleDlg::onBtnThreeClick, cancel = &ItemHandleDlg::onBtnCancelClick;

// By the item's "type".
const std::vector<Action> buttonSets[] = {
    {},
    {{"使 用", one, 50.5f}},
    {{"使 用", one, 35}, {"卖 出", three, 65}},
    {{"使 用", one, 35}, {"入 鼎", two, 65}},
    {{"使 用", one, 27}, {"入 鼎", two, 50.5f}, {"卖 出", three, 74}},
    {{"卖 出", three, 50.5f}},
    {{"入 鼎", two, 50.5f}},
    {{"入 鼎", two, 35}, {"卖 出", three, 65}},
    {{"装 备", one, 27}, {"入 鼎", two, 50.5f}, {"卖 出", three, 74}},
    {{"镶 嵌", one, 27}, {"入 鼎", two, 50.5f}, {"卖 出", three, 74}},
    {{"合 成", one, 27}, {"入 鼎", two, 50.5f}, {"卖 出", three, 74}},
    {{"确 定", one, 35}, {"取 消", cancel, 65}},
    {{"分 解", one, 35}, {"取 消", cancel, 65}},
};

// Goes by "itemType", which is a different field from the "type" that selects the buttons.
bool isForFighter(int itemType) {
    return std::find(std::begin(fighterItems), std::end(fighterItems), itemType) != std::end(fighterItems);
}

// The first of each family is too poor to be taken apart.
bool canDecompose(const Pair& item) {
    // The last two digits of the number decide: 1201 leaves 1 and is refused, 1202 leaves 2 and is
    // allowed.
    return item.getInt("eqId") % 100 != 1;
}

}  // namespace

ItemHandleDlg* ItemHandleDlg::create(Node* parent, const Pair& item, Callback first, Callback second, Callback third) {
    auto* dialog = autoreleased(new ItemHandleDlg(parent));
    dialog->first_ = std::move(first);
    dialog->second_ = std::move(second);
    dialog->third_ = std::move(third);
    dialog->init(item);
    return dialog;
}

void ItemHandleDlg::init(const Pair& item) {
    // Has to come first, as the helpers below and the later presses all read this copy.
    item_ = item;
    DialogFrame::small(this);
    Label* title = ui().createTextLabel_Lang(item.getString("title"), 100, 20, 14);
    title->setColour(ui().getColorByItemColorType(item.getInt("color")));
    put(this, title, {50, 85});

    // An example for both fields: itemType 21 with type Confirms and op_mode 3 asks for a fighter
    // and puts the count at 62. With another op_mode there is no choice of fighter, and the count
    // stands at 52.
    const int type = item.getInt("type");
    const bool uses = item.getInt("op_mode") == toUse;
    // That taking apart asks for a fighter, too, came with the game.
    const bool asksForFighter = isForFighter(item.getInt("itemType")) &&
                                (type == UsesMeltsOrSells || type == Decomposes || (type == Confirms && uses));
    // Higher when a fighter is to use it, to leave room for the choice.
    addCount(asksForFighter && uses && type != Decomposes ? 62 : 52);
    if (asksForFighter) createBtnSelect();
    addButtons();
}

void ItemHandleDlg::addCount(float y) {
    put(this, ui().createTextLabel_Lang("数 量", 42, 14, 14), {20, y}, 10);

    // The pile is the upper limit. It is handed over as a function, so the stepper reads it from
    // item_ when it needs it.
    count_ = CountStepper::create(this, {.highest = [this] { return item_.getInt("curPile"); }});
    count_->addCutButton(38, y);
    count_->addAddButton(66, y);
    count_->addMaxButton(82, y);

    TextField* field = ui().createTextField("1", 70, 14, 14);
    // The field lies on a button, whose press opens the keyboard. Both states have the same
    // picture, so a press changes nothing in its look.
    auto* box = SpriteButton::buttonWithFiles({field, [field] { field->attachKeyboard(); }}, "common/num_input.png",
                                              "common/num_input.png");
    putControl(this, box, {52.5f, y}, 0);
    put(box, field, {0, 0}, 101);
    count_->showIn(field);
    // Checks the number as soon as the keyboard closes, so a wrong entry is reported then and not
    // first at the answer.
    KeyboardLift::create(this, ui().getSize(30))->onClosed = [this] { readCount(); };
}

void ItemHandleDlg::addButtons() {
    // As unsigned, a negative type turns into a huge number, so the one comparison below stops it
    // along with those past the end. Such an item gets no buttons, as does type 0 with its empty
    // set.
    unsigned type = unsigned(item_.getInt("type"));
    if (type >= std::size(buttonSets)) return;
    // Three common buttons would overlap, and a touch between two of them would press both.
    int width = buttonSets[type].size() > 2 ? 50 : 60;
    for (const Action& action : buttonSets[type])
        actionButtons_.push_back(putButton(this, action.text, {this, action.press}, {action.x, 18}, width));
    if (type == Confirms) GuideSteps::create(this)->add({704, 3104, 3404, 3804}, actionButtons_[0]);
    // The button is shown in any case but stays disabled for an item that canDecompose refuses.
    if (type == Decomposes) {
        GuideSteps::create(this)->add({704}, actionButtons_[0]);
        actionButtons_[0]->setDisable(!canDecompose(item_));
    }
}

// --- The fighter who gets it

void ItemHandleDlg::createBtnSelect() {
    put(this, ui().createTextLabel_Lang("人 物", 42, 14, 14), {20, 40}, 10);

    auto* select = SpriteButton::buttonWithFiles({this, &ItemHandleDlg::onBtnTouchSelectBox}, "pack/select.png",
                                                 "pack/select.png");
    putControl(this, select, {58, 40}, 0);
    // Its box is scaled twice, which came with the game.
    selectedName_ = ui().createTextLabel_Lang("无", ui().getSize(50), ui().getSize(10), 15);
    selectedName_->setColour(palette::yellow);
    put(select, selectedName_, {0, 0}, 2);

    box_ = Sprite::create("compose/select_box2.png");
    put(this, box_, {58.2f, -13}, 99);
    box_->setScaleX(0.88f);
    box_->setVisible(false);

    // For type 22 the player characters are left out, so the list can end up empty.
    bool others = item_.getInt("itemType") == onlyForOthers;
    // The position of an id in fighterIds_ is its row in the list; the names shown and the row
    // tapped both rely on that order.
    for (const auto& [id, fighter] : model().getFighters())
        if (!others || !FighterRules::isCharacter(id)) fighterIds_.push_back(id);

    Size size = select->getContentSize(), row{size.width, ui().getSize(27)};
    Size view{size.width, box_->getContentSize().height};
    fighterList_ = RowList::create(this, {.size = view, .cell = row});
    // Just above the box at 99, which is its background.
    fighterList_->setZ(100);
    // Hangs the list directly under the select button. With the button's middle at 200, its height
    // 40 and a view of 120, the list starts at 200 - 20 - 120 = 60 and its top meets the button's
    // lower edge at 180.
    fighterList_->setPosition(select->getPositionX() - size.width / 2,
                              select->getPositionY() - size.height / 2 - view.height);
    fighterList_->setVisible(false);
    // Finds the highlight by tag 0, which every row has to give it when it is built below.
    fighterList_->onMark = [](Node* row, bool selected) { row->getChildByTag(0)->setVisible(selected); };
    fighterList_->onTap = {this, &ItemHandleDlg::onBtnFighterChose};
    fighterList_->setRows(int(fighterIds_.size()), [this](Node* line, int index) {
        Sprite* highlight = putPicture(line, "upgrade/select_highlight.png", {50, 50});
        highlight->setScaleX(0.78f);
        highlight->setTag(0);
        putText(line, FighterLook::fighterName(fighterIds_[index]), {50, 50}, {.width = 80});
    });
    // With nobody to choose from, the name stays "无" and fighterId_ keeps the value it had.
    if (fighterIds_.empty()) return;
    fighterList_->select(0);
    // The first fighter counts as chosen from the start, so an answer given without opening the
    // list names the one on show.
    fighterId_ = fighterIds_[0];
    selectedName_->setString(FighterLook::fighterName(fighterId_));
}

void ItemHandleDlg::onBtnTouchSelectBox() {
    // The box's visibility is the only record of whether the list is open; list and buttons follow
    // it.
    bool open = !box_->isVisible();
    box_->setVisible(open);
    fighterList_->setVisible(open);
    // The list lies over them, and a touch reaches every control of a dialog.
    for (TextButton* button : actionButtons_) button->setDisable(open);
    // Closing has just enabled every button. For taking apart, the item's own rule must be applied
    // again, or opening and closing the list would free a button that has to stay locked.
    if (!open && item_.getInt("type") == Decomposes) actionButtons_[0]->setDisable(!canDecompose(item_));
}

void ItemHandleDlg::onBtnFighterChose(int row) {
    fighterId_ = fighterIds_[row];
    selectedName_->setString(FighterLook::fighterName(fighterId_));
    // A row can be tapped only while the list is open, so this toggle closes it and gives the
    // buttons back.
    onBtnTouchSelectBox();
}

// --- The answer

bool ItemHandleDlg::readCount() {
    // Only an entry that is no number fails. The notice tells the player, and false keeps the
    // dialog open for another try.
    if (count_->read() != CountStepper::Typed::NoNumber) return true;
    notice("只能输入数字,请重新输入!");
    return false;
}

Pair ItemHandleDlg::makeAnswer() {
    Pair answer;
    // The keys keep their names in the answer. "curPile" is still the whole pile; the number
    // picked goes into "choseNum".
    for (const char* key : {"curPile", "eqId", "binding", "itemId"}) answer.set(key, item_.getInt(key));
    answer.set("choseNum", count_->getCount());
    return answer;
}

void ItemHandleDlg::onBtnOneClick() {
    // Read again at the press, since the field may have changed after the last check.
    if (!readCount()) return;
    Pair answer = makeAnswer();
    answer.set("itemType", item_.getInt("itemType"));
    answer.set("fighterId", fighterId_);
    // The pointer goes back as it came; nothing here looks into it.
    answer.set("ptr", item_.getPtr("ptr"));
    first_(answer);
    close();
}

// For callbacks that need only the item and the count: itemType, fighterId and ptr, which
// onBtnOneClick adds, are not set in this answer.
void ItemHandleDlg::answerShort(const Callback& callback) {
    if (!readCount()) return;
    Pair answer = makeAnswer();
    callback(answer);
    close();
}
