/*
 * Shows one fighter from two tables under the same id: name, career and figures from the general
 * table, story and signature skill from the introduction table. Everything is laid out once in
 * init. The buttons for the previous and next fighter only call the delegate, which has to do the
 * switching, because fighterId_ does not change here.
 */
#include "UI/hotel/HotelFighterShowPage.h"

#include "UI/common/kit/RowList.h"
#include "UI/hotel/HotelPieces.h"
#include "UI/item/ItemInforSkillView.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/FighterIntroducConfig.h"
#include "config/GeneralConfig.h"
#include "logic/GameLogic.h"
#include "logic/rules/HotelRules.h"

// A signature skill is shown at its best.
constexpr int shownSkillLevel = 9;

void HotelFighterShowPage::init() {
    setContentSize(ui().getSize(470, 270));
    ui().setLayerPosition(this, 50, 45);
    const GeneralInfo general = tables().getGeneralConfig()->getGeneralInfo(fighterId_);
    const FighterIntroducInfo story = tables().getFighterIntroducConfig()->getFighterInfo(fighterId_);
    // The class picks both the background picture and the colour of the name.
    const int fighterClass = HotelRules::classOf(fighterId_);

    Sprite* background = putPicture(this, format("hotel/c%d.png", fighterClass), {50, 50});
    Sprite* head = putPicture(background, GameLogic::sharedGameLogic()->getHeadFile(fighterId_), {12, 85});
    head->setScale(1.2f);
    hotel::addFrame(head);
    // The height is then set in the head's own units, which puts the name 15 below its lower edge
    // instead of on it.
    putText(head, general.name, {50, 0}, {.size = 11, .colour = hotel::classColour(fighterClass)})->setPositionY(-15);
    putPicture(background, format("hotel/t%d.png", general.career), {12, 61}, 2);
    const TextLook figures{.colour = UIAdapter::light, .align = Align::Left};
    putText(background, format("潜力: %.02f", general.potential), {6, 47}, figures);
    putText(background, format("资质: %.02f", general.wit), {6, 42}, figures);
    // A skill of 0 means that the fighter has none, and its place stays empty.
    if (story.skill) addSkill(background, story.skill);
    addIntroduction(story.introduc);

    putButton(this, "上一个", {delegate_.get(), &HotelFighterShowDelegate::onPreBtnClick}, {15, 9.5f});
    putButton(this, "下一个", {delegate_.get(), &HotelFighterShowDelegate::onNextBtnClick}, {50, 9.5f});
    putButton(this, "返  回", {this, &Page::close}, {85, 9.5f});
}

void HotelFighterShowPage::addSkill(Node* background, int skill) {
    const auto show = [this, skill] {
        // The id joins skill and level: skill 12 at level 9 becomes 1209. This holds only while
        // levels stay below 100.
        ItemInforSkillView::create(getParent(), skill * 100 + shownSkillLevel, ItemInforSkillView::SkillId, fighterId_,
                                   {}, /*runeTier*/ shownSkillLevel);
    };
    auto* button = SpriteButton::buttonWithSingleFile({this, show}, format("pskill/%d.jpg", skill));
    putControl(this, background, button, {12, 29})->setScale(1.8f);
    // Added as a child, the frame grows with the button's scale of 1.8 and needs no scale of its
    // own for it.
    hotel::addFrame(button);
}

void HotelFighterShowPage::addIntroduction(const std::string& text) {
    // The whole story is one row of a list that takes its height from the text, so a long story
    // can be scrolled.
    RowList* view = RowList::create(this, {.size = ui().getSize(335, 200), .ownSizes = true});
    ui().setPosition(view, 26.5f, 20);
    view->setRows(1, [text](Node* row, int) {
        Label* label =
            putText(row, text, {0, 0}, {.size = 13, .colour = UIAdapter::light, .width = 325, .align = Align::Left});
        // Anchored at its lower left corner, the label fills the row exactly once the row takes
        // over its size.
        label->setAnchor({0, 0});
        row->setContentSize(label->getContentSize());
    });
}
