/*
 * Fills a record with a person's data, looked up by id in the table. Nothing is kept between
 * calls: the row is searched and its twelve fields are read anew each time, and the caller gets a
 * value of its own.
 */
#include "config/NPCDialogConfig.h"

#include "config/ConfigManager.h"

NPCDialogInfo NPCDialogConfig::GetNPCDialogInfoById(int id) const {
    Row row = file_.find("id", id);
    NPCDialogInfo npc;
    npc.id = row.integer("id");
    npc.name = row.text("name");
    npc.type = row.integer("type");
    npc.level = row.integer("level");
    npc.footHoldId = row.integer("footHoldId");
    npc.espType = row.integer("espType");
    npc.title = row.text("title");
    npc.headImg = row.integer("headImg");
    npc.dialog = row.text("dialog");
    npc.functionId = row.integer("functionId");
    npc.half = row.integer("half");
    npc.talk = row.text("talk");
    return npc;
}

NPCDialogConfig* ConfigManager::getNPCDialogConfig(std::string cacheKey) {
    return cached<NPCDialogConfig>(cacheKey, "getNPCDialogConfig");
}
