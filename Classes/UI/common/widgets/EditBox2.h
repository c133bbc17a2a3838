#pragma once
#include <functional>
#include <string>

#include "scene/Layer.h"

class EditBox2;
class Label;
class NineSlice;

enum EditBox2InputMode : int {
    EditBox2InputModeAny = 0,
    EditBox2InputModeEmail = 1,
    EditBox2InputModeNumeric = 2,
    EditBox2InputModePhone = 3,
    EditBox2InputModeUrl = 4,
    EditBox2InputModeDecimal = 5,
    EditBox2InputModeSingleLine = 6,
};
enum EditBox2InputFlag : int {
    EditBox2InputFlagPassword = 0,
    EditBox2InputFlagSensitive = 1,
    EditBox2InputFlagCapWords = 2,
    EditBox2InputFlagCapSentences = 3,
    EditBox2InputFlagCapAll = 4,
};
enum EditBox2ReturnType : int {
    EditBox2ReturnDefault = 0,
    EditBox2ReturnDone = 1,
    EditBox2ReturnSend = 2,
    EditBox2ReturnSearch = 3,
    EditBox2ReturnGo = 4,
};

class EditBox2Delegate {
public:
    virtual ~EditBox2Delegate() = default;
    virtual void onEditBox2Begin(EditBox2*) {}
    // After the player has confirmed, in this order: changed, end, return. A cancelled input tells nothing.
    virtual void onEditBox2TextChanged(EditBox2*, const std::string& /*text*/) {}
    virtual void onEditBox2End(EditBox2*) {}
    virtual void onEditBox2Return(EditBox2*) {}
};

// A line of text that the player can change in a dialog of the device, opened by a tap. It sits on its anchor, the
// centre. Screens put it into their touch list; one that no screen serves hears the touches that nobody swallowed.
class EditBox2 : public Layer {
public:
    EditBox2();
    // In points. The backgrounds for pressed and disabled may be null. Null without a normal one.
    static EditBox2* create(Size size, NineSlice* normal, NineSlice* pressed = nullptr, NineSlice* disabled = nullptr);
    bool initWithFrame(Size size, NineSlice* background);

    void setDelegate(EditBox2Delegate* delegate) { delegate_ = delegate; }
    EditBox2Delegate* getDelegate() const { return delegate_; }
    void setText(const std::string& text);
    std::string getText() const { return text_; }
    void setPlaceholder(const std::string& text);
    std::string getPlaceholder() const { return placeholder_; }

    // A name or a size alone takes effect once both have been given.
    void setFont(const std::string& name, int size);
    void setFontName(const std::string& name);
    void setFontSize(int size);
    void setFontColor(Colour colour);
    void setPlaceholderFont(const std::string& name, int size);
    void setPlaceholderFontName(const std::string& name);
    void setPlaceholderFontSize(int size);
    void setPlaceholderFontColor(Colour colour);

    void setInputMode(int mode) { mode_ = mode; }
    void setInputFlag(int flag);
    void setReturnType(int type) { returnType_ = type; }
    // In characters, held by the device's dialog.
    void setMaxLength(int length) { maxLength_ = length; }
    int getMaxLength() const { return maxLength_ < 0 ? 0 : maxLength_; }
    void setTouchable(bool touchable);
    // What scripts call setAnchor().
    void setAnchorPoint(Point anchor) { setAnchor(anchor); }

    void onTouchDown();
    // The device's dialog covers the screen, so nothing moves with the keyboard.
    void onKeyboardOpening() {}
    void onKeyboardOpened() {}
    void onKeyboardClosing() {}
    void onKeyboardClosed() {}

    bool onTouchBegan(Touch& touch) override;
    void onTouchEnded(Touch& touch) override;
    void onTouchCancelled(Touch& touch) override;
    void onEnter() override;
    void onExit() override;
    void setContentSize(Size size) override;

    // From the device's dialog, when the player confirms. For the box that was opened last, if it is still there.
    static void answer(const std::string& text);
    // The Java class that has the dialog.
    static constexpr char deviceClass[] = "com/morvane/qv/pe/EngineSupport";

private:
    struct FontChoice {
        std::string name = {};
        int size = -1;  // not chosen
    };
    void show();
    void showBackground(bool pressed = false);
    void tell(const std::function<void(EditBox2Delegate&)>& call);

    WeakPtr<EditBox2Delegate> delegate_;
    RefPtr<NineSlice> normal_, pressed_, disabled_;
    RefPtr<Label> label_, placeholderLabel_;
    std::string text_, placeholder_;
    FontChoice font_, placeholderFont_;
    int mode_ = EditBox2InputModeSingleLine, flag_ = EditBox2InputFlagCapAll, returnType_ = EditBox2ReturnDefault;
    int maxLength_ = -1;
    bool touchable_ = true;
};
