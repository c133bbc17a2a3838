#pragma once
#include <cstdint>
#include <string>

// Music and sounds by number, place and name, silent when the player has switched them off.
class SoundLogic {
public:
    static SoundLogic* sharedSoundLogic();

    // Does nothing when that music is on already.
    void playMusic(int musicId, bool respectSwitch);
    // That of the city the player is in.
    void playSceneMusic(bool respectSwitch = true);
    void playBattleMusic(std::uint8_t battleType);
    void preloadMusic(int musicId);
    void stop();

    // "sound/effect/<name>.wav", for instance "press".
    void playEffect(const std::string& name);
    // "sound/effect/<name>.mp3", once, in place of the music.
    void playMp3Effect(const std::string& name);
    // Kinds: 0 the name is the path, 1 talk, 2 death, 3 attack, 4 defence.
    void playSoundWithPath(const std::string& name, int kind);

private:
    SoundLogic() = default;

    int musicId_ = 0;
};
