/*
 * Offers the advanced and the basic speed charm as two cards and uses the selected one. addCard
 * fills cards_, which select and showCounts walk, so both cards have to be there before either is
 * called. A purchase made in the dialog that use opens comes back as a store event, which redraws
 * the counts.
 */
#include "UI/idle/AutoFightChoiceDlg.h"

#include "UI/common/base/Palette.h"
#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/idle/AutoFightBuyDlg.h"
#include "UI/idle/SpeedCharms.h"
#include "base/Log.h"
#include "logic/Bag.h"
#include "logic/DataManager.h"
#include "logic/rules/CharmRules.h"

void AutoFightChoiceDlg::init() {
    registerEvent(EventType_StoreBuy);
    DialogFrame::ruled(this, "选择挂机加速符");
    addCard(advancedCharm, 25);
    addCard(basicCharm, 75);
    putButton(this, "使 用", {this, &AutoFightChoiceDlg::use}, {50, 11.9f});
    select(advancedCharm);
    showCounts();
}

// The button and the card keep the address of the charm, so pass only charms that outlive the
// dialog.
void AutoFightChoiceDlg::addCard(const SpeedCharm& charm, float x) {
    putPictureButton(this, "copy/item_pattern.png", {this, [this, &charm] { select(charm); }}, {x, 50});
    Sprite* highlight = putPicture(this, "copy/item_highlight.png", {x, 50}, 1);
    putCharmIcon(this, charm, {x, 54});
    for (auto [text, y] : {std::pair(charm.name, 37.5f), {charm.speed, 32.14f}})
        putText(this, text, {x, y}, {.size = 8, .colour = charm.colour, .outline = true})->setAnchor({0.5f, 1});
    Label* count = putText(this, "", {x + 10.43f, 39.88f}, {.size = 10, .colour = palette::yellow, .outline = true});
    count->setAnchor({1, 0});
    cards_.push_back({&charm, highlight, count});
}

void AutoFightChoiceDlg::showCounts() {
    for (const Card& card : cards_) card.count->setString(std::to_string(Bag::count(card.charm->itemId)));
}

void AutoFightChoiceDlg::select(const SpeedCharm& charm) {
    selected_ = &charm;
    for (const Card& card : cards_) card.highlight->setVisible(card.charm == selected_);
}

void AutoFightChoiceDlg::use() {
    const int itemId = selected_->itemId;
    if (!Bag::count(itemId)) {
        AutoFightBuyDlg::create(this, *selected_);
        return;
    }
    // Asks about the first conflicting buff that still runs, and returns so that nothing is used
    // before the answer.
    for (int buff : CharmRules::find(itemId)->conflicts) {
        if (!model().buffSecondsLeft(buff)) continue;
        ask(format("您当前已使用%s, 继续使用将会覆盖效果, 确定吗?", CharmRules::buffName(buff)),
            [itemId, dialog = WeakPtr<Dialog>(this)] {
                Bag::useOne(itemId);  // beside another effect its own is never at the limit
                // The dialog may have gone by the time the player agrees; the charm is used all
                // the same.
                if (dialog) dialog->close();
            });
        return;
    }
    // Stays open when the charm could not be used.
    if (useSpeedCharm(itemId)) close();
}

void AutoFightChoiceDlg::onEventFired(EventType, IPair*) {
    showCounts();
}
