/*
 * Turns the bytes of a battle record into a Battle as seen from the player's side. The readers
 * take the fields strictly in the order of the record, all moving the one position of the packet,
 * so a field left out or read at the wrong width spoils everything behind it. summarize then
 * replays the actions to find the hit points of both sides after each step, and switchAB exchanges
 * the sides, finished totals included, when the player is on side B.
 */
#include "logic/BattleDataParser.h"

#include <map>
#include <utility>

#include "core/Account.h"
#include "core/Packet.h"
#include "logic/DataManager.h"
#include "logic/ModelSlots.h"
#include "logic/ServerName.h"
#include "logic/records/Battle.h"
#include "logic/records/Player.h"

namespace {

// Positions from here on are slots of the side that acts.
constexpr int ownSide = 25;

void readTeam(IPacket& body, std::list<PreTeam>& team) {
    readList(body, body.readByte(), [&](IPacket& in) {
        PreTeam line;
        line.charName = in.readString();
        line.level = in.readByte();
        line.portrait = in.readUInt16();
        team.push_back(std::move(line));
    });
}

// Fighters are kept by slot, so a later entry for the same slot replaces the earlier one.
void readFighters(IPacket& body, int count, std::map<std::uint8_t, Attacker>& side) {
    readList(body, unsigned(count), [&](IPacket& in) {
        Attacker fighter;
        fighter.pos = in.readByte();
        if (fighter.pos == 0) {  // an entry with hit points only
            fighter.type = in.readByte();
            fighter.wpos = in.readByte();
            fighter.whp = in.readUInt16();
            side[fighter.wpos] = fighter;
            return;
        }
        fighter.name = in.readString();
        // Two values share this byte: 0x21 is career 2 and sex 1.
        const std::uint8_t careerAndSex = in.readByte();
        fighter.career = careerAndSex >> 4;
        fighter.sex = careerAndSex & 0xF;
        fighter.level = in.readByte();
        fighter.portrait = in.readUInt16();
        fighter.buff = in.readByte();
        fighter.color = in.readByte();
        fighter.curHP = in.readUInt();
        fighter.maxHP = in.readUInt();
        fighter.aura = in.readByte();
        fighter.maxAura = in.readByte();
        // The order of these members is the order of the values in the record, not that of the
        // struct.
        for (std::uint32_t Attacker::*value : {&Attacker::atk, &Attacker::magatk, &Attacker::def, &Attacker::magdef})
            fighter.*value = in.readUInt();
        for (std::uint16_t Attacker::*value :
             {&Attacker::action, &Attacker::hitrate, &Attacker::evade, &Attacker::critical, &Attacker::pierce,
              &Attacker::counter, &Attacker::tough, &Attacker::criticaldmg, &Attacker::crtdmg})
            fighter.*value = in.readUInt16();
        // Four bytes are read though only sixteen bits are kept; otherwise the skills behind would
        // start two bytes too early.
        fighter.peerless = std::uint16_t(in.readUInt());
        readList(in, in.readByte(), [&](IPacket& skill) {
            const std::uint8_t index = skill.readByte();
            fighter.skills_1.push_back({index, skill.readUInt()});
        });
        // These two lists carry no index in the record, so theirs is 0.
        for (auto* skills : {&fighter.skills_2, &fighter.skills_3})
            readList(in, in.readByte(), [&](IPacket& skill) { skills->push_back({0, skill.readUInt()}); });
        // Full entries count positions from 1 and slots count from 0: position 5 goes to slot 4.
        // Position 0 is thus free to mark the short entries above, which name their slot directly.
        side[std::uint8_t(fighter.pos - 1)] = fighter;
    });
}

Effect readEffect(IPacket& in) {
    Effect effect;
    effect.charId = in.readByte();
    const std::uint8_t group = in.readByte();
    effect.effectType2 = in.readByte();
    effect.damage = in.readUInt();
    effect.hpLeft = in.readUInt();
    effect.effectType1 = in.readUInt();
    // Healing over time has two more values.
    if (group == 8) {
        effect.rhp = in.readUInt();
        effect.rhpLeft = in.readUInt();
    }
    // The top bit announces two more values, those of the blow struck back. They are in the record
    // only then.
    if (effect.effectType2 & 0x80) {
        effect.counterDamage = in.readUInt();
        effect.counterhpLeft = in.readUInt();
    }
    return effect;
}

Action readAction(IPacket& in) {
    Action action;
    action.side = in.readByte();
    action.actionType = in.readByte();
    action.extra = in.readUInt();
    action.actionResult = in.readByte();
    action.attackPoint = in.readByte();
    readList(in, in.readByte(), [&](IPacket& entry) {
        const std::uint8_t who = entry.readByte();
        action.attacks.push_back({who, entry.readByte()});
    });
    // The counts of effects and statuses take four bytes, that of the attacks above only one.
    readList(in, in.readUInt(), [&](IPacket& entry) { action.effects.push_back(readEffect(entry)); });
    readList(in, in.readUInt(), [&](IPacket& entry) {
        Status status;
        status.charId = entry.readByte();
        status.skillId = entry.readUInt();
        status.type = entry.readByte();
        status.newValue = entry.readUInt();
        action.statuss.push_back(status);
    });
    return action;
}

// Hit points of one side by slot.
struct HitPoints {
    explicit HitPoints(const std::map<std::uint8_t, Attacker>& side) {
        for (const auto& [slot, fighter] : side) bySlot[slot] = fighter.curHP;
    }
    void set(int slot, std::uint32_t left) {
        // A slot without a fighter is passed over, not added, since a new entry would count in the
        // sum.
        if (const auto found = bySlot.find(slot); found != bySlot.end()) found->second = left;
    }
    std::uint32_t sum() const {
        std::uint32_t total = 0;
        for (const auto& [slot, left] : bySlot) total += left;
        return total;
    }
    std::map<int, std::uint32_t> bySlot;
};

// Effects tell the hit points left, not only the loss, so they are set rather than subtracted, and
// the change of a side is its sum after the action less the sum before. If side B stands at 800
// and its only fighter is left with 650, def_hp_left is 650 and def_hp_delta is -150.
void summarize(Battle& battle) {
    HitPoints a(battle.attNpcData), b(battle.defNpcData);
    for (auto& [step, action] : battle.actions) {
        const std::uint32_t oldA = a.sum(), oldB = b.sum();
        HitPoints& acting = action.side == 0 ? a : b;
        HitPoints& other = action.side == 0 ? b : a;
        for (const Effect& effect : action.effects) {
            // From 25 on the slot belongs to the acting side: 3 is slot 3 of the other side, 28 is
            // slot 3 of the acting one.
            if (effect.charId < ownSide)
                other.set(effect.charId, effect.hpLeft);
            else
                acting.set(effect.charId - ownSide, effect.hpLeft);
        }
        // Only the first target with a second effect strikes back, at the slot opposite its own.
        for (const Effect& effect : action.effects) {
            if (!effect.effectType2) continue;
            // The search ends with this effect even when it did no counter damage.
            if (effect.counterDamage) acting.set(effect.charId, effect.counterhpLeft);
            break;
        }
        action.brief.att_hp_left = std::int32_t(a.sum());
        action.brief.def_hp_left = std::int32_t(b.sum());
        // The unsigned difference wraps around on a loss, and the cast makes it negative again.
        action.brief.att_hp_delta = std::int32_t(a.sum() - oldA);
        action.brief.def_hp_delta = std::int32_t(b.sum() - oldB);
    }
}

bool isPlayerOnSideB(const Battle& battle) {
    // Fighters in a record bear names with their server, such as Ann.S12, so the player's name is
    // put into the same form.
    const std::string player = model().getUser().name + ".S" + std::to_string(model().getLoginVars().sid);
    for (const auto& [slot, fighter] : battle.defNpcData) {
        if (fighter.name == player) return true;
        // The first one who fights for somebody tells whose side this is.
        const ServerName::BattleName name = ServerName::splitBattleName(fighter.name, /*cutOwnServer*/ false);
        if (name.inParts) return name.owner == player;
    }
    return false;
}

}  // namespace

// The answer to an attack tells reportType and result, also when the battle itself comes in a later message. Scripts
// may read nextId, the report of the battle's next part, until a record brings a new one, and data is theirs.
void Battle::resetForMessage() {
    // Starting from a fresh Battle clears every field that is not carried over here, including
    // fields added to the struct later.
    Battle fresh;
    fresh.reportType = reportType;
    fresh.nextId = nextId;
    fresh.result = result;
    fresh.data = std::move(data);
    *this = std::move(fresh);
}

bool BattleDataParser::parseBattleData(IPacket* body, Battle& battle) {
    IPacket& in = *body;
    // What lies before this position belongs to the message around the record and must not get
    // into the stored copy.
    const int start = in.getPosition();
    battle.nextId = in.readUInt();
    battle.backgroundID = in.readByte();
    battle.formationA = in.readUInt16();
    battle.formationB = in.readUInt16();
    battle.levelA = in.readByte();
    battle.levelB = in.readByte();
    battle.PortraitA = in.readUInt16();
    battle.PortraitB = in.readUInt16();
    battle.playerNameA = in.readString();
    battle.playerNameB = in.readString();
    readTeam(in, battle.preteamA);
    readTeam(in, battle.preteamB);
    // The upper three bits mean nothing.
    const int countA = in.readByte() & 0x1F, countB = in.readByte() & 0x1F;
    readFighters(in, countA, battle.attNpcData);
    readFighters(in, countB, battle.defNpcData);
    std::uint32_t step = 0;
    // Steps count from 1 in the order of the record.
    readList(in, in.readUInt(), [&](IPacket& entry) { battle.actions[++step] = readAction(entry); });
    // A read behind the end leaves the position there, so wherever the record was cut, its last three bytes are
    // missing.
    if (in.getLength() - in.getPosition() < 3) {
        // Drops the half-read battle. nextId survives this with the value just read, not the one
        // from before.
        battle.resetForMessage();
        return false;
    }
    battle.finalResult = in.readByte();
    battle.skip = in.readByte();
    battle.battleType = in.readByte();

    // The copy comes from the buffer, not from the Battle, so it keeps the sides as they were
    // sent, and a stored report can be parsed again in the same way.
    if (battle.reportId) slots::addBattleData(battle.reportId, in.getBuffer().substr(std::size_t(start)));
    summarize(battle);
    switchAB(battle);
    return true;
}

// Everything that belongs to one side has to change places here together. A new field kept per
// side needs its own swap, or it would show the opponent's value.
void BattleDataParser::switchAB(Battle& battle) {
    if (!isPlayerOnSideB(battle)) return;
    std::swap(battle.formationA, battle.formationB);
    std::swap(battle.levelA, battle.levelB);
    std::swap(battle.PortraitA, battle.PortraitB);
    std::swap(battle.playerNameA, battle.playerNameB);
    std::swap(battle.preteamA, battle.preteamB);
    std::swap(battle.attNpcData, battle.defNpcData);
    for (auto& [step, action] : battle.actions) {
        std::swap(action.brief.att_hp_delta, action.brief.def_hp_delta);
        std::swap(action.brief.att_hp_left, action.brief.def_hp_left);
        // Side 0 becomes 1, and any other value becomes 0, to fit the exchanged fighters.
        action.side = action.side == 0;
    }
    battle.finalResult = battle.finalResult == 1 ? 2 : 1;
}
