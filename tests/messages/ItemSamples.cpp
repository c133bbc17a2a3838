#include "devserver/replies/Fields.h"
#include "devserver/replies/Reply.h"

// One whole message of every kind about items, fighters, trade and the day.
using namespace replies;

static const Sample samples[]{
    // Equipment
    Sample([] { return plain(176, fields(0_1, 300_2, 30001_4, 1_2, 2_2)); }),
    Sample([] { return plain(177, fields(0_1, 1_1, 30001_4)); }),
    Sample([] { return plain(178, fields(0_1, 1_1, 30001_4)); }),
    Sample([] { return plain(180, fields(0_1, 1_1, 30001_4)); }),
    Sample([] { return plain(183, fields(0_1, 1_1, 30001_4)); }),
    Sample([] { return plain(184, fields(0_1, 1_1, 30001_4)); }),
    Sample([] { return plain(185, fields(0_1, 1_1, 30001_4)); }),
    Sample([] { return plain(187, fields(0_1, 1_1, 30001_4)); }),
    Sample([] { return plain(179, fields(0_1, 1_1, 30001_4, 2_1)); }),
    Sample([] { return plain(186, fields(0_1, 300_2, 30001_4)); }),
    Sample([] { return plain(188, fields(0_4, 3_4)); }),
    Sample([] { return plain(181, fields(0_1, 2_2, 502_2, 1_2, 503_2, 2_2)); }),
    Sample([] { return plain(182, fields(0_1, 5001_2, 1_2, 2_2, 3_2, 4_2)); }),
    Sample([] {
        return extended(35, fields(1_1, 0_1, 1_1, "Bob", 30001_4, 0_1, 3500_2, 5_1, 1_1, 5001_2, 1_1, 1_1, 9_2,  //
                                   3_1, 100_4, 2_1, 1_2, 8_4, 1_2, 1_2, 2_2));
    }),
    Sample([] {
        Buffer body = fields(2_1, 0_1, 1_1, "Bob", 12_2, 30_1, 0_4, 1_2);
        for (std::uint16_t attribute = 1; attribute <= 17; ++attribute) body.push(attribute);
        return extended(35, body);
    }),

    // Fighters
    Sample([] { return extended(176, fields(0_1, 1_2, 30001_4)); }),
    Sample([] { return extended(177, fields(0_1, 1_2, 30001_4)); }),
    Sample([] { return extended(178, fields(0_1, 1_2, 30001_4)); }),
    Sample([] { return extended(179, fields(0_1, 1_2, 30001_4)); }),
    Sample([] { return extended(180, fields(0_1, 1_2, 30001_4)); }),
    Sample([] { return family(142, 0, fields(1_2, 1_1, 2_1, 3_1, 400_4, 2_1, 1_1, 5_1, 2_1, 6_1)); }),
    Sample([] { return family(142, 1, fields(1_2, 0_1)); }),
    Sample([] { return family(142, 2, fields(1_2, 0_1, 4_1)); }),
    Sample([] { return family(142, 3, fields(1_2, 2_2, 0_2, 0_1, 30_2, 0_2, 1_1, 10_2)); }),
    Sample([] { return family(142, 4, fields(1_2, 0_1)); }),
    Sample([] { return family(142, 5, fields()); }),
    Sample(
        [] { return plain(88, fields(0_1, 1_1, 1_4, 2_1, 1201_4, 5_4, 6_4, 1_1, 2_1, 3001_4, 5_4, 6_4, 1_1, 2_1)); }),
    Sample([] { return plain(88, fields(1_1, 1_4, 1205_4, 5_4, 6_4, 1_1, 2_1)); }),
    Sample([] { return plain(51, fields(0_1, 600_4, 1_1, 2_1, 3_1, 2_1, 12_4, 13_4)); }),
    Sample([] { return plain(223, fields(1_1, 0_1)); }),
    Sample([] {
        return plain(59,
                     fields(1_1, 1_1, 1_1, 2_1, 300_2, 1_1, 5_1, 6_1, 0_4, 3_1, 1_1, 10_4, 20_4, 1_1, 7_2, 1_4, 2_4,  //
                            1_1, 1_1, 600_4, 1_1, 12_2, 3_1, 4_1, 5_2, 6_4));
    }),
    Sample([] { return plain(59, fields(2_1, 2_1, 12_2, 40_2)); }),
    Sample([] {
        return plain(59, fields(7_1, 1_2, 12_2, 0_2, 1_2, 13_2, 1_1, 12_2, 1_1, 2_1, 0_4, 0_4, "Bob", "Eve", "Bob"));
    }),

    // Trade
    Sample([] {
        return extended(133, fields(0_2, 2_2, 2_2, 8_4, 3_1,  //
                                    9_4, 0_1, "Bob\x0C", 50_4, 1_1, 30001_4, 0_1, 1_2, 2600_2, 5_1, 1_1, 5001_2, 1_1,
                                    1_1, 9_2, 1_2, 2_2, 3_2, 4_2, 1_1, 2_1, 3_1));
    }),
    Sample([] { return plain(134, fields(1_1, 1_1)); }),
    Sample([] {
        Buffer body = fields(1_1);
        for (int offer = 0; offer < 8; ++offer) body.pushRaw(fields(0_1, 1_4, 1_1, 1_1, 1_4, 0_1, 1_1));
        body.push(3_2);
        return plain(244, body);
    }),
    Sample([] { return plain(244, fields(2_1, 3_1, 1_1)); }),
    Sample([] { return plain(56, fields(2_1, 1_1)); }),
    Sample([] { return plain(237, fields(1_1, 0_1)); }),

    // People and tasks
    Sample([] { return plain(243, fields(0_1, 1_4, 125_4)); }),
    Sample([] { return plain(80, fields(7_4, 1_2, 2_2, 1_2, 1_1, 11_4, 0_1, "Hello", 1_2, 1_1, 12_4, 0_1, "Again")); }),
    Sample([] { return plain(81, fields(7_4, "Hello", 1_1, 1_1, "Next", 11_4, 1_1)); }),
    Sample([] { return plain(43, fields(9_1, 1_2)); }),
    Sample([] { return plain(84, fields(11_4, 0_2)); }),
    Sample([] { return plain(85, fields(11_4, 1_1, 2_4, 0_4)); }),
    Sample([] { return plain(157, fields(7_4, 1_1, 2_2, 600_4, 3_1)); }),
    Sample([] { return plain(23, fields(1_1, "text")); }),
    Sample([] { return plain(218, fields(0_1, 5_4, 1_1, "Bob\x0C", 1_1, 30_1, 1_1, 5000000000_8, "abc")); }),
    Sample([] { return plain(219, fields(7_4)); }),
    Sample([] {
        Buffer body = fields(1_1, 600_4);
        for (std::uint32_t rank = 1; rank <= 10; ++rank) body.pushRaw(fields(rank, 7_8, "Bob", 30_1));
        return plain(79, body);
    }),

    // The day
    Sample([] { return plain(139, fields(2_1, 1_1, 0_1, 2_1, "Bob\x0C", 9_4, 0x21_1, "Eve", 8_4, 0x11_1)); }),
    Sample([] { return plain(139, fields(2_1, 1_1, 1_1, "Bob\x0C", 9_4, 2_1, 0x21_1)); }),
    Sample([] { return plain(175, fields(6_1, 6_1, 1_1, 1_1, 900_2, "boss")); }),
    Sample([] { return plain(45, fields(1_1, 0_1, 12_4)); }),
    Sample([] { return plain(206, fields(0_1, 1_1, 2_1, 3_1, 502_4, 100_4, 50_4)); }),
    Sample([] { return plain(47, fields(2_1)); }),
    Sample([] { return plain(190, fields(0_1, 600_4, 1_1, 2_1)); }),
};
