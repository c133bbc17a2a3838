#pragma once
#include <string>

// One music channel and one-shot effects. A missing or unreadable file is silence and one log line.
namespace audio {
bool open();
void playMusic(const std::string& name, bool loop);
void stopMusic();
void pauseMusic();
void resumeMusic();
bool isMusicPlaying();
void preloadMusic(const std::string& name);
void playEffect(const std::string& name);
}  // namespace audio
