/*
 * Shows the fighters who can be sent into retreat beside those who are in it, and keeps the second
 * list up to date. init() builds both lists and asks for the retreats, which come as an event and
 * fill the right side. The answers to a begin or a change only lead to another request for the
 * list, so there is one way to redraw it. The heads are built once; whether a fighter can go is
 * tested when he is pressed.
 */
#include "UI/practice/RetreatMainDlg.h"

#include <algorithm>

#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/GuideSteps.h"
#include "UI/common/kit/RowList.h"
#include "UI/practice/PracticeRequests.h"
#include "UI/practice/RetreatListItem.h"
#include "UI/practice/SelectRetreatPage.h"
#include "logic/DataManager.h"
#include "logic/FighterLook.h"
#include "logic/GameLogic.h"
#include "logic/GuideTasks.h"
#include "logic/NewbieLogic.h"
#include "logic/records/Fighter.h"
#include "logic/records/Practice.h"
#include "logic/rules/FighterRules.h"

namespace {
// Compared with the "type" of the answer, so the order is fixed. It is the order of the requests
// too, and endedEarly equals the End that requestRetreatEnd() sends.
enum Answer { List, Begun, Changed };
constexpr int endedEarly = 1;
// The tutorial's lesson on retreats.
constexpr int lesson = 41;
}  // namespace

void RetreatMainDlg::init() {
    // Comes before the request at the end, so that its answer finds a listener.
    registerEvent(EventType_RetreatOP);
    Sprite* background = DialogFrame::full(this, {.title = "闭关"}).background;
    const Size size = background->getContentSize();
    // Shares of the background's width: the left frame ends at 0.03 + 0.15 = 0.18, where the right
    // one begins.
    for (auto [x, width] : {std::pair(0.03f, 0.15f), {0.18f, 0.8f}})
        ui().drawFrameInRect(background,
                             {x * size.width, 0.02f * size.height, width * size.width, 0.87f * size.height});
    putText(this, "闭关修炼的经验每小时结算一次！", {60, 8}, {.size = 14, .colour = UIAdapter::light});

    createSanXianBtnsScrollUI();
    // With `ownSizes` all rows are built at once, since the countdowns out of sight have to run too.
    retreats_ = RowList::create(this, {.size = ui().getSize(352, 236), .gap = ui().getSize(5), .ownSizes = true});
    ui().setPosition(retreats_, 21.4f, 13);
    practice::requestRetreatList();
}

void RetreatMainDlg::createSanXianBtnsScrollUI() {
    std::vector<int> ids;
    // Characters do not go into retreat, so they get no head.
    for (const auto& [id, fighter] : model().getFighters())
        if (!FighterRules::isCharacter(id)) ids.push_back(id);
    heads_ = RowList::create(
        this, {.size = {ui().getSize(50), 0.82f * getContentSize().height}, .cell = ui().getSize(50, 53)});
    ui().setPosition(heads_, 5.3f, 5);
    // The callback holds its own copy of the ids, because rows of this list can be built after the
    // method has returned.
    heads_->setRows(int(ids.size()), [this, ids](Node* row, int index) {
        const int id = ids[size_t(index)];
        auto* head = SpriteButton::buttonWithSingleFile({this, [this, id] { chooseFighter(id); }},
                                                        GameLogic::sharedGameLogic()->getHeadFile(id));
        // The tag lets the guide find this button again below.
        heads_->putControl(row, head, {50, 50})->setTag(id);
        putPicture(row, "common/item_bk2.png", {50, 50}, 2);
    });

    auto* guide = GuideSteps::create(this);
    const int row = int(std::ranges::find(ids, drummer) - ids.begin());
    // A fighter who is not there gives a row equal to the number of ids. A step such as 4103
    // belongs to lesson 4103 / 100 = 41.
    if (row == std::ssize(ids) || NewbieLogic::sharedNewbieLogic()->getPointerID() / 100 != lesson)
        return guide->listen({4103}, [] { return false; });  // ends a lesson that cannot go on
    // The row is brought into view first, since the next line needs it built.
    heads_->showRow(row);
    guide->add({4103}, heads_->getRow(row)->getChildByTag(drummer), [this] { return chooseFighter(drummer); });
}

void RetreatMainDlg::createRetreatBtnsScrollUI() {
    const auto& list = model().getCTRetreatHeroInfoData();
    // A copy that can be indexed and stays the same when the model's list changes.
    const std::vector retreats(list.begin(), list.end());
    retreats_->setRows(int(retreats.size()), [this, retreats](Node* row, int index) {
        RetreatListItem* item = RetreatListItem::create(retreats_, retreats[size_t(index)]);
        row->addChild(item);
        row->setContentSize(item->getContentSize());
    });
}

// Only an opened page gives true, as its pointer turns into the bool. The notices fall through to
// the false at the end, and an unknown id gives false without a word.
bool RetreatMainDlg::chooseFighter(int fighterId) {
    const Fighter* fighter = model().findFighter(fighterId);
    if (!fighter) return false;
    if (model().isFighterInRetreat(fighter->id))
        notice("散仙已经在闭关中");
    else if (fighter->level >= model().getUserLevel())
        notice("闭关散仙等级不得超过主将等级");
    else
        return SelectRetreatPage::create(this, fighterId);
    return false;
}

void RetreatMainDlg::onEventFired(EventType, IPair* payload) {
    const int answer = payload->getInt("type");
    if (answer == List) createRetreatBtnsScrollUI();
    if (answer == Begun || answer == Changed) practice::requestRetreatList();
    // "subType" matters only for a change: hurrying a fighter renews the list but brings no
    // notice.
    if (answer == Changed && payload->getInt("subType") == endedEarly)
        notice("散仙<" + FighterLook::fighterName(payload->getInt("heroID")) + ">已经出关");
}
