/*
 * Builds the login view with its moving scenery, server choice, account switch and links, and then
 * watches over it in each frame. update() holds back the automatic login while a dialog is open,
 * and asks for consent to both policies before it lets the news pop up. A server picked in the
 * dialog passes through showServer() into serverId_, which the start button and the feedback
 * dialog use.
 */
#include <algorithm>
#include <random>

#include "UI/common/base/Dialog.h"
#include "UI/common/base/GameScene.h"
#include "UI/common/base/SoundLogic.h"
#include "UI/common/base/UIAdapter.h"
#include "UI/common/dialogs/NewsDlg.h"
#include "UI/common/kit/PlayFrames.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/StrokeLabel.h"
#include "UI/common/widgets/TextButton.h"
#include "UI/system/FeedbackDlg.h"
#include "UI/system/Notices.h"
#include "UI/system/PolicyRequest.h"
#include "UI/system/ServerDlg.h"
#include "base/Log.h"
#include "core/Account.h"
#include "core/CommonUI.h"
#include "core/FileUtil.h"
#include "draw/Sprite.h"
#include "files/Files.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/System.h"
#include "platform/Client.h"
#include "platform/PlatformLogic.h"
#include "platform/PlatformSettings.h"
#include "scene/Motions.h"
#include "time/WallClock.h"

namespace {
// In seconds, the wait before consent is asked for again when no policy dialog has opened.
constexpr float policyRetry = 5;
constexpr float birdInterval = 4;
}  // namespace

// Where the player chooses a server and starts the game, once he has agreed to the policies.
class LoginScene : public GameScene, public ServerDlgDelegate {
public:
    LoginScene() : GameScene(SceneType_Login) {}

    void init() override {
        addScenery();
        addBird();
        // A bird lives for 6.2 s and a new one comes after 4, so up to two are in the sky at once.
        schedule("bird", birdInterval, [this](float) { addBird(); });
        addServerChoice();
        addAccount();
        addCorners();
        // Needs the label that addServerChoice() has made.
        showServer(GameLogic::sharedGameLogic()->getDefaultServerId());
        // Without the file there are no records to load, and updateConsent() makes one for the
        // account.
        if (isFileExist(files::getWritableDirectory() + "privacyPolicyState.xml"))
            GameLogic::sharedGameLogic()->loadPrivacyPolicyState();
        // Each account has a music switch of its own on each server, and the server is still to be chosen.
        SoundLogic::sharedSoundLogic()->playSceneMusic(/*respectSwitch*/ false);
    }

    void update(float dt) override {
        GameScene::update(dt);
        // The login flow may just have left this scene.
        if (!isOnStage()) return;
        // Nobody is taken away from a question, or from the choice of a server.
        const auto isDialog = [](const auto& child) { return dynamic_cast<const Dialog*>(child.get()) != nullptr; };
        if (std::ranges::any_of(getChildren(), isDialog)) PlatformLogic::sharedPlatformLogic()->holdAutoLogin();
        updateConsent(dt);
    }

    void onServerDlgServerChanged(int serverId) override {
        // The player has chosen for himself, so the automatic login is ended here and not just
        // held, as it is while a dialog is open.
        PlatformLogic::sharedPlatformLogic()->endAutoLogin();
        showServer(serverId);
    }

private:
    // -- The view, with everything that moves in it

    void addScenery() {
        background_ = Sprite::create("login/newbk.jpg");
        addChild(background_);
        ui().setPosition(background_, 50, 50);
        ui().adaptBgWithScreenSize(background_);

        putPicture(background_, "login/left_tower.png", {14.9f, 40});
        putPicture(background_, "login/right_tower.png", {83.5f, 47}, 1);
        addFrames("login_left_%04d.png", 29, 15, 58);
        addFrames("login_right_%04d.png", 39, 88, 30);
        putPicture(background_, "login/right_cycle.png", {86, 85})
            ->runMotion(RepeatForever::create(Sequence::create({FadeTo::create(3, 50), FadeTo::create(3, 255)})));
        addCloud("login/cloud_1.png", 110, 35, -1, 11);
        addCloud("login/cloud_2.png", 110, 20, -1, 10);
        addCloud("login/cloud_3.png", -10, 50, 1, 13);
        putPicture(background_, "aaa/logo.png", {50, 63}, 2);
    }

    void addFrames(const char* name, int last, float x, float y) {
        put(background_, playFrames({.sheet = "zzz/login.plist", .format = name, .last = last}, {.times = forever}),
            {x, y});
    }

    // Crosses the window, and returns unseen.
    void addCloud(const char* name, float x, float y, int direction, float seconds) {
        // One round crosses the window, fades out in 2 s, goes back unseen in 2 s, waits 2 s and
        // reappears; for the first cloud that makes 11 + 6 + 0.1 = 17.1 s. The way back is the
        // exact reverse of the way there, so the cloud does not drift from round to round.
        const Point way(ui().getSize(480) * float(direction), 0);
        putPicture(background_, name, {x, y}, 1)
            ->runMotion(RepeatForever::create(
                Sequence::create({MoveBy::create(seconds, way), FadeTo::create(2, 0), MoveBy::create(2, way * -1),
                                  Delay::create(2), FadeTo::create(0.1f, 255)})));
    }

    void addBird() {
        const Size sky = background_->getContentSize();
        Sprite* bird = playFrames({.sheet = "zzz/login.plist", .format = "login_bird_%04d.png", .last = 45});
        background_->addChild(bird, 1);
        // Starts at 30 to 79 percent of the width and 60 to 89 percent of the height.
        bird->setPosition(sky.width * float(random_() % 50 + 30) / 100, sky.height * float(random_() % 30 + 60) / 100);
        const bool left = random_() % 2, sinks = random_() % 2;
        // The frames show the bird flying to the right, so it is mirrored for the other way.
        bird->setFlipX(left);
        const Point way(ui().getSize(left ? -150 : 150), ui().getSize(sinks ? -30 : 30));
        // The bird shrinks as if into the distance and then removes itself; otherwise one more
        // would stay behind every 4 s.
        bird->runMotion(Sequence::create({MoveBy::create(6, way), ScaleTo::create(0.2f, 0.1f), RemoveSelf::create()}));
    }

    // -- The way into the game

    void addServerChoice() {
        addButton("login/switchserver.png", &LoginScene::onBtnSwitchServerClick, 42);
        serverName_ =
            put(background_, ui().createStrokeLabel("", 144, 12, 12, Align::Centre, Colour::grey), {50, 41.9f});
        addButton("login/start.png", &LoginScene::onBtnStartClick, 32);
        // The link below is added just for a client older than the version in the update info; an
        // equal one gets none.
        if (GameLogic::compareVersions(Client::getVersion(), account().updateInfo.version) >= 0) return;
        TextButton* update = ui().createColorTextButton("有新的版本可以更新", {this, &LoginScene::onBtnVerionClick},
                                                        120, 12, {0, 0, 0, 0});
        update->setTextColor(Colour::green);
        background_->addChild(update);
        ui().setPosition(update, 50, 23);
    }

    void addButton(const char* picture, void (LoginScene::*press)(), float y) {
        auto* button = SpriteButton::buttonWithSingleFile({this, press}, picture);
        background_->addChild(button);
        ui().setPosition(button, 50, y);
    }

    void showServer(int serverId) {
        serverId_ = serverId;
        const auto& servers = account().updateInfo.servers;
        // An id that the list does not know is kept all the same; just the name stays blank.
        const auto server = servers.find(serverId);
        serverName_->setString(server == servers.end() ? "" : server->second.name);
    }

    void onBtnSwitchServerClick() { ServerDlg::create(this, this); }

    void onBtnStartClick() {
        SoundLogic::sharedSoundLogic()->stop();
        PlatformLogic::sharedPlatformLogic()->login(serverId_);
        // The sign appears after half a second, so a quick answer does not make it flash up.
        CommonUI::sharedCommonUI()->showPending(EventType_Login, /*delay*/ 0.5f);
    }

    void onBtnVerionClick() { ClientUpdateDlg::create(this); }

    void addAccount() {
        auto* button =
            SpriteButton::buttonWithSingleFile({this, &LoginScene::onBtnSwitchAccountClick}, "login/switchaccount.png");
        addDocked(button, 10, 20, DockType_CornerTL);
        const std::string welcome = format("欢迎回来，用户ID[%d] <-切换帐号", account().authInfo.uid);
        addDocked(ui().createStrokeLabel(welcome, 360, 12, 12, Align::Left), 38, 25, DockType_CornerTL);
    }

    void onBtnSwitchAccountClick() {
        ask({.title = "提示", .text = "切换其他账号？", .yes = [] {
                 // Just a yes is handled; otherwise the account and this scene stay as they are.
                 // After the logout the game's start runs again from its beginning.
                 PlatformLogic::sharedPlatformLogic()->logout();
                 GameLogic::sharedGameLogic()->start();
             }});
    }

    // -- Along the edges

    void addCorners() {
        Sprite* warning = Sprite::create("login/fcm.png");
        addChild(warning);
        ui().dock(warning, 0, 5, DockType_Bottom);

        // serverId_ is read at the press and not when the link is made, so the feedback goes with
        // the server chosen last.
        addLink("反馈", 40, 14, DockType_CornerBL, [this] { FeedbackDlg::create(this, serverId_); });
        addLink("公告", 40, 60, DockType_CornerBL, [this] { NewsDlg::create(this); });
        addLink("隐私政策", 60, 14, DockType_CornerBR, [this] { showPolicy(PolicyRequest::Privacy); });
        addLink("用户协议", 60, 84, DockType_CornerBR, [this] { showPolicy(PolicyRequest::UserAgreement); });

        Label* version = ui().createTextLabel(Client::getVersion(), 60, 10, 10, Align::Left);
        version->setColour(UIAdapter::light);
        addDocked(version, 14, 42, DockType_CornerBL, 5);
        Label* filing = ui().createTextLabel(PlatformSettings::get().filingNumber + " >", 120, 8, 8, Align::Right);
        filing->setColour(UIAdapter::light);
        addDocked(filing, 17, 42, DockType_CornerBR, 5);
        // The label above takes no taps, so an unseen button lies over it at the same place. It
        // has no picture to take a size from and is given one by hand.
        auto* page = SpriteButton::buttonWithSingleFile([] { Client::jumpURL(PlatformSettings::get().filingPage); },
                                                        emptyPicture);
        page->setContentSize({200, 30});
        addDocked(page, 17, 42, DockType_CornerBR, 5);
    }

    void addLink(const char* text, int width, float x, DockType corner, std::function<void()> press) {
        addDocked(ui().createFlexibleTextButton(text, {this, std::move(press)}, width, eButtonStyle0), x, 8, corner);
    }

    // Beside the display's cut-out.
    void addDocked(Node* node, float x, float y, DockType corner, int z = 0) {
        addChild(node, z);
        ui().dock(node, x + ui().getNotachRect().x, y, corner);
    }

    // -- Policies, and then the news

    void showPolicy(PolicyRequest::Kind kind) {
        PolicyRequest::send(kind, this, [] { notice("未知错误"); });
    }

    void updateConsent(float dt) {
        // A reference, because a missing record is added in place. This runs in each frame, and
        // the check for the account keeps the file from being written more than once.
        auto& records = model().privacyPolicies();
        const int uid = account().authInfo.uid;
        if (!records.count(uid)) {
            records[uid].beforeSignUpUid = uid;  // the file's name for the account
            GameLogic::sharedGameLogic()->writeAgreeementState();
        }
        // The first policy not yet accepted ends the method, so the user agreement waits for the
        // privacy policy, and the news wait for both.
        for (auto kind : {PolicyRequest::Privacy, PolicyRequest::UserAgreement})
            if (!PolicyRequest::isAccepted(kind)) return askForConsent(kind, dt);

        const Tnews& news = account().authInfo.news;
        // Once per visit to this scene, and just when the news have a type and are marked to pop
        // up.
        if (newsShown_ || !news.type || !news.popup) return;
        newsShown_ = true;
        NewsDlg::create(this);
    }

    void askForConsent(PolicyRequest::Kind kind, float dt) {
        // While a dialog is open the timer rests at 0, so closing it without consent brings the
        // question back in the next frame. If no dialog opened, for instance because the text did
        // not arrive, 5 s pass before the next try. The timer starts at 0, so the first question
        // comes at once.
        policyTimer_ = PolicyRequest::isOpen() ? 0 : policyTimer_ - dt;
        if (policyTimer_ > 0 || PolicyRequest::isOpen()) return;
        // Set before asking, so the frames until the dialog opens do not send the request again.
        policyTimer_ = policyRetry;
        PolicyRequest::askForConsent(kind, this);
    }

    RefPtr<Sprite> background_;
    RefPtr<StrokeLabel> serverName_;
    int serverId_ = 0;
    // Seeded by the clock, so the birds fly differently on each visit.
    std::mt19937 random_{unsigned(wallClock::seconds())};
    float policyTimer_ = 0;
    bool newsShown_ = false;
};
static const SceneEntry<LoginScene> entry(SceneType_Login);
