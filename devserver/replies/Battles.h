#pragma once
#include <map>
#include <vector>

#include "devserver/replies/Reply.h"

struct BattleRecord;
struct CurrentCopyInfo;
struct FormationInfo;

// Battles, and the maps on which they are fought one after the other.
namespace replies {

Reply battle(std::uint32_t reportId, const BattleRecord& record);  // 111
// 127: the answer to an attack on somebody on the map. Drops are items with their counts.
Reply attack(std::uint32_t experience, const std::map<int, int>& drops, const BattleRecord& record);

// 148: the dungeon being played. `useTime` and `maxTime` hold paid and free entries in their halves.
Reply dungeon(const CurrentCopyInfo& state);
Reply dungeonEntry(int copyId, int result);
Reply dungeonPosition(int copyId, int floor, int npc);
Reply dungeonPassed();

// 149: the formation map being fought for, whose guarded flags are taken one by one.
Reply formation(const FormationInfo& state);
Reply formationEntered(const FormationInfo& state);
Reply formationPassed(int formationId);
Reply formationFlag(int formationId, int flag, int state);

}  // namespace replies
