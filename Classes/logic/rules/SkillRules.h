#pragma once
#include <string>
#include <vector>

#include "logic/Bag.h"

struct AcupointInfo;
struct Fighter;
struct FuWenInfo;

// Skills, mind arts, acupoints and runes. The ids of skills, arts and runes are each a class times 100 plus a layer; an
// art and the skill it grants need not share their class. CittaIds.h leads from an art to its book and back.
// A refusal is the text that the player is shown, empty when nothing speaks against it.
namespace SkillRules {

// -- Skills

// The last digit of a skill's or mind art's id is its layer.
constexpr int topLayer = 9;
// Skills are released in the order of these places.
constexpr int skillSlots = 3;

constexpr int classOf(unsigned id) {
    return int(id / 100);
}
constexpr int layerOf(unsigned id) {
    return int(id % 10);
}

// Fills the marks "{0}", "{1}", … of a description from comma-separated fields. A mark without a field stays.
std::string editCittaInfo(std::string description, const std::string& fields);

// -- Mind arts

enum CittaKind { SkillArt = 0, GainArt = 1 };

// 0 for a gain art, and for one that the tables lack.
int skillOfCitta(int cittaId);
// The art that grants a skill, or -1.
int cittaOfSkill(int skillId);

// How many gain arts the fighter may equip: 2 to 6.
int getFighterOpenCittaNum(const Fighter& fighter);
// In the server's order.
std::vector<int> equippedCittas(const Fighter& fighter, int kind);

struct CittaLists {
    std::vector<int> equipped;
    std::vector<int> learned;  // the equipped ones first
    std::vector<int> books;    // the first layers of what the bag could teach him

    bool isEquipped(int cittaId) const;
};
CittaLists filterCittaList(const Fighter& fighter, int kind);

// Whether two classes of skills exclude each other.
bool isSkillMutual(int skillClass, int otherClass);
std::string equipRefusal(const Fighter& fighter, int cittaId);

// The cultivation that the next layer costs; -1 when the tables have none.
int upgradePrice(int cittaId);
std::string upgradeRefusal(const Fighter& fighter, int cittaId);
// Whether a mind art has a next layer and the fighter the cultivation points for it.
bool canRaiseCitta(int cittaId, int fighterId);

// -- Acupoints, numbered from 1

constexpr int acupoints = 15, fullLevel = 3;

// 0 to 3, whatever the server says.
int acupointLevel(const Fighter& fighter, int acupoint);
// The only one that may be raised; one beyond the last when all are full.
int firstOpenAcupoint(const Fighter& fighter);
// What a level costs and gives. Beyond the full level it is that of the full one.
AcupointInfo acupointStage(int acupoint, int level);
std::string acupointRefusal(const Fighter& fighter, int acupoint);

// -- Runes

constexpr int runeBalls = 9, runeSlots = 4;
constexpr int plainUnsealStone = 550, fineUnsealStone = 551, refundCharm = 789;
// What dispersing a rune gives back of its experience, in percent. The charm makes it all.
constexpr int refundPercent = 60;

// The fighter's rune for a class of skills (skill id / 100), or null. It lasts until the runes change.
const FuWenInfo* findFuWenInfo(int fighterId, int skillClass);
// How requests name it, also while it does not exist.
int runeIdOf(int fighterId, int skillClass);

// A skill that may carry a rune.
struct RuneSkill {
    int skillId = 0;
    // The worn trump that brings it, by its kind and its running number.
    int trumpItem = 0, trumpNumber = 0;
};
// That of the trump, then the equipped ones; four at most.
std::vector<RuneSkill> runeSkills(const Fighter& fighter);

// The item that opens the next ball. The rune may be null.
int unsealStone(const FuWenInfo* rune);
bool canDisperse(const FuWenInfo& rune);
// The bag's books, in cells of their own pile size, bound before free.
std::vector<Bag::Cell> collectMaterials();

}  // namespace SkillRules
