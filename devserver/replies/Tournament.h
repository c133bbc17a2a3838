#pragma once
#include <vector>

#include "devserver/replies/Reply.h"
#include "logic/records/Tournament.h"

// The cross-server tournament. Stages count as on the wire: 2 is the qualifying round, 7 the final. Division 1 is the
// sky, 2 the ground, which not every tournament has.
namespace replies {

// 234
Reply tournamentState(int edition, int phase, bool takesPart, bool hasGroundDivision);
Reply signupState(bool signedUp, int seconds, int count);

// 232
Reply signedUp(int result);
Reply betPlaced(int result, int betStage, int position, int division);
Reply soulSynced(int result);
Reply adored(int flag);  // 1, with gold 2, or 3 when it was done today already

// 93
Reply ownReports(int stage, const std::vector<GSReportData>& reports);
Reply playersLeft(int stage, int count);
struct Bracket {
    int stage = 4, division = 1, round = 0;
    std::vector<GSBet> bets = {};
    std::vector<GSPlayer> players = {};      // 32 at stage 4, else 8
    std::vector<GSTaoTaiData> matches = {};  // of all rounds so far
};
Reply bracket(const Bracket& bracket);

// 94
Reply reportPushed(const GSReportData& report);

// 235
Reply pastChampions(const std::vector<GSChampionData>& champions);
Reply champion(const GSPlayerInfo& champion);

}  // namespace replies
