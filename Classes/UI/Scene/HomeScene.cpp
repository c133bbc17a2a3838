/*
 * Builds the home screen for the city in the model and handles what the player taps there. init
 * lays down the background first, since the avatar and the buildings are placed on it, then
 * panels, avatar, buildings and finally the pop-ups. A tap on a building goes through goTo, which
 * sends a request or, if the player is already there, runs the arrival at once; a tap on a port
 * leads to another city. The rest draws the marker shown while the player is led to a task.
 */
#include "UI/Scene/HomeScene.h"

#include "UI/activity/ActivityDlg.h"
#include "UI/common/guide/IdlePointer.h"
#include "UI/common/kit/PlayFrames.h"
#include "UI/common/kit/RedPointManager.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/script/LuaPageDlg.h"
#include "UI/idle/AutoRun.h"
#include "UI/lockevil/LockEvilRewardDlg.h"
#include "UI/panels/BuildPanel.h"
#include "UI/panels/ChatPanel.h"
#include "UI/panels/FlexMenuPanel.h"
#include "UI/panels/HomeSpacePanel.h"
#include "UI/panels/HotPanel.h"
#include "UI/panels/LeftPanel.h"
#include "UI/panels/NPCPanel.h"
#include "UI/panels/OfflineEXPPanel.h"
#include "UI/panels/ProfilePanel.h"
#include "UI/panels/TaskPanel.h"
#include "UI/panels/WorldBossPanel.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/LuaPageConfig.h"
#include "config/MapConfig.h"
#include "core/Account.h"
#include "core/CommonUI.h"
#include "core/DownloadLogic.h"
#include "core/LuaHelper.h"
#include "draw/Sprite.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/NewbieLogic.h"
#include "logic/Travel.h"
#include "logic/records/Panels.h"
#include "logic/records/Scene.h"
#include "logic/records/System.h"
#include "logic/records/Task.h"
#include "logic/rules/NpcTasks.h"
#include "time/WallClock.h"

static const SceneEntry<HomeScene> entry(SceneType_Home);

namespace {

const MapConfig& map() {
    return *tables().getMapConfig();
}

// Scripts put pop-ups of their own on the home screen.
void showHomeSceneActs(Node* scene) {
    LuaHelper* scripts = LuaHelper::sharedLuaHelper();
    scripts->execFile("homeSceneActShowHelper.lua");
    scripts->execWithNode("homeSceneActShowHelper:showHomeScencAct", scene);
}
}  // namespace

HomeScene::HomeScene() : GameScene(SceneType_Home) {
    // Each type listed here has a case of its own in onEventFired, and a new one must be added in
    // both places.
    for (EventType type : {EventType_CityInsideMove, EventType_CopyArrival, EventType_FormationArrival, EventType_Track,
                           EventType_NewbieTouch, EventType_DialogStart, EventType_GetTaskList, EventType_Levelup,
                           EventType_ClanWarOutSideArrived, EventType_RefreshBuildNodes, EventType_CopyInfoHome})
        registerEvent(type);
}

HomeScene::~HomeScene() {
    logLine("HOME SCENE RELEASE");
}

void HomeScene::init() {
    initRedPointData();
    // Brings back the world boss's panel, which the player may have closed.
    model().m_bWorldBossControlFlag = true;

    city_ = model().getCity().cityId;
    // A city whose picture does not load gets scene/0.jpg, so that the avatar and the buildings
    // still have a background to stand on.
    background_ = Sprite::tryCreate(format("scene/%d.jpg", city_));
    if (!background_) background_ = Sprite::create("scene/0.jpg");
    ui().adaptBgWithScreenSize(background_);
    put(this, background_.get(), {50, 50});

    initPanels();
    showWorldBossPanel();
    avatar_ = FlyingPlayer::create(background_, this, GameLogic::sharedGameLogic()->getMyFlyID());
    // The tracking flag is kept outside the scene, so a journey that leads through a port has its
    // marker put up again in the new city.
    if (CommonUI::sharedCommonUI()->getisTracking()) playAutoMove();
    resumeAutoRun(this);
    initBuildings();

    showStartUpDialog();
    showScriptPage();
    showHomeSceneActs(this);
}

// Once for each start of the client: every later home scene would count the same activities again.
void HomeScene::initRedPointData() {
    constexpr int dailyActivity = 3, payReward = 5;
    RedPointManager* badges = RedPointManager::getInstance();
    if (!badges->getIsFirstInitActData()) return;
    const auto& due = model().getActivityRed();
    for (const ActInfo& activity : model().getActs()) {
        const auto count = due.find(std::uint32_t(activity.id));
        if (count == due.end() || !count->second) continue;
        if (activity.type == dailyActivity) badges->PanelBtnRedCountRetain("hotPanel", "activity");
        if (activity.type == payReward) badges->PanelBtnRedCountRetain("profilePanel", "payReward");
    }
    badges->setIsFirstInitActData(false);
}

// At equal priority the panel drawn on top takes a touch, hence the order.
void HomeScene::initPanels() {
    HomeSpacePanel::create(this, this);
    ChatPanel::create(this);
    FlexMenuPanel::create(this);
    LeftPanel::create(this);
    TaskPanel::create(this);
    ProfilePanel::create(this);
    HotPanel::create(this);
}

void HomeScene::showWorldBossPanel() {
    if (model().isWorldBossAvailable() && !NewbieLogic::sharedNewbieLogic()->isGuiding()) WorldBossPanel::create(this);
}

// One at most.
void HomeScene::showStartUpDialog() {
    // The order is the priority: offline experience comes before the tower reward, and the
    // activities wait for a scene where neither is due and the tutorial is not running.
    if (model().getOfflineEXPData().exp)
        OfflineEXPPanel::create(this);
    else if (model().isHaveTowerReward())
        LockEvilRewardDlg::create(this);
    else if (!NewbieLogic::sharedNewbieLogic()->isGuiding())
        showActivitiesWhenDue();
}

void HomeScene::showActivitiesWhenDue() {
    constexpr std::int64_t pause = 8 * 3600;
    // Both times are in seconds, and the pause is 28800. With last at 100000 the dialog stays away
    // from 100000 to 128800 and opens at 128801; a clock that reads 99999 opens it too, instead of
    // holding it back until the old time comes round again.
    const std::int64_t now = wallClock::seconds(), last = model().getPreferences().lastActShow;
    // The player may have set the clock back.
    if (now >= last && now <= last + pause) return;
    ActivityDlg::create(this, 0);  // on the wall of posters
    GameLogic::sharedGameLogic()->writePreferencesAct(int(now));
}

// The page that sent the player to a dungeon comes back once.
void HomeScene::showScriptPage() {
    Pair* page = model().getActPair();
    if (page->getInt("result") != 1) return;
    const int group = page->getInt("luaID"), tab = page->getInt("tabID");
    for (const auto& [key, entry] : model().getLuaPageTabs()) {
        if (entry.id != group) continue;
        // Cleared before the page opens, so that the next home scene does not open it again. If no
        // tab belongs to the group, this is not reached and the page goes on waiting.
        page->set("result", 0);
        LuaPageDlg::create(this, group, tab);
        return;
    }
}

// --- Buildings

void HomeScene::initBuildings() {
    for (int id : map().getBuildingIDs(city_)) {
        BuildingNode* node = buildings_[id] = BuildingNode::create(background_, this, id);
        if (map().getBuildingInfo(id).type != BuildingInfo::Port) continue;
        Sprite* beam = createTransportBeam();
        background_->addChild(beam, 0);
        beam->setPosition(node->getPosition() + Point(64, 116));
    }
    refreshBuildings();
}

void HomeScene::refreshBuildings() {
    using enum BuildingNode::TaskState;
    // Every sign is cleared first, because the loop below sets signs but does not take any away.
    for (auto& [id, node] : buildings_) node->showTaskState(None);

    const auto stateOf = [](std::uint32_t npc) {
        // A task that ends with this npc counts before one he offers, so a finished or running
        // task hides a new offer.
        if (const Task* task = NpcTasks::endingWith(npc)) return task->isCompleted ? Done : UnderWay;
        return NpcTasks::offeredBy(npc) ? Offered : None;
    };
    for (const auto& [id, npc] : model().getCity().npcs) {
        const auto node = buildings_.find(npc.locID);
        if (node == buildings_.end()) continue;
        // Someone without a task must not wipe the sign of another in the same building. When
        // several have one, the last in the loop decides.
        if (const int state = stateOf(id); state != None) node->second->showTaskState(state);
    }
}

void HomeScene::onBuildingNodeClick(int buildingId) {
    moveIdlePointer(IdlePointer::Nowhere);
    const BuildingInfo building = map().getBuildingInfo(buildingId);
    if (building.type == BuildingInfo::Port) {
        // A port leads to a building in another city, and it is that city's files which must be
        // there before the journey starts.
        const int city = map().getBuildingInfo(building.toBuildId).city;
        if (DownloadLogic::sharedDownloadLogic()->getIsCityNeedToLoad(city))
            CommonUI::sharedCommonUI()->showResourceDlg(CommonUI::RestIsMissing, /*enterHomeOnPostpone*/ false);
        else
            GameLogic::sharedGameLogic()->moveTo(building.toBuildId);
        return;
    }
    goTo(buildingId);
}

bool HomeScene::goTo(int buildingId) {
    // Set before the request, as an answer of AlreadyThere runs the arrival inside this very call.
    building_ = buildingId;
    const travel::Answer answer = travel::moveTo(buildingId);
    if (answer == travel::AlreadyThere) onFlyingPlayerEnded(buildingId);
    // False for AlreadyThere too, although the arrival has been dealt with: the caller learns
    // whether an arrival is still to come.
    return answer == travel::Sent;
}

void HomeScene::onFlyingPlayerToCity(int cityId) {
    // The avatar asks on every frame, and waits at the port while a battle or a story plays over this scene.
    for (const char* shown : {"BattleDlg", "AnimationEffectScene"})
        if (GameLogic::sharedGameLogic()->hasUIObject(shown)) return;
    Pair city;
    city.set("cityID", cityId);
    CommonUI::sharedCommonUI()->enterScene(SceneType_Home, city);
}

void HomeScene::onHomeSpacePanelClick() {
    // Asked before the panels are closed, since the call below removes what these tags find.
    if (getChildByTag(BuildPanelTag) || getChildByTag(NpcPanelTag)) moveIdlePointer(IdlePointer::Nowhere);
    onFlyingPlayerLeave();
}

void HomeScene::onFlyingPlayerLeave() {
    if (auto* panel = dynamic_cast<BuildPanel*>(getChildByTag(BuildPanelTag))) panel->RemoveSelf();
    if (NPCPanel* talk = findTalk()) talk->RemoveSelfOnly();
}

// --- The marker of a player who is being led

static std::vector<RefPtr<SpriteFrame>> trackFrames(int first, int last) {
    return loadFrames({.sheet = "zzz/autotrack.plist", .format = "autotrack_%04d.png", .last = last, .first = first});
}

void HomeScene::playAutoMove() {
    if (getChildByTag(AutoMoveTag)) return;
    const auto frames = trackFrames(1, 6);
    Sprite* marker = frames.empty() ? Sprite::create() : Sprite::createWithFrame(frames.front());
    addChild(marker, 0, AutoMoveTag);
    ui().setPosition(marker, 50, 66);
    // Six frames of 0.05 take 0.3, then holdAutoMove takes over with the loop.
    playFrames(marker, frames, {.frameTime = 0.05f, .end = {this, &HomeScene::holdAutoMove}});
}

void HomeScene::holdAutoMove() {
    auto* marker = dynamic_cast<Sprite*>(getChildByTag(AutoMoveTag));
    if (!marker) return;
    marker->stopAllMotions();
    // Frames 7 to 17 go round until repealAutoMove stops them: eleven frames, 0.55 a round.
    playFrames(marker, trackFrames(7, 17), {.frameTime = 0.05f, .times = forever});
}

void HomeScene::repealAutoMove() {
    auto* marker = dynamic_cast<Sprite*>(getChildByTag(AutoMoveTag));
    // Each arrival calls this, also after a plain tap, so a missing marker is an ordinary case.
    if (!marker) return;
    // The loop has no end of its own and would go on beneath the closing frames.
    marker->stopAllMotions();
    playFrames(marker, trackFrames(18, 20), {.frameTime = 0.05f, .removeAtEnd = true});
}
