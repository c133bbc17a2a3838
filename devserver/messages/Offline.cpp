/*
 * Tells the player what he gained while he was away, and hands out the items of that same list
 * when he claims them.
 */
#include "devserver/messages/Offline.h"

#include <utility>

#include "devserver/Goods.h"
#include "devserver/World.h"
#include "devserver/replies/Login.h"

namespace devserver {
namespace {

const std::vector<int> found{14, 31, 55};

struct TimeAway {
    bool isClaimed = false;
};

// The experience is only told of.
const on claimGain(8, [](Request& request) {
    // The setting is asked first, so a claim made while it is off does not use up the only one.
    if (!request.world.setting("offline") || std::exchange(request.player.of<TimeAway>().isClaimed, true)) return;
    for (int item : found) give(request, item, 1);
});

}  // namespace

Reply offlineGain() {
    return replies::offlineGain(/*exp*/ 123456, /*practice*/ 2400, found);
}

}  // namespace devserver
