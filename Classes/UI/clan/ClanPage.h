#pragma once
#include "UI/clan/ClanDlg.h"
#include "UI/clan/ClanLook.h"

// A page of the clan dialog: all of it below the tabs.
class ClanPage : public Page, public EventHandler {
protected:
    ClanPage(ClanDlg* dialog, std::initializer_list<EventType> events) : Page(dialog) {
        setContentSize(ui().getSize(480, 290));
        for (EventType type : events) registerEvent(type);
    }

    ClanDlg* dialog() { return static_cast<ClanDlg*>(getParent()); }
    TextButton* putButtonTo(ClanDlg::MatePage page, const std::string& text, Point place) {
        return putButton(this, text, {this, [this, page] { dialog()->ChangeMatePage(page); }}, place);
    }
};
