/*
 * Reads a set of flags and then, one after another, the sections they name, each into its part of
 * the shared ArenaInfoStruct. Sections carry no length, so the order of the checks in parse has to
 * match the order of the bytes. A section that is not named leaves its earlier data as it was. One
 * event closes the message, and only the challenge section puts anything into its payload.
 */
#include "logic/records/Arena.h"
#include "messages/ArenaLists.h"
#include "messages/ParserSupport.h"

// The arena: whatever sections the flags name, in this order.
class ArenaInforMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        ArenaInfoStruct& arena = model().getArenaInfoStruct();
        const int flags = body->readUInt16();
        Pair payload;
        if (flags & Base) readBase(*body, arena.arenaBaseInfo);
        if (flags & Ranks) readRanks(*body, arena.rankInfoList);
        if (flags & Opponents) readOpponents(*body, arena.playerList, /*longForm*/ false);
        if (flags & Fights) readFights(*body, arena);
        // Compared for equality, not tested as a bit: flags of 32 read the challenges, flags of 33
        // read just the base.
        if (flags == Challenges) readChallenges(*body, arena.arenaNewFightInfo, payload);  // never beside others
        if (flags & LongOpponents) readOpponents(*body, arena.playerList, /*longForm*/ true);
        // A refused request brings no more than the base; then nothing is awaited any longer.
        const bool isRefused = flags & Base && flags & Refusal;
        // Flags of 9 (Base and Refusal) close what is pending, while 8 without the base still
        // counts as ordinary news.
        isRefused ? announce(EventType_PendingClose) : announce(EventType_ArenaInfor, payload);
    }

private:
    // Refusal has no section to read; it only decides which event is sent.
    enum Section { Base = 1, Ranks = 2, Opponents = 4, Refusal = 8, Fights = 16, Challenges = 32, LongOpponents = 128 };

    static void readBase(IPacket& body, ArenaBaseInfo& base) {
        base.currRank = body.readUInt();
        base.maxRank = body.readUInt();
        base.fightTimes = body.readByte();
        base.winStreak = body.readUInt16();
        base.time = body.readUInt16();
        base.prestige = body.readUInt();
        base.silver = body.readUInt();
        base.exsTime = body.readUInt16();
    }

    static void readRanks(IPacket& body, std::list<RankInfo>& ranks) {
        ranks.clear();
        readList(body, body.readByte(), [&](IPacket& in) {
            RankInfo& rank = ranks.emplace_back();
            rank.rankNum = in.readByte();
            rank.userName = readName(in);
            rank.platform = in.readByte();
        });
    }

    // Both forms fill the same list and clear it first, so the long one replaces the short one if
    // both arrive. The long form has two more fields, clssId after the name and avator at the end;
    // the short form leaves them as a new ArenaInfo has them.
    static void readOpponents(IPacket& body, std::list<ArenaInfo>& players, bool longForm) {
        players.clear();
        readList(body, body.readByte(), [&](IPacket& in) {
            ArenaInfo& player = players.emplace_back();
            player.index = in.readUInt();
            player.userName = readName(in);
            if (longForm) player.clssId = in.readByte();
            player.country = in.readByte();
            player.level = in.readByte();
            player.winNums = in.readUInt16();
            player.platform = in.readByte();
            if (longForm) player.avator = in.readUInt16();
        });
    }

    static void readFights(IPacket& body, ArenaInfoStruct& arena) {
        arena.fightInfoList.clear();
        // The wins come before the count of the list, so this has to be read first.
        arena.winNum = body.readByte();
        readList(body, body.readByte(), [&](IPacket& in) {
            FightInfo& fight = arena.fightInfoList.emplace_back();
            fight.userName = readName(in);
            fight.country = in.readByte();
            fight.career = in.readByte();
            fight.sex = in.readByte();
            fight.level = in.readByte();
            fight.canFight = in.readByte();
            fight.platform = in.readByte();
        });
    }

    // Four bytes always come, and the state decides what follows: the types for 0, the chosen
    // trial with its rivals for 1, nothing for other values.
    static void readChallenges(IPacket& body, ArenaNewFightInfo& challenges, Pair& payload) {
        constexpr int choosingType = 0, choosingRival = 1;
        challenges.athlPhy = body.readByte();
        challenges.maxPhy = body.readByte();
        challenges.winNum = body.readByte();
        challenges.state = body.readByte();
        if (challenges.state == choosingType) readChallengeTypes(body, challenges.athlTypeInfoList);
        if (challenges.state != choosingRival) return;
        challenges.athlDifficulty = body.readByte();
        challenges.athlCategory = body.readByte();
        challenges.award = body.readString();
        readChallengeRivals(body, challenges.athlRivalInfoList);
        // Set only once a trial is chosen, so listeners can tell this state by the payload alone.
        payload.set("pageTwo", 1);
        payload.set("athlDifficulty", challenges.athlDifficulty);
        payload.set("athlCategory", challenges.athlCategory);
        payload.set("award", challenges.award);
    }
};
static const ParserEntry<ArenaInforMsg> entry(Route::Main, 197);
