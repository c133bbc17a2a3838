#pragma once
#include <cstdint>
#include <string>

struct Equipment;
struct ItemInfo;

// Extra attributes of equipment: their names and how far they reach. Types 1 and 2 are stored in points and 3 to 9 in
// tenths. The best stored value is 100 times the maximum() below; so the best shown one is 100 times that for types 1
// and 2, and 10 times for the others.
namespace PurifyRules {

std::string name(int type);

// 0 where there is no such row.
float maximum(int type, const Equipment& equipment);
float trumpMaximum(int type, const Equipment& trump);
// By what decides them; the career is 0 to 3, the type 1 to 9, and vlevel the column of the item table.
float maximum(int type, int colour, int vlevel, int career);
float trumpMaximum(int type, int colour, int meltLevel, int career);

// How much of its range the attribute fills, given the value as shown. One without a maximum looks well filled, by
// 0.75.
float fill(float shown, int type, const Equipment& equipment);
float trumpFill(float shown, int type, const Equipment& trump);

// The lower end of a range, from a hundredth of its upper end: a percentage that goes by the item's colour.
int minimum(float hundredth, const ItemInfo& item);

// 1 to 4, by how much of its range the attribute in a slot fills.
int grade(const Equipment& equipment, const ItemInfo& item, int slot);

}  // namespace PurifyRules
