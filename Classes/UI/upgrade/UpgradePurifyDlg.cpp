/*
 * Rerolls the attributes of one piece while the locked ones are kept, and opens its empty slots.
 * Each attribute gets an icon whose tap switches its lock, and each empty slot gets one that asks
 * to unseal it. The locks live outside the page, because a result brings a new page that has to
 * show them again. The handlers check the piece and the materials before a request goes out, and a
 * missing material leads to the shop's offer instead.
 */
#include "UI/upgrade/UpgradePurifyDlg.h"

#include <bitset>

#include "UI/common/base/Palette.h"
#include "UI/common/kit/GuideSteps.h"
#include "UI/common/kit/PlayFrames.h"
#include "UI/shop/ShopBuyTipDlg.h"
#include "base/Log.h"
#include "core/CommonUI.h"
#include "logic/GameLogic.h"
#include "logic/records/ItemKinds.h"
#include "logic/rules/InheritRules.h"
#include "logic/rules/MeltRules.h"
#include "logic/rules/PurifyRules.h"
#include "logic/rules/UpgradeRules.h"

using UpgradeRules::attributeSlots;

namespace {

constexpr Point piecePlace{50, 57}, slotPlaces[attributeSlots] = {{50, 86}, {19, 50}, {81, 50}};

// By grade, from 1.
constexpr struct {
    const char* picture;
    Colour colour;
} gradeLooks[] = {{"fighter/p3_icon_green.png", palette::green},
                  {"fighter/p3_icon_blue.png", palette::blue},
                  {"fighter/p3_icon_purple.png", palette::purple},
                  {"fighter/p3_icon_yellow.png", palette::yellow}};

// The locks stay from one try to the next, until another piece is shown.
struct {
    int itemId = 0;
    std::bitset<attributeSlots> slots;
} locks;

bool isUnmeltedTrump(const Equipment& piece) {
    // Other equipment has no melting level to reach, so only a trump can be held back.
    const ItemInfo item = upgrade::itemInfo(piece.eqId);
    return ItemType::isTrump(item.type) && MeltRules::level(piece, item) < 1;
}

}  // namespace

// --- Layout

void UpgradePurifyDlg::init() {
    // Must come before the icons are built, as they read the locks. Another piece, or none at all,
    // starts with every slot free.
    if (locks.itemId != pieceId_.itemId) locks = {pieceId_.itemId, {}};
    putPicture(this, "upgrade/purify_right_pattern.jpg", {50, 67});
    if (isGone()) return;
    putPiece(this, piecePlace);
    putName({50, 43});
    // Without a piece there are no icons, but the charms and the button still appear. The button
    // then asks for a piece.
    if (pieceId_.itemId) addAttributes();
    ui().drawFrameInRect(this, ui().getSize(8, 34, 224, 70));
    addCharm(UpgradeRules::purifyCharm, "洗炼符", "洗炼需要消耗洗炼符", 16);
    addCharm(UpgradeRules::lockCharm, "洗炼保护符", "锁定单条属性不变", 62);
    GuideSteps::create(this)->add({2902}, putButton(this, "洗 炼", {this, &UpgradePurifyDlg::onBtnEqPurify}, {50, 6}));
}

void UpgradePurifyDlg::addAttributes() {
    std::vector<ExProp> attributes(piece_.exProps.begin(), piece_.exProps.end());
    // Brings the list to one entry for each slot. A piece with two attributes gets blank entries
    // after them, and an entry whose type is 0 is drawn as an empty slot.
    attributes.resize(attributeSlots);
    for (int slot = 0; slot < attributeSlots; ++slot)
        attributes[slot].type ? createTalentIcon(slot, attributes[slot]) : addEmptySlot(slot);
}

void UpgradePurifyDlg::createTalentIcon(int slot, const ExProp& attribute) {
    // Counted while the icons are built, for onBtnLockTouch to know how many attributes there are.
    ++attributeCount_;
    // Grades start at 1 and the table at 0, so grade 3 takes the entry at index 2.
    const auto& look = gradeLooks[PurifyRules::grade(piece_, item_, slot) - 1];
    SpriteButton* icon = putPictureButton(this, look.picture, {}, slotPlaces[slot]);
    const TextLook text{.size = 9, .colour = look.colour, .outline = true, .z = 3};
    putText(icon, format("+%.1f", InheritRules::shownValue(attribute.type, attribute.exValue)), {0, 16}, text);
    putText(icon, PurifyRules::name(attribute.type), {0, -9}, text);
    putPicture(icon, "fighter/p3_lock.png", {0, -38}, 5)->setScale(0.9f);
    // The pictures are named after what a tap does: this one covers a locked attribute.
    Sprite* overlay = putPicture(icon, "fighter/p3_unlock.png", {0, -4}, 6);
    overlay->setScale(0.9f);
    overlay->setVisible(locks.slots[slot]);
    icon->setPress({this, [=, this] { onBtnLockTouch(slot, overlay); }});
}

void UpgradePurifyDlg::addEmptySlot(int slot) {
    // The piece may have lost the attribute that was locked here.
    locks.slots[slot] = false;
    const Press activate{this, &UpgradePurifyDlg::onBtnEqActivate};
    SpriteButton* icon = putPictureButton(this, "fighter/p3_icon_black.png", activate, slotPlaces[slot]);
    putText(icon, "需要解封石解封", {0, 0}, {.size = 8, .width = 35, .z = 4});
}

void UpgradePurifyDlg::addCharm(int itemId, const std::string& name, const std::string& hint, float x) {
    put(this, upgrade::heldMaterial(itemId), {x, 24}, 1);
    putText(this, name, {x + 22, 28},
            {.size = 9, .colour = ui().getColorByItemColorType(upgrade::itemInfo(itemId).color)});
    putText(this, hint, {x + 22, 20}, {.size = 9, .colour = UIAdapter::light, .width = 50});
}

// --- Handlers

void UpgradePurifyDlg::onBtnItemChoose(int itemId) {
    // Refused before the delegate hears of it, so the piece on show stays.
    if (isUnmeltedTrump(GameLogic::sharedGameLogic()->getEquipmentByItemId(itemId)))
        return notice("法宝至少需要熔炼至1阶才可洗炼");
    UpgradePage::onBtnItemChoose(itemId);
}

// One attribute always stays free.
void UpgradePurifyDlg::onBtnLockTouch(int slot, Node* overlay) {
    // Unlocking passes at any time. With three attributes and two locks, 2 >= 2 refuses the third.
    // A single attribute can't be locked at all, since 0 >= 0.
    if (!locks.slots[slot] && int(locks.slots.count()) >= attributeCount_ - 1) return;
    // flip changes the slot first, and the index then reads its new state for the overlay.
    overlay->setVisible(locks.slots.flip(slot)[slot]);
}

bool UpgradePurifyDlg::isRipe() const {
    if (!isUnmeltedTrump(piece_)) return true;
    notice("法宝洗炼必须熔炼等级大于1");
    return false;
}

void UpgradePurifyDlg::onBtnEqPurify() {
    if (!pieceId_.itemId) {
        CommonUI::sharedCommonUI()->showMsgDlg("请选定需要洗炼的装备");
        return;
    }
    if (!isRipe()) return;
    // One purify charm pays for a try, and each lock needs a lock charm besides: two locks need
    // two. Only the first shortage found is offered.
    if (Bag::count(UpgradeRules::purifyCharm) < 1) return shop::offer(UpgradeRules::purifyCharm);
    if (Bag::count(UpgradeRules::lockCharm) < int(locks.slots.count())) return shop::offer(UpgradeRules::lockCharm);
    // The locks travel as bits, slot 0 lowest. With slots 0 and 2 locked the number is 1 + 4 = 5.
    upgrade::requestPurify(pieceId_, unsigned(locks.slots.to_ulong()));
}

void UpgradePurifyDlg::onBtnEqActivate() {
    // No check for a missing piece is needed, because the empty slots that lead here are drawn
    // only when there is one.
    if (!isRipe()) return;
    if (Bag::count(UpgradeRules::unsealStone) < 1) return shop::offer(UpgradeRules::unsealStone);
    upgrade::requestUnseal(pieceId_);
}

void UpgradePurifyDlg::onRepRecv(EventType, IPair* payload) {
    // Any result but 0 ends here without the sparkle. The event isn't looked at, so purifying and
    // unsealing look alike.
    if (payload->getInt("result")) return;
    put(this, playFrames({"zzz/sparkle/sparkle2.plist", "sparkle2_%04d.png", 9}, {.removeAtEnd = true}), piecePlace,
        20);
}
