#pragma once
#include <string>
#include <vector>

#include "UI/common/base/Dialog.h"
#include "logic/rules/ItemRules.h"

class Pair;

// A card of what a player has shown off, for scripts. It takes "type" (0 an item, 1 the piece and 2 the fighter that
// the model holds as shown off), "userName", "userGender", "binding" and the "id" of an item.
class ChatFlauntDlg : public Dialog {
public:
    static ChatFlauntDlg* create(Node* parent, Pair& what);
    static std::vector<ItemRules::AttributeLine> parseEquipmentAttributes(const ItemPropInfo& prop);

private:
    // Touched before the chat, though drawn below it. That came with the game.
    explicit ChatFlauntDlg(Node* parent)
        : Dialog(parent, Level{.z = Level::popUp.z, .priority = Level::overChat.priority}) {}
    void drawItem(int itemId, bool bound);
    void drawEquipment(bool bound);
    void drawFighter();

    // Each goes below the one before. Sizes and gaps in design units.
    void stack(Node* node, float gap);
    void stackText(const std::string& text, float size = 10, float gap = 1, Colour colour = Colour::white);
    void stackIcon(const std::string& picture, float gap);

    float y_ = 0;
};
