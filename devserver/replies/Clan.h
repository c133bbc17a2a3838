#pragma once
#include <vector>

#include "devserver/replies/Reply.h"

struct ClanItemInfo;
struct ClanSKillItem;
struct ClanSelfInfo;

// The player's own clan, and others.
namespace replies {

Reply noClan();                        // 97
Reply clan(const ClanSelfInfo& clan);  // 97
// 96: a page of the list, from place `first`, or what a search found.
Reply clans(int total, int first, const std::vector<ClanItemInfo>& page);
// 105: what the sciences of the clan give its members.
Reply clanSkills(const std::vector<ClanSKillItem>& skills);

}  // namespace replies
