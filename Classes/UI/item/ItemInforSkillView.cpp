/*
 * Shows a skill with its layers and rune. The factories pack their arguments into a Subject and
 * leave the rest to build, which first works out three things from the id: the mind art, the book
 * and the skill at the wanted layer. The book gives the title and colour, the skill its buffs and
 * layers, and the mind art the value for the buttons.
 */
#include "UI/item/ItemInforSkillView.h"

#include <algorithm>

#include "UI/item/ItemPanel.h"
#include "UI/item/ItemTexts.h"
#include "UI/item/SkillSections.h"
#include "config/CittaNewConfig.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "config/ItemPropConfig.h"
#include "core/Openers.h"
#include "logic/rules/SkillRules.h"

namespace {

using Window = ItemInforSkillView;

// One less than the top layer, since a skill on its first layer has only that many above it.
constexpr int upgradeStep = 2308, mostExtraLayers = SkillRules::topLayer - 1;

const Fill opener(openers::itemInforSkillView, [](Node* parent, int skillId, bool inChat) -> Node* {
    return inChat ? Window::createWithLayoutTypeInChat(parent, skillId) : Window::createWithLayoutType(parent, skillId);
});

}  // namespace

Window* Window::create(Node* parent, int id, int kind, int fighterId, const ItemActions& actions, int runeTier,
                       int extraLayers) {
    // A rune skill gets View and so no buttons; the other kinds get those of the skill page.
    return make(parent, BelowChat, actions, &Window::build, Subject{id, kind, fighterId, runeTier, extraLayers},
                kind == RuneSkillId ? View : OnSkillPage);
}

Window* Window::createWithPackItemPage(Node* parent, int skillId, const ItemActions& actions) {
    return make(parent, BelowChat, actions, &Window::build, Subject{skillId}, InBag);
}

Window* Window::createWithPackItemPageLua(Node* parent, int skillId) {
    return createWithPackItemPage(parent, skillId);
}

Window* Window::createWithLayoutType(Node* parent, int skillId, int layout, const ItemActions& actions) {
    return make(parent, AboveChat, actions, &Window::build, Subject{skillId}, layout);
}

Window* Window::createWithLayoutTypeInChat(Node* parent, int skillId, int layout, const ItemActions& actions) {
    return createWithLayoutType(parent, skillId, layout, actions);
}

void Window::build(const Subject& subject, int layout) {
    if (subject.id < 1) return void(addPanel());
    const bool byBook = subject.kind == BookId;
    // That the window also takes a book's id, and layers to add to the skill's, came with the game: no screen gives
    // either. The mind art and the rune are looked up as if the id were always a skill's.
    const CittaNewInfor citta =
        tables().getCittaNewConfig()->getCittaNewInforById(SkillRules::cittaOfSkill(subject.id));
    // A skill's book is found through its mind art, so citta has to be known first.
    const ItemInfo book = byBook ? tables().getItemConfig()->getItemInfo(subject.id) : bookOf(citta.id);
    // The layers of a skill have consecutive ids: 5001 with 3 extra layers becomes 5004. A larger
    // count is cut to mostExtraLayers.
    const int skillId = (byBook ? tables().getItemPropConfig()->getItemPropInfo(book.propId).SKILL : subject.id) +
                        std::min(subject.extraLayers, mostExtraLayers);

    ItemPanel* panel = addPanel(SkillSections::buffs(skillId));
    panel->addTitle(book);
    addHeadBlock(panel, book, SkillRules::SkillArt, byBook ? nullptr : &citta);
    guide({upgradeStep}, addOperations(panel, layout, SkillRules::SkillArt, citta.id, subject.fighterId),
          handBack(&ItemActions::secondButton, "cittaId", citta.id));

    DetailLines lines = SkillSections::layers(skillId, ItemTexts::colourOf(book));
    // Taken from the id as given, without the extra layers.
    const int skillClass = SkillRules::classOf(subject.id);
    for (DetailLine line : SkillSections::rune(skillClass, subject.fighterId, subject.runeTier, ink::orange)) {
        // line is a copy, so its gap can be changed here; the rune then follows the layers
        // closely.
        line.gapAbove = 0;
        lines.push_back(line);
    }
    panel->addList(lines, {.leastContent = 218});
}
