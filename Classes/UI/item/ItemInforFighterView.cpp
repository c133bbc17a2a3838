/*
 * Shows a fighter in an information window, either one of the player's own or the one last put
 * into the model for display from chat. build() picks the source by mode, and describe() draws
 * both in the same way from an id, a level, a potential and ready lines. If the source has no such
 * fighter, the window opens with an empty panel.
 */
#include "UI/item/ItemInforFighterView.h"

#include "UI/common/kit/ScreenKit.h"
#include "UI/item/FighterSections.h"
#include "UI/item/ItemPanel.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/FighterConfig.h"
#include "logic/AttributeManager.h"
#include "logic/DataManager.h"
#include "logic/FighterLook.h"
#include "logic/GameLogic.h"
#include "logic/records/Chat.h"
#include "logic/records/Fighter.h"
#include "logic/records/Item.h"

// The attributes come from the model if it has an entry for this fighter, else from a default
// record. The highest aura is calculated from the fighter itself in both cases.
static DetailLines linesOf(Fighter& fighter) {
    const auto sent = model().getFightersAttribute().find(fighter.id);
    return FighterSections::own(fighter, sent != model().getFightersAttribute().end() ? sent->second : AttributeInfo(),
                                AttributeManager::sharedAttributeManager()->caculateFighterAttribute(fighter).max_aura);
}

// The callback does double duty: if it is empty, showsFlaunt is false and the send button is not
// added.
ItemInforFighterView* ItemInforFighterView::create(Node* parent, int fighterId, int mode, Callback flaunt) {
    return make(parent, AboveChat, {.flaunt = flaunt, .showsFlaunt = bool(flaunt)}, &ItemInforFighterView::build,
                fighterId, mode);
}

void ItemInforFighterView::build(int fighterId, int mode) {
    hideFromHasUIObject();  // came with the game
    ItemPanel* panel = addPanel();
    if (fighterId <= 0) return;
    // Here fighterId merely has to be above 0. What is shown comes from the model's record, with
    // its own id, and an id of 0 there means nothing to show.
    if (mode == Flaunted) {
        const ChatFlauntFighter& shown = model().getFlauntFighter();
        if (shown.id) describe(panel, shown.id, shown.level, shown.potential, FighterSections::flaunted(shown));
    } else if (Fighter* own = model().findFighter(fighterId); own && mode == Own) {
        describe(panel, fighterId, own->level, own->potential_1, linesOf(*own));
        if (showsFlaunt()) panel->addSendButton(flaunt("fighterId", fighterId, "散仙信息已经发送至聊天栏"));
    }
}

void ItemInforFighterView::describe(ItemPanel* panel, int fighterId, int level, float potential,
                                    const DetailLines& lines) {
    // From green to yellow. The highest class has the plain plate, not the orange one.
    static constexpr int plates[] = {2, 3, 4, 5, 1};
    // The potential sets both the colour of the name and the plate. Class 0 takes plate 2 and
    // class 4 plate 1; the index is not checked here, so potentialClass() must stay within 0 to 4,
    // and a new class needs a new plate.
    panel->addTitle(tables().getFighterConfig()->getFighterInfo(fighterId).name,
                    ui().getColorByFighterPotential(potential), plates[FighterLook::potentialClass(potential)]);
    panel->addIcon(GameLogic::sharedGameLogic()->getHeadFile(fighterId));
    panel->addHeadLine(ItemPanel::Kind, "超级散仙");
    panel->addHeadLine(ItemPanel::Level, format("等级：%d", level), ink::light);
    panel->addHeadLine(ItemPanel::Career, format("职业：%s", FighterSections::vocation(fighterId)));
    panel->addList(lines, {.height = 190});
}
