/*
 * Builds the common pieces of a layout. Pictures, texts and buttons are created here and handed to
 * put(), which adds them to the parent and places them in percents of it; buttons take the way
 * through putControl() and so enter the touch list too. Notices and questions need no parent,
 * since they go through the shared CommonUI or to its current scene.
 */
#include "UI/common/kit/ScreenKit.h"

#include "UI/common/dialogs/ChoiceDlg.h"
#include "UI/common/dialogs/ConfirmDlg.h"
#include "core/CommonUI.h"
#include "core/Lang.h"
#include "core/SceneBase.h"

Sprite* putPicture(Node* parent, const std::string& picture, Point place, int z) {
    return put(parent, Sprite::create(picture), place, z);
}

namespace {
// What is written into an outlined text later passes through the language conversion, as on buttons. That its first
// text does not came with the game.
class ConvertingLabel : public Label {
public:
    ConvertingLabel(const std::string& text, float size, Size box, Align align) {
        init(text, ui().getFontName(), size, box, align, VAlign::Top);
    }
    void setString(const std::string& text) override { Label::setString(Lang::sharedLang()->encode(text)); }
};
}  // namespace

Label* putText(Node* parent, const std::string& text, Point place, const TextLook& look) {
    const float size = ui().getSize(look.size);
    const Size box = ui().getSize(look.width, look.height);
    Label* label = look.outline ? autoreleased(new ConvertingLabel(text, size, box, look.align))
                                : Label::create(text, ui().getFontName(), size, box, look.align);
    label->setColour(look.colour);
    label->setOutline(look.outline);
    // With no width there is no box to align in, so the anchor does it: x = 0 lets a left-aligned
    // text begin at the place, x = 1 lets a right-aligned one end there.
    if (look.width <= 0 && look.align != Align::Centre) label->setAnchor({look.align == Align::Left ? 0.f : 1.f, 0.5f});
    return put(parent, label, place, look.z);
}

TextButton* putButton(TouchHost* screen, const std::string& text, Press press, Point place, int width) {
    return putControl(screen, ui().createFlexibleTextButton(text, std::move(press), width, eButtonStyle0), place);
}

SpriteButton* putPictureButton(TouchHost* screen, const std::string& picture, Press press, Point place) {
    return putControl(screen, SpriteButton::buttonWithSingleFile(std::move(press), picture), place);
}

void notice(const std::string& text) {
    CommonUI::sharedCommonUI()->playTextAction(text.c_str(), Colour::yellow, 14, /*unused*/ 50, /*z*/ 100);
}

Node* ask(const std::string& text, Handler<> yes) {
    // The scene is tested here but not passed on. Callers must expect null when there is none.
    if (!CommonUI::sharedCommonUI()->getCurrentScene()) return nullptr;
    return ChoiceDlg::createForChoice(text, std::move(yes));
}

Node* ask(const Question& question) {
    Node* scene = CommonUI::sharedCommonUI()->getCurrentScene();
    return scene ? ConfirmDlg::create(scene, question) : nullptr;
}
