/*
 * Plays several starts of the client in a row against a test web server and compares the requests
 * each one makes. A run initialises the updater, asks for the version, starts the download and
 * waits until it is complete or has failed. Files on disk stay between the runs of a test, so each
 * expected list depends on the runs before it. Log lines are gathered under a lock and counted by
 * the text they contain.
 */
#include <algorithm>
#include <filesystem>
#include <mutex>

#include "base/Log.h"
#include "core/FileUtil.h"
#include "platform/UpdateLogic.h"
#include "tests/startup/Road.h"

namespace {

struct startup_update : testing::Test, Road {
    startup_update() {
        setLogReader([this](const std::string& line) {
            const std::lock_guard lock(mutex);
            log.push_back(line);
        });
    }
    // The reader captures this fixture, so it has to go before the log and its mutex do.
    ~startup_update() override { setLogReader(nullptr); }

    // A start of the client up to the end of its update. Gives the files that were fetched.
    std::vector<std::string> run(int expectedStatus, int expectedPercent) {
        update.init();
        askVersion();
        // The server's list of requests keeps growing and already holds the question for the
        // version. Its length at this point marks what to cut off below.
        const std::size_t before = web.getServer().getRequests().size();
        update.start();
        // A finished update still has the status Downloading, so success is told by the 100
        // percent and only failure by the status.
        EXPECT_TRUE(until([&] { return update.getPercent() == 100 || update.getStatus() == UpdateLogic::Failed; }));
        EXPECT_EQ(update.getStatus(), expectedStatus);
        EXPECT_EQ(update.getPercent(), expectedPercent);
        std::vector<std::string> paths;
        for (const auto& request : web.getServer().getRequests()) paths.push_back(request.path);
        paths.erase(paths.begin(), paths.begin() + long(before));
        return paths;
    }
    int count(const std::string& text) {
        const std::lock_guard lock(mutex);
        return int(std::count_if(log.begin(), log.end(),
                                 [&](const std::string& line) { return line.find(text) != std::string::npos; }));
    }

    UpdateLogic& update = *UpdateLogic::sharedUpdateLogic();
    std::mutex mutex;
    std::vector<std::string> log;
    using Paths = std::vector<std::string>;
};

}  // namespace

TEST_F(startup_update, GoesOnWhereAFailureStoppedIt) {
    // Entry 2 is new.png. It is fetched and refused for its hash, while logo.png stays and is not
    // asked for again.
    world.set("version.files.2.hash_640=wrong");
    EXPECT_EQ(run(UpdateLogic::Failed, 0), (Paths{"/Resources/640/aaa/logo.png", "/Resources/640/update/new.png"}));
    EXPECT_EQ(update.getFileNum(), 2);
    EXPECT_FALSE(files::exists("update/new.png"));

    // This replaces all settings, the wrong hash included, so new.png now passes and the failure
    // moves on to the next file.
    world.settings = {{"oversized", "update/notice.xml"}};
    EXPECT_EQ(run(UpdateLogic::Failed, 0),
              (Paths{"/Resources/640/update/new.png", "/Resources/640/update/notice.xml"}));
    EXPECT_FALSE(files::exists("update/notice.xml"));

    // Five redirects are followed.
    world.settings = {{"redirected", "update/notice.xml"}};
    // Six equal paths are the first request and the five redirects after it.
    EXPECT_EQ(run(UpdateLogic::Failed, 0), Paths(6, "/Resources/640/update/notice.xml"));

    world.settings.clear();
    EXPECT_EQ(run(UpdateLogic::Downloading, 100), Paths{"/Resources/640/update/notice.xml"});
    // The table came as a gzip file.
    EXPECT_EQ(files::read("update/notice.xml").value_or("").substr(0, 5), "<?xml");

    // A damaged copy goes, and the rest stays.
    files::write(files::downloadPath("update/new.png"), "damaged");
    EXPECT_EQ(run(UpdateLogic::Downloading, 100), Paths{"/Resources/640/update/new.png"});
    EXPECT_EQ(run(UpdateLogic::Downloading, 100), Paths{});
    // The hash decides. A list that is wrong about the size costs a download and no more.
    world.set("version.files.2.size_640=1");
    EXPECT_EQ(run(UpdateLogic::Downloading, 100), Paths{"/Resources/640/update/new.png"});
}

TEST_F(startup_update, NamesOfTheListLeadNowhereElse) {
    const std::string outside = files::getWritableDirectory() + "Resources/x", script = "scripts/login.lua";
    files::write(outside, "mine");
    files::write(files::downloadPath(script), "kept");
    for (const char* setting :
         {"version.files.a.name=../x", "version.files.a.hash_640=1", "version.files.a.size_640=1",
          "version.files.b.name=scripts/login.lua", "version.files.b.hash_640=", "version.files.b.size_640=1"})
        world.set(setting);
    // Three requests are the regular files of the list, so neither added entry was fetched. Each
    // of them leaves one line in the log.
    EXPECT_EQ(run(UpdateLogic::Downloading, 100).size(), 3u);
    EXPECT_EQ(getFileLength(outside), 4);
    EXPECT_EQ(files::read(script), "kept");
    EXPECT_EQ(count("../x"), 1);
    EXPECT_EQ(count(script), 1);
}
