#pragma once
#include <json/forwards.h>

#include <map>
#include <string>
#include <vector>

#include "logic/records/Activity.h"

struct ActInfo;

using ItemPackets = std::vector<ItemPacket>;

// What the native pages read from an activity's data. Whatever is missing or of another type is 0 or empty.
namespace activity {

// Null for one that the login did not announce.
const ActInfo* find(int id);
const Json::Value& dataOf(int id);

struct LoginRewards {
    enum class State { ToCome, Taken, Missed };
    struct Gift {
        ItemPackets items;
        State state = State::ToCome;
    };
    int today = 0;
    int daysInARow = 0;
    int start = 0;  // the time of day 1
    bool takenToday = false;
    ItemPacket everyDay, forDaysInARow;
    std::map<int, Gift> gifts;  // by day
};
LoginRewards readLoginRewards(const Json::Value& data);

struct ChargeInfo {
    int amount = 0;
    ItemPackets items;
};
struct TopUpRewards {
    std::vector<ItemPackets> places;  // five at most, the best first
    std::vector<ChargeInfo> tiers;    // the cheapest first
};
TopUpRewards readTopUpRewards(const Json::Value& data);

// "101,2;102,1". What is no pair is skipped.
ItemPackets readBonus(const std::string& text);

}  // namespace activity
