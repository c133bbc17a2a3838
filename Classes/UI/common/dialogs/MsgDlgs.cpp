/*
 * Builds three notices from the same small frame, labels and OK button, and ties them to their
 * openers. Each create function returns a finished dialog whose button calls that dialog's own
 * handler. MsgDlg and ExtendedMsgDlg just close, while MsgTypeOneDlg first reports to the callback
 * it was given.
 */
#include "UI/common/dialogs/MsgDlgs.h"

#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/DrawnPieces.h"
#include "UI/common/kit/GuideSteps.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/TextButton.h"
#include "core/Openers.h"
#include "draw/Sprite.h"

// Static objects, so the openers are tied to these create functions during static initialisation
// and not by a call from elsewhere.
static const Opens<&MsgDlg::create> msgDlg(openers::msgDlg);
static const Opens<&ExtendedMsgDlg::create> extendedMsgDlg(openers::extendedMsgDlg);
static const Opens<&MsgTypeOneDlg::create> msgTypeOneDlg(openers::msgTypeOneDlg);

// Hands the label back so that the caller can go on with it: MsgDlg centres it, ExtendedMsgDlg
// keeps it as content_.
static Label* addText(Dialog* dialog, Label* label, float x, float y, Colour colour = UIAdapter::light) {
    label->setColour(colour);
    put(dialog, label, {x, y});
    return label;
}

static TextButton* addButton(Dialog* dialog, const std::string& text, float y, Press press) {
    // There are no buttons without any text.
    TextButton* button = putButton(dialog, text.empty() ? " " : text, std::move(press), {50, y});
    return button;
}

MsgDlg* MsgDlg::create(Node* parent, const std::string& text) {
    auto* dialog = autoreleased(new MsgDlg(parent));
    DialogFrame::small(dialog);
    addText(dialog, ui().createTextLabel_Lang("提  示", 210, 40, 14), 50, 75);
    addText(dialog, ui().createTextLabel_Lang(text, 160, 150, 10), 50, 50, Colour::white)->setVAlign(VAlign::Centre);
    addButton(dialog, "确 定", 16, {dialog, &MsgDlg::onBtnOKClick});
    return dialog;
}

// The text box follows the size of the dialog: 300 by 200 leaves 240 by 180 for the text. Only the
// font size is taken as given.
ExtendedMsgDlg* ExtendedMsgDlg::create(Node* parent, const std::string& text, const std::string&, float width,
                                       float height, float fontSize) {
    auto* dialog = autoreleased(new ExtendedMsgDlg(parent));
    DialogFrame::small(dialog, {.size = {width, height}});
    addText(dialog, ui().createTextLabel_Lang("提  示", width - 20, 40, 14), 50, 75);
    dialog->content_ =
        addText(dialog, ui().createTextLabel_Lang(text, width * 0.8f, height * 0.9f, fontSize), 50, 50, Colour::white);
    dialog->setContentVerticalAlignment(VAlign::Centre);
    addButton(dialog, "确 定", 16, {dialog, &ExtendedMsgDlg::onBtnOKClick});
    return dialog;
}

// content_ is set inside create, the only place that builds this dialog, so callers may change the
// alignment as soon as they hold it.
void ExtendedMsgDlg::setContentVerticalAlignment(VAlign align) {
    content_->setVAlign(align);
}

void ExtendedMsgDlg::setContentHorizontalAlignment(Align align) {
    content_->setAlign(align);
}

MsgTypeOneDlg* MsgTypeOneDlg::create(Node* parent, const std::string& picture, Callback ok, const Pair& content) {
    auto* dialog = autoreleased(new MsgTypeOneDlg(parent));
    dialog->ok_ = std::move(ok);
    DialogFrame::small(dialog);

    Sprite *frame = Sprite::create("common/item_bk5.png"), *item = Sprite::create(picture);
    // The picture is fitted to the frame's size and lies beneath it, at 0 against 1, so the
    // frame's border stays visible over a picture that fills it. Both get the same position below.
    fitInto(item, frame->getContentSize());
    dialog->addChild(item, 0);
    dialog->addChild(frame, 1);
    for (Sprite* sprite : {item, frame}) ui().setPosition(sprite, 24, 52);

    addText(dialog, ui().createTextLabel_Lang("提示", 210, 40, 14), 50, 80);
    // Both lines use a box of the same size and alignment, so they start at the same left edge and
    // differ only in height and colour.
    auto line = [&](const char* key) {
        return ui().createTextLabel_Lang(content.getString(key), 120, 80, 12, Align::Left);
    };
    addText(dialog, line("name"), 65, 40, Colour::white);
    addText(dialog, line("infor"), 65, 25);
    auto* button = addButton(dialog, content.getString("confirmText"), 20, {dialog, &MsgTypeOneDlg::onBtnOKClick});
    // The guide steps are tied to the button itself, which is why addButton returns it.
    GuideSteps::create(dialog)->add({1804, 3703}, button);
    return dialog;
}

// The callback runs while the dialog is still open, and close follows. Closing by onBtnCloseClick
// leaves the callback out, so the caller hears only of an OK.
void MsgTypeOneDlg::onBtnOKClick() {
    Pair answer;
    ok_(answer);
    close();
}
