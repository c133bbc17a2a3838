#pragma once
#include <string>

#include "input/Keys.h"
#include "scene/Layer.h"

class CustomLabel;
class ScrollView;

class CustomChatInputFieldDelegate {
public:
    virtual ~CustomChatInputFieldDelegate() = default;
    // Only a keyboard that covers something is reported to open.
    virtual void onKeyboardOpeningCustomChatInputField() = 0;
    virtual void onKeyboardClosingCustomChatInputField() = 0;
    // The field was tapped.
    virtual void openTextInputCustomChatInputField() = 0;
};

// The line in which the player types, with its faces shown as faces. It scrolls so that its end stays in sight.
// Its owner puts it into a touch list. Sizes in points.
class CustomChatInputField : public Layer, public TextClient, public KeyboardDelegate {
public:
    static CustomChatInputField* create(float visibleWidth, float height, float fontSize, float maxTextWidth);

    void setDelegate(CustomChatInputFieldDelegate* delegate) { delegate_ = delegate; }
    const std::string& getInputText() const { return text_; }
    void setInputText(const std::string& text);
    // Characters or the code of a face. Nothing enters a full field.
    void append(const std::string& text);
    bool openTextInput();
    bool closeTextInput();

    bool detachKeyboard() override;
    void insertText(const char* text, int length) override;
    void deleteBackward() override;
    void onKeyboardDidShow(const KeyboardNotice& notice) override;
    void onKeyboardWillHide(const KeyboardNotice& notice) override;

    bool onTouchBegan(Touch& touch) override;
    void onTouchEnded(Touch& touch) override;
    void onTouchCancelled(Touch&) override { armed_ = hasKeyboard(); }
    void onEnter() override;
    void onExit() override;

private:
    CustomChatInputField() = default;

    WeakPtr<CustomChatInputFieldDelegate> delegate_;
    std::string text_;
    ScrollView* view_ = nullptr;
    CustomLabel* preview_ = nullptr;
    Node* cursor_ = nullptr;
    // From a touch until the keyboard goes: the keyboard's news are then meant for this field.
    bool armed_ = false;
};
