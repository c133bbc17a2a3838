#pragma once
#include "UI/common/base/Dialog.h"

// The voyage, made of two script pages.
class LuaVoyageDlg : public Dialog {
public:
    static LuaVoyageDlg* create(Node* parent) { return built(new LuaVoyageDlg(parent)); }
    void init() override;

private:
    explicit LuaVoyageDlg(Node* parent);
};
