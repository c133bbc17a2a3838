/*
 * Shows a line with moving dots, asks for the permissions on the first update and waits for the
 * event with the answer. A result of 0 enters the version scene from the handler itself; any other
 * is kept in refused_ until update shows the fatal dialog.
 */
#include "UI/Scene/StartupScene.h"
#include "base/Log.h"
#include "core/CommonUI.h"
#include "core/Lang.h"
#include "platform/PlatformLogic.h"

// The first scene of every start: asks the device for what the app needs to run.
class PermissionScene : public StartupScene {
public:
    PermissionScene() : StartupScene(SceneType_Permission) { registerEvent(EventType_Permission); }

    void init() override {
        buildLook({.text = status, .align = Align::Left, .width = 240, .fitsScreen = true});
        showDots([] { return Lang::sharedLang()->convertTaiwanWord(status); });
    }

    void update(float dt) override {
        StartupScene::update(dt);
        if (!asked_) {
            asked_ = true;
            PlatformLogic::sharedPlatformLogic()->checkPermission();
        }
        // The device may answer while it is still being asked, above.
        if (!std::exchange(refused_, false)) return;
        // The test above has already cleared refused_, so the dialog is not shown on each update,
        // and without the event a later answer no longer reaches this scene.
        unregisterEvent(EventType_Permission);
        CommonUI::sharedCommonUI()->showFatalDlg(CommonUI::NoPermission, "请在设置中开启应用所需的权限");
    }

    void onEventFired(EventType, IPair* payload) override {
        refused_ = payload->getInt("result") != 0;
        logLine("PermissionScene::onEventFired::EventType_Permission result%s0", refused_ ? "!=" : "==");
        if (!refused_) CommonUI::sharedCommonUI()->enterScene(SceneType_Version);
    }

private:
    static constexpr char status[] = "正在检查运行权限";

    bool asked_ = false, refused_ = false;
};
static const SceneEntry<PermissionScene> entry(SceneType_Permission);
