/*
 * Declares the page for exchanging properties between two artefacts. It derives from Page directly
 * and not from ShenQiBasePage, since it works on a pair and not on the selected artefact alone.
 */
#pragma once
#include "UI/common/base/Page.h"
#include "UI/common/kit/TickBox.h"
#include "core/EventManager.h"
#include "logic/rules/ArtefactRules.h"

class TwoSlots;

// Exchanges what the player ticks between the next two artefacts that he picks.
class ShenQiInheritPage : public Page, public EventHandler {
public:
    explicit ShenQiInheritPage(Dialog* dialog) : Page(dialog) {}
    void init() override;
    void onEventFired(EventType type, IPair* payload) override;

private:
    void addRow(Node* frame, ArtefactRules::Option option, const Rect& box, float y);
    void showValues();
    void startOver();
    void onBtnCheckClick(ArtefactRules::Option option);
    void onBtnInstructionClick();
    void onBtnInheritClick();

    // This and values_ are null until init() builds them, which is also where the page registers
    // for its event.
    TwoSlots* slots_ = nullptr;
    Node* values_ = nullptr;
    Ticks ticks_;
};
