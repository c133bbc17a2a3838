#pragma once
#include <string>

#include "UI/item/DetailLine.h"

struct Equipment;
struct ItemInfo;
struct ItemPropInfo;

// What several information windows say alike.
namespace ItemTexts {

// Whether the piece's owner is told that it binds when worn or when bought; ShowsWorn also marks a piece that is worn.
enum TitleMode { Plain = 0, ShowsWorn = 1, ForSale = 2 };

// "武器(装备后绑定)"
std::string whenItBinds(const std::string& kind, int titleMode);
// The same for a piece that may be bound; empty for an item that never binds.
std::string binding(const Equipment& piece, const ItemInfo& item, int titleMode);
std::string level(int level);
std::string career(int career);
std::string price(int taels);

Colour colourOf(const ItemInfo& item);
DetailLine heading(const std::string& text);
// "+5.0% 生命", a line for each attribute.
DetailLines attributes(const ItemPropInfo& prop, float x);

}  // namespace ItemTexts
