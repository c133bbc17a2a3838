#pragma once
#include "UI/common/base/Dialog.h"
#include "UI/common/widgets/TabListPage.h"
#include "logic/rules/ComposeRules.h"

// Makes gems and other items out of lesser ones. It keeps what the player has chosen; its page only shows that, and is
// built anew after every choice.
class ComposeDlg : public Dialog, public EventHandler, public TabListPageDelegate {
public:
    static ComposeDlg* create(Node* parent, eComposeType tab) { return built(new ComposeDlg(parent, tab)); }

    // What its pages report. The type is a gem's level, or a row of the other pages' list of types.
    void chooseType(int type);
    void chooseResult(int itemId);
    void chooseBinding(int binding);
    void chooseCount(int count);

    void onTabListPageChanged(int key) override;
    void onEventFired(EventType type, IPair* payload) override;

private:
    // The choices in their order. Those after the one made last start over with each page.
    enum Step { Nothing, Type, Result, Binding, Count };
    struct Chosen {
        Step last = Nothing;
        int type = 0, result = 0;
        eComposeType resultTab{};  // the tab that makes the result; others_ serves several
    };

    ComposeDlg(Node* parent, eComposeType tab)
        : Dialog(parent, Level::feature, /*sound*/ true, /*slidesIn*/ true), tab_(tab) {}
    void init() override;
    Chosen& chosen() { return tab_ == eComposeType_BaoShi ? gems_ : others_; }
    void resetLaterChoices();
    void refreshPage();

    eComposeType tab_;
    Chosen gems_{.type = ComposeRules::lowestGemLevel}, others_;
    // Shared by all pages, although the gems number their binding rules differently.
    int binding_ = 0, count_ = 1;
    Page* page_ = nullptr;
};
