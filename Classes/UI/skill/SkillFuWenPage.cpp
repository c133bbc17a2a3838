/*
 * Lets the player pick a skill, see its rune, and melt materials into it, unseal it or disperse
 * it. A tap on a skill sets chosen_, and the other actions refuse to start until that names a
 * skill class. Requests change nothing on the page by themselves: the server's news comes in
 * through onMsg(), which redraws the rune and, where needed, the materials. Callbacks given to
 * other windows hold copies of the ids instead of the page, since the dialog may replace it while
 * they are open.
 */
#include "UI/skill/SkillFuWenPage.h"

#include "UI/common/dialogs/ItemHandleDlg.h"
#include "UI/common/kit/ItemCell.h"
#include "UI/common/kit/RowList.h"
#include "UI/common/widgets/FighterFaceSprite.h"
#include "UI/common/widgets/ProgressBars.h"
#include "UI/item/ItemInforItemView.h"
#include "UI/item/ItemInforSkillView.h"
#include "UI/item/ItemInforTrumpView.h"
#include "UI/skill/SkillFuWenDestroyDlg.h"
#include "UI/skill/SkillRequests.h"
#include "UI/skill/SkillTexts.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "config/SkillDataConfig.h"
#include "config/SkillFuWenConfig.h"
#include "core/CommonUI.h"

using namespace skill;
using namespace SkillRules;

namespace {

constexpr Point slotPlaces[runeSlots] = {{18.3f, 56.3f}, {78.3f, 56.3f}, {18.3f, 30.7f}, {78.3f, 30.7f}};
constexpr Point ballPlaces[runeBalls] = {{50, 91.4f},   {76.6f, 80.7f}, {91.7f, 57.9f}, {89.4f, 29},   {68.2f, 8.8f},
                                         {33.1f, 8.8f}, {9.4f, 29},     {8.3f, 57.9f},  {22.1f, 80.7f}};
// The "flag" of the server's news.
constexpr int runeChanged = 1, runeDispersed = 3;

// `flagA` balls are lit, of the `flagB` that are open.
std::string ballPicture(const FuWenInfo* rune, int ball) {
    // With flagA 2 and flagB 5, balls 0 and 1 get their colours, 2 to 4 the open picture and 5 to
    // 8 the closed one. Without a rune all nine are closed.
    constexpr int colours[runeBalls] = {1, 1, 1, 2, 2, 2, 3, 3, 4};
    if (!rune || ball >= rune->flagB) return "upgrade/melt_sphere_1.png";
    return ball < rune->flagA ? format("skill/fuwen_q%d.png", colours[ball]) : "upgrade/melt_sphere_2.png";
}

// The rune is looked up on confirming: an answer may have changed its id while the player was counting.
void askHowMany(int fighterId, int skillClass, const Bag::Cell& material) {
    Pair item;
    item.set("type", ItemHandleDlg::Confirms);
    item.set("op_mode", 1);  // any but ItemInfor::Use, which asks for a fighter
    item.set("curPile", material.count);
    // The cell sent carries the chosen number in place of the pile's count. If the rune is gone by
    // then, nothing is sent.
    const Callback melt = [=](Pair& answer) {
        if (const FuWenInfo* rune = findFuWenInfo(fighterId, skillClass))
            requestMelt(fighterId, rune->fuwenId, {material.itemId, answer.getInt("choseNum"), material.bound});
    };
    CommonUI::sharedCommonUI()->showItemHandleDlg(item, melt, {}, {});
}

}  // namespace

SkillFuWenPage* SkillFuWenPage::create(Dialog* dialog, int fighterId) {
    return built(new SkillFuWenPage(dialog, fighterId));
}

// --- Layout

void SkillFuWenPage::init() {
    const float margin = ui().getSize(6);
    const Size view(getContentSize().width - 2 * margin, getContentSize().height);
    Sprite* left = Sprite::create("skill/fuwen1.jpg");
    const Size side = left->getContentSize();

    // Not in the touch list: only the melt button moves it.
    addChild(view_ = ScrollView::create(view));
    view_->setPosition(margin, 0);
    // The content is wider than the view by one side panel. With a view of 600 and sides of 200,
    // the panels span 0 to 200, 200 to 600 and 600 to 800, so a slide of 200 swaps the skills for
    // the materials while the centre stays in sight.
    view_->setContentSize({view.width + side.width, view.height});
    view_->setDirection(ScrollView::Direction::Horizontal);
    view_->setDragging(false);
    auto addPanel = [&](Node* panel, float x, float width) {
        view_->addChild(panel);
        panel->setContentSize({width, side.height});
        panel->setPosition(x, (view.height - side.height) / 2);
        return panel;
    };
    initLeft(addPanel(left, 0, side.width));
    initCenter(addPanel(Node::create(), side.width, view.width - side.width));
    initRight(addPanel(Node::create(), view.width, side.width));
    // Both fill widgets that the three init methods above have created, so they come last.
    showFuWenArea();
    showMaterials();
}

void SkillFuWenPage::initLeft(Node* panel) {
    std::vector<RuneSkill> skills = runeSkills(getFighter());
    // Pads the list with empty entries, or cuts it, to exactly runeSlots, so that the loop can
    // index every slot. An empty slot still gets a button, whose tap asks the player to equip a
    // skill.
    skills.resize(runeSlots);
    for (int slot = 0; slot < runeSlots; ++slot)
        putSkill(panel, skills[slot], {this, [this, skill = skills[slot]] { onBtnSkillClick(skill); }},
                 slotPlaces[slot]);
    disperseButton_ = ui().createCommonButton("符文散功", {this, &SkillFuWenPage::onDestroyFuWenClick});
    // Disabled until showFuWenArea() finds a chosen skill whose rune canDisperse() accepts.
    putControl(this, panel, disperseButton_, {50, 92})->setDisable(true);
    putText(panel, "经验大于10的符文才能被散功", {50, 84}, {.colour = beige});
}

void SkillFuWenPage::initCenter(Node* panel) {
    plate_ = putPicture(panel, "upgrade/melt_pattern.jpg", {50, 65});
    // The picture is the upgrade dialog's, and may be wider than the room here.
    plate_->setScale(0.96f * std::min(1.f, panel->getContentSize().width / plate_->getContentSize().width));
    bar_ = SimpleProgressBar2::create("fighter/exp_frame.png", "", "fighter/exp_content.png", /*unused*/ true,
                                      /*start*/ barEdge, /*end*/ 1 - barEdge, /*y*/ 0.5f);
    barLabel_ = putText(put(panel, bar_, {50, 25}), "", {50, 50}, {.size = 10, .colour = beige, .outline = true});
    meltButton_ = ui().createCommonButton("熔 炼", {this, &SkillFuWenPage::onBtnForgeClick});
    putControl(this, panel, meltButton_, {30, 13});
    putControl(this, panel, ui().createCommonButton("解 封", {this, &SkillFuWenPage::onBtnUnsealClick}), {70, 13});
}

void SkillFuWenPage::initRight(Node* panel) {
    const float gap = ui().getSize(4);
    const Size box(panel->getContentSize().width, panel->getContentSize().height - ui().getSize(22));
    putText(panel, "请选择熔炼材料", {50, 96}, {.size = 14, .colour = beige});
    ui().drawFrameInRect(panel, {{}, box});
    // The sprite is made only to measure the picture that showMaterials() puts into each cell; the
    // gap separates the rows.
    const float rowHeight = Sprite::create("pack/item_pattern.png")->getContentSize().height + gap;
    list_ = RowList::create(
        nullptr, {.size = {box.width - 2 * gap, box.height - 2 * gap}, .cell = {0, rowHeight}, .columns = 3});
    putControl(this, panel, list_, {})->setPosition(gap, gap);
    list_->onTap = {this, &SkillFuWenPage::onItemsClick};
}

void SkillFuWenPage::putSkill(Node* parent, const RuneSkill& skill, Press press, Point place) {
    auto* face = FighterFaceSprite::create("", "common/item_bk5.png");
    // An entry with a trump item shows that item even if it has a skill id too. With neither, only
    // the empty frame is left.
    if (skill.trumpItem)
        face->changeAnimationFace(skill.trumpItem);
    else if (skill.skillId)
        face->changeFace(skillPicture(skill.skillId));
    putControl(this, parent, SpriteButton::buttonWithColor(press, face->getContentSize()), place)->addChild(face);
}

void SkillFuWenPage::showFuWenArea() {
    const FuWenInfo* rune = findFuWenInfo(fighterId_, getSkillClass());
    // The balls, the skill's button and its name are all children of the plate and go together
    // here, so whatever is put on the plate has to be drawn again below.
    plate_->removeAllChildren();
    for (int ball = 0; ball < runeBalls; ++ball) putPicture(plate_, ballPicture(rune, ball), ballPlaces[ball], 1);
    showProgress(rune);
    // Placed after the balls and the progress, so that an empty choice still shows the closed
    // balls and an empty count.
    if (!getSkillClass()) return disperseButton_->setDisable(true);

    // Without a rune the button stays as it was, which came with the game.
    if (rune) disperseButton_->setDisable(!canDisperse(*rune));
    putSkill(plate_, chosen_, {this, &SkillFuWenPage::onTipClick}, {49.5f, 51});
    putText(plate_, tables().getSkillDataConfig()->getSkillDataInfoBySkillId(chosen_.skillId).name, {49.5f, 28},
            {.colour = beige, .outline = true});
}

void SkillFuWenPage::showProgress(const FuWenInfo* rune) {
    // Once every open ball is lit the bar is shown full and the numbers are hidden. Without a rune
    // allLit is false and the label reads "0/0".
    const bool allLit = rune && rune->flagA == rune->flagB;
    const std::uint32_t gathered = rune ? rune->attrB : 0, needed = rune ? rune->attrA : 0;
    bar_->setProgress(allLit ? 1 : barShare(gathered, needed));
    barLabel_->setString(format("%u/%u", gathered, needed));
    barLabel_->setVisible(!allLit);
}

void SkillFuWenPage::showMaterials() {
    // Rows refer to materials_ by index, both when they are built and when they are tapped, so the
    // vector and the row count must be renewed together.
    materials_ = collectMaterials();
    list_->setRows(int(materials_.size()), [this](Node* row, int index) {
        const Bag::Cell& material = materials_[index];
        const ItemInfo item = tables().getItemConfig()->getItemInfo(material.itemId);
        Node* cell = putPicture(row, "pack/item_pattern.png", {50, 50});
        const Press press(this, [this, index] { onItemsClick(index); });
        list_->putControl(
            cell, ItemCell::create(material.itemId, {.count = material.count, .bound = material.bound, .press = press}),
            {50, 65});
        putText(cell, item.name, {50, 19},
                {.size = 10, .colour = ui().getColorByItemColorType(item.color), .width = 54});
    });
    list_->showTop();
}

// --- Handlers

bool SkillFuWenPage::refusesWithoutSkill() const {
    // True, with a notice shown, while no skill is chosen; the handlers then return at once.
    return refuses(getSkillClass() ? "" : "请先选择技能");
}

void SkillFuWenPage::onBtnSkillClick(const RuneSkill& skill) {
    const int skillClass = classOf(skill.skillId);
    // Cleared first, so a refused tap also drops the previous choice and leaves the plate empty.
    // The argument must therefore not be chosen_ itself; the buttons pass their own copies.
    chosen_ = {};
    if (!skillClass)
        notice("请先装备技能");
    else if (!tables().getSkillFuWenConfig()->isSkillCanEmbedFuWen(skillClass))
        notice("该技能不能熔炼符文");
    else
        chosen_ = skill;
    showFuWenArea();
}

void SkillFuWenPage::onTipClick() {
    // The page's parent is the dialog, so the window is attached beside the dialog and does not
    // vanish when the page is replaced.
    Node* scene = getParent()->getParent();
    if (chosen_.trumpNumber)
        ItemInforTrumpView::create(scene, chosen_.trumpNumber, ItemInforTrumpView::View, {}, fighterId_);
    else
        ItemInforSkillView::create(scene, chosen_.skillId, ItemInforSkillView::RuneSkillId, fighterId_);
}

void SkillFuWenPage::onBtnForgeClick() {
    // The way back is always open: a skill can still be tapped while it slides out of sight.
    if (!showsMaterials_ && refusesWithoutSkill()) return;
    showsMaterials_ = !showsMaterials_;
    // Offset 0 shows skills and rune; the minimum offset shows rune and materials.
    view_->setContentOffset({showsMaterials_ ? view_->getMinOffset().x : 0, 0}, true);
    meltButton_->setText(showsMaterials_ ? "取消" : "熔炼");
    // The other button slides under the finger: a second tap would spend a stone.
    CommonUI::sharedCommonUI()->showPendingWithoutEvent(0.3f);
}

void SkillFuWenPage::onItemsClick(int index) {
    if (refusesWithoutSkill()) return;
    // Copied, because news from the server may refill materials_ while the information window is
    // open.
    const Bag::Cell material = materials_[index];
    const Callback melt = [fighterId = fighterId_, skillClass = getSkillClass(), material] {
        askHowMany(fighterId, skillClass, material);
    };
    ItemInforItemView::createWithPackItemPage(getParent()->getParent(), material.itemId, ItemInforItemView::RuneMelt,
                                              {.firstButton = melt});
}

void SkillFuWenPage::onBtnUnsealClick() {
    if (refusesWithoutSkill()) return;
    // The stone depends on the rune, which may be null here. The player is told which of the two
    // kinds he lacks.
    const int stone = unsealStone(findFuWenInfo(fighterId_, getSkillClass()));
    if (Bag::count(stone) < 1) return notice(stone == fineUnsealStone ? "需要高级符文解封石" : "需要初级符文解封石");
    requestUnseal(fighterId_, runeIdOf(fighterId_, getSkillClass()));
}

void SkillFuWenPage::onDestroyFuWenClick() {
    if (refusesWithoutSkill()) return;
    SkillFuWenDestroyDlg::create(getParent()->getParent(),
                                 [fighterId = fighterId_, skillClass = getSkillClass()](bool withCharm) {
                                     // The rune's id is looked up on confirming, not when the
                                     // question is opened, so it is the current one that is sent.
                                     requestDisperse(fighterId, runeIdOf(fighterId, skillClass), withCharm);
                                 });
}

void SkillFuWenPage::onMsg(const IPair& news) {
    const int flag = news.getInt("flag");
    // Flag 1 renews materials and rune, flag 3 gives a notice and renews the rune, and other flags
    // change nothing.
    if (flag == runeChanged) showMaterials();
    if (flag == runeDispersed) notice("散功成功");
    if (flag == runeChanged || flag == runeDispersed) showFuWenArea();
}
