/*
 * One test feeds screens and widgets with input they cannot use. Each case is a name and an
 * action. After the action the loop taps, lets a few frames pass and enters the scene anew, so the
 * next case does not stand on the remains. Many cases expect nothing in particular: they pass by
 * getting through the drawing and the tap. Others also check that create or openItemInfo returns
 * null.
 */
#include "UI/common/base/UIAdapter.h"
#include "UI/common/dialogs/WebViewDlg.h"
#include "UI/common/kit/OpenItemInfo.h"
#include "UI/common/kit/PlayFrames.h"
#include "UI/common/kit/RowList.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/script/LuaMarketDlg.h"
#include "UI/common/widgets/StrokeLabel.h"
#include "UI/common/widgets/TextButton.h"
#include "config/ConfigManager.h"
#include "draw/Sprite.h"
#include "tests/ui/DialogTest.h"
#include "tools/Folders.h"

// What other players, packages, scripts and servers may hand to a screen: a log line or an empty place, never a crash.
class ui_badinput : public DialogTest {};

TEST_F(ui_badinput, GivesAnEmptyPlace) {
    UIAdapter* ui = UIAdapter::sharedUIAdapter();
    // A widget may only fail when it is drawn, so each one is put on the scene and given a moment
    // there.
    auto add = [&](Node* node) {
        current()->addChild(node);
        pass(0.1f);
    };
    // Not valid UTF-8: a three-byte character without its last byte stands before a whole one,
    // then come a byte that UTF-8 does not have and an overlong zero.
    const std::string broken = "\xe4\xbd云\xff\xc0\x80";
    const std::pair<const char*, std::function<void()>> cases[] = {
        {"broken name",
         [&] {
             add(ui->createStrokeLabel(broken, 0, 14, 14));
             add(ui->createCommonButton(broken, Press()));
             notice(broken);
             ask({.title = broken, .text = broken, .runs = {{broken, Colour::red}, {"", Colour::red}}});
         }},
        {"button style 9",
         [&] {
             // The casts give values outside the named styles, above and below. Both creates must
             // return null, with a handler as well as with a script name.
             EXPECT_FALSE(TextButton::create(Press(), "确 定", 60, eButtonImageStyle(9)));
             EXPECT_FALSE(TextButton::create("确 定", "", -1, eButtonImageStyle(-1)));
         }},
        {"no text", [&] { EXPECT_FALSE(TextButton::create(nullptr, "", 60, eButtonStyle0)); }},
        {"narrow button", [&] { add(TextButton::create(Press(), "很长的文字", 1, eButtonStyle0)); }},
        {"no pictures", [&] { add(SpriteButton::createWithLua(nullptr, nullptr)); }},
        {"missing pictures",
         [&] {
             add(SpriteButton::buttonWithSingleFile({}, "no/such.png"));
             add(SpriteButton::buttonWithSingleFileAsync({}, "no/such.png", {0, 0}));
         }},
        {"unknown item", [&] { EXPECT_FALSE(openItemInfo(current(), -5)); }},
        {"no parent", [&] { EXPECT_FALSE(openItemInfo(nullptr, 1200, ItemInfoRule::EquipmentAndBooks)); }},
        {"list of nothing",
         [&] {
             // The list has no parent, no size and no columns, and its result is used at once, so
             // create must still return one.
             RowList::create(nullptr, {.size = {0, 0}, .columns = 0, .strip = true, .bar = true})->setRows(0, {});
         }},
        {"missing sheet",
         [&] { add(playFrames({.sheet = "zzz/none.plist", .format = "none_%d.png", .last = 3}, {.times = 0})); }},
        {"no market table",
         [&] {
             // The tables are read again from a folder that is not there. The directory must be
             // set before init(), and both are put back afterwards because the configuration is
             // shared with the cases and tests that follow.
             files::setPackageDirectory("no/such/");
             ConfigManager::sharedConfigManager()->init();
             LuaMarketDlg::create(current());
             files::setPackageDirectory(buildFolder() + "/package/");
             ConfigManager::sharedConfigManager()->init();
         }},
        {"local file",
         [&] {
             WebViewDlg::create(current(), {0, 0, 100, 100})->loadUrl("file:///etc/passwd");
         }},
    };
    for (const auto& [what, act] : cases) {
        SCOPED_TRACE(what);
        act();
        // The tap comes before the scene is replaced, so it meets whatever the case has left open
        // at that point.
        tap({480, 320});
        pass(0.2f);
        enterScene();
    }
}
