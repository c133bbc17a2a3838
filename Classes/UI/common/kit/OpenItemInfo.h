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
// The windows register themselves under their class names ("ItemInforItemView", "ItemInforEquipmentView",
// "ItemInforTrumpView", "ItemInforSkillView", "ItemInforCittaView") with the arguments (Node* parent, int id, bool
// inChat), those of equipment and artefacts also with (Node* parent, const Equipment& piece, bool inChat). One for a
// chat link stands above the chat.
Node* openItemInfo(Node* parent, int itemId, ItemInfoRule rule = ItemInfoRule::Equipment, bool inChat = false);
// Of one piece of equipment or one artefact.
Node* openItemInfo(Node* parent, const Equipment& piece, bool inChat = false);
