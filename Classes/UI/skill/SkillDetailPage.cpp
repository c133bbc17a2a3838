/*
 * Shows the arts a fighter has equipped in a grid of slots, and leads on to the list of arts or to
 * the window of one art. A switch button passes its kind to the delegate. A tap on an icon opens a
 * window for the art with two actions: one goes to the delegate for another art, the other
 * requests the upgrade. The icon carries the id of its art as a tag, and the touched slot is
 * remembered for getTouchPoint. Once an upgrade has been requested, the page opens no further
 * window.
 */
#include "UI/skill/SkillDetailPage.h"

#include "UI/common/kit/GuideSteps.h"
#include "UI/common/kit/ItemCell.h"
#include "UI/item/ItemInforCittaView.h"
#include "UI/item/ItemInforSkillView.h"
#include "UI/skill/SkillRequests.h"
#include "UI/skill/SkillTexts.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/SkillConfig.h"
#include "core/CommonUI.h"

using namespace skill;
using namespace SkillRules;

namespace {
constexpr int columns = 3, gainSlots = 6;
// The tutorial upgrades the second skill art.
constexpr int guidedSlot = 1;

void putBlank(Node* slot, const char* picture, const char* text) {
    putPicture(slot, picture, {50, 58}, 3);
    // Without a text nothing is written, so that a name already under the slot stays readable.
    if (text) putText(slot, text, {50, 10}, {.size = 10});
}
}  // namespace

SkillDetailPage::SkillDetailPage(Dialog* dialog, SkillDetailPageDelegate* delegate, int fighterId)
    : SkillPage(dialog, fighterId), delegate_(delegate) {}

SkillDetailPage* SkillDetailPage::create(Dialog* dialog, SkillDetailPageDelegate* delegate, int fighterId) {
    return built(new SkillDetailPage(dialog, delegate, fighterId));
}

// --- Layout

void SkillDetailPage::init() {
    // The guide must exist before the switches and slots are made, since both add steps to it.
    guide_ = GuideSteps::create(this);
    // Until a slot is touched, the middle of the page stands in for it.
    touchPoint_ = getOwnBox().centre();
    putCultivationRow();
    putPicture(this, "skill/letter1.png", {10, 74});
    putPicture(this, "skill/letter2.png", {10, 38});
    putPicture(this, "skill/letter3.png", {88, 17});
    putBar(getFighter().soul, getFighter().soulMax, {88, 12}, {.frame = "skill/small_frame.png", .edge = barEdge});

    auto putSwitch = [this](int kind, float y) {
        const Press press(this, [this, kind] {
            onBtnCittaSwitch(kind);
            // The button of a book may come under the finger: a second tap would learn it.
            CommonUI::sharedCommonUI()->showPendingWithoutEvent(0.3f);
        });
        return putPictureButton(this, "skill/replace_icon.png", press, {88, y});
    };
    guide_->add({2303}, putSwitch(SkillArt, 74));
    // This step has an action of its own: it names guidedGainArt as the art to choose, where a
    // plain press passes 0.
    guide_->add({4029}, putSwitch(GainArt, 38), [this] { onBtnCittaSwitch(GainArt, guidedGainArt); });

    // The skill arts take the places from 0 and the gain arts go on from there in the same grid.
    // All skill slots are open; how many gain slots are depends on the fighter.
    putSlots(SkillArt, 0, skillSlots, skillSlots);
    putSlots(GainArt, skillSlots, gainSlots, getFighterOpenCittaNum(getFighter()));
}

void SkillDetailPage::putSlots(int kind, int first, int count, int open) {
    const std::vector<int> arts = equippedCittas(getFighter(), kind);
    for (int i = 0; i < count; ++i) {
        // The place counts over both kinds and gives column and row by whole division: place 4 is
        // in column 1 of row 1, at 50 and 46.
        const int place = first + i;
        Node* slot = putPicture(this, "skill/icon_pattern.png",
                                {float(30 + place % columns * 20), float(75 - place / columns * 29)});
        // Arts fill the slots from the first one on, and the slots beyond their number stay empty.
        const bool filled = i < std::ssize(arts);
        if (filled) {
            SpriteButton* icon = createSingleCittaIcon(slot, arts[i]);
            if (place == guidedSlot)
                guide_->add(
                    {2307}, slot, [icon] { icon->press(); }, /*sender*/ icon);
        }
        // An art beyond the open slots keeps its name under the lock.
        if (i >= open)
            putBlank(slot, "fighter/icon-fabao.png", filled ? nullptr : "(暂未开启)");
        else if (!filled)
            putBlank(slot, "skill/no_citta_pattern.png", "(未装备心法)");
    }
}

SpriteButton* SkillDetailPage::createSingleCittaIcon(Node* slot, int cittaId) {
    // A gain art has no skill and gives 0 here, so the layer and the name below are then taken
    // from the art itself.
    const int skillId = skillOfCitta(cittaId);
    const Colour colour = colourOfCitta(cittaId);
    ItemCell* icon = ItemCell::create(bookOf(cittaId), {.press = {this, &SkillDetailPage::onBtnCittaUpdate}});
    // onBtnCittaUpdate reads the art from this tag, and the touched place from the slot as the
    // icon's parent.
    putControl(this, slot, icon, {50, 58})->setTag(cittaId);
    putText(icon, format("第%d层", layerOf(skillId ? skillId : cittaId)), {16, -30},
            {.size = 10, .colour = colour, .outline = true, .z = 5});
    // The small mark tells that this fighter can raise the art now.
    if (canRaiseCitta(cittaId, fighterId_)) putPicture(slot, "skill/update.png", {78, 82}, 2)->setScale(0.8f);
    putText(slot, skillId ? tables().getSkillConfig()->getSkillInfo(skillId).baseName : titleOfCitta(cittaId), {50, 10},
            {.size = 10, .colour = colour});
    return icon;
}

// --- Handlers

void SkillDetailPage::onBtnCittaSwitch(int kind, int cittaId) {
    if (delegate_) delegate_->onBtnCittaSwitchClick(kind, cittaId);
}

void SkillDetailPage::onBtnCittaUpdate(Node* sender) {
    // After a request the drawn layers may be out of date, so taps are ignored until the answer
    // brings a new page.
    if (!upgradeAllowed_) return;
    // An icon's own position is relative to its slot; the slot's position is the one in the page.
    touchPoint_ = sender->getParent()->getPosition();
    const int cittaId = sender->getTag();

    // A redraw that was due may replace this page under the window.
    const ItemActions actions{.firstButton =
                                  [delegate = delegate_](Pair& choice) {
                                      if (delegate) delegate->onBtnCittaSwitchClick(choice.getInt("cittaType"), 0);
                                  },
                              .secondButton =
                                  [page = WeakPtr<SkillDetailPage>(this), fighterId = fighterId_, cittaId] {
                                      // If the page is gone there is nothing to block, but the
                                      // request is still sent, with the ids copied when the window
                                      // was opened.
                                      if (page) page->upgradeAllowed_ = false;
                                      requestUpgrade(fighterId, cittaId);
                                  }};
    // Both windows are given the page's parent, not the page, so that they can outlive it when it
    // is redrawn.
    if (const int skillId = skillOfCitta(cittaId); skillId > 0)
        ItemInforSkillView::create(getParent(), skillId, ItemInforSkillView::SkillId, fighterId_, actions);
    else
        ItemInforCittaView::create(getParent(), cittaId, fighterId_, actions);
}
