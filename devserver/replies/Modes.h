#pragma once
#include <cstdint>
#include <vector>

#include "devserver/replies/Reply.h"

struct ArenaInfoStruct;
struct ArenaNewFightInfo;
struct BattleRecord;
enum class TrialChange;
struct CTDynamicStruct;
struct CTInforStruct;
struct ClimbTowerData;
struct YueKa98Info;

// The modes in which the player measures himself with others.
namespace replies {

// 197: the player's standing, and his opponents. Without any it refuses a duel, and the client no longer waits.
Reply arena(const ArenaInfoStruct& arena);
Reply arenaReports(const ArenaInfoStruct& arena);  // 109
Reply rankingChanged();                            // 198
Reply trials(const ArenaNewFightInfo& trials);     // 197: those on offer, or the one that is running
Reply trialsChanged(TrialChange change, const ArenaNewFightInfo& trials);  // 199

// 189. The whole state has two sub-ids: on 1 the dialog starts anew and asks for 5.
Reply tower(int sub, const ClimbTowerData& tower);
Reply towerFought();
Reply towerBattle(std::uint32_t reportId, const BattleRecord& record);
Reply towerAwards(const ClimbTowerData& tower);
Reply towerTickets(const ClimbTowerData& tower);
Reply monthlyCard(const YueKa98Info& card);  // 190

Reply campWarAnswer(int result);          // 144
Reply campWar(const CTInforStruct& war);  // 145
Reply campWarHonour(int honour);          // 145
// 147: the scores, and who has come, gone, had a bye or fought.
Reply campWarNews(const CTInforStruct& war, const std::vector<CTDynamicStruct>& news);

Reply expeditionMerit(std::uint32_t merit);  // 58

}  // namespace replies
