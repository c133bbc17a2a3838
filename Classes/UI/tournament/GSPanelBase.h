#pragma once
#include "UI/common/base/Panel.h"
#include "UI/common/kit/ResultText.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/tournament/TournamentRules.h"
#include "core/EventManager.h"
#include "logic/records/Tournament.h"

// The middle of the tournament's scene. A panel subscribes to nothing: the scene hands it each event of the tournament,
// beginning with the one during which it was made.
class GSPanelBase : public Panel {
public:
    GSPanelID getID() const { return id_; }
    virtual void onEventFired(EventType, IPair*) {}

protected:
    // Every panel begins with the sky division.
    GSPanelBase(Node* parent, GSPanelID id);

    static GSBData& data() { return *GSBData::getInstance(); }
    // The frame around the panels without a picture of their own.
    Node* addFrame();

    // For charts. The player is one that the server has sent.
    static Node* putFace(Node* chart, const std::string& picture, Point place);
    static Node* putPlayer(Node* chart, int division, int index, Point place);
    void putMatchButton(Node* chart, const tournament::Match& match, Point place);

private:
    GSPanelID id_;
};
