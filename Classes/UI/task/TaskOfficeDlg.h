#pragma once
#include <map>

#include "UI/common/base/Dialog.h"
#include "core/EventManager.h"

class Label;
class Sprite;
class TaskOfficeTitle;
class TextButton;

// Hands out the daily tasks of the sect or the yamen. Whoever opens it also asks for the offers.
class TaskOfficeDlg : public Dialog, public EventHandler {
public:
    // One of TaskOffice::Office.
    static TaskOfficeDlg* create(Node* parent, int office);

    void onEventFired(EventType type, IPair* payload) override;

private:
    TaskOfficeDlg(Node* parent, int office) : Dialog(parent, Level::feature), office_(office) {}
    void init() override;
    void showClerk();
    Sprite* putBand(const char* picture, float y);
    void showOffers();
    void accept(std::uint32_t taskId);
    void refresh();
    void leave();
    void onRemoveOverFunc();

    int office_;
    // Of this office: the model holds those of whichever answered last.
    int finishedToday_ = 0, refreshesUsed_ = 0;
    std::map<int, TaskOfficeTitle*> cards_;  // by slot
    Label *finished_ = nullptr, *freeRefreshes_ = nullptr;
    TextButton* refresh_ = nullptr;
};
