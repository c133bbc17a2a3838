/*
 * Finds the type of an item in the item table and opens the window that suits it. An item id leads
 * to a window about that kind of item, while a running number is first turned into an item id
 * through GameLogic and then opens the window of that very piece. The methods are static and the
 * shared object holds no data.
 */
#include "UI/item/TipsAdapter.h"

#include "UI/common/kit/OpenItemInfo.h"
#include "UI/item/ItemInforCittaView.h"
#include "UI/item/ItemInforEquipmentView.h"
#include "UI/item/ItemInforItemView.h"
#include "UI/item/ItemInforSkillView.h"
#include "UI/item/ItemInforTrumpView.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "logic/GameLogic.h"
#include "logic/records/ItemKinds.h"
#include "logic/rules/ItemRules.h"

// Ids below 1 are not looked up and count as type 0.
static int typeOf(int itemId) {
    return itemId > 0 ? tables().getItemConfig()->getItemInfo(itemId).type : 0;
}

// A book opens the window of the skill or mind art it teaches, under that one's id. If it teaches
// neither, it is shown as an ordinary item under its own id.
static Node* showBook(Node* parent, int itemId) {
    const auto [kind, id] = ItemRules::teaches(itemId);
    if (kind == ItemRules::Teaching::Skill) return ItemInforSkillView::createWithPackItemPage(parent, id);
    if (kind == ItemRules::Teaching::Citta) return ItemInforCittaView::createWithPackItemPage(parent, id);
    return ItemInforItemView::createWithPackItemPage(parent, itemId);
}

TipsAdapter* TipsAdapter::sharedTipsAdapter() {
    static TipsAdapter one;
    return &one;
}

Node* TipsAdapter::showItemInfoWithItemId(Node* parent, int itemId) {
    const int type = typeOf(itemId);
    if (ItemType::isGear(type)) return ItemInforEquipmentView::createWithEqId(parent, itemId);
    if (ItemType::isTrumpOrArtefact(type)) return ItemInforTrumpView::createWithEqId(parent, itemId);
    return ItemType::isBook(type) ? showBook(parent, itemId) : nullptr;
}

// Books open nothing here, unlike in showItemInfoWithItemId.
Node* TipsAdapter::showItemInfoWithRunningNumber(Node* parent, int runningNumber) {
    logLine("TipsAdapter::showItemInfoWithRunningNumber %d", runningNumber);
    const int type = typeOf(GameLogic::sharedGameLogic()->getEqIdByItemId(runningNumber));
    if (ItemType::isGear(type))
        return ItemInforEquipmentView::create(parent, runningNumber, ItemInforEquipmentView::View);
    if (ItemType::isTrumpOrArtefact(type))
        return ItemInforTrumpView::create(parent, runningNumber, ItemInforTrumpView::View);
    return nullptr;
}

Node* TipsAdapter::showItemInfoWithEquipmentInfo(Node* parent, Equipment& equipment) {
    return openItemInfo(parent, equipment);
}
