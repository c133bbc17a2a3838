/*
 * Fills the strip for one building with its picture, the people who stand there and a single
 * button for the next step. init collects the people once and passes the same list to addPerson
 * and to CreateOnlyButton, which looks through it for a task. The choice of task is kept in
 * chosenNpc_ and in the model's contact task, from where the later click takes it up. Pressing a
 * head instead leads to a talk with that person, or to a fight if it is a boss.
 */
#include "UI/panels/BuildPanel.h"

#include "UI/common/base/Palette.h"
#include "UI/common/base/SoundLogic.h"
#include "UI/common/base/UIAdapter.h"
#include "UI/common/guide/IdlePointer.h"
#include "UI/common/kit/GuideSteps.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/task/TaskRequests.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/MapConfig.h"
#include "config/MapObjectConfig.h"
#include "core/Account.h"
#include "draw/Label.h"
#include "draw/Sprite.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Daily.h"
#include "logic/records/Scene.h"
#include "logic/records/Task.h"
#include "logic/rules/ActivityRules.h"
#include "logic/rules/NpcTasks.h"

namespace {

using enum MapObjectInfo::Type;
// Keys under which the three single buttons are added, and by which ShowOnlyButton picks one.
enum Single { Leave, Done, Accept };

constexpr std::uint32_t peddler = 5324;  // of the player market
constexpr Colour buildingName = palette::orange;
constexpr float firstColumn = 41.8f, columnWidth = 13.9f, markOffset = 3.2f;  // percents

// A boss is listed only while one is active, and kinds other than these three are left out.
bool isListed(std::uint32_t id, int kind) {
    switch (kind) {
        case Monster:
            return true;
        case Person:
            return id != peddler || !model().getLoginVars().trade;  // which switches the market off
        case Boss:
            return ActivityRules::activeBoss().has_value();
        default:
            return false;
    }
}

// Keeps the order of the city's list, which decides both the columns and whose task wins in
// CreateOnlyButton.
std::vector<NpcObject> peopleAt(int buildingId) {
    std::vector<NpcObject> people;
    for (const auto& [id, npc] : model().getCity().npcs) {
        if (npc.locID != buildingId || !isListed(id, npc.type)) continue;
        people.push_back(NpcObject::fromCity(id));
        // Who of the monsters is a boss is said by the city, not by their table.
        if (npc.type != Person) people.back().type = npc.type;
    }
    return people;
}

// A task that ends with this person goes before one they offer, and its mark tells whether it is
// completed. Null means that no mark is drawn.
const char* markOf(std::uint32_t npcId) {
    if (const Task* task = NpcTasks::endingWith(npcId))
        return task->isCompleted ? "task/taskMark1.png" : "task/taskMark3.png";
    return NpcTasks::offeredBy(npcId) ? "task/taskMark2.png" : nullptr;
}

}  // namespace

BuildPanel* BuildPanel::create(Node* parent, int buildingId) {
    auto* panel = autoreleased(new BuildPanel(parent));
    panel->init(buildingId);
    return panel;
}

void BuildPanel::init(int buildingId) {
    StripPanel::init();
    const BuildingInfo building = tables().getMapConfig()->getBuildingInfo(buildingId);
    put(this, Sprite::create("buildDlg/" + building.image + ".png"), {15.5f, 80});
    put(this, Sprite::create("buildDlg/build_bg_item3.png"), {15.5f, 25});
    addText(this, building.name, 11, {15.5f, 25})->setColour(buildingName);

    const std::vector<NpcObject> people = peopleAt(buildingId);
    // Columns are set from left to right at 41.8, 55.7, 69.6 and so on, in percents of the panel.
    float x = firstColumn;
    for (const NpcObject& npc : people) {
        addPerson(npc, x);
        x += columnWidth;
    }
    CreateOnlyButton(people);
    moveIdlePointer(IdlePointer::Nowhere);
}

// The press handler keeps its own copy of the person, because the list in init is gone by the time
// of a click. Portrait and level are placed in percents of the frame, names and mark in percents
// of the panel.
void BuildPanel::addPerson(const NpcObject& npc, float x) {
    Sprite* frame = Sprite::create("task/headframe2.png");
    put(this, frame, {x, 65});
    auto* head = SpriteButton::buttonWithSingleFile(Press(this, [this, npc] { onNPCClicked(npc); }),
                                                    GameLogic::sharedGameLogic()->getHeadFile(npc.headImage));
    head->setScale(1.14f);
    put(frame, head, {50, 50});
    addToTouchList(head);
    Sprite* level = Sprite::create("buildDlg/level.png");
    put(frame, level, {79, 16});
    addText(level, std::to_string(npc.level), 8, {50, 50}, /*width*/ 32);

    addText(this, npc.name, 11, {x, 27.8f});
    if (!npc.title.empty()) addText(this, "<" + npc.title + ">", 10, {x, 14.8f});
    if (const char* mark = markOf(npc.Id)) put(this, Sprite::create(mark), {x + markOffset, 56});

    // The tutorial sends the player to the innkeeper and to the keeper of the books.
    for (auto [step, id] : {std::pair(802, 4110u), {2002, 4219u}})
        if (npc.Id == id) GuideSteps::create(this)->add({step}, frame, [id] { task::requestTalk(id); });
}

// Adds all three buttons and then shows one. The first loop runs through everybody before the
// second begins, so a completed task further along the row beats an offer from the first person.
// If neither loop finds a task, the button to leave is shown.
void BuildPanel::CreateOnlyButton(const std::vector<NpcObject>& people) {
    addSingleButton(Leave, "buildDlg/leave.png", Press(this, &BuildPanel::onLevelClicked));
    addSingleButton(Done, "buildDlg/done.png", Press(this, &BuildPanel::onTaskClicked));
    addSingleButton(Accept, "buildDlg/accept.png", Press(this, &BuildPanel::onTaskClicked));

    // The talk opens with that task.
    const auto leadTo = [this](const NpcObject& npc, std::uint32_t task, Single button) {
        // Set only together with the Done or Accept button, so onTaskClicked has a person to talk
        // to whenever one of these is shown.
        chosenNpc_ = int(npc.Id);
        model().getContactTaskID() = int(task);
        ShowOnlyButton(button);
    };
    for (const NpcObject& npc : people)
        if (const Task* task = NpcTasks::endingWith(npc.Id, /*completedOnly*/ true))
            return leadTo(npc, task->taskId, Done);
    for (const NpcObject& npc : people)
        if (std::uint32_t task = NpcTasks::offeredBy(npc.Id)) return leadTo(npc, task, Accept);
    ShowOnlyButton(Leave);
}

void BuildPanel::onNPCClicked(const NpcObject& npc) {
    SoundLogic::sharedSoundLogic()->playEffect("press");
    // Clears the task that CreateOnlyButton may have chosen, so that a press on a head opens a
    // talk not tied to it.
    model().getContactTaskID() = 0;
    // After a request to talk the panel stays open; only the attack on a boss closes it here.
    if (npc.type != Boss) return task::requestTalk(npc.Id);
    attack(int(npc.Id));
    RemoveSelf();
}

// Serves both Done and Accept: the difference lies in the contact task that was stored when the
// button was chosen.
void BuildPanel::onTaskClicked() {
    task::requestTalk(std::uint32_t(chosenNpc_));
    SoundLogic::sharedSoundLogic()->playEffect("press");
}

void BuildPanel::onLevelClicked() {
    RemoveSelf();
    // init took the pointer away while the panel was open; leaving by this button puts it on the
    // tracker.
    moveIdlePointer(IdlePointer::Tracker);
    SoundLogic::sharedSoundLogic()->playEffect("press");
}

void BuildPanel::RemoveSelf() {
    slideOut();
}
