/*
 * Draws a piece's six gem holes in a ring, and lets a tap lead to the dialog that fits the hole's
 * state: punching it, or setting or removing a gem. The page does not alter the piece itself;
 * requests go out when the player answers, and new states show once a page is built anew.
 * onRepRecv only puts the result into words.
 */
#include "UI/upgrade/UpgradeEmbedDlg.h"

#include "UI/common/kit/GuideSteps.h"
#include "UI/pack/PackRequests.h"
#include "UI/shop/ShopBuyTipDlg.h"
#include "base/Log.h"
#include "core/CommonUI.h"
#include "logic/GameLogic.h"
#include "logic/rules/EmbedRules.h"

namespace {

// Gem ids are above 0 and 0 is an empty hole, so a closed one needs a number below both.
constexpr int closed = -1;
// Clockwise from the top.
constexpr Point holePlaces[EmbedRules::holes] = {{50, 81}, {80, 67}, {80, 37}, {50, 25}, {20, 37}, {20, 67}};

void embed(upgrade::Piece piece, int gem) {
    upgrade::requestEmbed(piece, gem, Bag::bound(gem) > 0);
}

// The gem bag answers with a gem to set, or with one to make first.
void onBtnJewlSelect(upgrade::Piece piece, Pair& choice) {
    const int gem = choice.getInt("jewlId");
    // A material means that gems are to be made: that request goes out without a question, and
    // nothing is set into the piece.
    if (const int material = choice.getInt("src_jewlId"))
        return pack::requestComposeGems(material, {choice.getInt("unbinding"), choice.getInt("binding")},
                                        choice.getInt("useItem"));
    ask({.title = "确认镶嵌", .text = "请您确认是否镶嵌这颗宝石？", .yes = [=] { embed(piece, gem); }});
}

}  // namespace

void UpgradeEmbedDlg::init() {
    putPicture(this, "upgrade/embed_pattern.jpg", {50, 52});
    putPiece(this, {50, 52});
    putName({50, 39});
    std::vector<SpriteButton*> holes;
    for (int hole = 0; hole < EmbedRules::holes; ++hole) holes.push_back(addHole(hole));
    putText(this, "请点击宝石孔进行操作", {50, 5}, {.colour = palette::green});

    GuideSteps* guide = GuideSteps::create(this);
    guide->add({1803}, holes[0]);
    guide->add({3702}, holes[1]);
    // What is set into a hole waits until the answer has opened it.
    if (stateOf(0) != closed) guide->add({1805}, holes[0]);
    if (stateOf(1) != closed) guide->add({3704}, holes[1]);
    // The gem bag points at the gem and closes; no question is asked.
    guide->listen({1806}, [piece = pieceId_] { embed(piece, EmbedRules::firstLessonGem); });
}

// jewelIds lists only opened holes: with {12, 0} hole 0 holds gem 12, hole 1 is empty and holes 2
// to 5 are closed.
int UpgradeEmbedDlg::stateOf(int hole) const {
    return hole < int(piece_.jewelIds.size()) ? *std::next(piece_.jewelIds.begin(), hole) : closed;
}

SpriteButton* UpgradeEmbedDlg::addHole(int hole) {
    const int state = stateOf(hole);
    // The press keeps the state found while building, so a tap acts on what the hole shows.
    const Press press{this, [=, this] { state == closed ? offerPunch() : state ? offerRemoval(hole) : offerGems(); }};
    ItemCell* cell = ItemCell::create(std::max(state, 0), {.animated = true, .press = press});
    if (state > 0) cell->setTag(state);
    if (state <= 0)
        putPicture(cell, state == closed ? "fighter/icon-fabao.png" : "upgrade/jewl_embed_hole.png", {0, 0});
    return putControl(this, cell, holePlaces[hole]);
}

// Holes open in their order, whichever was tapped.
void UpgradeEmbedDlg::offerPunch() {
    // The number of open holes picks the stone and the chance. It lies between 0 and 5 here, since
    // a closed hole was tapped.
    const EmbedRules::Punch punch = EmbedRules::punch(int(piece_.jewelIds.size()));
    if (Bag::count(punch.stone) < 1) return shop::offer(punch.stone);
    Pair content;
    content.set("name", punch.name);
    content.set("infor", format("打孔成功率%d%%", punch.chance));
    content.set("confirmText", "打孔");
    CommonUI::sharedCommonUI()->showMsgDlgTypeOne(
        GameLogic::sharedGameLogic()->getItemFile(punch.stone), [piece = pieceId_] { upgrade::requestPunch(piece); },
        content);
}

void UpgradeEmbedDlg::offerGems() {
    Pair gear;
    gear.set("type", item_.type);
    CommonUI::sharedCommonUI()->showUpgradeJewlDlg(
        /*unused*/ 0, [piece = pieceId_](Pair& choice) { onBtnJewlSelect(piece, choice); }, gear);
}

void UpgradeEmbedDlg::offerRemoval(int hole) {
    Pair gem;
    // Slots count from 1 in this exchange: the top hole, 0 here, goes out as 1.
    gem.set("slot", hole + 1);
    gem.set("jewlId", stateOf(hole));
    // The piece id is copied, so the answer does not depend on this page, which may have been
    // replaced meanwhile.
    const auto send = [piece = pieceId_](Pair& answer) {
        upgrade::requestUnembed(piece, answer.getInt("slot"), answer.getInt("detachType"));
    };
    CommonUI::sharedCommonUI()->showUpgradeJewlUnembedDlg(send, gem);
}

void UpgradeEmbedDlg::onRepRecv(EventType type, IPair* payload) {
    const int result = payload->getInt("result");
    switch (type) {
        case EventType_Eq_Punch:
            return noticeResult(result, {"打孔成功 ^<>^ ", "打孔失败 !!", "无法打孔 !!"});
        case EventType_Eq_Unembed:
            return noticeResult(result, {"拆卸成功 !!", "拆卸损坏 !!", "拆卸失败 !!"});
        case EventType_Eq_Embedd:
            return noticeResult(result, {"镶嵌成功！", "同类宝石无法镶嵌！"});
        // Of the results that UpgradeDlg routes to this tab, only the gem upgrade is left. It is
        // reported by its counts, not by the result number.
        default:
            notice(format("合成成功：%d次，失败：%d次", payload->getInt("succTimes"), payload->getInt("failedTimes")));
    }
}
