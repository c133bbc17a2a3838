#pragma once
#include "UI/form/FormEditor.h"
#include "UI/form/FormInfoPage.h"
#include "core/EventManager.h"

// Places the fighters in a formation. Every change is saved at once.
class FormDlg : public FormEditor, public EventHandler, public FormInfoPageDelegate {
public:
    // The tutorial's closes by its button only, and a story follows.
    static FormDlg* create(Node* parent, bool tutorial) { return built(new FormDlg(parent, tutorial)); }
    void init() override;
    void onEventFired(EventType type, IPair* payload) override;
    void onFormInfoPageLevelup() override;

private:
    FormDlg(Node* parent, bool tutorial);
    Placing saved() const override;
    void save() override;
    void refresh() override;
    void onBtnCloseClick();

    bool tutorial_;
    FormInfoPage* infoPage_ = nullptr;
};
