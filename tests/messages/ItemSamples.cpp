/*
 * Builds whole server messages about equipment, fighters, trade, tasks and the events of the day.
 * Most are a single row of fields; two need a loop because they hold a list of equal entries. The
 * suffix of a number gives its width in bytes, and a plain variable is written in the width of its
 * type. Like the other sample arrays, this one works by being constructed.
 */
#include "devserver/replies/Fields.h"
#include "devserver/replies/Reply.h"

// One whole message of every kind about items, fighters, trade and the day.
using namespace replies;

static const Sample samples[]{
    // Equipment
    Sample([] { return plain(178, fields(0_1, 1_1, 30001_4)); }),
    Sample([] { return plain(180, fields(0_1, 1_1, 30001_4)); }),
    Sample([] { return plain(183, fields(0_1, 1_1, 30001_4)); }),
    Sample([] { return plain(184, fields(0_1, 1_1, 30001_4)); }),
    Sample([] { return plain(185, fields(0_1, 1_1, 30001_4)); }),
    Sample([] { return plain(187, fields(0_1, 1_1, 30001_4)); }),
    Sample([] { return plain(181, fields(0_1, 2_2, 502_2, 1_2, 503_2, 2_2)); }),
    Sample([] { return plain(182, fields(0_1, 5001_2, 1_2, 2_2, 3_2, 4_2)); }),

    // Fighters
    Sample([] { return extended(177, fields(0_1, 1_2, 30001_4)); }),
    Sample([] { return extended(178, fields(0_1, 1_2, 30001_4)); }),
    Sample([] { return extended(179, fields(0_1, 1_2, 30001_4)); }),
    Sample([] { return extended(180, fields(0_1, 1_2, 30001_4)); }),
    Sample([] { return family(142, 5, fields()); }),
    Sample([] {
        // Message 59 begins with a byte that picks its layout, so one id needs several samples:
        // here 1, and below 2 and 7.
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
        // The eight offers have no count in front, so the number of rounds is part of the layout.
        // An offer takes 1 + 4 + 1 + 1 + 4 + 1 + 1 = 13 bytes, and the whole body 1 + 8 * 13 + 2 =
        // 107.
        Buffer body = fields(1_1);
        for (int offer = 0; offer < 8; ++offer) body.pushRaw(fields(0_1, 1_4, 1_1, 1_1, 1_4, 0_1, 1_1));
        body.push(3_2);
        return plain(244, body);
    }),
    Sample([] { return plain(244, fields(2_1, 3_1, 1_1)); }),
    Sample([] { return plain(56, fields(2_1, 1_1)); }),

    // People and tasks
    Sample([] { return plain(243, fields(0_1, 1_4, 125_4)); }),
    Sample([] { return plain(43, fields(9_1, 1_2)); }),
    Sample([] { return plain(219, fields(7_4)); }),
    Sample([] {
        // Ten ranks follow, again without a count. The type of the loop variable matters: it makes
        // each rank four bytes wide.
        Buffer body = fields(1_1, 600_4);
        for (std::uint32_t rank = 1; rank <= 10; ++rank) body.pushRaw(fields(rank, 7_8, "Bob", 30_1));
        return plain(79, body);
    }),

    // The day
    Sample([] { return plain(139, fields(2_1, 1_1, 0_1, 2_1, "Bob\x0C", 9_4, 0x21_1, "Eve", 8_4, 0x11_1)); }),
    Sample([] { return plain(139, fields(2_1, 1_1, 1_1, "Bob\x0C", 9_4, 2_1, 0x21_1)); }),
    Sample([] { return plain(175, fields(6_1, 6_1, 1_1, 1_1, 900_2, "boss")); }),
    Sample([] { return plain(47, fields(2_1)); }),
};
