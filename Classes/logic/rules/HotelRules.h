#pragma once
#include <cstdint>

struct HotelData;

// The tavern's offer, and who may be taken from it.
namespace HotelRules {

// As GameLogic::getFighterBasicStar counts.
enum Class { Green = 1, Blue, Purple, Orange };
constexpr int offerSize = 6;
// In coupons or gold.
constexpr int renewalPrice = 20;

int classOf(int generalId);
// The class of the first purple or orange fighter on offer, 0 without one.
int firstRareClass(const HotelData& tavern);
// Why a party of that size cannot take one more, or null. A purple or orange fighter always finds room.
const char* recruitRefusal(int playerLevel, int partySize, int fighterClass);
// How many the player can pay for in one request.
int mostRenewals(std::uint32_t coupons, std::uint32_t gold);

}  // namespace HotelRules
