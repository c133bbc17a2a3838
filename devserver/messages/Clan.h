#pragma once
#include <vector>

#include "devserver/Requests.h"
#include "logic/records/Clan.h"

namespace devserver {

// What a clan has won in its wars; nothing for a newly founded one.
struct WarRecord {
    std::uint32_t score = 0, honour = 0, won = 0, lost = 0;
    std::uint16_t place = 0, lastPlace = 0;
};

// The clan of a player, reached by player.of<Clan>(). Nobody else sees what he does to it.
struct Clan {
    void startDay() { info.task_done = 0; }

    std::uint32_t id = 0;  // 0 while he has none
    // His own post and contribution are in here. The number of members and the leader's name are not kept up.
    ClanSelfInfo info;
    // With the player himself, under his full id.
    std::vector<ClanMateInfo> members;
    std::vector<ClanApplyInfo> applicants;
    WarRecord wars;

    // Null for who is no member.
    ClanMateInfo* member(std::uint64_t memberId);
};

// Those that there are, the player's as it is now.
std::vector<ClanItemInfo> allClans(Player& player);

// Adds a war to the record of the player's clan.
void countWar(Player& player, bool won, std::uint32_t score);

// What the player's skills, numbered as in the table, add to all his fighters.
int clanSkillBonus(Player& player, int skill);

// These tell the client. False means that nothing has changed.
void tellClan(Request& request);
// Towards the clan's next level.
void buildClan(Request& request, unsigned building);
void earnContribution(Request& request, unsigned amount);
bool payContribution(Request& request, unsigned amount);

}  // namespace devserver
