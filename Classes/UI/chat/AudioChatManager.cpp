/*
 * Records voice clips, uploads them, and fetches and plays those of others. Each step is announced
 * as an EventType_AudioChat event with a state, so listeners need no direct call. A recording runs
 * from startRec to stopRec or cancelRec, with update measuring its length; a finished clip goes to
 * upload, and the service answers with its key. Clips to be played are stored under their ids and
 * downloaded when missing. Scene music stops for both uses and comes back afterwards.
 */
#include "UI/chat/AudioChatManager.h"

#include <json/json.h>

#include <algorithm>
#include <filesystem>

#include "UI/common/base/SoundLogic.h"
#include "base/Log.h"
#include "core/Account.h"
#include "core/EventManager.h"
#include "core/FileTransfers.h"
#include "core/Json.h"
#include "core/Network.h"
#include "core/Pair.h"
#include "core/TimeSchedule.h"
#include "files/Files.h"
#include "logic/DataManager.h"
#include "platform/Client.h"
#include "time/Scheduler.h"

namespace {

// Seconds.
constexpr float shortest = 2, longest = 15, levelInterval = 0.2f;
// The device's recorder insists on the name.
constexpr const char* recording = "temp.3gp";

void announce(const char* state, Pair payload = {}) {
    payload.set("state", state);
    EventManager::sharedEventManager()->fire(EventType_AudioChat, payload);
}

void resumeMusic() {
    SoundLogic::sharedSoundLogic()->playSceneMusic(/*respectSwitch*/ true);
}

std::string addressOf(const std::string& action) {
    // The parameter is joined with an ampersand, so voice_url has to contain a question mark
    // already.
    return model().getLoginVars().voice_url + "&a=" + action;
}

void onUploaded(const std::string& reply, Pair clip) {
    Json::Value answer;
    int error = 0;
    if (!json::parse(reply, answer)) return announce("json_error");
    // An answer without a readable errno is treated like one that reports an error.
    if (!json::read(answer, "errno", error) || error) return announce("errno_not_0");
    int key = 0;
    if (!json::read(answer, "result", key)) return announce("no_key");
    clip.set("key", key);
    announce("got_key", clip);
}

}  // namespace

AudioChatManager* AudioChatManager::sharedAudioChatManager() {
    static auto* manager = new AudioChatManager;
    return manager;
}

AudioChatManager::AudioChatManager() {
    Scheduler* clock = realTime();
    clock->schedule(this, "update", {}, [this](float dt) { update(dt); });
    clock->schedule(this, "music", {.interval = 1}, [this](float) { updateResumeBGM(); });
    folder();
}

// Creates it where it is missing: the player may clear the app's data at any time.
std::string AudioChatManager::folder() {
    const std::string path = files::getWritableDirectory() + "AudioChat/";
    std::error_code ignored;
    std::filesystem::create_directories(path, ignored);
    // The platform is told the location only when it differs from the last one.
    if (folder_ != path) Client::setAudioChatStorageLocation(folder_ = path);
    return path;
}

std::string AudioChatManager::fileOf(int id) {
    return folder() + std::to_string(id) + ".3gp";
}

// --- Recording

void AudioChatManager::startRec(int receiver) {
    // sinceUpload_ grows in update while nothing is recorded, so this enforces a pause after each
    // upload.
    if (sinceUpload_ < pause) return announce("internal_restrict");
    if (recording_) return;
    SoundLogic::sharedSoundLogic()->stop();
    announce("start");
    // Should the recorder fail, the clip before this one must not go out again.
    std::error_code ignored;
    std::filesystem::remove(folder() + recording, ignored);
    recorded_ = sinceLevel_ = 0;
    receiver_ = receiver;
    Client::startRec();
    recording_ = true;
}

void AudioChatManager::update(float dt) {
    if (!recording_) {
        sinceUpload_ += dt;
        return;
    }
    recorded_ += dt;
    if ((sinceLevel_ += dt) >= levelInterval) {
        // Starts again from zero, so a long frame brings one announcement and not several.
        sinceLevel_ = 0;
        announce("sv");
    }
    if (recorded_ >= longest) stopRec();
}

void AudioChatManager::stopRec() {
    // A second call does nothing, for instance when the button is released after update has
    // already stopped at the limit.
    if (!std::exchange(recording_, false)) return;
    folder();
    Client::stopRec();
    announce(recorded_ <= shortest ? "too_short" : recorded_ > longest ? "time_up" : "normal_over");
    resumeMusic();
    // A clip of two seconds or less is not sent and does not start the pause before the next
    // recording.
    if (recorded_ <= shortest) return;
    upload();
    sinceUpload_ = 0;
}

void AudioChatManager::cancelRec() {
    // The event and the music follow even when no recording was running. The clip is not uploaded.
    if (std::exchange(recording_, false)) Client::stopRec();
    announce("cancel");
    resumeMusic();
}

void AudioChatManager::upload() {
    const std::string bytes = files::read(folder() + recording).value_or("");
    if (bytes.empty()) return logLine("The recorder has left no clip.");
    Pair clip;
    // The last frame may run past the limit, so 15.01 is sent as 15. Fractions are cut off: 7.9
    // becomes 7.
    clip.set("time", int(std::min(recorded_, longest)));
    clip.set("receiver", receiver_);
    Network::sharedNetwork()->requestUrl(addressOf("put_chat_log"), bytes, [clip](bool done, const std::string& reply) {
        done ? onUploaded(reply, clip) : logLine("A voice clip was not uploaded.");
    });
}

// --- Playing

void AudioChatManager::toggle(int id) {
    // Has to be read before stopPlaying, which ends the very state it asks for. A tap on the
    // running clip thus stops it, while a tap on another one switches over.
    const bool wasOn = id == lastPlayed_ && isPlaying();
    stopPlaying();
    if (wasOn || id <= 0) return;
    std::error_code ignored;
    // A missing clip is only fetched here; the fetch_record event tells when it has arrived.
    std::filesystem::exists(fileOf(id), ignored) ? play(id) : fetchAudioChatData(id);
}

void AudioChatManager::play(int id) {
    stopPlaying();
    lastPlayed_ = id;
    // Also a clip that ends before the next look brings the music back.
    wasPlaying_ = true;
    SoundLogic::sharedSoundLogic()->stop();
    Client::play(fileOf(id));
}

void AudioChatManager::stopPlaying() {
    // The music is not resumed here: updateResumeBGM notices the silence within about a second.
    if (isPlaying()) Client::stopPlaying();
}

bool AudioChatManager::isPlaying() const {
    return Client::isPlaying();
}

void AudioChatManager::updateResumeBGM() {
    const bool playing = isPlaying();
    // Acts on the change from playing to silent, so the music is started once. During a recording
    // it stays off, and stopRec or cancelRec brings it back.
    if (std::exchange(wasPlaying_, playing) && !playing && !recording_) resumeMusic();
}

void AudioChatManager::fetchAudioChatData(int id) {
    const auto store = [this, id](bool done, const std::string& bytes) {
        // The service refuses in JSON, and a stored clip is never fetched again.
        Json::Value refusal;
        // Checked before writing, because toggle plays whatever file exists under the id. Anything
        // that parses as JSON counts as a refusal.
        if (!done || bytes.empty() || isWebPage(bytes) || json::parse(bytes, refusal))
            return logLine("Voice clip %d did not come.", id);
        if (!files::write(fileOf(id), bytes)) return logLine("Voice clip %d cannot be stored.", id);
        Pair clip;
        clip.set("key", id);
        clip.set("filename", fileOf(id));
        announce("fetch_record", clip);
    };
    Network::sharedNetwork()->requestUrl(addressOf("get_chat_log&id=" + std::to_string(id)), "", store);
}
