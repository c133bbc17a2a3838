#pragma once
#include <cstdint>
#include <map>
#include <string>
#include <vector>

class Buffer;

// Builds the battle records that the game server puts into its messages. What a battle does not mention is 0.
struct BattleRecord {
    struct Fighter {
        int slot = 0;
        std::string name;
        int level = 1;
        std::uint32_t hp = 100;
        int career = 1;
        int sex = 0;
        std::uint16_t portrait = 1;
        std::vector<std::uint32_t> skills = {};  // as the message lists them; the client shows none
        std::uint32_t peerless = 0;              // the skill for which the aura has to be full
        std::uint32_t fullHp = 0;                // of who comes wounded
        float attack = 0, defence = 0, agility = 0;
        std::vector<std::uint32_t> arts = {101};  // what he uses in a fight here, in this order; not sent
    };
    struct Side {
        std::string name;
        int level = 1;
        std::uint16_t formation = 0;
        std::uint16_t portrait = 1;
        std::vector<Fighter> fighters = {};
    };
    struct Hit {
        int slot = 0;
        bool ownSide = false;
        std::uint32_t damage = 0;
        std::uint32_t hpLeft = 0;
        std::uint32_t kind = 0;  // 0 is a plain blow, 2 a dodge, 3 a healing
        // The target strikes back: what the attacker loses by that, and what he has left.
        bool counter = false;
        std::uint32_t counterDamage = 0;
        std::uint32_t counterHpLeft = 0;
    };
    // Someone's aura after a step. It is full from 100 on, and then burns around him.
    struct Aura {
        int slot = 0;
        bool ownSide = false;
        std::uint32_t value = 0;
    };
    struct Step {
        int side = 0;  // 0 is side A
        int slot = 0;
        std::vector<Hit> hits = {};
        int type = 0;  // 0 is a plain blow, 2 a skill
        std::uint32_t skill = 0;
        std::vector<Aura> auras = {};
    };

    Side a = {}, b = {};
    std::vector<Step> steps = {};
    int winner = 1;            // 1 is side A, 2 side B
    std::uint32_t nextId = 0;  // the report of the battle's next part
    int background = 1;
    int battleType = 0;

    // From the first byte behind what the message itself puts in front.
    void appendTo(Buffer& body) const;
    std::string bytes() const;

    bool isWonByA() const { return winner == 1; }
    // What each of a side has at the end, by slot.
    std::map<int, std::uint32_t> lifeLeft(int side) const;

    // The same battle told from the other side.
    BattleRecord mirrored() const;
};

namespace replies {

// Two against two in four steps: the player is struck back, is hit, and is healed; then his foes fall. He is on side A,
// and the portrait is that of his character.
BattleRecord sampleBattle(const std::string& player, int server);
// Eleven steps that show everything a battle has. The last one fells whoever still stands against the player.
BattleRecord greatBattle(const std::string& player, int server, std::uint16_t portrait = 1);

}  // namespace replies
