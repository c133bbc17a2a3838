#include "UI/system/SystemDlg.h"

#include "UI/common/DialogFrame.h"
#include "UI/common/Page.h"
#include "UI/common/ScreenKit.h"
#include "UI/common/SoundLogic.h"
#include "UI/common/TextButton.h"
#include "UI/common/UIAdapter.h"
#include "UI/system/FeedbackDlg.h"
#include "UI/system/PolicyRequest.h"
#include "base/Log.h"
#include "core/Account.h"
#include "core/Openers.h"
#include "draw/Sprite.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Profile.h"
#include "platform/PlatformLogic.h"
#include "scene/Motions.h"

static const OpenerEntry opener("SystemDlg", &SystemDlg::create);

namespace {

UIAdapter& ui() {
    return *UIAdapter::sharedUIAdapter();
}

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

Sprite* addPicture(Node* parent, const char* name, float x, float y, int z = overLook) {
    Sprite* picture = Sprite::create(name);
    parent->addChild(picture, z);
    ui().setPosition(picture, x, y);
    return picture;
}

// The list of settings. Places in rows that are buttons count from the button's middle.
class SystemListPage : public Page {
public:
    SystemListPage(Dialog* dialog, Handler<> showAccount) : Page(dialog), showAccount_(std::move(showAccount)) {}

    void init() override {
        setContentSize(ui().getSize(220, 220));
        GameLogic* logic = GameLogic::sharedGameLogic();
        const Preferences& preferences = DataManager::sharedDataManager()->getPreferences();

        Sprite* music = addPicture(this, "system/background.png", 50, 88);
        addPicture(music, "system/music.png", 10, 50);
        addLabel(music, "游戏音乐", 29, 50, 48);
        addSwitch(music, preferences.isMusic == 1, [logic](bool on) {
            logic->writePreferencesMusic(on);
            if (on)
                SoundLogic::sharedSoundLogic()->playSceneMusic(true);
            else
                SoundLogic::sharedSoundLogic()->stop();
        });

        Sprite* push = addPicture(this, "system/background.png", 50, 68);
        addLabel(push, "推送通知", 29, 50, 48);
        addSwitch(push, preferences.isPush == 1, [logic](bool on) { logic->writePreferencesPush(on); });

        Node* collected = addRow(
            48, {this, [this] { PolicyRequest::send(PolicyRequest::PersonalInfo, this, [] { notice("未知错误"); }); }});
        addLabel(collected, "个人信息收集清单", -10, 0, 120);
        addLabel(collected, " >", 18, 0, 120, 10, Align::Right);

        Node* user = addRow(28, showAccount_);
        addPicture(user, "system/accounts.png", -40, 0);
        addLabel(user, "游戏账号", -21, 0, 48);
        addLabel(user, account().authInfo.nickname + " >", 18, 0, 120, 10, Align::Right);

        Node* logOut = addRow(8, [logic] { logic->start(); });
        addPicture(logOut, "system/accounts.png", -40, 0);
        addLabel(logOut, "登出游戏", -21, 0, 48);
    }

private:
    Node* addRow(float y, Handler<> press) {
        auto* row = SpriteButton::buttonWithSingleFile([press] { press(); }, "system/background.png");
        addChild(row);
        ui().setPosition(row, 50, y);
        addToTouchList(row);
        return row;
    }

    // The picture that shows says how it stands.
    void addSwitch(Node* row, bool on, std::function<void(bool)> change) {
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
                              const bool now = !open->isVisible();
                              open->setVisible(now);
                              closed->setVisible(!now);
                              change(now);
                              const float way = button->getContentSize().width * 0.3f;
                              knob->stopAllMotions();
                              knob->runMotion(MoveTo::create(0.2f, {now ? way : -way, 0}));
                          }});
    }

    Handler<> showAccount_;
};

class SystemAccountsPage : public Page {
public:
    SystemAccountsPage(Dialog* dialog, Handler<> goBack) : Page(dialog), goBack_(std::move(goBack)) {}

    void init() override {
        setContentSize(ui().getSize(220, 220));
        addLabel(this, format("当前账号ID:%d", account().authInfo.uid), 50, 68, 180);
        addButton("返 回", 20, goBack_);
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

SystemDlg* SystemDlg::create(Node* parent) {
    auto* dialog = autoreleased(new SystemDlg(parent, 98, -131, true, true));
    dialog->init();
    return dialog;
}

void SystemDlg::init() {
    closeByTouchOut = true;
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
    FeedbackDlg::create(getParent(), account().loginVars.sid);
    close();
}

void SystemDlg::showList() {
    showPage(autoreleased(new SystemListPage(this, {this, &SystemDlg::showAccount})));
}

void SystemDlg::showAccount() {
    showPage(autoreleased(new SystemAccountsPage(this, {this, &SystemDlg::showList})));
}

void SystemDlg::showPage(Page* page) {
    if (page_) page_->close();
    page_ = page;
    page->init();
    ui().setLayerPosition(page, 49.8f, 44.8f);
}
