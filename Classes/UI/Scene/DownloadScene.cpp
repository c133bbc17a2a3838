/*
 * Starts the download and asks for its state ten times a second, passing the counts and the file's
 * name to the display inherited from StartupScene. The button only tells the download to stop;
 * this scene does not leave by itself.
 */
#include "UI/Scene/StartupScene.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/TextButton.h"
#include "core/DownloadLogic.h"
#include "draw/Sprite.h"

// Shows the download of everything that the package leaves out, after which the client starts again.
class DownloadScene : public StartupScene {
public:
    DownloadScene() : StartupScene(SceneType_Download) {}

    void init() override {
        buildLook({});
        addFileLine();
        TextButton* skip = ui().createCommonButton("跳过更新", {[] { DownloadLogic::sharedDownloadLogic()->stop(); }});
        put(background_, skip, {50, 16});
        DownloadLogic::sharedDownloadLogic()->start();
        schedule("progress", 0.1f, [this](float) { followDownload(); });
    }

private:
    void followDownload() {
        int done = 0, total = 0;
        std::string name;
        // Without an answer the bar and the file's name stay as they were.
        if (!DownloadLogic::sharedDownloadLogic()->getProgress(done, total, name)) return;
        showProgress(done, total);
        if (!name.empty()) showFile(name);
    }
};
static const SceneEntry<DownloadScene> entry(SceneType_Download);
