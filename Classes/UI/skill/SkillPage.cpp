/*
 * Gives the skill pages their frame, access to the current fighter, refusals shown as notices, and
 * the row with the cultivation bar. The page stores only the fighter's id and looks the record up
 * on each call.
 */
#include "UI/skill/SkillPage.h"

#include "UI/fighter/Replenish.h"
#include "UI/practice/PracticeRequests.h"
#include "UI/skill/SkillTexts.h"
#include "base/Log.h"
#include "logic/DataManager.h"

SkillPage::SkillPage(Dialog* dialog, int fighterId) : PartyPage(dialog), fighterId_(fighterId) {
    ui().drawFrame(this);
}

const Fighter& SkillPage::getFighter() const {
    // One shared empty record lets callers read fields without a null check when the fighter has
    // left the party.
    static const Fighter nobody;
    const Fighter* fighter = model().findFighter(fighterId_);
    return fighter ? *fighter : nobody;
}

bool SkillPage::refuses(const std::string& refusal) {
    if (!refusal.empty()) notice(refusal);
    return !refusal.empty();
}

// --- The cultivation row

void SkillPage::putCultivation(float x, float stretch, eButtonImageStyle style) {
    putText(this, " 修为:", {6, 95}, {.colour = skill::beige});
    putBar(getFighter().practiceExp, getFighter().practiceExpMax, {x, 95}, {.stretch = stretch, .edge = barEdge});
    putControl(this, ui().createFlexibleTextButton("修炼", {this, &SkillPage::onBtnPractiseClick}, 30, style),
               {95, 95});
}

TextButton* SkillPage::putCultivationRow() {
    putCultivation(46, 1.8f, eButtonStyle1);
    // Holds the id by value, so the press does not depend on the page.
    const Press replenish = [id = fighterId_] { fighter::askReplenish(id); };
    return putControl(this, ui().createFlexibleTextButton("补充", replenish, 30, eButtonStyle1), {87, 95});
}

void SkillPage::putLongCultivationRow() {
    putCultivation(51, 2, eButtonStyle0);
}

void SkillPage::onBtnPractiseClick() {
    requestPractice();
    // Removes the whole dialog and this page with it, so it has to stay the last statement.
    getParent()->removeFromParent();
}
