/*
 * Draws an equipped skill at its release slot and lets the player drag its icon to another. Card
 * and icon share the base constructor, which places both by placeOf, so that they lie exactly over
 * each other at rest. A drag moves the icon alone. On release slotAt turns the height of the
 * finger into a slot: a new one is requested from the server, the old one sends the icon home.
 */
#include "UI/skill/PSkill.h"

#include "UI/common/kit/ScreenKit.h"
#include "UI/skill/SkillRequests.h"
#include "UI/skill/SkillTexts.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/SkillConfig.h"
#include "logic/rules/SkillRules.h"

namespace {
// The order matters: a resting icon lies under the cards, a dragged one above them.
enum : int { restingZ = 1, cardZ, draggedZ };
}

Point PSkill::placeOf(int slot) {
    // Slots go downwards from 0: slot 0 is at 82, slot 1 at 57.5 and slot 2 at 33.
    return {78, 82 - 24.5f * float(slot)};
}

PSkill::PSkill(Node* page, int z, int skillId, int slot) : skillId_(skillId), slot_(slot) {
    page->addChild(this, z);
    setContentSize(ui().getSize(120, 48));
    goHome();
    putPicture(this, skill::skillPicture(skillId), {20, 50})->setScale(2);
}

void PSkill::goHome() {
    const Point place = placeOf(slot_);
    ui().setLayerPosition(this, place.x, place.y);
}

// --- The card

DockPSkill* DockPSkill::create(Node* page, int skillId, int slot) {
    return autoreleased(new DockPSkill(page, skillId, slot));
}

DockPSkill::DockPSkill(Node* page, int skillId, int slot) : PSkill(page, cardZ, skillId, slot) {
    const SkillInfo info = tables().getSkillConfig()->getSkillInfo(skillId);
    putPicture(this, "common/item_bk5.png", {20, 50}, 1);
    putText(this, info.baseName, {75, 88}, {.colour = skill::colourOfCitta(SkillRules::cittaOfSkill(skillId))});
    // The last two digits of a skill id are its level: an id that ends in 03 shows level 3.
    putText(this, format("等级:%d", skillId % 100), {75, 60}, {.size = 10});
    putText(this, format("冷却时间:%d回合", info.XXI), {75, 34}, {.size = 10});
}

// --- The icon

DragPSkill* DragPSkill::create(Node* page, int skillId, int slot, int fighterId) {
    return autoreleased(new DragPSkill(page, skillId, slot, fighterId));
}

DragPSkill::DragPSkill(Node* page, int skillId, int slot, int fighterId)
    : PSkill(page, restingZ, skillId, slot), fighterId_(fighterId) {}

bool DragPSkill::onTouchBegan(Touch& touch) {
    return hit(touch.current);
}

void DragPSkill::onTouchMoved(Touch& touch) {
    setZ(draggedZ);
    // Just the height follows the finger, by the way it went since the last event. The icon stays
    // in its column.
    setPositionY(getPositionY() + touch.current.y - touch.previous.y);
}

void DragPSkill::onTouchEnded(Touch& touch) {
    setZ(restingZ);
    // The finger decides, not the middle of the icon. Its point is converted to the page, where
    // the slots are measured too.
    const int target = slotAt(getParent()->convertToNode(touch.current).y);
    if (target == slot_) return goHome();
    skill::requestMoveSkill(fighterId_, skillId_, target);
}

void DragPSkill::onTouchCancelled(Touch&) {
    setZ(restingZ);
    goHome();
}

int DragPSkill::slotAt(float y) {
    for (int slot = 0; slot < SkillRules::skillSlots; ++slot)
        if (std::abs(y - ui().getPosition(this, 0, placeOf(slot).y).y) <= getContentSize().height / 2) return slot;
    return slot_;
}
