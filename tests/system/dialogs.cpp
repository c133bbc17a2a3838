/*
 * Opens the dialogs for login, account and settings on a bare scene and works them by simulated
 * taps and keys. What is shown is read from a text description of the stage, and what is sent is
 * read from a test connection or a test web server. Account, user data and platform settings are
 * shared objects, so the tests set the values they depend on before opening a dialog.
 */
#include <filesystem>

#include "UI/common/base/GameScene.h"
#include "UI/system/AccountDeleteDlg.h"
#include "UI/system/AgreementDlg.h"
#include "UI/system/ChangeUserNameDlg.h"
#include "UI/system/CountryDlg.h"
#include "UI/system/DeveloperDlgs.h"
#include "UI/system/FeedbackDlg.h"
#include "UI/system/Notices.h"
#include "UI/system/PolicyRequest.h"
#include "UI/system/ServerDlg.h"
#include "UI/system/SystemDlg.h"
#include "app/Hand.h"
#include "core/Account.h"
#include "core/Openers.h"
#include "draw/Sprite.h"
#include "input/Keys.h"
#include "input/Touches.h"
#include "logic/GameLogic.h"
#include "logic/records/Player.h"
#include "logic/records/System.h"
#include "platform/GMSDK.h"
#include "platform/Pellor.h"
#include "scene/Stage.h"
#include "tests/core/Connection.h"
#include "tests/startup/Road.h"
#include "tools/Folders.h"

namespace {

// The empty init keeps the scene from building an interface of its own, so what a test finds comes
// from its dialogs.
struct PlainScene : GameScene {
    PlainScene() : GameScene(SceneType_Bug) {}
    void init() override {}
};

}  // namespace

// The dialogs of the way into the game and of the settings, over a plain scene.
struct system_dialogs : testing::Test {
    system_dialogs() {
        scene = autoreleased(new PlainScene);
        CommonUI::sharedCommonUI()->switchToScene(scene);
        auto* background = Sprite::create("aaa/background.jpg");
        scene->addChild(background);
        background->setPosition(568, 320);
        // The test of consent looks up its record under this same number.
        account().authInfo.uid = 10004;
        account().authInfo.nickname = "云中客";
    }
    // Taking the scene off the stage and draining the pool lets the nodes go while the road is
    // still there, since members are destroyed after this body.
    ~system_dialogs() override {
        Stage::get().showScene(nullptr);
        releasePool::drain();
    }
    // The description holds picture paths as well as captions, so a part of a path such as
    // "country/" works too.
    static bool shows(const char* text) { return Stage::get().describe().find(text) != std::string::npos; }

    Road road;
    SceneBase* scene;
};

// For people to look at, in the build folder.
TEST_F(system_dialogs, PicturesOfAll) {
    account().updateInfo.download_size = 157286400;
    for (int id : {1, 2, 3, 4, 51, 52, 53, 120})
        account().updateInfo.servers[id] = {.sid = id, .name = std::to_string(id) + "区", .open = id == 2 ? 3 : 2};
    account().authInfo.sid = {51, 1, 3};
    DataManager& data = *DataManager::sharedDataManager();
    data.privacyPolicyTitle() = "隐私政策";
    data.privacyPolicyType() = 1;
    for (int i = 1; i < 40; ++i)
        data.privacyPolicyContent() += std::to_string(i) + ". 我们只收集运行游戏所必需的信息。\n";

    // Each dialog is built only when its turn comes, and its name becomes part of the picture's
    // file name.
    const std::pair<const char*, std::function<Node*()>> dialogs[] = {
        {"servers", [&] { return ServerDlg::create(scene, nullptr); }},
        {"agreement", [&] { return AgreementDlg::create(scene, PolicyRequest::Privacy, true); }},
        {"policy", [&] { return AgreementDlg::create(scene, PolicyRequest::PersonalInfo, false); }},
        {"agreement-page", [&] { return MorvaneAgreementDlg::create(scene, PolicyRequest::Privacy, true); }},
        {"settings", [&] { return SystemDlg::create(scene); }},
        {"account",
         [&] {
             // The account page is reached through the settings by tapping the nickname set in the
             // fixture. The settings dialog is returned, as it is the one to be removed.
             Node* dialog = SystemDlg::create(scene);
             hand::wait(60);
             hand::tap("云中客 >");
             return dialog;
         }},
        {"feedback", [&] { return FeedbackDlg::create(scene, 1); }},
        {"rename", [&] { return ChangeUserNameDlg::create(scene); }},
        {"camp", [&] { return CountryDlg::create(scene); }},
        {"deletion", [&] { return createAccountDeleteDlg(scene); }},
        {"deletion-sure", [&] { return createAccountDeleteConfirmDlg(scene); }},
        {"older-settings",
         [&] {
             auto* dialog = autoreleased(new Dialog(scene, Level::feature));
             createSystemLockPage(dialog);
             return dialog;
         }},
        {"sample", [&] { return createSampleDlg(scene); }},
        {"names", [&] { return createTestDlg(scene); }},
        {"early-ranking", [&] { return createSortListDlg(scene); }},
        {"fatal", [&] { return openers::fatalDlg(scene, 10, ""); }},
        {"disconnected", [&] { return openers::disconnectDlg(scene, 2); }},
        {"expired", [&] { return ClientExpiredDlg::create(scene); }},
        {"update", [&] { return ClientUpdateDlg::create(scene); }},
        {"resources", [&] { return openers::resourceDlg(scene, 1, false); }},
        {"resources-needed", [&] { return openers::resourceDlg(scene, 2, true); }},
    };
    std::filesystem::create_directories(buildFolder() + "/pictures");
    for (const auto& [name, create] : dialogs) {
        // A weak pointer notices a dialog that has closed itself during the frames, where a plain
        // one would dangle.
        WeakPtr<Node> dialog = create();
        // One of them lists two thousand names, which takes a while to visit.
        for (int i = 0; i < 10; ++i) FrameLoop::get().frame(0.1f);
        ASSERT_TRUE(dialog && dialog->isShown()) << name;
        EXPECT_TRUE(Window::get()->savePicture(buildFolder() + "/pictures/startup-" + name + ".png"));
        // Each dialog leaves before the next opens, so no picture shows two of them.
        dialog->removeFromParent();
        hand::wait(1);
    }
}

TEST_F(system_dialogs, ChoicesReachTheServerInItsOwnBytes) {
    Connection connection;
    connection.open();
    // Waits for a request with this id and gives its body. The "-" means that none has come, as an
    // empty body would be a valid answer. Requests with other ids taken by the same poll are
    // dropped, so ask in the order of sending.
    const auto sent = [&](int id) {
        std::string body = "-";
        connection.until([&] {
            for (auto& request : connection.server.poll())
                if (request.id == id) body = request.body;
            return body != "-";
        });
        return body;
    };
    CountryDlg::create(scene);
    hand::wait(3);
    hand::tap("country/btn0.png");
    // The length is given because a literal "\0" would end at once and make an empty string.
    EXPECT_EQ(sent(241), std::string(1, '\0'));
    Pair confirmed;
    confirmed.set("camp", 0);
    // The choice alone does not close the dialog here; the test plays the confirmation that does.
    EventManager::sharedEventManager()->fire(EventType_CampSelect, confirmed);
    EXPECT_FALSE(shows("country/"));

    // The name is looked at only when it can be paid for.
    User& user = DataManager::sharedDataManager()->getUser();
    // One short of the price. The loop raises it to 300 after the first refusal, so the same empty
    // name is refused first for the money and then for itself.
    user.gold = 299;
    ChangeUserNameDlg::create(scene);
    hand::wait(3);
    const auto buy = [] { hand::tap("fighter/changeUserName/btnBuy.png"); };
    const auto type = [](const char* name) {
        hand::tap("fighter/changeUserName/input.png");
        // Six strokes are enough to clear the longest name typed here, which has six characters
        // and is one over the limit.
        for (int i = 0; i < 6; ++i) keyboard::backspace();
        keyboard::type(name);
    };
    for (const auto& [typed, refusal] :
         {std::pair{"", "仙石不足"}, {"", "名字不能为空"}, {"一二三四五六", "请最多输入5个字"}}) {
        type(typed);
        buy();
        hand::wait(3);
        EXPECT_TRUE(shows(refusal));
        // The message has to be closed before the input field can be tapped again.
        hand::tap("确 定");
        user.gold = 300;
    }
    type("阿九");
    buy();
    // The body contains a zero byte, so its length is given: one byte, two for the length 6, and
    // the six bytes that the two characters take in UTF-8.
    EXPECT_EQ(sent(226), std::string("\x01\x06\0阿九", 9));
}

// Nobody agrees to a text that was not shown.
TEST_F(system_dialogs, ConsentIsAskedForTheTextThatArrivedAndNoOther) {
    auto& record = DataManager::sharedDataManager()->privacyPolicies()[10004];
    record = {.beforeSignUpUid = 10004};
    int failures = 0;
    // Sends a request and waits for one of two ends, the failure callback or a dialog with the
    // button to agree. True means that the text is shown.
    const auto ask = [&](PolicyRequest::Kind kind) {
        bool failed = false;
        // The count is never 0 after the increment, so this one assignment both counts the failure
        // and sets the flag.
        PolicyRequest::send(kind, scene, [&] { failed = ++failures; });
        EXPECT_TRUE(road.until([&] { return failed || shows("同意"); }));
        return !failed;
    };
    // The one that gets no answer stands in nobody's way.
    road.world.set("personalInfoPolicy.silent=1");
    // The callback fails the test if this unanswered request is ever reported as failed.
    PolicyRequest::send(PolicyRequest::PersonalInfo, scene, [&] { ADD_FAILURE(); });
    road.world.set("privacyPolicy.errno=5");
    EXPECT_FALSE(ask(PolicyRequest::Privacy));
    EXPECT_FALSE(shows("同意"));
    EXPECT_TRUE(ask(PolicyRequest::UserAgreement));
    hand::wait(3);
    hand::tap("同意");
    // Only the agreement that was on the screen is marked. The privacy policy, whose request
    // failed, stays at 0.
    EXPECT_EQ(record.uatarget, 1);
    EXPECT_EQ(record.patarget, 0);
    EXPECT_EQ(failures, 1);
}

// What the player wrote is not lost to a bad connection.
TEST_F(system_dialogs, FeedbackStaysUntilItHasArrived) {
    // Nothing is expected to answer here, so the first real submission fails.
    PlatformSettings::get().webService = "http://127.0.0.1:1/";
    WeakPtr<FeedbackDlg> dialog = FeedbackDlg::create(scene, 1);
    hand::wait(3);
    hand::tap(Point(568, 320));
    // Presses and releases in two steps, so that the pending notice can be checked right after the
    // release, before another frame runs. With isSent false the text is refused on the spot and no
    // notice may appear.
    const auto submit = [&](const char* answer, bool isSent = true) {
        hand::press(hand::middleOf(hand::find("提交")));
        hand::wait(1);
        touches::ended(0, hand::lastPlace());
        // The next frame may bring the answer already.
        EXPECT_EQ(GameLogic::sharedGameLogic()->hasUIObject("PendingDlg"), isSent);
        EXPECT_TRUE(road.until([&] { return shows(answer); }, 0.02f)) << answer;
    };
    // Fourteen characters, one below the minimum. The single one typed later makes fifteen.
    keyboard::type("一二三四五六七八九十一二三四");
    submit("最少15个字", false);
    keyboard::type("五");
    submit("提交失败");
    ASSERT_TRUE(dialog && dialog->isOnStage());
    // The second attempt goes to the test server with the text still in the field, as nothing is
    // typed again.
    PlatformSettings::get().webService = road.web.getAddress();
    submit("提交成功");
    // The dialog may be destroyed or merely off the stage, and both count as closed.
    EXPECT_FALSE(dialog && dialog->isOnStage());
}

TEST_F(system_dialogs, ServerWithAFarIdGetsATabAndTheEmptyBlocksNone) {
    // The last id is the largest 32-bit int, so counting past it would overflow, and walking
    // through all the blocks before it would take far too long.
    for (int id : {50, 60, 2147483647})
        account().updateInfo.servers[id] = {.sid = id, .name = std::to_string(id) + "区"};
    ServerDlg::create(scene, nullptr);
    hand::wait(60);
    const std::string tree = Stage::get().describe();
    int tabs = 0;
    // Moving one character on after each hit keeps find from returning the same place forever.
    for (std::size_t at = 0; (at = tree.find("login/uncheckTab.png", at)) != std::string::npos; ++at) ++tabs;
    EXPECT_EQ(tabs, 3);
    EXPECT_TRUE(hand::tap("login/qu_2.png"));
    EXPECT_TRUE(shows("60区"));
}

TEST_F(system_dialogs, DesktopSaysThatItTakesNoPayment) {
    Pellor::getSingleton()->PPL(Pair());
    hand::wait(5);
    EXPECT_TRUE(shows("没有支付渠道"));
}

TEST_F(system_dialogs, TesterIsAskedForHisNumberAndAnUnknownOneIsRefused) {
    GMSDK& sdk = *GMSDK::getSingleton();
    sdk.login(nullptr);
    hand::wait(3);
    // No number has been typed.
    EXPECT_TRUE(hand::tap("开始"));
    EXPECT_EQ(GMSDK::readGMUID(), 0u);

    // Registered before the login begins, so an early failure is not missed.
    road.registerEvent(EventType_SDKLoginFailed);
    sdk.beginLogin(4711);
    road.next(EventType_SDKLoginFailed);
    // The number is kept even though the login was refused.
    EXPECT_EQ(GMSDK::readGMUID(), 4711u);
}

TEST_F(system_dialogs, ScriptEntersTheEmptyStageAndFillsIt) {
    ASSERT_TRUE(ScriptHost::get().runText(R"(
        local ui = CommonUI:sharedCommonUI()
        ui:enterScene(SceneType_FangXian)
        LuaHelper:sharedLuaHelper():execFile("fangxian/FangXianScene.lua")
        FangXianScene:init(ui:getCurrentScene()))"));
    hand::wait(3);
    // The script chose the scene, and the C++ side must see the same type.
    EXPECT_EQ(CommonUI::sharedCommonUI()->getCurrentScene()->getSceneType(), SceneType_FangXian);
    EXPECT_TRUE(hand::find("云海访仙"));
}

TEST_F(system_dialogs, ConnectionNoticeGivesItsReasonInThePlayersOwnWords) {
    // The language belongs to the shared account, so it is put back at the end for the tests that
    // follow.
    const std::string own = account().clientInfo.lang;
    for (auto [lang, reason, text] : {std::tuple("cn", 2, "网络连接出现异常，与服务器断开连接"),
                                      {"cn", 3, "您的网络状况不佳，与服务器断开连接"},
                                      {"tw", 2, "网络连接出现异常，与伺服器断开连接"}}) {
        account().clientInfo.lang = lang;
        DisconnectDlg* notice = DisconnectDlg::create(scene, reason);
        EXPECT_TRUE(shows(text)) << text;
        notice->close();
    }
    account().clientInfo.lang = own;
}
