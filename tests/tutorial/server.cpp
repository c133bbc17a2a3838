#include <gtest/gtest.h>

#include "devserver/Goods.h"
#include "devserver/World.h"
#include "files/Files.h"
#include "logic/records/ItemKinds.h"
#include "tools/Folders.h"

using namespace devserver;

// The switch guide.task has a stand-in play the road, and nobody hears what he is refused. upgrade.fail is the
// player's: the stand-in's upgrades succeed all the same.
TEST(tutorial_server, ALateStartHasWhatTheWholeRoadLeaves) {
    constexpr int linUid = 10001;
    World world(buildFolder() + "/package/");
    files::setPackageDirectory(world.package);
    world.set("guide.task=229");
    world.set("upgrade.fail=1");
    Player& lin = world.player(linUid, 1);
    const Fighter& character = lin.character();

    EXPECT_EQ(lin.usableTasks, std::vector{229});
    EXPECT_TRUE(lin.tasks.empty());
    EXPECT_EQ(character.level, 40);
    EXPECT_NE(lin.user.country, 2);
    EXPECT_EQ(lin.fighters.size(), 6u);
    for (const Fighter& fighter : lin.fighters) {
        EXPECT_EQ(fighter.equipments.contains(WornSlot::Weapon), fighter.id != 52) << fighter.id;
        EXPECT_EQ(fighter.level, 40) << fighter.id;
    }

    const Equipment& sword = character.equipments.at(WornSlot::Weapon);
    EXPECT_EQ(sword.eqId, 4997);
    EXPECT_EQ(sword.enhanceLevel, 6);
    EXPECT_EQ(sword.jewelIds, decltype(sword.jewelIds)({5033, 5065}));
    EXPECT_EQ(character.equipments.at(WornSlot::Ring).enhanceLevel, 1);
    EXPECT_EQ(character.equipments.at(WornSlot::TransformTrump).eqId, 1600);

    EXPECT_EQ(character.citta, decltype(character.citta)({301, 102, 41201}));
    EXPECT_EQ(character.acupoints.at(8), 3);
    // 2000 and twenty-five pills, of which one fills the last 400 of his 20000, less the book's second layer and eight
    // acupoints.
    EXPECT_EQ(character.practiceExp, 2000u + 24400 - 200 - 21600);
    EXPECT_FLOAT_EQ(character.potential_1, 1.2f);
    for (int usedUp : {18, 19, 20, 21, 30, 500, 503, 510, 1200, 9577}) EXPECT_EQ(held(lin, usedUp), 0) << usedUp;
}
