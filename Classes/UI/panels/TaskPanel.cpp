/*
 * Picks what the player should do next, shows it as a head with a caption, and leads him there on
 * a tap. The model's current task id joins these parts: choosing writes it, showing and tracking
 * read it, and 0 means nothing is chosen yet. When the task lists yield nothing, the sect's office
 * is asked and, if it is used up, the yamen's. Their answers come back as events and settle on a
 * daily task, another task or idling.
 */
#include "UI/panels/TaskPanel.h"

#include <algorithm>

#include "UI/common/base/SoundLogic.h"
#include "UI/common/base/UIAdapter.h"
#include "UI/common/guide/IdlePointer.h"
#include "UI/common/kit/GuideSteps.h"
#include "UI/common/kit/PlayFrames.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/SpriteButton.h"
#include "UI/common/widgets/StrokeLabel.h"
#include "UI/system/CountryDlg.h"
#include "UI/travel/TrackTo.h"
#include "config/ConfigManager.h"
#include "config/MapObjectConfig.h"
#include "config/MonsterConfig.h"
#include "config/NPCDialogConfig.h"
#include "config/TaskConfig.h"
#include "core/CoreSlots.h"
#include "draw/Sprite.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/NewbieLogic.h"
#include "logic/records/Daily.h"
#include "logic/records/Player.h"
#include "logic/records/Task.h"
#include "logic/rules/ActivityRules.h"
#include "logic/rules/SpecialTasks.h"
#include "logic/rules/TaskOffice.h"
#include "logic/rules/TaskRules.h"

namespace {

// Types as the task table has them. The fallback in chooseTask searches 1 to 6, so an elite task
// is found only when it is named as a favourite.
constexpr int mainTask = 1, firstDailyTask = 4, lastDailyTask = 6, eliteTask = 7;
// From here on, and once the tutorial is over, the daily tasks come before the story.
constexpr int grownUpLevel = 55;

bool isGrownUp() {
    // At level 60 with tutorial progress that is not 0 this is still false, so the story keeps its
    // place in front.
    return model().getUserLevel() >= grownUpLevel && !NewbieLogic::sharedNewbieLogic()->getProgress();
}

// The first match in the list's order wins, which is why FindCurrentTaskAgain passes a sorted
// copy. The 0 for none lets callers test the id directly.
int acceptedTask(int type, const std::list<Task>& tasks = model().getTasks()) {
    for (const Task& task : tasks)
        if (task.taskType == type) return int(task.taskId);
    return 0;
}

int usableTask(int type) {
    for (std::uint32_t id : model().getUsableTasks())
        if (tables().getTaskConfig()->GetTaskInfoById(int(id)).type == type) return int(id);
    return 0;
}

// The first of the favourite types, accepted or on offer; then any but an elite task, an accepted one first.
int chooseTask(std::initializer_list<int> favourites, const std::list<Task>& accepted) {
    // Accepted and offered are tried for one favourite before the next. With {mainTask}, a story
    // task on offer beats an accepted task of type 5; without any story task, the accepted type 5
    // beats an offered type 2.
    for (int type : favourites) {
        if (int id = acceptedTask(type, accepted)) return id;
        if (int id = usableTask(type)) return id;
    }
    for (int type = mainTask; type <= lastDailyTask; ++type)
        if (int id = acceptedTask(type, accepted)) return id;
    for (int type = mainTask; type <= lastDailyTask; ++type)
        if (int id = usableTask(type)) return id;
    return 0;
}

MonsterInfo hookMonster() {
    return tables().getMonsterConfig()->getMonsterInfo(ActivityRules::hookMonster());
}

NPCDialogInfo npcInfo(int id) {
    return tables().getNPCDialogConfig()->GetNPCDialogInfoById(id);
}

// Where the player has to go, and whom the talk there is with.
struct Target {
    // All zeros when there is no known way. An npc of 0 makes TrackTask ask for the building
    // alone, without a talk.
    int building = 0, npc = 0, task = 0;
};

// The stage of the task decides: on offer, it leads to the one who gives it; accepted and with a
// monster still to beat, to that monster; otherwise to the one who takes it back. A task in
// neither list gives an empty target.
Target targetOf(int taskId) {
    const auto monster = [&](int id) {
        return Target{tables().getMonsterConfig()->getMonsterInfo(id).footHoldId, id, taskId};
    };
    const auto person = [&](int id) {
        return Target{tables().getMapObjectConfig()->GetMapObjectInfoById(id).location, id, taskId};
    };
    const TaskInfo info = tables().getTaskConfig()->GetTaskInfoById(taskId);
    if (!info.id) return {};
    const auto& usable = model().getUsableTasks();
    if (std::count(usable.begin(), usable.end(), std::uint32_t(taskId))) return person(info.npcPublish);
    for (const Task& task : model().getTasks()) {
        if (int(task.taskId) != taskId) continue;
        // A goal without a monster also yields 0, so such a task leads to npcFinish whether it is
        // completed or not.
        const int foe = task.isCompleted == 1 ? 0 : TaskRules::goalOf(info).monster;
        return foe ? monster(foe) : person(info.npcFinish);
    }
    return {};
}

}  // namespace

void TaskPanel::init() {
    registerEvent(EventType_GetTaskList);
    registerEvent(EventType_DailyTask);
    registerEvent(EventType_CampSelect);
    registerEvent(EventType_PlayerAbandonTask);
    setContentSize(ui().getSize(46, 46));
    ui().dock(this, 2 + ui().getNotachRect().x, 43, DockType_CornerTR);

    put(this, caption_ = ui().createStrokeLabel("", 128, 11, 11, Align::Centre, UIAdapter::light), {50, 15}, 2);
    put(this, number_ = ui().createStrokeLabel("", 128, 11, 11), {50, 40}, 2);
    number_->setVisible(slots::getDevMode());

    auto* button = putPictureButton(this, "task/taskPanel.png", Press(this, &TaskPanel::onBtnNameClicked), {50, 50});
    button_ = button;
    guide_ = GuideSteps::create(this);
    addGuideSteps();
    NewbieLogic::sharedNewbieLogic()->setNewbieIdlePointerNode(int(IdlePointer::Tracker), button);

    // Comes after the labels are made, since ShowCurrentTask writes into them. An id already in
    // the model is kept, and a new choice is made only when it is 0.
    if (model().getCurrentTaskId())
        ShowCurrentTask();
    else
        FindCurrentTask();

    Sprite* shine = playFrames({"zzz/taskpanel.plist", "taskpanel_%04d.png", 6}, {.frameTime = 0.2f, .times = forever});
    put(this, shine, {50, 50}, 1);
}

// Runs again with each new task list, because abandoning a task has cleared the steps.
void TaskPanel::addGuideSteps() {
    guide_->add({102, 201, 301, 401, 1901, 2101, 2201, 1601}, button_);
    guide_->add({1501}, button_, [this] { CountryDlg::create(getParent()); });
}

void TaskPanel::onEventFired(EventType type, IPair*) {
    switch (type) {
        case EventType_PlayerAbandonTask:
            // Until the new lists have come, a guided tap would follow the task as it was, and derail the next steps.
            return guide_->clear();
        case EventType_GetTaskList:
            addGuideSteps();
            return FindCurrentTask();
        case EventType_CampSelect:
            return ShowCurrentTask();  // the sects have masters of their own
        default:
            // An office's answer counts only while nothing is chosen, so it cannot push aside a
            // task that is already shown.
            if (!model().getCurrentTaskId()) onDailyTask();
    }
}

// -- Choosing

void TaskPanel::FindCurrentTask() {
    // A grown-up player gets only accepted tasks of types 4 to 6 here; without one the offices are
    // asked, even if the story could go on. A younger player reaches the offices only when both
    // lists are empty.
    int task = 0;
    if (isGrownUp()) {
        for (int type = firstDailyTask; type <= lastDailyTask && !task; ++type) task = acceptedTask(type);
    } else if (!model().getTasks().empty() || !model().getUsableTasks().empty()) {
        task = chooseTask({mainTask}, model().getTasks());
        if (!task) return;  // only elite tasks, which are for grown-up players
    }
    if (task) return setCurrentTask(task);
    // The offices know whether anything is left for today.
    model().getCurrentTaskId() = 0;
    // The answer arrives as a DailyTask event, which onEventFired heeds only while the id is 0.
    // Hence the reset before the request.
    TaskOffice::requestTaskOffice(TaskOffice::Sect);
}

// For a grown-up player whose daily tasks are done.
bool TaskPanel::FindCurrentTaskAgain() {
    // Sorting makes the first match of a type the one with the lowest id. The offered ids are
    // sorted in the model itself, where usableTask reads them; the accepted tasks are sorted as a
    // copy, so the model keeps their order.
    model().getUsableTasks().sort();
    std::list<Task> accepted = model().getTasks();
    accepted.sort([](const Task& a, const Task& b) { return a.taskId < b.taskId; });
    const int task = chooseTask({eliteTask, mainTask}, accepted);
    if (task) setCurrentTask(task);
    return task != 0;
}

// Each office is used until its count for the day is full. With a cycTaskMax4 of 20, a finishCount
// of 19 still gives the sect's task, while 20 sends the question on to the yamen, whose answer
// comes through here again. Any other cyc changes nothing.
void TaskPanel::onDailyTask() {
    const DailyTask& office = model().getDailyTask();
    const DailyData& day = model().getDailyData();
    if (office.cyc == TaskOffice::Sect) {
        if (office.finishCount < day.cycTaskMax4) return setCurrentTask(SpecialTask_Sect);
        TaskOffice::requestTaskOffice(TaskOffice::Yamen);
    } else if (office.cyc == TaskOffice::Yamen) {
        if (office.finishCount < day.cycTaskMax5) return setCurrentTask(SpecialTask_Yamen);
        // FindCurrentTaskAgain has already set the task when it returns true, and going on would
        // overwrite it with idling.
        if (isGrownUp() && FindCurrentTaskAgain()) return;
        setCurrentTask(SpecialTask_Hook);
    }
}

// The id has to be stored first, because ShowCurrentTask takes it from the model.
void TaskPanel::setCurrentTask(int id) {
    model().getCurrentTaskId() = id;
    ShowCurrentTask();
}

// -- Showing

void TaskPanel::ShowCurrentTask() {
    // The hint belongs to idling alone, so it goes before each showing and only the Hook case
    // makes a new one. The pointer is nulled with it, since TrackTask may have to remove the hint
    // too.
    if (hint_) removeChild(std::exchange(hint_, nullptr));
    switch (const int task = model().getCurrentTaskId()) {
        case SpecialTask_Sect:
            caption_->setString("师门任务");
            // A master of 0 leaves the head that was shown before.
            if (int master = TaskOffice::sectMaster(model().getUser().country)) showHead(npcInfo(master).headImg);
            break;
        case SpecialTask_Yamen:
            caption_->setString("衙门任务");
            showHead(npcInfo(TaskOffice::yamenClerk).headImg);
            break;
        case SpecialTask_Hook:
            caption_->setString("挂 机");
            showHead(hookMonster().headImg);
            hint_ = Sprite::create("task/guajitishi.png");
            hint_->setAnchor({1, 0.5f});
            put(this, hint_, {0, 47});
            break;
        default: {
            const TaskInfo info = tables().getTaskConfig()->GetTaskInfoById(task);
            caption_->setString(info.name);
            number_->setString(std::to_string(task));
            // The kind of the publisher tells which table holds its head: people are in the dialog
            // table, monsters and bosses in the monster table. For any other kind the earlier head
            // stays.
            const int kind = tables().getMapObjectConfig()->GetMapObjectInfoById(info.npcPublish).type;
            if (kind == MapObjectInfo::Person)
                showHead(npcInfo(info.npcPublish).headImg);
            else if (kind == MapObjectInfo::Monster || kind == MapObjectInfo::Boss)
                showHead(tables().getMonsterConfig()->getMonsterInfo(info.npcPublish).headImg);
        }
    }
}

// Takes the earlier head away first, so that two never lie on top of each other.
void TaskPanel::showHead(int image) {
    if (head_) removeChild(head_);
    head_ = Sprite::create(GameLogic::sharedGameLogic()->getHeadFile(image));
    head_->setScale(1.2f);
    put(this, head_, {50, 50});
}

// -- Leading there

void TaskPanel::onBtnNameClicked() {
    // Keeps the panel alive to the end of the tap, even if tracking takes it off its parent.
    RefPtr<TaskPanel> hold(this);
    // Without a task, or when held by idling, the tap leads nowhere but still moves the pointer
    // away and makes its sound.
    if (model().getCurrentTaskId() && !isHeldByIdling()) TrackTask();
    moveIdlePointer(IdlePointer::Nowhere);
    SoundLogic::sharedSoundLogic()->playEffect("press");
}

void TaskPanel::TrackTask() {
    Target target;
    switch (const int task = model().getCurrentTaskId()) {
        case SpecialTask_Sect:
            target.npc = TaskOffice::sectMaster(model().getUser().country);
            if (target.npc) target.building = npcInfo(target.npc).footHoldId;
            break;
        case SpecialTask_Yamen:
            target.npc = TaskOffice::yamenClerk;
            target.building = npcInfo(target.npc).footHoldId;
            break;
        case SpecialTask_Hook:
            target.building = hookMonster().footHoldId;
            // Gone after the first tap; the next ShowCurrentTask for idling brings it back.
            if (hint_) removeChild(std::exchange(hint_, nullptr));
            break;
        default:
            // Only here does the target carry a task id. For the special tasks it stays 0.
            target = targetOf(task);
    }
    if (target.npc)
        trackTo(getParent(), target.building, target.npc, target.task);
    else
        trackTo(getParent(), target.building);
}
