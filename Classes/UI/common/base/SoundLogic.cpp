/*
 * Turns numbers, cities and battle types into sound files for the audio layer. musicId_ holds the
 * music asked for last, or 0 after stop(), and lets playMusic() skip a repeat. Effects leave it
 * alone, except for playMp3Effect(), which takes the place of the music. The slots filled at the
 * end let other code stop the music or start that of the scene.
 */
#include "UI/common/base/SoundLogic.h"

#include <array>
#include <set>

#include "audio/Audio.h"
#include "core/CoreSlots.h"
#include "logic/DataManager.h"
#include "logic/ModelSlots.h"
#include "logic/records/Scene.h"
#include "logic/records/System.h"

static std::string musicFile(int id) {
    switch (id) {
        case 1:
        case 2:
            return "sound/music/bg" + std::to_string(id) + ".m4a";
        case 11:
        case 12:
        case 13:
        case 14:
            // 13 gives fight3.m4a.
            return "sound/music/fight" + std::to_string(id - 10) + ".m4a";
        default:
            return "";
    }
}

static int cityMusic(int city) {
    static const std::set<int> otherLand{2, 7, 38, 52};
    // City 7 gets bg2.m4a, city 1 gets bg1.m4a.
    return otherLand.count(city) ? 2 : 1;
}

static int battleMusic(unsigned type) {
    constexpr std::array music{12, 12, 14, 14, 13, 13, 11, 11, 13, 11, 13, 11};
    // Type 2 gives 14, and so fight4.m4a. A type past the twelve entries gets 12.
    return type < music.size() ? music[type] : 12;
}

static bool isSoundOn() {
    return model().getPreferences().isMusic != 0;
}

SoundLogic* SoundLogic::sharedSoundLogic() {
    static SoundLogic one;
    return &one;
}

void SoundLogic::playMusic(int musicId, bool respectSwitch) {
    // A call refused by the switch leaves musicId_ as it was, so the same call can succeed later.
    if (musicId == musicId_ || (respectSwitch && !isSoundOn())) return;
    musicId_ = musicId;
    audio::stopMusic();
    std::string file = musicFile(musicId);
    // An id without a file still silences the old music and is remembered.
    if (!file.empty()) audio::playMusic(file, /*loop*/ true);
}

void SoundLogic::playSceneMusic(bool respectSwitch) {
    playMusic(cityMusic(model().getCity().cityId), respectSwitch);
}

void SoundLogic::playBattleMusic(std::uint8_t battleType) {
    playMusic(battleMusic(battleType), /*respectSwitch*/ true);
}

void SoundLogic::preloadMusic(int musicId) {
    std::string file = musicFile(musicId);
    if (isSoundOn() && !file.empty()) audio::preloadMusic(file);
}

void SoundLogic::stop() {
    audio::stopMusic();
    musicId_ = 0;
}

void SoundLogic::playEffect(const std::string& name) {
    playSoundWithPath("sound/effect/" + name + ".wav", 0);
}

void SoundLogic::playMp3Effect(const std::string& name) {
    if (!isSoundOn()) return;
    // Also resets musicId_, or a later playMusic() with the former id would pass for a repeat.
    stop();
    audio::playMusic("sound/effect/" + name + ".mp3", /*loop*/ false);
}

void SoundLogic::playSoundWithPath(const std::string& name, int kind) {
    struct Place {
        const char *before, *after;
    };
    constexpr std::array places{Place{"", ""}, Place{"sound/talk/", ".mp3"}, Place{"sound/die/", ".wav"},
                                Place{"sound/att/", ".wav"}, Place{"sound/def/", ".wav"}};
    // The kind is checked before it serves as an index.
    if (name.empty() || kind < 0 || kind >= int(places.size()) || !isSoundOn()) return;
    // Kind 2 with the name "x" gives sound/die/x.wav.
    audio::playEffect(places[kind].before + name + places[kind].after);
}

static const Fill stopMusic(slots::stopMusic, [] { SoundLogic::sharedSoundLogic()->stop(); });
static const Fill playSceneMusic(slots::playSceneMusic,
                                 [](bool respect) { SoundLogic::sharedSoundLogic()->playSceneMusic(respect); });
