#pragma once
#include <array>

#include "UI/common/base/Dialog.h"
#include "base/Handler.h"

struct Fighter;

// The small dialogs of the inheritance page.

// The fighters who may take part, but for those who are chosen already.
struct FighterInheritSelectFighterDlg {
    static Dialog* create(Node* parent, std::array<int, 2> chosen, Handler<int> select);
};

// The talents of both, side by side.
struct FighterInheritPreviewDlg {
    static Dialog* create(Node* parent, const Fighter& left, const Fighter& right);
};

struct FighterInheritHelpDlg {
    static Dialog* create(Node* parent);
};
