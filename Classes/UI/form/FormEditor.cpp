/*
 * Shows a line-up on a diamond grid and lets fighters be dragged between its cells and a paged
 * list. shown_ is a working copy: initTempForm() fills it from saved(), a drop or another
 * formation changes it, and refresh() draws it before save() is called. A fighter keeps one
 * figure, visible on his cell or hidden over his head in the list, so his touches reach the same
 * object either way. build() has to run first, and not from this class's constructor, because it
 * calls saved(), which only a subclass defines.
 */
#include "UI/form/FormEditor.h"

#include <climits>
#include <utility>

#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/ScreenKit.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/FormConfig.h"
#include "logic/DataManager.h"
#include "logic/FighterLook.h"
#include "logic/GameLogic.h"
#include "logic/records/Fighter.h"
#include "logic/rules/BattleRules.h"

namespace {
constexpr int listRows = 7, perPage = 3 * listRows;
constexpr int draggedZ = 80;

// The grid is a diamond of five by five.
Point cellPoint(int cell) {
    // Cell 7 is row 1, column 2: x is 37 + 63 + 130 = 230 and y is 93 - 35 + 74 = 132, before
    // scaling. A higher row lowers y and a higher column raises it, which makes the diamond.
    const int row = cell / 5, column = cell % 5;
    return Point(37 + 63 * row + 65 * column, 93 - 35 * row + 37 * column) * ui().getScaleFactor();
}

// In the order of the formation's slots.
std::vector<int> openCells(int formation) {
    std::vector<int> cells;
    // A slot whose grid number lies past the last cell is left out.
    for (const auto& [slot, position] : tables().getFormConfig()->getFormInfo(formation).positions)
        if (position.grid < battleRules::slotCount) cells.push_back(position.grid);
    return cells;
}
}  // namespace

void FormEditor::build(bool closesByTouchOut, Handler<Node*> close) {
    const auto frame = DialogFrame::full(
        this, {.titleBar = false, .resizesDialog = false, .closeByTouchOut = closesByTouchOut, .close = close});
    background_ = frame.background;
    frame.closeButton->setZ(120);
    ui().drawFrameInRect(background_, ui().getSize(3, 3, 112, 314));
    ui().drawFrameInRect(background_, ui().getSize(118, 3, 356, 314));

    addChild(fighterList_ = ui().createLayer(102, 308));
    ui().setLayerPosition(fighterList_, 12.3f, 50);
    modeButton_ = putButton(this, "选择阵型", {this, &FormEditor::onBtnSwitchClick}, {37, 78});
    modeButton_->setZ(10);
    putText(this, "拖动角色改变阵位", {36, 4.5f}, {.z = 3});

    addChild(pager_ = ui().createLayer(480, 320), 1);
    const auto addArrow = [this](const char* picture, int by, float x) {
        auto* arrow = SpriteButton::buttonWithSingleFile({this, [this, by] { turnPage(by); }}, picture);
        putControl(this, pager_, arrow, {x, 6.5f});
    };
    addArrow("common/page_pre.png", -1, 4.2f);
    addArrow("common/page_next.png", 1, 20.5f);
    pageLabel_ = putText(pager_, "", {12.5f, 6.5f}, {.size = 11});

    initTempForm(0);
    initPlayer();
    formList_ = FormListPage::create(this, this, shown_.formation);
    refresh();
}

// With 0 the saved formation stays. With another one the saved line-up, not the one on screen, is
// carried over to its open cells. Entries at slotCount or beyond are dropped at the end, in either
// case.
void FormEditor::initTempForm(std::uint16_t formationId) {
    shown_ = saved();
    if (formationId && formationId != shown_.formation) {
        const std::vector<int> cells = openCells(formationId);
        shown_ = {formationId, FormRules::carryOver(shown_.lineUp, {cells.begin(), cells.end()})};
    }
    std::erase_if(shown_.lineUp, [](const auto& place) { return place.first >= battleRules::slotCount; });
}

void FormEditor::initPlayer() {
    for (const auto& [id, fighter] : model().getFighters()) {
        const Colour colour = ui().getColorByFighterPotential(fighter.potential_1);
        addToTouchList(figures_[id] = FormDragPlayer::create(this, id, FighterLook::fighterName(id), colour, this));
    }
    // When the last page is full, an empty one follows. It came with the game.
    pageCount_ = int(figures_.size()) / perPage + 1;
}

// -- Drawing

void FormEditor::reload() {
    initTempForm(0);
    formList_->refreshForm(shown_.formation);
    refresh();
}

void FormEditor::refresh() {
    refreshTypeBk();
    refreshPlayer();
    refreshForm();
}

void FormEditor::refreshTypeBk() {
    // exchange() nulls the member as the node goes, so the early return for formation 0 leaves no
    // pointer to a removed picture.
    background_->removeChild(std::exchange(typePicture_, nullptr));
    removeChild(std::exchange(namePicture_, nullptr));
    if (!shown_.formation) return;
    const int type = FormRules::typeOf(shown_.formation);
    typePicture_ = putPicture(background_, format("form/type/%d.jpg", type), {61.67f, 34});
    namePicture_ = putPicture(this, format("form/name/%d.png", type), {37, 90}, 2);
}

void FormEditor::refreshPlayer() {
    fighterList_->removeAllChildren();
    // The heads went with the list's children, so their pointers must go too.
    heads_.clear();
    std::vector<std::uint16_t> order;
    for (const auto& [id, figure] : figures_) order.push_back(id);
    sortFighters(order);

    // Starts below 0 so that fighters of earlier pages get negative slots. On page 2 it starts at
    // -21, and the twenty-second unplaced fighter gets slot 0.
    int slot = -(page_ - 1) * perPage;
    for (std::uint16_t id : order) {
        const int cell = FormRules::cellOf(shown_.lineUp, id);
        const bool placed = cell != FormRules::theList;
        // Counted before the dragged fighter is skipped, so the others do not move up into his
        // gap.
        const int ownSlot = placed ? -1 : slot++;
        // The answer to the last drop may come in the middle of the next drag.
        if (id == dragged_) continue;
        FormDragPlayer* figure = figures_[id];
        figure->setInForm(placed);
        figure->setVisible(placed);
        if (placed) {
            figure->setCentre(cellPoint(cell));
            figure->setZ(battleRules::drawingOrder(cell));
        } else if (ownSlot >= 0 && ownSlot < perPage) {
            heads_[id] = addHead(id, ownSlot);
            // The figure is the editor's child and the head is the list's, hence the sum. The
            // hidden figure then takes the touches on the head.
            figure->setCentre(fighterList_->getPosition() + heads_[id]->getPosition());
        }
    }
}

Node* FormEditor::addHead(std::uint16_t fighterId, int slot) {
    // Fills down the columns: slot 9 is column 1, row 2, so x is 50 percent and y is firstRow less
    // two steps.
    const Point place(17 + 33 * (slot / listRows), rules_.firstRow - rules_.rowStep * float(slot % listRows));
    Sprite* head = putPicture(fighterList_, GameLogic::sharedGameLogic()->getHeadFile(fighterId), place, 1);
    head->setScale(0.85f);
    putPicture(head, "form/item.png", {50, 50})->setScale(0.8f);
    markHead(head, fighterId);
    return head;
}

void FormEditor::refreshForm() {
    formList_->setVisible(!listMode_);
    fighterList_->setVisible(listMode_);
    pager_->setVisible(listMode_);
    pageLabel_->setString(format("第 %d/%d 页", page_, pageCount_));
    modeButton_->setText(listMode_ ? "选择阵型" : "选择散仙");
}

// -- The player's choices

void FormEditor::onBtnSwitchClick() {
    listMode_ = !listMode_;
    refreshForm();
}

void FormEditor::turnPage(int by) {
    page_ = std::clamp(page_ + by, 1, pageCount_);
    refresh();
}

void FormEditor::onFormListPageFormChanged(std::uint16_t formationId) {
    initTempForm(formationId);
    refresh();
    save();
}

// One figure at a time. A placed fighter can be picked up in both modes, a listed one only while
// the list is shown, his head is on this page and the subclass lets him go. His head is hidden,
// since the figure now stands for him.
bool FormEditor::onFormDragPlayerBegan(std::uint16_t fighterId) {
    if (dragged_ || !figures_.count(fighterId)) return false;
    if (FormRules::cellOf(shown_.lineUp, fighterId) == FormRules::theList) {
        const auto head = heads_.find(fighterId);
        if (!listMode_ || head == heads_.end() || !canLeaveList(fighterId)) return false;
        head->second->setVisible(false);
    }
    dragged_ = fighterId;
    figures_[fighterId]->setZ(draggedZ);
    figures_[fighterId]->setVisible(true);
    return true;
}

void FormEditor::onFormDragPlayerEndded(std::uint16_t fighterId) {
    if (fighterId != dragged_) return;
    // Cleared before refresh(), which skips the dragged fighter and would leave his figure where
    // it was let go.
    dragged_.reset();
    const auto outcome =
        FormRules::drop(shown_.lineUp, fighterId, targetAt(figures_[fighterId]->getCentre()), rules_.keeps);
    refresh();
    if (outcome == FormRules::Drop::Refused) notice(rules_.refusal);
    if (outcome == FormRules::Drop::Changed) save();
}

// The nearest open cell within reach, else the list where that is shown.
int FormEditor::targetAt(Point centre) const {
    const Size reach = ui().getSize(60, 40);
    const bool overList = listMode_ && centre.x < fighterList_->getBoundingBox().right();
    // A cell within reach wins over the list. Of two cells the smaller square distance counts:
    // offsets of 30 and 10 give 1000 and beat 20 and 30 with 1300. On a tie the earlier slot
    // stays.
    int target = overList ? FormRules::theList : FormRules::nowhere, nearest = INT_MAX;
    for (int cell : openCells(shown_.formation)) {
        const Point point = cellPoint(cell);
        const int dx = std::abs(int(point.x) - int(centre.x)), dy = std::abs(int(point.y) - int(centre.y));
        if (dx > int(reach.width) || dy > int(reach.height) || dx * dx + dy * dy >= nearest) continue;
        nearest = dx * dx + dy * dy;
        target = cell;
    }
    return target;
}
