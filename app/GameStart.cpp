/*
 * Starts the game with the chosen web service, if one is given, and opens the audio before
 * launching. Later switches between background and foreground are passed on.
 */
#include "app/GameStart.h"

#include "app/Options.h"
#include "audio/Audio.h"
#include "platform/Launch.h"
#include "platform/PlatformSettings.h"

bool startGame() {
    if (const std::string& service = Options::get().service; !service.empty())
        PlatformSettings::get().webService = service + (service.ends_with('/') ? "" : "/");
    audio::open();
    return launch::didFinishLaunching();
}

void sendGameToBackground() {
    launch::didEnterBackground();
}

void bringGameToForeground() {
    launch::willEnterForeground();
}
