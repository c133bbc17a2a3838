/*
 * Fills the shared model with a small known party for the fighter tests. The constructor resets
 * the model first, so each test starts afresh; the helpers then put on gear or fill the bag
 * directly, without any server.
 */
#pragma once
#include "logic/DataManager.h"
#include "logic/records/Fighter.h"
#include "logic/records/Item.h"
#include "logic/records/ItemKinds.h"
#include "logic/records/Pack.h"

// A character and two fighters of level 70 who wear nothing, and an empty bag.
struct Party {
    Party() {
        model().init();
        for (std::uint16_t id : {5, 12, 19})
            model().getFighters()[id] = {.id = id, .potential_1 = 1.6f, .potential_2 = 7.5f, .level = 70};
    }

    // The fighter must exist, since the result of the search is dereferenced unchecked.
    static Fighter& member(int id) { return *model().findFighter(id); }
    static void dress(int id, int slot, int itemId, int enhanceLevel = 0) {
        // Each slot gets its own number as long as slots stay below 20: fighter 12 in slot 1 gives
        // 32241. For the three members these start at 32100, well above the first numbers of the
        // bag.
        member(id).equipments[slot] = {std::uint16_t(itemId), std::uint32_t(32000 + id * 20 + slot), 0,
                                       std::uint8_t(enhanceLevel)};
    }
    // Into the bag, with numbers from 31001 on.
    const Equipment& own(int itemId, int enhanceLevel = 0) {
        ++number;
        return model().getEquipments()[number] = {std::uint16_t(itemId), std::uint32_t(number), 0,
                                                  std::uint8_t(enhanceLevel)};
    }
    // The record takes the bound count before the free one, the reverse of the parameters. A
    // second call replaces the row and does not add to it.
    static void stock(int itemId, int free, int bound = 0) { model().getItems()[itemId] = {itemId, bound, free}; }

    int number = 31000;
};
