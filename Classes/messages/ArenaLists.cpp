/*
 * Reads the two lists of the daily challenges, each led by a count byte, into lists that the
 * caller owns. Both are emptied first, so a count of 0 leaves an empty list.
 */
#include "messages/ArenaLists.h"

#include "logic/records/Arena.h"
#include "messages/ParserSupport.h"

void readChallengeTypes(IPacket& body, std::list<AthlTypeInfo>& types) {
    types.clear();
    readList(body, body.readByte(), [&](IPacket& in) {
        AthlTypeInfo& type = types.emplace_back();
        type.athlDifficulty = in.readByte();
        type.athlCategory = in.readByte();
        type.state = in.readByte();
        type.award = in.readString();
    });
}

// Laid out like the fights of ArenaInforMsg, but with rivalDifficulty between canFight and
// platform.
void readChallengeRivals(IPacket& body, std::list<FightInfo2>& rivals) {
    rivals.clear();
    readList(body, body.readByte(), [&](IPacket& in) {
        FightInfo2& rival = rivals.emplace_back();
        rival.userName = readName(in);
        rival.country = in.readByte();
        rival.career = in.readByte();
        rival.sex = in.readByte();
        rival.level = in.readByte();
        rival.canFight = in.readByte();
        rival.rivalDifficulty = in.readByte();
        rival.platform = in.readByte();
    });
}
