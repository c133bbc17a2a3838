#pragma once
#include <array>
#include <cstdint>
#include <vector>

struct Fighter;

// The party, and how its fighters grow by pills and talents.
namespace FighterRules {

constexpr bool isCharacter(int fighterId) {
    return fighterId < 10;
}
// From this level on a fighter has a soul, and may exchange what he has with another one.
constexpr int soulLevel = 60, inheritLevel = 70;

// How many fighters a player of that level may have.
int partyLimit(int playerLevel);
// The character, then those of the formation, then the others; the higher level first.
std::vector<int> partyInOrder();
bool isInFormation(int fighterId);

// -- Pills

struct Pill {
    int itemId;
    int key;  // in Fighter::pills
    int most;
};
// In the order in which they are shown.
inline constexpr Pill pills[] = {{9021, 5, 200}, {9017, 1, 200}, {9018, 2, 200},  {9019, 3, 200}, {9020, 4, 200},
                                 {9068, 7, 200}, {9069, 8, 200}, {9075, 14, 200}, {9074, 13, 10}, {9070, 9, 10},
                                 {9071, 10, 10}, {9072, 11, 10}, {9073, 12, 10},  {9022, 6, 200}};
int eaten(const Fighter& fighter, const Pill& pill);
int eatenInAll(const Fighter& fighter);

// -- Washing

// The modes of the request. With a safe pill a failure takes nothing away.
enum Wash { Aptitude = 1, AptitudeSafe, Potential, PotentialSafe, Talents };
constexpr int pillOf(Wash wash) {
    return wash == Talents ? 516 : 505 + wash;
}
constexpr int talentCharm = 547;  // one for each talent that the wash leaves alone
constexpr float topPotential = 2, topAptitude = 10;

// -- Talents

struct Talent {
    std::uint8_t type = 0;    // 0 is none
    std::uint16_t value = 0;  // hundredths of a percent
};
constexpr int talentRows = 3;
std::array<Talent, talentRows> talents(const Fighter& fighter);
int talentCount(const Fighter& fighter);

// How near a talent is to the best of its type. Odd is a value or a type that should not be.
enum class Band { None, Green, Blue, Purple, Orange, Odd };
Band band(Talent talent);

// The rows that a wash is to leave alone. Only talents can be locked, and one of them always stays open.
class TalentLocks {
public:
    bool isLocked(int row) const { return rows_[std::size_t(row)]; }
    int count() const;
    // For the request, above its mode.
    int bits() const;
    static constexpr int bit(int row) { return 16 << row; }

    void toggle(const Fighter& fighter, int row);
    // Drops the locks that this fighter's talents no longer allow.
    void fit(const Fighter& fighter);

private:
    std::array<bool, talentRows> rows_{};
};

// -- Inheritance

// What two fighters exchange, as bits of the request.
enum Inherit { InheritLevel = 1, InheritPotential = 2, InheritAptitude = 4, InheritSoul = 8, InheritPills = 16 };

}  // namespace FighterRules
