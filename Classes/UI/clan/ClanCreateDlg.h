/*
 * The founding form, driven by taps on its fields, its buttons and two events.
 */
#pragma once
#include "UI/common/base/Dialog.h"
#include "core/EventManager.h"

class TextField;

// The form on which a clan is founded.
class ClanCreateDlg : public Dialog, public EventHandler {
public:
    static ClanCreateDlg* create(Node* parent) { return built(new ClanCreateDlg(parent)); }

    void onEventFired(EventType type, IPair* payload) override;

private:
    explicit ClanCreateDlg(Node* parent) : Dialog(parent, Level::feature) {}
    void init() override;
    TextField* putField(const char* caption, const char* frame, float y, int lines = 1);
    void liftForKeyboard();
    void found();
    void backToList();

    TextField *name_ = nullptr, *declaration_ = nullptr;
    TextField* chatGroup_ = nullptr;  // on some platforms only
    // The field tapped last, null before the first tap. It decides how far the form rises and is
    // kept when the keyboard closes.
    TextField* focused_ = nullptr;
};
