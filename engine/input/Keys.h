#pragma once
#include <string>

#include "base/Geometry.h"

// The back and menu keys go to the running scene's layer that asked for them.
class KeyDelegate {
public:
    virtual ~KeyDelegate() = default;
    virtual void onKeyBack() {}
    virtual void onKeyMenu() {}
};

namespace keys {
void add(KeyDelegate* delegate);
void remove(KeyDelegate* delegate);
void back();
void menu();
}  // namespace keys

// Who receives typed text. There is one at a time.
class TextClient {
public:
    virtual ~TextClient();
    // Open and close the keyboard; false when refused.
    bool attachKeyboard();
    bool detachKeyboard();
    bool hasKeyboard() const;

    virtual bool canAttach() { return true; }
    virtual bool canDetach() { return true; }
    // One code point at a time, in UTF-8; Return is "\n".
    virtual void insertText(const char* text, int length) = 0;
    virtual void deleteBackward() = 0;
    virtual std::string getTypedText() const { return {}; }
};

// The screen keyboard. Without one its height is 0, and the notices come all the same.
struct KeyboardNotice {
    Rect rectangle;
    float duration = 0;
};
class KeyboardDelegate {
public:
    virtual ~KeyboardDelegate();
    virtual void onKeyboardWillShow(const KeyboardNotice&) {}
    virtual void onKeyboardDidShow(const KeyboardNotice&) {}
    virtual void onKeyboardWillHide(const KeyboardNotice&) {}
    virtual void onKeyboardDidHide(const KeyboardNotice&) {}
};

namespace keyboard {
void addDelegate(KeyboardDelegate* delegate);
void removeDelegate(KeyboardDelegate* delegate);
TextClient* getClient();
// From the window.
void type(const std::string& text);
void backspace();
void setShown(bool shown, Rect rectangle = {}, float duration = 0);
}  // namespace keyboard
