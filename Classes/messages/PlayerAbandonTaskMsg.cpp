#include "core/CommonUI.h"
#include "core/SendRequest.h"
#include "messages/ParserSupport.h"

// A task was accepted, done or given up.
class PlayerAbandonTaskMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        enum { Accepted, Done, GivenUp };
        static constexpr struct {
            int action, task, story;
        } stories[] = {{Accepted, 11, 21}, {Accepted, 19, 22}, {Accepted, 112, 24}, {Accepted, 150, 26},
                       {Done, 60, 23},     {Done, 118, 25},    {Done, 159, 27}};

        CommonUI& ui = *CommonUI::sharedCommonUI();
        const int task = body->readInt();
        const int action = body->readUInt16() & 0xFF;
        if (action <= GivenUp) model().getTaskAction() = action;
        if (action == Accepted) ui.playCommonAction("taskaccept");
        if (action == Done) ui.playCommonAction("taskdone");
        if (action == GivenUp) showText("放弃任务成功");
        for (const auto& entry : stories)
            if (entry.action == action && entry.task == task) ui.showNewbieStoryDlg(entry.story);

        sendRequest(83);
        sendRequest(82);
        announce(EventType_PlayerAbandonTask, {{"id", task}, {"action", action}});
    }
};
static const ParserEntry<PlayerAbandonTaskMsg> entry(Route::Main, 84);
