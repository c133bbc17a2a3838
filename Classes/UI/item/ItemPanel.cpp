/*
 * Draws the sheet that the information windows fill. The constructor sizes it, joins it to the
 * window and frames it; the factories then add the button that closes. Title, head lines and
 * button row place themselves by fixed offsets, so a window can leave one out without moving the
 * others. Buttons and list are registered with the window, since it and not the panel keeps the
 * touch list.
 */
#include "UI/item/ItemPanel.h"

#include <algorithm>

#include "UI/common/base/TouchHost.h"
#include "UI/common/kit/DrawnPieces.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/TextButton.h"
#include "base/Log.h"
#include "config/ItemConfig.h"
#include "draw/Sprite.h"

namespace {

// Corners cover the ends of the stretched edges, and buttons lie over both.
enum : int { edgeZ = 10, cornerZ = 20, buttonZ = 30 };

// Only ever shrinks: 150 wide in a room of 100 gets scale 2/3. An empty label is not too wide, so
// nothing is divided by 0.
void shrinkTo(Label* label, float room) {
    if (label->getContentSize().width > room) label->setScale(room / label->getContentSize().width);
}

}  // namespace

// --- The frame

ItemPanel::ItemPanel(TouchHost* window, Size size) : window_(window) {
    // addFrame reads this size, so it has to be set first.
    setContentSize(ui().getSize(size.width, size.height));
    window->addChild(this);
    ui().setLayerPosition(this, 50, 50);
    addFrame();
}

ItemPanel* ItemPanel::create(TouchHost* window, Press close) {
    auto* panel = autoreleased(new ItemPanel(window, {width, height}));
    // Places are percent of the sheet: 90 is 288 of 320, the lower edge of the title; 70 and 61.5,
    // at 224 and about 197, enclose the button row at rowY 210.
    putPicture(panel, "iteminfo/line1.png", {50, 90});
    putPicture(panel, "iteminfo/line1.png", {50, 70});
    putPicture(panel, "iteminfo/line2.png", {50, 61.5f});
    panel->addPictureButton("iteminfo/close.png", {93, 95.2f}, std::move(close));
    return panel;
}

ItemPanel* ItemPanel::createSmall(TouchHost* window, Size size, Press close) {
    auto* panel = autoreleased(new ItemPanel(window, size));
    panel->addPictureButton("iteminfo/close.png", {90, 92.2f}, std::move(close));
    return panel;
}

void ItemPanel::addFrame() {
    const Size size = getContentSize();
    addChild(ColourLayer::create({0, 5, 5, 200}, size));
    static constexpr std::pair<const char*, DockType> pieces[] = {
        {"t", DockType_Top},       {"b", DockType_Bottom},    {"l", DockType_Left},      {"r", DockType_Right},
        {"tl", DockType_CornerTL}, {"tr", DockType_CornerTR}, {"bl", DockType_CornerBL}, {"br", DockType_CornerBR}};
    for (auto [name, place] : pieces) {
        Sprite* piece = Sprite::create(format("iteminfo/bk_%s.png", name));
        // Works only while DockType lists the corners after the edges.
        addChild(piece, place >= DockType_CornerTL ? cornerZ : edgeZ);
        ui().dock(piece, 0, 0, place);
        const Size own = piece->getContentSize();
        // Edges are stretched along their length only, which keeps their thickness: a top piece 20
        // wide gets scale 12 on a sheet 240 wide.
        if (place == DockType_Top || place == DockType_Bottom) piece->setScaleX(size.width / own.width);
        if (place == DockType_Left || place == DockType_Right) piece->setScaleY(size.height / own.height);
    }
}

void ItemPanel::addPictureButton(const char* picture, Point place, Press press) {
    putControl(window_, this, SpriteButton::buttonWithSingleFile(std::move(press), picture), place, buttonZ);
}

// --- Title and head block

void ItemPanel::addTitle(const std::string& text, Colour colour, int plate) {
    const Size size = getContentSize();
    // Other numbers, such as 0 or 6, fall back to plate 1.
    const bool hasPlate = (plate >= 1 && plate <= 5) || plate == 7;
    Sprite* picture = Sprite::create(format("iteminfo/title_%d.png", hasPlate ? plate : 1));
    addChild(picture);
    ui().dock(picture, 0, 0, DockType_Top);
    constexpr float nearlyAcross = 1.16f;  // on the large sheet; a small one is narrower than the picture
    // A picture 200 wide gets 1.16 on a sheet of 240, not the full 1.2, and 0.9 on one of 180.
    picture->setScaleX(std::min(nearlyAcross, size.width / picture->getContentSize().width));

    constexpr float buttonRoom = 32;  // on either side
    Label* name = ui().createSimpleLabel_Lang(text, 20);
    name->setColour(colour);
    name->setPosition(size.width / 2, size.height - ui().getSize(titleHeight / 2));
    shrinkTo(name, size.width - ui().getSize(2 * buttonRoom));
    addChild(name);
}

void ItemPanel::addTitle(const ItemInfo& item) {
    addTitle(item.name, ui().getColorByItemColorType(item.color), item.color);
}

Node* ItemPanel::addIcon(const std::string& picture) {
    return frameIcon(Sprite::create(picture));
}

Node* ItemPanel::addMovingIcon(int itemId) {
    return frameIcon(ui().CreateActionSprite(itemId, /*unused*/ nullptr, {}));
}

Node* ItemPanel::frameIcon(Node* icon) {
    Sprite* frame = Sprite::create("common/item_bk5.png");
    fitInto(icon, frame->getContentSize());
    // At -1 the icon lies behind its frame, whose border covers the icon's edge.
    put(frame, icon, {50, 50}, -1);
    addToHead(frame, 8, 58);
    return frame;
}

void ItemPanel::addHeadLine(HeadLine line, const std::string& text, Colour colour) {
    struct Place {
        float x, depth, size;
    };
    // One row for each HeadLine, in the enum's order; a price starts at 180 and has 55 units up to
    // right.
    static constexpr Place places[] = {{62, 20, 12}, {62, 38, 12}, {62, 56, 11}, {180, 20, 12}};
    constexpr float right = width - 5;
    const Place& place = places[line];
    Label* label = ui().createSimpleLabel_Lang(text, place.size);
    label->setColour(colour);
    shrinkTo(label, ui().getSize(right - place.x));
    addToHead(label, place.x, place.depth);
}

void ItemPanel::addToHead(Node* node, float x, float depth) {
    node->setAnchor({0, 0});
    // Counts from the large sheet's height: depth 20 becomes 320 - 32 - 20 = 268 from the bottom.
    node->setPosition(ui().getSize(x), ui().getSize(height - titleHeight - depth));
    addChild(node);
}

// --- Buttons and list

std::vector<Node*> ItemPanel::addRow(const std::vector<ItemOperation>& operations) {
    const int buttonWidth = operations.size() > 2 ? 40 : 60;
    // One gap more than buttons: three stand at 60, 120 and 180, one alone at 120.
    const float step = width / float(operations.size() + 1);
    std::vector<Node*> buttons;
    for (const ItemOperation& operation : operations) {
        TextButton* button = ui().createFlexibleTextButton(operation.text, operation.press, buttonWidth, eButtonStyle0);
        buttons.push_back(button);
        // The button is already in the vector, so its size counts from 1.
        button->setPosition(ui().getSize(step * float(buttons.size())), ui().getSize(rowY));
        button->setDisable(!operation.enabled);
        addChild(button, buttonZ);
        window_->addToTouchList(button);
    }
    return buttons;
}

void ItemPanel::addSendButton(Press press) {
    addPictureButton("iteminfo/send.png", {8, 95}, std::move(press));
}

void ItemPanel::addList(const DetailLines& lines, const DetailListLook& look) {
    window_->addToTouchList(DetailList::create(this, lines, look));
}
