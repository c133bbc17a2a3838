/*
 * Declares the page that joins the text field, the faces and the voice buttons, and reports to its
 * dialog through a delegate. It is itself the delegate of the field and of the faces: their taps
 * come in here, change the text or the state, and go on to the dialog as a ChatInputState.
 */
#pragma once
#include "UI/chat/ChatDlgDelegate.h"
#include "UI/chat/ChatRequests.h"
#include "UI/chat/CustomChatInputField.h"
#include "UI/common/base/Page.h"
#include "UI/common/widgets/FaceNode.h"
#include "logic/records/Chat.h"

class SpriteButton;

// The bar in which the player types or holds to talk, and below it the faces. Its dialog slides it up to show them.
class ChatInputPage : public Page, public CustomChatInputFieldDelegate, public FaceNodeDelegate {
public:
    // The "state" of EventType_AudioRecordButton.
    enum RecordButton { Pressed = 1, ReleasedInside, MovedInside, MovedOutside, ReleasedOutside };

    static ChatInputPage* create(Dialog* dialog, ChatDlgDelegate* delegate, const ChatAloneFriend& partner,
                                 const std::string& text, ChatReceiver receiver);

    // The raw text as typed; cleaning happens on sending.
    std::string getText() const { return field_->getInputText(); }
    float getFacesHeight() const { return facesHeight_; }

    void onKeyboardOpeningCustomChatInputField() override;
    void onKeyboardClosingCustomChatInputField() override;
    void openTextInputCustomChatInputField() override;
    void onFaceNodeClick(int face) override;
    void onTouchCancelled(Touch& touch) override;
    void onExit() override;

private:
    ChatInputPage(Dialog* dialog, ChatDlgDelegate* delegate, const ChatAloneFriend& partner, ChatReceiver receiver)
        : Page(dialog, /*z*/ 21, /*priorityOffset*/ 3), delegate_(delegate), partner_(partner), receiver_(receiver) {}
    void putFaces();
    void putBar(const std::string& text);
    void putVoiceButtons();

    void onBtnFaceClick();
    void onBtnSenderClick();
    void onBtnVoiceKeyboardClick();
    void onBtnRecordDown();
    void onBtnRecordClick();
    void onBtnRecordInOut();
    void onBtnRecordOutUp();

    // Weak, and tested before each call, because the page does not own its delegate.
    WeakPtr<ChatDlgDelegate> delegate_;
    // A friendId of 0 means that no partner is chosen; a whisper is then not sent.
    ChatAloneFriend partner_;
    ChatReceiver receiver_;
    ChatInputState state_ = ChatInputState::Collapsed;
    // False exactly while state_ is Collapsed; handlers that change one must keep the other in
    // step.
    bool facesOpen_ = false;
    float facesHeight_ = 0;

    // What gives way to the record button.
    Node* typing_ = nullptr;
    CustomChatInputField* field_ = nullptr;
    Node* partnerLabel_ = nullptr;
    // Both stay null when the login allows no voice.
    SpriteButton *voiceButton_ = nullptr, *recordButton_ = nullptr;
};
