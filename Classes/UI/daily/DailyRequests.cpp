#include "UI/daily/DailyRequests.h"

#include "core/SendRequest.h"

void daily::requestDay() {
    sendRequest(175);
    sendRequest(74);
}

// The server wants a 2, and then the box as a bit, from 4 on.
void daily::requestAward(int box) {
    sendRequest(75, u8(2), u16(4 << box));
}

void daily::requestBossMakeUp() {
    sendRequest(bossRequest(4));
}

void daily::requestDiscipline(Discipline what) {
    sendRequest(43, u8(what));
}
