#include <zip.h>

#include <filesystem>

#include "app/Hand.h"
#include "core/FileUtil.h"
#include "core/SceneBase.h"
#include "logic/GameLogic.h"
#include "tests/startup/Road.h"

namespace {

struct startup_unpack : testing::Test, Road {
    const std::string archive = folder.path + "game.zip";
    const std::string manifest = "Resources/client.xml";

    void pack(const std::vector<std::pair<std::string, std::string>>& entries) {
        zip_t* zip = zip_open(archive.c_str(), ZIP_CREATE | ZIP_TRUNCATE, nullptr);
        for (const auto& [name, text] : entries)
            zip_file_add(zip, name.c_str(), zip_source_buffer(zip, text.data(), text.size(), 0), ZIP_FL_OVERWRITE);
        ASSERT_EQ(zip_close(zip), 0);
    }

    // As after the download of the whole game. True when the client starts again, false when it gives up.
    bool unpack() {
        Pair arguments;
        arguments.set("datafile", archive);
        CommonUI::sharedCommonUI()->enterScene(SceneType_Packet, arguments);
        EXPECT_TRUE(until([] { return !isScene(SceneType_Packet) || hand::find("错误代码: 14"); }));
        return !isScene(SceneType_Packet);
    }
    static bool isScene(SceneType type) {
        return CommonUI::sharedCommonUI()->getCurrentScene()->getSceneType() == type;
    }
    std::string written(const std::string& name) const {
        return files::read(files::getWritableDirectory() + name).value_or("none");
    }
};

}  // namespace

TEST_F(startup_unpack, EntriesThatLeadElsewhereWriteNothing) {
    pack(
        {{"assets/../../x", "bad"}, {"assets//etc/x", "bad"}, {"assets/a/b.txt", "good"}, {"assets/" + manifest, "1"}});
    EXPECT_TRUE(unpack());
    EXPECT_EQ(written("a/b.txt"), "good");
    EXPECT_EQ(written(manifest), "1");
    for (const char* stray : {"../x", "../../x", "x"})
        EXPECT_FALSE(std::filesystem::exists(files::getWritableDirectory() + stray)) << stray;
}

TEST_F(startup_unpack, HalfACopyNeverPassesAsWhole) {
    // A missing archive
    EXPECT_FALSE(unpack());
    // one that was cut short
    pack({{"assets/" + manifest, "1"}, {"assets/b.txt", "b"}});
    std::filesystem::resize_file(archive, std::filesystem::file_size(archive) / 2);
    EXPECT_FALSE(unpack());
    // and a place that is taken by something else.
    pack({{"assets/" + manifest, "1"}, {"assets/a.txt", "a"}});
    mkpath(files::getWritableDirectory() + "a.txt/full", 0775);
    EXPECT_FALSE(unpack());
    EXPECT_EQ(written(manifest), "none");
}

TEST_F(startup_unpack, StartThatWasKilledHalfWayUnpacksAgain) {
    files::write(files::getWritableDirectory() + "config/item_new.xml.part", "half");
    files::write(files::getWritableDirectory() + "config/fighter.xml", "half");
    bool unpacked = false;
    GameLogic::sharedGameLogic()->start();
    ASSERT_TRUE(until([&] {
        unpacked = unpacked || isScene(SceneType_Packet);
        return isScene(SceneType_Login);
    }));
    EXPECT_TRUE(unpacked);
    EXPECT_EQ(written("config/fighter.xml"), files::read(world.package + "config/fighter.xml"));
}
