/*
 * Checks small lookups: the level of a gem by its item id, the step of a fighter's potential, and
 * the item the tutorial should point at. The last test fills bag and equipment by hand and adds
 * pieces as it goes, so its checks depend on their order.
 */
#include <gtest/gtest.h>

#include <utility>
#include <vector>

#include "logic/DataManager.h"
#include "logic/FighterLook.h"
#include "logic/GameLogic.h"
#include "logic/records/Fighter.h"
#include "logic/records/Item.h"
#include "tests/model/GameFiles.h"

TEST(model_lookups, GemLevelsAndPotentialSteps) {
    const std::vector<std::pair<int, int>> gems{{5000, 0}, {5001, 1},  {5010, 10}, {5160, 10}, {5163, 0}, {5501, 11},
                                                {5503, 0}, {5572, 12}, {5581, 0},  {5631, 11}, {5632, 12}};
    for (const auto& [item, level] : gems) EXPECT_EQ(GameLogic::sharedGameLogic()->isJewlItem(item), level) << item;
    // The limits are uneven: 1.8 is still step 3, and 1.81 is the first value here in step 4.
    const std::vector<std::pair<float, int>> potentials{{0.99f, 0}, {1.0f, 1}, {1.2f, 2},
                                                        {1.5f, 3},  {1.8f, 3}, {1.81f, 4}};
    for (const auto& [value, step] : potentials) EXPECT_EQ(FighterLook::potentialClass(value), step) << value;
}

TEST(model_lookups, TutorialPointsAtWhatIsWornBeforeTheBag) {
    GameFiles folder;
    folder.writeToPackage(
        "config/item_new.xml",
        "<items><i id='1' type='1' color='5'/><i id='2' type='2' color='5'/><i id='3' type='16'/></items>");
    DataManager& model = *DataManager::sharedDataManager();
    GameLogic& rules = *GameLogic::sharedGameLogic();
    model.init();
    EXPECT_EQ(rules.getFirstGuideEquipItemId(), 0);
    model.getEquipments()[30001] = {.eqId = 2, .itemId = 30001};
    model.getEquipments()[30002] = {.eqId = 1, .itemId = 30002};
    Fighter& fighter = model.getFighters()[5];
    // An empty slot, which the searches have to step over.
    fighter.equipments[1] = {};
    fighter.equipments[10] = {.eqId = 3, .itemId = 30003};
    // Nothing suitable is worn yet, so the bag decides: 30001 comes first but is of type 2, and
    // 30002 of type 1 is taken.
    EXPECT_EQ(rules.getFirstGuideEquipItemId(), 30002);
    EXPECT_EQ(rules.getFirstTrumpItemId(), 30003);
    EXPECT_EQ(rules.getFirstOrangeEquipItemId(), 30001);
    // Searching must not add slots to the fighter's map.
    EXPECT_EQ(fighter.equipments.size(), 2u);

    fighter.equipments[2] = {.eqId = 2, .itemId = 30004};
    // The worn 30004 now wins, although it is of type 2 and the bag still holds 30002.
    EXPECT_EQ(rules.getFirstGuideEquipItemId(), 30004);
    EXPECT_EQ(rules.getFirstOrangeEquipItemId(), 30004);
    // The answer is the key of the fighter who wears the piece.
    EXPECT_EQ(rules.isItemEquiped(30004), 5);
    EXPECT_EQ(rules.isItemEquiped(0), 0);
}
