// The device's recorder and player, for a desktop without a microphone: every recording is the same few bytes, and
// every clip is two seconds of silence.
#include "app/Tour.h"
#include "core/TimeSchedule.h"
#include "files/Files.h"
#include "java/JavaBridge.h"
#include "platform/Client.h"
#include "time/Scheduler.h"

namespace {

using javaBridge::Arguments;
using javaBridge::Value;

std::string folder;
bool playing = false;

void play() {
    TimeSchedule* clock = TimeSchedule::sharedTimeSchedule();
    playing = true;
    clock->getScheduler()->unschedule(clock, "clip");
    clock->getScheduler()->schedule(clock, "clip", {.interval = 2, .repeat = 0}, [](float) { playing = false; });
}

// From silence on, each lights one more bar of the chat's microphone.
Value nextLevel(const Arguments&) {
    static int step = 0;
    return 4000 + 8192 * (step++ % 4);
}

const bool answered = [] {
    const std::string device = Client::getAndroidUserInterface();
    const auto simple = [&](const char* method, void (*act)()) {
        javaBridge::answer(device, method, [act](const Arguments&) { return act(), Value(); });
    };
    javaBridge::answer(device, "setAudioChatStorageLocation",
                       [](const Arguments& all) { return folder = std::get<std::string>(all.at(0)), Value(); });
    simple("startRec", [] {});
    simple("stopRec", [] { files::write(folder + "temp.3gp", "#!AMR recorded on a desktop"); });
    simple("play", play);
    simple("stopPlaying", [] { playing = false; });
    javaBridge::answer(device, "isPlaying", [](const Arguments&) { return Value(playing); });
    javaBridge::answer(device, "getWavLevel", nextLevel);
    return true;
}();

// Soon, or a clip would end by itself. Otherwise the tour fails with "that did not come".
const TourStep waitVoice("wait voice", [](const std::string& state) {
    tour::waitUntil([&] { return playing == (state == "playing"); }, 0.5f, "that");
});

}  // namespace
