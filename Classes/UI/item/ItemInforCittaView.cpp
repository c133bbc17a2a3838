/*
 * Builds the window of a mind art from its record, its effect and the book that belongs to it. The
 * creators differ in the layout of buttons, the place below or above the chat, and the fighter;
 * they all end in make(), which calls build() once. The opener at the top lets other code reach
 * the two layout creators without naming this class.
 */
#include "UI/item/ItemInforCittaView.h"

#include "UI/item/ItemPanel.h"
#include "UI/item/SkillSections.h"
#include "base/Log.h"
#include "config/CittaEffectConfig.h"
#include "config/CittaNewConfig.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "core/Openers.h"

namespace {

using Window = ItemInforCittaView;

const Fill opener(openers::itemInforCittaView, [](Node* parent, int cittaId, bool inChat) -> Node* {
    return inChat ? Window::createWithLayoutTypeInChat(parent, cittaId) : Window::createWithLayoutType(parent, cittaId);
});

}  // namespace

Window* Window::create(Node* parent, int cittaId, int fighterId, const ItemActions& actions) {
    return make(parent, BelowChat, actions, &Window::build, cittaId, OnSkillPage, fighterId);
}

Window* Window::createWithPackItemPage(Node* parent, int cittaId, const ItemActions& actions) {
    return createWithLayoutType(parent, cittaId, InBag, actions);
}

// Passes no actions, so the buttons of the bag just close the window.
Window* Window::createWithPackItemPageLua(Node* parent, int cittaId) {
    return createWithPackItemPage(parent, cittaId);
}

Window* Window::createWithLayoutType(Node* parent, int cittaId, int layout, const ItemActions& actions) {
    return make(parent, BelowChat, actions, &Window::build, cittaId, layout, 0);
}

Window* Window::createWithLayoutTypeInChat(Node* parent, int cittaId, int layout, const ItemActions& actions) {
    return make(parent, AboveChat, actions, &Window::build, cittaId, layout, 0);
}

void Window::build(int cittaId, int layout, int fighterId) {
    ItemPanel* panel = addPanel();
    // Checked after the panel is there, so an id below 1 still gives a window that can be closed,
    // but an empty one.
    if (cittaId < 1) return;
    const CittaNewInfor citta = tables().getCittaNewConfig()->getCittaNewInforById(cittaId);
    const ItemInfo book = bookOf(cittaId);
    panel->addTitle(book);
    addHeadBlock(panel, book, SkillRules::GainArt, &citta);
    addOperations(panel, layout, SkillRules::GainArt, cittaId, fighterId);

    DetailLines lines = SkillSections::gains(tables().getCittaEffectConfig()->getCittaEffectInforById(citta.effect));
    // Added after the gains, so the cost is the last line and the list has a line even if the
    // effect gives none.
    lines.push_back({format("消耗元神力:%d", citta.cost)});
    panel->addList(lines);
}
