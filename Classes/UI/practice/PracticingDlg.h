/*
 * Declares the dialog for a practice under way. init() builds it, events then rewrite its labels,
 * and the two public fighter methods start and stop a fighter while keeping the count of used
 * places in step with its label.
 */
#pragma once
#include <cstdint>

#include "UI/common/base/Dialog.h"
#include "core/EventManager.h"

class GuideSteps;
class Label;
class TextButton;

// Who practises on the player's mountain, how fast and for how long.
class PracticingDlg : public Dialog, public EventHandler {
public:
    static PracticingDlg* create(Node* parent) { return built(new PracticingDlg(parent)); }
    void init() override;
    void onEventFired(EventType type, IPair* payload) override;

    // False when no place is free.
    bool onPracticeFighter(std::uint16_t fighterId);
    void onUnPracticeFighter(std::uint16_t fighterId);

private:
    explicit PracticingDlg(Node* parent) : Dialog(parent, Level::feature) {}
    void addCards(GuideSteps* guide);
    void addBottom();
    void showPlaces();
    void onPracticeSpeedTimeUpdate();
    void showPracticeTime();
    void onPracticeTimeUpdate();
    void useTalisman();
    void turnPage(int by);
    void onBtnQuitClicked();
    void giveUp();

    // Raised by a start and lowered by a stop, but not below 0.
    int usedPlaces_ = 0;
    // Pages count from 1.
    int page_ = 1, pageCount_ = 1;
    // Not reset once set, for as long as the dialog is open.
    bool timeIsUp_ = false;
    Label *speed_ = nullptr, *talismanTime_ = nullptr, *practiceTime_ = nullptr;
    Label *places_ = nullptr, *speedUpsLeft_ = nullptr;
    TextButton* quit_ = nullptr;
};
