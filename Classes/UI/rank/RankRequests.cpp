#include "UI/rank/RankRequests.h"

#include "core/SendRequest.h"

// The server wants the 0 in both. It always sends a list whole.
void rankList::requestList(List list) {
    sendRequest(218, u8(list), u32(0));
}

void rankList::requestOwnPlaces() {
    sendRequest(219, u32(0));
}
