/*
 * Answers the requests about a clan's sciences and its member's skills, both kept per player in
 * Buildings. A science stores the silver given to it, and its level is worked out from the tables;
 * a skill stores its level and is paid for with contribution. Donating may also raise the member
 * limit in Clan, and clanSkillBonus turns a stored level into its effect for other code.
 */
#include <algorithm>

#include "config/ConfigManager.h"
#include "devserver/Goods.h"
#include "devserver/Party.h"
#include "devserver/messages/Clan.h"
#include "devserver/replies/Clan.h"
#include "logic/rules/ClanRules.h"

// The sciences of a clan and the skills of its member. Skills begin at level 0, where they add nothing.
namespace devserver {
namespace {

struct Buildings {
    std::vector<ClanScienceItem> sciences{{3, 3500}, {4, 200}, {5, 0}};
    std::vector<ClanSKillItem> skills{{1, 0}, {2, 0}, {3, 0}, {4, 0}, {5, 0}, {6, 0}, {7, 0}, {8, 0}};
};

// The silver may exceed what a science takes, which roomIn allows for.
const startsWith veteran("bai", [](Player& player) {
    constexpr std::uint32_t allSilver = 45000;
    constexpr std::uint8_t lastLevel = 3;
    Buildings& buildings = player.of<Buildings>();
    for (ClanScienceItem& science : buildings.sciences) science.devote = allSilver;
    for (ClanSKillItem& skill : buildings.skills) skill.level = lastLevel;
});

void tellSciences(Request& request) {
    request.answer(replies::clanSciences(request.player.of<Buildings>().sciences));
}

// Everybody asks while he loads.
void tellSkills(Request& request) {
    Player& player = request.player;
    // Without a clan the list is empty, but the levels stay stored and count again once he has
    // one.
    request.answer(player.of<Clan>().id ? replies::clanSkills(player.of<Buildings>().skills) : replies::clanSkills({}));
}

// What a science can still take until it is marked as full.
unsigned roomIn(const ClanScienceItem& science) {
    const ClanScienceDatas rows = tables().getClanScienceConfig()->GetClanScienceDatas(science.sId);
    unsigned all = 0;
    // A row's need is the price of the step to the next level, so the last row is left out. Needs
    // of 100, 200 and 300 add up to 300, and 120 already given leave 180. The min keeps the
    // unsigned result from wrapping below zero.
    for (const auto& [level, row] : rows.datas)
        if (rows.datas.contains(level + 1)) all += unsigned(row.donateNeed);
    return all - std::min(all, science.devote);
}

// By how many members a clan may be larger than at its founding.
int placesGiven(const ClanScienceItem& science) {
    constexpr int hallOfTheWise = 3;
    const ClanScienceDatas rows = tables().getClanScienceConfig()->GetClanScienceDatas(science.sId);
    return science.sId == hallOfTheWise
               ? ClanRules::rowOf(rows, ClanRules::scienceLevel(rows, science.devote).level).main
               : 0;
}

void donate(Request& request) {
    auto& sciences = request.player.of<Buildings>().sciences;
    const auto science = std::ranges::find(sciences, request.body.readByte(), &ClanScienceItem::sId);
    request.body.readByte();  // always silver
    if (science == sciences.end()) return tellSciences(request);
    // Capped before paying, so that an offer of 500 with room for 180 costs 180.
    const unsigned silver = std::min(request.body.readUInt(), roomIn(*science));
    if (!silver) refuse(request, "该科技等级已满");
    if (!silver || !pay(request, Money::Tael, silver)) return tellSciences(request);
    // Must be taken before devote grows, as the level follows from it. Only the difference is
    // added to the limit: from 5 to 8 places raises it by 3.
    const int before = placesGiven(*science);
    science->devote += silver;
    std::uint8_t& most = request.player.of<Clan>().info.countMax;
    most = std::uint8_t(most + placesGiven(*science) - before);
    request.answer(replies::clanScienceGrown(*science));
}

void upgrade(Request& request) {
    auto& skills = request.player.of<Buildings>().skills;
    const auto skill = std::ranges::find(skills, request.body.readByte(), &ClanSKillItem::sId);
    if (skill == skills.end()) return tellSkills(request);
    // The price stands in the row of the present level. The next level is looked for first, so
    // nothing is paid at the top. The answer goes out either way, with the old level if nothing
    // was bought.
    const ClanSkillDatas rows = tables().getClanScienceConfig()->GetClanSkillDatas(skill->sId);
    if (rows.datas.contains(skill->level + 1) &&
        payContribution(request, unsigned(ClanRules::rowOf(rows, skill->level).donateNeed)))
        ++skill->level;
    request.answer(replies::clanSkillGrown(*skill));
    tellAllAttributes(request);
}

const on handlers[] = {{105, 0, tellSciences}, {105, 2, donate}, {105, 3, tellSkills}, {105, 5, upgrade}};

}  // namespace

int clanSkillBonus(Player& player, int skill) {
    if (!player.of<Clan>().id) return 0;
    for (const auto& [id, level] : player.of<Buildings>().skills)
        if (id == skill) return ClanRules::rowOf(tables().getClanScienceConfig()->GetClanSkillDatas(id), level).main;
    return 0;
}

}  // namespace devserver
