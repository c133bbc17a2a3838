/*
 * Lets the player put a fighter on each of two sides, tick what they are to exchange and send it
 * as one request. The choice is kept in ids_, with 0 for an empty side, and show redraws a side
 * from it. The ticks are kept as flags in ticks_ and hold only for the pair they were made for, so
 * a new fighter on either side clears them.
 */
#include "UI/fighter/FighterInheritPage.h"

#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/FighterFaceSprite.h"
#include "UI/fighter/FighterInheritDlgs.h"
#include "UI/fighter/FighterRequests.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Fighter.h"
#include "logic/rules/FighterRules.h"

using namespace fighter;

namespace {
// Of the node that holds what a side shows, in a row or on a portrait's button; the right side's is the next.
constexpr int sideTag = 100;

// How a request names each row.
constexpr int flags[inheritRows] = {FighterRules::InheritLevel,
                                    FighterRules::InheritPotential | FighterRules::InheritAptitude,
                                    FighterRules::InheritSoul, FighterRules::InheritPills};
}  // namespace

// --- Layout

void FighterInheritPage::init() {
    setContentSize(ui().getSize(470, 282));
    ui().setLayerPosition(this, 50, 45.5f);
    Sprite* background = putPicture(this, "fighter/inherit/bk.jpg", {50, 50});
    for (Side side : {Left, Right}) {
        Sprite* frame = side == Left ? putPicture(background, "fighter/inherit/left.png", {18.2f, 85.4f})
                                     : putPicture(background, "fighter/inherit/right.png", {80.9f, 85.4f});
        auto* button = SpriteButton::buttonWithColor({this, [=, this] { onBtnFaceClick(side); }}, ui().getSize(69, 69));
        // The left portrait sits at 62 and the right one at 38, each 12 from the middle of its
        // frame, as the frames mirror each other.
        faces_[side] = putControl(this, frame, button, {side == Left ? 62.f : 38.f, 50});
    }
    putText(background, "点击头像更换散仙", {50, 69.9f}, {.colour = beige});
    addRow(background, LevelRow, "等级", 55.3f);
    addRow(background, PotentialRow, "潜力", 42.5f);
    addRow(background, SoulRow, "元神", 29.4f);
    addRow(background, PillsRow, "仙丹", 16);
    // Has to come after the portraits and rows are made, since show hangs its nodes on them. With
    // no choice yet, it draws the empty look.
    show(Left);
    show(Right);

    // The dialogs opened here are given the grandparent, so they do not hang on this page or its
    // direct parent.
    const Press help(this, [this] { FighterInheritHelpDlg::create(getParent()->getParent()); });
    putControl(this, background, ui().createCommonButton("换功说明", help), {27, 9.1f});
    putControl(this, background, ui().createCommonButton("开始换功", {this, &FighterInheritPage::onBtnInheritClick}),
               {73, 9.1f});
}

void FighterInheritPage::addRow(Node* background, InheritRow row, const char* caption, float y) {
    Node* node = rows_[row] = put(background, ui().createFrameLayer(411, 33), {9.9f, y});
    putText(node, caption, {-5, 50}, {.colour = orange});
    putPicture(node, "fighter/inherit/double-arrow.png", {37.3f, 50});
    const Press toggle{this, [=, this] { onBtnCheckClick(row); }};
    // The box is named by its row's flags, and the potential row carries two, so one tick
    // exchanges potential and aptitude together. A tap goes to onBtnCheckClick, which decides
    // whether the tick changes.
    putControl(this, node, ticks_.createBox(flags[row], toggle), {95.3f, 50});
    if (row == PotentialRow)
        putControl(this, node, ui().createCommonButton("预 览", {this, &FighterInheritPage::onBtnPreviewClick}),
                   {83, 50});
}

void FighterInheritPage::show(Side side) {
    // An empty side, or an id the model no longer knows, gives null and shows the placeholder
    // picture and "无" in each row.
    const Fighter* fighter = chosen(side);
    auto* face =
        FighterFaceSprite::create(fighter ? GameLogic::sharedGameLogic()->getHeadFile(fighter->id) : "item/g0000.jpg",
                                  side == Left ? "common/item_bk7.png" : "common/item_bk5.png");
    face->setFaceScale(0.9f);
    // One tag is enough here, because each side has its own button. The old face is removed first,
    // or a second choice would lie on top of it.
    faces_[side]->removeChildByTag(sideTag);
    faces_[side]->addChild(face, 0, sideTag);

    for (int i = 0; i < inheritRows; ++i) {
        Node* row = rows_[std::size_t(i)];
        Layer* texts = ui().createLayer(411, 33);
        row->removeChildByTag(sideTag + side);
        // A row holds the texts of both sides, so the side is part of the tag and redrawing one
        // leaves the other.
        row->addChild(texts, 1, sideTag + side);
        const TwoLines lines = fighter ? inheritance(*fighter, InheritRow(i)) : TwoLines{"无"};
        const float x = side == Left ? 16 : 59;
        // A single line stands in the middle at 50; with a second line the first moves up to 71
        // and the second goes to 29.
        putText(texts, lines.upper, {x, lines.lower.empty() ? 50.f : 71.f}, {.size = 11, .colour = beige});
        putText(texts, lines.lower, {x, 29}, {.size = 11, .colour = beige});
    }
}

const Fighter* FighterInheritPage::chosen(Side side) const {
    return ids_[side] ? model().findFighter(ids_[side]) : nullptr;
}

// --- Handlers

void FighterInheritPage::onBtnFaceClick(Side side) {
    FighterInheritSelectFighterDlg::create(getParent()->getParent(), ids_, {this, [=, this](int id) {
                                                                                // The picker can answer after this page has left the
                                                                                // stage, and then the choice is dropped.
                                                                                if (isOnStage())
                                                                                    onFighterSelected(side, id);
                                                                            }});
}

void FighterInheritPage::onFighterSelected(Side side, int fighterId) {
    ids_[side] = fighterId;
    show(side);
    // Whether a row may be exchanged depends on both fighters, so ticks granted to the former pair
    // are not kept.
    ticks_.clear();
}

void FighterInheritPage::onBtnCheckClick(InheritRow row) {
    // The pair is checked first, because the rule for the row reads both fighters. A null refusal
    // means the row may be exchanged.
    const char* refusal = hasBoth() ? inheritRefusal(*chosen(Left), *chosen(Right), row) : "需要选择两个散仙";
    if (!refusal) return ticks_.toggle(flags[row]);
    notice(refusal);
    // A refused row is set to unticked explicitly, not toggled, so it ends up off whatever it was
    // before.
    ticks_.set(flags[row], false);
}

void FighterInheritPage::onBtnPreviewClick() {
    if (!hasBoth()) return notice("需要选择两个散仙");
    FighterInheritPreviewDlg::create(getParent()->getParent(), *chosen(Left), *chosen(Right));
}

void FighterInheritPage::onBtnInheritClick() {
    if (!hasBoth()) return notice("必须选择两个散仙");
    // No flags at all means no row is ticked, and nothing is sent.
    if (!ticks_.getFlags()) return notice("请选择需要传承的项目");
    requestInherit(ids_[Left], ids_[Right], ticks_.getFlags());
}
