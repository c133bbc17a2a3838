#pragma once

// The main-line tasks in the order in which the guide leads through them.
inline constexpr int guideTasks[] = {
    123, 1,  2,  3,   4,  5,  6,   7,   201, 8,   9,   202, 10,  11,  12,  13,  14,  15,  16,  203, 17,
    204, 18, 19, 205, 20, 21, 22,  23,  24,  25,  206, 26,  27,  28,  29,  30,  31,  32,  207, 33,  34,
    35,  36, 38, 39,  40, 41, 42,  43,  44,  45,  46,  47,  48,  208, 70,  124, 50,  125, 127, 53,  54,
    55,  56, 57, 58,  59, 60, 128, 129, 61,  62,  63,  210, 211, 212, 213, 214, 215, 216, 217, 218, 219,
    64,  65, 66, 67,  68, 69, 74,  75,  72,  76,  77,  52,  78,  79,  80,  81,  82,  84,  85,  86,  87,
    88,  89, 90, 220, 91, 92, 93,  221, 222, 223, 224, 225, 226, 227, 228, 229,
};

// Not one of them, but it opens a lesson too, while it stands before all of them in the list of what is on offer.
constexpr int extraTask = 9191;

// The fighter whom a treasure drum calls, and who is sent into retreat.
constexpr int drummer = 52;

// The trumps that the guide hands out: one for each vocation, and the passive one.
constexpr int ruTrump = 1600, shiTrump = 1601, daoTrump = 1602, passiveTrump = 1503;
