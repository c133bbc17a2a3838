#include "logic/records/Buff.h"
#include "logic/records/Fighter.h"
#include "logic/records/Skill.h"
#include "messages/ParserSupport.h"

namespace {

std::list<Skill> readSkills(IPacket& body) {
    std::list<Skill> skills;
    readList(body, body.readByte(), [&](IPacket& in) { skills.push_back({0, in.readUInt()}); });
    return skills;
}

std::list<std::uint32_t> readArts(IPacket& body) {
    std::list<std::uint32_t> arts;
    readList(body, body.readByte(), [&](IPacket& in) { arts.push_back(in.readUInt()); });
    return arts;
}

Fighter readFighter(IPacket& body) {
    Fighter fighter;
    fighter.id = body.readUInt16();
    fighter.hunHaiLevel = body.readByte();
    fighter.potential_1 = body.readFloat();
    fighter.potential_2 = body.readFloat();
    fighter.level = body.readByte();
    fighter.exp = body.readUInt64();
    fighter.practiceExp = body.readUInt();
    fighter.practiceExpMax = body.readUInt();
    fighter.soul = body.readUInt16();
    fighter.soulMax = body.readUInt16();
    fighter.skillID = body.readUInt();
    fighter.hp = body.readUInt();
    // The talents.
    fighter.type1 = body.readByte();
    fighter.value1 = body.readUInt16();
    fighter.type2 = body.readByte();
    fighter.value2 = body.readUInt16();
    fighter.type3 = body.readByte();
    fighter.value3 = body.readUInt16();
    for (int pill = 1; pill <= 14; ++pill) fighter.pills[pill] = body.readUInt16();
    fighter.c_open = body.readByte();  // kept for scripts
    // Of the gear only which piece it is. What it is follows when the client asks for this fighter's details.
    int slot = 0;
    readList(body, body.readUInt16(), [&](IPacket& in) { fighter.equipments[++slot].itemId = in.readUInt(); });
    for (int point = 1; point <= 15; ++point) fighter.acupoints[point] = body.readByte();
    readList(body, body.readByte(), [&](IPacket& in) {
        Skill skill;
        skill.idx = in.readByte();
        skill.skillid = in.readUInt();
        fighter.skills_1.push_back(skill);
    });
    fighter.skills_2 = readSkills(body);  // kept for scripts, like the next two
    fighter.learnskills_1 = readSkills(body);
    fighter.learnskills_2 = readSkills(body);
    fighter.citta = readArts(body);
    fighter.learncitta = readArts(body);
    readList(body, body.readByte(), [&](IPacket& in) {
        Buff buff;
        buff.buffId = in.readByte();
        buff.timeLeft = in.readUInt();
        fighter.buffs.push_back(buff);
    });
    return fighter;
}

}  // namespace

// Whole fighters, at login and whenever one joins. Others stay as they are.
class NewNewFighterInfoMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        const unsigned count = readList(*body, body->readByte(), [&](IPacket& in) {
            Fighter sent = readFighter(in);
            Fighter& fighter = model().getFighters()[sent.id];
            // Not in his entry: another message tells the time, and the list at the end the fashion.
            sent.retreatLeftTime = fighter.retreatLeftTime;
            sent.hideFashion = fighter.hideFashion;
            fighter = std::move(sent);
        });
        readList(*body, count, [&](IPacket& in) {
            Fighter* fighter = model().findFighter(in.readUInt16());
            const std::uint8_t hidden = in.readByte();
            if (fighter) fighter->hideFashion = hidden;
        });
        announce(EventType_FighterInfo);
    }
};
static const ParserEntry<NewNewFighterInfoMsg> entry(Route::Extend, 212);
