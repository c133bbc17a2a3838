/*
 * Answers the events that the home scene has registered for and decides what opens when the avatar
 * lands. A journey runs through here in steps: a track event calls goTo, the move inside the city
 * sends the avatar flying and closes the open panels, and onFlyingPlayerEnded picks by the
 * building's type what to show or request. A building with people leads to a talk or to its build
 * panel. Both slide in under a tag, by which other methods find them.
 */
#include "UI/Scene/CopyEntry.h"
#include "UI/Scene/HomeScene.h"
#include "UI/campwar/CTWarDlg.h"
#include "UI/clan/ClanDlg.h"
#include "UI/clan/ClanListDlg.h"
#include "UI/clan/ClanRequests.h"
#include "UI/clan/war/ClanBattleDlg.h"
#include "UI/clan/war/WarRequests.h"
#include "UI/common/dialogs/LevelupRecruitDlg.h"
#include "UI/common/kit/FindChild.h"
#include "UI/copy/CopyDlg.h"
#include "UI/copy/CopyRequests.h"
#include "UI/copy/FormationDlg.h"
#include "UI/panels/BuildPanel.h"
#include "UI/panels/NPCPanel.h"
#include "UI/task/TaskRequests.h"
#include "config/ConfigManager.h"
#include "config/MapConfig.h"
#include "core/CommonUI.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/NewbieLogic.h"
#include "logic/records/Clan.h"
#include "logic/records/Copy.h"
#include "logic/records/Panels.h"
#include "logic/records/Scene.h"
#include "logic/records/Task.h"
#include "logic/rules/ClanRules.h"
#include "logic/rules/CopyRules.h"
#include "logic/rules/NpcTasks.h"
#include "scene/Motions.h"

// What the home scene does when the server answers and when the avatar lands.

void HomeScene::onEventFired(EventType type, IPair* payload) {
    switch (type) {
        case EventType_CityInsideMove:
            avatar_->flyTo(model().getCity().locID);
            onFlyingPlayerLeave();
            break;
        case EventType_GetTaskList:  // not after giving up a task
            if (!NewbieLogic::sharedNewbieLogic()->isGuiding() && model().getTaskAction() <= TaskDone)
                DecideBuildPanel();
            break;
        case EventType_DialogStart:
            onTalkBegins();
            break;
        case EventType_CopyArrival:
            onCopyArrival();
            break;
        case EventType_FormationArrival:
            onFormationState();
            break;
        case EventType_Track:
            // Set only when a journey begins. If the player is there already, the arrival has run
            // inside goTo and cleared the flag, and it would then stay set until another arrival.
            if (goTo(payload->getInt("id"))) CommonUI::sharedCommonUI()->setisTracking(true);
            break;
        case EventType_Levelup:
            onLevelup();
            break;
        case EventType_ClanWarOutSideArrived:
            onClanWar(*payload);
            break;
        case EventType_NewbieTouch:
            onNewbieTouch(payload->getInt("id"));
            break;
        case EventType_RefreshBuildNodes:
            refreshBuildings();
            break;
        case EventType_CopyInfoHome:
            enterCopy(payload->getInt("copyId"), payload->getInt("result"));
            break;
        default:
            break;
    }
}

void HomeScene::onCopyArrival() {
    const int copyId = model().getCurrentCopyInfo().copyId;
    if (CopyRules::isEnteredAtOnce(copyId)) dungeon::requestEnter(copyId);
}

void HomeScene::onLevelup() {
    CommonUI::sharedCommonUI()->playCommonAction("levelup");
    const int level = model().getUserLevel();
    if (level == 20 || level == 30) LevelupRecruitDlg::create(this);
    if (level == 34) showActivitiesWhenDue();  // at this level alone, which came with the game
    GameLogic::sharedGameLogic()->addLevelupHelpText(level);
}

void HomeScene::onNewbieTouch(int step) {
    for (auto [id, building] : guidedBuildings) {
        if (id != step) continue;
        // The step is played as if the player had tapped the building himself; a step that is not
        // in the list does nothing.
        onBuildingNodeClick(building);
        NewbieLogic::sharedNewbieLogic()->reportStepId(id);
    }
}

void HomeScene::onFormationState() {
    if (!findChild<FormationDlg>(this)) FormationDlg::create(this);
}

// Whether the player is in the war decides which of the clan's dialogs he wants to see.
void HomeScene::onClanWar(const IPair& payload) {
    // The lookup below relies on this, as the scene gives the dialog no tag itself.
    static_assert(ClanTag == ClanDlg::sceneTag);
    enum { SignUp = 1, Fight = 2 };
    const bool isStanding = payload.getInt("type") == clanWar::WarState;
    if (!isStanding || getChildByTag(ClanTag)) return;
    const ClanWarOutFightInfo& war = model().getClanWarOutFightInfo();
    const int status = war.status;
    // In the fight the clan's entry counts, during sign-up the player's own, and in any other
    // status the answer is no. Status 2 with isClanIn 1 opens the battle dialog and asks for the
    // round; status 1 with isIn 0 opens the war tab.
    const int isIn = status == Fight ? war.isClanIn : status == SignUp ? war.isIn : 0;
    if (isIn > 1) return;  // neither no nor yes

    if (!isIn) return ClanDlg::create(this)->InitializeState(ClanDlg::WarTab);
    ClanBattleDlg::create(this);
    if (status == Fight) clanWar::requestRoundState();
}

// --- Arrivals

void HomeScene::onFlyingPlayerEnded(int buildingId) {
    // Done before the building's type is looked at, so that neither flag nor marker outlasts the
    // journey, wherever it ends.
    CommonUI::sharedCommonUI()->setisTracking(false);
    repealAutoMove();

    const BuildingInfo building = tables().getMapConfig()->getBuildingInfo(buildingId);
    switch (building.type) {
        case BuildingInfo::ClanHall:
            onArrivalAtClanHall();
            break;
        case BuildingInfo::FormationMap:
            dungeon::requestFormation(building.copyID);
            break;
        case BuildingInfo::Dungeon:
            dungeon::requestProgress();
            CopyDlg::create(this, building.copyID);
            break;
        case BuildingInfo::People:
            onArrivalAtNpcs(buildingId);
            break;
    }
    // Chosen by number and not by type, so it comes on top of whatever the switch has done.
    if (buildingId == buildings::campGround) CTWarDlg::create(this);
}

void HomeScene::onArrivalAtNpcs(int buildingId) {
    if (findTalk()) return;
    // Somebody in particular, whom a task names.
    if (const int contact = std::exchange(model().getContactNpcID(), 0)) {
        // The exchange has left 0 in the model, so a contact is tried at this one arrival, even if
        // he turns out not to be in this building.
        const auto& npcs = model().getCity().npcs;
        const auto npc = npcs.find(std::uint32_t(contact));
        if (npc != npcs.end() && npc->second.locID == buildingId) {
            // DecideBuildPanel goes by building_ when the task list arrives later.
            building_ = buildingId;
            return task::requestTalk(std::uint32_t(contact));
        }
    }
    openBuildPanel(buildingId);
}

void HomeScene::onTalkBegins() {
    // Each tap on a face asks, and each answer leads here.
    if (NPCPanel* talk = findTalk()) {
        if (talk->getNpcId() == model().getNpcDialog_Start().npcId) return;
        talk->RemoveSelfOnly();
    }
    if (auto* panel = dynamic_cast<BuildPanel*>(getChildByTag(BuildPanelTag))) panel->RemoveSelf();
    slideIn(NPCPanel::create(this), NpcPanelTag);
}

// One that slides out is over. The tutorial already points at the tracker then, and counts on the next one.
NPCPanel* HomeScene::findTalk() const {
    // Goes through the children and not by NpcPanelTag, since a panel that is leaving may still
    // bear that tag beside a new one.
    for (Node* child : getChildren())
        if (auto* talk = dynamic_cast<NPCPanel*>(child); talk && !talk->isLeaving()) return talk;
    return nullptr;
}

void HomeScene::onArrivalAtClanHall() {
    if (ClanRules::isMember()) return clan::requestStanding();
    // He may have opened the list on the way.
    if (!findChild<ClanListDlg>(this)) ClanListDlg::create(this);
}

void HomeScene::DecideBuildPanel() {
    for (const auto& [id, npc] : model().getCity().npcs)
        if (npc.locID == building_ && (NpcTasks::endingWith(id, /*completedOnly*/ true) || NpcTasks::offeredBy(id)))
            return openBuildPanel(building_);
}

void HomeScene::openBuildPanel(int buildingId) {
    // While a build panel is open, a second one is not even created.
    if (!getChildByTag(BuildPanelTag)) slideIn(BuildPanel::create(this, buildingId), BuildPanelTag);
}

void HomeScene::slideIn(Node* panel, int tag) {
    if (!panel) return;
    panel->setTag(tag);
    constexpr float hiddenY = -212;  // below the window
    panel->setPosition(0, hiddenY);
    // The empty braces are the point (0, 0), so the panel rises by 212 in 0.2 seconds; backOut
    // carries it slightly past its place before it settles.
    panel->runMotion(Ease::backOut(MoveTo::create(0.2f, {})));
}
