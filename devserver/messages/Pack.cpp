#include "devserver/Goods.h"
#include "devserver/replies/Bag.h"

// The bag.
namespace devserver {
namespace {

void useItem(Request& request) {
    Use use;
    use.item = request.body.readInt();
    use.bound = request.body.readByte() != 0;
    use.count = request.body.readUInt16();
    use.fighter = request.body.readInt();
    const int mode = request.body.readByte();
    request.answer(replies::packUsed(use.item, mode, mode == 0 && useUp(request, use)));
}

const on handlers[] = {
    {192, [](Request& request) { request.answer(replies::pack(request.player.stacks, request.player.pieces)); }},
    {195, useItem},
};

}  // namespace
}  // namespace devserver
