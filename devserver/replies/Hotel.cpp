/*
 * Writes the tavern's offer, the answer to a hire and the two forms of message 45, each from its
 * arguments alone.
 */
#include "devserver/replies/Hotel.h"

#include "logic/records/Hotel.h"
#include "logic/rules/HotelRules.h"

namespace replies {

Reply tavern(const HotelData& tavern) {
    Buffer body;
    body.push(tavern.timeLeft);
    body.push(tavern.refreshCount);
    auto offers = tavern.fighters;
    // The message has no count of offers, so the copy is brought to exactly offerSize: a shorter
    // list is filled up with default entries, a longer one is cut. The record itself stays as it
    // is.
    offers.resize(HotelRules::offerSize);
    for (const HotelList& offer : offers) {
        body.push(offer.fighterId);
        body.push(offer.value);
    }
    body.push(tavern.guaranteeLimit);
    body.push(tavern.refreshFlag);
    return plain(211, body);
}

Reply hired(int result, int slot) {
    Buffer body;
    push8(body, result);
    push8(body, slot);
    return plain(209, body);
}

// In message 45 a leading 0 means the points and a leading 1 the answer of wished().
Reply wishPoints(unsigned points) {
    Buffer body;
    push8(body, 0);
    push32(body, points);
    return plain(45, body);
}

Reply wished(int result, int id) {
    Buffer body;
    push8(body, 1);
    push8(body, result);
    push32(body, id);
    return plain(45, body);
}

static const Sample samples[] = {
    Sample([] { return hired(0, 2); }),
    Sample([] { return wishPoints(60); }),
    Sample([] { return wished(0, 1); }),
};

}  // namespace replies
