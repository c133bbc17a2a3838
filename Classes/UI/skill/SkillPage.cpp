#include "UI/skill/SkillPage.h"

#include "UI/common/widgets/ProgressBars.h"
#include "UI/fighter/Replenish.h"
#include "UI/panels/BarShare.h"
#include "UI/practice/PracticeRequests.h"
#include "UI/skill/SkillTexts.h"
#include "base/Log.h"
#include "logic/DataManager.h"

SkillPage::SkillPage(Dialog* dialog, int fighterId) : Page(dialog), fighterId_(fighterId) {
    setContentSize(ui().getSize(400, 288));
    ui().setLayerPosition(this, 58, 45.5f);
    ui().drawFrame(this);
}

const Fighter& SkillPage::getFighter() const {
    static const Fighter nobody;
    const Fighter* fighter = model().findFighter(fighterId_);
    return fighter ? *fighter : nobody;
}

bool SkillPage::refuses(const std::string& refusal) {
    if (!refusal.empty()) notice(refusal);
    return !refusal.empty();
}

Label* SkillPage::putLine(const std::string& text, Point place, float width, float size, Colour colour) {
    return putText(this, text, place, {.size = size, .colour = colour, .width = width, .align = Align::Left});
}

void SkillPage::putBar(const char* frame, std::uint32_t part, std::uint32_t whole, Point place, float stretch) {
    auto* bar = SimpleProgressBar2::create(frame, "", "fighter/exp_content.png", true, 0.02f, 0.98f, 0.5f);
    put(this, bar, place)->setScaleX(stretch);
    bar->setProgress(barShare(part, whole));
    putText(this, format("%u/%u", part, whole), place, {.size = 10, .outline = true});
}

// --- The cultivation row

void SkillPage::putCultivation(float x, float stretch, eButtonImageStyle style) {
    putText(this, " 修为:", {6, 95}, {.colour = skill::beige});
    putBar("fighter/exp_frame.png", getFighter().practiceExp, getFighter().practiceExpMax, {x, 95}, stretch);
    putControl(this, ui().createFlexibleTextButton("修炼", {this, &SkillPage::onBtnPractiseClick}, 30, style),
               {95, 95});
}

TextButton* SkillPage::putCultivationRow() {
    putCultivation(46, 1.8f, eButtonStyle1);
    const Press replenish = [id = fighterId_] { fighter::askReplenish(id); };
    return putControl(this, ui().createFlexibleTextButton("补充", replenish, 30, eButtonStyle1), {87, 95});
}

void SkillPage::putLongCultivationRow() {
    putCultivation(51, 2, eButtonStyle0);
}

void SkillPage::onBtnPractiseClick() {
    requestPractice();
    getParent()->removeFromParent();
}
