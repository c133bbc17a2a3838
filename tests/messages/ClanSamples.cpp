/*
 * Builds whole server messages about the boss map, the clan land, the clan itself and its wars.
 * Three helpers write the head: plain() takes just the id and the body, family() puts a selecting
 * byte in front, and extended() stands for id 254 with a further number in the body. Ids such as
 * 7_8 take eight bytes, because a player's id holds his server above bit 48.
 */
#include "devserver/replies/Fields.h"
#include "devserver/replies/Reply.h"

// One whole message of every kind about clans and people.
using namespace replies;

// A sample of a kind that is in neither table of events.cpp fails EverySampleIsHeard, so a new
// kind needs an entry there too. Where an id has several layouts, as 90 has for its leading bytes
// 0, 1, 2, 6, 11 and 12, each gets its own sample.
static const Sample samples[]{
    // With two arguments the number 1 is the whole choice. With three, as in extended(2, 3, ...),
    // another byte chooses within that number.
    Sample([] { return extended(1, fields(1_2, 1_2, "notice")); }),

    // The boss and the clan land
    Sample([] { return family(250, 2, fields(0_1, 7_8)); }),
    Sample([] { return family(250, 3, fields(0_1, 7_8, 1_1, 70_4, 80_4)); }),
    Sample([] { return extended(2, 2, fields(0_1, 7_8)); }),
    Sample([] { return extended(2, 3, fields(0_1, 8_8, 70_4, 80_4)); }),
    Sample([] { return extended(3, 1, fields(1_1, 2_1)); }),
    Sample([] { return extended(3, 2, fields(1_1)); }),
    Sample([] { return extended(3, 3, fields(1_1, 9_1, 2_1, 502_4, 10_4, 5_4, 5_4, 503_4, 20_4, 6_4, 6_4)); }),
    Sample([] { return extended(4, 2, fields(8_8, "Eve", 2_2, 600_4, 1_2, 0_4, 1_2)); }),
    Sample([] { return extended(4, 3, fields(1_2, 2_2)); }),
    Sample([] { return extended(4, 4, fields(2_2)); }),
    Sample([] { return extended(4, 5, fields(1_2)); }),
    Sample([] { return extended(5, 1, fields(2_4, 2_4, 900_4, 2_2, 502_2, 1_4, 503_2, 2_4)); }),
    Sample([] { return extended(5, 2, fields(0_1, 1_1)); }),
    Sample([] { return extended(5, 3, fields(0_1, 1_1)); }),
    Sample([] { return extended(5, 5, fields()); }),
    Sample([] { return extended(5, 6, fields(0_1)); }),
    Sample([] { return extended(5, 7, fields(900_4)); }),
    Sample([] { return extended(6, 1, fields(2_1, 0_1, 60_4, 1_1, 0_4)); }),
    Sample([] { return extended(6, 2, fields(1_1, 60_4)); }),

    // The clan
    Sample([] { return plain(98, fields(0_1)); }),
    Sample([] { return plain(99, fields(1_1)); }),
    Sample([] { return plain(100, fields(2_1, 1_1, 7_8)); }),
    Sample([] { return plain(104, fields(7_1, 60000_4)); }),
    Sample([] { return plain(107, fields(2_1, 1_1, 502_2, 5_2)); }),

    // The war of the clans
    Sample([] { return plain(89, fields(6_1, 1_4, 2_4, 3_1, 4_4, 5_4)); }),
    Sample([] { return plain(90, fields(0_1, 1_1, 600_4, "xyz")); }),
    Sample([] { return plain(90, fields(1_1, 7_8, 5_2)); }),
    Sample([] { return plain(90, fields(2_1, 1_1, 7_8, 0x21_1, "Bob", 30_1, 3_1, 1_1, 5_2)); }),
    Sample([] { return plain(90, fields(6_1, 1_1, 7_8, 2_1)); }),
    Sample([] { return plain(90, fields(11_1, 1_1, 3_1, 1_4, 2_4, 3_4)); }),
    Sample([] { return plain(90, fields(12_1, 2_1, 30_1, 1_1, 1_1, "Bob", 0x11_1, "Eve", 0x12_1, 99_4)); }),
};
