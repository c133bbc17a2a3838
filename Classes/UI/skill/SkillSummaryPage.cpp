/*
 * Builds the page that sums up one fighter's skills, with the trumps he wears on the left and his
 * skill slots on the right. Both halves read the fighter's record while the page is built: worn
 * trumps become buttons over empty frames, and each slot shows either its skill or a hint that it
 * is free. A tap on a trump opens its information view, whose two buttons swap the whole dialog
 * for the fighter window or the upgrade window.
 */
#include "UI/skill/SkillSummaryPage.h"

#include "UI/fighter/FighterDlg.h"
#include "UI/item/ItemInforTrumpView.h"
#include "UI/skill/PSkill.h"
#include "UI/skill/SkillTexts.h"
#include "UI/upgrade/UpgradeDlg.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "logic/records/ItemKinds.h"
#include "logic/rules/UpgradeRules.h"

SkillSummaryPage* SkillSummaryPage::create(Dialog* dialog, int fighterId) {
    return built(new SkillSummaryPage(dialog, fighterId));
}

void SkillSummaryPage::init() {
    putPicture(this, "skill/p1.jpg", {30, 50});
    initLeft();
    initRight();
}

void SkillSummaryPage::initLeft() {
    Node* uniqueFrame = putPicture(this, "common/item_bk6.png", {31.6f, 47}, 2);
    std::vector<Node*> passiveFrames;
    for (Point place : {Point(31.6f, 76), Point(47, 23.2f), Point(16.5f, 23.2f)})
        passiveFrames.push_back(putPicture(this, "common/item_bk5.png", place, 2));

    // Counts the passive frames already filled. Passive trumps take them in the order of the
    // equipment map, and a fourth one would get no icon.
    std::size_t passives = 0;
    for (const auto& [slot, piece] : getFighter().equipments) {
        const int type = tables().getItemConfig()->getItemInfo(piece.eqId).type;
        if (type == ItemType::UniqueTrump) putTrump(piece, uniqueFrame);
        if (type == ItemType::PassiveTrump && passives < passiveFrames.size())
            putTrump(piece, passiveFrames[passives++]);
    }
}

void SkillSummaryPage::putTrump(const Equipment& piece, Node* frame) {
    // Two numbers are in play: itemId names this very piece and goes to the callback and the tag,
    // while eqId only finds its kind and picture. The callback copies the number, so it doesn't
    // depend on the reference to the piece.
    const int number = int(piece.itemId);
    SpriteButton* icon =
        ui().CreateActionButtonAsync(piece.eqId, {this, [this, number] { onBtnSkillTouch(number); }}, {96, 96});
    putControl(this, icon, {})->setPosition(frame->getPosition());
    icon->setTag(number);
    icon->setScale(ui().getScaleByContentSize(frame->getContentSize(), icon->getContentSize().width));
}

void SkillSummaryPage::initRight() {
    ui().drawFrameInRect(this, ui().getSize(236, 16, 150, 270));
    for (float y : {70.f, 46.f}) putPicture(this, "skill/arrow.png", {78, y}, 1);
    for (float y : {72.f, 47.5f, 23.f}) putPicture(this, "skill/cut_line.png", {78, y})->setScaleX(2.2f);

    // The skills have to be gone through first, since the second loop takes every slot not marked
    // here for a free one.
    std::array<bool, SkillRules::skillSlots> taken{};
    for (const Skill& skill : getFighter().skills_1) {
        // An index past the last slot would write outside the array, so such a skill isn't shown.
        if (skill.idx >= taken.size()) continue;
        taken[skill.idx] = true;
        addToTouchList(DragPSkill::create(this, int(skill.skillid), skill.idx, fighterId_));
        DockPSkill::create(this, int(skill.skillid), skill.idx);
    }
    for (int slot = 0; slot < SkillRules::skillSlots; ++slot) {
        if (taken[slot]) continue;
        const float y = PSkill::placeOf(slot).y;
        putLine("可在心法页装备新的心法技能", {85, y}, 12, skill::beige, 70);
        putPicture(this, format("skill/skillnum_%d.png", slot + 1), {67, y}, 10);
    }
    putText(this, "拖动图标改变释放顺序", {78.5f, 15}, {.size = 10, .colour = Colour::yellow});
}

// Both ways lead out of the dialog, which outlives this page.
void SkillSummaryPage::onBtnSkillTouch(int number) {
    Node* dialog = getParent();
    // The callbacks hold the dialog and a copy of the id instead of this page. The new window
    // opens before the dialog is removed, because the dialog is still needed to find the parent.
    const Callback replace(dialog, [dialog, id = fighterId_] {
        FighterDlg::createWithFighterId(dialog->getParent(), FighterDlg::Equipment, id, /*bagFromEnd*/ false);
        dialog->removeFromParent();
    });
    const Callback enhance(dialog, [dialog, number] {
        UpgradeDlg::createWithItemId(dialog->getParent(), UpgradeRules::Enhance, number);
        dialog->removeFromParent();
    });
    ItemInforTrumpView::create(dialog, number, ItemInforTrumpView::OnSkillPage,
                               {.firstButton = replace, .secondButton = enhance}, fighterId_);
}
