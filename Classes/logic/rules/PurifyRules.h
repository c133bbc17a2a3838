#pragma once
#include <cstdint>
#include <string>

struct Equipment;
struct ItemInfo;

// Extra attributes of equipment: their names and how far they reach. Types 1 and 2 are stored in points and 3 to 9 in
// tenths; at the top of its range every stored value is 100 times the maximum.
namespace PurifyRules {

std::string name(int type);

// 0 where there is no such row.
float maximum(int type, const Equipment& equipment);
float trumpMaximum(int type, const Equipment& trump);
// By what decides them; the career is 0 to 3, the type 1 to 9.
float maximum(int type, int colour, int vlevel, int career);
float trumpMaximum(int type, int colour, int meltLevel, int career);

// How much of its range the attribute fills, given the value as shown; 0.75 without a maximum.
float fill(float shown, int type, const Equipment& equipment);
float trumpFill(float shown, int type, const Equipment& trump);

// The lower end of the range, from the shown maximum / 100.
int minimum(float scale, const ItemInfo& item);

// 1 to 4, by how much of its range the attribute in a slot fills.
int grade(const Equipment& equipment, const ItemInfo& item, int slot);

}  // namespace PurifyRules
