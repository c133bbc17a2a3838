#pragma once

class Node;
struct Equipment;

// Which windows an item may get besides the ordinary one.
enum class ItemInfoRule {
    Ordinary,          // none
    Equipment,         // type 19 or less: that of equipment
    EquipmentAndBooks  // and books that of their skill or mind art
};

// Opens the information window of an item, without operations, and returns it, or null.
// One for a chat link stands above the chat.
Node* openItemInfo(Node* parent, int itemId, ItemInfoRule rule = ItemInfoRule::Equipment, bool inChat = false);
// Of one piece of equipment, a trump or an artefact.
Node* openItemInfo(Node* parent, const Equipment& piece, bool inChat = false);
