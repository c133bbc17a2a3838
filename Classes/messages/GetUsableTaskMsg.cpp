/*
 * Fills the model's list of task ids from the body, then strikes out the clan tasks that the
 * player's clan state rules out, and announces the list only after that.
 */
#include "config/ConfigManager.h"
#include "config/TaskConfig.h"
#include "logic/records/Clan.h"
#include "logic/rules/ClanRules.h"
#include "messages/ParserSupport.h"

// The tasks that the player may accept, sent whole.
class GetUsableTaskMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        constexpr int clanTask = 6;
        std::list<std::uint32_t>& tasks = model().getUsableTasks();
        tasks.clear();
        readList(*body, body->readUInt16(), [&](IPacket& in) { tasks.push_back(in.readUInt()); });

        const ClanSelfInfo& clan = model().getClanSelfInfo();
        // With 5 of 5 clan tasks done they go; with 4 of 5 they stay.
        if (!ClanRules::isMember() || clan.task_done >= clan.task_all)
            tasks.remove_if(
                [](std::uint32_t id) { return tables().getTaskConfig()->GetTaskInfoById(int(id)).type == clanTask; });
        announce(EventType_GetUsableTask);
    }
};
static const ParserEntry<GetUsableTaskMsg> entry(Route::Main, 83);
