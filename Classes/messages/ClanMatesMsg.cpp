/*
 * Fills one of two lists, members or applicants, as the first byte says, and then announces which
 * kind came. Either list is cleared first, so a message replaces it as a whole. The member list
 * also refreshes the player's own clan record: the leader's name, the player's post and the head
 * count.
 */
#include "logic/records/Clan.h"
#include "messages/ParserSupport.h"

// The members of the clan, or who wants to join it.
class ClanMatesMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        const int kind = body->readByte();
        if (kind == 0) readMates(*body);
        if (kind == 1) readApplies(*body);
        announce(EventType_ClanMatesArrived, {{"flag", kind}});
    }

private:
    static void readMates(IPacket& body) {
        static const char* const posts[] = {"成员", "精英", "长老", "副帮主", "帮主"};
        constexpr int leader = 4;
        ClanSelfInfo& own = model().getClanSelfInfo();
        auto& mates = model().getClanMates();
        mates.clear();
        readList(body, body.readByte(), [&](IPacket& in) {
            ClanMateInfo mate;
            mate.uId = in.readUInt64();
            mate.name = readName(in);
            mate.pos = in.readByte();
            // The table has five names, for posts 0 to 4. The check keeps a higher number from
            // reading past its end, and such a member gets no name for his post here.
            if (mate.pos <= leader) mate.posS = posts[mate.pos];
            mate.level = in.readByte();
            mate.flag = in.readByte();  // 1 while he is online
            mate.proffer = in.readUInt();
            mate.time = in.readUInt();  // when he last was
            mate.platform = in.readByte();
            // One byte holds two numbers, the type in the upper four bits and the level in the
            // lower four: 35 is 2 * 16 + 3, so type 2 and level 3.
            mate.platform_type = mate.platform >> 4;
            mate.platform_level = mate.platform & 15;
            if (mate.pos == leader) own.gname = mate.name;
            if (mate.uId == model().ownPlayerId()) own.pos = mate.pos;
            mates.push_back(mate);
        });
        // The list's length is itself sent as one byte, so the size fits.
        own.count = std::uint8_t(mates.size());
    }

    static void readApplies(IPacket& body) {
        auto& applies = model().getClanApplies();
        applies.clear();
        readList(body, body.readByte(), [&](IPacket& in) {
            ClanApplyInfo applicant;
            applicant.uId = in.readUInt64();
            applicant.name = readName(in);
            applicant.level = in.readByte();
            applicant.time = in.readUInt();  // when he applied
            applicant.platform = in.readByte();
            applies.push_back(applicant);
        });
    }
};
static const ParserEntry<ClanMatesMsg> entry(Route::Main, 103);
