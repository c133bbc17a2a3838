/*
 * Builds the messages about fighters, their gear, souls, formations and retreats. Each function
 * writes its values into a Buffer in a fixed order, then plain, extended or family puts the
 * message number to it. The values carry no names, so their order and width are the whole format,
 * and a change here needs the same change in the reader. Whole fighters go through pushFighter;
 * single changes start with changes() and go on with a code and its value. Nothing is kept between
 * calls.
 */
#include "devserver/replies/Fighters.h"

#include "devserver/replies/EquipmentBody.h"
#include "devserver/replies/Fields.h"
#include "logic/records/Buff.h"
#include "logic/records/Fighter.h"
#include "logic/records/Form.h"
#include "logic/records/Item.h"
#include "logic/records/ItemKinds.h"
#include "logic/records/Practice.h"
#include "logic/records/Skill.h"

namespace replies {

namespace {

// Beside the changes in the header.
constexpr int levelChange = 2, talentsChange = 13, peerlessSkillChange = 49;

// Lists and maps hold what was set; the message has a fixed number of each.
template <class Map>
std::int64_t at(const Map& map, int key) {
    // A key that was not set gives 0, so a loop over fixed keys writes its full number of entries.
    // With pills 1 and 3 set, key 2 still fills its place.
    const auto found = map.find(key);
    return found == map.end() ? 0 : found->second;
}

// The count goes ahead in one byte, which leaves room for at most 255 ids.
void pushIds(Buffer& body, const std::list<std::uint32_t>& ids) {
    push8(body, std::int64_t(ids.size()));
    for (std::uint32_t id : ids) body.push(id);
}

// With withPlace, idx goes ahead of each skill id. Nothing in the message tells which of the two
// forms was written, so a list has to keep the form its reader expects.
void pushSkills(Buffer& body, const std::list<Skill>& skills, bool withPlace = false) {
    push8(body, std::int64_t(skills.size()));
    for (const Skill& skill : skills) {
        if (withPlace) body.push(skill.idx);
        body.push(skill.skillid);
    }
}

// Both the whole fighter and talents() use this, so the three pairs of type and value look the
// same in both messages.
void pushTalents(Buffer& body, const Fighter& fighter) {
    body.push(fighter.type1);
    body.push(fighter.value1);
    body.push(fighter.type2);
    body.push(fighter.value2);
    body.push(fighter.type3);
    body.push(fighter.value3);
}

// One fighter, field after field. The parts of varying length carry their count ahead, the others
// have a fixed number of entries; one field too many or too few would shift everything behind it,
// the next fighters included.
void pushFighter(Buffer& body, const Fighter& fighter) {
    body.push(fighter.id);
    body.push(fighter.hunHaiLevel);
    pushFloat(body, fighter.potential_1);
    pushFloat(body, fighter.potential_2);
    body.push(fighter.level);
    body.push(fighter.exp);
    body.push(fighter.practiceExp);
    body.push(fighter.practiceExpMax);
    body.push(fighter.soul);
    body.push(fighter.soulMax);
    body.push(fighter.skillID);
    body.push(fighter.hp);
    pushTalents(body, fighter);
    // Fourteen entries of two bytes without a count, as their number is fixed. A pill that was not
    // taken goes as 0.
    for (int pill = 1; pill <= 14; ++pill) push16(body, at(fighter.pills, pill));
    body.push(fighter.c_open);
    // This is the last slot in use, not the number of pieces. Pieces in slots 1 and 4 give 4, and
    // then the id of the first, 0, 0 and the id of the last. The test for an empty map has to come
    // first, since rbegin() of an empty one must not be read.
    const int slots = fighter.equipments.empty() ? 0 : fighter.equipments.rbegin()->first;
    push16(body, slots);
    for (int slot = 1; slot <= slots; ++slot) {
        const auto piece = fighter.equipments.find(slot);
        push32(body, piece == fighter.equipments.end() ? 0 : piece->second.itemId);
    }
    // Fifteen entries of one byte, again without a count and with 0 for a missing point.
    for (int point = 1; point <= 15; ++point) push8(body, at(fighter.acupoints, point));
    // Of the four skill lists only this one carries places.
    pushSkills(body, fighter.skills_1, /*withPlace*/ true);
    pushSkills(body, fighter.skills_2);
    pushSkills(body, fighter.learnskills_1);
    pushSkills(body, fighter.learnskills_2);
    pushIds(body, fighter.citta);
    pushIds(body, fighter.learncitta);
    push8(body, std::int64_t(fighter.buffs.size()));
    for (const Buff& buff : fighter.buffs) {
        body.push(buff.buffId);
        body.push(buff.timeLeft);
    }
}

// The head of message 254/211: the fighter, then how many changes follow. The caller must write
// exactly that many, each starting with its code.
Buffer changes(int fighterId, int count) {
    Buffer body;
    push32(body, fighterId);
    push8(body, count);
    return body;
}

}  // namespace

// The hideFashion values follow behind all fighters, not inside each. This second part has no
// count of its own and relies on the first one, so both loops must run over the same list.
Reply fighters(const std::vector<Fighter>& fighters) {
    Buffer body;
    push8(body, std::int64_t(fighters.size()));
    for (const Fighter& fighter : fighters) pushFighter(body, fighter);
    for (const Fighter& fighter : fighters) {
        body.push(fighter.id);
        body.push(fighter.hideFashion);
    }
    return extended(212, body);
}

// A piece whose itemId is 0 ends right there, which is how a slot is shown as empty. Everything
// behind the id is written for a real piece only.
void pushWorn(Buffer& body, const Equipment& piece) {
    body.push(piece.itemId);
    if (!piece.itemId) return;
    body.push(piece.binding);
    body.push(piece.eqId);
    body.push(piece.enhanceLevel);
    pushGemsAndProperties(body, piece);
    pushGrowth(body, piece);
}

// Each slot in the map is one change, so the count in the head is the size of the map. An entry
// with an empty piece counts too, as pushWorn still writes its zero.
Reply gear(const Fighter& fighter) {
    Buffer body = changes(fighter.id, int(fighter.equipments.size()));
    for (const auto& [slot, piece] : fighter.equipments) {
        // The code of the change tells the slot; WornSlot::code makes it from the key of the map.
        push8(body, WornSlot::code(slot));
        pushWorn(body, piece);
    }
    return extended(211, body);
}

// Wraps the piece in a makeshift fighter that has nothing but an id and this one slot, so that
// gear() writes a single change in the same layout as for a full set.
Reply worn(int fighterId, int slot, const Equipment& piece) {
    return gear({.id = std::uint16_t(fighterId), .equipments = {{slot, piece}}});
}

// The code decides the width of the value: experience goes with the eight bytes of its type,
// anything else with four. Talents and the peerless skill have longer values of their own, so
// their codes go through talents() and peerlessSkill() instead.
Reply fighterChange(int fighterId, int code, std::int64_t value) {
    Buffer body = changes(fighterId, 1);
    push8(body, code);
    if (code == experienceChange)
        body.push(value);
    else
        push32(body, value);
    return extended(211, body);
}

Reply fighterLevel(int fighterId, int level) {
    return fighterChange(fighterId, levelChange, level);
}

// One change whose value is all three pairs, so they are sent together even if a single one is
// new.
Reply talents(const Fighter& fighter) {
    Buffer body = changes(fighter.id, 1);
    push8(body, talentsChange);
    pushTalents(body, fighter);
    return extended(211, body);
}

// The skill id is written in both cases. Without a skill the change is a 2 followed by a 0.
Reply peerlessSkill(const Fighter& fighter) {
    Buffer body = changes(fighter.id, 1);
    push8(body, peerlessSkillChange);
    push8(body, fighter.skillID ? 1 : 2);  // 2 takes the old one off
    body.push(fighter.skillID);
    return extended(211, body);
}

Reply washed(int mode, int result) {
    return plain(223, fields(std::uint8_t(mode), std::uint8_t(result)));
}

// Two runs of ten floats with hp between them. As hp goes in its own type, and not through
// pushFloat, the runs can't be joined into one loop.
Reply attributes(const AttributeInfo& a) {
    Buffer body;
    body.push(a.fighterId);
    body.push(a.attrFlag);
    pushFloat(body, a.attrValue1);
    push32(body, std::int64_t(a.attrValue2));
    for (float value :
         {a.strength, a.agility, a.intelligence, a.will, a.vitality, a.bodyMove, a.atk, a.magatk, a.def, a.magdef})
        pushFloat(body, value);
    body.push(a.hp);
    for (float value :
         {a.hit, a.evade, a.magicResist, a.critical, a.pierce, a.counter, a.tough, a.criticalDamage, a.maxAura, a.aura})
        pushFloat(body, value);
    return extended(81, body);
}

// This is the plain 212. fighters() uses the same number behind 254, so plain and extended must
// not be swapped.
Reply dismissed(int result, int fighterId) {
    Buffer body;
    push8(body, result);
    push32(body, fighterId);
    return plain(212, body);
}

// The fighter's id has two bytes here, but four in dismissed().
Reply soulSea(int result, int fighterId) {
    Buffer body;
    push8(body, result);
    push16(body, fighterId);
    push8(body, 0);
    return plain(210, body);
}

Reply inherited(int result) {
    Buffer body;
    push8(body, result);
    return extended(29, body);
}

// When _class is 0 the body ends after the first three fields. Level, experience and the skill
// list follow only for another class.
Reply soul(const SoulInfor& soul) {
    Buffer body = fields(soul.fighterId, soul._class, soul.skill2);
    if (soul._class) {
        body.push(soul.practice_level);
        push32(body, soul.state_exp);
        push8(body, std::ssize(soul.skillDataList));
        for (const SoulSkillData& skill : soul.skillDataList) {
            body.push(skill.skill_id);
            body.push(skill.skill_level);
        }
    }
    return family(142, 0, body);
}

Reply soulOpened(int fighterId, int result) {
    return family(142, 1, fields(std::uint16_t(fighterId), std::uint8_t(result)));
}

// The level follows only result 0. With fighter 1 and level 6, result 0 writes 1, 0, 6, while
// result 1 writes 1, 1 and stops.
Reply soulLevel(int fighterId, int result, int level) {
    Buffer body = fields(std::uint16_t(fighterId), std::uint8_t(result));
    if (result == 0) push8(body, level);
    return family(142, 2, body);
}

// The sign of a gain travels as a byte of its own, 1 for a negative one, and the amount behind it
// has no sign. A gain of 0 counts as not negative.
Reply soulDevoured(int fighterId, const std::vector<Devoured>& pieces) {
    Buffer body = fields(std::uint16_t(fighterId), std::uint16_t(pieces.size()));
    for (const Devoured& piece : pieces) {
        push16(body, piece.itemId);
        push8(body, piece.gain < 0);
        push16(body, std::abs(piece.gain));
    }
    return family(142, 3, body);
}

Reply soulSkill(int fighterId, int result) {
    return family(142, 4, fields(std::uint16_t(fighterId), std::uint8_t(result)));
}

// Message 238 has three forms, told apart by the first byte: 0 for this list, 1 for
// formationResult() and 2 for formationUpgraded().
Reply formations(const Form& form) {
    Buffer body;
    push8(body, 0);
    push8(body, std::int64_t(form.list.size()));
    for (std::uint16_t id : form.list) body.push(id);
    return plain(238, body);
}

Reply formationUpgraded(int formation) {
    Buffer body;
    push8(body, 2);
    push16(body, formation);
    return plain(238, body);
}

Reply formationResult(bool done) {
    return plain(238, fields(1_1, std::uint8_t(done)));
}

// The map is keyed by place, but the message wants the fighter first and the place behind it.
Reply formationInUse(const Form& form) {
    Buffer body;
    body.push(form.id);
    push8(body, std::int64_t(form.data.size()));
    for (const auto& [place, fighter] : form.data) {
        push32(body, fighter);
        body.push(place);
    }
    return plain(239, body);
}

// The first byte of message 55 tells its form: 0 for this list, 1 for retreatBegun(), 2 for
// retreatAnswer().
Reply retreats(const std::vector<CTRetreatHeroInfoStruct>& retreats) {
    Buffer body;
    push8(body, 0);
    push8(body, std::int64_t(retreats.size()));
    for (const CTRetreatHeroInfoStruct& retreat : retreats) {
        body.push(retreat.heroId);
        body.push(retreat.priceType);
        body.push(retreat.time);
    }
    return plain(55, body);
}

Reply retreatBegun() {
    return plain(55, fields(1_1));
}

Reply retreatAnswer(int fighterId, int result) {
    Buffer body;
    push8(body, 2);
    push32(body, fighterId);
    push8(body, result);
    return plain(55, body);
}

// Each entry builds one reply from fixed arguments and needs no state of a running game.
static const Sample samples[]{
    Sample([] { return fighterLevel(1, 12); }),
    Sample([] { return talents({.id = 1}); }),
    Sample([] { return peerlessSkill({.id = 1}); }),
    Sample([] { return washed(3, 0); }),
    Sample([] { return soulOpened(1, 0); }),
    Sample([] { return soulLevel(1, 0, 6); }),
    Sample([] {
        // Writes fighter 1 and count 2, then 8401, 0, 100 for the gain and 8401, 1, 20 for the
        // loss.
        return soulDevoured(1, {{8401, 100}, {8401, -20}});
    }),
    Sample([] { return soulSkill(1, 0); }),
    Sample([] { return attributes({1}); }),
    Sample([] { return dismissed(0, 11); }),
    Sample([] { return soulSea(0, 1); }),
    Sample([] { return inherited(0); }),
    Sample([] { return formationUpgraded(102); }),
    Sample([] { return formationResult(true); }),
    Sample([] { return retreatAnswer(11, 0); }),
};

}  // namespace replies
