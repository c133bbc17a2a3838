/*
 * Builds a column of shortcut buttons from a feature table and the script pages, and keeps the
 * button of the limited gift up to date. refreshUI does the whole layout and may run again at any
 * time; init calls it first, later the events do. The gift has its own path: refreshGift starts a
 * countdown for the gift that ends soonest, its end asks the server for the gifts, and the answer
 * comes back as an event that refreshes the column or hides the button.
 */
#include "UI/panels/LeftPanel.h"

#include <algorithm>
#include <climits>

#include "UI/clan/ClanDlg.h"
#include "UI/clan/ClanListDlg.h"
#include "UI/common/kit/Countdown.h"
#include "UI/common/kit/FindChild.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/daily/DailyRequests.h"
#include "UI/daily/DisciplineDlg.h"
#include "UI/friend/FriendMainDlg.h"
#include "UI/panels/ButtonLines.h"
#include "UI/shop/ShopRequests.h"
#include "UI/shop/TimeLimitGiftFactor.h"
#include "core/Account.h"
#include "core/CommonUI.h"
#include "core/Pair.h"
#include "logic/DataManager.h"
#include "logic/NewbieLogic.h"
#include "logic/records/Clan.h"
#include "logic/records/Shop.h"
#include "logic/rules/ClanRules.h"
#include "logic/rules/GiftRules.h"

namespace {
constexpr float cell = 42;
constexpr int disciplineLevel = 40;

// A login value other than 0 switches the gifts off, whatever the model still lists.
bool isGiftOff() {
    return model().getLoginVars().triggerGift != 0;
}
bool hasGift() {
    return !isGiftOff() && !model().timeLimitGifts().empty();
}
}  // namespace

LeftPanel::LeftPanel(Node* parent) : FeatureButtonPanel(parent, "home/left/") {
    features_ = {
        {"world", {}, [] { CommonUI::sharedCommonUI()->enterScene(SceneType_World); }},
        {"limitGift", hasGift, [] { shop::requestGifts(); }},
        // Friends come with the daily tasks.
        {"friend", when(&NewbieLogic::isDailyTaskMenuOpen),
         Press(this, [this] { FriendMainDlg::create(getParent(), FriendMainDlg::Friends); })},
        {"clan", when(&NewbieLogic::isClanMenuOpen), Press(this, &LeftPanel::onBtnClanClick)},
        // The discipline, which a login variable switches off.
        {"practice", [] { return !model().getLoginVars().mortify && model().getUserLevel() >= disciplineLevel; },
         opens<DisciplineDlg>(DisciplineDlg::Daily, /*rewardMark*/ false)},
    };
    for (EventType type : {EventType_OpenID, EventType_TimeLimitGift, EventType_ActRed}) registerEvent(type);
}

// The box has room for each feature, open or not: 5 features and 2 script pages make it 7 cells
// high. It is not resized when the column turns out shorter.
void LeftPanel::init() {
    // From the first to the last type of page: only its own.
    const size_t slots = features_.size() + scriptPages(InLeftPanel, InLeftPanel).size();
    setContentSize(ui().getSize(cell, cell * float(slots)));
    ui().dock(this, ui().getNotachRect().x, 106, DockType_CornerTL);
    refreshUI();
}

// The order matters: show yields the keys of the column, the pages are then put in between them,
// and only the finished column is given its places.
void LeftPanel::refreshUI() {
    Keys column = show(features_);
    if (hasGift()) refreshGift();
    if (getButton("practice")) {
        // The dot is added before the news are asked for; their answer, EventType_ActRed, switches
        // it.
        addDot("practice");
        daily::requestDiscipline(daily::Discipline::News);
    }
    for (const ScriptPage& page : scriptPages(InLeftPanel, InLeftPanel)) insert(column, page);

    const float u = ui().getSize(cell);
    // Places are centres of cells, hence the half cell from the top left corner. The column runs
    // down, and a further one would start a cell to the right.
    const ButtonLine line{.first = {u / 2, getContentSize().height - u / 2}, .step = {0, -u}, .nextLine = {u, 0}};
    const std::vector<Point> places = lineUp(this, column.size(), line, {takenBy::chatButton()});
    for (size_t i = 0; i < column.size(); ++i) getButton(column[i])->setPosition(places[i]);
}

void LeftPanel::refreshGift() {
    SpriteButton* button = getButton("limitGift");
    // The button may have been hidden when the last gift went.
    button->setVisible(true);
    if (!giftTime_) {
        giftTime_ = ui().createTextLabel("", 110, 10, 10);
        put(button, giftTime_, {1, 0}, 20);
    }
    // The button shows the gift that runs out first: with 300 and 120 seconds left it counts down
    // from 120.
    int seconds = INT_MAX;
    for (const auto& [id, gift] : model().timeLimitGifts())
        seconds = std::min(seconds, GiftRules::giftSecondsLeft(gift));
    // Made once and restarted afterwards, so that one timer alone writes the label and asks for
    // new gifts at its end.
    if (!countdown_)
        countdown_ = Countdown::create(this, seconds, {this, &LeftPanel::updateTimeGift}, shop::requestNewGifts);
    else if (seconds > 0)  // or an answer with a gift that has run out would be asked for at once again
        countdown_->restart(seconds);
}

void LeftPanel::updateTimeGift(int seconds) {
    giftTime_->setString(ui().getTime(seconds));
}

void LeftPanel::onBtnClanClick() {
    if (ClanRules::isMember())
        ClanDlg::create(getParent());
    else
        ClanListDlg::create(getParent());
}

void LeftPanel::onEventFired(EventType type, IPair* payload) {
    // What has come: all gifts, for the player who tapped their button; a new one; those that are left.
    enum { Show = 1, One = 2, Renew = 3 };
    switch (type) {
        // The tasks have changed, which may open features.
        case EventType_OpenID:
            refreshUI();
            break;
        case EventType_ActRed:
            showDot("practice", payload->getInt("discipline"));
            break;
        case EventType_TimeLimitGift: {
            if (isGiftOff()) break;
            const int kind = payload->getInt("type");
            // The last gift is gone: the button is hidden, not removed, and the countdown stops so
            // that it does not ask the server again.
            if (kind == Renew && !hasGift() && getButton("limitGift")) {
                getButton("limitGift")->setVisible(false);
                countdown_->stop();
            }
            if (kind == One || kind == Renew) refreshUI();
            Pair none;
            // A new gift opens its dialog in any case. The answer to a tap opens it only if no
            // such dialog stands on the scene yet, and a renewal opens none.
            if (kind == One || (kind == Show && !findChild<TimeLimitGiftBase>(getParent())))
                CommonUI::sharedCommonUI()->showTimeLimitGiftDlg(none);
            break;
        }
        default:
            break;
    }
}
