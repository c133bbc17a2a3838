/*
 * Turns the bare maxima into what can be shown of a piece: how full an attribute is, its grade and
 * its lower end. The overloads that take a piece look up its item row and pass colour, level and
 * career on to the ones that work on plain numbers. Shown and stored values differ in scale, so a
 * fill takes the shown value and a grade the stored one.
 */
#include "logic/rules/PurifyRules.h"

#include <iterator>

#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "logic/records/Item.h"
#include "logic/records/ItemKinds.h"
#include "logic/rules/InheritRules.h"
#include "logic/rules/MeltRules.h"

namespace {

ItemInfo itemOf(const Equipment& equipment) {
    return tables().getItemConfig()->getItemInfo(equipment.eqId);
}

// With a maximum of 9, type 3 is full at a shown 90; with 7.04, type 1 is full at 704. The result
// is not capped at 1.
float fillOf(float shown, int type, float maximum) {
    if (maximum <= 0) return 0.75f;                // unknown, and shown as well filled
    const bool inPoints = type == 1 || type == 2;  // the others are in tenths
    return float(shown / (double(maximum) * (inPoints ? 100 : 10)));
}

}  // namespace

std::string PurifyRules::name(int type) {
    static constexpr const char* names[] = {"",     "生命", "身法", "命中", "闪躲",
                                            "暴击", "破击", "反击", "坚韧", "法术抵抗"};
    return type < 0 || type >= int(std::size(names)) ? "" : names[type];
}

float PurifyRules::maximum(int type, const Equipment& equipment) {
    const ItemInfo item = itemOf(equipment);
    return maximum(type, item.color, item.vlevel, item.career);
}

float PurifyRules::trumpMaximum(int type, const Equipment& trump) {
    const ItemInfo item = itemOf(trump);
    return trumpMaximum(type, item.color, MeltRules::level(trump, item), item.career);
}

float PurifyRules::fill(float shown, int type, const Equipment& equipment) {
    return fillOf(shown, type, maximum(type, equipment));
}

float PurifyRules::trumpFill(float shown, int type, const Equipment& trump) {
    return fillOf(shown, type, trumpMaximum(type, trump));
}

int PurifyRules::minimum(float hundredth, const ItemInfo& item) {
    // The product is cut down to a whole number, not rounded.
    return int(float(InheritRules::lowestPercentage(item.color)) * hundredth);
}

int PurifyRules::grade(const Equipment& equipment, const ItemInfo& item, int slot) {
    // Has to come before std::next, which must not step past the end of the list.
    if (slot < 0 || slot >= int(equipment.exProps.size())) return 1;
    const ExProp& attribute = *std::next(equipment.exProps.begin(), slot);
    const float top =
        ItemType::isGear(item.type) ? maximum(attribute.type, equipment) : trumpMaximum(attribute.type, equipment);
    int grade = 1;
    // The steps are percentages of the best stored value, which is 100 times top. With top 9 they
    // lie at 360, 630 and 810, so a stored 700 passes two of them and gets grade 3. A value
    // exactly on a step does not pass it.
    for (float step : {40.0f, 70.0f, 90.0f})
        if (attribute.exValue > step * top) ++grade;
    return grade;
}
