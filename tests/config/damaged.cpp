/*
 * Feeds broken or extreme table files to the config classes and checks that they answer with
 * default, cut or padded records. The fixture sets up an empty table folder first, and each test
 * writes its files before it asks for the table.
 */
#include <gtest/gtest.h>

#include "config/ActiveAwardConfig.h"
#include "config/ConfigManager.h"
#include "config/FormMapConfig.h"
#include "config/ItemConfig.h"
#include "config/MapConfig.h"
#include "config/MonsterConfig.h"
#include "config/NameConfig.h"
#include "config/SoulStrengthConfig.h"
#include "config/TaskConfig.h"
#include "logic/GameLogic.h"
#include "tests/config/TableFiles.h"

// An odd file costs its rows, never the game.
class config_damaged : public testing::Test {
protected:
    TableFiles files;
    ConfigManager& tables = *ConfigManager::sharedConfigManager();
};

TEST_F(config_damaged, MissingAndCutOffFilesHaveNoRows) {
    // The text ends inside the second row, so the document as a whole is not well formed.
    files.writeRaw("monster", "<table><m id='1' name='狼'/><m id='2' na");
    files.writeRaw("item_new", "");
    EXPECT_EQ(tables.getMonsterConfig()->getMonsterInfo(1).headImg, 5000);
    EXPECT_EQ(tables.getItemConfig()->getItemInfo(1).career, -1);
    EXPECT_EQ(tables.getMapConfig()->getRandBuildingID(), 0);
    EXPECT_EQ(tables.getNameConfig()->getFullName(1), "");
    EXPECT_EQ(tables.getSoulStrengthConfig()->getSoulStrengthConfigInforByNeed(1, 0).need, 0);
}

TEST_F(config_damaged, FigureOfAnEndlessCareerIsTheLastOne) {
    // Both numbers are the largest int, which leaves no room for adding anything to them; the
    // model id has to stop at that value.
    files.write("general", "<general id='7' gender='2147483647' career='2147483647'/>");
    EXPECT_EQ(GameLogic::sharedGameLogic()->getModelID(7, false), "2147483647");
}

TEST_F(config_damaged, ListsStayInsideTheirRecords) {
    std::string forty = "1";
    for (int i = 2; i <= 40; ++i) forty += "," + std::to_string(i);
    files.write("ClientTaskConf", "<t id='1' step='" + forty + "' awardTools='" + forty + "'/><t id='2'/>");
    TaskInfo task = tables.getTaskConfig()->GetTaskInfoById(1);
    // The step list has four entries however many are written: forty are cut to the first four,
    // and the row without any gets four zeros.
    EXPECT_EQ(task.stepList, (std::vector<int>{1, 2, 3, 4}));
    // A last entry of 24 shows that the front of the list is kept.
    EXPECT_EQ(std::pair(task.awardToolList.size(), task.awardToolList.back()), std::pair(std::size_t(24), 24));
    EXPECT_EQ(tables.getTaskConfig()->GetTaskInfoById(2).stepList, std::vector<int>(4));

    files.write("activeAward",
                "<a id='1' num='-1' item='5'/><a id='2' num='2000000000' item='5.5,7.5'/>"
                "<a id='3' num='2' item='5.5,7.5'/>");
    auto* awards = tables.getActiveAwardConfig();
    // The count is held between 0 and 255, and the list of item numbers follows that bounded count
    // rather than the two items written.
    EXPECT_EQ(std::pair(awards->GetActiveAwardInfoById(1).num, awards->GetActiveAwardInfoById(2).num),
              std::pair(0, 255));
    EXPECT_EQ(awards->GetActiveAwardInfoById(2).itemNumList.size(), 255u);
    // Only the last number keeps its fraction, so 5.5 becomes 5 and 7.5 stays.
    EXPECT_EQ(awards->GetActiveAwardInfoById(3).itemList, (std::vector<float>{5, 7.5}));

    files.write("formMap", "<m id='1'><f spot='1' pos='7.5'/></m>");
    // A position with one number is filled up with 0.
    EXPECT_EQ(tables.getFormMapConfig()->GetFormMapInfById(1).flags[1].posValues, (std::vector<float>{7.5, 0}));
}
