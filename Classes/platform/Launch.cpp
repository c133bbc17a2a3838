/*
 * Takes the app from process start to the running game, and pauses and resumes it around the
 * background. The start first settles where files are written and how many points the display has,
 * since the stage, the log lines and the game that follow use these values. designSize() only
 * calculates, while initLocalStorage() changes the writable directory for all later file access.
 */
#include "platform/Launch.h"

#include <algorithm>

#include "audio/Audio.h"
#include "base/Log.h"
#include "core/CoreSlots.h"
#include "core/FileUtil.h"
#include "core/TimeSchedule.h"
#include "files/Files.h"
#include "java/JavaBridge.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "platform/Client.h"
#include "platform/PlatformLogic.h"
#include "scene/Stage.h"
#include "script/ScriptHost.h"
#include "time/FrameLoop.h"

bool launch::didFinishLaunching() {
    TimeSchedule::sharedTimeSchedule();  // starts the real-time clock
    FrameLoop::get().setInterval(1.0f / 60);
    initLocalStorage();
    model().loadClientInfo();

    Stage& stage = Stage::get();
    const Size frame = stage.getFrameSize(), design = designSize(frame);
    // Pixels become design points by the ratio of the widths: a cut-out of 80 on a 2400 x 1080
    // frame, whose design width is 1706, gives about 56.9.
    const float notch = Platform::getNotchWidth();
    // Only its x counts: what stands along the sides moves in by that.
    if (notch > 0) slots::setNotchRect({notch * design.width / frame.width, 0, 0, 0});
    files::setResourceDirectory("Resources/640/");
    stage.setSize(design);

    GameLogic& game = *GameLogic::sharedGameLogic();
    logLine("游戏启动");
    logLine("原始尺寸: %d x %d", int(frame.width), int(frame.height));
    logLine("资源目录: %d", 768);  // a fixed text, like the scale below: the pictures are those of 640
    logLine("设计尺寸: %d x %d", int(stage.getSize().width), int(stage.getSize().height));
    logLine("资源缩放: %0.3f", 1.0);
    logLine("可写目录: %s", files::getWritableDirectory().c_str());
    logLine("UUID: %s", game.getUUID().c_str());

    game.setScreenSize(frame);
    ScriptHost::get().start();
    PlatformLogic::sharedPlatformLogic()->trackStart();
    PlatformLogic::sharedPlatformLogic()->trackInstall();
    game.start();
    return true;
}

void launch::didEnterBackground() {
    FrameLoop::get().pause();
    audio::pauseMusic();
}

void launch::willEnterForeground() {
    FrameLoop::get().resume();
    audio::resumeMusic();
    GameLogic::sharedGameLogic()->resume();
}

// That low frames keep their pixels, within limits, and that the width is even, came with the game.
Size launch::designSize(Size frame) {
    constexpr float tall = 768, widest = 1700, low = 640, narrowest = 960;
    float width = frame.width, height = tall;
    if (frame.height >= tall) {
        // Frames of 768 rows or more are scaled to that height: 1920 x 1080 gives 1365 x 768, and
        // the rounding below makes it 1366.
        width = float(int(frame.width * tall / frame.height));
    } else {
        width = std::min(width, widest);
        height = std::max(frame.height, low);
    }
    // Applies after either branch and replaces the height as well, so the result may leave the
    // limits above: 800 x 480 first becomes 800 x 640, then 960 x 576, and a square frame ends as
    // 960 x 960.
    if (width < narrowest) {
        width = narrowest;
        height = float(int(frame.height * narrowest / frame.width));
    }
    return {float((int(width) + 1) / 2 * 2), height};
}

std::string launch::getSDCardPath() {
    return javaBridge::callStatic(Client::getAndroidUserInterface(), "GetSDCardPath", "()Ljava/lang/String;", {},
                                  std::string());
}

void launch::initLocalStorage() {
    std::string path = getSDCardPath();
    const std::string package = files::getPackageName();
    // Without both parts the writable directory stays as it was. This is also the way out when the
    // Java call fails, as getSDCardPath() then returns an empty text.
    if (path.empty() || package.empty()) return;
    if (path.back() != '/') path += '/';
    path += package + "/";
    if (!isFileExist(path)) mkpath(path, 0775);
    // Looks again instead of relying on mkpath(), so the writable directory is switched only to
    // one that exists. Its closing slash matters: file names are appended directly.
    if (!isFileExist(path)) return;
    // Keeps the device's gallery out.
    const std::string mark = path + ".nomedia";
    if (!isFileExist(mark)) files::write(mark, "");
    files::setWritableDirectory(path);
}
