#include "UI/practice/PracticeRequests.h"

#include "UI/practice/PracticeOpener.h"
#include "core/CommonUI.h"
#include "core/SceneBase.h"
#include "core/SendRequest.h"

namespace {
enum FighterRequest { Start, Stop };
enum RetreatRequest { List, Begin, Change };
enum RetreatChange { Hurry, End };
enum GiftRequest { Claim, Show };

void awaitWindow() {
    practiceWindow().ask(CommonUI::sharedCommonUI()->getCurrentScene());
}
}  // namespace

void requestPractice() {
    awaitWindow();
    sendRequest(48);
}

void practice::requestSite(int site) {
    if (sendRequest(answeredBy(EventType_PracticeOccupy, 51), u8(site), u8(0), u8(1), u8(0))) awaitWindow();
}

void practice::requestStart(int fighterId) {
    sendRequest(52, u8(Start), u32(fighterId));
}

void practice::requestStop(int fighterId) {
    sendRequest(52, u8(Stop), u32(fighterId));
}

void practice::requestGiveUp() {
    sendRequest(53);
}

void practice::requestSpeedUp() {
    // He may have closed the dialog by then.
    if (sendRequest(shownUntil(EventType_PracticeOccupy, 54))) practiceWindow().askWithoutWindow();
}

void practice::requestRetreatList() {
    sendRequest(55, u8(List));
}

void practice::requestRetreat(int fighterId, int ground, int hours) {
    sendRequest(shownUntil(EventType_RetreatOP, 55, fighterId), u8(Begin), u32(fighterId), u8(ground), u32(hours));
}

void practice::requestHurry(int fighterId) {
    sendRequest(shownUntil(EventType_RetreatOP, 55, fighterId), u8(Change), u32(fighterId), u8(Hurry), u32(1));
}

void practice::requestRetreatEnd(int fighterId) {
    sendRequest(55, u8(Change), u32(fighterId), u8(End), u32(0));
}

void practice::requestGift() {
    sendRequest(207, u8(Show));
}

void practice::requestGiftClaim() {
    sendRequest(shownUntil(EventType_RewardDraw, 207), u8(Claim));
}

void practice::requestOfflineClaim() {
    sendRequest(8, u8(0));
}
