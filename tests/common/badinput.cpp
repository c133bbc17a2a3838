/*
 * Runs one table of cases that hand broken text, unknown numbers, missing files or no parent to
 * the widgets and dialogs. The loop then taps the middle of the window and lets some frames pass,
 * so that trouble which shows late still falls into its own case, and enters a new scene for the
 * next one. A case that changes something shared, such as the package directory or an answer of
 * the Java bridge, has to put it back itself.
 */
#include "UI/common/base/UIAdapter.h"
#include "UI/common/dialogs/WebViewDlg.h"
#include "UI/common/kit/OpenItemInfo.h"
#include "UI/common/kit/PlayFrames.h"
#include "UI/common/kit/RowList.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/script/LuaMarketDlg.h"
#include "UI/common/widgets/EditBox2.h"
#include "UI/common/widgets/StrokeLabel.h"
#include "UI/common/widgets/TextButton.h"
#include "config/ConfigManager.h"
#include "core/CoreSlots.h"
#include "draw/Sprite.h"
#include "java/JavaBridge.h"
#include "tests/common/DialogTest.h"
#include "tools/Folders.h"

// What other players, packages, scripts and servers may hand to a screen: a log line or an empty place, never a crash.
class common_badinput : public DialogTest {};

TEST_F(common_badinput, GivesAnEmptyPlace) {
    UIAdapter* ui = UIAdapter::sharedUIAdapter();
    // Being created is not enough: the node is put into the scene and gets two frames, since some
    // faults show only when it is laid out or drawn.
    auto add = [&](Node* node) {
        current()->addChild(node);
        pass(0.1f);
    };
    // Not valid UTF-8: a character of three bytes that is cut short, a byte that never occurs, and
    // a zero written in two bytes. Only the sign in the middle can be read.
    const std::string broken = "\xe4\xbd云\xff\xc0\x80";
    const std::pair<const char*, std::function<void()>> cases[] = {
        {"broken name",
         [&] {
             add(ui->createStrokeLabel(broken, 0, 14, 14));
             add(ui->createCommonButton(broken, Press()));
             notice(broken);
             ask({.title = broken, .text = broken, .runs = {{broken, Colour::red}, {"", Colour::red}}});
             pass(0.1f);
             EXPECT_TRUE(finds({"云", "确 定", "取 消"})) << "what can be read of it, and a way out";
         }},
        {"button style 9",
         [&] {
             // A style outside the known ones gives no button at all, so callers have to expect
             // null.
             EXPECT_FALSE(TextButton::create(Press(), "确 定", 60, eButtonImageStyle(9)));
             EXPECT_FALSE(TextButton::create("确 定", "", -1, eButtonImageStyle(-1)));
         }},
        {"no text", [&] { EXPECT_FALSE(TextButton::create(nullptr, "", 60, eButtonStyle0)); }},
        {"narrow button",
         [&] {
             // Much narrower than its text, which must still be shown whole.
             add(TextButton::create(Press(), "很长的文字", 1, eButtonStyle0));
             EXPECT_TRUE(find("很长的文字"));
         }},
        {"no pictures", [&] { add(SpriteButton::createWithLua(nullptr, nullptr)); }},
        {"missing pictures",
         [&] {
             SpriteButton* button = SpriteButton::buttonWithSingleFile({}, "no/such.png");
             add(button);
             EXPECT_GT(button->getContentSize().width, 0) << "layouts divide by it";
             add(SpriteButton::buttonWithSingleFileAsync({}, "no/such.png", {0, 0}));
         }},
        {"unknown item", [&] { EXPECT_FALSE(openItemInfo(current(), -5)); }},
        {"no parent", [&] { EXPECT_FALSE(openItemInfo(nullptr, 1200, ItemInfoRule::EquipmentAndBooks)); }},
        {"list of nothing",
         [&] {
             // Zero columns and a zero size are what a layout could divide by, and there is no
             // owner and no function that makes rows.
             RowList::create(nullptr, {.size = {0, 0}, .columns = 0, .strip = true, .bar = true})->setRows(0, {});
         }},
        {"missing sheet",
         [&] {
             // Without its sheet it is still a sprite, only one that shows nothing, so callers can
             // add it unchecked.
             Sprite* frames =
                 playFrames({.sheet = "zzz/none.plist", .format = "none_%d.png", .last = 3}, {.times = forever});
             add(frames);
             EXPECT_EQ(frames->getShownText(), "");
         }},
        {"no package",
         [&] {
             files::setPackageDirectory("no/such/");
             // The tables are set up anew after each change of the directory, here without a
             // package and below with it again for the cases that follow.
             ConfigManager::sharedConfigManager()->init();
             EXPECT_TRUE(LuaMarketDlg::create(current())->isOnStage());
             EditBox2* box = ui->createEditBox({80, 26});
             add(box);
             EXPECT_GT(box->getContentSize().width, 0) << "its frame is missing too";
             files::setPackageDirectory(buildFolder() + "/package/");
             ConfigManager::sharedConfigManager()->init();
         }},
        {"local file",
         [&] {
             // Static, so the handler can use it without capturing it.
             static std::string loaded;
             const std::string device = slots::getAndroidUserInterface();
             // Setting an answer returns the one before it, which is put back at the end of the
             // case.
             const javaBridge::Answer before =
                 javaBridge::answer(device, "CreateWebView", [](const javaBridge::Arguments& arguments) {
                     loaded += std::get<std::string>(arguments[0]);
                     return javaBridge::Value();
                 });
             WebViewDlg* view = WebViewDlg::create(current(), {0, 0, 100, 100});
             view->loadUrl("file:///etc/passwd");
             view->loadUrl("http://127.0.0.1/");
             // The handler appends, so the file's address would show up here if it had reached the
             // bridge as well.
             EXPECT_EQ(loaded, "http://127.0.0.1/");
             javaBridge::answer(device, "CreateWebView", before);
         }},
    };
    for (const auto& [what, act] : cases) {
        // Adds the name of the case to each failure reported within it.
        SCOPED_TRACE(what);
        act();
        tap({480, 320});
        pass(0.2f);
        enterScene();
    }
}
