/*
 * Builds the same small world of records before each item test. The constructor resets the model
 * and the tutorial, then fills in fighters and pieces whose running numbers the tests use as
 * constants. Windows are read through textsOf, which flattens a tree of nodes into one string.
 */
#pragma once
#include "UI/item/ItemInforCittaView.h"
#include "UI/item/ItemInforEquipmentView.h"
#include "UI/item/ItemInforFighterView.h"
#include "UI/item/ItemInforItemView.h"
#include "UI/item/ItemInforSkillView.h"
#include "UI/item/ItemInforSoulSkillView.h"
#include "UI/item/ItemInforTrumpView.h"
#include "UI/item/TipsAdapter.h"
#include "draw/Label.h"
#include "logic/DataManager.h"
#include "logic/NewbieLogic.h"
#include "logic/records/Fighter.h"
#include "logic/records/Item.h"
#include "logic/records/ItemKinds.h"
#include "tests/common/DialogTest.h"

// A player past the tutorial, with a few pieces in his bag and a fighter who wears two of a set.
class ItemTest : public DialogTest {
protected:
    static constexpr int sword = 30901, trump = 30902, divine = 30903, drum = 30904, wornSword = 30905, fighter = 10;

    ItemTest() {
        model().init();
        model().getFighters()[1] = {.id = 1, .level = 70};
        Fighter& wearer = model().getFighters()[fighter] = {
            .id = fighter, .potential_1 = 1.25f, .potential_2 = 7, .level = 42, .practiceExp = 200};
        // Worn pieces stand in the fighter's slots and are not put into the bag's map;
        // findEquipment is what reaches wornSword.
        wearer.equipments[WornSlot::Weapon] = {.eqId = 2301, .itemId = wornSword, .binding = 1, .enhanceLevel = 3};
        wearer.equipments[WornSlot::Head] = {.eqId = 2304, .itemId = 30906};
        own({.eqId = 2301, .itemId = sword, .enhanceLevel = 10, .jewelIds = {5002, 0, 5501}, .soul = {.soul1 = 2}});
        own({.eqId = 1529, .itemId = trump, .enhanceLevel = 1, .trump = {.currentLevel = 3, .currentExp = 3600}});
        own({.eqId = 2501, .itemId = divine});
        own({.eqId = 1590, .itemId = drum, .enhanceLevel = 10});
        newbie->init();
        // After init alone the cauldron is still closed, which one of the button tests relies on.
        newbie->calculateOpenId();
    }

    static void own(const Equipment& piece) { model().getEquipments()[int(piece.itemId)] = piece; }

    // The texts of all labels, with a bar after each.
    static std::string textsOf(const Node* node) {
        // A parent's text comes before those of its children, and a label without text still adds
        // its bar.
        std::string texts = dynamic_cast<const Label*>(node) ? node->getShownText() + "|" : "";
        for (const auto& child : node->getChildren()) texts += textsOf(child);
        return texts;
    }

    NewbieLogic* newbie = NewbieLogic::sharedNewbieLogic();
};
