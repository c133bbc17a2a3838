#pragma once
#include <cstdint>

// What the fighter dialog asks of the server. A pill is eaten by Bag::useItem.
namespace fighter {

// The slot is one of WornSlot.
void requestWear(int fighterId, int slot, std::uint32_t piece);
void requestTakeOff(int fighterId, int slot);
void requestHideShapeshift(int fighterId, bool hidden);

// The mode is one of FighterRules::Wash, for talents with the bits of their locks.
void requestWash(int fighterId, int mode);
void requestBreakThrough(int fighterId);
void requestDismiss(int fighterId);
// The flags are those of FighterRules::Inherit.
void requestInherit(int leftId, int rightId, int exchangeFlags);

void requestSoul(int fighterId);
void requestSoulOpen(int fighterId, int soulClass);
void requestSoulLevelUp(int fighterId);
// Each piece is named on its own, and more would not fit into a frame.
constexpr int mostDevoured = 21843;
void requestDevour(int fighterId, int itemId, int count, bool bound);
void requestSoulSkillOn(int fighterId, int itemId, bool bound);
void requestSoulSkillOff(int fighterId, int itemId);
// By pills from the bag.
void requestFullCultivation(int fighterId);

}  // namespace fighter
