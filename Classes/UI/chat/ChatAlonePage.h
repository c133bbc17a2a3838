#pragma once
#include "UI/common/base/Page.h"
#include "UI/common/widgets/EditBox2.h"

class ChatDlgDelegate;

// Asks whom to whisper to: a name to look for, or one of those found before.
class ChatAlonePage : public Page, public EditBox2Delegate {
public:
    static ChatAlonePage* create(Dialog* dialog, ChatDlgDelegate* delegate) {
        return built(new ChatAlonePage(dialog, delegate));
    }

    // In points: how much of the chat's lines it covers while its list is closed.
    static constexpr float cover = 80;

    // The lines beside its controls can still be scrolled and pressed.
    bool onTouchBegan(Touch& touch) override { return touchList().began(touch); }
    void onEditBox2Begin(EditBox2* box) override;

private:
    ChatAlonePage(Dialog* dialog, ChatDlgDelegate* delegate)
        : Page(dialog, /*z*/ 20, /*priorityOffset*/ 2), delegate_(delegate) {}
    void init() override;
    void putList();
    void onBtnShowListClick();
    void onBtnConfirmClick();

    WeakPtr<ChatDlgDelegate> delegate_;
    EditBox2* name_ = nullptr;
    Node *frame_ = nullptr, *list_ = nullptr, *confirm_ = nullptr;
};
