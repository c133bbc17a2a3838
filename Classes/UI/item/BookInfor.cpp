/*
 * Holds the pieces that windows about skills and mind arts have in common: finding the book, its
 * head lines and the row of buttons. The buttons don't act themselves but hand a key and a value
 * back through ItemActions.
 */
#include "UI/item/BookInfor.h"

#include "UI/item/ItemPanel.h"
#include "UI/item/ItemTexts.h"
#include "base/Log.h"
#include "config/CittaIds.h"
#include "config/CittaNewConfig.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "logic/GameLogic.h"

ItemInfo BookInfor::bookOf(int cittaId) {
    // Mind arts and their books have separate ids, so the item table can't be asked with a cittaId
    // directly.
    return tables().getItemConfig()->getItemInfo(int(getItemIDFromCittaID(unsigned(cittaId))));
}

void BookInfor::addHeadBlock(ItemPanel* panel, const ItemInfo& book, CittaKind kind, const CittaNewInfor* citta) {
    panel->addIcon(GameLogic::sharedGameLogic()->getItemFile(book.id));
    panel->addHeadLine(ItemPanel::Kind, kind == SkillRules::SkillArt ? "技能心法" : "增益心法");
    if (citta) panel->addHeadLine(ItemPanel::Level, format("消耗元神力：%d", citta->cost));
    panel->addHeadLine(ItemPanel::Career, ItemTexts::career(book.career));
}

Node* BookInfor::addOperations(ItemPanel* panel, int layout, CittaKind kind, int cittaId, int fighterId) {
    if (layout == InBag) {
        const int bookId = int(getItemIDFromCittaID(unsigned(cittaId)));
        addRowWithFlaunt(panel, bagRow("学习"), handBack(&ItemActions::flaunt, "itemId", bookId));
    }
    // A bag row ends here too, so callers must expect null for every layout but OnSkillPage.
    if (layout != OnSkillPage) return nullptr;
    const auto buttons = panel->addRow({{"更换心法", handBack(&ItemActions::firstButton, "cittaType", kind)},
                                        {"升级心法", handBack(&ItemActions::secondButton, "cittaId", cittaId),
                                         SkillRules::canRaiseCitta(cittaId, fighterId)}});
    // Relies on "升级心法" being the last in the row; a new button has to go before it.
    return buttons.back();
}
