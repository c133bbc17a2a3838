#include "app/GameStart.h"

#include "app/Options.h"
#include "app/stage/WidgetStage.h"
#include "audio/Audio.h"
#include "platform/Launch.h"
#include "platform/PlatformSettings.h"
#include "scene/Stage.h"

bool startGame() {
    if (const std::string& service = Options::get().service; !service.empty())
        PlatformSettings::get().webService = service + (service.ends_with('/') ? "" : "/");
    audio::open();
    if (!launch::didFinishLaunching()) return false;
    // Until the game has a first scene of its own.
    if (!Stage::get().getScene()) WidgetStage::show();
    return true;
}

void sendGameToBackground() {
    launch::didEnterBackground();
}

void bringGameToForeground() {
    launch::willEnterForeground();
}
