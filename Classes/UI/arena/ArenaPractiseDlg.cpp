/*
 * Switches between the two trial pages by the state in the model. Events do not rebuild anything
 * themselves: they set dirty_, and the base class's regular check calls refreshPage() when no
 * touch is under way.
 */
#include "UI/arena/ArenaPractiseDlg.h"

#include "UI/arena/ArenaPractiseMenuOnePage.h"
#include "UI/arena/ArenaPractiseMenuTwoPage.h"
#include "UI/common/kit/ScreenKit.h"
#include "logic/DataManager.h"
#include "logic/records/Arena.h"

void ArenaPractiseDlg::init() {
    for (EventType type : {EventType_ArenaInfor, EventType_Athletics_refresh_martial}) registerEvent(type);
    putPicture(this, "arena/background.jpg", {50, 50});
    // Comes last because it builds the first page at once, and the background should be there
    // before it.
    ArenaDlg::init();
}

void ArenaPractiseDlg::refreshPage() {
    enum { Choosing, Running };
    const int state = model().getArenaInfoStruct().arenaNewFightInfo.state;
    // Any other state keeps the kind of page.
    if (state == Choosing || state == Running) running_ = state == Running;
    // The new page reads everything from the model again, so nothing needs to be carried over from
    // the old one.
    removeChild(page_);
    if (running_)
        page_ = ArenaPractiseMenuTwoPage::create(this);
    else
        page_ = ArenaPractiseMenuOnePage::create(this);
}

void ArenaPractiseDlg::onEventFired(EventType type, IPair*) {
    // Each fight changes the trials, so this answers a challenge, too.
    if (type == EventType_ArenaInfor) sinceChallenge_.reset();
    dirty_ = true;
}
