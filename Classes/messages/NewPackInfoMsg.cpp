/*
 * Brings the bag in the model up to the totals sent and then counts the occupied places anew. Ids
 * below Bag::firstPiece are stacks with a bound and an unbound half; the others are single pieces
 * with data of their own. Gains are also shown flying into the bag.
 */
#include <algorithm>

#include "core/CommonUI.h"
#include "logic/Bag.h"
#include "logic/records/Item.h"
#include "logic/records/Pack.h"
#include "logic/rules/PackRules.h"
#include "messages/EquipmentWire.h"
#include "messages/ParserSupport.h"

namespace {

void setStack(int id, bool bound, int count) {
    auto& stacks = model().getItems();
    const auto half = bound ? &PileItem::bindingNum : &PileItem::unbindingNum;
    if (count == 0) {
        const auto stack = stacks.find(id);
        if (stack == stacks.end()) return;
        stack->second.*half = 0;
        // The entry stays as long as the other half still holds something.
        if (!stack->second.bindingNum && !stack->second.unbindingNum) stacks.erase(stack);
        return;
    }
    PileItem& stack = stacks[id];
    stack.itemId = id;
    // Gained pieces fly into the bag, ten at most.
    for (int gained = std::min(count - stack.*half, 10); gained > 0; --gained) CommonUI::sharedCommonUI()->addItem(id);
    // Set after the loop, which needs the old count: from 5 to 8 three fly, from 5 to 30 ten, and
    // from 8 to 5 none.
    stack.*half = count;
}

Equipment readPiece(IPacket& body, std::uint32_t id, std::uint8_t bound) {
    Equipment piece;
    piece.itemId = id;
    piece.binding = bound;
    EquipmentWire::readHead(body, piece);
    EquipmentWire::readGrowth(body, piece, EquipmentWire::Souls::Sent);
    return piece;
}

}  // namespace

// What the bag holds: everything at login, then what changed. Counts are totals, and 0 means that it is gone.
class NewPackInfoMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        readList(*body, body->readUInt16(), [&](IPacket& in) {
            const std::uint32_t id = in.readUInt();
            const std::uint8_t bound = in.readByte();
            const int count = in.readUInt16();
            if (id < Bag::firstPiece) return setStack(int(id), bound != 0, count);
            // A piece that is gone has no further data, so the next entry starts here.
            if (count == 0) {
                model().getEquipments().erase(int(id));
                return;
            }
            const Equipment piece = readPiece(in, id, bound);
            // Asked before the piece is marked as known in the next line; the other way round, a
            // new piece would not fly in.
            if (!model().isExistingItem(int(id))) CommonUI::sharedCommonUI()->addItem(piece.eqId);
            model().addExistingItem(int(id), piece.eqId);
            model().getEquipments()[int(id)] = piece;
        });

        int places = int(model().getEquipments().size());
        for (const auto& [id, stack] : model().getItems()) places += PackRules::places(stack);
        model().getCurPackNum() = places;
        announce(EventType_PackInfoChange);
    }
};
static const ParserEntry<NewPackInfoMsg> entry(Route::Extend, 192);
