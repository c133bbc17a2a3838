/*
 * Lays out two columns, potential and aptitude, each with two pills to choose from and a button
 * that washes with the chosen one. The choices live outside the page and so survive its
 * replacement after a wash. A tap on a pill changes the choice and moves that column's frame; the
 * wash button then checks the limit, the pill in the bag and only then sends the request.
 */
#include "UI/fighter/FighterPotentialPage.h"

#include "UI/common/kit/GuideSteps.h"
#include "UI/fighter/FighterRequests.h"
#include "base/Log.h"
#include "core/CommonUI.h"
#include "logic/Bag.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"

using namespace fighter;
using namespace FighterRules;

// One pill on offer: the mode that it stands for, its texts, and the centre of its place in
// percent of the page.
struct FighterPotentialPage::Choice {
    Wash mode;
    const char *name, *description;
    Colour colour;
    Point place;
};

// For every fighter, and for as long as the game runs.
static Wash potentialChoice = Potential, aptitudeChoice = Aptitude;

void FighterPotentialPage::init() {
    ui().drawFrame(this);
    initLevelInfo();
    // Two panels 182 wide. Their centres, 12 + 91 = 103 and 206 + 91 = 297 of 400, are the 25.7
    // and 74.3 percent used for everything in the columns.
    for (float x : {12.f, 206.f}) ui().drawFrameInRect(this, ui().getSize(x, 6, 182, 208), /*style*/ 2);
    // One frame for each column, shared by its two pills and moved to the chosen one.
    Node* selections[] = {ui().createFrameLayer(160, 62, /*style*/ 4), ui().createFrameLayer(160, 62, /*style*/ 4)};
    for (Node* selection : selections) addChild(selection);

    putText(this, format("潜 力 : %.2f", fighter_.potential_1), {25.7f, 69}, {.size = 14, .colour = beige});
    addChoice({Potential, "凝神丹", "洗炼失败潜力会下降", purple, {25.7f, 54}}, selections[0], potentialChoice);
    Node* safe = addChoice({PotentialSafe, "凝神易筋丹", "洗炼失败潜力不下降", orange, {25.7f, 31}}, selections[0],
                           potentialChoice);
    addGuideSteps(safe, putButton(this, "洗  炼", {this, &FighterPotentialPage::washPotential}, {25.7f, 14}));
    putText(this, "潜力提升基本属性", {25.7f, 6}, {.size = 10, .colour = beige});

    putText(this, format("资 质 : %.2f", fighter_.potential_2), {74.3f, 69}, {.size = 14, .colour = beige});
    addChoice({Aptitude, "补髓丹", "洗炼失败资质会下降", purple, {74.3f, 54}}, selections[1], aptitudeChoice);
    addChoice({AptitudeSafe, "补髓益元丹", "洗炼失败资质不下降", orange, {74.3f, 31}}, selections[1], aptitudeChoice);
    putButton(this, "洗  炼", {this, &FighterPotentialPage::washAptitude}, {74.3f, 14});
    putText(this, "资质提升修为获取速度", {74.3f, 6}, {.size = 10, .colour = beige});
}

Node* FighterPotentialPage::addChoice(const Choice& choice, Node* selection, Wash& chosen) {
    putStock(pillOf(choice.mode), choice.place - at(49, 0));
    putPicture(this, "fighter/pattern.png", choice.place + at(27, 10));
    putText(this, choice.name, choice.place + at(27, 10), {.size = 11, .colour = choice.colour});
    putText(this, choice.description, choice.place + at(27, -10), {.size = 10});

    // Outlives this call. The reference to chosen stays valid because it leads to one of the two
    // static choices; a local variable must not be passed here.
    auto choose = [choice, selection, &chosen] {
        chosen = choice.mode;
        ui().setLayerPosition(selection, choice.place.x, choice.place.y);
    };
    // Puts the frame on the remembered pill when the page is built. The other pill of the column
    // does not match and leaves the frame alone.
    if (chosen == choice.mode) choose();
    return putControl(this, SpriteButton::buttonWithColor({this, choose}, ui().getSize(156, 58)), choice.place);
}

void FighterPotentialPage::addGuideSteps(Node* safePill, SpriteButton* wash) {
    GuideSteps* guide = GuideSteps::create(this);
    guide->add({2602, 4203}, safePill);
    guide->add({2603}, wash);
    // At each of these steps a tap washes the character once more. False ends the lesson: his name is purple, or the
    // pills are used up.
    for (int step = 4204; step <= 4230; ++step)
        guide->add({step}, wash, [this] {
            // Looked up afresh, since fighter_ keeps the values from when the page was built.
            const Fighter* character = model().findFighter(GameLogic::sharedGameLogic()->getMyFighterId());
            if (Bag::count(pillOf(PotentialSafe)) < 1 || (character && character->potential_1 >= 1.2)) return false;
            washPotential();
            return true;
        });
}

// Over the right column for the two aptitude modes, over the left one for any other mode.
Point FighterPotentialPage::getSuccessActionPoint(int mode) const {
    return convertToWorld({ui().getSize(mode == Aptitude || mode == AptitudeSafe ? 280 : 90), ui().getSize(200)});
}

void FighterPotentialPage::washPotential() {
    // Reaching the limit exactly already refuses the wash.
    if (fighter_.potential_1 < topPotential) return wash(potentialChoice);
    CommonUI::sharedCommonUI()->showMsgDlg("潜力超过2.0无法洗炼");
}

void FighterPotentialPage::washAptitude() {
    if (fighter_.potential_2 < topAptitude) return wash(aptitudeChoice);
    notice("资质已到顶不能再洗炼");
}

// The shop has only the common pills.
void FighterPotentialPage::wash(Wash mode) {
    const bool lacks = Bag::count(pillOf(mode)) < 1;
    // The safe pills have to be refused before hasOrOffers, which would offer them from the shop.
    // A missing common pill does go on to that offer, and no request is sent.
    if (lacks && mode == PotentialSafe) return notice("凝神易筋丹不够！！！");
    if (lacks && mode == AptitudeSafe) return notice("补髓益元丹不够！！！");
    if (hasOrOffers(pillOf(mode))) requestWash(fighter_.id, mode);
}
