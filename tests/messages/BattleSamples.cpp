/*
 * Builds whole server messages for battles, the arena, the tournament, the towers, dungeon teams,
 * the country war and the expedition. Each lambda returns one Reply, and as nothing here names the
 * array again, the samples take effect through the construction of its elements. The suffix of a
 * number is its width in bytes, so 77_4 takes four. An id occurs several times where a leading
 * byte selects the layout, as in 199 and 58.
 */
#include "devserver/replies/BattleRecord.h"
#include "devserver/replies/Battles.h"
#include "devserver/replies/Fields.h"

// One whole message of every kind about battles and the modes around them.
using namespace replies;

static const Sample samples[]{
    Sample([] { return battle(77, sampleBattle("Ann", 7)); }),
    Sample([] {
        // The attack brings 500 experience and two of item 502 but no report id, so battle.cpp
        // sees it open with id 0.
        return attack(500, {{502, 2}}, sampleBattle("Ann", 7));
    }),

    // The arena
    Sample([] {
        return plain(197, fields(0x97_2, 5_4, 3_4, 2_1, 4_2, 60_2, 100_4, 200_4, 0_2,  //
                                 1_1, 1_1, "Bob\x0C", 1_1,                             //
                                 1_1, 4_4, "Bob\x0C", 1_1, 30_1, 9_2, 1_1,             //
                                 3_1, 1_1, "Bob\x0C", 1_1, 2_1, 0_1, 30_1, 1_1, 1_1,   //
                                 1_1, 4_4, "Eve", 2_1, 1_1, 30_1, 9_2, 1_1, 20_2));
    }),
    Sample([] { return plain(198, fields(3_2)); }),
    Sample([] { return plain(199, fields(0_1, 1_1, 1_1, 2_1, 0_1, "502,1")); }),
    Sample([] { return plain(199, fields(1_1, 1_1, "Bob\x0C", 1_1, 2_1, 0_1, 30_1, 1_1, 2_1, 1_1)); }),

    // The tournament
    Sample(
        [] { return plain(93, fields(2_1, 1_1, 0_1, 0_2, 0_2, 0_2, 1_1, 8_8, 1_4, 2_2, 3_1, 4_1, 5_1, "Bob", 9_2)); }),

    // The towers
    Sample([] {
        // The battle record follows the leading byte and the id 77 directly.
        Buffer body = fields(3_1, 77_4);
        sampleBattle("Ann", 7).appendTo(body);
        return plain(189, body);
    }),
    Sample([] { return plain(169, fields(7_1, 0_1, 6_2, 500_4, 1_2, 502_2, 2_1)); }),

    // Dungeons, formations and teams
    Sample([] { return dungeonEntry(1, 0); }),
    Sample([] { return family(153, 0, fields(1_1)); }),
    Sample([] { return family(153, 2, fields(42_4)); }),
    Sample([] { return family(153, 3, fields(42_4)); }),
    Sample([] { return family(153, 4, fields(1_1)); }),
    Sample([] { return family(153, 5, fields(1_1)); }),

    // The country war and the expedition
    Sample([] { return plain(144, fields(0_1)); }),
    Sample([] { return plain(146, fields()); }),
    Sample([] {
        // 4_2 counts the entries, and the first byte of each decides its length: 0 has a position
        // and a name, 4 adds two numbers, a second name and a byte to these, and 3 adds a single
        // byte.
        return plain(147, fields(10_4, 20_4, 4_2, 0_1, 3_1, "Ann", 0_1, 0x43_1, "Bob", 4_1, 0x43_1, "Bob", 2_1, 9_1,
                                 "Ann", 1_1, 3_1, 0x43_1, "Bob", 1_1));
    }),
    Sample([] {
        return plain(58, fields(1_1, 2_1, 1_1, 1_1, 2_1, 2_1, 0_1, 1_1, 0_1, 1_1, 12_4, 1_1,        //
                                1_1, 12_2, 300_4, 0_1, 400_4, 0_1, 0_1, 2_1, 3_1, 15_1, 99_4, 1_1,  //
                                "1,2", 600_4, 1_2));
    }),
    Sample([] { return plain(58, fields(4_1, 1_1, 1_1, 12_2, 400_4)); }),
    Sample([] { return plain(58, fields(6_1, 12_1, 1_1, 12_2, 500_4)); }),
};
