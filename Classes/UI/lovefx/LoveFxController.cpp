/*
 * Queues love messages and plays them one at a time over the game scene. A chat event on one of
 * two channels appends an entry to the model's queue, and the done event drops the front entry and
 * plays the next. An entry stays in front while it is on screen, so a queue that is not empty
 * means that an effect has its turn.
 */
#include "UI/common/base/GameScene.h"
#include "base/Log.h"
#include "core/CommonUI.h"
#include "core/CoreSlots.h"
#include "core/EventManager.h"
#include "core/Pair.h"
#include "logic/ChatMarkup.h"
#include "logic/DataManager.h"
#include "logic/records/LoveFx.h"
#include "logic/rules/ChatRules.h"

namespace {
// Love messages play one after the other. The first of the queue is the one on screen.
class LoveFxController : public EventHandler {
public:
    static LoveFxController* sharedLoveFxController() {
        // Never deleted, so the event registrations made in the constructor hold for the whole
        // run.
        static auto* controller = new LoveFxController;
        return controller;
    }

    void onEventFired(EventType type, IPair* payload) override {
        auto& queue = model().getShowFxQueue();
        if (type == EventType_Chat) {
            const int channel = payload ? payload->getInt("msg_type") : 0;
            if (channel != ChatChannel::Roses && channel != ChatChannel::Qixi) return;
            const std::string text = payload->getString("name") + ":" + payload->getString("content");
            queue.push_back({payload->getInt("love_type"), ChatMarkup::shown(text)});
            // With a size of 1 the new entry is alone and starts at once. With 2 or more, the done
            // event of an earlier one will bring it up.
            if (queue.size() == 1) playFirst();
        } else {
            // pop_front on an empty deque or list is undefined, so a done event without an entry
            // ends here.
            if (queue.empty()) return;
            queue.pop_front();
            if (!queue.empty()) playFirst();
        }
        logLine("fx left %d", int(queue.size()));
    }

private:
    LoveFxController() {
        registerEvent(EventType_ShowLoveFxDone);
        registerEvent(EventType_Chat);
    }

    static void playFirst() {
        const ShowLoveEntry entry = model().getShowFxQueue().front();
        if (auto* scene = dynamic_cast<GameScene*>(CommonUI::sharedCommonUI()->getCurrentScene()))
            scene->playLoveFx(entry);
    }
};
}  // namespace

static const Fill startLoveFx(slots::startLoveFx, [] { LoveFxController::sharedLoveFxController(); });
