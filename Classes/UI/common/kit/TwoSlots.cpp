/*
 * Holds two pieces by their running numbers and shows them in two cells. Changes go into pieces_
 * first, and show() then brings the cells in line with it. A page puts pieces in with fill(); they
 * come out through the callback that a tap on a cell hands to openInfo. The server's answer
 * arrives as an event, which starts the lights, calls onSuccess and tells the result.
 */
#include "UI/common/kit/TwoSlots.h"

#include <utility>

#include "UI/common/kit/ItemCell.h"
#include "UI/common/kit/PlayFrames.h"
#include "UI/common/kit/ScreenKit.h"
#include "core/TimeSchedule.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Item.h"
#include "logic/records/Player.h"
#include "logic/rules/InheritRules.h"
#include "logic/rules/UpgradeRules.h"
#include "scene/Motions.h"

bool TwoSlots::mayInherit() {
    if (model().getUser().vipLevel >= UpgradeRules::lowestVipLevel) return true;
    notice("需要VIP4以上才可以使用");
    return false;
}

TwoSlots* TwoSlots::create(TouchHost* page, const Look& look, int source, int target) {
    auto* slots = autoreleased(new TwoSlots);
    slots->setScheduler(realTime());
    page->addChild(slots);
    // Has to come before the picture and the cells, whose places are percents of this size.
    slots->setContentSize(page->getContentSize());
    slots->look_ = look;
    slots->pieces_ = {source, target};
    putPicture(slots, "upgrade/inheritBK.jpg", {50, look.y + 1});
    for (const Slot slot : {Source, Target}) {
        const Press openInfo{slots, [slots, slot] {
                                 // The piece is looked up at the tap, not when the cell is made,
                                 // so the press fits whatever the slot holds by then. An empty
                                 // slot does nothing.
                                 if (const int piece = slots->pieces_[slot])
                                     slots->look_.openInfo(piece, {slots, [=] { slots->takeDown(slot); }});
                             }};
        slots->cells_[slot] = putControl(page, slots, ItemCell::create(0, {.animated = true, .press = openInfo}),
                                         {slot == Source ? 19.f : 81.f, look.y});
    }
    slots->show();
    slots->registerEvent(EventType_UpgradeInheritSuccess);
    return slots;
}

void TwoSlots::show() {
    for (const Slot slot : {Source, Target}) {
        const Equipment piece = GameLogic::sharedGameLogic()->getEquipmentByItemId(pieces_[slot]);
        cells_[slot]->setItem(piece.eqId);
        cells_[slot]->setTag(pieces_[slot]);
        cells_[slot]->setEnhanceLevel(look_.showsEnhanceLevels ? piece.enhanceLevel : 0);
    }
}

bool TwoSlots::fill(int piece) {
    if (!piece || isFull() || piece == getSource()) return false;
    // From {7, 0}, fill(9) gives {7, 9}; another fill(7) would have been refused above.
    pieces_[getSource() ? Target : Source] = piece;
    show();
    return true;
}

void TwoSlots::takeDown(Slot slot) {
    // While the target is filled the source has to stay, or the next fill() would put a new piece
    // before the one that is left.
    if (slot == Source && getTarget()) return notice("请先拆下第二件装备");
    pieces_[slot] = 0;
    show();
    onTakenDown();
}

void TwoSlots::onEventFired(EventType, IPair* payload) {
    // Only the low byte counts, so -1 is read as 255.
    const auto result = std::uint8_t(payload->getInt("result"));
    if (result == 0) {
        celebrate();
        onSuccess();
    }
    if (const std::string text = InheritRules::resultText(result); !text.empty()) notice(text);
}

// A light goes from the source to the target, which shows its new level when it arrives.
void TwoSlots::celebrate() {
    // A second success within 2.5 seconds starts no further lights, but onSuccess is still called
    // for it.
    if (std::exchange(celebrating_, true)) return;
    scheduleOnce("celebrated", 2.5f, [this](float) { celebrating_ = false; });
    const auto play = [this](const FrameRange& frames, Point place) {
        Sprite* light = playFrames(frames, {.removeAtEnd = true});
        addChild(light, 20);
        // These places are design units, not percents as in put().
        light->setPosition(ui().getSize(place.x), ui().getSize(place.y));
    };
    play({"zzz/ts1.plist", "ts1_%04d.png", 25}, {128, 256});
    runMotion(
        Sequence::create({Delay::create(2.4f), Call::create({this, [this, play] {
                                                                 play({"zzz/ts2.plist", "ts2_%04d.png", 6}, {195, 258});
                                                                 // The cells are read anew only now, 2.4 seconds
                                                                 // after the answer, so that the new level appears
                                                                 // with the second light.
                                                                 show();
                                                             }})}));
}

void TwoSlots::onExit() {
    unregisterAllEvents();
    Node::onExit();
}
