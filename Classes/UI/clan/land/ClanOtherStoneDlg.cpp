/*
 * Lets the player harvest the ripe stones of one other member. create() stores that owner and asks
 * for his stones; when the arrival event comes, the base class draws them through isUnlocked() and
 * decorate(), and a tap goes to onStoneClicked().
 */
#include "UI/clan/land/ClanOtherStoneDlg.h"

#include "UI/clan/ClanLook.h"
#include "UI/clan/land/LandRequests.h"
#include "base/Log.h"
#include "logic/DataManager.h"
#include "logic/ServerName.h"
#include "logic/records/Clan.h"

ClanOtherStoneDlg* ClanOtherStoneDlg::create(Node* parent, std::uint64_t owner) {
    auto* dialog = autoreleased(
        new ClanOtherStoneDlg(parent, {EventType_LandStoneOtherInfoArrival, Countdown_FirstOtherStone, "冷却时间 "}));
    dialog->owner_ = owner;
    dialog->init();
    // Sent after init() has registered for the arrival event, so that the answer finds a listener.
    clanLand::requestStonesOf(owner);
    return dialog;
}

bool ClanOtherStoneDlg::isUnlocked(int stone) const {
    return model().getClanStone().otherStoneInfoes.contains(stone);
}

void ClanOtherStoneDlg::decorate(Node* layer, int stone, float x) {
    // The lookup with at() below needs an existing entry; showStones() calls this just for stones
    // that isUnlocked() has found in the same map.
    putPicture(layer, "clanLand/stoneI2.png", {x + 9, 26});
    putText(layer, format("还可以收获%d次", model().getClanStone().otherStoneInfoes.at(stone).steal_count), {x, 46},
            {.size = 10, .colour = UIAdapter::light, .width = 51, .outline = true});
}

void ClanOtherStoneDlg::onStoneClicked(int stone) {
    if (!isUnlocked(stone)) return;
    if (!isRipe(stone)) return notice("该龙魂石正处在冷却时间中，任何人无法进行收获");
    harvest(owner_, stone);
}

void ClanOtherStoneDlg::onEventFired(EventType type, IPair* payload) {
    if (type == EventType_LandStoneOtherInfoArrival)
        title_->setString(ServerName::shown(model().getClanStone().name_string) + "的龙魂石");
    StonesDlg::onEventFired(type, payload);
}
