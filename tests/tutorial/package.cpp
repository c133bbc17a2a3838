/*
 * These tests read the sample package's tables and check that they fit together as the tutorial
 * needs. The first walks the chain of guide steps, the second the chain of guide tasks, and the
 * third what each vocation is given on the way. Nothing is played: the ids come from the
 * tutorial's own rules and are looked up in the tables, so a failure points at a row of data, and
 * most checks print its id.
 */
#include "UI/common/base/UIAdapter.h"
#include "config/AcupointConfig.h"
#include "config/CittaIds.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "config/ModelConfig.h"
#include "config/NewbieConfig.h"
#include "config/TaskConfig.h"
#include "logic/GuideTasks.h"
#include "logic/NewbieLogic.h"
#include "logic/rules/SkillRules.h"
#include "tests/common/DialogTest.h"

// The sample package against what the tutorial's rules ask of it.
class tutorial_package : public DialogTest {};

TEST_F(tutorial_package, EveryStepHasSwordMaskAndATextThatFitsItsBubble) {
    constexpr int progresses = 43;
    constexpr std::size_t longestText = 16;
    NewbieLogic& guide = *NewbieLogic::sharedNewbieLogic();
    int steps = 0;
    for (int progress = 1; progress <= progresses; ++progress)
        for (int step = progress * 100 + 1; step / 100 == progress; step = guide.getNextID(step), ++steps) {
            const StepInfo row = tables().getNewbieConfig()->getStepInfo(step);
            EXPECT_TRUE(row.sword && row.text && row.mask && !row.help.empty()) << step;
            EXPECT_LE(UIAdapter::sharedUIAdapter()->splitString(row.help).size(), longestText) << step;
        }
    EXPECT_EQ(steps, 268);
}

TEST_F(tutorial_package, EveryGuideTaskFollowsTheOneBefore) {
    int before = 0, level = 1;
    for (int id : guideTasks) {
        const TaskInfo task = tables().getTaskConfig()->GetTaskInfoById(id);
        EXPECT_EQ(task.type, 1) << id;
        // The exchange hands back the previous id and stores this one, so the first task must name
        // 0 as its forerunner.
        EXPECT_EQ(task.preTaskId, std::exchange(before, id)) << id;
        EXPECT_GE(task.playerLevel, level) << id;
        level = task.playerLevel;
    }
    EXPECT_EQ(level, 40);
    for (int point = 0; point < 8; ++point)
        for (unsigned char stage : {1, 2, 3})
            EXPECT_LE(tables().getAcupointConfig()->getAcupointByIdAndClass(point, stage).level, level) << point;
}

TEST_F(tutorial_package, EveryVocationHasItsTrumpAndABookWithASecondLayer) {
    const auto item = [](int id) { return tables().getItemConfig()->getItemInfo(id); };
    const std::vector<int> choice = tables().getTaskConfig()->GetTaskInfoById(204).awardToolList;
    for (auto [vocation, trump, book] : {std::tuple{1, 1600, 1200}, {2, 1601, 1204}, {3, 1602, 1207}}) {
        // A talk chooses the first award that is for everybody or for the player's vocation.
        std::size_t at = 0;
        while (item(choice[at]).career && item(choice[at]).career != vocation) at += 3;
        EXPECT_EQ(choice[at], trump);
        EXPECT_EQ(item(trump).id, trump);
        EXPECT_NE(tables().getModelConfig()->GetModelInfoById(trump).model, "") << trump;
        EXPECT_LE(item(trump).level, tables().getTaskConfig()->GetTaskInfoById(18).playerLevel) << trump;

        EXPECT_EQ(item(book).career, vocation) << book;
        const int art = int(getCittaIDLevel1FromItemID(unsigned(book)));
        EXPECT_NE(SkillRules::skillOfCitta(art), 0) << art;
        // The second layer of a book is the id after the first, and it needs a skill too.
        EXPECT_NE(SkillRules::skillOfCitta(art + 1), 0) << art;
    }
}
