#include "app/GameStart.h"

#include "app/stage/EnginePage.h"
#include "audio/Audio.h"
#include "scene/Stage.h"
#include "script/ScriptHost.h"
#include "time/FrameLoop.h"

bool startGame() {
    audio::open();
    ScriptHost::get().start();
    Stage::get().showScene(EnginePage::create());
    return true;
}

void sendGameToBackground() {
    FrameLoop::get().pause();
    audio::pauseMusic();
}

void bringGameToForeground() {
    FrameLoop::get().resume();
    audio::resumeMusic();
}
