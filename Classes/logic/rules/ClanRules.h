#pragma once
#include <cstdint>
#include <string>

#include "config/ClanScienceConfig.h"

// Who may do what in a clan, and what its buildings cost. A refusal is the text for the player; null allows.
namespace ClanRules {

// Whether the player belongs to a clan.
bool isMember();

// -- Posts

enum Post { Member, Elite, Elder, ViceLeader, Leader };

// Answers applications and deletes memos.
bool isManager(int post);
bool mayChangePost(int own, int other);
// Giving the post Leader hands the clan over.
bool mayAppoint(int own, int held, int wanted);
bool mayLeave(int post, int members);

// -- Founding

constexpr int foundingLevel = 30;
// In silver.
constexpr unsigned foundingPrice = 1000;
const char* refusalOfFounding(const std::string& name, const std::string& chatGroup, const std::string& declaration);

// -- Sciences and skills

struct ScienceLevel {
    int level = 0;
    std::uint64_t progress = 0;  // silver given towards the next one
};
ScienceLevel scienceLevel(const ClanScienceDatas& rows, std::uint64_t donated);

// A level without a row costs nothing, needs nothing and does nothing.
template <class Rows>
auto rowOf(const Rows& rows, int level) {
    const auto row = rows.datas.find(level);
    return row == rows.datas.end() ? decltype(row->second)() : row->second;
}

// These read the player's clan from the model. What is not listed has nothing.
std::uint32_t donatedTo(int science);
int skillLevel(int skill);

struct Donation {
    const char* refusal = nullptr;
    std::uint32_t silver = 0;
};
Donation checkDonation(int science, const std::string& typed);
const char* refusalOfUpgrade(int skill);

// -- The clan war

// With fewer who have signed up a clan stays out.
constexpr int fewestFighters = 5;
// In gold, for each skill that strengthens the player for one battle.
constexpr unsigned warSkillPrice = 3;

}  // namespace ClanRules
