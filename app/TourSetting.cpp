#include "app/TourSetting.h"

#include <netinet/in.h>
#include <netinet/tcp.h>
#include <sys/socket.h>

#include <cstdlib>
#include <filesystem>
#include <fstream>

#include "app/Frames.h"
#include "app/Options.h"
#include "app/Shake.h"
#include "app/Tour.h"
#include "app/TourReport.h"
#include "base/Log.h"
#include "core/Account.h"
#include "core/EventManager.h"
#include "core/Network.h"
#include "devserver/Servers.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/System.h"
#include "time/WallClock.h"

namespace fs = std::filesystem;

namespace {

// A Wednesday, at ten in the morning by the game's clock (UTC+8). Whatever goes by the hour or is drawn by lot is then
// the same in every run.
constexpr double tourBegins = 1767751200;

devserver::ServerOptions serverOptions;
devserver::Servers* servers = nullptr;
bool unpacks = false, showsActivities = false;

const Option options[] = {
    {"--server", "\"OPTIONS\"", "for the local servers, see devserver/main.cpp",
     [](const std::string& words) { return serverOptions.read(tour::words(words)); }},
    {"--unpack", "",
     "a tour begins as the first start on a device does: the package is unpacked, and the policies are asked",
     [](const std::string&) { return unpacks = true; }},
    {"--activities", "", "the home scene opens the activity centre, which a tour is spared otherwise",
     [](const std::string&) { return showsActivities = true; }},
};

const TourStep changeServers("server", [](const std::string& rest) {
    devserver::ServerOptions changes;
    if (!servers || !changes.read(tour::words(rest))) throw StepFailed("it takes options for the tour's own servers");
    servers->change(changes);
});

// The home scene opens the activity centre unless it has done so lately.
struct ActivityCentre : EventHandler {
    ActivityCentre() { registerEvent(EventType_Login); }
    void onEventFired(EventType, IPair*) override {
        if (Options::get().tour.empty() && !showsActivities) return;
        GameLogic* rules = GameLogic::sharedGameLogic();
        rules->loadPreferences();
        rules->writePreferencesAct(showsActivities ? 0 : int(wallClock::seconds()));
    }
};
[[maybe_unused]] ActivityCentre& activityCentre = *new ActivityCentre;

// Without an answer to the policies, new accounts would wait at the login scene.
struct Consent : EventHandler {
    Consent() { registerEvent(EventType_Auth); }
    void onEventFired(EventType, IPair*) override {
        if (Options::get().tour.empty() || unpacks) return;
        const int uid = int(account().authInfo.uid);
        model().privacyPolicies()[uid] = {.beforeSignUpUid = uid, .uatarget = 1, .patarget = 1};
    }
};
[[maybe_unused]] Consent& consent = *new Consent;

bool readWords(std::vector<std::string> words) {
    std::vector<char*> arguments{nullptr};
    for (std::string& word : words) arguments.push_back(word.data());
    return readOptions(int(arguments.size()), arguments.data());
}

bool readOwnOptions(const std::string& path) {
    // Before the tour's own options: one with a delay keeps it.
    const char* delay = std::getenv("TOUR_DELAY");
    if (delay && *delay && !readWords({"--server", std::string("--set delay=") + delay})) return false;
    std::string first;
    std::getline(std::ifstream(path), first);
    if (first.ends_with('\r')) first.pop_back();
    if (first.starts_with("#!") && !readWords(tour::words(first.substr(2)))) return false;
    const char* size = std::getenv("TOUR_SIZE");
    return !size || !*size || readWords({"--size", size});
}

// Names its folder, which is emptied: never one that leads elsewhere.
std::string nameOf(const std::string& path) {
    const std::string name = fs::path(path).stem();
    return name.starts_with('.') ? "tour" + name : name;
}

// With the manifest in place the game takes the package for unpacked, and finds the files in the package itself.
void skipUnpacking(const Options& options) {
    std::error_code ignored;
    fs::create_directories(options.data + "Resources", ignored);
    fs::copy_file(options.package + "Resources/client.xml", options.data + "Resources/client.xml", ignored);
}

// Answers that follow each other with no request between them would soon wait for a late acknowledgement.
void acknowledgeAnswers() {
    Network* network = Network::sharedNetwork();
    if (network->getConnectStatus() != Network::Connected) return;
    const int on = 1;
    setsockopt(network->getClientContext(), IPPROTO_TCP, TCP_QUICKACK, &on, sizeof on);
}

}  // namespace

bool tour::prepare(int count, char** arguments) {
    Options& options = Options::get();
    if (!fs::is_regular_file(options.tour)) {
        logLine("Tour \"%s\" is missing.", options.tour.c_str());
        return false;
    }
    const std::string name = nameOf(options.tour), shaken = shake::place();
    const std::string folder =
        sourceFolder() + "/build/" + (shaken.empty() ? "pictures/" + name : "shake/" + name + "-" + shaken) + "/";
    const std::string freshData = options.data = folder + "data/";
    options.size = {1136, 640};
    if (!readOwnOptions(options.tour) || !readOptions(count, arguments)) return false;
    if (!tourReport::open(folder)) return false;
    if (options.data == freshData && !unpacks) skipUnpacking(options);
    return true;
}

bool tour::startServers(bool inLockstep) {
    if (inLockstep) {
        wallClock::set(tourBegins);
        // Times of day are shown by the device's zone, which is the game's for nearly all players.
        setenv("TZ", "CST-8", 1);
        tzset();
        frames::setLockstep();
    }
    if (serverOptions.package.empty()) serverOptions.package = buildFolder() + "/package/";
    // Without a thread in a window too: the game server reads the client's own tables.
    servers = new devserver::Servers(serverOptions, devserver::GameServer::Pace::Stepped);
    Options::get().service = servers->web.getAddress();
    frames::setServers([] {
        acknowledgeAnswers();
        servers->game.step();
    });
    return servers->areListening();
}

float tour::answerDelay() {
    return servers ? float(servers->world.setting("delay")) / 1000 : 0;
}
