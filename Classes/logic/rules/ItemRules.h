#pragma once
#include <string>
#include <vector>

struct ItemPropInfo;

// What the tables say about an item.
namespace ItemRules {

struct AttributeLine {
    float value = 0;  // 25 for 25 %
    std::string name;
    bool isPercent = false;
};
// What an attribute set raises, in the order of its columns.
std::vector<AttributeLine> attributeLines(const ItemPropInfo& prop);

// Every book holds a mind art, and some of those are learnt for the skill they bring.
struct Teaching {
    enum Kind { Nothing, Skill, Citta };
    Kind kind = Nothing;
    int id = 0;  // of the skill or the mind art, at its first layer
};
Teaching teaches(int bookId);

}  // namespace ItemRules
