#pragma once
#include <map>

struct LuaPageTab;

// What two tables need of the player's model, which lies above them. The model fills both slots at start-up; an empty
// slot means no fighter and no map.
namespace ModelAccess {
// The level of the main fighter, -1 while there is none.
inline int (*majorFighterLevel)() = nullptr;
// The page groups of the script dialogs.
inline std::map<int, LuaPageTab>* (*luaPageTabs)() = nullptr;
}  // namespace ModelAccess
