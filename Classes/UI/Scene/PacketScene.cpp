/*
 * Starts an UnpackJob and looks at it every 0.2 seconds, showing its count while it runs. Once the
 * job has left that state, the polling ends and either the game logic starts or a fatal dialog
 * appears.
 */
#include "UI/Scene/StartupScene.h"
#include "base/Log.h"
#include "core/CommonUI.h"
#include "core/FileUtil.h"
#include "files/Files.h"
#include "logic/GameLogic.h"
#include "platform/UnpackJob.h"

// Unpacks the installed package, or the archive "datafile", and starts the client again.
class PacketScene : public StartupScene {
public:
    explicit PacketScene(const Pair& arguments)
        : StartupScene(SceneType_Packet), dataFile_(arguments.getString("datafile")) {}

    void init() override {
        logLine("qvtl begin PacketScene::init");  // the prefix came with the game
        buildLook({.textX = 50, .fitsScreen = true});
        job_ = UnpackJob::start(dataFile_);
        schedule("job", 0.2f, [this](float) { followJob(); });
    }

private:
    void followJob() {
        const UnpackJob::State state = job_->getState();
        if (state == UnpackJob::Running) return showStatus(format("正在初始化资源, 第%u项", job_->getCount()));
        unschedule("job");
        // Done after a failure as well as after success, but only if an archive was named;
        // unpacking the installed package leaves the directory alone.
        if (!dataFile_.empty()) remove_directory(files::getWritableDirectory() + "temp");
        if (state == UnpackJob::Done)
            GameLogic::sharedGameLogic()->start();
        else
            CommonUI::sharedCommonUI()->showFatalDlg(CommonUI::NoInstall, "");
    }

    const std::string dataFile_;
    std::shared_ptr<UnpackJob> job_;
};
static const SceneEntry<PacketScene> entry(SceneType_Packet);
