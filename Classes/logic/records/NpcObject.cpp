/*
 * Builds the panels' view of somebody on the map from the config tables. The type in the city's
 * list decides between the monster and dialog tables, and both rows pass through one shared copy.
 */
#include "logic/records/NpcObject.h"

#include "config/ConfigManager.h"
#include "config/MapObjectConfig.h"
#include "config/MonsterConfig.h"
#include "config/NPCDialogConfig.h"
#include "logic/DataManager.h"
#include "logic/records/Scene.h"

// What the tables of monsters and of people have in common.
template <class Row>
static NpcObject fromRow(std::uint32_t id, const Row& row) {
    // A monster keeps the default espType and title, since only fromCity fills these two.
    return {.Id = id,
            .name = row.name,
            .type = row.type,
            .level = row.level,
            .location = row.footHoldId,
            .headImage = row.headImg,
            .dialog = row.dialog,
            .talkSound = row.talk};
}

NpcObject NpcObject::fromMonster(std::uint32_t id) {
    return fromRow(id, tables().getMonsterConfig()->getMonsterInfo(int(id)));
}

NpcObject NpcObject::fromCity(std::uint32_t id) {
    const auto& npcs = model().getCity().npcs;
    auto npc = npcs.find(id);
    if (npc == npcs.end()) return {};
    using enum MapObjectInfo::Type;
    if (npc->second.type == Monster || npc->second.type == Boss) return fromMonster(id);
    // Listed objects of other types also yield Id 0, so callers can't take that as proof of
    // absence from the list.
    if (npc->second.type != Person) return {};
    const NPCDialogInfo row = tables().getNPCDialogConfig()->GetNPCDialogInfoById(int(id));
    NpcObject person = fromRow(id, row);
    person.espType = row.espType;
    person.title = row.title;
    return person;
}
