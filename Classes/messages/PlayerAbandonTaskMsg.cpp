/*
 * Reacts to a change in a task: it notes the action in the model, plays the fitting effect or
 * text, and opens a story dialog for certain tasks. Then it requests both task lists and fires the
 * event, whatever the action was.
 */
#include "core/CommonUI.h"
#include "core/SendRequest.h"
#include "logic/records/Task.h"
#include "messages/ParserSupport.h"

// A task was accepted, done or given up.
class PlayerAbandonTaskMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        // Accepting task 11 opens story 21, while finishing task 60 opens story 23. Both action
        // and task must match.
        static constexpr struct {
            int action, task, story;
        } stories[] = {{TaskAccepted, 11, 21}, {TaskAccepted, 19, 22}, {TaskAccepted, 112, 24}, {TaskAccepted, 150, 26},
                       {TaskDone, 60, 23},     {TaskDone, 118, 25},    {TaskDone, 159, 27}};

        CommonUI& ui = *CommonUI::sharedCommonUI();
        const int task = body->readInt();
        const int action = body->readUInt16() & 0xFF;  // the upper byte means nothing
        // A higher action leaves the stored one as it was, but the requests and the event still
        // follow.
        if (action <= TaskGivenUp) model().getTaskAction() = action;
        if (action == TaskAccepted) ui.playCommonAction("taskaccept");
        if (action == TaskDone) ui.playCommonAction("taskdone");
        if (action == TaskGivenUp) showText("放弃任务成功");
        for (const auto& entry : stories)
            if (entry.action == action && entry.task == task) ui.showNewbieStoryDlg(entry.story);

        // Both lists of tasks: those to be had, and those accepted.
        sendRequest(83);
        sendRequest(82);
        announce(EventType_PlayerAbandonTask, {{"id", task}, {"action", action}});
    }
};
static const ParserEntry<PlayerAbandonTaskMsg> entry(Route::Main, 84);
