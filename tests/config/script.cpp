/*
 * Drives the configuration tables from Lua through one global, "tables", which the fixture sets
 * before each test.
 */
#include "config/ConfigManager.h"
#include "tests/script/Scripts.h"

struct config_script : Scripts {
    config_script() { run("tables = ConfigManager:sharedConfigManager()"); }
};

TEST_F(config_script, AGetterGivesItsTableWhateverTheKey) {
    EXPECT_EQ(eval("tables:getItemConfig():getItemInfo(502).name"), "太乙真金");
    EXPECT_EQ(eval("tolua.type(tables:getMapConfig())"), "MapConfig");
    // Neither another table's key nor an unknown one may change which table the getter returns.
    for (const char* key : {"getMapConfig", "getTaskConfig", "", "nobody"})
        EXPECT_EQ(eval("tables:getItemConfig('" + std::string(key) + "'):getItemInfo(502).name"), "太乙真金") << key;
    EXPECT_EQ(eval("tolua.type(tables:getMapConfig())"), "MapConfig");
}

TEST_F(config_script, ATableKeptOverARestartIsInvalid) {
    ASSERT_TRUE(run("kept = tables:getItemConfig()")) << log;
    // init() replaces the tables, and draining the pool lets the old one go, so the script's kept
    // value must be refused.
    ConfigManager::sharedConfigManager()->init();
    releasePool::drain();
    EXPECT_EQ(eval("kept:getItemInfo(502)"), "invalid 'self' in function 'getItemInfo'");
    EXPECT_EQ(eval("tables:getItemConfig():getItemInfo(502).id"), "502");
}
