/*
 * The dialog keeps the server's id from its creation until the text is sent along with it, and the
 * result given to onSent decides whether it closes.
 */
#pragma once
#include "UI/common/base/Dialog.h"

class TextField;

// A question or suggestion to the makers, of 15 to 200 characters.
class FeedbackDlg : public Dialog {
public:
    static FeedbackDlg* create(Node* parent, int serverId) { return built(new FeedbackDlg(parent, serverId)); }
    void init() override;
    void onTouchEnded(Touch& touch) override;

private:
    FeedbackDlg(Node* parent, int serverId) : Dialog(parent, Level::feature), serverId_(serverId) {}
    void onBtnOKClick();
    void onSent(bool succeeded);

    const int serverId_;
    TextField* field_ = nullptr;
};
