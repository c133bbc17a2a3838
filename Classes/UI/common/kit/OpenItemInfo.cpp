/*
 * Chooses the information window for an item and opens it through the openers. The item's type in
 * the config table decides: with a bare id the caller's rule narrows the choice, while a piece of
 * equipment needs no rule and is shown with its own data.
 */
#include "UI/common/kit/OpenItemInfo.h"

#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "core/Openers.h"
#include "logic/records/Item.h"
#include "logic/records/ItemKinds.h"
#include "logic/rules/ItemRules.h"

namespace {

int typeOf(int itemId) {
    return tables().getItemConfig()->getItemInfo(itemId).type;
}

// A book shows what it teaches. Some teach nothing yet.
Node* openBook(Node* parent, int itemId, bool inChat) {
    const auto [kind, id] = ItemRules::teaches(itemId);
    if (kind == ItemRules::Teaching::Skill) return openers::itemInforSkillView(parent, id, inChat);
    if (kind == ItemRules::Teaching::Citta) return openers::itemInforCittaView(parent, id, inChat);
    // Falls back to the book's own itemId, since id is meant for the skill or mind art.
    return openers::itemInforItemView(parent, itemId, inChat);
}

}  // namespace

Node* openItemInfo(Node* parent, int itemId, ItemInfoRule rule, bool inChat) {
    // Returns before typeOf, so the item table is not asked for such an id.
    if (itemId <= 0) return nullptr;
    int type = typeOf(itemId);
    if (rule != ItemInfoRule::Ordinary && type <= 19)  // gear, trumps and artefacts
        return openers::itemInforEquipmentViewById(parent, itemId, inChat);
    // Reached by types above 19, or by every type under Ordinary, which then fails this test too.
    if (rule == ItemInfoRule::EquipmentAndBooks && ItemType::isBook(type)) return openBook(parent, itemId, inChat);
    return openers::itemInforItemView(parent, itemId, inChat);
}

Node* openItemInfo(Node* parent, const Equipment& piece, bool inChat) {
    if (!piece.eqId) return nullptr;
    const int type = typeOf(piece.eqId);
    if (ItemType::isGear(type)) return openers::itemInforEquipmentView(parent, piece, inChat);
    if (ItemType::isTrumpOrArtefact(type)) return openers::itemInforTrumpView(parent, piece, inChat);
    return nullptr;
}
