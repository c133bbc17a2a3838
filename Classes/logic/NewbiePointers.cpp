/*
 * Stores where the control of each step or idle pointer is and hands it back by id. The node
 * variants reduce a node to its world box and pass it to the rectangle variants.
 */
#include "logic/NewbieLogic.h"
#include "scene/Node.h"

namespace {

Rect worldBox(const Node* node) {
    // The box is taken once, at registration, so a node that moves later must be registered again.
    return node ? node->getWorldBox() : Rect();
}

// Reading never inserts: what nobody registered is empty.
template <class Value>
Value lookUp(const std::map<int, Value>& map, int id) {
    const auto found = map.find(id);
    return found == map.end() ? Value() : found->second;
}

}  // namespace

void NewbieLogic::setNewbiePointerRect(int stepId, Rect rect, Ref* sender, const Pair& pair) {
    // Replaces the whole entry: a call without sender or pair drops the earlier ones.
    pointers_[stepId] = {rect, sender, pair};
}

void NewbieLogic::setNewbiePointerNode(int stepId, Node* node, Ref* sender, const Pair& pair) {
    setNewbiePointerRect(stepId, worldBox(node), sender, pair);
}

void NewbieLogic::setNewbieIdlePointerNode(int idleId, Node* node) {
    setNewbieIdlePointerRect(idleId, worldBox(node));
}

Rect NewbieLogic::getNewbiePointerRect(int stepId) const {
    return lookUp(pointers_, stepId).rect;
}

Rect NewbieLogic::getNewbieIdlePointerRect(int idleId) const {
    return lookUp(idlePointers_, idleId);
}

Ref* NewbieLogic::getNewbiePointerSender(int stepId) const {
    return lookUp(pointers_, stepId).sender.get();
}

Pair NewbieLogic::getNewbiePointerPair(int stepId) const {
    return lookUp(pointers_, stepId).pair;
}
