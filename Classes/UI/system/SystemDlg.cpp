/*
 * Builds the settings dialog and the pages that take turns inside it. SystemDlg makes the frame
 * once and then swaps pages through showPage: the list of settings leads to the account page,
 * whose back button leads to the list again. Each change creates a new page, so labels and
 * switches are read afresh from the account and the preferences. The base page supplies the rows
 * that the two lists of settings arrange. Switches write their preference at once, while logging
 * out and changing the account start the game over.
 */
#include "UI/system/SystemDlg.h"

#include <map>

#include "UI/common/base/Page.h"
#include "UI/common/base/SoundLogic.h"
#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/TextButton.h"
#include "UI/system/FeedbackDlg.h"
#include "UI/system/PolicyRequest.h"
#include "base/Log.h"
#include "core/Account.h"
#include "draw/Sprite.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/System.h"
#include "platform/Client.h"
#include "platform/PlatformLogic.h"
#include "scene/Motions.h"

namespace {

// Buttons draw themselves at 1.
constexpr int overLook = 2;

Label* addLabel(Node* parent, const std::string& text, float x, float y, float width, float size = 12,
                Align align = Align::Centre) {
    Label* label = ui().createTextLabel(text, width, size, size, align);
    label->setColour(UIAdapter::light);
    parent->addChild(label, overLook);
    ui().setPosition(label, x, y);
    return label;
}

// The default order puts a picture above the button that holds it. Row backgrounds that are plain
// pictures pass 0.
Sprite* addPicture(Node* parent, const char* name, float x, float y, int z = overLook) {
    Sprite* picture = Sprite::create(name);
    parent->addChild(picture, z);
    ui().setPosition(picture, x, y);
    return picture;
}

// Rows of settings. Places in rows that are buttons count from the button's middle.
class SettingsPage : public Page {
public:
    SettingsPage(Dialog* dialog, Handler<> showAccount) : Page(dialog), showAccount_(std::move(showAccount)) {
        setContentSize(ui().getSize(220, 220));
    }

protected:
    void addMusic(float y) {
        Sprite* row = addPicture(this, "system/background.png", 50, y, 0);
        addPicture(row, "system/music.png", 10, 50);
        addLabel(row, "游戏音乐", 29, 50, 48);
        // Only the value 1 counts as on.
        addSwitch(row, model().getPreferences().isMusic == 1, [](bool on) {
            // The choice is written before the music starts, because playSceneMusic is told to
            // respect the switch.
            GameLogic::sharedGameLogic()->writePreferencesMusic(on);
            if (on)
                SoundLogic::sharedSoundLogic()->playSceneMusic(/*respectSwitch*/ true);
            else
                SoundLogic::sharedSoundLogic()->stop();
        });
    }

    void addAccount(float y) {
        // What the press does is decided by whoever created the page; SystemDlg hands in its own
        // showAccount.
        Node* row = addRow(y, showAccount_);
        addPicture(row, "system/accounts.png", -40, 0);
        addLabel(row, "游戏账号", -21, 0, 48);
        addLabel(row, account().authInfo.nickname + " >", 18, 0, 120, 10, Align::Right);
    }

    // Starts the game over without logging out of the platform. Changing the account, on
    // SystemAccountsPage, does both.
    void addLogOut(float y) {
        Node* row = addRow(y, [] { GameLogic::sharedGameLogic()->start(); });
        addPicture(row, "system/accounts.png", -40, 0);
        addLabel(row, "登出游戏", -21, 0, 48);
    }

    Node* addRow(float y, Handler<> press) { return addButton("system/background.png", 50, y, std::move(press)); }

    Node* addButton(const char* picture, float x, float y, Handler<> press) {
        auto* button = SpriteButton::buttonWithSingleFile([press] { press(); }, picture);
        addChild(button);
        ui().setPosition(button, x, y);
        addToTouchList(button);
        return button;
    }

    // The picture that shows says how it stands.
    void addSwitch(Node* row, bool on, std::function<void(bool)> change) {
        // Created without a handler, because the press needs the three pictures, and these can
        // only be added once the button exists.
        auto* button = SpriteButton::buttonWithSingleFile({}, "system/switch_bk.png");
        row->addChild(button);
        ui().setPosition(button, 83, 50);
        addToTouchList(button);
        Sprite* open = addPicture(button, "system/open.png", 0, 0);
        Sprite* closed = addPicture(button, "system/close.png", 0, 0);
        Sprite* knob = addPicture(button, "system/round_rot.png", on ? 30 : -30, 0, 3);
        open->setVisible(on);
        closed->setVisible(!on);
        button->setPress({this, [=] {
                              // There is no separate flag: the visible picture is the state, so
                              // both pictures must change together.
                              const bool now = !open->isVisible();
                              open->setVisible(now);
                              closed->setVisible(!now);
                              change(now);
                              // Has to match the places 30 and -30 at which the knob is first put.
                              // For a button 100 wide the knob moves to 30 or -30 from the middle.
                              const float way = button->getContentSize().width * 0.3f;
                              // A second press within the 0.2 seconds would otherwise leave two
                              // motions pulling at the knob.
                              knob->stopAllMotions();
                              knob->runMotion(MoveTo::create(0.2f, {now ? way : -way, 0}));
                          }});
    }

private:
    Handler<> showAccount_;
};

// Five rows at a distance of 20, from 88 down to 8. A new row means moving the others.
class SystemListPage : public SettingsPage {
public:
    using SettingsPage::SettingsPage;

    void init() override {
        addMusic(88);
        Sprite* push = addPicture(this, "system/background.png", 50, 68, 0);
        addLabel(push, "推送通知", 29, 50, 48);
        addSwitch(push, model().getPreferences().isPush == 1,
                  [](bool on) { GameLogic::sharedGameLogic()->writePreferencesPush(on); });

        // The page itself is the asker, so an answer that comes after it has left the stage opens
        // nothing and shows no notice.
        Node* collected = addRow(
            48, {this, [this] { PolicyRequest::send(PolicyRequest::PersonalInfo, this, [] { notice("未知错误"); }); }});
        addLabel(collected, "个人信息收集清单", -10, 0, 120);
        addLabel(collected, " >", 18, 0, 120, 10, Align::Right);
        addAccount(28);
        addLogOut(8);
    }
};

class SystemLockPage : public SettingsPage {
public:
    // Calls init itself, unlike the other pages here, which get that call from showPage.
    static SystemLockPage* create(Dialog* dialog) {
        auto* page = autoreleased(new SystemLockPage(dialog, Handler<>()));
        page->init();
        return page;
    }

    using SettingsPage::SettingsPage;

    void init() override {
        addMusic(88);
        addAccount(68);
        addLogOut(48);
        PlatformLogic* platform = PlatformLogic::sharedPlatformLogic();
        const std::map<int, const char*> forums{{101, "system/forum.png"}, {102, "system/home.png"}};
        const auto forum = forums.find(Client::getPlatformId());
        // Platforms other than these two get neither the forum button nor the one for the bbs.
        if (forum == forums.end()) return;
        addButton(forum->second, 30, 13, [platform] { platform->forum(); });
        addButton("system/bbs.png", 70, 13, [platform] { platform->bbs(); });
    }
};

// Shows the id of the current account, with a way back to the list and one to another account.
class SystemAccountsPage : public Page {
public:
    SystemAccountsPage(Dialog* dialog, Handler<> goBack) : Page(dialog), goBack_(std::move(goBack)) {}

    void init() override {
        setContentSize(ui().getSize(220, 220));
        // In a high box, so that it hangs below the title.
        addLabel(this, format("当前账号ID:%d", account().authInfo.uid), 50, 68, 180)->setBox(ui().getSize(180, 120));
        addButton("返 回", 20, goBack_);
        // The platform is logged out first, so that the new start does not run with the old login
        // still in place.
        addButton("切换账号", 80, [] {
            PlatformLogic::sharedPlatformLogic()->logout();
            GameLogic::sharedGameLogic()->start();
        });
    }

private:
    void addButton(const char* text, float x, Handler<> press) {
        TextButton* button = ui().createCommonButton(text, {[press] { press(); }});
        addChild(button);
        ui().setPosition(button, x, 50);
        addToTouchList(button);
    }

    Handler<> goBack_;
};

}  // namespace

void SystemDlg::init() {
    closeByTouchOut = true;
    // The frame brings no close button, since the dialog docks its own picture in the corner
    // below.
    DialogFrame::small(this, {.size = {230, 268}, .closeButton = false});
    auto* close = SpriteButton::buttonWithSingleFile({this, &Dialog::close}, "common/btn_close.png");
    addChild(close, 10);
    ui().dock(close, 0, 0, DockType_CornerTR);
    addToTouchList(close);
    addLabel(this, "系 统", 50, 93, 48, 16);
    TextButton* feedback =
        ui().createFlexibleTextButton("反馈", {this, &SystemDlg::onBtnFeedbackClick}, 40, eButtonStyle0);
    addChild(feedback);
    ui().dock(feedback, 10, 8, DockType_CornerTL);
    addToTouchList(feedback);
    showList();
}

void SystemDlg::onBtnFeedbackClick() {
    // Opened on the parent and not on this dialog, which closes right after and would take a child
    // with it.
    FeedbackDlg::create(getParent(), account().loginVars.sid);
    close();
}

void SystemDlg::showList() {
    showPage(autoreleased(new SystemListPage(this, {this, &SystemDlg::showAccount})));
}

void SystemDlg::showAccount() {
    showPage(autoreleased(new SystemAccountsPage(this, {this, &SystemDlg::showList})));
}

// Replaces the page that shows. On the first call there is none to close.
void SystemDlg::showPage(Page* page) {
    if (page_) page_->close();
    page_ = page;
    page->init();
    // Comes after init, because SystemAccountsPage sets its size only there.
    ui().setLayerPosition(page, 49.8f, 44.8f);
}

// The page class is local to this file, so this function is the way to it from outside.
Page* createSystemLockPage(Dialog* dialog) {
    return SystemLockPage::create(dialog);
}
