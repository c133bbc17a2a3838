/*
 * Opens the sound and starts the scripts before the first scene is shown, and pauses or resumes
 * frames and music together when the app changes sides.
 */
#include "app/Launch.h"

#include "app/stage/EnginePage.h"
#include "audio/Audio.h"
#include "scene/Stage.h"
#include "script/ScriptHost.h"
#include "time/FrameLoop.h"

namespace launch {

bool start() {
    audio::open();
    ScriptHost::get().start();
    Stage::get().showScene(EnginePage::create());
    return true;
}

void enterBackground() {
    FrameLoop::get().pause();
    audio::pauseMusic();
}

void enterForeground() {
    FrameLoop::get().resume();
    audio::resumeMusic();
}

}  // namespace launch
