#pragma once
#include <vector>

#include "logic/Bag.h"
#include "logic/rules/InheritRules.h"

struct Equipment;
struct god_weapon_info;

// What can be done with an artefact, and with what. Its levels are stored from 0 and shown from 1.
namespace ArtefactRules {

// Running numbers. Fighter 0 stands for all fighters and, after them, the bag.
std::vector<int> artefacts(int fighterId);

// What the bag has for smelting and for sealing: each half of a stack whole, the bound one first.
std::vector<Bag::Cell> fragments();
std::vector<Bag::Cell> sealMaterials();

// By how much smelting raises the plain attributes: 0.5 is half as much again. Below purple they stay as they are.
double growth(const god_weapon_info& artefact, int colour);

// -- Enhancing the skill

constexpr int starIron = 131, divineStarIron = 132;
constexpr int topSkillLevel = 8;

struct Material {
    Bag::Cell cell;
    // Of a spare artefact; star iron has none.
    int number = 0, skillLevel = -1;

    // What a request calls it.
    int id() const { return number ? number : cell.itemId; }
};
// Star iron, then the artefact's twins in the bag.
std::vector<Material> enhanceMaterials(const Equipment& artefact);
// In percent; -1 where there is no telling.
int enhanceChance(int skillLevel, const Material& material);

// -- Exchanging

enum Option { SkillLevel, SealsAndSmelting };
// How a request names the options.
constexpr int flags[] = {0x02, 0x04};

// By instance id; 0 is none.
InheritRules::State exchange(Option option, int sourceId, int targetId);
// The target's skill level, as it is shown beside the source's.
int shownTargetSkill(const Equipment& source, const Equipment& target);

}  // namespace ArtefactRules
