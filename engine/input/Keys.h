#pragma once
#include <string>

#include "base/Geometry.h"

// The back and menu keys go to the newest of those that asked for them and are on the stage.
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
    virtual bool attachKeyboard();
    virtual bool detachKeyboard();
    bool hasKeyboard() const;

    virtual bool canAttach() { return true; }
    virtual bool canDetach() { return true; }
    // One code point at a time, in UTF-8; Return is "\n".
    virtual void insertText(const char* text, int length) = 0;
    virtual void deleteBackward() = 0;

protected:
    // Ends typing without asking, for a client that leaves.
    void letGo();
};

// The screen keyboard. Without one its height is 0, and the notices come all the same.
struct KeyboardNotice {
    Rect rectangle;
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
// From the window. Only one code point at a time reaches the client.
void type(const std::string& text);
void backspace();
// From a screen keyboard, with its final place. Without one the notices come when typing starts and ends.
void setShown(bool shown, Rect rectangle = {});
}  // namespace keyboard
