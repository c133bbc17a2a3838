/*
 * Draws a line of text over one of three backgrounds and has it edited in the device's dialog.
 * Setters store their values and redraw through show() or showBackground(). A completed tap
 * reaches onTouchDown(), which notes the box in openedLast and opens the dialog; answer() later
 * finds the box there, stores the text and informs the delegate. As openedLast is shared by all
 * boxes, only the latest one opened can receive a reply.
 */
#include "UI/common/widgets/EditBox2.h"

#include "base/Utf8.h"
#include "draw/Label.h"
#include "draw/NineSlice.h"
#include "input/Touches.h"
#include "java/JavaBridge.h"

namespace {
constexpr float margin = 5;
WeakPtr<EditBox2> openedLast;
}  // namespace

EditBox2::EditBox2() {
    setPlacedByAnchor(true);
    // The labels do not exist yet at this point, which is why setContentSize() checks them for
    // null.
    setContentSize({});
    for (RefPtr<Label>* label : {&label_, &placeholderLabel_}) {
        *label = Label::create("", "", 12);
        (*label)->setAnchor({0, 0.5f});
        // Order 1 is for the text to lie above the background, which showBackground() adds later.
        addChild(*label, 1);
    }
    placeholderLabel_->setColour(Colour::grey);
}

EditBox2* EditBox2::create(Size size, NineSlice* normal, NineSlice* pressed, NineSlice* disabled) {
    auto* box = autoreleased(new EditBox2);
    if (!box->initWithFrame(size, normal)) return nullptr;
    box->pressed_ = pressed;
    box->disabled_ = disabled;
    box->setReturnType(EditBox2ReturnDone);
    return box;
}

bool EditBox2::initWithFrame(Size size, NineSlice* background) {
    if (!background) return false;
    normal_ = background;
    // A box 40 high gets letters of size 28. This is not recorded in font_, so setFontName() alone
    // still waits for a size. It comes before setContentSize(), which measures the text.
    for (Label* label : {label_, placeholderLabel_}) label->setFontSize(size.height - 12);
    setContentSize(size);
    return true;
}

void EditBox2::setContentSize(Size size) {
    Layer::setContentSize(size);
    for (Label* label : {label_, placeholderLabel_})
        if (label) label->setPosition(margin, size.height / 2);
    showBackground();
    if (label_) show();
}

void EditBox2::showBackground(bool pressed) {
    // A box that cannot be touched prefers the disabled look, whether pressed or not. Where the
    // wanted look is missing, the normal one is used.
    NineSlice* shown = !touchable_ && disabled_ ? disabled_ : pressed && pressed_ ? pressed_ : normal_;
    // Looks are compared by pointer, so one picture serving two states stays attached. The others
    // can be removed without being lost, since the members hold references.
    for (NineSlice* look : {normal_.get(), pressed_.get(), disabled_.get()})
        if (look && look != shown) look->removeFromParent();
    if (!shown) return;
    shown->setContentSize(getContentSize());
    shown->setPosition(getContentSize().width / 2, getContentSize().height / 2);
    if (!shown->getParent()) addChild(shown);
}

// --- Text

void EditBox2::setText(const std::string& text) {
    text_ = text;
    show();
}

void EditBox2::setPlaceholder(const std::string& text) {
    placeholder_ = text;
    show();
}

void EditBox2::setInputFlag(int flag) {
    flag_ = flag;
    show();
}

void EditBox2::show() {
    std::string shown = text_;
    if (flag_ == EditBox2InputFlagPassword) {
        shown.clear();
        // One dot for each character, not for each byte: "né" gives two dots although it takes
        // three bytes in UTF-8.
        for (int i = utf8::length(text_); i > 0; --i) shown += "●";
    }
    label_->setString(shown);
    placeholderLabel_->setString(placeholder_);
    placeholderLabel_->setVisible(text_.empty());
    // A long text is cut at the box's edge.
    Size size = label_->getContentSize();
    // A box 200 wide leaves 190 for the text. The placeholder is not cut.
    float room = getContentSize().width - 2 * margin;
    if (size.width > room) label_->setShownPart({0, 0, room, size.height});
}

// --- Fonts and colours

void EditBox2::setFont(const std::string& name, int size) {
    // This sets the placeholder's font as well, so a different one for the placeholder has to be
    // chosen afterwards. The same holds for setFontName() and setFontSize(), which end up here
    // once both values are known.
    font_ = {name, size};
    label_->setFontName(name);
    label_->setFontSize(float(size));
    setPlaceholderFont(name, size);
    show();
}

void EditBox2::setFontName(const std::string& name) {
    font_.name = name;
    if (font_.size != -1) setFont(name, font_.size);
}

void EditBox2::setFontSize(int size) {
    font_.size = size;
    if (!font_.name.empty()) setFont(font_.name, size);
}

void EditBox2::setFontColor(Colour colour) {
    label_->setColour(colour);
}

void EditBox2::setPlaceholderFont(const std::string& name, int size) {
    placeholderFont_ = {name, size};
    placeholderLabel_->setFontName(name);
    placeholderLabel_->setFontSize(float(size));
}

void EditBox2::setPlaceholderFontName(const std::string& name) {
    placeholderFont_.name = name;
    if (placeholderFont_.size != -1) setPlaceholderFont(name, placeholderFont_.size);
}

void EditBox2::setPlaceholderFontSize(int size) {
    placeholderFont_.size = size;
    if (!placeholderFont_.name.empty()) setPlaceholderFont(placeholderFont_.name, size);
}

void EditBox2::setPlaceholderFontColor(Colour colour) {
    placeholderLabel_->setColour(colour);
}

// --- Touches

void EditBox2::setTouchable(bool touchable) {
    touchable_ = touchable;
    showBackground();
}

bool EditBox2::onTouchBegan(Touch& touch) {
    if (!touchable_ || !hit(touch.current)) return false;
    showBackground(true);
    return true;
}

void EditBox2::onTouchEnded(Touch& touch) {
    showBackground();
    // A finger lifted outside the box only restores the look. Whether the box is touchable is
    // asked again, as that may have changed during the press.
    if (touchable_ && hit(touch.current)) onTouchDown();
}

void EditBox2::onTouchCancelled(Touch&) {
    showBackground();
}

void EditBox2::onEnter() {
    Layer::onEnter();
    touches::add(this, 0, /*swallows*/ false);  // until Node::cleanUp()
}

void EditBox2::onExit() {
    // A box that leaves the stage gives up its claim, so a reply arriving later finds none and is
    // dropped.
    if (openedLast == this) openedLast = nullptr;
    Layer::onExit();
}

// --- The device's dialog

// The screen may close while it is being told; the rest is for nobody then.
void EditBox2::tell(const std::function<void(EditBox2Delegate&)>& call) {
    // The reference keeps the delegate alive during the call. The stage is checked anew each time,
    // so once a delegate has removed the box, the remaining calls in answer() do nothing.
    RefPtr<EditBox2Delegate> delegate = delegate_.get();
    if (delegate && isOnStage()) call(*delegate);
}

void EditBox2::onTouchDown() {
    // The delegate may remove the box in onEditBox2Begin(); this reference keeps it alive for the
    // check after that.
    RefPtr<EditBox2> hold(this);
    tell([this](auto& delegate) { delegate.onEditBox2Begin(this); });
    if (!isOnStage()) return;
    // Set before the dialog opens, so that the reply can find the box.
    openedLast = this;
    // The signature stands for two strings and four ints, in the order of the list. The length
    // goes out as stored, -1 if none was set, whereas getMaxLength() reports 0 for that.
    javaBridge::callStatic(deviceClass, "openTextDialog", "(Ljava/lang/String;Ljava/lang/String;IIII)V",
                           {placeholder_, text_, mode_, flag_, returnType_, maxLength_});
}

void EditBox2::answer(const std::string& text) {
    RefPtr<EditBox2> box = openedLast.get();
    // Cleared before the delegate hears anything: if it opens another box in one of these calls,
    // that box's entry must survive. The local reference keeps this box alive until the end.
    openedLast = nullptr;
    if (!box) return;
    box->setText(text);
    box->tell([&](auto& delegate) { delegate.onEditBox2TextChanged(box, box->text_); });
    box->tell([&](auto& delegate) { delegate.onEditBox2End(box); });
    box->tell([&](auto& delegate) { delegate.onEditBox2Return(box); });
}
