/*
 * Writes the market's two answers into byte buffers. The order and width of the pushes are the
 * format that the client reads, so neither may change alone. A listing is written straight
 * through, and if it is a piece of equipment, pushPiece adds the piece's details behind it.
 */
#include "devserver/replies/Trade.h"

#include "devserver/replies/EquipmentBody.h"
#include "logic/records/Item.h"
#include "logic/records/Trade.h"
#include "logic/rules/TradeRules.h"

namespace replies {

static void pushPiece(Buffer& body, const Equipment& piece) {
    body.push(piece.eqId);
    body.push(piece.enhanceLevel);
    pushGemsAndProperties(body, piece);
    // The id alone decides which blocks follow the gems and properties, in this order.
    const TradeRules::Blocks blocks = TradeRules::blocksOf(piece.eqId);
    if (blocks.trump) pushTrump(body, piece);
    if (blocks.soul) pushSoul(body, piece);
    if (blocks.artefact) pushGodWeapon(body, piece);
}

Reply listings(int start, int total, const std::vector<TradeSaleListStruct>& page) {
    Buffer body;
    push16(body, start);
    // Listings cut short by hasNotify count too: a page of 10 with start 20 and total 57 begins
    // 20, 10, 57.
    push16(body, std::ssize(page));
    push16(body, total);
    for (const TradeSaleListStruct& listing : page) {
        body.push(listing.id);
        body.push(listing.hasNotify);
        if (listing.hasNotify) continue;  // the client knows it from an earlier page
        body.push(listing.name);
        body.push(listing.price);
        body.push(listing.priceType);
        body.push(listing.is.itemId);
        push8(body, listing.is.binding);
        push16(body, listing.is.itemNums);
        if (TradeRules::isPiece(listing.is)) pushPiece(body, listing.is.eq);
    }
    return extended(133, body);
}

Reply traded(Deal deal, bool success) {
    Buffer body;
    push8(body, int(deal));
    push8(body, success);
    return plain(134, body);
}

static const Sample samples[]{
    Sample([] { return traded(Deal::Bought, true); }),
};

}  // namespace replies
