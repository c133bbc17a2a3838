#pragma once
#include "UI/clan/ClanRequests.h"
#include "UI/common/base/Dialog.h"

class TextField;

// The leader rewrites the clan's notice or its declaration.
class ClanInfoChangeDlg : public Dialog {
public:
    static ClanInfoChangeDlg* create(Node* parent, clan::Text which) {
        return built(new ClanInfoChangeDlg(parent, which));
    }

private:
    // As high as the clan's dialog, and drawn over it as the later one. Touches reach this one first.
    ClanInfoChangeDlg(Node* parent, clan::Text which)
        : Dialog(parent, Level{.z = Level::feature.z, .priority = Level::thirdPopUp.priority}), which_(which) {}
    void init() override;
    void confirm();

    clan::Text which_;
    TextField* field_ = nullptr;
};
