/*
 * Message 126 carries one operation on one fighter, and reading a book teaches him a new art. A
 * Student wraps the fighter for the length of a message: its methods check the request, change the
 * fighter in place and note the same change for the client, so the record and the reply stay in
 * step. Equipping, removing and upgrading an art meet in replaceEffect, which moves its skill slot
 * or its soul force. The collected changes go out as a single reply, followed by the fighter's
 * attributes.
 */
#include "devserver/replies/Skills.h"

#include <algorithm>

#include "config/AcupointConfig.h"
#include "config/CittaIds.h"
#include "config/CittaNewConfig.h"
#include "config/ConfigManager.h"
#include "devserver/Goods.h"
#include "devserver/Party.h"
#include "devserver/messages/Discipline.h"
#include "logic/rules/SkillRules.h"

// The order of skills, mind arts and acupoints. What is refused gets a change without entries.
namespace devserver {
namespace {

using namespace SkillRules;
using Changes = replies::SkillChanges;

const startsWith start("tao", [](Player& player) {
    Fighter& character = player.character();
    character.acupoints = {{1, 3}, {2, 3}, {3, 1}};
    // A pair is a place and the skill in it. The equipped arts in citta must also stand in
    // learncitta; 601 is learned but not equipped.
    character.skills_1 = {{0, 101}, {1, 201}};
    character.citta = {101, 201, 21101};
    character.learncitta = {101, 201, 601, 21101};
    character.soul = 10;
    for (int book : {1202, 21202}) stock(player, book, 1);
});

const startsWith veteran("bai", [](Player& player) {
    Fighter& character = player.character();
    // Acupoints count from 1, so the last one is included.
    for (int acupoint = 1; acupoint <= acupoints; ++acupoint) character.acupoints[acupoint] = fullLevel;
    character.skills_1 = {{0, 109}, {1, 209}};
    character.citta = character.learncitta = {109, 209};
});

// One fighter, and what the client has yet to hear of him.
struct Student {
    Fighter& fighter;
    // Must stay below fighter, as members are initialised in the order of their declaration and
    // this one reads fighter.id.
    Changes changes{fighter.id};

    bool knows(unsigned art) const { return std::ranges::count(fighter.learncitta, art) > 0; }
    bool uses(unsigned art) const { return std::ranges::count(fighter.citta, art) > 0; }
    // Does not look at the balance. raiseAcupoint and upgrade call it only after their refusal
    // check came back empty.
    void spend(int cultivation) { changes.number(Changes::Cultivation, fighter.practiceExp -= cultivation); }

    void raiseAcupoint(int acupoint, int level) {
        // Levels are climbed one at a time: an acupoint at level 3 accepts 4 and ignores 3 or 5.
        // There is no check for numbers below 1 because operate adds 1 to an unsigned half.
        if (acupoint > acupoints || level != acupointLevel(fighter, acupoint) + 1) return;
        if (!acupointRefusal(fighter, acupoint).empty()) return;
        const AcupointInfo stage = acupointStage(acupoint, level);
        spend(stage.exp);
        // The maxima grow at the last level alone; the levels before it just cost cultivation.
        if (level == fullLevel) {
            changes.number(Changes::MostCultivation, fighter.practiceExpMax += stage.maxexp);
            changes.number(Changes::MostSoul, fighter.soulMax += stage.maxsoul);
        }
        changes.acupoint(acupoint, fighter.acupoints[acupoint] = std::uint8_t(level));
    }

    // -- The skill slots, of which an empty one has skill 0

    unsigned skillAt(int place) const {
        const auto found = std::ranges::find(fighter.skills_1, place, &Skill::idx);
        return found == fighter.skills_1.end() ? 0 : found->skillid;
    }
    // Asked for skill 0 it finds the first empty place, on which replaceEffect relies when an art
    // is equipped. With no match it gives -1.
    int placeOf(unsigned skill) const {
        for (int place = 0; place < skillSlots; ++place)
            if (skillAt(place) == skill) return place;
        return -1;
    }
    void setSkill(int place, unsigned skill) {
        // The old entry goes first, so a place never has two. Skill 0 adds nothing, which is how a
        // place becomes empty.
        fighter.skills_1.remove_if([=](const Skill& one) { return one.idx == place; });
        if (skill) fighter.skills_1.push_back({std::uint8_t(place), skill});
        changes.skill(place, skill);
    }

    void moveSkill(unsigned skill, int to) {
        const int from = placeOf(skill);
        // Skill 0 must be turned away here, since placeOf would take it for an empty place and
        // move that.
        if (!skill || from < 0 || from == to || to >= skillSlots) return;
        const unsigned other = skillAt(to);
        // The client drops only one old entry for each new one, so both places are emptied first.
        setSkill(from, 0);
        setSkill(to, 0);
        // With 101 in place 0 and 201 in place 1, moving 101 to 1 ends with 201 in place 0. If the
        // target was empty, other is 0 and the old place stays empty.
        setSkill(to, skill);
        setSkill(from, other);
    }

    // -- Mind arts

    // Hands the slot or the soul force of one art on to another. Either may be 0.
    void replaceEffect(unsigned before, unsigned after) {
        // Art 0 stands for no art and yields 0 without a lookup, here and for the cost.
        auto skill = [](unsigned art) { return art ? unsigned(skillOfCitta(int(art))) : 0; };
        auto cost = [](unsigned art) { return art ? tables().getCittaNewConfig()->getCittaNewInforById(art).cost : 0; };
        // Equipping passes 0 as before, so the new skill takes the first empty place; removing
        // passes 0 as after, which clears the place; an upgrade keeps it. If neither art has a
        // skill, the soul changes by the difference in cost: going from 3 to 5 adds 2.
        if (skill(before) || skill(after))
            setSkill(placeOf(skill(before)), skill(after));
        else
            changes.number(Changes::Soul, fighter.soul += cost(after) - cost(before));
    }

    void equip(unsigned art) {
        if (!knows(art) || uses(art) || !equipRefusal(fighter, int(art)).empty()) return;
        fighter.citta.push_back(art);
        changes.art(Changes::Equipped, Changes::Add, art);
        replaceEffect(0, art);
    }

    void unequip(unsigned art) {
        // remove returns how many entries it dropped, so an art that is not equipped ends here.
        // That lets release call this for any art.
        if (!fighter.citta.remove(art)) return;
        changes.art(Changes::Equipped, Changes::Remove, art);
        replaceEffect(art, 0);
    }

    void upgrade(unsigned art) {
        if (!knows(art) || !upgradeRefusal(fighter, int(art)).empty()) return;
        spend(upgradePrice(int(art)));
        // The next level of an art has the next id. An equipped art has to be replaced in both
        // lists, or knows and uses would speak of different ids.
        if (uses(art)) {
            std::ranges::replace(fighter.citta, art, art + 1);
            changes.art(Changes::Equipped, Changes::Upgrade, art + 1);
            replaceEffect(art, art + 1);
        }
        std::ranges::replace(fighter.learncitta, art, art + 1);
        changes.art(Changes::Learned, Changes::Upgrade, art + 1);
    }

    void release(unsigned art) {
        // Has to come first, or the art would stay equipped without being learned.
        unequip(art);
        if (fighter.learncitta.remove(art)) changes.art(Changes::Learned, Changes::Remove, art);
    }
};

const on operate(126, [](Request& request) {
    enum { Acupoint = 41, Order = 42, Equip = 44, Unequip = 45, Level = 46 };
    Fighter* fighter = findFighter(request.player, request.body.readInt());
    if (!fighter) return request.answer(Changes(request.player.character().id).reply());
    const int operation = request.body.readByte();
    const unsigned value = request.body.readUInt();
    // The last byte may be missing. It then counts as 0, which is the first place for Order and no
    // operation for Level.
    const int argument = request.body.atEnd() ? 0 : request.body.readByte();

    Student student{*fighter};
    const std::uint32_t cultivation = fighter->practiceExp;
    // The upper half is the acupoint counted from 0 and the lower half the level wanted:
    // 0x00020004 asks for acupoint 3 at level 4.
    if (operation == Acupoint) student.raiseAcupoint(int(value >> 16) + 1, int(value & 0xFFFF));
    if (operation == Order) student.moveSkill(value, argument);
    if (operation == Equip) student.equip(value);
    if (operation == Unequip) student.unequip(value);
    if (operation == Level && argument == 1) student.upgrade(value);
    if (operation == Level && argument == 2) student.release(value);
    // Cultivation falls only when an acupoint or an art was paid for, so refused and free
    // operations do not count as study.
    if (fighter->practiceExp < cultivation) exercise(request.player, Exercise::Study);
    request.answer(student.changes.reply());
    tellAttributes(request, *fighter);
});

const onUse reading({1200, 1201, 1202, 1204, 1205, 1207, 21001, 21202}, [](Request& request, const Use& use) {
    // Fighter 0 means the character himself.
    Fighter* fighter = use.fighter ? findFighter(request.player, use.fighter) : &request.player.character();
    const unsigned art = getCittaIDLevel1FromItemID(unsigned(use.item));
    if (!fighter || use.count != 1) return false;
    // Classes are compared rather than ids, because an upgrade changes the id of a learned art and
    // the book would no longer match it.
    if (std::ranges::count(fighter->learncitta, classOf(art), classOf)) return refuse(request, "此心法已经学会");
    fighter->learncitta.push_back(art);
    request.answer(Changes(fighter->id).art(Changes::Learned, Changes::Add, art).reply());
    return true;
});

}  // namespace
}  // namespace devserver
