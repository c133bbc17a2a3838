/*
 * Declares the page that keeps, for each activity card, the button, the highlight and the status
 * label in a map under the card's number, so that one card can be brought up to date without
 * building the others again. It listens to events itself and passes jumps to its delegate. The
 * delegate is a plain pointer, so it must outlive the page.
 */
#pragma once
#include <map>

#include "UI/common/base/Page.h"
#include "core/EventManager.h"

class DailyDestinyDeleGate;
class Label;
class SpriteButton;
class TextButton;

// The day's schedule: the bonus of the weekday, and a card for each thing that the player can do.
class DailyDestinyPage : public Page, public EventHandler {
public:
    static DailyDestinyPage* create(Dialog* dialog, DailyDestinyDeleGate* delegate) {
        return built(new DailyDestinyPage(dialog, delegate));
    }

    void onEventFired(EventType type, IPair* payload) override;

private:
    // The numbers name the pictures, and are those of DataManager::checkDailyState.
    enum Card {
        Books,
        Tavern,
        IdleFight,
        Formations,
        Copies,
        MorningBoss,
        AfternoonBoss,
        CampWar,
        ClanWar,
        TeamBonus,
        Retreat,
        ImmortalSearch,
        // Stays last, so that it equals the number of cards, 12. A card inserted further up shifts
        // the numbers behind it.
        CardCount
    };
    struct CardView {
        SpriteButton* button;
        Node* highlight;
        Label* status;
    };

    DailyDestinyPage(Dialog* dialog, DailyDestinyDeleGate* delegate) : Page(dialog), delegate_(delegate) {}
    void init() override;
    void showTopLeft();
    void showBottom();
    void showActivity(Node* frame, Point place, Card card);
    void addGuideSteps();
    void refreshCardUI(Card card);

    static bool isOffered(Card card);
    static std::string pictureOf(Card card);
    static std::string statusOf(Card card, bool isDue);

    void onBtnActivityClick(Card card);
    void onBtnMakeUpClick();

    DailyDestinyDeleGate* delegate_;
    std::map<Card, CardView> cards_;
    TextButton* makeUp_ = nullptr;
};
