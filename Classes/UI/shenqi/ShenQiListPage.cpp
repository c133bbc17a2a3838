/*
 * Lists the artefacts of the chosen fighter in a grid and keeps the selection that the other pages
 * work on. A tap stores the piece in ShenQiInterData and then announces it. A change of fighter
 * takes a detour: it is fired as an event, and the page updates itself when that event comes back.
 * After a "skill_result" the list is read again, since pieces may be gone.
 */
#include "UI/shenqi/ShenQiListPage.h"

#include <algorithm>

#include "UI/common/kit/FighterFilter.h"
#include "UI/common/kit/ItemCell.h"
#include "UI/common/kit/PieceCells.h"
#include "UI/common/kit/RowList.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/shenqi/ShenQiInterData.h"
#include "core/EventManager.h"
#include "logic/DataManager.h"
#include "logic/records/Item.h"
#include "logic/rules/ArtefactRules.h"

namespace {

// Finds the selection mark among the children of an icon.
constexpr int markTag = 33;

void announce(const char* type, const char* key, int value) {
    Pair payload;
    payload.set("type", type);
    payload.set(key, value);
    EventManager::sharedEventManager()->fire(EventType_ShenQiSelectChanged, payload);
}

void announceSelection() {
    const Equipment* artefact = ShenQiInterData::get()->artefact();
    // The event names the kind. The pages take the piece itself from ShenQiInterData.
    announce("select_item", "itemId", artefact ? artefact->eqId : 0);
}

}  // namespace

// --- Layout

void ShenQiListPage::init() {
    registerEvent(EventType_ShenQiSelectChanged);
    setContentSize(ui().getSize(240, 290));
    filter_ = FighterFilter::create(this, fighterId_, {this, &ShenQiListPage::onChangeFighter});
    grid_ = addPieceGrid(this);
    // Relies on how drawArtefact() builds a cell: the icon is its first child, and the mark is a
    // child of the icon with markTag.
    grid_->onMark = [](Node* cell, bool selected) {
        cell->getChildren().front()->getChildByTag(markTag)->setVisible(selected);
    };
    listArtefacts();
}

void ShenQiListPage::listArtefacts() {
    artefacts_ = ArtefactRules::artefacts(fighterId_);
    grid_->setRows(int(artefacts_.size()), [this](Node* cell, int index) { drawArtefact(cell, index); });
    grid_->showTop();
    // Keeps the selected piece if it is still listed, wherever it now stands, and otherwise takes
    // the first. If 7 was selected and the list is now 5, 7, 9, index 1 is selected; without the 7
    // it is index 0.
    const auto kept = std::ranges::find(artefacts_, ShenQiInterData::get()->selected().itemId);
    select(kept == artefacts_.end() ? 0 : int(kept - artefacts_.begin()));
}

void ShenQiListPage::drawArtefact(Node* cell, int index) {
    int wearer = 0;
    const Equipment* artefact = model().findEquipment(std::uint32_t(artefacts_[index]), &wearer);
    const Press pick{this, [this, index] { onChangeItem(index); }};
    // A piece that is no longer in the model gets a cell for item 0, so there is no null access
    // here.
    ItemCell* icon = ItemCell::create(artefact ? artefact->eqId : 0,
                                      {.frame = "fighter/icon_n.png", .animated = true, .press = pick});
    icon->setTag(artefacts_[index]);
    putPicture(icon, "common/item_bk5.png", {0, 0}, 3)->setTag(markTag);
    addWearer(grid_->putControl(cell, icon, {50, 50}), wearer);
}

// --- Handlers

void ShenQiListPage::select(int index) {
    grid_->select(index);
    ShenQiInterData::get()->select(artefacts_.empty() ? 0 : artefacts_[index]);
}

// Changes nothing itself. fighterId_, the filter and the list follow in onEventFired().
void ShenQiListPage::onChangeFighter(int fighterId) {
    announce("select_fighter", "fighterID", fighterId);
}

void ShenQiListPage::onChangeItem(int index) {
    if (filter_->swallowsTap()) return;
    // Stored before it is announced, because the listeners read the piece from ShenQiInterData and
    // not from the event.
    select(index);
    announceSelection();
}

// The page also hears its own "select_item", which matches neither branch, so announcing does not
// go round in circles. After a "skill_result" nothing is announced, as the other pages get that
// same event.
void ShenQiListPage::onEventFired(EventType, IPair* payload) {
    const std::string type = payload->getString("type");
    if (type == "select_fighter") {
        fighterId_ = payload->getInt("fighterID");
        filter_->setFighter(fighterId_);
        listArtefacts();
        announceSelection();
    } else if (type == "skill_result") {
        // A twin may have been used up.
        listArtefacts();
    }
}
