/*
 * Shows the discipline under four tabs whose pages are drawn by Lua scripts. Choosing a tab builds
 * its page at once and then asks the server for its data. When an event announces a new type of
 * answer, the page is built again with that type; other events deliver the marks or a jump to
 * another feature.
 */
#include "UI/daily/DisciplineDlg.h"

#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/script/LuaContainers.h"
#include "UI/common/widgets/TabButton.h"
#include "UI/daily/DailyJumps.h"
#include "UI/daily/DailyRequests.h"

using daily::Discipline;

DisciplineDlg* DisciplineDlg::create(Node* parent, int tab, bool rewardMark) {
    auto* dialog = autoreleased(new DisciplineDlg(parent, tab));
    dialog->init(rewardMark);
    return dialog;
}

void DisciplineDlg::init(bool rewardMark) {
    registerEvent(EventType_DisciplineDlg);
    DialogFrame::full(this, {.closeButtonOnBackground = true});
    requestInfo();
    daily::requestDiscipline(Discipline::News);

    TabListPage* tabs = TabListPage::create(
        this, this, {{Daily, "每日修行"}, {Weekly, "每周修行"}, {Rewards, "修行奖励"}, {Gifts, "修行礼包"}}, tab_);
    if (rewardMark) rewardMark_ = putPicture(tabs->getTabBtnByKey(Rewards), "daily/red.png", {39, 25}, 10);
    tabs->registerRedPointEvent();
    refreshPage(pageType_);
}

void DisciplineDlg::requestInfo() {
    // Tabs count from 0 and the requests from 1, so Gifts, tab 3, asks for 4.
    daily::requestDiscipline(Discipline(tab_ + 1));
    daily::requestDiscipline(Discipline::Marks);
}

// The type is that of the answer for which the page is built, from 1. Until that comes it is the tab, or -1.
void DisciplineDlg::refreshPage(int type) {
    removeChild(page_);
    LuaPage* page = LuaPage::create(this);
    // Noted before the script starts, which may have its page replaced at once.
    page_ = page;
    page->setArgInt("type", type);
    if (tab_ == Rewards) {
        // Opening the rewards hides the mark, and nothing in this class shows it again. The script
        // gets the marks that were last announced, or 0 if there were none yet.
        if (rewardMark_) rewardMark_->setVisible(false);
        page->setArgInt("marks", marks_);
        page->initByLua("DisciplineReward.lua", "DisciplineReward");
    } else if (tab_ == Gifts) {
        page->initByLua("DisciplineGiftsPage.lua", "DisciplineGiftsPage");
    } else {
        page->initByLua("DisciplineDayPage.lua", "DisciplineDayPage");
    }
}

void DisciplineDlg::onTabListPageChanged(int key) {
    tab_ = key;
    refreshPage(key);
    requestInfo();
}

void DisciplineDlg::onEventFired(EventType, IPair* payload) {
    constexpr int jump = 20;
    const int type = payload->getInt("type");
    // An answer of the type last announced does not rebuild the page. The marks, 8, and the jump,
    // 20, lie outside this range and have their own branches.
    if (type >= int(Discipline::Daily) && type <= int(Discipline::Gifts) && type != pageType_) {
        pageType_ = type;
        refreshPage(type);
    } else if (type == int(Discipline::Marks)) {
        marks_ = payload->getInt("marks");
    } else if (type == jump) {
        // The jump comes before close(), while the dialog still has its parent to open the next
        // one on.
        daily::jumpToPage(getParent(), payload->getInt("jumpPageId"));
        close();
    }
}

// Runs whenever the dialog leaves the scene, so a jump reports the discipline as seen just as the
// close button does.
void DisciplineDlg::onExit() {
    Dialog::onExit();
    Pair seen;
    seen.set("discipline", 0);
    EventManager::sharedEventManager()->fire(EventType_ActRed, seen);
}
