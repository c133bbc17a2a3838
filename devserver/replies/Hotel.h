#pragma once
#include "devserver/replies/Reply.h"

struct HotelData;

// The tavern: its offer, who was hired, and the wishes.
namespace replies {

Reply tavern(const HotelData& tavern);  // 211
Reply hired(int result, int slot);      // 209
Reply wishPoints(unsigned points);      // 45
Reply wished(int result, int id);       // 45: 0 is done, 1 too few points

}  // namespace replies
