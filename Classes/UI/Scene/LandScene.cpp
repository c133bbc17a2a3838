/*
 * Lays out the clan land on its map, keeps guards, reward and merchant in step with the model, and
 * directs the flights of the player's own avatar. A tap or a panel becomes onMoveToBuilding(),
 * which starts a flight and notes the destination; on arrival onSwordPlayerFlyEnded() acts on it
 * by opening a dialog, asking about a seat or leaving. Event handlers take just a player's id from
 * the payload and read the rest from the model.
 */
#include "UI/Scene/LandScene.h"

#include <cstdlib>

#include "UI/Scene/BuildingNode.h"
#include "UI/clan/land/ClanDealerDlg.h"
#include "UI/clan/land/ClanStoneDlg.h"
#include "UI/clan/land/LandRequests.h"
#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/panels/ChatPanel.h"
#include "UI/panels/ClanLandHotPanel.h"
#include "UI/panels/FlexMenuPanel.h"
#include "UI/panels/LandDirectPanel.h"
#include "UI/panels/ProfilePanel.h"
#include "UI/panels/QuitPanel.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/MapConfig.h"
#include "core/Account.h"
#include "core/CommonUI.h"
#include "core/DownloadLogic.h"
#include "core/Lang.h"
#include "draw/Sprite.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/ServerName.h"
#include "logic/records/Clan.h"
#include "logic/records/CountdownId.h"
#include "logic/records/Player.h"
#include "logic/records/Scene.h"

static const SceneEntry<LandScene> entry(SceneType_Land);

namespace {
// The light that leads out.
constexpr Point beam(88.9f, 17);

int playerLimit() {
    const LandRestrict& limits = model().getLoginVars().land;
    return GameLogic::sharedGameLogic()->isLowResPhone() ? limits.low : limits.high;
}

int random(float range) {
    // random(21) gives 0 to 20. A range below 1 gives 0, where the remainder would divide by zero.
    return range >= 1 ? std::rand() % int(range) : 0;
}
}  // namespace

LandScene::LandScene() : AvatarMapScene(SceneType_Land, playerLimit()) {
    for (EventType type :
         {EventType_ClanQuit, EventType_LandPlayerLeave, EventType_LandPlayerMove, EventType_LandDealerAppear,
          EventType_LandDealerDisAppear, EventType_LandTurnTableInfoArrival, EventType_LandInfoNode})
        registerEvent(type);
}

void LandScene::init() {
    // The table comes back as an event, and refreshArray() counts on the seats and the award being
    // there by then.
    clanLand::requestOwnStones();
    clanLand::requestArray();
    addMap("clanLand/map2.jpg");

    QuitPanel::create(this, this);
    FlexMenuPanel::create(this);
    ClanLandHotPanel::create(this);
    ChatPanel::create(this);
    ProfilePanel::create(this);
    LandDirectPanel::create(this, this);

    // Arrivals are strewn around the beam, in percents of the map: x falls between 78 and 98, y
    // between 7 and 27.
    const int x = int(beam.x + 10 - float(random(21))), y = int(beam.y) + 10 - random(21);
    addOwnAvatar(model().getLandRoom().my, x, y);
    processBk();  // scrolls the map to the avatar

    put(map_, createTransportBeam(), beam);

    addBuilding(BuildingType_Exit, {86.3f, 12});
    stone_ = addBuilding(BuildingType_Stone, {13, 78});
    // The index is the seat's number, the same that HoldPlaces and the guard requests use, so the
    // order here must not change. It runs around the ring from 0 at the lower left.
    constexpr Point seats[] = {{65.6f, 26.2f}, {74, 25.9f},    {78.3f, 33.4f},
                               {74, 40.7f},    {65.6f, 40.7f}, {61.2f, 33.4f}};
    // From the back to the front, or a seat would cover the guard of the one before it.
    for (int i : {3, 4, 2, 5, 0, 1}) seats_[i] = addBuilding(BuildingType(BuildingType_Seat + i), seats[i]);
    array_ = addBuilding(BuildingType_Array, {70.1f, 21.8f});
    award_ = addBuilding(BuildingType_Award, {70.6f, 35});
    // He may have come before the scene was opened; if he comes later, EventType_LandDealerAppear
    // brings him.
    if (model().getClanDealer().status == 1) addMerchant();

    Node* info = LandInfoNode::create(this);
    addChild(info);
    ui().dock(info, 53, 0, DockType_CornerTR);
}

LandBuildingNode* LandScene::addBuilding(BuildingType type, Point place) {
    return put(map_, LandBuildingNode::create(this, type), place);
}

void LandScene::addMerchant() {
    constexpr Point spots[] = {{13.63f, 25.73f}, {26.9f, 78.66f}, {49.95f, 35.73f}, {86.3f, 54.53f}};
    // The record picks one of the four spots; a number above 3 takes the first. The check of
    // merchant_ keeps a repeated event from adding him twice.
    const int spot = model().getClanDealer().pos;
    if (!merchant_) merchant_ = addBuilding(BuildingType_Merchant, spots[spot > 3 ? 0 : spot]);
}

void LandScene::onEventFired(EventType type, IPair* payload) {
    // A lambda, so that the payload is read just for the events that carry a player's id.
    const auto player = [&] { return std::strtoull(payload->getString("uid").c_str(), nullptr, 10); };
    switch (type) {
        case EventType_ClanQuit:
            model().initLandRoom();
            CommonUI::sharedCommonUI()->enterScene(SceneType_Home);
            break;
        case EventType_LandPlayerLeave:
            removePlayer(player());
            break;
        case EventType_LandPlayerMove:
            movePlayer(player());
            break;
        case EventType_LandDealerAppear:
            addMerchant();
            break;
        case EventType_LandDealerDisAppear:
            // LandInfoNode fires this on each buff update without his countdown, so he is often
            // gone already.
            if (merchant_) map_->removeChild(merchant_);
            merchant_ = nullptr;
            break;
        case EventType_LandTurnTableInfoArrival:
            refreshArray();
            break;
        case EventType_LandInfoNode:  // no reward now
            award_->RemoveReleaseAnimtion();
            break;
        default:
            break;
    }
}

void LandScene::refreshArray() {
    // Goes over the seats and not over the table, so that a seat the table no longer lists loses
    // its guard. With entries for 0 and 4, the seats 1, 2, 3 and 5 are emptied.
    const ClanTurnTable& table = model().getClanTurnTable();
    for (int i = 0; i < int(seats_.size()); ++i) {
        const auto held = table.HoldPlaces.find(i);
        if (held == table.HoldPlaces.end())
            seats_[i]->RemovePlayerModel();
        else
            seats_[i]->AddPlayerModel(held->second.cls, ServerName::shown(held->second.name));
    }
    if (table.award_begin_time)
        award_->AddReleaseAnimation();
    else
        award_->RemoveReleaseAnimtion();
}

// --- Flights

void LandScene::onMoveToBuilding(BuildingType type, int x, int y) {
    // A new target replaces a flight still under way. The type noted here is what the arrival is
    // judged by.
    if (own_->getIsFlying()) own_->stopFly();
    own_->flyTo(x, y, {.recentre = true, .report = true});
    own_->setDest(type);
}

// Somewhere around it, so that the players do not all stand on one point.
void LandScene::onMoveToBuilding(BuildingType type) {
    const Size map = map_->getContentSize();
    Point place;
    if (type == BuildingType_Stone || type == BuildingType_Array) {
        const bool isStone = type == BuildingType_Stone;
        const Node* node = isStone ? stone_ : array_;
        const Size size = node->getContentSize();
        // The offset is drawn from a box around the node. A stone 100 wide at x 300 gives 300 + (0
        // to 199) - 50, so 250 to 449; the array's box reaches from one width before it to two
        // widths after.
        place = node->getPosition() +
                Point(float(random(size.width * (isStone ? 2 : 3))), float(random(size.height * 3))) -
                Point(size.width * (isStone ? 0.5f : 1), size.height);
    } else if (type == BuildingType_Anywhere) {
        // A box of the map's open middle: before scaling, x runs from 334.5 to about 779 and y
        // from 367 to about 653.
        place = {ui().getSize(334.5f) + float(random(ui().getSize(445))),
                 ui().getSize(367) + float(random(ui().getSize(286)))};
    }
    onMoveToBuilding(type, int(place.x / map.width * 100), int(place.y / map.height * 100));
}

void LandScene::onQuitPanelClick() {
    // Passing noTrack also wipes a building noted by an earlier click, so a plain exit does not
    // lead to it.
    onQuitPanelClickByTrack(noTrack);
}

void LandScene::onQuitPanelClickByTrack(int buildingId) {
    track_ = buildingId;
    onMoveToBuilding(BuildingType_Exit, landExitX, landExitY);
}

void LandScene::onSwordPlayerFlyEnded(int destination) {
    // Seats 3 and 5, say, arrive as BuildingType_Seat + 3 and + 5. A destination outside the six
    // goes on to the switch, and one without a case there just ends the flight.
    const int seat = destination - BuildingType_Seat;
    if (seat >= 0 && seat < int(seats_.size())) return askForSeat(seat);
    switch (destination) {
        case BuildingType_Stone:
            ClanStoneDlg::create(this);
            break;
        case BuildingType_Merchant:
            // He may have left while the avatar was on its way.
            if (model().getClanDealer().status != 1) return notice("神秘商人尚未出现，请您耐心等待");
            ClanDealerDlg::create(this);
            break;
        case BuildingType_Exit:
            leave();
            break;
    }
}

// --- Guarding a seat of the array

bool LandScene::isOccupyPos() {
    for (const auto& [seat, place] : model().getClanTurnTable().HoldPlaces)
        if (place.player_id == model().ownPlayerId()) return true;
    return false;
}

void LandScene::askForSeat(int seat) {
    // The table may have changed during the flight, so a seat taken meanwhile is passed over
    // without a word. The first seat is free; whoever holds one already is asked to pay for
    // another.
    const ClanTurnTable& array = model().getClanTurnTable();
    if (array.HoldPlaces.count(seat)) return;
    if (isOccupyPos())
        ask(format("您当前已镇守了灵阵，继续镇守空置的灵阵将花费%u仙石，确定吗 ?", array.fill_cost_gold),
            {this, [seat] { guardAnother(seat); }});
    else
        ask("您确定要镇守该灵阵吗 ?", {this, [seat] { guard(seat); }});
}

void LandScene::guard(int seat) {
    // Checked after the player's yes and not before the question, since the buffs can change while
    // the dialog is open.
    const auto& buffs = model().getUserBuffList();
    if (buffs.count(Countdown_GuardRest)) return notice("当前无法镇守，您的镇守能力尚在CD中");
    if (buffs.count(Countdown_ArrayReward)) return notice("聚仙阵领奖时间段，无法镇守灵阵，请等待领奖时间结束");
    clanLand::requestGuard(seat);
}

void LandScene::guardAnother(int seat) {
    // Exactly enough is enough: at a cost of 50, 50 goes through and 49 ends in the notice.
    if (model().getUser().gold < model().getClanTurnTable().fill_cost_gold)
        return notice(Lang::sharedLang()->convertTaiwanWord("您当前的仙石不足，请先充值"));
    clanLand::requestGuardForGold(seat);
}

// --- The way out

void LandScene::leave() {
    model().initLandRoom();
    CommonUI* ui = CommonUI::sharedCommonUI();
    ui->enterScene(SceneType_Home);
    // Read and reset in one step, so one request leads to one building. Without a building, the
    // way ends at the home scene.
    const int building = std::exchange(track_, noTrack);
    if (building == noTrack) return;
    const int city = tables().getMapConfig()->getBuildingInfo(building).city;
    // With the city's files still to be loaded, the dialog takes the place of the track event, and
    // the request for the building is dropped.
    if (DownloadLogic::sharedDownloadLogic()->getIsCityNeedToLoad(city)) {
        ui->showResourceDlg(CommonUI::RestIsMissing, /*enterHomeOnPostpone*/ false);
        return;
    }
    Pair payload;
    payload.set("id", building);
    EventManager::sharedEventManager()->fire(EventType_Track, payload);
}

void LandScene::onExit() {
    // Sent from here and not from leave(), so that it also goes out when the clan is quit.
    clanLand::requestLeave();
    // Or the server's answer would open the land again. When it is entered anew, the room is the next scene's already.
    const SceneBase* current = CommonUI::sharedCommonUI()->getCurrentScene();
    if (!current || current == this || current->getSceneType() != SceneType_Land) model().initLandRoom();
    AvatarMapScene::onExit();
}

const std::map<std::uint64_t, SwordPlayerInfo>& LandScene::getPlayers() const {
    // A reference into the model and no copy, so changes to the room show through it.
    return model().getLandRoom().players;
}

void LandScene::report(int x, int y) {
    clanLand::requestFlight(x, y);
}
