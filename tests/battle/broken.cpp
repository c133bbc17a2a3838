/*
 * Gives the battle dialog records with positions and numbers out of range, or with no steps, and
 * gives the file loader things that are not battles. The expected outcome is a single line of log
 * or an ordinary result page. countLines watches the log while an action runs, and expectResult
 * waits for the end of the battle and closes it.
 */
#include <fstream>

#include "UI/battle/StoreBattleDate.h"
#include "base/Log.h"
#include "logic/records/Fighter.h"
#include "tests/battle/Battlefield.h"

namespace {

struct battle_broken : Battlefield {
    ~battle_broken() override { setLogReader(nullptr); }

    // Lines of the log that hold this text.
    int countLines(const std::string& text, const std::function<void()>& during) {
        int count = 0;
        // The reader refers to the local count, so it has to be taken out again before this method
        // returns.
        setLogReader([&](const std::string& line) { count += line.find(text) != std::string::npos; });
        during();
        setLogReader(nullptr);
        return count;
    }
    void expectResult() {
        EXPECT_TRUE(until(30, [&] { return result(); }));
        if (BattleDlg* dialog = shown()) dialog->onResultPageClose();
    }
};

}  // namespace

TEST_F(battle_broken, FightersBesideTheField) {
    BattleRecord record = replies::sampleBattle("Ann", 7);
    record.b.fighters.push_back({.slot = 30, .name = "x"});
    record.b.fighters.push_back({.slot = 200, .name = "y"});
    // Two fighters were added outside, at 30 and 200, yet one line is expected for the battle.
    EXPECT_EQ(countLines("stand beside the field", [&] { open(record); }), 1);
    expectResult();
}

TEST_F(battle_broken, PositionsAndNumbersBeyondAllBounds) {
    BattleRecord record = replies::sampleBattle("Ann", 7);
    record.b.fighters[0].hp = 0;
    // First neither striker nor target exists, then the target alone is missing. The last loss,
    // 4,000,000,000, fits 32 bits without a sign but not with one, where the limit is
    // 2,147,483,647.
    record.steps = {{.slot = 230, .hits = {{.slot = 255, .damage = 1, .hpLeft = 1}}},
                    {.slot = 0, .hits = {{.slot = 255, .damage = 5001, .hpLeft = 1, .kind = 22}}},
                    {.slot = 0, .hits = {{.slot = 0, .damage = 4'000'000'000, .hpLeft = 4'000'000'000}}}};
    BattleDlg* dialog = open(record);
    ASSERT_TRUE(until(20, [&] { return dialog->getCurrentStep() == 3; }));
    // Lets the number of the third step appear before its digits are counted.
    until(0.5f, [] { return false; });
    int glyphs = 0;
    constexpr int numberOrder = 63;
    for (const auto& child : dialog->getChildren())
        for (const auto& node : child->getChildren())
            if (node->getZ() == numberOrder) glyphs += node->getChildrenCount();
    EXPECT_EQ(glyphs, 11) << "a loss of ten digits, with its sign";
    expectResult();
}

TEST_F(battle_broken, BattleWithoutStepsEnds) {
    BattleRecord record = replies::sampleBattle("Ann", 7);
    record.steps.clear();
    model.getFighters().clear();  // a beginner, who cannot skip
    open(record);
    expectResult();
}

// Whoever still waited for it would report a lost connection.
TEST_F(battle_broken, BattleClosedWhileItLoadsLeavesNobodyWaiting) {
    BattleDlg* dialog = open(replies::sampleBattle("Ann", 7));
    frame(step);
    dialog->removeFromParent();
    EXPECT_EQ(ui->getCurrentScene()->getChildrenCount(), 0);
}

TEST_F(battle_broken, FileWithoutABattle) {
    const std::string path = testing::TempDir() + "three-bytes";
    // The temporary stream is closed at the end of this statement, so the three bytes are on disk
    // before they are read.
    std::ofstream(path) << "abc";
    EXPECT_EQ(countLines("holds no battle", [&] { StoreBattleDate::getInstance()->readFile(path); }), 1);
    EXPECT_FALSE(shown());

    testing::internal::CaptureStderr();
    // The path is a folder, so there is nothing to read. The whole error output is compared, and
    // one more line would fail the test.
    StoreBattleDate::getInstance()->readFile(testing::TempDir());
    EXPECT_EQ(testing::internal::GetCapturedStderr(), "读取文件失败: " + testing::TempDir() + "\n");
}
