#pragma once
#include <string>

#include "UI/common/base/Dialog.h"
#include "base/Handler.h"

// The small prompt of the whole game, over the current scene. A touch outside closes it. See ask().
class ChoiceDlg : public Dialog {
public:
    // The handler gets the dialog, before it closes.
    static ChoiceDlg* createForPrompt(const std::string& text);
    static ChoiceDlg* createForPromptByFunc(const std::string& text, Handler<Node*> ok);
    static ChoiceDlg* createForChoice(const std::string& text, Handler<Node*> ok);

private:
    explicit ChoiceDlg(Node* parent);
    static ChoiceDlg* create(const std::string& text, Handler<Node*> ok, bool cancel);
    void onButtonClicked(Node* sender);

    Handler<Node*> ok_;
};
