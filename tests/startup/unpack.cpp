/*
 * Runs UnpackJob on archives made on the spot and checks which files reach the writable directory.
 * The rule behind nearly all the tests is that the manifest, Resources/client.xml, marks a
 * complete copy: it must be missing after a failed or interrupted first copy and survive a later
 * archive that adds to it. A job works in a thread of its own, so the tests start it and poll its
 * state. Some go through the scenes or GameLogic instead, to see that these start the job and show
 * its failure.
 */
#include <zip.h>

#include <filesystem>

#include "Road.h"
#include "core/SceneBase.h"
#include "draw/Label.h"
#include "logic/GameLogic.h"
#include "platform/UnpackJob.h"
#include "scene/Stage.h"

// The installed package's archive, made by each test.
struct startup_unpack : testing::Test {
    // Set before any job starts, so that start("") finds installed.zip beside this directory.
    startup_unpack() { files::setPackageDirectory(road.folder.path + "installed/"); }
    ~startup_unpack() override {
        // The scene goes while road still exists, because members are destroyed only after this
        // body has run.
        Stage::get().showScene(nullptr);
        releasePool::drain();
    }

    void install(const std::vector<std::pair<std::string, std::string>>& entries) {
        // An archive left by an earlier call is replaced, not added to.
        zip_t* zip = zip_open(archive.c_str(), ZIP_CREATE | ZIP_TRUNCATE, nullptr);
        for (const auto& [name, text] : entries)
            zip_file_add(zip, name.c_str(), zip_source_buffer(zip, text.data(), text.size(), 0), ZIP_FL_ENC_UTF_8);
        // libzip reads the buffers only here, as they were handed over without a copy. The entries
        // must therefore live until the archive is closed.
        ASSERT_EQ(zip_close(zip), 0);
    }
    // Carries the client's own version, without which the copy counts as another version's and
    // fails.
    std::string manifest() const { return "<client version=\"" + account().clientInfo.version + "\"/>"; }

    // Waits until the job has left Running, so the result is Done or Failed unless the time runs
    // out, which is noted as a failure.
    UnpackJob::State unpack() {
        auto job = UnpackJob::start("");
        EXPECT_TRUE(road.until([&] { return job->getState() != UnpackJob::Running; }));
        return job->getState();
    }
    // Gives "-" for a file that cannot be read, so that a missing file differs from an empty one.
    std::string written(const std::string& name) const {
        return files::read(files::getWritableDirectory() + name).value_or("-");
    }

    // Has to stand before archive, whose path is made from it.
    Road road;
    const std::string archive = road.folder.path + "installed.zip";
    const std::string big = std::string(3 << 20, 'x');
};

TEST_F(startup_unpack, EverythingBelowAssetsIsThereAndNothingElsewhere) {
    install({{"assets/Resources/client.xml", manifest()},
             {"assets/", ""},
             {"assets/Resources/640/ui/a.png", big},
             {"assets/../../x", "out"},
             {"classes.dex", "code"}});
    // The entry that climbs out and the one outside assets are passed over; they do not make the
    // job fail.
    EXPECT_EQ(unpack(), UnpackJob::Done);
    EXPECT_EQ(written("Resources/640/ui/a.png"), big);
    EXPECT_EQ(written("Resources/client.xml"), manifest());
    for (const char* name : {"x", "data/x", "data/classes.dex"})
        EXPECT_FALSE(std::filesystem::exists(road.folder.path + name)) << name;
}

TEST_F(startup_unpack, HalfACopyNeverPassesAsComplete) {
    // A valid archive, which the faults below then spoil. The manifest is its first entry, so a
    // job that copied in the archive's order would leave it behind.
    const auto whole = [this] {
        install({{"assets/Resources/client.xml", manifest()}, {"assets/a", big}, {"assets/b/c", "c"}});
    };
    const std::vector<std::pair<std::string, std::function<void()>>> faults{
        {"no archive", [] {}},
        {"cut short",
         [&] {
             whole();
             // A zip file keeps its directory at the end, so half of it has none.
             std::filesystem::resize_file(archive, std::filesystem::file_size(archive) / 2);
         }},
        {"damaged",
         [&] {
             whole();
             std::FILE* file = std::fopen(archive.c_str(), "r+b");
             // 3 MiB of one letter shrink to about 3 KB, so byte 1200 lies within the data of
             // assets/a. The archive still opens, and the damage shows only while that entry is
             // read.
             std::fseek(file, 1200, SEEK_SET);
             std::fputs("damage", file);
             std::fclose(file);
         }},
        {"a directory in a file's place",
         [&] {
             whole();
             // With b/c/d in place b/c is a directory, so the file b/c cannot be written.
             std::filesystem::create_directories(files::getWritableDirectory() + "b/c/d");
         }},
        {"another version", [&] {
             install({{"assets/Resources/client.xml", "<client version=\"0.1\"/>"}});
         }}};
    for (const auto& [fault, cause] : faults) {
        // Each fault starts with neither copy nor archive, so a manifest found afterwards can only
        // come from its own job.
        std::filesystem::remove_all(files::getWritableDirectory());
        std::filesystem::remove(archive);
        cause();
        EXPECT_EQ(unpack(), UnpackJob::Failed) << fault;
        EXPECT_EQ(written("Resources/client.xml"), "-") << fault;
    }
}

TEST_F(startup_unpack, ThePlayerSeesAFailure) {
    // No archive is installed here, so the job that the scene starts has to fail.
    CommonUI::sharedCommonUI()->enterScene(SceneType_Packet);
    EXPECT_TRUE(road.until([] { return Stage::get().describe().find("错误代码: 14") != std::string::npos; }));
}

// As after a crash on the way: whatever was copied, the next start finds no manifest and unpacks again.
TEST_F(startup_unpack, TheManifestComesLast) {
    install({{"assets/Resources/client.xml", manifest()}, {"assets/a", big}, {"assets/b", big}});
    auto job = UnpackJob::start("");
    while (job->getState() == UnpackJob::Running) {
        // The manifest is read first and b after it. The other way round, b could be read half
        // written and the manifest appear just afterwards, and the test would fail without cause.
        if (written("Resources/client.xml") == "-") continue;
        EXPECT_EQ(written("b").size(), big.size());
    }
    EXPECT_EQ(job->getState(), UnpackJob::Done);
}

// Also one without a list of its own: what was there stays valid.
TEST_F(startup_unpack, AnArchiveThatAddsOrFailsLeavesTheManifest) {
    const std::string kept = files::getWritableDirectory() + "Resources/client.xml";
    files::write(kept, manifest());
    install({{"assets/a", "a"}});
    // The first round writes a as a file and ends Done. Then the archive is replaced by one that
    // needs a as a directory, so the second round fails. The manifest must outlive both.
    for (const UnpackJob::State end : {UnpackJob::Done, UnpackJob::Failed}) {
        auto job = UnpackJob::start(archive);
        EXPECT_TRUE(road.until([&] { return job->getState() != UnpackJob::Running; }));
        EXPECT_EQ(job->getState(), end);
        EXPECT_EQ(written("Resources/client.xml"), manifest());
        install({{"assets/a/in a file's place", "a"}});
    }
    // One entry in the directory: the manifest, with no half-written file beside it.
    EXPECT_EQ(std::distance(std::filesystem::directory_iterator(files::getWritableDirectory() + "Resources"), {}), 1);
}

TEST_F(startup_unpack, ArchiveOfTheWebServiceIsInstalledAndLeavesNoTrace) {
    // Hides the fixture's install(): this one goes through the scene and waits for the text that
    // it shows at the end.
    const auto install = [this](const char* shown) {
        road.askVersion();
        CommonUI::sharedCommonUI()->enterScene(SceneType_Install);
        EXPECT_TRUE(road.until([&] { return Stage::get().describe().find(shown) != std::string::npos; }, 0.05f))
            << shown;
        EXPECT_FALSE(std::filesystem::exists(files::getWritableDirectory() + "temp"));
    };
    // First a hash that is no hash but a path, then one of the right form that does not fit the
    // archive. Both must end in the same error and write no manifest.
    road.world.set("version.install.640.hash=../../x");
    install("错误代码: 14");
    road.world.set("version.install.640.hash=0123456789abcdef0123456789abcdef");
    install("错误代码: 14");
    EXPECT_EQ(written("Resources/client.xml"), "-");
    // Without the settings the service gives its own hash again, so the same way now succeeds.
    road.world.settings.clear();
    install("正在检查运行权限");
    EXPECT_NE(written("Resources/client.xml").find("version="), std::string::npos);
}

// The one who quits is a process of its own, which runs the test from its start and is told the first one's folder.
TEST_F(startup_unpack, WhoQuitsMeanwhileLeavesNoManifestAndUnpacksAgainAtTheNextStart) {
    GTEST_FLAG_SET(death_test_style, "threadsafe");
    // Without overwriting, since the second process runs this line too: it must keep the first
    // one's folder and not put its own in its place.
    setenv("UNPACK_TEST_FOLDER", road.folder.path.c_str(), false);
    std::vector<std::pair<std::string, std::string>> entries{{"assets/Resources/client.xml", manifest()}};
    // Enough small files that the job is still far from the end when ten are done.
    for (int i = 0; i < 3000; ++i) entries.emplace_back("assets/many/" + std::to_string(i), "x");
    install(entries);
    const auto quit = [this] {
        // The second process reads its own archive but writes into the first one's directory,
        // where the result can be looked at later.
        files::setWritableDirectory(std::getenv("UNPACK_TEST_FOLDER") + std::string("data/"));
        // Static, because the exit handler captures nothing and needs both after the lambda has
        // been left behind.
        static std::shared_ptr<UnpackJob> job;
        static const std::string ownFolder = road.folder.path;
        // What is registered before the first job runs after the worker has been waited for.
        std::atexit([] {
            // std::exit() does not destroy the fixture, so the process removes its folder here.
            std::filesystem::remove_all(ownFolder);
            // Replaces the 2 given to std::exit(): 0 if quitting made the job fail, 1 if it ended
            // otherwise.
            _exit(job->getState() == UnpackJob::Failed ? 0 : 1);
        });
        for (job = UnpackJob::start(""); job->getCount() < 10;) usleep(100);
        std::exit(2);
    };
    EXPECT_EXIT(quit(), testing::ExitedWithCode(0), "");
    // Or a later run of the test in this process would hand on a folder that is gone.
    unsetenv("UNPACK_TEST_FOLDER");
    // The first file was copied, the last one and the manifest were not: "x", "-" and "-".
    EXPECT_EQ(written("many/0") + written("many/2999") + written("Resources/client.xml"), "x--");

    GameLogic& logic = *GameLogic::sharedGameLogic();
    // True means that there is something to unpack. After the copy below it must turn false.
    ASSERT_TRUE(logic.checkClientPacket());
    // Time stands still, or the scene would restart the client.
    ASSERT_TRUE(road.until([this] { return written("Resources/client.xml") != "-"; }, 0));
    EXPECT_EQ(written("many/2999"), "x");
    EXPECT_FALSE(logic.checkClientPacket());
}
