/*
 * Calls the functions that open dialogs, effects and scenes through registered openers, and checks
 * that the wanted class then stands in the scene tree. The cases form a table that one loop walks:
 * a bare home scene is entered, the case called, the tree searched by class name, and complaints
 * collected over the following frames. At the end the names tried are compared with those read
 * from the text of Openers.h, so a new opener needs a case here. Changes to the model outlast
 * their case, which is why the order of the table matters.
 */
#include <set>

#include "UI/common/base/GameScene.h"
#include "UI/common/dialogs/LevelupRecruitDlg.h"
#include "UI/common/kit/OpenItemInfo.h"
#include "UI/common/script/MainUILuaInterface.h"
#include "UI/common/widgets/MultiColorLabel.h"
#include "app/Hand.h"
#include "base/Complain.h"
#include "core/Packet.h"
#include "devserver/replies/BattleRecord.h"
#include "logic/BattleDataParser.h"
#include "logic/NewbieLogic.h"
#include "logic/records/Battle.h"
#include "logic/records/Chat.h"
#include "logic/records/Daily.h"
#include "logic/records/Item.h"
#include "logic/records/Panels.h"
#include "logic/records/Player.h"
#include "logic/records/Shop.h"
#include "scene/Scene.h"
#include "tests/core/Sources.h"
#include "tests/server/Played.h"

namespace {

// It passes for a home scene, but with init() empty it builds none of a home's own content, so
// what the search finds comes from the case or from entering the scene.
struct BareHome : GameScene {
    BareHome() : GameScene(SceneType_Home) {}
    void init() override {}
};

// Searches the node itself and then its children, depth first, up to the first hit. GCC and Clang
// write a class into the type name with its length in front, so "MsgDlg" is looked for as
// "6MsgDlg" and is not found in "14ExtendedMsgDlg".
bool holdsA(const Node* node, const std::string& type) {
    const std::string mangled = std::to_string(type.size()) + type;
    // A part of the name is enough, because namespaces add text around the class. The node is
    // dereferenced so that typeid gives its real class and not Node.
    return std::string(typeid(*node).name()).find(mangled) != std::string::npos ||
           std::ranges::any_of(node->getChildren(), [&](const auto& child) { return holdsA(child, type); });
}

// Reads the names out of the header's text, so that they need no second list: {"ShopDlg"} in
// Openers.h yields ShopDlg. A name that stands there twice counts once.
std::set<std::string> declaredNames() {
    std::set<std::string> names;
    const std::regex name(R"((\w+)\"\})");
    for (const auto& [file, text] : sources::below("Classes/core"))
        if (file.ends_with("Openers.h"))
            for (const std::string& found : sources::behind("{\"", name, text)) names.insert(found);
    return names;
}

struct startup_openers : testing::Test, Played {};

}  // namespace

// The compiler checks the arguments, but not whether anybody has registered.
TEST_F(startup_openers, WhateverIsOpenedFromBelowComes) {
    enterAs("tao");
    NewbieLogic::sharedNewbieLogic()->init();
    NewbieLogic::sharedNewbieLogic()->calculateOpenId();
    CommonUI* ui = CommonUI::sharedCommonUI();
    MainUILuaInterface* scripts = MainUILuaInterface::getSingleton();
    // The cases capture this variable by reference. It is null while the table is built and gets
    // its scene in the loop, before the case is called.
    GameScene* scene = nullptr;
    Pair values;
    ChatStruct line;
    const std::vector<MultiColorInforText> runs;
    const Equipment sword{.eqId = 2301}, trump{.eqId = 1529};
    // The ids are chosen by the view they lead to: the pill opens the item view, the books those
    // for skill and citta. Story 4 comes as a dialog, story 11 as a scene of its own.
    constexpr int pill = 503, skillBook = 1200, artBook = 21001, toldStory = 4, playedStory = 11;

    // The name is the one declared in Openers.h, the type is the class to look for. They are the
    // same unless a third value is given, as for ShopDlg, which comes as LuaPageDlg. The name has
    // to stay in front of the type, since members are initialised in this order. An empty call
    // means that entering the scene must bring the thing by itself.
    const struct {
        std::string name;
        std::function<void()> call;
        std::string type = name;
    } cases[] = {
        {"TouchPanel", [] {}},
        {"AddItemNode", [] {}},
        {"TopLog", [&] { ui->showTopLog("!"); }},
        {"MsgDlg", [&] { ui->showMsgDlg("!"); }},
        {"ExtendedMsgDlg", [&] { ui->showExtendedMsgDlg("!", "!", 200, 100, 12); }},
        {"ConfirmDlg", [&] { ui->showConfirmDlg("?", "?", {}, values, "", "", true); }},
        {"ConfirmDlg", [&] { ui->showConfirmDlg("?", "?", {}, runs, values, "", "", true); }},
        {"ConfirmDlg", [&] { ui->showLuaConfirmDlg("?", "?", "print", 1); }},
        {"MsgTypeOneDlg", [&] { ui->showMsgDlgTypeOne("item/g0000.jpg", {}, values); }},
        {"ItemHandleDlg", [&] { ui->showItemHandleDlg(values, {}, {}, {}); }},
        {"UpgradeJewlleryDlg", [&] { ui->showUpgradeJewlDlg(0, {}, values); }},
        {"UpgradeAutoEnhanceDlg", [&] { ui->showUpgradeAutoEnhanceDlg({}, values); }},
        {"UpgradeJewlUpgardeDlg", [&] { ui->showUpgradeJewlUpgradeDlg({}, values); }},
        {"UpgradeJewlUnembedDlg", [&] { ui->showUpgradeJewlUnembedDlg({}, values); }},
        {"ShopBuyTipDlg", [&] { ui->showShopButTipDlg({}, values); }},
        {"ChatFlauntDlg", [&] { ui->showChatFlauntDlg(values); }},
        {"ChatPlayerDlg", [&] { ui->showChatPlayerDlg(line, {}); }},
        {"HotelAutoRefreshDlg", [&] { ui->showHotelAutoRefreshDlg({}, values); }},
        {"ArenaBattleReportDlg", [&] { ui->showArenaBattleReportDlg({}, values); }},
        {"TradeSellDlg", [&] { ui->showTradeSaleListDlg(); }},
        {"TradeSellItemLaunchDlg", [&] { ui->showTradeSellLaunchDlg({}, pill, 1, false); }},
        {"ResourceDlg", [&] { ui->showResourceDlg(1, false); }},
        {"FatalDlg", [&] { ui->showFatalDlg(10, ""); }},
        {"PendingDlg", [&] { ui->showPending(EventType_Login, 5); }},
        {"PendingDlg", [&] { ui->showPendingWithoutExpired(EventType_Login, 5); }},
        {"PendingDlg", [&] { ui->showPendingWithoutEvent(5); }},
        {"TimeoutPendingDlg", [&] { ui->showTimeoutPending(5); }},
        {"PowerSprite", [&] { ui->playPowerAnimation(1, 2); }},
        {"NewbieStoryDlg", [&] { ui->showNewbieStoryDlg(toldStory); }},
        {"AnimationEffectScene", [&] { ui->showNewbieStoryDlg(playedStory); }},
        {"LuaScene", [&] { ui->enterLuaScene("fangxian/FangXianScene.lua", "FangXianScene"); }},
        {"TextAction",
         [&] {
             ui->playLuaTextAction("!");
             // The search follows the call at once, with no frame in between, so the update is
             // made by hand.
             ui->update(1);
         }},
        {"BattleDlg",
         [&] {
             Battle battle;
             // The battle goes the way of a real record: the sample's bytes become a packet, and
             // the parser fills the Battle that the dialog is given.
             Packet record(replies::sampleBattle("Ann", 7).bytes());
             BattleDataParser::parseBattleData(&record, battle);
             ui->showBattleDlg(battle);
         }},
        {"TimeLimitGiftFactor",
         [&] {
             // The call itself passes only empty values, so the gift has to be in the model before
             // it.
             model().timeLimitGifts()[1] = {.giftId = 1, .kind = 1, .leftTime = 60};
             ui->showTimeLimitGiftDlg(values);
         },
         "TimeLimitGiftBase"},

        {"ShopDlg", [&] { scripts->openShop(scene, 1); }, "LuaPageDlg"},
        {"DailyDlg", [&] { scripts->openDaily(scene, 1); }},
        {"RanklistMainDlg", [&] { scripts->openRank(scene, 1); }},
        {"FriendMainDlg", [&] { scripts->openRelation(scene, 1); }},
        {"DanDingMainDlg", [&] { scripts->openDanDing(scene); }},
        {"FighterDlg", [&] { scripts->openFighter(scene, 1); }},
        {"UpgradeDlg", [&] { scripts->openUpgrade(scene, 1); }},
        {"SkillDlg", [&] { scripts->openSkill(scene, 1); }},
        {"TaskDlg", [&] { scripts->openTask(scene, 0); }},
        {"ClanDlg", [&] { scripts->openClan(scene, 0); }},
        {"PayRewardDlg", [&] { scripts->openPayRewardDlg(scene, 1); }},

        {"ItemInforItemView", [&] { openItemInfo(scene, pill); }},
        {"ItemInforEquipmentView", [&] { openItemInfo(scene, sword.eqId); }},
        {"ItemInforEquipmentView", [&] { openItemInfo(scene, sword); }},
        {"ItemInforTrumpView", [&] { openItemInfo(scene, trump); }},
        {"ItemInforSkillView", [&] { openItemInfo(scene, skillBook, ItemInfoRule::EquipmentAndBooks); }},
        {"ItemInforCittaView", [&] { openItemInfo(scene, artBook, ItemInfoRule::EquipmentAndBooks); }},

        {"RoseFx", [&] { scene->playRoseFx("!"); }},
        {"QiXiFx", [&] { scene->playQiXiFx("!"); }},
        {"HotelDlg", [&] { LevelupRecruitDlg::create(scene)->onBtnOpenClick(); }},
        {"DisconnectDlg", [&] { PlatformLogic::sharedPlatformLogic()->showDisconnectDlg(2); }},

        // These come by themselves, over every scene from then on.
        {"WorldBossPanel",
         [&] {
             // updateWorldBossPanel() takes no arguments and goes by the model, so state,
             // remaining strength and flag are set first.
             model().getDailyData().bossinfolist[0].bossState = 1;
             model().getDailyData().bossCurHp6 = 1;
             model().m_bWorldBossControlFlag = true;
             ui->updateWorldBossPanel();
         }},
        {"GmPanel",
         [&] {
             model().getGmData().action = 1;
             ui->createGmPanel();
         }},
        {"CountryDlg",
         [&] {
             model().getUser().country = 2;
             // The loop's own scene was entered before the country changed, so a second home is
             // entered with the new value. The search asks the stage for its scene and therefore
             // looks into this one.
             ui->switchToScene(autoreleased(new BareHome));
         }},
        {"NewbieDlg",
         [&] {
             model().getUser().guide1 = 0;
             // NewbieLogic was set up before the loop with the old guide value, so it is
             // initialised again before the update.
             NewbieLogic::sharedNewbieLogic()->init();
             ui->updateNewbie();
         }},
    };

    std::string complaints;
    // The reader writes into a local string by reference, so it must be taken away before the
    // function ends.
    setComplaintReader([&](const std::string& complaint) { complaints += complaint + "\n"; });
    std::set<std::string> tried;
    for (const auto& [name, call, type] : cases) {
        // A new scene for each case, so that a dialog left open by the one before cannot pass for
        // this one's.
        ui->switchToScene(scene = autoreleased(new BareHome));
        hand::wait(1);
        call();
        EXPECT_TRUE(holdsA(Stage::get().getScene(), type)) << name;
        // Some complaints come only in later frames. These two seconds let them arrive while their
        // case is still the current one.
        hand::wait(2);
        // Reads and empties in one step, so a complaint is charged to one case and not to those
        // after it.
        EXPECT_EQ(std::exchange(complaints, ""), "") << name;
        tried.insert(name);
    }
    setComplaintReader(nullptr);
    // The last scene is taken down and the pool drained here, before the locals that the cases
    // refer to are gone.
    Stage::get().showScene(nullptr);
    releasePool::drain();
    // Fails both ways: for a declared name without a case, and for a case whose name the header
    // does not declare.
    EXPECT_EQ(tried, declaredNames());
}
