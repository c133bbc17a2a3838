#include "devserver/replies/BattleRecord.h"
#include "devserver/replies/Battles.h"
#include "devserver/replies/Fields.h"
#include "logic/records/Map.h"

// One whole message of every kind about battles and the modes around them.
using namespace replies;

static const Sample samples[]{
    Sample([] { return battle(77, sampleBattle("Ann", 7)); }),
    Sample([] {
        return attack(500, {{502, 2}}, sampleBattle("Ann", 7));
    }),

    // The arena
    Sample([] { return plain(109, fields(8_2, 1_1, "Bob\x0C", 1_1, 0_1, 77_4)); }),
    Sample([] {
        return plain(197, fields(0x97_2, 5_4, 3_4, 2_1, 4_2, 60_2, 100_4, 200_4, 0_2,  //
                                 1_1, 1_1, "Bob\x0C", 1_1,                             //
                                 1_1, 4_4, "Bob\x0C", 1_1, 30_1, 9_2, 1_1,             //
                                 3_1, 1_1, "Bob\x0C", 1_1, 2_1, 0_1, 30_1, 1_1, 1_1,   //
                                 1_1, 4_4, "Eve", 2_1, 1_1, 30_1, 9_2, 1_1, 20_2));
    }),
    Sample([] { return plain(197, fields(32_2, 1_1, 5_1, 2_1, 0_1, 1_1, 1_1, 2_1, 0_1, "502,1")); }),
    Sample([] {
        return plain(197, fields(32_2, 1_1, 5_1, 2_1, 1_1, 2_1, 3_1, "502,1",  //
                                 1_1, "Bob\x0C", 1_1, 2_1, 0_1, 30_1, 1_1, 2_1, 1_1));
    }),
    Sample([] { return plain(198, fields(3_2)); }),
    Sample([] { return plain(199, fields(0_1, 1_1, 1_1, 2_1, 0_1, "502,1")); }),
    Sample([] { return plain(199, fields(1_1, 1_1, "Bob\x0C", 1_1, 2_1, 0_1, 30_1, 1_1, 2_1, 1_1)); }),

    // The tournament
    Sample([] { return plain(234, fields(0_1, 3_2, 7_1, 0_1, 0_1, 1_1)); }),
    Sample([] { return plain(234, fields(1_1, 1_1, 600_4, 90_4)); }),
    Sample([] { return plain(93, fields(2_1, 0_1, 0_4, 1_1, 0_1, 1_1, 77_4, "Bob\x0C")); }),
    Sample(
        [] { return plain(93, fields(2_1, 1_1, 0_1, 0_2, 0_2, 0_2, 1_1, 8_8, 1_4, 2_2, 3_1, 4_1, 5_1, "Bob", 9_2)); }),
    Sample([] {
        Buffer body = fields(5_1, 1_1, 1_1, 0x11_1, 0_1);
        for (int player = 0; player < 8; ++player) body.pushRaw(fields(1_1, 50_1, 900_4, 3_2, "Bob"));
        body.push(3_1);
        for (int match = 0; match < 4; ++match) body.pushRaw(fields(2_1, 1_1, 77_4, 78_4));
        return plain(93, body);
    }),
    Sample([] { return plain(235, fields(1_1, 1_2, 3_2, "Bob")); }),
    Sample([] { return plain(235, fields(3_1, 1_1, "Bob", 1_1, 2_4, 3_1)); }),
    Sample([] { return plain(94, fields(1_1, 0_1, 1_1, 77_4, "Bob")); }),
    Sample([] { return plain(232, fields(2_1, 0_1, 2_1, 5_2, 1_1)); }),

    // The towers
    Sample([] { return plain(189, fields(1_1, 12_2, 1_2, 1_2, "Bob\x0C", 77_4, 12_2, 0_1, 20_2, 3_1, 1_1)); }),
    Sample([] {
        Buffer body = fields(3_1, 77_4);
        sampleBattle("Ann", 7).appendTo(body);
        return plain(189, body);
    }),
    Sample([] { return plain(169, fields(0_1, 5_2, 9_2, 2_2, 600_4, 0_4, 10_4, 0_4, 50_4, 20_4)); }),
    Sample([] { return plain(169, fields(1_1, 5_2, "Bob\x0C", 30_1, 0_4, 10_4, 20_4, 7_2, 1_1)); }),
    Sample([] { return plain(169, fields(2_1, 1_2, 0_2, 1_1, 9_2, "Bob\x0C", 30_1, 5_2, 6_4)); }),
    Sample([] { return plain(169, fields(7_1, 0_1, 6_2, 500_4, 1_2, 502_2, 2_1)); }),
    Sample([] { return plain(169, fields(8_1, 5_2, 502_2, 1_1, "Bob\x0C")); }),

    // Dungeons, formations and teams
    Sample([] { return dungeon({.copyId = 1, .floorId = 2, .npcId = 3, .useTime = 0x11}); }),
    Sample([] { return dungeonEntry(1, 0); }),
    Sample([] { return plain(150, fields(3_1, 1_1, 2_1, 3_1, 1_1, 502_2, 2_1)); }),
    Sample([] { return plain(152, fields(6_1, 1_1, 2_1, 0_1, 10_2, 5_2)); }),
    Sample([] {
        return formation({.formationID = 1, .leftTime = 0x35, .FlagInfos = {{1, 255}, {2, 1}}});
    }),
    Sample([] {
        return family(153, 1, fields(1_4, 0_4, 1_1, 1_1, 42_4, 8_8, 1_1, 2_1, 0_1, 1_1, 8_8, "Bob", 30_1, 2_1, 7_2));
    }),
    Sample([] { return family(153, 0, fields(1_1)); }),
    Sample([] { return family(153, 2, fields(42_4)); }),
    Sample([] { return family(153, 3, fields(42_4)); }),
    Sample([] { return family(153, 4, fields(1_1)); }),
    Sample([] { return family(153, 5, fields(1_1)); }),
    Sample([] { return family(153, 15, fields(1_1, 3_1, 1_1, 0_1, 0_1, 0_1)); }),
    Sample([] {
        return family(153, 16, fields(42_4, 8_8, 1_1, 1_1, 8_8, "Bob", 1_1, 30_1, 2_1, 7_2, 1_2, 1_1, 12_4, 30_1, 3_1));
    }),

    // The country war and the expedition
    Sample([] { return plain(144, fields(0_1)); }),
    Sample([] { return plain(146, fields()); }),
    Sample([] {
        return plain(145, fields(0_1, 1_1, 600_4, 2_1, 10_4, 20_4, 5_2, 1_1, 0_1, 1_1, 1_1, 0_1, "Bob\x0C", 3_1,  //
                                 1_1, 3_1, 1_2, "Eve", 0_1, 1_1, 3_1, 1_2, "Bob\x0C", 1_1));
    }),
    Sample([] {
        return plain(147, fields(10_4, 20_4, 4_2, 0_1, 3_1, "Ann", 0_1, 0x43_1, "Bob", 4_1, 0x43_1, "Bob", 2_1, 9_1,
                                 "Ann", 1_1, 3_1, 0x43_1, "Bob", 1_1));
    }),
    Sample([] {
        return plain(58, fields(1_1, 2_1, 1_1, 1_1, 2_1, 2_1, 0_1, 1_1, 0_1, 1_1, 12_4, 1_1,        //
                                1_1, 12_2, 300_4, 0_1, 400_4, 0_1, 0_1, 2_1, 3_1, 15_1, 99_4, 1_1,  //
                                "1,2", 600_4, 1_2));
    }),
    Sample([] { return plain(58, fields(3_1, 1_1, 12_2, 200_4, 0_1, 1_1, 1_1, 12_4, 1_1, 1_1, 5_4)); }),
    Sample([] { return plain(58, fields(4_1, 1_1, 1_1, 12_2, 400_4)); }),
    Sample([] { return plain(58, fields(6_1, 12_1, 1_1, 12_2, 500_4)); }),
};
