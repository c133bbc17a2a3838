#pragma once

class Node;
struct Equipment;

// Lets scripts open the window of equipment, trumps, artefacts and books without knowing which they have. Null when
// nothing opens, as for ordinary items. Screens call openItemInfo instead.
class TipsAdapter {
public:
    static TipsAdapter* sharedTipsAdapter();

    static Node* showItemInfoWithItemId(Node* parent, int itemId);
    // A piece of the player.
    static Node* showItemInfoWithRunningNumber(Node* parent, int runningNumber);
    // Anybody's.
    static Node* showItemInfoWithEquipmentInfo(Node* parent, Equipment& equipment);
};
