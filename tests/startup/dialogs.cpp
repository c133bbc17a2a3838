/*
 * Opens the dialogs a player meets around the start of the game and checks that the texts they are
 * for stand on the screen. The fixture fills the account and the model first, since the expected
 * texts, such as the nickname in "阿和 >", are made from them. A test then opens a dialog, lets time
 * pass, finds or presses things by their text, and compares what was sent to the server. Pictures
 * are saved on the way.
 */
#include "UI/system/AgreementDlg.h"
#include "UI/system/FeedbackDlg.h"
#include "UI/system/ServerDlg.h"
#include "app/Hand.h"
#include "app/Window.h"
#include "core/Account.h"
#include "core/FileUtil.h"
#include "core/Openers.h"
#include "devserver/World.h"
#include "input/TextField.h"
#include "tests/panels/PanelTest.h"

namespace {

struct startup_dialogs : PanelTest {
    startup_dialogs() {
        Window::open({1136, 640});
        Account& data = account();
        for (const devserver::Realm& realm : devserver::World::realms()) {
            ServerInfo& server = data.updateInfo.servers[realm.id];
            server.sid = realm.id;
            server.name = realm.name;
            server.open = realm.open;
        }
        data.authInfo.sid = {1, 51};
        data.authInfo.nickname = "阿和";
        data.privacyPolicyTitle = "隐私政策";
        data.privacyPolicyType = 1;
        // The loop appends, so text that the account already holds must go first, or the numbering
        // would begin again in the middle.
        data.privacyPolicyContent.clear();
        for (int i = 1; i <= 20; ++i)
            data.privacyPolicyContent += format("%d. 只收集运行游戏必需的信息，并妥善保管。\n", i);
        model.getUser().gold = 1000;
    }

    // Lets time pass before it saves, so a caller may look for texts right after it without a
    // pass() of its own.
    void picture(const char* name) {
        pass(1);
        mkpath(BUILD_FOLDER "/pictures", 0775);
        EXPECT_TRUE(Window::get()->savePicture(std::string(BUILD_FOLDER "/pictures/") + name + ".png"));
    }
};

}  // namespace

// Their pictures lie in the build folder, for a look at them.
TEST_F(startup_dialogs, EachShowsWhatItIsFor) {
    // A row holds the picture's file name, the way to open the dialog, and the texts that must be
    // found in it.
    struct {
        const char* name;
        std::function<void(Node*)> open;
        std::vector<const char*> texts;
    } const dialogs[] = {
        {"servers", [](Node* scene) { ServerDlg::create(scene, nullptr); }, {"五一区", "一区"}},
        {"consent", [](Node* scene) { AgreementDlg::create(scene, 1, true); }, {"隐私政策", "同意", "拒绝"}},
        {"policy", [](Node* scene) { AgreementDlg::create(scene, 1, false); }, {"隐私政策", "确定"}},
        {"settings", [](Node* scene) { open("SystemDlg", scene); }, {"游戏音乐", "推送通知", "阿和 >", "登出游戏"}},
        {"feedback", [](Node* scene) { FeedbackDlg::create(scene, 1); }, {"提交"}},
        {"rename", [](Node* scene) { open("ChangeUserNameDlg", scene); }, {"请最多输入5个字"}},
        {"camps", [](Node* scene) { open("CountryDlg", scene); }, {"随机选择", "奖励100礼券"}},
        {"deletion", [](Node* scene) { open("AccountDeleteDlg", scene); }, {"删除账号", "确认"}},
        {"deletion-sure", [](Node* scene) { open("AccountDeleteConfirmDlg", scene); }, {"删除账号", "确认"}},
    };
    for (const auto& dialog : dialogs) {
        // The scene is entered before current() is read, so a dialog opens on the scene of its own
        // row.
        enterScene();
        dialog.open(current());
        picture(dialog.name);
        for (const char* text : dialog.texts) EXPECT_TRUE(hand::find(text)) << dialog.name << ": " << text;
    }
}

TEST_F(startup_dialogs, SettingsHaveAPageForTheAccount) {
    account().authInfo.uid = 10004;
    open("SystemDlg", current());
    pass(1);
    press("阿和 >");
    picture("account");
    EXPECT_TRUE(hand::find("当前账号ID:10004"));
    press("返 回");
    EXPECT_TRUE(hand::find("登出游戏"));
}

TEST_F(startup_dialogs, CampAndNameReachTheServer) {
    open("CountryDlg", current());
    pass(1);
    // The result is dropped on purpose: the call takes away what was sent so far, so that the next
    // one returns the tap's message alone.
    sent();
    tap(at("country/btn0.png"));
    EXPECT_EQ(sent(), "241:00 ");

    enterScene();
    open("ChangeUserNameDlg", current());
    pass(1);
    auto* field = dynamic_cast<TextField*>(find("请最多输入5个字"));
    ASSERT_TRUE(field);
    field->setString("阿九");
    tap(at("fighter/changeUserName/btnBuy.png"));
    // After the message number and a 01 comes the name: 0600 is its length 6, low byte first, then
    // the six UTF-8 bytes of 阿九.
    EXPECT_EQ(sent(), "226:010600e998bfe4b99d ");
}
