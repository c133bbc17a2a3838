/*
 * Plays music and effects through SDL_mixer. Every path asks open first, which starts the audio
 * device on first use, so no set-up call is needed. Sounds come from load, which keeps them in a
 * map by path; without a device or a readable file it returns null and nothing is played.
 */
#include "audio/Audio.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <set>
#include <unordered_map>

#include "base/Log.h"
#include "files/Files.h"

namespace {
// By full path, so that a sound downloaded over an older one is heard. Kept to the end, since they may be playing.
std::unordered_map<std::string, Mix_Music*> music;
std::unordered_map<std::string, Mix_Chunk*> effects;

// The content decides about the format, whatever the name ends in.
Mix_Music* readMusic(SDL_RWops* file) {
    // The 1 makes SDL_mixer close the file, also when reading fails.
    return Mix_LoadMUS_RW(file, 1);
}
Mix_Chunk* readEffect(SDL_RWops* file) {
    return Mix_LoadWAV_RW(file, 1);
}

template <class Sound>
Sound* load(std::unordered_map<std::string, Sound*>& loaded, const std::string& name, Sound* (*read)(SDL_RWops*)) {
    if (!audio::open() || name.empty()) return nullptr;
    std::string path = files::fullPath(name);
    if (auto found = loaded.find(path); found != loaded.end()) return found->second;
    SDL_RWops* file = files::exists(name) ? SDL_RWFromFile(path.c_str(), "rb") : nullptr;
    Sound* sound = file ? read(file) : nullptr;
    // Only successes are kept, so a sound that was missing is tried again on the next call.
    if (sound) return loaded[path] = sound;
    static std::set<std::string> told;
    if (told.insert(name).second)
        logLine(file ? "Sound \"%s\" cannot be read." : "Sound \"%s\" is missing.", name.c_str());
    return nullptr;
}
}  // namespace

bool audio::open() {
    // Tried once per run: after a failure, later calls return false without another attempt.
    static const bool opened = [] {
        bool done = SDL_InitSubSystem(SDL_INIT_AUDIO) == 0 &&
                    Mix_OpenAudio(44100, MIX_DEFAULT_FORMAT, MIX_DEFAULT_CHANNELS, 1024) == 0;
        if (!done) logLine("There is no sound: %s", SDL_GetError());
        return done;
    }();
    return opened;
}

void audio::playMusic(const std::string& name, bool loop) {
    Mix_Music* next = load(music, name, readMusic);
    // The old music stops even when the new one could not be loaded.
    stopMusic();
    if (next) Mix_PlayMusic(next, loop ? -1 : 0);
}

void audio::stopMusic() {
    if (open()) Mix_HaltMusic();
}

void audio::pauseMusic() {
    if (open()) Mix_PauseMusic();
}

void audio::resumeMusic() {
    if (open()) Mix_ResumeMusic();
}

bool audio::isMusicPlaying() {
    return open() && Mix_PlayingMusic();
}

void audio::preloadMusic(const std::string& name) {
    load(music, name, readMusic);
}

void audio::playEffect(const std::string& name) {
    // The -1 takes the first free channel; with none free the effect is dropped.
    if (Mix_Chunk* effect = load(effects, name, readEffect)) Mix_PlayChannel(-1, effect, 0);
}
