#pragma once
#include <vector>

#include "devserver/replies/Reply.h"

struct ActiveData;
struct DailyData;
struct JebelInfo;
struct MemberAwardInfo;
struct PracticeOccpuyInfo;
struct RewardData;

// What a day brings: counters, points, gifts and the places to practise at.
namespace replies {

Reply dailyData(const DailyData& day);                       // 175, all of it
Reply activityPoints(const ActiveData& active);              // 74
Reply onlineGift(const RewardData& gift);                    // 207
Reply memberGifts(const MemberAwardInfo& gifts);             // 46
Reply practicePlaces(const std::vector<JebelInfo>& places);  // 48
Reply practising(const PracticeOccpuyInfo& own);             // 51
Reply campChosen(int camp);                                  // 241

}  // namespace replies
