/*
 * Builds the window around a dialog's content: background, optional title and close button. The
 * full frame takes its size from the background picture, while the small one takes it from the
 * look. The ruled frame is the small one with its title and button left out and its own put in
 * their place. The dialog is sized before anything is placed on it by percents.
 */
#include "UI/common/kit/DialogFrame.h"

#include <algorithm>

#include "UI/common/base/Dialog.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/StrokeLabel.h"
#include "draw/Sprite.h"
#include "scene/Stage.h"

namespace {
// The button may be a child of the background, but it is the dialog that hands out touches, so it
// goes on the dialog's touch list in both cases.
SpriteButton* addCloseButton(Dialog* dialog, Node* corner, const char* picture, const Press& close) {
    auto* button = SpriteButton::buttonWithSingleFile(close ? close : Press(dialog, &Dialog::close), picture);
    corner->addChild(button, 10);
    ui().dock(button, 0, 0, DockType_CornerTR);
    dialog->addToTouchList(button);
    return button;
}
}  // namespace

constexpr float titleBarHeight = 32;

DialogFrame::Parts DialogFrame::full(Dialog* dialog, const Full& look) {
    auto* background = ui().createBkCommon(look.titleBar);
    if (look.resizesDialog) {
        Size size = background->getContentSize(), window = Stage::get().getSize();
        dialog->setContentSize(size);
        dialog->setPosition((window.width - size.width) / 2, (window.height - size.height) / 2);
    }
    dialog->closeByTouchOut = look.closeByTouchOut;
    put(dialog, background, {50, 50});
    if (!look.titlePicture.empty()) {
        Sprite* picture = putPicture(background, look.titlePicture, {5, 96});
        // Some are the emblems of the main screen's buttons; those would reach out of the window and into the page.
        const float natural = picture->getContentSize().height;
        // Caps the height and keeps the proportions: with a limit of 40 points, a picture 80 high
        // gets the scale 0.5, and a lower one stays as it is.
        const float height = std::min(natural, ui().getSize(titleBarHeight));
        if (height < natural) picture->setScale(height / natural);
        // The highest centre at which the picture's top still lies within the background: 380 for
        // a background 400 high and a picture 40 high. A place of 96 percent, 384, is lowered to
        // that.
        const float highest = background->getContentSize().height - height / 2;
        picture->setPositionY(std::min(picture->getPositionY(), highest));
    }
    if (!look.title.empty()) {
        auto* title = ui().createStrokeLabel_Lang(look.title, 128, 16, 16, Align::Centre, UIAdapter::light);
        put(background, title, {50, 95});
    }
    Node* corner = look.closeButtonOnBackground ? static_cast<Node*>(background) : dialog;
    return {background, addCloseButton(dialog, corner, "common/btn_close.png", look.close)};
}

// Null when the look asks for no close button, so a caller that turns it off must not use the
// result.
SpriteButton* DialogFrame::small(Dialog* dialog, const Small& look) {
    dialog->setContentSize(ui().getSize(look.size.width, look.size.height));
    ui().setLayerPosition(dialog, 50, 50);
    ui().drawCommonDlg(dialog, look.divider, look.opacity);
    if (!look.title.empty()) {
        auto* title = ui().createTextLabel_Lang(look.title, look.size.width - 40, 14, 14);
        title->setColour(UIAdapter::light);
        put(dialog, title, {50, 90}, 2);
    }
    return look.closeButton ? addCloseButton(dialog, dialog, "aaa/tip/btn_close.png", look.close) : nullptr;
}

SpriteButton* DialogFrame::ruled(Dialog* dialog, const std::string& title) {
    // Without a title or button in the look, small() draws the bare frame, and neither appears
    // twice.
    small(dialog, {.size = {230, 168}, .closeButton = false});
    putText(dialog, title, {50, 92}, {.size = 13, .colour = UIAdapter::light, .outline = true});
    putPicture(dialog, "copy/line4.png", {50, 82});
    return addCloseButton(dialog, dialog, "common/btn_close.png", {});
}
