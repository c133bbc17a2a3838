/*
 * Draws the acupoints of one fighter with the lines between them, and the cost and gain of the
 * chosen one. The level of the chosen acupoint is read once, in the constructor, and the whole
 * drawing and the tutorial steps rest on it, so a change of level needs a new page. A tap on an
 * acupoint goes to the delegate, which is told its number. The button for a raise checks the
 * fighter's present state and then sends the request itself.
 */
#include "UI/skill/SkillAcupointPage.h"

#include "UI/common/kit/GuideSteps.h"
#include "UI/skill/SkillRequests.h"
#include "UI/skill/SkillTexts.h"
#include "base/Log.h"
#include "config/AcupointConfig.h"
#include "config/ScreenTables.h"

using namespace skill;
using namespace SkillRules;

SkillAcupointPage::SkillAcupointPage(Dialog* dialog, SkillAcupointPageDelegate* delegate, int fighterId, int acupoint)
    : SkillPage(dialog, fighterId),
      delegate_(delegate),
      acupoint_(acupoint),
      level_(acupointLevel(getFighter(), acupoint)) {}

SkillAcupointPage* SkillAcupointPage::create(Dialog* dialog, SkillAcupointPageDelegate* delegate, int fighterId,
                                             int acupoint) {
    return built(new SkillAcupointPage(dialog, delegate, fighterId, acupoint));
}

// --- Layout

void SkillAcupointPage::init() {
    putPicture(this, "skill/p3.jpg", {50, 50});
    TextButton* replenish = putCultivationRow();
    putAcupoints();
    putAcupointInfo();
    // The guide steps come last since they point at both buttons, which must exist by then.
    addGuideSteps(replenish, putButton(this, "冲 穴", {this, &SkillAcupointPage::onBtnAcuUpdateClick}, {80, 11}));
}

void SkillAcupointPage::putAcupoints() {
    // A line leads from each full acupoint to the next.
    const int reached = std::min(firstOpenAcupoint(getFighter()), acupoints);
    for (int line = 1; line < reached; ++line)
        putPicture(this, format("skill/line-%d.png", line), ScreenTables::at(ScreenTables::linePos, line - 1));

    for (int acupoint = 1; acupoint <= acupoints; ++acupoint) {
        const int level = acupointLevel(getFighter(), acupoint);
        // The picture is number 2 for a full acupoint, 1 for one that has been begun and 0 for an
        // untouched one.
        SpriteButton* button = putPictureButton(
            this, format("skill/acupoint/as_%d.png", level == fullLevel ? 2 : level > 0),
            {this, &SkillAcupointPage::onBtnAcupointClick}, ScreenTables::at(ScreenTables::acupointPos, acupoint - 1));
        // The tag is the acupoint's number, counted from 1. The click handler reads it, and
        // getLastPoint finds the button by it.
        button->setTag(acupoint);
        if (acupoint == acupoint_) button->setScale(1.4f);
    }
}

void SkillAcupointPage::putAcupointInfo() {
    const bool full = level_ == fullLevel;
    const AcupointInfo last = acupointStage(acupoint_, fullLevel);
    // A full acupoint has no next stage, so its last one stands in and no stage beyond fullLevel
    // is looked up.
    const AcupointInfo next = full ? last : acupointStage(acupoint_, level_ + 1);
    putPicture(this, format("skill/class_%d.png", acupoint_), {80, 80});
    if (full) putLine("已经打通", {77, 74}, 11, purple, 100);

    float y = 65;
    // At level 2 the marks 0 and 1 are open, their lines are green, and the line of the level to
    // come follows in beige. Each line lowers y by 7, from 58 for the first, and the texts below
    // are placed from where y ends.
    for (int i = 0; i < fullLevel; ++i) {
        const Point mark(70 + 8 * float(i), 67);
        putPicture(this, "skill/un_open.png", mark);
        if (i < level_) putPicture(this, "skill/open.png", mark);
        if (i <= level_) putLine("修炼速度+1", {77, y -= 7}, 11, i < level_ ? green : beige, 100);
    }
    // As it came with the game: the places of the next level, but the limits of the full acupoint.
    putLine(format("心法装备位+%d,修为上限+%d,元神力上限+%d", next.plus, last.maxexp, last.maxsoul), {79.5f, y - 8}, 11,
            full ? green : beige, 120);
    // What follows is the price of the next level, which a full acupoint does not have.
    if (full) return;
    putLine(format("需要等级:%d级", next.level), {77, y - 16}, 11, beige, 100);
    putLine(format("冲穴修为:%d", next.exp), {77, 22}, 11, gold, 100);
}

// The tutorial presses the same button many times. Each step belongs to one level, so that it waits for the answer to
// the step before.
void SkillAcupointPage::addGuideSteps(Node* replenish, Node* raise) {
    GuideSteps* guide = GuideSteps::create(this);
    guide->add({4003, 4023}, replenish);
    if (level_ == fullLevel) return;
    // Each number is the step for level 0, and the level is added: at level 2 the first of them
    // gives step 2408.
    for (int fromLevel0 : {2406, 4005, 4008, 4011, 4014, 4017, 4020, 4025}) guide->add({fromLevel0 + level_}, raise);
}

// When an acupoint has been filled, the choice has moved on to the next, empty one.
Point SkillAcupointPage::getLastPoint() const {
    // At level 0 the effect belongs to the acupoint before the chosen one. Acupoint 1 has none
    // before it and gives its own place.
    return getChildByTag(level_ > 0 ? acupoint_ : std::max(1, acupoint_ - 1))->getPosition();
}

Point SkillAcupointPage::getLevelMarkPoint() const {
    // Level 1 takes the first entry of the table and level 2 the second. Level 0 takes the first
    // as well, so that the index does not fall below 0.
    return ScreenTables::at(ScreenTables::acuClassPos, std::max(0, level_ - 1)) * ui().getScaleFactor();
}

// --- Handlers

void SkillAcupointPage::onBtnAcupointClick(Node* sender) {
    if (delegate_) delegate_->onBtnSkillAcupointClick(sender->getTag());
}

void SkillAcupointPage::onBtnAcuUpdateClick() {
    // A refusal ends here and nothing is sent.
    if (refuses(acupointRefusal(getFighter(), acupoint_))) return;
    // The request names the level to reach, not the step: from level 1 it asks for 2.
    requestRaiseAcupoint(fighterId_, acupoint_, acupointLevel(getFighter(), acupoint_) + 1);
}
