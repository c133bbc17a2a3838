/*
 * Keeps two lists, the clan's sciences and its members' skills, in the data model. Types 0 and 6
 * replace a whole list, while types 3 and 7 update the one entry that has the same id. Updates
 * therefore rely on a full list having come before. The event with the type goes out in every
 * case, also for a type that changes nothing.
 */
#include "logic/records/Clan.h"
#include "messages/ParserSupport.h"

// The sciences of the clan and the skills they give its members: all of them, or one that has grown.
class ClanSkillMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        auto& sciences = model().getClanSciences();
        auto& skills = model().getClanSkills();
        const int type = body->readByte();
        switch (type) {
            case 0:
                sciences.clear();
                readList(*body, body->readByte(), [&](IPacket& in) {
                    // The entry is read before it is judged, since even a hidden one takes up its
                    // bytes and the next starts right behind it.
                    const ClanScienceItem science = readScience(in);
                    if (isShown(science)) sciences.push_back(science);
                });
                break;
            case 3: {
                // Only replaces what is already in the list. An id that is not there changes
                // nothing, so a science that was filtered out of the full list cannot come back
                // this way.
                const ClanScienceItem grown = readScience(*body);
                for (ClanScienceItem& science : sciences)
                    if (science.sId == grown.sId) science = grown;
                break;
            }
            case 6:
                skills.clear();
                // Skills are not filtered as the sciences are.
                readList(*body, body->readByte(), [&](IPacket& in) { skills.push_back(readSkill(in)); });
                break;
            case 7: {
                const ClanSKillItem grown = readSkill(*body);
                for (ClanSKillItem& skill : skills)
                    if (skill.sId == grown.sId) skill = grown;
                break;
            }
        }
        announce(EventType_ClanConstructArrived, {{"type", type}});
    }

private:
    static ClanScienceItem readScience(IPacket& body) {
        ClanScienceItem science;
        science.sId = body.readByte();
        science.devote = body.readUInt();
        return science;
    }

    static ClanSKillItem readSkill(IPacket& body) {
        ClanSKillItem skill;
        skill.sId = body.readByte();
        skill.level = body.readByte();
        return skill;
    }

    // The others are no longer in use, though the server still sends them.
    static bool isShown(const ClanScienceItem& science) {
        return science.sId != 1 && science.sId != 2 && science.sId != 6 && science.sId != 7;
    }
};
static const ParserEntry<ClanSkillMsg> entry(Route::Main, 105);
