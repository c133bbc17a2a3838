/*
 * Feeds AutoRunPanel with what is particular to an automatic dungeon run. The dungeon's id is
 * fixed in create(), while report() and opponent() read the model's CopyAutoFightInfo anew at each
 * call, so they follow the run without being told of changes. Ids from that record are turned into
 * floors, people and texts through the config tables. When the window closes, onLeave() may open a
 * script page again.
 */
#include "UI/idle/CopyAutoFightPanel.h"

#include "UI/common/kit/ScreenKit.h"
#include "UI/common/script/LuaPageDlg.h"
#include "config/ConfigManager.h"
#include "config/CopyConfig.h"
#include "config/CopyLangConfig.h"
#include "config/LuaPageConfig.h"
#include "config/MonsterConfig.h"
#include "core/Pair.h"
#include "logic/DataManager.h"
#include "logic/records/Copy.h"
#include "logic/records/Idle.h"
#include "scene/Layer.h"

namespace {

// Id 0 stands for no text and gives "" without a lookup, so a floor whose name is 0 leaves the
// opponent's place empty.
std::string textOf(int id) {
    return id ? tables().getCopyLangConfig()->GetCopyLangInfoById(id).txt : "";
}

// The entry of that key, or the last one; empty in an empty list.
template <class Value>
Value entryOrLast(const std::map<int, Value>& entries, int key) {
    // With the keys 1, 2 and 3, key 2 gives its own entry, while 7 or -1 gives that of 3, the
    // highest key.
    const auto found = entries.find(key);
    if (found != entries.end()) return found->second;
    return entries.empty() ? Value() : entries.rbegin()->second;
}

}  // namespace

CopyAutoFightPanel* CopyAutoFightPanel::create(Node* parent, int mode) {
    static constexpr Texts texts{"确定停止副本自动战斗?", "恭喜!  %s 副本通关!",
                                 "您的元宝礼券已消耗完, 自动副本提前结束!"};
    auto* panel = autoreleased(new CopyAutoFightPanel(parent, AutoRun::Dungeon, texts));
    // This must come before init(), because opponent() and mapName() look the dungeon up by
    // copyId_. A new run takes the dungeon the player is in; one that goes on takes the id in its
    // own record.
    panel->copyId_ = mode == NewRun ? model().getCurrentCopyInfo().copyId : model().getCopyAutoFightInfo().copyID;
    panel->init(mode);
    return panel;
}

AutoRunPanel::Report CopyAutoFightPanel::report() const {
    // Not const, since the report carries a pointer to the model's own drops and not a copy of
    // them.
    CopyAutoFightInfo& info = model().getCopyAutoFightInfo();
    return {.type = info.type,
            .mapId = info.copyID,
            .itemCount = info.itemCount,
            .fundsGone = info.flag == 1,
            .drops = &info.FightDrops};
}

AutoRunPanel::Opponent CopyAutoFightPanel::opponent() const {
    const CopyAutoFightInfo& info = model().getCopyAutoFightInfo();
    const auto floors = tables().getCopyConfig()->GetCopyInfoById(copyId_).floors;
    const FloorInfo floor = entryOrLast(floors, info.floorID);
    // For an unknown floor stands the last opponent of the last one.
    NpcItemInfo npc;
    // With floors 1 to 3 and floorID 9, floor is already floor 3, and the key -1 picks its last
    // opponent. On a known floor an unknown npcID leaves npc as constructed, so nobody else is
    // shown in its place.
    if (!floors.count(info.floorID))
        npc = entryOrLast(floor.npcs, -1);
    else if (auto found = floor.npcs.find(info.npcID); found != floor.npcs.end())
        npc = found->second;
    // This text is also the key into the monster table, so both tables must spell a name alike for
    // its head to be found.
    const std::string name = textOf(npc.name);
    // The dungeon knows its people by name only.
    return {name, tables().getMonsterConfig()->getMonsterInfo(name).headImg, textOf(floor.name)};
}

std::string CopyAutoFightPanel::mapName() const {
    return textOf(tables().getCopyConfig()->GetCopyInfoById(copyId_).name);
}

void CopyAutoFightPanel::showCount(Node* frame, int count) const {
    put(frame, ui().getImageNum(count, /*digits*/ 3, /*enhance*/ false), {40, 15});
}

// Back to the script page that sent the player into the dungeon.
void CopyAutoFightPanel::onLeave() {
    constexpr int comesAfterRun = 2;
    Pair* page = model().getActPair();
    if (page->getInt("result") != comesAfterRun) return;
    const int id = page->getInt("luaID");
    if (!model().getLuaPageTabs().count(id)) return;
    if (Node* scene = getParent()) LuaPageDlg::create(scene, id, page->getInt("tabID"));
    // Clears the mark, so the page comes back once: a further call would stop at the first check.
    page->set("result", 0);
}
