#include "core/Account.h"
#include "core/EventManager.h"
#include "core/HttpConnect.h"
#include "core/Json.h"

// The clan's memo board. The screens redraw it on the event, whatever the outcome.
class ClanMemoCommand : public CommandConnect {
public:
    void process() override {
        Json::Value result;
        if (succeeded() && json::parseAnswer(received_, result) == 0) {
            // The board's number, which the next request for it hands back.
            account().clanMemoAllID = json::integer(result, "id");
            auto& memos = account().clanMemoInfoes;
            memos.clear();
            for (const Json::Value& memo : json::member(result, "list"))
                memos.push_back({.Id = json::integer(memo, "id"),
                                 .name = json::text(memo, "n"),
                                 .time = json::text(memo, "t"),
                                 .msgInfo = json::text(memo, "m")});
        }
        EventManager::sharedEventManager()->fire(EventType_ClanMemo);
    }
};
static const CommandEntry<ClanMemoCommand> entry(CommandType_ClanMemo);
