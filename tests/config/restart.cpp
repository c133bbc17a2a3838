#include <gtest/gtest.h>

#include "base/RefPtr.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "config/MapConfig.h"
#include "config/StoryAnimationConfig.h"
#include "tests/config/TableFiles.h"

// A restart is called from inside scripts, events and parsers, which may stand in the middle of a table's list.
TEST(config_restart, AWalkOverATableOutlivesTheRestartInsideIt) {
    TableFiles files;
    auto* tables = ConfigManager::sharedConfigManager();
    files.write("storyAnimationConfig", "<s id='1' script='a'/><s id='2' script='b'/><s id='3' script='c'/>");
    WeakPtr<StoryAnimationConfig> old = tables->getStoryAnimationConfig();
    std::string seen;
    for (const StoryAnimationInfo& scene : old->GetStoryInfoList()) {
        seen += scene.script;
        if (scene.id != 1) continue;
        files.write("storyAnimationConfig", "<s id='1' script='new'/>");
        EXPECT_EQ(tables->getStoryAnimationConfig()->GetStoryInfoList().size(), 3u);
        tables->init();
        EXPECT_EQ(tables->getStoryAnimationConfig()->GetStoryInfoById(1).script, "new");
    }
    EXPECT_EQ(seen, "abc");
    releasePool::drain();
    EXPECT_EQ(old.get(), nullptr);
}

TEST(config_restart, AGetterWithAnotherTablesKeyStillGivesItsOwnTable) {
    TableFiles files;
    auto* tables = ConfigManager::sharedConfigManager();
    files.write("item_new", "<i id='1' name='剑'/>");
    files.write("city", "<c id='1' name='城'/>");
    // Scripts may pass any key, also before the table of that name exists.
    for (int round = 0; round < 2; ++round) {
        EXPECT_EQ(tables->getItemConfig("getMapConfig")->getItemInfo(1).name, "剑");
        EXPECT_EQ(tables->getMapConfig()->getCityInfo(1).name, "城");
    }
    EXPECT_EQ(tables->getItemConfig("getMapConfig"), tables->getItemConfig());
}
