#include "UI/Scene/StartupScene.h"
#include "base/Log.h"
#include "core/CommonUI.h"
#include "core/DownloadLogic.h"
#include "platform/PlatformLogic.h"
#include "platform/UpdateLogic.h"

// Shows the update of the game's files, and goes on to the login at the channel.
class WelcomeScene : public StartupScene {
public:
    WelcomeScene() : StartupScene(SceneType_Welcome) {}
    ~WelcomeScene() override { logLine("WelcomeScene SCENE RELEASE"); }

    void init() override {
        buildLook({.text = getStatus(), .align = Align::Left, .width = 240, .fitsScreen = true});
        addFileLine();
        state_ = Updating;
        showDots([this] { return getStatus(); });
        schedule("progress", 0.5f, [this](float) { followUpdate(); });
    }

private:
    enum State { Starting, Updating, UpdateFailed, LoggingIn };

    std::string getStatus() const {
        static const char* const texts[] = {"正在初始化", "正在更新配置文件", "", "正在登录平台"};
        return texts[state_];
    }

    void followUpdate() {
        if (state_ == Updating) return updateProgress();
        if (state_ != UpdateFailed) return;
        state_ = Starting;  // so that the dialog comes once
        CommonUI::sharedCommonUI()->showFatalDlg(CommonUI::NoUpdate, "");
    }

    void updateProgress() {
        const UpdateLogic& files = *UpdateLogic::sharedUpdateLogic();
        const std::string name = files.getFileName();
        showFile(files.getFileNum() > 0 && !name.empty() ? format("(剩余%d项) ", files.getFileNum()) + name : " ");
        if (files.getStatus() > UpdateLogic::Downloading) {
            state_ = UpdateFailed;
        } else if (files.getPercent() == 100) {
            state_ = LoggingIn;
            // What the package leaves out is fetched in the background, once its list is known.
            DownloadLogic::sharedDownloadLogic()->verify(DownloadLogic::packageLevel);
            PlatformLogic::sharedPlatformLogic()->loginSDK(/*parameter*/ nullptr);
        }
    }

    State state_ = Starting;
};
static const SceneEntry<WelcomeScene> entry(SceneType_Welcome);
