#pragma once
#include <array>

#include "UI/common/base/Dialog.h"
#include "UI/tournament/TournamentRules.h"
#include "core/EventManager.h"

class Label;
class SpriteButton;

// One knock-out match: its two players, whom the player may back, and the reports of its games.
class GSBBetDlg : public Dialog, public EventHandler {
public:
    // For a tournament::Match. Null when the server has not sent its players.
    static GSBBetDlg* create(Node* parent, std::uint32_t packed);
    void onEventFired(EventType type, IPair* payload) override;

private:
    struct Side {
        int position = 0;
        Node* flower = nullptr;
        Label* supporters = nullptr;
        SpriteButton* support = nullptr;  // only while bets are open
    };

    GSBBetDlg(Node* parent, const tournament::Match& match) : Dialog(parent, Level::feature), match_(match) {}
    void init() override;
    Side addSide(int position, bool left);
    void addGames();
    void showBet(int position);

    tournament::Match match_;
    std::array<Side, 2> sides_;
};
