#include "UI/pack/PackRequests.h"

#include "core/SendRequest.h"

namespace {

enum UseMode { Compose = 1, Split };
enum CauldronOperation { State, Pray, Reward };

void sendCells(int id, const pack::Cells& cells) {
    Buffer list;
    for (const PackRules::Cell& cell : cells) pushFields(list, u32(cell.id()), u8(cell.bound), u16(cell.count));
    sendRequest(id, u16(cells.size()), list);
}

}  // namespace

void pack::requestSell(const Cells& cells) {
    sendCells(194, cells);
}

void pack::requestIntoCauldron(const Cells& cells) {
    sendCells(193, cells);
}

void pack::requestDecompose(const Cells& cells) {
    Buffer list;
    for (const PackRules::Cell& cell : cells) pushFields(list, u32(cell.id()));
    // The server wants the 0 in front.
    sendRequest(181, u8(0), u16(cells.size()), list);
}

void pack::requestSplitSouls(const PackRules::Cell& cell) {
    sendRequest(195, u32(cell.itemId), u8(cell.bound), u16(cell.count), /*fighterId*/ u32(0), u8(Split));
}

void pack::requestMorePlaces() {
    sendRequest(196);
}

void pack::requestCauldron() {
    sendRequest(206, u8(State));
}

void pack::requestFire(int firstMaterial, int secondMaterial) {
    // The server wants the 2 in front of the materials.
    sendRequest(once(206), u8(Pray), u8(2), u32(firstMaterial), u32(secondMaterial));
}

void pack::requestCauldronReward() {
    sendRequest(206, u8(Reward));
}

void pack::requestComposeGems(int material, ComposeRules::Spent spent, bool withCharm) {
    sendRequest(once(182), u16(material), u16(spent.free), u16(spent.bound), u8(withCharm));
}

// In place of the bound flag of other uses stands a rule with three values.
void pack::requestCompose(int firstMaterial, int binding, int count) {
    sendRequest(195, u32(firstMaterial), u8(binding), u16(count), /*fighterId*/ u32(0), u8(Compose));
}
