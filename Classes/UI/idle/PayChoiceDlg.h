#pragma once
#include "UI/common/base/Dialog.h"
#include "UI/idle/AutoRun.h"

// Silver or gold for an automatic run. It goes with its map when the run begins.
class PayChoiceDlg : public Dialog {
public:
    static PayChoiceDlg* create(Node* parent, AutoRun run, int silver, int gold);

private:
    explicit PayChoiceDlg(Node* parent) : Dialog(parent, Level::feature) {}
};

// The same for each kind of run, as AutoRun.cpp lists them.
struct CopyPayChoiceDlg {
    static PayChoiceDlg* create(Node* parent, int silver, int gold) {
        return PayChoiceDlg::create(parent, AutoRun::Dungeon, silver, gold);
    }
};

struct FormationPayChoiceDlg {
    static PayChoiceDlg* create(Node* parent, int silver, int gold) {
        return PayChoiceDlg::create(parent, AutoRun::Formation, silver, gold);
    }
};
