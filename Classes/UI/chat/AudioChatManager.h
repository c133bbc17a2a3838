#pragma once
#include <string>

#include "base/Ref.h"

// Records voice clips through the device, uploads them, fetches those of others and plays them. It tells everything as
// EventType_AudioChat with a "state":
//   "start", "internal_restrict" (too soon after the last), "sv" (five times a second while recording),
//   "cancel", "too_short", "time_up", "normal_over",
//   "got_key" with "key", "time" and "receiver", or "json_error", "errno_not_0", "no_key",
//   "fetch_record" with "key" and "filename"
class AudioChatManager : public Ref {
public:
    static AudioChatManager* sharedAudioChatManager();

    // The receiver is the caller's to choose, and comes back with the clip's key.
    void startRec(int receiver = 0);
    // Uploads what is long enough.
    void stopRec();
    void cancelRec();
    bool isRecording() const { return recording_; }

    // What a clip's button does: stops it when it is playing, else plays it or fetches it.
    void toggle(int id);
    void play(int id);
    void stopPlaying();
    bool isPlaying() const;
    int getCurrentPlayingVoiceID() const { return lastPlayed_; }
    void fetchAudioChatData(int id);

private:
    AudioChatManager();
    void update(float dt);
    void updateResumeBGM();
    void upload();
    std::string folder();
    std::string fileOf(int id);

    static constexpr float pause = 5;  // between recordings

    bool recording_ = false, wasPlaying_ = false;
    float sinceUpload_ = pause, recorded_ = 0, sinceLevel_ = 0;
    int receiver_ = 0, lastPlayed_ = 0;
    std::string folder_;
};
