#pragma once
#include <cstdint>
#include <map>
#include <string>

struct ClanSelfInfo;

// Practice on a mountain: where, how many at once and how fast.
namespace PracticeRules {

constexpr int siteCount = 7;
// Open to everybody for as long as no clan holds it.
constexpr int commonSite = 6;
constexpr int talisman = 57;
// In gold.
constexpr unsigned talismanPrice = 10, speedUpPrice = 10;

// Why the player cannot practise on a site, or null.
const char* siteRefusal(int site, const std::string& owner, const ClanSelfInfo& clan);

int placeLimit(unsigned vipLevel);
// What a player is told whose places are all taken.
std::string placesFull(unsigned vipLevel);

struct SpeedUp {
    int buff = 0;   // of CharmRules
    int bonus = 0;  // percent
    std::uint32_t seconds = 0;
};
// The one that counts among the player's buffs.
SpeedUp speedUp(const std::map<int, std::uint32_t>& buffs);
// Talismans add up to 99 hours; a begun hour counts.
bool isStackFull(std::uint32_t talismanSeconds);

}  // namespace PracticeRules
