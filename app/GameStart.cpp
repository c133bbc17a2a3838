#include "app/GameStart.h"

#include "app/stage/EnginePage.h"
#include "audio/Audio.h"
#include "core/Launch.h"
#include "scene/Stage.h"

bool startGame() {
    audio::open();
    launch::prepareProcess();
    if (!launch::didFinishLaunching()) return false;
    // Until the game has a first scene of its own.
    if (!Stage::get().getScene()) Stage::get().showScene(EnginePage::create());
    return true;
}

void sendGameToBackground() {
    launch::didEnterBackground();
}

void bringGameToForeground() {
    launch::willEnterForeground();
}
