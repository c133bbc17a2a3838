#include "UI/chat/ChatTeamJoin.h"

#include "UI/chat/ChatRequests.h"
#include "UI/chat/ChatRoomPasswordDlg.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/copy/CopyRequests.h"
#include "UI/travel/TrackTo.h"
#include "config/ConfigManager.h"
#include "config/CopyConfig.h"
#include "config/ScreenTables.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/Travel.h"
#include "logic/records/Copy.h"
#include "logic/records/Scene.h"
#include "logic/rules/CopyRules.h"

namespace {

using CopyRules::Normal, CopyRules::Hard;

// 0 for a dungeon that does not exist, or that has no team rooms.
int entranceOf(int dungeon) {
    // Of the first six, also where the table names none.
    constexpr int first[] = {776, 2067, 5906, 8198, 12818, 10512};
    const auto dungeons = tables().getCopyConfig()->GetCopyInfoList();
    if (!dungeons.contains(dungeon)) return 0;
    return dungeon >= 1 && dungeon <= int(std::size(first)) ? first[dungeon - 1] : dungeons.at(dungeon).buildId;
}

}  // namespace

ChatTeamJoin* ChatTeamJoin::create() {
    auto* join = autoreleased(new ChatTeamJoin);
    join->registerEvent(EventType_CopyGroupProgress);
    return join;
}

void ChatTeamJoin::begin(const ChatMarkup::Team& team) {
    if ((team.difficulty != Normal && team.difficulty != Hard) || !entranceOf(team.dungeon)) return;
    pending_ = team;
    dungeon::requestProgress();
}

const char* ChatTeamJoin::refusal(const ChatMarkup::Team& team) {
    enum { BelowDungeon, SoloNotPassed, NormalUsedUp, BelowRoom, NormalNotPassed, HardUsedUp };
    const auto& tips = ScreenTables::copyRoomJoinTips;
    const int level = GameLogic::sharedGameLogic()->getPlayerLevel();
    const CopyProgressInfo& progress = model().getCurrentCopyProgressInfo().ProgressInfos[team.dungeon];
    if (level < tables().getCopyConfig()->GetCopyInfoById(team.dungeon).enterlevel) return tips[BelowDungeon];
    if (team.difficulty == Normal) {
        if (!progress.isPass0) return tips[SoloNotPassed];
        if (progress.pass1 == 1) return tips[NormalUsedUp];
    } else {
        if (!progress.isPass1) return tips[NormalNotPassed];
        if (progress.pass2 == 1) return tips[HardUsedUp];
    }
    return level < team.minLevel ? tips[BelowRoom] : nullptr;
}

void ChatTeamJoin::onEventFired(EventType, IPair*) {
    if (!pending_) return;
    const ChatMarkup::Team team = *std::exchange(pending_, {});
    if (const char* why = refusal(team)) return notice(why);
    if (!team.hasPassword) return enterRoomRequest(team, "");
    ChatRoomPasswordDlg::create(getParent()->getParent(), {this, [this, team](Pair& answer) {
                                                               enterRoomRequest(team, answer.getString("password"));
                                                           }});
}

// The model hears of the room only now: a link that was refused leaves a journey alone that is under way.
void ChatTeamJoin::enterRoomRequest(const ChatMarkup::Team& team, const std::string& password) {
    if (!isOnStage()) return;
    model().getChat_CopyID() = team.dungeon;
    model().getChat_RoomID() = team.room;
    model().getChat_CopyDiff() = team.difficulty;
    model().getChat_CopyIsPW() = team.hasPassword;
    model().getChat_MinLevel() = team.minLevel;
    model().getChat_Password() = password;
    // Only for who sets off or stands there: others would enter the room on their next visit, however much later.
    const int entrance = entranceOf(team.dungeon), destination = model().getCity().toLoc;
    model().getChat_CopyRoomEnable() = !travel::isIdling() && (!destination || destination == entrance);

    Node* scene = getParent()->getParent();
    getParent()->removeFromParent();
    trackTo(scene, entrance);
    model().getCopyRoomIsPassWard() = !password.empty();  // for the invitations that he sends from the room
}

void ChatTeamJoin::onExit() {
    unregisterAllEvents();
    Node::onExit();
}
