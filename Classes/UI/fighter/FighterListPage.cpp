/*
 * Builds a scrolling column of the party's heads and tells a delegate when another fighter is
 * tapped. The ids are taken once, at construction, and row numbers are indexes into them; one row
 * past the end, if present, opens the hotel. Taps on the list, on a head and from the guide all
 * meet in onRowClick, which keeps the chosen id and the scroll place. That place lives outside the
 * page, so that the list built next can open there.
 */
#include "UI/fighter/FighterListPage.h"

#include "UI/common/base/Dialog.h"
#include "UI/common/kit/GuideSteps.h"
#include "UI/common/kit/RowList.h"
#include "UI/hotel/HotelDlg.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/GeneralConfig.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/NewbieLogic.h"
#include "logic/records/Fighter.h"
#include "logic/rules/FighterRules.h"
#include "logic/rules/WearRules.h"

namespace {
// Apart from the fighters' ids, which are the tags of their heads.
enum : int { frameTag = -2, selectionTag = -3 };
// Written by a tap on a fighter and used up by the next init. It is shared by the lists of all
// dialogs.
float lastPlace = 0;

bool hasSomethingToWear(int fighterId) {
    const Fighter* fighter = model().findFighter(fighterId);
    return fighter && !WearRules::wearable(*fighter).empty();
}
}  // namespace

FighterListPage::FighterListPage(Dialog* dialog, FighterListPageDelegate* delegate, int fighterId)
    : Page(dialog, /*z*/ 1, /*priorityOffset*/ 2),
      delegate_(delegate),
      fighterId_(fighterId),
      ids_(FighterRules::partyInOrder()) {}

void FighterListPage::forgetPlace() {
    lastPlace = 0;
}

void FighterListPage::init() {
    setContentSize(ui().getSize(72, 288));
    ui().drawFrame(this);
    ui().setLayerPosition(this, 8.125f, 45.5f);

    list_ = RowList::create(
        this, {.size = ui().getSize(60, 268), .cell = ui().getSize(52, 52), .gap = ui().getSize(2), .bar = true});
    list_->setPosition(ui().getSize(10), ui().getSize(10));
    list_->onTap = {this, &FighterListPage::onRowClick};
    // The hire row has neither of these pictures, hence the tests for null.
    list_->onMark = [](Node* row, bool selected) {
        if (Node* frame = row->getChildByTag(frameTag)) frame->setVisible(!selected);
        if (Node* selection = row->getChildByTag(selectionTag)) selection->setVisible(selected);
    };
    // Adds one row for hiring while the party is below its limit. With 5 fighters and a limit of 6
    // there are 6 rows, and index 5, equal to the size of ids_, is the hire row.
    const bool recruits = std::ssize(ids_) < FighterRules::partyLimit(model().getUserLevel()) &&
                          NewbieLogic::sharedNewbieLogic()->isHotelMenuOpen();
    list_->setRows(int(ids_.size()) + recruits, [this](Node* row, int index) { buildRow(row, index); });
    // Taking the place also clears it. After a tap at 120 the next list opens at 120, and the one
    // after that at 0 unless a fighter was tapped in between.
    list_->scrollAway(std::exchange(lastPlace, 0));

    // An id that is not in the party is kept, but then no row is selected.
    if (!fighterId_ && !ids_.empty()) fighterId_ = ids_.front();
    if (auto chosen = std::ranges::find(ids_, fighterId_); chosen != ids_.end())
        list_->select(int(chosen - ids_.begin()));
    addGuideSteps();
}

void FighterListPage::buildRow(Node* row, int index) {
    // Heads and the hire button cover their rows, so they need a press of their own that leads to
    // the same handler as the list's.
    const Press press(this, [this, index] { onRowClick(index); });
    if (index == std::ssize(ids_)) {
        list_->putControl(row, SpriteButton::buttonWithSingleFile(press, "fighter/icon-hire.png"), {50, 50});
        return;
    }
    const int id = ids_[std::size_t(index)];
    auto* head = SpriteButton::buttonWithSingleFile(press, GameLogic::sharedGameLogic()->getHeadFile(id));
    list_->putControl(row, head, {50, 50})->setScale(1.3f);
    head->setTag(id);
    putPicture(row, "fighter/icon_n.png", {50, 50}, 4)->setTag(frameTag);
    putPicture(row, "fighter/icon_s.png", {50, 50}, 5)->setTag(selectionTag);

    // Other careers get no emblem.
    if (const int career = tables().getGeneralConfig()->getGeneralInfo(id).career; career >= 1 && career <= 3)
        putPicture(row, format("fighter/fighter_job_%d.png", career), {24, 76}, 6);
    if (const Fighter* fighter = model().findFighter(id))
        putText(row, std::to_string(fighter->level), {92, 78},
                {.colour = UIAdapter::light, .align = Align::Right, .outline = true, .z = 6});
    if (FighterRules::isInFormation(id)) putPicture(row, "fighter/inTeam.png", {76, 26}, 6);
}

void FighterListPage::addGuideSteps() {
    GuideSteps* guide = GuideSteps::create(this);
    // Some steps go on only with a fighter who can be dressed.
    auto add = [&](std::initializer_list<int> steps, int index, bool dresses) {
        // Keeps a step off the hire row and off rows that do not exist. It also covers a search
        // that found nobody, since its index is then the size of ids_.
        if (index >= std::ssize(ids_)) return;
        guide->add(steps, list_->getRow(index), [=, this] {
            onRowClick(index);
            return !dresses || hasSomethingToWear(fighterId_);
        });
    };
    add({902}, int(std::ranges::find_if_not(ids_, FighterRules::isCharacter) - ids_.begin()), false);
    add({3108, 3408, 3808}, 1, true);
    add({3110, 3410, 3810}, 2, true);
    add({3412, 3812}, 3, false);
    add({3814}, 4, true);
}

void FighterListPage::onRowClick(int index) {
    if (index == std::ssize(ids_)) return onBtnRecruitClick();
    // Stored before the test for a change, so that a tap on the fighter already chosen records the
    // place too.
    lastPlace = list_->getScrolledAway();
    const int id = ids_[std::size_t(index)];
    // Sets the new id and compares the old one in a single step; the delegate hears nothing when
    // they are equal.
    if (std::exchange(fighterId_, id) == id) return;
    list_->select(index);
    if (delegate_) delegate_->onFighterListPageFighterChanged(std::uint16_t(id));
}

void FighterListPage::onBtnRecruitClick() {
    if (!NewbieLogic::sharedNewbieLogic()->isHotelMenuOpen()) return notice("酒馆未开启");
    // The dialog's parent has to be read before the dialog is removed, as the hotel takes its
    // place there. Nothing of this page is used after the removal.
    Node* dialog = getParent();
    HotelDlg::create(dialog->getParent());
    dialog->removeFromParent();
}
