/*
 * Keeps the shared record of a running clan war up to date. The first byte names the kind of news;
 * parse hands the rest to the matching reader and then announces the type, so that screens know
 * which part to redraw. Sign-ups are kept by battlefield, fighters in one list for each side, and
 * duels again by battlefield. Later messages change only the status of people in those lists, so
 * the lists have to arrive first. Two kinds of news end without an event.
 */
#include <algorithm>

#include "core/SendRequest.h"
#include "logic/records/Clan.h"
#include "logic/records/CountdownId.h"
#include "messages/ParserSupport.h"

// The clan war in progress: six battlefields, on which members sign up and meet those of the other clan.
class ClanBattleInsideMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        ClanWarInSideFightInfo& war = model().getClanWarInSideFightInfo();
        const int type = body->readByte();
        // An unknown type reads nothing more but is still announced.
        switch (type) {
            case clanWar::RoundState:
                readState(*body, war);
                break;
            case clanWar::Strengthenings:
                readStrengthening(*body, war);
                break;
            case clanWar::LineUp:
                readSignUps(*body, war);
                break;
            case clanWar::Strengthened:
                war.skillID = body->readByte();
                break;
            case clanWar::LiveState:
                readScore(*body, war);
                break;
            case clanWar::FighterStates:
                readFighterStates(*body, war);
                break;
            case clanWar::Presence:
                readSignUpState(*body, war);
                break;
            case 10:  // brings nothing, not even an event
                return;
            case clanWar::FieldDecided:
                if (!readResult(*body, war)) return;
                break;
            case clanWar::Duels:
                readBattles(*body, war);
                break;
        }
        announce(EventType_ClanWarInSideArrived, {{"type", type}});
    }

private:
    using War = ClanWarInSideFightInfo;
    using Fighters = std::list<ClanWarFightingInfo>;

    static void readState(IPacket& body, War& war) {
        war.status = body.readByte();
        war.time = body.readUInt();
        // The remaining time is also entered among the countdowns, under its own id.
        model().getUserBuffList()[Countdown_ClanWarInside] = war.time;
        war.dstName = readName(body);
    }

    static void readStrengthening(IPacket& body, War& war) {
        war.pId = body.readUInt64();
        war.skillFlags = body.readUInt16();
        war.skillFlagList.clear();
        // The flags are stored for whichever player is named, but the list is filled only for the
        // player's own id and is otherwise left empty.
        if (war.pId != model().ownPlayerId()) return;
        // The bit's position is the skill's number: flags of 5 list the skills 0 and 2.
        for (int skill = 0; skill < 16; ++skill)
            if (war.skillFlags >> skill & 1) war.skillFlagList.push_back(skill);
    }

    // Rebuilds all sign-ups, grouped by the battlefield that each member names. A field without
    // members gets no entry.
    static void readSignUps(IPacket& body, War& war) {
        war.SignsList.clear();
        war.len1 = std::uint8_t(readList(body, body.readByte(), [&](IPacket& in) {
            ClanWarSignInfo member;
            member.pid = in.readUInt64();
            member.pkind = readKind(in);
            member.pname = readName(in);
            member.level = in.readByte();
            member.fightID = in.readByte();
            member.status = in.readByte();
            member.skillFlags = in.readUInt16();
            war.SignsList[member.fightID].push_back(member);
        }));
    }

    static void readScore(IPacket& body, War& war) {
        war.result = body.readByte();
        readScores(body, war);
        // One byte for each field, with no count before them, so the size of results fixes how
        // much is read.
        for (std::uint8_t& result : war.results) result = body.readByte();
        war.playerNum1 = readFighters(body, war.playerNum1List);
        war.playerNum2 = readFighters(body, war.playerNum2List);
    }

    // Shared by the full score and by the result of a single field, which carry these three
    // numbers in the same order.
    static void readScores(IPacket& body, War& war) {
        war.score1 = body.readUInt();
        war.score2 = body.readUInt();
        war.extScore1 = body.readUInt();
    }

    static std::uint8_t readFighters(IPacket& body, Fighters& fighters) {
        fighters.clear();
        return std::uint8_t(readList(body, body.readByte(), [&](IPacket& in) {
            ClanWarFightingInfo fighter;
            fighter.playerID = in.readUInt64();
            fighter.pname = readName(in);
            fighter.level = in.readByte();
            fighter.fightID = in.readByte();
            fighter.status = in.readByte();
            fighters.push_back(fighter);
        }));
    }

    static void readFighterStates(IPacket& body, War& war) {
        readList(body, body.readByte(), [&](IPacket& in) {
            const std::uint64_t id = in.readUInt64();
            const std::uint8_t status = in.readByte();
            // The message does not say which side a fighter is on, so both lists are searched. An
            // id found in neither is ignored.
            for (Fighters* side : {&war.playerNum1List, &war.playerNum2List})
                setStatus(*side, &ClanWarFightingInfo::playerID, id, status);
        });
    }

    static void readSignUpState(IPacket& body, War& war) {
        const std::uint64_t id = body.readUInt64();
        const std::uint8_t status = body.readByte();
        // Members are grouped by field, not by id, so each field's list has to be searched.
        for (auto& [field, members] : war.SignsList) setStatus(members, &ClanWarSignInfo::pid, id, status);
    }

    // The two kinds of person name their id differently, so the caller passes a pointer to that
    // member. Only the first match in a list is changed.
    template <class Person>
    static void setStatus(std::list<Person>& people, std::uint64_t Person::*idOf, std::uint64_t id,
                          std::uint8_t status) {
        const auto found = std::find_if(people.begin(), people.end(), [&](auto& person) { return person.*idOf == id; });
        if (found != people.end()) found->status = status;
    }

    // False when the client has to ask for the score first; the event comes with the answer.
    static bool readResult(IPacket& body, War& war) {
        // Two values of the field byte are not fields. With 254 nothing further is read and the
        // event goes out; with 255 the duels are dropped and the live state is requested.
        constexpr std::size_t noField = 254, allFields = 255;
        const std::uint8_t result = body.readByte();
        const std::size_t field = body.readByte();
        if (field == noField) return true;
        if (field == allFields) {
            war.BattleInfos.clear();
            sendRequest(90, u8(clanWar::LiveState));
            return false;
        }
        // A field number beyond the array is skipped, but the scores after it are still read.
        if (field < war.results.size()) war.results[field] = result;
        readScores(body, war);
        return true;
    }

    static void readBattles(IPacket& body, War& war) {
        war.fightID2 = body.readByte();
        war.leftTime = body.readByte();
        // Only the duels of this field are replaced; those of other fields stay. With an empty
        // list the field ends up without an entry.
        war.BattleInfos.erase(war.fightID2);
        war.len3 = std::uint8_t(readList(body, body.readByte(), [&](IPacket& in) {
            ClanWarBattleInfo battle;
            battle.res = in.readByte();
            battle.player1 = readName(in);
            battle.pkind1 = readKind(in);
            battle.player2 = readName(in);
            battle.pkind2 = readKind(in);
            battle.Id = in.readUInt();
            war.BattleInfos[war.fightID2].push_back(battle);
        }));
    }

    // Career (from 1) and sex (0 or 1), in a half of the byte each, become the number of a figure, 1 to 6.
    static std::uint8_t readKind(IPacket& body) {
        // 0x10 is career 1 and sex 0, giving 1 * 2 + 0 - 1 = 1; 0x31 gives 3 * 2 + 1 - 1 = 6.
        const int kind = body.readByte();
        return std::uint8_t((kind >> 4) * 2 + (kind & 15) - 1);
    }
};
static const ParserEntry<ClanBattleInsideMsg> entry(Route::Main, 90);
