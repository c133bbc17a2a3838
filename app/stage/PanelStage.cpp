/*
 * Fills the shared data with a made-up player and builds a scene whose type decides which panels
 * lie on it. The tour step "panels" keeps a fixed order: data, panels, switch of scene, chat
 * event. The step "offline" only adds one more panel to whatever scene is current; it sets no data
 * itself, so the sample figures are there only if "panels" ran before it.
 */
#include "UI/common/GameScene.h"
#include "UI/panels/AutoRun.h"
#include "UI/panels/BuildPanel.h"
#include "UI/panels/ChatPanel.h"
#include "UI/panels/ClanLandHotPanel.h"
#include "UI/panels/CopyPanel.h"
#include "UI/panels/FlexMenuPanel.h"
#include "UI/panels/FormationPanel.h"
#include "UI/panels/HotPanel.h"
#include "UI/panels/LandDirectPanel.h"
#include "UI/panels/LeftPanel.h"
#include "UI/panels/NPCPanel.h"
#include "UI/panels/OfflineEXPPanel.h"
#include "UI/panels/ProfilePanel.h"
#include "UI/panels/QuitPanel.h"
#include "UI/panels/TaskPanel.h"
#include "UI/panels/WorldBossPanel.h"
#include "app/Hand.h"
#include "app/Tour.h"
#include "config/ConfigManager.h"
#include "config/LuaPageConfig.h"
#include "core/CommonUI.h"
#include "logic/DataManager.h"
#include "logic/NewbieLogic.h"
#include "logic/records/Daily.h"
#include "logic/records/Map.h"
#include "logic/records/Player.h"
#include "logic/records/Profile.h"
#include "logic/records/Social.h"

// The panels of one map on a plain ground, until that map has a scene of its own. The tour step "panels 5" shows those
// of the home map, 7, 9 and 14 those of a dungeon, a formation map and the clan land.
namespace {

void makeSamplePlayer() {
    DataManager* data = DataManager::sharedDataManager();
    User& user = data->getUser();
    user.name = "云中子";
    user.country = 1;
    // Above 2,147,483,647, the most a signed 32-bit number holds, yet below the unsigned limit of
    // 4,294,967,295. The offline experience of 3,000,000,000 further down lies in the same range.
    user.gold = 4000000000;
    user.coupon = 99999;
    user.tael = 123456;
    user.capacity = 100;
    // Taken by reference, so that the lines below change the stored fighter and not a copy.
    Fighter& character = data->getFighters()[1];
    character.id = 1;
    character.level = 80;
    character.exp = 900000000;
    data->getUserBuffList() = {{5, 3600}, {6, 3600}};
    data->getUnreadMailNum() = 12;
    data->timeLimitGifts()[1] = {.giftId = 1, .leftTime = 5000};
    data->timeLimitGiftTime() = data->getServerTime();
    DailyData& daily = data->getDailyData();
    daily.bossinfolist[0] = {.bossState = 1, .bossId = 5010};
    daily.buildId6 = 9;
    daily.bossId6 = 5010;
    daily.bossLeftSoul6 = 12;
    daily.bossHp6 = 100;
    daily.bossCurHp6 = 60;
    data->getOfflineEXPData() = {.exp = 3000000000, .practiceExp = 1200, .count = 3, .items = {14, 31, 55}};
    data->addChatLine({.type = 0,
                       .name = "玉鼎",
                       .msg = "#aff0000#有人一起去锁妖塔吗!"
                              "01？三缺一，四十级以上的速来，会打的来，不会打的也来，大家一起玩，人齐了就走"});

    // Has to come before the loop below, which makes one act for each page tab and uses the tab's
    // key as its id.
    ConfigManager::sharedConfigManager()->getLuaPageConfig()->refreshLuaPageTabs();
    // Emptied first, or a second run of the step would list each act twice.
    data->getActs().clear();
    for (const auto& page : data->getLuaPageTabs()) data->getActs().push_back({.id = page.first, .type = 4});
    // Comes last, when the level and the acts are in place, and init goes before calculateOpenId.
    NewbieLogic::sharedNewbieLogic()->init();
    NewbieLogic::sharedNewbieLogic()->calculateOpenId();
}

class PanelStage : public GameScene {
public:
    explicit PanelStage(SceneType type) : GameScene(type) {}
    // Each panel is given this scene as its parent. Copy and formation maps add one panel of their
    // own and then share the two lines after the switch; the other branches list all their panels
    // and return.
    void init() override {
        addChild(ColourLayer::create({70, 110, 120}));
        switch (getSceneType()) {
            case SceneType_Copy:
                CopyPanel::create(this);
                break;
            case SceneType_Formation:
                FormationPanel::create(this);
                break;
            // Has the menu and the chat in its own list, so it must return: falling out of the
            // switch would create both a second time.
            case SceneType_Land:
                QuitPanel::create(this, nullptr);
                FlexMenuPanel::create(this);
                ClanLandHotPanel::create(this);
                ChatPanel::create(this);
                ProfilePanel::create(this);
                LandDirectPanel::create(this, nullptr);
                return;
            // Takes every type without a case above, and resumes the auto run only once its panels
            // exist.
            default:
                ChatPanel::create(this);
                FlexMenuPanel::create(this);
                LeftPanel::create(this);
                TaskPanel::create(this);
                ProfilePanel::create(this);
                HotPanel::create(this);
                WorldBossPanel::create(this);
                resumeAutoRun(this);
                return;
        }
        FlexMenuPanel::create(this);
        ChatPanel::create(this);
    }
};

// The text of the step must begin with a number, as std::stoi throws otherwise: "7" becomes
// SceneType(7), which picks the branch in init.
void showPanels(const std::string& scene) {
    makeSamplePlayer();
    auto* stage = autoreleased(new PanelStage(SceneType(std::stoi(scene))));
    stage->init();
    CommonUI::sharedCommonUI()->switchToScene(stage);
    // The sample chat line was stored before there was a panel; the event goes out now that the
    // chat panel exists and can hear it.
    EventManager::sharedEventManager()->fire(EventType_Chat);
    hand::wait(1);
}
const TourStep panels("panels", showPanels);
const TourStep offline("offline", [](const std::string&) {
    OfflineEXPPanel::create(CommonUI::sharedCommonUI()->getCurrentScene());
    hand::wait(1);
});

}  // namespace
