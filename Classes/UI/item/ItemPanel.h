#pragma once
#include <string>
#include <vector>

#include "UI/common/widgets/SpriteButton.h"
#include "UI/item/DetailList.h"

class Label;
class TouchHost;
struct ItemInfo;

// A button of the row between head and list.
struct ItemOperation {
    std::string text;
    Press press;
    bool enabled = true;
};

// The framed sheet of an information window: title, head block, a row of buttons and the list, from the top down.
// Lengths are design units.
class ItemPanel : public Layer {
public:
    static constexpr float width = 240, height = 320, titleHeight = 32, rowY = 210;
    // The places of the texts beside the icon.
    enum HeadLine { Kind, Level, Career, Price };

    // Both join the window, in its middle. The small one has no dividers and room for a title only.
    static ItemPanel* create(TouchHost* window, Press close);
    static ItemPanel* createSmall(TouchHost* window, Size size, Press close);

    // The plates are numbered as the colours of items are.
    void addTitle(const std::string& text, Colour colour, int plate);
    void addTitle(const ItemInfo& item);

    // Each gives the icon's frame.
    Node* addIcon(const std::string& picture);
    Node* addMovingIcon(int itemId);
    void addHeadLine(HeadLine line, const std::string& text, Colour colour = Colour::white);
    // By its lower left corner, measured from the left edge and down from the title.
    void addToHead(Node* node, float x, float depth);

    // Spreads the buttons evenly and gives them.
    std::vector<Node*> addRow(const std::vector<ItemOperation>& operations);
    // The round button across from the one that closes.
    void addSendButton(Press press);
    void addList(const DetailLines& lines, const DetailListLook& look = {});

private:
    ItemPanel(TouchHost* window, Size size);
    void addFrame();
    Node* frameIcon(Node* icon);
    void addPictureButton(const char* picture, Point place, Press press);

    WeakPtr<TouchHost> window_;
};
