#pragma once
#include <string>

struct EquipSuitInfor;
struct Fighter;
struct ItemPropInfo;

// Sets of equipment, which give more the more of their pieces are worn.
namespace SetRules {

// 0 to 8; 0 for a fighter the player does not have.
int wornPieces(const EquipSuitInfor& set, int fighterId);
int wornPieces(const EquipSuitInfor& set, const Fighter& fighter);

// The line for a number of pieces; empty when the set of properties gives nothing worth showing.
std::string bonusText(int pieces, const ItemPropInfo& bonus);
std::string valueText(int valueType, float value, int pieces, const std::string& name);

}  // namespace SetRules
