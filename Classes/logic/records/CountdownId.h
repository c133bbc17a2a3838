#pragma once

// Times that run down among the player's buffs: `model().buffSecondsLeft(Countdown_Practice)`. Those from 200 on are
// put there by the parsers.
enum CountdownId : int {
    Countdown_GuardRest = 90,  // he has guarded a seat of the clan's array
    Countdown_Hook = 200,
    Countdown_Practice = 201,
    Countdown_ClanWarOutside = 202,
    Countdown_ClanWarInside = 203,
    Countdown_OnlineGift = 204,
    Countdown_Merchant = 205,         // the merchant is on the clan's land
    Countdown_ArrayReward = 206,      // the array gives its reward
    Countdown_FirstOwnStone = 207,    // he has visited that stone, of which there are three
    Countdown_FirstOtherStone = 210,  // likewise the three of the member whose stones he looks at
};
