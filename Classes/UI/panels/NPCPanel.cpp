/*
 * Leads the talk with one person or monster of the map. init reads who it is and which tasks he
 * has, puts up the buttons for his kind, and lets DecideTaskLink begin a talk at once or pick the
 * single button to show. Each line of the talk is asked of the server and comes back as an event
 * for showLine; the player's answer follows on a press, and the next press asks for the next step.
 * After the last step offerEnd shows how to accept or hand in the task. The server's word on that
 * closes the panel. links_ keeps the task states from the opening.
 */
#include "UI/panels/NPCPanel.h"

#include "UI/common/base/Palette.h"
#include "UI/common/base/SoundLogic.h"
#include "UI/common/dialogs/ChoiceDlg.h"
#include "UI/common/guide/IdlePointer.h"
#include "UI/common/kit/GuideSteps.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/fighter/FighterDlg.h"
#include "UI/hotel/HotelDlg.h"
#include "UI/idle/AutoRun.h"
#include "UI/shop/BookDlg.h"
#include "UI/task/TaskOfficeDlg.h"
#include "UI/task/TaskRequests.h"
#include "UI/trade/TradeDlg.h"
#include "UI/upgrade/UpgradeDlg.h"
#include "config/ConfigManager.h"
#include "config/FighterConfig.h"
#include "config/ItemConfig.h"
#include "config/MapObjectConfig.h"
#include "config/MonsterConfig.h"
#include "config/TaskConfig.h"
#include "draw/Label.h"
#include "draw/Sprite.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/NewbieLogic.h"
#include "logic/records/Fighter.h"
#include "logic/records/Panels.h"
#include "logic/records/Player.h"
#include "logic/records/Task.h"
#include "logic/rules/SpecialTasks.h"
#include "logic/rules/TaskOffice.h"
#include "logic/rules/TaskRules.h"
#include "logic/rules/UpgradeRules.h"

namespace {

// Kinds of people, as their tables have them: 1 is a monster, too. Nobody else has anything to say.
bool isMonster(int kind) {
    return kind == 1 || kind == MapObjectInfo::Monster || kind == MapObjectInfo::Boss;
}

constexpr int hookLevel = 30;  // weaker monsters are not worth the time
constexpr Colour answerColour = palette::green;
constexpr float buttonRow = 17.8f, textStart = 17.2f;

NewbieLogic& newbie() {
    return *NewbieLogic::sharedNewbieLogic();
}
void playPress() {
    SoundLogic::sharedSoundLogic()->playEffect("press");
}

Sprite* headOf(int image) {
    return Sprite::create(GameLogic::sharedGameLogic()->getHeadFile(image));
}

TaskInfo taskInfo(std::uint32_t id) {
    return tables().getTaskConfig()->GetTaskInfoById(int(id));
}

}  // namespace

void NPCPanel::init() {
    registerEvent(EventType_InteractNpc);
    registerEvent(EventType_PlayerAbandonTask);
    const NpcDialog_Start& start = model().getNpcDialog_Start();
    npc_ = NpcObject::fromCity(start.npcId);
    // The same person twice in a row speaks only the first time. The id is stored for silent
    // people too, so a visit to one of them in between lets the voice be heard again.
    if (!npc_.talkSound.empty() && model().lastNpcSoundId() != npc_.Id)
        SoundLogic::sharedSoundLogic()->playSoundWithPath(npc_.talkSound, /*talk*/ 1);
    model().lastNpcSoundId() = npc_.Id;
    // Filled before any button is made, as both addTaskButtons and DecideTaskLink choose by these
    // states.
    for (const auto& [id, task] : start.NpcIssueTaskList) links_[id] = {stateOf(std::uint32_t(id)), task};

    StripPanel::init();
    put(this, Sprite::create("buildDlg/build_bg_item3.png"), {27.2f, 84.4f});
    name_ = addText(this, npc_.name, 11, {27.2f, 84.4f}, 256);
    name_->setColour(palette::orange);
    headFrame_ = Sprite::create("copy/headframe3.png");
    headFrame_->setScale(1.3392f);
    put(this, headFrame_, {8.4f, 43.3f});
    head_ = headOf(npc_.headImage);
    head_->setScale(1.16f);
    put(headFrame_, head_, {50, 50});
    // Must come before the buttons below: it makes guide_, to which they add their steps.
    CreateOnlyButton();

    // Other kinds get no text, and text_ stays null; showLine relies on that and ignores lines for
    // them.
    if (isMonster(npc_.type) || npc_.type == MapObjectInfo::Person) {
        const float width = std::min(384.0f, roomFrom(textStart));
        text_ = ui().createTextLabel(npc_.dialog, width, 54, 12, Align::Left, /*unused*/ false, /*lines*/ 3);
        text_->setColour(UIAdapter::light);
        text_->setAnchor({0, 0.5f});
        put(this, text_, {textStart, 50.4f});
        npc_.type == MapObjectInfo::Person ? addTaskButtons() : addMonsterButtons();
    }
    DecideTaskLink();
}

// The player's own tasks are searched first, so a task that is also among the usable ones counts
// as accepted or completed, not as offered.
NPCPanel::TaskState NPCPanel::stateOf(std::uint32_t taskId) const {
    for (const Task& task : model().getTasks())
        if (task.taskId == taskId) return task.isCompleted == 1 ? TaskState::Completed : TaskState::Accepted;
    for (std::uint32_t usable : model().getUsableTasks())
        if (usable == taskId) return TaskState::Offered;
    return TaskState::None;
}

SpriteButton* NPCPanel::addButton(const std::string& picture, const std::string& text, float x, Press press,
                                  Label** caption) {
    auto* button = SpriteButton::buttonWithSingleFile(std::move(press), "buildDlg/btn_" + picture + ".png");
    put(this, button, {x, buttonRow});
    Label* label = addText(button, text, 11, {5, -5}, 64);
    label->setZ(10);
    if (caption) *caption = label;
    addToTouchList(button);
    return button;
}

void NPCPanel::addMonsterButtons() {
    addButton("gongji", "攻    击", 30, Press(this, &NPCPanel::onAttackClicked));
    // Level 30 itself still gets no second button, level 31 does. A boss can only be attacked,
    // whatever his level.
    if (npc_.level <= hookLevel || npc_.type == MapObjectInfo::Boss) return;
    SpriteButton* hook = addButton("guaji", "挂    机", 50.2f, Press(this, &NPCPanel::onAutoClicked));
    // The button is made even while the feature is closed, only hidden, and then gets no guide
    // step that would point at nothing.
    hook->setVisible(newbie().isHookMenuOpen());
    if (hook->isVisible()) guide_->add({1602}, hook, [this] { onAutoClicked(); });
}

void NPCPanel::addTaskButtons() {
    // Each button moves the next one 20 to the right: two tasks stand at 29.7 and 49.7, the
    // service at 69.7. Tasks in state None take up no place.
    float x = 29.7f;
    for (const auto& [id, link] : links_) {
        static const std::map<TaskState, const char*> pictures{
            {TaskState::Offered, "jieshou"}, {TaskState::Accepted, "yijie"}, {TaskState::Completed, "wancheng"}};
        const auto picture = pictures.find(link.state);
        if (picture == pictures.end()) continue;
        // Remembered because showLine clears these buttons away when the talk begins.
        linkButtons_.push_back(addButton(picture->second, link.task.interactMsg, x,
                                         Press(this, [this, task = id] { onTaskClick(task); })));
        x += 20;
    }
    addServiceButton(x);
}

// What the NPC does for a living.
void NPCPanel::addServiceButton(float x) {
    struct Service {
        const char *picture, *text;
        std::function<void()> open;
        bool (NewbieLogic::*isOpen)() = nullptr;
        int guideStep = 0;
    };
    // The sound is left to the result: when the sect master turns the player away, only the prompt
    // appears.
    const auto office = [this](int kind) {
        return [this, kind] {
            if (onTaskOfficeClick(kind)) playPress();
        };
    };
    // The sect's tasks open with the ranked duels. Washing leads to the first tab of the fighters, not to its own.
    const std::map<int, Service> services{
        {1, {"jiuguan", "酒 馆", [this] { onServiceClick<HotelDlg>(); }, &NewbieLogic::isHotelMenuOpen, 803}},
        {2,
         {"xilian", "散仙洗炼", [this] { onServiceClick<FighterDlg>(FighterDlg::Equipment, /*bagFromEnd*/ false); }}},
        {3, {"shimen", "师门任务", office(TaskOffice::Sect), &NewbieLogic::isPvpLadderMenuOpen}},
        {4, {"shudian", "书 店", [this] { onServiceClick<BookDlg>(); }, &NewbieLogic::isBookMenuOpen, 2003}},
        {5, {"yamen", "衙门任务", office(TaskOffice::Yamen)}},
        {6,
         {"lianqi", "炼 器", [this] { onServiceClick<UpgradeDlg>(UpgradeRules::Enhance); },
          &NewbieLogic::isUpgradeMenuOpen}},
        {10, {"trade", "交 易", [this] { onServiceClick<TradeDlg>(/*tab*/ 1); }}},
    };
    const auto found = services.find(npc_.espType);
    if (found == services.end()) return;
    const Service& service = found->second;
    SpriteButton* button = addButton(service.picture, service.text, x, Press(this, service.open));
    // A service without a menu check is open to everybody. A guide step of 0 means that no step
    // points at the button.
    button->setVisible(!service.isOpen || (newbie().*service.isOpen)());
    if (service.guideStep && button->isVisible()) guide_->add({service.guideStep}, button, service.open);
}

// Two pictures appear twice because the press differs: Done and Accept begin the talk about the
// chosen task, while EndDone and EndAccept stand at its end and go on to hand in or accept.
void NPCPanel::CreateOnlyButton() {
    const Press goOn(this, &NPCPanel::onGoOnClicked), talk(this, &NPCPanel::onChosenTaskClick);
    addSingleButton(Leave, "buildDlg/leave.png", Press(this, &NPCPanel::onLeaveClicked));
    addSingleButton(GoOn, "buildDlg/go_on.png", goOn);
    addSingleButton(Done, "buildDlg/done.png", talk);
    addSingleButton(EndDone, "buildDlg/done.png", goOn);
    addSingleButton(Accept, "buildDlg/accept.png", talk);
    addSingleButton(EndAccept, "buildDlg/accept.png", goOn);
    addSingleButton(Attack, "buildDlg/attack.png", Press(this, &NPCPanel::onAttackClicked));
    addSingleButton(Sect, "buildDlg/shimenrenwu.png", Press(this, [this] { onTaskOfficeClick(TaskOffice::Sect); }));
    SpriteButton* last = addSingleButton(Yamen, "buildDlg/yamenrenwu.png",
                                         Press(this, [this] { onTaskOfficeClick(TaskOffice::Yamen); }));

    // All of them share one place.
    guide_ = GuideSteps::create(this);
    guide_->add({103, 104, 105, 106, 202, 302, 303, 402, 1902, 1903, 1904, 1905, 2102, 2202, 2203}, last,
                [this] { onGoOnClicked(); });
    newbie().setNewbieIdlePointerNode(int(IdlePointer::Strip), last);
}

// The idle pointer follows the choice: it points at the strip while there is something to do and
// goes away when only leaving is left.
void NPCPanel::ShowOnlyButton(Single button) {
    StripPanel::ShowOnlyButton(button);
    moveIdlePointer(button == Leave ? IdlePointer::Nowhere : IdlePointer::Strip);
}

// Whoever was led here for a task need not look for it.
void NPCPanel::DecideTaskLink() {
    // The id is taken out of the model as it is read, so it steers this one panel and not the
    // next.
    if (const int task = std::exchange(model().getContactTaskID(), 0)) {
        if (isMonster(npc_.type)) return ShowOnlyButton(Attack);
        const auto link = links_.find(task);
        if (npc_.type != MapObjectInfo::Person || link == links_.end()) return;
        // A task accepted but not yet completed gives nothing to talk about, so only leaving is
        // offered.
        const bool canTalk = link->second.state == TaskState::Offered || link->second.state == TaskState::Completed;
        return canTalk ? sendInteraction(task) : ShowOnlyButton(Leave);
    }
    const bool isSectMaster = int(npc_.Id) == TaskOffice::sectMaster(0) || int(npc_.Id) == TaskOffice::sectMaster(1);
    if (model().getCurrentTaskId() == SpecialTask_Sect && isSectMaster) return ShowOnlyButton(Sect);
    if (model().getCurrentTaskId() == SpecialTask_Yamen && npc_.Id == TaskOffice::yamenClerk)
        return ShowOnlyButton(Yamen);

    // Completed tasks go before offered ones, and within a state the search runs from the back.
    // With 12 and 40 both completed, 40 is chosen; a completed 12 still beats an offered 40.
    for (auto [state, button] : {std::pair(TaskState::Completed, Done), {TaskState::Offered, Accept}}) {
        for (auto link = links_.rbegin(); link != links_.rend(); ++link) {
            if (link->second.state != state) continue;
            chosenTask_ = link->first;
            return ShowOnlyButton(button);
        }
    }
    ShowOnlyButton(Leave);
}

// -- Before a talk

void NPCPanel::sendInteraction(int taskId) {
    // A task this person does not have is silently dropped, which also covers a chosenTask_ that
    // was never set.
    const auto link = links_.find(taskId);
    if (link == links_.end()) return;
    const NpcIssueTask& task = link->second.task;
    task::requestLine(npc_.Id, task.interactType, task.interactId, task.interactStep);
}

void NPCPanel::onTaskClick(int taskId) {
    const auto link = links_.find(taskId);
    // A task still under way has no talk here, so the tap just closes the panel.
    if (link != links_.end() && link->second.state == TaskState::Accepted)
        RemoveSelfAndDecideBuildPanel();
    else
        sendInteraction(taskId);
    playPress();
}

void NPCPanel::onChosenTaskClick() {
    sendInteraction(chosenTask_);
    playPress();
}

void NPCPanel::onAttackClicked() {
    attack(int(npc_.Id));
    RemoveSelfAndDecideBuildPanel();
    // After the removal, which sends the pointer nowhere and would undo this.
    moveIdlePointer(IdlePointer::Tracker);
    playPress();
}

void NPCPanel::onAutoClicked() {
    // An equal level is refused as well: a monster of level 31 needs a player of level 32.
    if (npc_.level >= GameLogic::sharedGameLogic()->getPlayerLevel()) {
        ChoiceDlg::createForPrompt("挂机对象的等级需要低于玩家的等级 !");
    } else {
        startHook(getParent(), npc_);
        RemoveSelfOnly();
    }
    playPress();
}

bool NPCPanel::onTaskOfficeClick(int office) {
    // Only the sect's office looks at the camp; the yamen serves everybody. The result tells
    // whether the dialog was opened, which the service button needs for its sound.
    const int camp = model().getUser().country;
    // A camp that the client does not know is not turned away.
    if (office == TaskOffice::Sect && camp <= noCamp && int(npc_.Id) != TaskOffice::sectMaster(camp)) {
        ChoiceDlg::createForPrompt("不是本门弟子，不能接取本门任务");
        return false;
    }
    TaskOfficeDlg::create(getParent(), office);
    close();
    moveIdlePointer(IdlePointer::Nowhere);
    TaskOffice::requestTaskOffice(office);
    return true;
}

template <class Screen, class... Args>
void NPCPanel::onServiceClick(Args... args) {
    // The caller names the dialog; the arguments are deduced and passed on after the parent.
    Screen::create(getParent(), args...);
    RemoveSelfOnly();
    playPress();
}

void NPCPanel::onLeaveClicked() {
    RemoveSelfAndDecideBuildPanel();
    playPress();
}

// -- The talk

void NPCPanel::onEventFired(EventType type, IPair*) {
    // A line keeps the panel open; the other event that init registers ends it.
    if (type == EventType_InteractNpc) return showLine();
    // The server has taken the task operation.
    RemoveSelfOnly();
    // The monster is forgotten before the fight starts, so a second event cannot start it again.
    if (pendingMonster_) attack(std::exchange(pendingMonster_, 0));
}

void NPCPanel::showLine() {
    if (!text_) return;
    const NpcDialog_Interact& line = model().getNpcDialog_Interact();
    // Forgets the answer to the previous line. Otherwise the same words as an answer to the new
    // one would count as shown already.
    shownAnswer_.clear();
    for (SpriteButton* button : linkButtons_) {
        // Out of the touch list first, so that it keeps no button that has left the panel.
        removeFromTouchList(button);
        removeChild(button);
    }
    linkButtons_.clear();

    Sprite* head = headOf(npc_.headImage);
    head->setScale(1.16f);
    showSpeaker(npc_.name, head, line.npcMsg, UIAdapter::light);
    // Made with the first line and reused for later ones. That goOnText_ is set therefore also
    // tells onGoOnClicked that the talk has begun.
    if (!goOnText_) addButton("jixu", "", 30, Press(this, &NPCPanel::onGoOnClicked), &goOnText_);
    // Even at step 0 the player's answer, if there is one, has to be shown before the end is
    // offered.
    if (line.interactStep || !line.interactMsg.empty()) {
        ShowOnlyButton(GoOn);
        goOnText_->setString("继     续");
    } else {
        offerEnd();
    }
}

void NPCPanel::showSpeaker(const std::string& name, Node* head, const std::string& text, Colour colour) {
    name_->setString(name);
    headFrame_->removeChild(head_);
    put(headFrame_, head_ = head, {50, 50});
    text_->setString(text);
    text_->setColour(colour);
}

// After the last line.
void NPCPanel::offerEnd() {
    // The state dates from the opening of the panel. For a task under way or an unknown one the
    // buttons stay as they are.
    const auto link = links_.find(int(model().getNpcDialog_Interact().interactId));
    const TaskState state = link == links_.end() ? TaskState::None : link->second.state;
    if (state == TaskState::Offered) {
        ShowOnlyButton(EndAccept);
        goOnText_->setString("接     受");
    } else if (state == TaskState::Completed) {
        ShowOnlyButton(EndDone);
        goOnText_->setString("完     成");
    }
}

void NPCPanel::onGoOnClicked() {
    // Without a line there is nothing to answer yet.
    if (goOnText_) {
        // The first press shows the answer, the second goes on. When the line has no answer, both
        // strings are empty and the first press already goes on.
        if (shownAnswer_ != model().getNpcDialog_Interact().interactMsg)
            showPlayerAnswer();
        else
            onPlayerDlgClick();
    }
    playPress();
}

void NPCPanel::showPlayerAnswer() {
    const NpcDialog_Interact& line = model().getNpcDialog_Interact();
    shownAnswer_ = line.interactMsg;
    GameLogic* logic = GameLogic::sharedGameLogic();
    Sprite* head = headOf(logic->getMyFighterId());
    const Size frame = headFrame_->getContentSize(), size = head->getContentSize();
    // Fits each axis by itself and leaves a margin: a head 80 wide in a frame of 100 gets 1.25 -
    // 0.29 = 0.96 and ends up 76.8 wide.
    head->setScale(frame.width / size.width - 0.29f, frame.height / size.height - 0.29f);
    showSpeaker(model().getUser().name, head, line.interactMsg, answerColour);
    // With step 0 the talk ends on this answer, so the button changes now and the next press
    // accepts or hands in.
    if (!line.interactStep) offerEnd();
}

void NPCPanel::onPlayerDlgClick() {
    const NpcDialog_Interact& line = model().getNpcDialog_Interact();
    // Any other step than 0 has a further line. At 0 the task's state decides what the press does.
    if (line.interactStep) return task::requestLine(npc_.Id, line.interactType, line.interactId, line.interactStep);
    const auto link = links_.find(int(line.interactId));
    if (link == links_.end()) return;
    if (link->second.state == TaskState::Offered)
        acceptTask(line.interactId);
    else if (link->second.state == TaskState::Completed)
        handInTask(line.interactId);
}

void NPCPanel::acceptTask(std::uint32_t taskId) {
    task::requestAccept(taskId);
    disableSingleButtons();
    // A task that begins with a monster standing right here begins at once.
    const int foe = TaskRules::foeOf(taskInfo(taskId));
    // Only noted here; the fight waits for the event that says the server has taken the task. A
    // foe of 0 means there is none to fight.
    if (foe && tables().getMonsterConfig()->getMonsterInfo(foe).footHoldId == npc_.location) pendingMonster_ = foe;
}

// Of the awards, each an item, its count and 1 for a choice, the first one for the player's vocation counts, and only
// when there is a choice.
void NPCPanel::handInTask(std::uint32_t taskId) {
    disableSingleButtons();
    const Fighter* character = model().getMajorFigher();
    // Without a main fighter, vocation 1 is assumed.
    const int vocation = character ? int(tables().getFighterConfig()->getFighterInfo(character->id).type) : 1;
    const std::vector<int> awards = taskInfo(taskId).awardToolList;
    // Steps by threes and ignores an incomplete group at the end. Given two choices for careers 1
    // and 2, a player of vocation 2 skips the first and hands in with the second.
    for (size_t i = 0; i + 2 < awards.size(); i += 3) {
        if (!awards[i]) continue;
        const int career = tables().getItemConfig()->getItemInfo(awards[i]).career;
        // Career 0 suits every vocation.
        if (career && career != vocation) continue;
        // The first fitting award is no choice, so the task is handed in without naming an item.
        if (awards[i + 2] != 1) break;
        return task::requestHandIn(taskId, awards[i], awards[i + 1]);
    }
    task::requestHandIn(taskId);
}

// -- The end

void NPCPanel::RemoveSelfOnly() {
    // Nothing below may run unless the panel really starts to slide out.
    if (!slideOut()) return;
    guide_->clear();
    moveIdlePointer(IdlePointer::Nowhere);
}

// The scene then looks whether somebody else here has something for the player.
void NPCPanel::RemoveSelfAndDecideBuildPanel() {
    if (!slideOut()) return;
    guide_->clear();
    // Set before the event goes out, so that its handlers already find the new value.
    model().getTaskAction() = TaskDone;
    EventManager::sharedEventManager()->fire(EventType_GetTaskList);
    moveIdlePointer(IdlePointer::Nowhere);
}
