/*
 * Holds the drawing helpers that the clan's screens share: framed pictures, cards, lists,
 * paragraphs and the rise of a dialog above the keyboard. They build nodes under the parent they
 * are given and, where the caller may want to change something later, return it. Nothing is
 * remembered here between calls. Larger pieces rest on smaller ones, as a card does on a framed
 * picture.
 */
#include "UI/clan/ClanLook.h"

#include "UI/common/dialogs/ChoiceDlg.h"
#include "base/Log.h"
#include "platform/Client.h"
#include "scene/Stage.h"

bool clan::hasGroups() {
    constexpr int platformWithoutChatGroups = 103;
    return Client::getPlatformId() != platformWithoutChatGroups;
}

std::string clan::sciencePicture(int science) {
    return format("clanConstruct/%d.jpg", science);
}

std::string clan::skillPicture(int skill) {
    return format("clanConstruct/s%d.jpg", skill);
}

void clan::write(Label* label, const std::string& text, Colour colour) {
    label->setString(text);
    label->setColour(colour);
}

void clan::drawFrame(Node* node, const Rect& box) {
    ui().drawFrameInRect(node, ui().getSize(box.x, box.y, box.width, box.height));
}

void clan::putRule(Node* parent, const std::string& picture, Point place, float width) {
    Sprite* rule = putPicture(parent, picture, place);
    // Divides out the picture's own width: one 100 wide that has to span 250 gets a scale of 2.5.
    // Its height stays as it is.
    rule->setScaleX(ui().getSize(width) / rule->getContentSize().width);
}

RowList* clan::putList(TouchHost* screen, Size size, float rowHeight, Point place, int columns) {
    RowList* list = RowList::create(screen, {.size = ui().getSize(size.width, size.height),
                                             .cell = {0, ui().getSize(rowHeight)},
                                             .columns = columns,
                                             .tapMaySlide = 100});
    ui().setPosition(list, place.x, place.y);
    return list;
}

clan::Framed clan::putFramed(Node* parent, const std::string& file, Point place, float shrink) {
    Sprite* frame = putPicture(parent, "task/headframe2.png", place);
    // With an empty file name there is no picture, and the frame stands alone. Callers must
    // therefore test picture before using it.
    Sprite* picture = put(frame, file.empty() ? nullptr : Sprite::tryCreate(file), {50, 50});
    if (picture) {
        const Size room = frame->getContentSize(), size = picture->getContentSize();
        // shrink is taken off the scale, not off the size. In a frame of 100 with shrink 0.2, a
        // picture of 50 gets 2 - 0.2 = 1.8 and covers 90, while one of 200 gets 0.5 - 0.2 = 0.3
        // and covers 60. Width and height are scaled apart, so the proportions may change.
        picture->setScale(room.width / size.width - shrink, room.height / size.height - shrink);
    }
    return {frame, picture};
}

void clan::putCard(RowList* grid, Node* cell, const Card& card) {
    auto* button = SpriteButton::buttonWithFiles(card.press, "task/depotbtn1.png", "task/depotbtn2.png");
    grid->putControl(cell, button, {50, 50});
    putFramed(button, card.picture, {0, 13}, card.shrink).frame->setZ(10);
    putText(button, card.level, {0, -10}, {.size = 9, .outline = true, .z = 10});
    putText(button, card.name, {0, -24}, {.size = 9, .z = 10});
    putText(button, card.number, {0, -40}, {.size = 9, .z = 10});
}

Label* clan::putParagraph(Node* parent, const std::string& text, Point place, Size box) {
    constexpr float fontSize = 10;
    const float line = Label::lineHeight(ui().getSize(fontSize));
    Node* window = Node::create();
    // The height is rounded down to whole lines so that none is cut through: a box of 100 with
    // lines of 12 holds 8 of them and becomes 96 high.
    window->setContentSize({ui().getSize(box.width), std::floor(ui().getSize(box.height) / line) * line});
    window->setAnchor({0.5f, 1});
    window->setClipping(true);
    put(parent, window, place, 2);
    Label* label = putText(window, text, {50, 100},
                           {.size = fontSize, .colour = UIAdapter::light, .width = box.width, .align = Align::Left});
    // Fixed at its top edge, so a longer text set later grows downwards, out of the clipped
    // window, and its beginning stays in sight.
    label->setAnchor({0.5f, 1});
    return label;
}

Sprite* clan::putFieldFrame(Node* parent, Point place, float scaleX) {
    Sprite* frame = putPicture(parent, "task/shuru.png", place);
    frame->setAnchor({0, 0.5f});
    frame->setScaleX(scaleX);
    return frame;
}

void clan::typeOnTap(TouchHost* screen, Node* frame, Handler<> attach) {
    // Measured once, in the coordinates of the frame's parent. The frame must already have its
    // parent, place, anchor and scale, or the touch area will not match it.
    const Rect box = frame->getBoundingBox();
    auto* area = SpriteButton::buttonWithColor([attach] { attach(); }, {box.width, box.height});
    area->setPosition(box.x + box.width / 2, box.y + box.height / 2);
    frame->getParent()->addChild(area);
    screen->addToTouchList(area);
}

KeyboardLift* clan::liftForKeyboard(Node* dialog, std::function<Raises()> raises) {
    auto raise = [raises](float keyboard) {
        // Asked anew at each call, so a dialog may change its amounts while it is open.
        const Raises by = raises();
        const float window = Stage::get().getSize().height;
        // Only these pairs of window and keyboard height raise the dialog. Any other pair gives 0,
        // and so does a closed keyboard of height 0.
        if (window == 768) return keyboard == 352 ? by.tabletLowKeyboard : keyboard == 406 ? by.tabletHighKeyboard : 0;
        if (window == 640) return keyboard == 324 ? by.phoneLowKeyboard : keyboard == 396 ? by.phoneHighKeyboard : 0;
        return 0.f;
    };
    return KeyboardLift::create(dialog, raise, 0.2f);
}

KeyboardLift* clan::liftForKeyboard(Node* dialog, const Raises& raises) {
    return liftForKeyboard(dialog, [raises] { return raises; });
}

void clan::prompt(const std::string& text) {
    ChoiceDlg::createForPrompt(text);
}
