/*
 * Offers the strengthenings in a two-column list and marks those already bought. bought_ decides
 * how a row is drawn: it is replaced when the full list arrives and grows by one id when a
 * purchase is confirmed. The gold label follows the user record separately. Buying goes from the
 * row's button through a phase check and a question to the request.
 */
#include "UI/clan/war/BattleIntensifyDlg.h"

#include "UI/clan/war/WarLook.h"
#include "UI/clan/war/WarRequests.h"
#include "UI/common/kit/DialogFrame.h"
#include "base/Log.h"
#include "logic/DataManager.h"
#include "logic/records/Clan.h"
#include "logic/records/Player.h"
#include "logic/rules/ClanRules.h"

using namespace clanWar;
using clan::leftAligned, clan::outlined;

// By their ids, from 1.
constexpr std::array names{"攻击强化", "防御强化", "生命强化", "身法强化", "命中强化", "闪避强化",
                           "暴击强化", "暴击伤害", "破击强化", "反击强化", "法术抵抗", "灵气再生"};

void BattleIntensifyDlg::init() {
    registerEvent(EventType_UserInfoChange);
    registerEvent(EventType_ClanWarInSideArrived);
    DialogFrame::small(this, {.size = {336, 223}});
    putText(this, "强化帮战能力", {50, 92.8f}, outlined(clan::centred(13)));
    clan::drawFrame(this, {7, 24, 323, 169});
    list_ = clan::putList(this, {317, 160}, 65, {3, 12.55f}, 2);
    gold_ = putText(this, "", {5.95f, 6.5f}, outlined(leftAligned(12)));
    putText(this, "强化状态将维持一局战斗", {54.4f, 6.5f}, outlined(leftAligned(12)));

    showGold();
    // Shows at once what the model already holds; the request below then brings the current list,
    // which arrives as Strengthenings.
    readBought();
    requestStrengthenings();
}

void BattleIntensifyDlg::showGold() {
    gold_->setString(format("当前仙石 : %u", model().getUser().gold));
}

void BattleIntensifyDlg::readBought() {
    const auto& ids = model().getClanWarInSideFightInfo().skillFlagList;
    // Replaces the set instead of adding to it, so that ids missing from the new list are offered
    // again.
    bought_ = {ids.begin(), ids.end()};
    showOffers();
}

void BattleIntensifyDlg::showOffers() {
    // Rows count from 0 and ids from 1: row 0 draws id 1, whose name is names[0].
    list_->setRows(int(names.size()), [this](Node* cell, int index) { drawOffer(cell, index + 1); });
}

void BattleIntensifyDlg::drawOffer(Node* cell, int id) {
    Node* row = put(cell, ui().createLayer(154, 60), {1.4f, 0});
    putPicture(row, "task/qianghua1.png", {50, 50});
    putPicture(row, "task/headframe2.png", {19.48f, 50});
    putPicture(row, format("clanConstruct/b%d.jpg", id), {19.48f, 50})->setScale(2.1f);
    putText(row, names[id - 1], {37.9f, 77.5f}, leftAligned(12));
    // A bought strengthening gets a mark in place of price and button, and so cannot be chosen
    // twice.
    if (bought_.contains(id)) {
        putPicture(row, "task/qianghuaT.png", {64, 29.1f});
        return;
    }
    putText(row, format("x %u", ClanRules::warSkillPrice), {72.4f, 77.5f}, leftAligned(12));
    putPicture(row, "home/profile/gold.png", {89.6f, 77.5f});
    list_->putButton(row, "购 买", {this, [this, id] { askToBuy(id); }}, {62.6f, 29.1f});
}

void BattleIntensifyDlg::askToBuy(int id) {
    // Both must hold: the war as a whole is on, and the current round is still being prepared.
    if (model().getClanWarOutFightInfo().status != War || model().getClanWarInSideFightInfo().status != Preparing)
        return clan::prompt("帮派战技能只有在准备阶段才能使用 !");
    // When the fight begins under the question, this dialog goes, and nothing is bought any more.
    ask(format("帮派战使用技能需要消耗%u仙石哦 !", ClanRules::warSkillPrice), {this, [id] { requestStrengthen(id); }});
}

void BattleIntensifyDlg::onEventFired(EventType type, IPair* payload) {
    if (type == EventType_UserInfoChange) return showGold();
    // Of the two registered events just the clan war one gets this far; the gold update has
    // returned before the payload is read.
    const int news = payload->getInt("type");
    if (news == Strengthenings) readBought();
    // insert() reports false for an id already in the set, so repeated news does not redraw the
    // list.
    if (news == Strengthened && bought_.insert(model().getClanWarInSideFightInfo().skillID).second) showOffers();
}
