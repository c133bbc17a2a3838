/*
 * Plays a battle that names a successor, over a connection driven by hand. The first reply opens
 * the dialog, the dialog asks for the next record during its first step, and that record waits
 * until the first part is over.
 */
#include "UI/battle/StoreBattleDate.h"
#include "devserver/replies/Battles.h"
#include "tests/battle/Battlefield.h"
#include "tests/core/Connection.h"

namespace {

struct battle_split : Battlefield {};

}  // namespace

// A long battle comes in two records: the second is asked for while the first is shown, and follows it at once.
TEST_F(battle_split, SecondRecordFollowsTheFirst) {
    Connection connection;
    connection.open();
    BattleRecord first = replies::sampleBattle("Ann", 7);
    // Copied before nextId is set, so the second record does not name 78 as its own successor.
    const BattleRecord second = first;
    first.nextId = 78;
    const Reply reply = replies::battle(77, first);
    receive(reply);
    EXPECT_EQ(StoreBattleDate::getInstance()->getBattles().at(77), reply.body);

    BattleDlg* dialog = shown();
    ASSERT_TRUE(dialog);
    std::vector<std::string> asked;
    ASSERT_TRUE(until(5, [&] {
        connection.network->update(0.02f);
        for (const auto& request : connection.server.poll())
            if (request.id == 111) asked.push_back(request.body);
        return dialog->getCurrentStep() == 1 && !asked.empty();
    }));
    // 0x4E is 78, sent as four bytes with the lowest first. The length is given because the zeros
    // would end the string.
    EXPECT_EQ(asked, std::vector<std::string>{std::string("\x4E\0\0\0", 4)});
    receive(replies::battle(78, second));
    EXPECT_EQ(shown(), dialog) << "waits for the first part";

    // This also holds when no battle is shown at all, hence the next check.
    ASSERT_TRUE(until(20, [&] { return shown() != dialog; }));
    ASSERT_TRUE(shown());
    EXPECT_EQ(shown()->getCurBattle().reportId, 78u);
    ASSERT_TRUE(until(20, [&] { return result(); }));
    EXPECT_FALSE(find("battle/replay.png"));
}
