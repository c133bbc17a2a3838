/*
 * Holds the building blocks that the team screens have in common: the full-window panel, dividers,
 * heads, names and number boxes. The helpers keep no state; they attach what they make to the
 * given parent and mostly return it, so that a caller can adjust it further. RoomTitle, for
 * example, flattens the head and moves the anchor of the name it gets back.
 */
#include "UI/team/TeamPieces.h"

#include "UI/chat/ChatDlg.h"
#include "UI/common/kit/CutLine.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/EditBox2.h"
#include "core/CommonUI.h"
#include "core/SceneBase.h"
#include "logic/GameLogic.h"
#include "scene/Stage.h"

Sprite* team::putPanel(Dialog* dialog, const char* title) {
    // The size must be set first, as what follows is placed in percents of the dialog.
    dialog->setContentSize(Stage::get().getSize());
    ui().setLayerPosition(dialog, 50, 50);
    Sprite* panel = put(dialog, ui().createBkCommon(), {50, 50});
    putText(panel, title, {50, 95}, {.size = 15, .colour = UIAdapter::light, .outline = true});

    // Captures nothing: the scene is looked up at the tap, so the chat opens over whichever is
    // current then.
    const auto openChat = [] { ChatDlg::create(CommonUI::sharedCommonUI()->getCurrentScene()); };
    ui().dock(putPictureButton(dialog, "home/chat/chat.png", openChat, {}), ui().getNotachRect().x, 0,
              DockType_CornerBL);
    return panel;
}

void team::putDividers(Node* parent, std::initializer_list<float> heights) {
    for (float height : heights) {
        Sprite* line = putPicture(parent, "copy/line3.png", {50, height});
        // Stretches the line's width alone: a picture 50 wide on a parent 200 wide gets a factor
        // of 4 and keeps its thickness. The parent needs its content size before this call.
        line->setScaleX(parent->getContentSize().width / line->getContentSize().width);
    }
}

Sprite* team::putHead(Node* parent, const char* frame, int headId, Point place, float scale) {
    // The frame goes in first and the head over it; the scale applies to the head and leaves the
    // frame as it is.
    putPicture(parent, frame, place);
    Sprite* head = putPicture(parent, GameLogic::sharedGameLogic()->getHeadFile(headId), place);
    head->setScale(scale);
    return head;
}

Label* team::putName(Node* parent, const std::string& name, Point place, float width, float fontSize, Colour colour) {
    Label* label = put(parent, cutLine(name, ui().getSize(width), ui().getSize(fontSize), colour), place, 2);
    label->setAnchor({0.5f, 0.5f});
    return label;
}

EditBox2* team::putNumberBox(Dialog* dialog, int digits, Point place) {
    EditBox2* box =
        putControl(dialog, ui().createEditBoxWithBackground({80, 30}, "friend/searchFriendEditBox.png"), place);
    box->setFontColor(Colour::yellow);
    // Caps the number of characters, not the value; a caller with an upper limit has to check it
    // itself.
    box->setMaxLength(digits);
    box->setInputMode(EditBox2InputModeDecimal);
    return box;
}

// A code to pass on to friends, so it shows while it is typed.
EditBox2* team::putPasswordBox(Dialog* dialog, Point place) {
    return putNumberBox(dialog, 6, place);
}
