/*
 * Applies a list of changes to one fighter in the model and then sends the events. Each change is
 * a code and a value whose length depends on that code, so the readers must consume exactly what
 * was sent or the next code is read from the wrong place. Events and the level text wait until the
 * list is done, so that listeners find the fighter with the changes applied.
 */
#include <algorithm>

#include "base/Log.h"
#include "core/Pair.h"
#include "logic/FighterLook.h"
#include "logic/records/Fighter.h"
#include "logic/records/Item.h"
#include "logic/records/ItemKinds.h"
#include "logic/records/Skill.h"
#include "logic/rules/FighterRules.h"
#include "messages/EquipmentWire.h"
#include "messages/ParserSupport.h"

namespace {

Equipment readWorn(IPacket& body) {
    Equipment piece;
    piece.itemId = body.readUInt();
    // Id 0 is an empty slot: no further data follows, and the blank piece overwrites what was
    // worn.
    if (piece.itemId == 0) return piece;
    piece.binding = body.readByte();
    EquipmentWire::readHead(body, piece);
    EquipmentWire::readGrowth(body, piece, EquipmentWire::Souls::Sent);
    // NewPackInfoMsg asks for this mark, so a piece that moves from the fighter to the bag does
    // not fly in as if newly gained.
    model().addExistingItem(int(piece.itemId), piece.eqId);
    return piece;
}

// The next level of an art has the next id.
void changeArt(std::list<std::uint32_t>& arts, int flag, std::uint32_t art) {
    enum { Add = 1, Remove = 2, Upgrade = 3 };
    if (flag == Add) arts.push_back(art);
    // An upgrade names the new id, so the old one is looked up: for art 105 the list is searched
    // for 104, which then becomes 105 in its old position. If it is not found, nothing changes.
    const auto old = std::find(arts.begin(), arts.end(), flag == Upgrade ? art - 1 : art);
    if (old == arts.end()) return;
    if (flag == Remove) arts.erase(old);
    if (flag == Upgrade) *old = art;
}

void equipSkill(std::list<Skill>& skills, std::uint8_t place, std::uint32_t id) {
    const auto old =
        std::find_if(skills.begin(), skills.end(), [&](const Skill& s) { return s.idx == place || s.skillid == id; });
    if (old != skills.end()) skills.erase(old);
    // Id 0 takes a skill away without putting another in its place.
    if (id) skills.push_back({place, id});
}

// Reads one change into the fighter. False for an unknown code: how long its value is nobody knows.
bool readChange(IPacket& body, int code, Fighter& fighter, Pair& event) {
    // Worn slots are numbered from 1, so 0 means that the code is not for equipment and the search
    // goes on below.
    if (const int slot = WornSlot::ofCode(code)) {
        fighter.equipments[slot] = readWorn(body);
        return true;
    }
    if (code >= 16 && code <= 29) {
        // Code 16 is pill 1 and code 29 is pill 14.
        fighter.pills[code - 15] = std::uint16_t(body.readUInt());
        return true;
    }
    switch (code) {
        case 1:
            fighter.hp = body.readUInt();
            break;
        case 2:
            // The level is sent with four bytes though the field keeps one. Reading a single byte
            // here would leave three behind and shift the codes that follow.
            fighter.level = std::uint8_t(body.readUInt());
            break;
        case 3:
            fighter.exp = body.readUInt64();
            break;
        case 4:
            // Sent in hundredths: 1234 becomes 12.34.
            fighter.potential_1 = float(body.readUInt()) / 100;
            break;
        case 5:
            fighter.potential_2 = float(body.readUInt()) / 100;
            break;
        case 6:
            fighter.practiceExp = body.readUInt();
            break;
        case 7:
            fighter.practiceExpMax = body.readUInt();
            break;
        case 8:
            fighter.soul = std::uint16_t(body.readUInt());
            break;
        case 9:
            fighter.soulMax = std::uint16_t(body.readUInt());
            break;
        case 13:  // the talents
            fighter.type1 = body.readByte();
            fighter.value1 = body.readUInt16();
            fighter.type2 = body.readByte();
            fighter.value2 = body.readUInt16();
            fighter.type3 = body.readByte();
            fighter.value3 = body.readUInt16();
            break;
        case 41: {
            // The wire counts the points from 0, the fighter from 1.
            const int place = body.readByte() + 1;
            fighter.acupoints[place] = body.readByte();
            event.set("field", code);
            break;
        }
        case 42: {
            // Read in a statement of its own, because C++ does not fix the order in which the
            // arguments of one call are evaluated.
            const std::uint8_t place = body.readByte();
            equipSkill(fighter.skills_1, place, body.readUInt());
            break;
        }
        case 44:
        case 45: {
            const int flag = body.readByte();
            const std::uint32_t art = body.readUInt();
            changeArt(code == 44 ? fighter.citta : fighter.learncitta, flag, art);
            event.set("field", code);
            event.set("flag", flag);
            event.set("cittaId", int(art));
            break;
        }
        case 49: {  // the peerless skill, which mode 2 takes away
            const int mode = body.readByte();
            const std::uint32_t skill = body.readUInt();
            // The id is read in mode 2 as well, to keep the body in step, and then dropped.
            fighter.skillID = mode == 2 ? 0 : skill;
            break;
        }
        case 144:
            fighter.hunHaiLevel = std::uint8_t(body.readUInt());
            break;
        default:
            logLine("Fighter change %d is unknown", code);
            return false;
    }
    return true;
}

}  // namespace

// What changed of one fighter: a list of codes, each with its value.
class NewChangeEQMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        const std::uint32_t id = body->readUInt();
        // The id has 32 bits here, but fighters are looked up by 16. An unknown fighter ends the
        // message without an event.
        Fighter* fighter = model().findFighter(std::uint16_t(id));
        if (!fighter) return;

        Pair event;
        bool levelChanged = false, equipmentChanged = false;
        for (int left = body->readByte(); left > 0 && !body->atEnd(); --left) {
            const int code = body->readByte();
            // After an unknown code the rest cannot be read. What was applied before it stays and
            // is still announced.
            if (!readChange(*body, code, *fighter, event)) break;
            levelChanged |= code == 2;
            equipmentChanged |= WornSlot::ofCode(code) != 0;
        }
        std::string news;
        // Made before any listener runs, so the text shows the level that this message brought.
        if (levelChanged) news = format("%s升到了%d级", FighterLook::fighterName(int(id)).c_str(), int(fighter->level));

        announce(EventType_ChangeEquipment, event);
        if (levelChanged) {
            // The level event is for characters alone, while the text appears for other fighters
            // too.
            if (FighterRules::isCharacter(id)) announce(EventType_Levelup);
            showText(news);
        }
        if (equipmentChanged) announce(EventType_EquipSound);
    }
};
// The same under a newer number.
class NewNewChangeEQMsg : public NewChangeEQMsg {};

static const ParserEntry<NewChangeEQMsg> entry(Route::Extend, 208);
static const ParserEntry<NewNewChangeEQMsg> newEntry(Route::Extend, 211);
