#include "UI/panels/HotPanel.h"

#include <algorithm>
#include <climits>

#include "UI/activity/ActivityDlg.h"
#include "UI/common/kit/Countdown.h"
#include "UI/common/kit/GuideSteps.h"
#include "UI/common/kit/RedPointManager.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/script/LuaContainers.h"
#include "UI/common/script/LuaVoyageDlg.h"
#include "UI/daily/DailyDlg.h"
#include "UI/lockevil/LockEvilRequests.h"
#include "UI/pack/DanDingMainDlg.h"
#include "UI/pack/PackRequests.h"
#include "UI/panels/ButtonLines.h"
#include "UI/panels/NumberBadge.h"
#include "UI/practice/PracticeRequests.h"
#include "UI/practice/RewardDlg.h"
#include "UI/shop/ShopRequests.h"
#include "UI/tower/ClimbTowerDlg.h"
#include "core/Account.h"
#include "core/CommonUI.h"
#include "core/DownloadLogic.h"
#include "core/Pair.h"
#include "logic/DataManager.h"
#include "logic/NewbieLogic.h"
#include "logic/records/Daily.h"
#include "logic/records/LockEvil.h"
#include "logic/records/Practice.h"
#include "logic/records/Tower.h"
#include "logic/rules/ActivityRules.h"
#include "logic/rules/ClimbTowerRules.h"

namespace {
constexpr float cell = 42;
constexpr int ordinarySlots = 10;

// What a button's dot needs to know is asked for once.
struct {
    const char* key;
    int z;
    void (*request)();
} constexpr dots[] = {{"onlineGift", 40, practice::requestGift},
                      {"tower", 10, lockEvil::requestState},
                      {"climbTower", 10},
                      {"pot", 40, pack::requestCauldron}};

Press enters(SceneType scene) {
    return [scene] { CommonUI::sharedCommonUI()->enterScene(scene); };
}

// Without all files of the game the player is offered the rest, which he may put off.
void enterTower() {
    if (DownloadLogic::sharedDownloadLogic()->isResourceCompleted())
        CommonUI::sharedCommonUI()->enterScene(SceneType_LockEvilTower);
    else
        CommonUI::sharedCommonUI()->showResourceDlg(CommonUI::RestIsMissing, /*enterHomeOnPostpone*/ false);
}
}  // namespace

HotPanel::HotPanel(Node* parent) : HotButtonPanel(parent) {
    using Newbie = NewbieLogic;
    // The login variable switches the gift off.
    features_ = {
        {"onlineGift", [] { return !model().getLoginVars().onlineGift; }, opens<RewardDlg>()},
        {"dianFengDouJian", when(&Newbie::isDianFengDpuJianOpen), enters(SceneType_DianFengDouJian)},
        {"knockout", when(&Newbie::isBalanceArenaMenuOpen),
         Press(this,
               [this] {
                   if (Node* scene = getParent())
                       LuaDlg::create(scene)->initByLua("GSKnockoutMain.lua", "GSKnockoutMain");
               })},
        {"tower", when(&Newbie::isLockEvilTowerMenuOpen), enterTower},
        {"climbTower", when(&Newbie::isClimbTowerMenuOpen), opens<ClimbTowerDlg>(/*keepQuick*/ false)},
        {"voyage", when(&Newbie::isVoyageMenuOpen), opens<LuaVoyageDlg>()},
        {"arena", when(&Newbie::isArenaMenuOpen), enters(SceneType_GlobalServerBattle)},
        {"pot", when(&Newbie::isPotMenuOpen), opens<DanDingMainDlg>()},
        {"dailytask", when(&Newbie::isDailyTaskMenuOpen), opens<DailyDlg>(/*tab*/ 0)},
        {"activity", {}, opens<ActivityDlg>(/*activityId*/ 0)},
    };
    for (EventType type : {EventType_PanelBtnRedCount, EventType_ActivityList, EventType_RewardDraw,
                           EventType_DanDingOP, EventType_LockEvilEvent, EventType_ClimbTower,
                           EventType_ClimbTowerState, EventType_WorldBossProcess, EventType_LuaShopDiscount})
        registerEvent(type);
}

void HotPanel::init() {
    slots_ = ordinarySlots + int(scriptPages(/*firstType*/ HotRow, /*lastType*/ HotRow).size());
    setContentSize({ui().getSize(cell) * float(slots_), ui().getSize(cell)});
    ui().dock(this, ui().getNotachRect().x, 0, DockType_CornerTR);
    refreshUI();
}

TouchDelegate* HotPanel::prepare(SpriteButton* button, const std::string& key) {
    return RedPointManager::getInstance()->decoratePanelBtn(this, button, key);
}

void HotPanel::refreshUI() {
    hideLight();
    Keys row = show(features_);
    std::erase(row, "onlineGift");
    std::erase(row, "arena");
    addDots();
    refreshClimbTowerDot();

    int dailyLight = -1;
    if (getButton("dailytask")) {
        addDailyMarks();
        showBossTip();
        refreshCornerNumber();
        if (ActivityRules::activeBoss()) dailyLight = int(std::find(row.begin(), row.end(), "dailytask") - row.begin());
    }
    if (!activityCount_) activityCount_ = NumberBadge::create(getButton("activity"), {.x = 30, .y = 22, .z = 2});
    refreshActivityRed();

    // The places that want the one light; the rightmost gets it. It came with the game that the place of a page stays
    // as it was when another page is put in before it. Only that of the daily tasks moves along.
    std::vector<int> litPlaces;
    for (ScriptPage page : scriptPages(/*firstType*/ HotRow, /*lastType*/ Shop)) {
        if (page.type == HotRow) {
            litPlaces.push_back(insert(row, page));
            if (litPlaces.back() <= dailyLight) ++dailyLight;
        } else if (page.type == Shop) {
            page.place = INT_MAX;
            insert(row, page);
            if (addDot(page.key, 40)) shop::requestDiscountGift();
        }
    }
    litPlaces.push_back(dailyLight);
    place(row, litPlaces);

    GuideSteps* steps = guide();
    // The step is about the cauldron, also while that is closed and the pointer stands at the gift.
    steps->add({2801}, getButton(getButton("pot") ? "pot" : "onlineGift"),
               [this] { DanDingMainDlg::create(getParent()); });
    steps->add({1301, 2501, 3901, 4101, 4301}, getButton("dailytask"));
}

void HotPanel::addDots() {
    for (const auto& dot : dots)
        if (addDot(dot.key, dot.z) && dot.request) dot.request();
}

void HotPanel::place(const Keys& row, const std::vector<int>& litPlaces) {
    const float u = ui().getSize(cell);
    const Point end{getContentSize().width - u / 2, u / 2}, corner = convertToWorld(end) + Point(u / 2, -u / 2);
    // Further lines keep clear of what hangs below the last buttons (tracker, gift, boss tip) and of the left columns.
    const float hanging = u * float(std::max<std::ptrdiff_t>(3, row.end() - std::ranges::find(row, "dailytask")));
    const Rect card = takenBy::profileCard();
    const std::vector<Rect> taken{card, {corner.x - hanging, 0, hanging, corner.y}, {0, 0, card.width / 2, card.y}};

    // From the right; the arena's place is the last.
    const std::vector<Point> places = lineUp(this, row.size() + 1, {end, {-u, 0}, {0, -u}}, taken);
    for (size_t i = 0; i < row.size(); ++i) {
        const Point at = places[row.size() - 1 - i];
        getButton(row[i])->setPosition(at);
        if (std::count(litPlaces.begin(), litPlaces.end(), int(i))) showLight(at);
    }
    if (SpriteButton* arena = getButton("arena")) arena->setPosition(places.back());
    if (SpriteButton* gift = getButton("onlineGift"))
        gift->setPosition(getButton("activity")->getPosition() - Point(14, u + 11));
}

void HotPanel::refreshCornerNumber() {
    showDailyCount(ActivityRules::countDue() + ActivityRules::countUnclaimedAwards());
}

void HotPanel::refreshActivityRed() {
    activityCount_->show(RedPointManager::getInstance()->searchPanelBtnRedCount(getKey(), "activity"));
}

// That this dot and the lock-evil tower's never go out again came with the game.
void HotPanel::refreshClimbTowerDot() {
    const ClimbTowerData& tower = model().getClimbTowerData();
    if (tower.awardCount < ClimbTowerRules::awardsOfDay || tower.ticketCount) showDot("climbTower", true);
}

// The server tells the time that is left, but not when it is over.
void HotPanel::awaitGift(int seconds) {
    if (giftTime_) return giftTime_->restart(seconds);
    const auto show = [this](int secondsLeft) { showDot("onlineGift", !secondsLeft); };
    giftTime_ = Countdown::create(this, seconds, {this, show});
}

void HotPanel::onEventFired(EventType type, IPair* payload) {
    switch (type) {
        case EventType_PanelBtnRedCount:
            if (payload->getString("panel") == getKey()) refreshActivityRed();
            break;
        case EventType_ActivityList:
            refreshCornerNumber();
            break;
        case EventType_RewardDraw:
            awaitGift(model().getRewardData().countDown);
            break;
        case EventType_DanDingOP:
            if (!payload->getInt("type"))  // others come without these values
                showDot("pot", payload->getInt("currentValue") == payload->getInt("totalValue"));
            break;
        case EventType_LockEvilEvent:
            // He guards no layer.
            if (model().getLockEvilTowerObject().my_deamon_layer <= 0) showDot("tower", true);
            break;
        case EventType_ClimbTower:
        case EventType_ClimbTowerState:
            refreshClimbTowerDot();
            break;
        case EventType_WorldBossProcess:
            setBossTipVisible(payload->getInt("showBoss"));
            break;
        case EventType_LuaShopDiscount:
            // The shop is page 1. News of type 2 tell whether its gift was taken.
            if (payload->getInt("type") == 2) showDot("1", !payload->getInt("isGetExGift"));
            break;
        default:
            HotButtonPanel::onEventFired(type, payload);
    }
}
