#pragma once
#include <map>
#include <string>

#include "UI/common/base/Panel.h"
#include "UI/idle/AutoRun.h"
#include "core/EventManager.h"

class ScrollView;
class StrokeLabel;
class TextButton;

// The window of an automatic run. It lives until the server, or the player after the last fight, ends the run.
class AutoRunPanel : public Panel, public EventHandler {
public:
    // Whether the window opens for a new run, or for one that goes on: its last report is shown at once.
    enum Mode { NewRun = 1, GoesOn = 2 };

    // The update of the run; the report itself is in the model.
    void onEventFired(EventType type, IPair* payload) override;

protected:
    // What the two kinds of run say differently.
    struct Texts {
        const char *stop, *cleared, *fundsGone;
    };
    // What the server reported last.
    struct Report {
        int type = 0, mapId = 0, itemCount = 0;
        bool fundsGone = false;                                 // of a payment: gold and coupons have run out
        std::map<std::int32_t, std::int32_t>* drops = nullptr;  // of the whole run
    };
    struct Opponent {
        std::string name;
        int head = 5000;    // that of an unknown monster
        std::string place;  // "" where the map has no floors
    };

    AutoRunPanel(Node* parent, AutoRun run, const Texts& texts) : Panel(parent), run_(run), texts_(texts) {}
    void init(int mode);

    virtual Report report() const = 0;
    virtual Opponent opponent() const = 0;
    virtual std::string mapName() const = 0;
    // A picture of how many pieces of a drop there are, on its frame.
    virtual void showCount(Node* frame, int count) const = 0;
    // Whether a report of this type puts a new head in place of the last one.
    virtual bool renewsHead(int /*type*/) const { return true; }
    // The window is about to close, for good.
    virtual void onLeave() {}

private:
    void showOpponent(const Opponent& opponent);
    void showDrops();
    void ChangeButton();
    void InfoAnimate();
    void onStopClick();
    void onFinishClick();
    void leave();

    AutoRun run_;
    Texts texts_;
    int dots_ = 0;
    StrokeLabel* status_ = nullptr;
    std::string statusText_;
    Node *head_ = nullptr, *name_ = nullptr;
    TextButton *stop_ = nullptr, *finish_ = nullptr;
    ScrollView* drops_ = nullptr;
};
