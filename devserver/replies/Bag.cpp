/*
 * Turns the state of the bag, its stacks, pieces and cauldron, into reply bodies. Stacks and
 * pieces share one form of entry that begins with pushHead, and the order of the pushes is the
 * layout on the wire.
 */
#include "devserver/replies/Bag.h"

#include "devserver/replies/EquipmentBody.h"
#include "logic/records/Item.h"
#include "logic/records/Pack.h"

namespace replies {

static void pushHead(Buffer& body, std::int64_t id, int bound, int count) {
    push32(body, id);
    push8(body, bound);
    push16(body, count);
}

Reply pack(const std::vector<PileItem>& stacks, const std::vector<Equipment>& pieces) {
    Buffer body;
    // A stack makes two entries, one bound and one free: 3 stacks and 2 pieces are announced as 8.
    push16(body, std::int64_t(2 * stacks.size() + pieces.size()));
    for (const PileItem& stack : stacks) {
        pushHead(body, stack.itemId, 1, stack.bindingNum);
        pushHead(body, stack.itemId, 0, stack.unbindingNum);
    }
    for (const Equipment& piece : pieces) {
        // The count of 1 sets a present piece apart from one that is gone, and the details of the
        // piece follow only here.
        pushHead(body, piece.itemId, piece.binding, 1);
        body.push(piece.eqId);
        body.push(piece.enhanceLevel);
        pushGemsAndProperties(body, piece);
        pushGrowth(body, piece);
    }
    return extended(192, body);
}

// An entry with a count of 0 and no details behind it.
Reply pieceGone(std::uint32_t instanceId) {
    Buffer body;
    push16(body, 1);
    pushHead(body, instanceId, 0, 0);
    return extended(192, body);
}

Reply packExtended(int capacity) {
    Buffer body;
    push16(body, capacity);
    return plain(196, body);
}

Reply packUsed(int itemId, int mode, bool isDone) {
    Buffer body;
    push32(body, itemId);
    push8(body, mode);
    push8(body, isDone);
    return plain(195, body);
}

Reply takenApart(int itemId, int count) {
    Buffer body;
    push8(body, 0);
    push16(body, 1);
    push16(body, itemId);
    push16(body, count);
    return plain(181, body);
}

Reply gemsComposed(int gem, int free, int bound, int failed) {
    Buffer body;
    // The first byte is 1 only if no gem came of it. With 3 free, 1 bound and 2 failed it is 0,
    // and the numbers after the gem are 3, 1, 4 and 2.
    push8(body, free + bound == 0);
    for (int value : {gem, free, bound, free + bound, failed}) push16(body, value);
    return plain(182, body);
}

// Shared by cauldron and newFire, so a change here alters both replies.
static Buffer fireBody(const CTCurrentDanDingInfo& fire) {
    Buffer body;
    for (std::uint8_t value : {fire.fire_type, fire.fire_quality, fire.item_count}) body.push(value);
    body.push(fire.item_id);
    return body;
}

Reply cauldron(const CTCurrentDanDingInfo& fire, int capacity, int filled) {
    Buffer body = fireBody(fire);
    push32(body, capacity);
    push32(body, filled);
    return family(206, 0, body);
}

Reply newFire(const CTCurrentDanDingInfo& fire) {
    return family(206, 1, fireBody(fire));
}

Reply cauldronFed(bool qualityChanged) {
    Buffer body;
    push8(body, qualityChanged);
    return family(206, 2, body);
}

static const Sample samples[]{
    Sample([] { return packExtended(60); }),
    Sample([] { return packUsed(502, 0, true); }),
};

}  // namespace replies
