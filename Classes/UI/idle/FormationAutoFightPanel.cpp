/*
 * Feeds AutoRunPanel with what is particular to an automatic run through a formation map. The
 * panel keeps no state of its own: the overrides go through run() to the model's record, and map()
 * finds the formation by the fID in it. What the window shows therefore follows that record at the
 * moment of asking.
 */
#include "UI/idle/FormationAutoFightPanel.h"

#include "UI/common/base/Palette.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/StrokeLabel.h"
#include "config/ConfigManager.h"
#include "config/FormMapConfig.h"
#include "config/MonsterConfig.h"
#include "logic/DataManager.h"
#include "logic/records/Idle.h"

// Gives the record itself, so the pointer to FightDrops in report() leads into the model and not
// into a copy.
static FormationAutoFightInfo& run() {
    return model().getFormationAutoFightInfo();
}

static FormMapInfo map() {
    return tables().getFormMapConfig()->GetFormMapInfById(run().fID);
}

FormationAutoFightPanel* FormationAutoFightPanel::create(Node* parent, int mode) {
    static constexpr Texts texts{"确定停止自动战斗?", "恭喜!  %s 阵图通关!", "您的元宝礼券已消耗完, 自动阵图提前结束!"};
    auto* panel = autoreleased(new FormationAutoFightPanel(parent, AutoRun::Formation, texts));
    // Nothing has to be set before init(), but the record must already hold the right fID, as
    // mapName() and opponent() depend on it.
    panel->init(mode);
    return panel;
}

AutoRunPanel::Report FormationAutoFightPanel::report() const {
    return {.type = run().type,
            .mapId = run().fID,
            .itemCount = run().itemCount,
            .fundsGone = run().flag == 1,
            .drops = &run().FightDrops};
}

AutoRunPanel::Opponent FormationAutoFightPanel::opponent() const {
    const FormMapInfo formation = map();
    const auto flag = formation.flags.find(run().flagID);
    // An unknown flagID gives the defaults of Opponent: no name, no place and head 5000.
    if (flag == formation.flags.end()) return {};
    const MonsterInfo monster = tables().getMonsterConfig()->getMonsterInfo(flag->second.npcID);
    return {.name = monster.name, .head = monster.headImg};
}

std::string FormationAutoFightPanel::mapName() const {
    return map().name;
}

void FormationAutoFightPanel::showCount(Node* frame, int count) const {
    StrokeLabel* label = ui().createStrokeLabel(count, 64, 10, 10, Align::Right, palette::green);
    // Anchored at its right edge, the label ends at the same place on the frame however wide it
    // is.
    label->setAnchor({1, 0.5f});
    put(frame, label, {90, 15});
}
