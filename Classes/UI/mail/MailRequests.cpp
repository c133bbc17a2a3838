/*
 * Packs the mail calls into numbered requests. A list of ids travels as a count in one byte and
 * then the ids in 32 bits each, so a caller must keep a list within 255.
 */
#include "UI/mail/MailRequests.h"

#include <algorithm>

#include "core/SendRequest.h"

static void sendIds(int message, std::span<const int> ids) {
    Buffer list;
    for (int id : ids) pushFields(list, u32(id));
    sendRequest(message, u8(ids.size()), list);
}

void mail::requestIds(int page) {
    sendRequest(64, u8(page), u8(pageSize));
}

void mail::requestHeads(std::span<const int> ids) {
    sendIds(65, ids);
}

void mail::requestText(int id) {
    sendRequest(66, u32(id));
}

void mail::requestDelete(std::span<const int> ids) {
    // The test stands at the end, so an empty list still sends one request with the count 0; 300
    // ids go out as 255 and 45.
    do {
        // They are counted in one byte.
        const std::size_t batch = std::min<std::size_t>(ids.size(), 255);
        sendIds(67, ids.first(batch));
        ids = ids.subspan(batch);
    } while (!ids.empty());
}

void mail::requestAnswer(int id, Answer answer) {
    sendRequest(70, u32(id), u8(answer));
}
