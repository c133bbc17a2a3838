#pragma once
#include <array>
#include <cstdint>
#include <list>
#include <string>
#include <vector>

// The panels of the tournament's scene. Those of the stages have the numbers of their buttons.
enum GSPanelID : int {
    GSPanel_None = -1,
    GSPanel_Signup,
    GSPanel_Group,  // the qualifying round
    GSPanel_32,
    GSPanel_8,
    GSPanel_4,
    GSPanel_Semi,
    GSPanel_Finals,
    GSPanel_Champion = 101,
    GSPanel_Rule,
    GSPanel_Award,
    GSPanel_Closed,
};

// A player in the line-up of a knock-out group.
struct GSPlayer {
    std::uint8_t head = 0;
    std::uint8_t level = 0;
    std::uint32_t power = 0;
    std::uint16_t supports = 0;
    std::string name;
    std::uint8_t state = 0;  // 2 still in, 1 eliminated, 0 not yet worked out
};

// One knock-out match.
struct GSTaoTaiData {
    std::uint8_t mask = 0;  // a set bit is a game lost by the left player
    std::vector<std::uint32_t> reportIds;
};

struct GSReportData {
    std::uint8_t lost = 0;
    std::uint8_t kind = 0;  // sent, but means nothing
    std::uint32_t reportId = 0;
    std::string rivalName;
};

// Somebody who is still in the tournament. The list of them is kept, though no screen shows it.
struct GSPlayerData {
    std::uint64_t uid = 0;
    std::uint32_t value32 = 0;
    std::uint16_t value16 = 0;
    std::uint8_t byte1 = 0;
    std::uint8_t byte2 = 0;
    std::uint8_t byte3 = 0;
    std::string name;
};

struct GSChampionData {
    std::uint16_t number = 0;  // of the tournament that he won
    std::string name;
};

struct GSPlayerInfo {
    std::string name;
    std::uint8_t byte1 = 0;     // level
    std::uint32_t value32 = 0;  // sent, but means nothing
    std::uint8_t modelClass = 0;
};

struct GSBet {
    std::uint8_t kind = 0;  // its knock-out round, 1 to 5
    std::uint8_t position = 0;
    std::uint8_t group = 0;
    std::uint8_t extra = 0;  // sent, but means nothing
};

// The cross-server tournament. Messages fill it; the tournament screens read it and keep here what they show.
class GSBData {
public:
    // Each stage is awaited, which is the time for bets, and then runs. Rounds 1 and 2 lead from 32 players to 8,
    // rounds 3 to 5 from those to the champion.
    enum Phase {
        Signup,
        BeforeQualifying,
        Qualifying,
        BeforeTop32,
        Top32,
        BeforeRound1,
        Round1,
        BeforeRound2,
        Round2,
        BeforeRound3,
        Round3,
        BeforeRound4,
        Round4,
        BeforeRound5,
        Round5,
        AfterRound5,
        Champion,
    };

    static GSBData* getInstance();

    // Whether a bet that belongs to the shown panel stands on this place.
    bool isPlayerBetedByPosition(int group, int position) const;
    static bool isLeftSidePlayerWinByTaoTaiReport(const GSTaoTaiData& match);

    std::uint16_t tournamentNo = 0;
    std::uint8_t m_state1 = 0;  // the phase
    std::uint8_t m_state2 = 0;  // not 0 while the player takes part in the running stage
    std::uint8_t m_state3 = 0;  // sent, but means nothing
    bool signedUp = false;
    std::uint32_t signupSeconds = 0;
    std::uint32_t signupCount = 0;
    std::list<GSReportData> automatchReports;
    std::list<GSPlayerData> signupPlayers;
    std::array<GSBet, 5> bets{};             // one for each knock-out round
    std::array<std::uint8_t, 5> betFlags{};  // 1 for each that has been placed

    // For the sky and for the ground division, here called groups. The bracket holds indices of players.
    std::array<std::vector<GSPlayer>, 2> groupPlayers;
    std::array<std::vector<GSTaoTaiData>, 2> groupReports;
    std::array<std::vector<std::int32_t>, 2> seedOrder;
    std::array<std::vector<std::int32_t>, 2> winners16;
    std::array<std::vector<std::int32_t>, 2> lineup8;
    std::array<std::vector<std::int32_t>, 2> winners4;
    std::array<std::vector<std::int32_t>, 2> winners2;

    std::int32_t currentPanel = -1;
    std::uint8_t shownGroup = 1;             // the division: 1 sky, 2 ground
    std::uint8_t topEightGroup = 0;          // which eight of its 32 are shown, 0 to 3
    std::uint8_t currentRound = 0;           // of the knock-out, 0 before the first
    std::uint16_t remainCount = 0;           // players still in
    bool hasGroundList = true;               // there is a ground division
    std::list<GSChampionData> championList;  // of past tournaments
    std::vector<GSPlayerInfo> championInfo;  // the present champion first; only he is shown
};
