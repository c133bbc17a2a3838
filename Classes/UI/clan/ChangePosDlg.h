/*
 * A pop-up that create() builds for one member.
 */
#pragma once
#include "UI/common/base/Dialog.h"
#include "logic/records/Clan.h"

// Gives a member another post, or the whole clan.
class ChangePosDlg : public Dialog {
public:
    static ChangePosDlg* create(Node* parent, const ClanMateInfo& mate) {
        return built(new ChangePosDlg(parent, mate));
    }

private:
    ChangePosDlg(Node* parent, const ClanMateInfo& mate) : Dialog(parent, Level::popUp), mate_(mate) {}
    void init() override;
    void appoint(int post);
    void askToHandOver();

    // A copy, so the caller's record need not outlive the dialog. The post in it stays as it was
    // on opening.
    ClanMateInfo mate_;
};
