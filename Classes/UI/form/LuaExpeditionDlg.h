/*
 * Declares a dialog that is made through create() alone, as its constructor is private.
 */
#pragma once
#include "UI/common/base/Dialog.h"

// Hosts the expedition's script page.
class LuaExpeditionDlg : public Dialog {
public:
    static LuaExpeditionDlg* create(Node* parent) { return built(new LuaExpeditionDlg(parent)); }
    void init() override;

private:
    explicit LuaExpeditionDlg(Node* parent) : Dialog(parent, Level::feature) {}
};
