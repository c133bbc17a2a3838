#pragma once
#include <map>
#include <string>
#include <vector>

#include "UI/panels/StripPanel.h"
#include "core/EventManager.h"
#include "logic/records/NpcObject.h"
#include "logic/records/Panels.h"

class GuideSteps;

// The talk with one NPC or monster of the city, whom the model's NpcDialog_Start names.
// Each line of a talk is shown in two halves: what the NPC says, and after a tap what the player answers. The next tap
// asks for the next line, or accepts or hands in the task that the talk was about.
class NPCPanel : public StripPanel, public EventHandler {
public:
    static NPCPanel* create(Node* parent) { return built(new NPCPanel(parent)); }

    std::uint32_t getNpcId() const { return npc_.Id; }
    void RemoveSelfOnly();
    void onEventFired(EventType type, IPair* payload) override;

private:
    using StripPanel::StripPanel;

    // What can be done about a task of this NPC.
    enum class TaskState { None, Offered, Accepted, Completed };
    struct Link {
        TaskState state;
        NpcIssueTask task;
    };
    // The single buttons. Two pictures serve twice: to begin a talk and to end it.
    enum Single { Leave, GoOn, Done, EndDone, Accept, EndAccept, Attack, Sect, Yamen };

    void init();
    void addMonsterButtons();
    void addTaskButtons();
    void addServiceButton(float x);
    SpriteButton* addButton(const std::string& picture, const std::string& text, float x, Press press,
                            Label** caption = nullptr);
    void CreateOnlyButton();
    void DecideTaskLink();
    void ShowOnlyButton(Single button);
    TaskState stateOf(std::uint32_t taskId) const;

    void sendInteraction(int taskId);
    void onTaskClick(int taskId);
    void onChosenTaskClick();
    void onAttackClicked();
    void onAutoClicked();
    // False for a player of another sect.
    bool onTaskOfficeClick(int office);
    void onLeaveClicked();
    // Opens a dialog in place of this strip.
    template <class Screen, class... Args>
    void onServiceClick(Args... args);

    void showLine();
    void showSpeaker(const std::string& name, Node* head, const std::string& text, Colour colour);
    void offerEnd();
    void onGoOnClicked();
    void showPlayerAnswer();
    void onPlayerDlgClick();
    void acceptTask(std::uint32_t taskId);
    void handInTask(std::uint32_t taskId);
    void RemoveSelfAndDecideBuildPanel();

    NpcObject npc_;
    std::map<int, Link> links_;
    std::vector<SpriteButton*> linkButtons_;
    GuideSteps* guide_ = nullptr;
    Node *headFrame_ = nullptr, *head_ = nullptr;
    Label *name_ = nullptr, *text_ = nullptr, *goOnText_ = nullptr;
    int chosenTask_ = 0;
    // To be fought as soon as the task is accepted.
    int pendingMonster_ = 0;
    std::string shownAnswer_;
};
