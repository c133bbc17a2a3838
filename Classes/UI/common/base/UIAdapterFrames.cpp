/*
 * Builds the borders, backgrounds, buttons and edit boxes that screens have in common. The frames
 * all end in frameBox, which is told a folder of pieces, their sizes and perhaps a fill. Styled
 * text buttons pass through canMake first and come out null if it refuses, so a caller has to look
 * before adding one. Edit boxes meet in makeEditBox, which gives them one font and one colour.
 */
#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/DrawnPieces.h"
#include "UI/common/widgets/EditBox2.h"
#include "UI/common/widgets/TextButton.h"
#include "draw/NineSlice.h"
#include "draw/Sprite.h"
#include "scene/Layer.h"

Sprite* UIAdapter::createBkCommon(bool withTitle) const {
    Sprite* background = Sprite::create("common/bk_common.jpg");
    if (withTitle) {
        Sprite* title = Sprite::create("common/bk_title.png");
        background->addChild(title);
        // The place is in percents of the parent, so the title has to be added before it can be
        // placed.
        setPosition(title, 50, 90.5f);
    }
    return background;
}

void UIAdapter::drawFrame(Node* node, int style) const {
    if (node) drawFrameInRect(node, Rect({}, node->getContentSize()), style);
}

void UIAdapter::drawFrameInRect(Node* node, const Rect& rect, int style) const {
    // 8 and 9 are bubbles in the chat: a player's, and the system's.
    float piece = getSize(style == 8 ? 16 : 10);
    // The style number is the folder's name: style 3 takes its pieces from common/frame/3/. One
    // length serves the corners and the thickness of the edges.
    FrameLook look{.folder = "common/frame/" + std::to_string(style) + "/", .corner = piece, .edge = piece};
    if (style == 8 || style == 9) look.fill = Colour(6, 28, 40);
    frameBox(node, rect, look);
}

Layer* UIAdapter::createFrameLayer(float width, float height, int style) const {
    Layer* layer = createLayer(width, height);
    drawFrame(layer, style);
    return layer;
}

void UIAdapter::drawCommonDlg(Node* node, bool withTitle, int opacity) const {
    if (!node) return;
    Size size = node->getContentSize();
    float corner = getSize(6);
    frameBox(node, Rect({}, size), {.folder = "aaa/tip/", .corner = corner, .edge = getSize(2)});
    // The fill stops one point short of a full corner on each side. With a corner of 12 points and
    // a node 400 wide it is 400 - 24 + 2 = 378 wide and starts 11 points in.
    auto* fill = ColourLayer::create({0, 38, 60, opacity}, {size.width - 2 * corner + 2, size.height - 2 * corner + 2});
    node->addChild(fill, 0);
    // A layer is placed by its corner, so setPosition would put that corner in the middle of the
    // dialog and not the fill.
    setLayerPosition(fill, 50, 50);
    if (!withTitle) return;
    Sprite* title = Sprite::create("common/bk_title.png");
    node->addChild(title, 2);
    setPosition(title, 50, 87.5f);
    // Stretched in width only, to the node less 7 design units. At 2 points to the unit, a node of
    // 400 and a title of 300 give (400 - 14) / 300, about 1.29.
    title->setScaleX((size.width - getSize(7)) / title->getContentSize().width);
}

// --- Buttons

static bool canMake(const std::string& text, eButtonImageStyle style) {
    // The enum is an int underneath, so a number outside the named styles can arrive here.
    // eButtonStyleMaxCount itself is already out of range.
    return !text.empty() && style >= eButtonStyle0 && style < eButtonStyleMaxCount;
}

TextButton* UIAdapter::createCommonButton(const std::string& text, Handler<Node*> press) const {
    return createFlexibleTextButton(text, std::move(press), 60, eButtonStyle0);
}

TextButton* UIAdapter::createCommonButton(const std::string& text, const char* handler) const {
    return createFlexibleTextButton(text, handler, 60, eButtonStyle0);
}

TextButton* UIAdapter::createCommonButton2(const std::string& text, const char* handler) const {
    return createFlexibleTextButton(text, handler, 54, eButtonStyle1);
}

TextButton* UIAdapter::createFlexibleTextButton(const std::string& text, Handler<Node*> press, int width,
                                                eButtonImageStyle style) const {
    return canMake(text, style) ? TextButton::create(std::move(press), text, width, style) : nullptr;
}

TextButton* UIAdapter::createFlexibleTextButton(const std::string& text, const char* handler, int width,
                                                eButtonImageStyle style) const {
    return canMake(text, style) ? TextButton::create(text.c_str(), handler, width, style) : nullptr;
}

TextButton* UIAdapter::createColorTextButton(const std::string& text, Handler<Node*> press, int width, int height,
                                             Colour colour) const {
    return TextButton::create(std::move(press), text, width, height, colour);
}

void UIAdapter::setTextButtonLabel(SpriteButton* button, const std::string& text) const {
    // The label is found by tag 0. A null button, a button without such a child or a child of
    // another kind leaves everything as it was.
    if (auto* label = button ? dynamic_cast<Label*>(button->getChildByTag(0)) : nullptr) label->setString(text);
}

// --- Edit boxes

static EditBox2* makeEditBox(Size size, NineSlice* background) {
    EditBox2* box = EditBox2::create(size, background);
    if (!box) {
        // The player can type without the picture.
        box = autoreleased(new EditBox2);
        // The plain constructor is told no size, so the box gets it here.
        box->setContentSize(size);
    }
    auto* ui = UIAdapter::sharedUIAdapter();
    // The size is cut to whole points: 12 units at a factor of 1.3 are 15.6 and become 15.
    box->setFont(ui->getFontName(), int(ui->getSize(12)));
    box->setFontColor(UIAdapter::light);
    return box;
}

EditBox2* UIAdapter::createEditBox(Size size) const {
    return makeEditBox(getSize(size.width, size.height), NineSlice::create("aaa/edit.png"));
}

EditBox2* UIAdapter::createEditBoxWithBackground(Size size, const std::string& picture) const {
    NineSlice* background = NineSlice::create(picture);
    // createEditBox gets the size still in design units, because it converts it itself; points
    // would be scaled twice.
    return background ? makeEditBox(getSize(size.width, size.height), background) : createEditBox(size);
}
