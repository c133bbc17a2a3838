#pragma once

class Node;

// Leads the player to a building; 0 is none. When he has set off and the parent is the home scene, that shows its
// marker.
void trackTo(Node* parent, int building);
// There he talks with somebody in particular, for a task.
void trackTo(Node* parent, int building, int contact, int task);

// Whether an idle mode keeps the player where he is. He is told so.
bool isHeldByIdling();
