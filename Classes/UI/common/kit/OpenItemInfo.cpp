#include "UI/common/kit/OpenItemInfo.h"

#include "config/CittaEffectConfig.h"
#include "config/CittaIds.h"
#include "config/CittaNewConfig.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "core/Openers.h"
#include "logic/records/ItemKinds.h"
#include "logic/records/Player.h"

namespace {

int typeOf(int itemId) {
    return tables().getItemConfig()->getItemInfo(itemId).type;
}

// A book shows what it teaches. Some teach nothing yet.
Node* openBook(Node* parent, int itemId, bool inChat) {
    int cittaId = int(getCittaIDLevel1FromItemID(unsigned(itemId)));
    CittaNewInfor citta = tables().getCittaNewConfig()->getCittaNewInforById(cittaId);
    if (citta.level == -1) return open("ItemInforItemView", parent, itemId, inChat);
    int skill = tables().getCittaEffectConfig()->getCittaEffectInforById(citta.effect).skill;
    if (skill >= 1) return open("ItemInforSkillView", parent, skill, inChat);
    return open("ItemInforCittaView", parent, cittaId, inChat);
}

}  // namespace

Node* openItemInfo(Node* parent, int itemId, ItemInfoRule rule, bool inChat) {
    if (itemId <= 0) return nullptr;
    int type = typeOf(itemId);
    if (rule != ItemInfoRule::Ordinary && type <= 19) return open("ItemInforEquipmentView", parent, itemId, inChat);
    if (rule == ItemInfoRule::EquipmentAndBooks && ItemType::isBook(type)) return openBook(parent, itemId, inChat);
    return open("ItemInforItemView", parent, itemId, inChat);
}

Node* openItemInfo(Node* parent, const Equipment& piece, bool inChat) {
    if (!piece.eqId) return nullptr;
    const int type = typeOf(piece.eqId);
    if (ItemType::isGear(type)) return open("ItemInforEquipmentView", parent, piece, inChat);
    if (ItemType::isTrumpOrArtefact(type)) return open("ItemInforTrumpView", parent, piece, inChat);
    return nullptr;
}
