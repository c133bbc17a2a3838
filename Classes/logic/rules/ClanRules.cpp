/*
 * Decides what a clan member may do and what sciences and skills need. The rules on posts work on
 * their arguments alone, while donations and upgrades combine the player's clan from the model
 * with the configured rows. Both get a science's level through scienceLevel, which derives it from
 * the silver donated.
 */
#include "logic/rules/ClanRules.h"

#include <algorithm>

#include "config/ConfigManager.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Clan.h"
#include "logic/records/Player.h"

namespace ClanRules {
namespace {

constexpr int highestScience = 10;

// Empty text passes, so a clan can be founded without a chat group.
bool isDigits(const std::string& text) {
    return text.find_first_not_of("0123456789") == std::string::npos;
}

// Of several with one id the last counts.
template <class Item>
const Item* listed(const std::list<Item>& items, int id) {
    const auto found = std::find_if(items.rbegin(), items.rend(), [id](const Item& item) { return item.sId == id; });
    return found == items.rend() ? nullptr : &*found;
}

}  // namespace

bool isMember() {
    return model().getClanSelfInfo().flag == 0;
}

// --- Posts

bool isManager(int post) {
    return post == ViceLeader || post == Leader;
}

bool mayChangePost(int own, int other) {
    // A vice leader may change only lower posts, 0 to 2; a leader any.
    return own == Leader || (own == ViceLeader && other < own);
}

bool mayAppoint(int own, int held, int wanted) {
    // Handled first because wanted < own below could never let a leader hand over the post.
    if (wanted == Leader) return own == Leader;
    return isManager(own) && wanted < own && wanted != held;
}

bool mayLeave(int post, int members) {
    // A leader can leave only as the last member.
    return post != Leader || members < 2;
}

// --- Founding

const char* refusalOfFounding(const std::string& name, const std::string& chatGroup, const std::string& declaration) {
    // In bytes: five Chinese characters at most.
    constexpr std::size_t shortestName = 2, longestName = 15, longestGroup = 20;
    GameLogic& logic = *GameLogic::sharedGameLogic();
    // Forbidden words come before lengths, so a name that fails on both gets this text.
    if (logic.hasDirtyWord(name)) return "帮派名称中含有敏感信息,  请重新输入 !";
    if (logic.hasDirtyWord(declaration)) return "帮派宣言中含有敏感信息,  请重新输入 !";
    if (name.size() < shortestName || name.size() > longestName) return "请输入正确的帮派名称，2 - 15个字符之间";
    if (!isDigits(chatGroup)) return "帮派群组中有无效字符，必须全部为数字";
    if (chatGroup.size() > longestGroup) return "请输入正确的群组";
    return nullptr;
}

// --- Sciences and skills

ScienceLevel scienceLevel(const ClanScienceDatas& rows, std::uint64_t donated) {
    // The level of a row that sorts before all others: a science with it is complete from the beginning.
    constexpr int standsForHighest = -100;
    // Pays for the rows in ascending order until the silver runs out. If levels 0 and 1 cost 100
    // and 300, a donation of 250 gives level 1 with a progress of 150.
    for (const auto& [level, row] : rows.datas) {
        const auto cost = std::uint32_t(row.donateNeed);
        if (donated < cost) return {level == standsForHighest ? highestScience : level, donated};
        donated -= cost;
    }
    return {highestScience, donated};
}

std::uint32_t donatedTo(int science) {
    const ClanScienceItem* item = listed(model().getClanSciences(), science);
    return item ? item->devote : 0;
}

int skillLevel(int skill) {
    const ClanSKillItem* item = listed(model().getClanSkills(), skill);
    return item ? item->level : 0;
}

Donation checkDonation(int science, const std::string& typed) {
    if (!isDigits(typed)) return {"输入金额有误，请重新输入 !!!"};
    std::uint64_t silver = 0;
    for (char digit : typed) {
        silver = silver * 10 + std::uint64_t(digit - '0');
        // Checked after every digit, so long input ends early: with 500 silver, 9999 is refused at
        // 999.
        if (silver > model().getUser().tael) return {"您当前银币不足，请重新输入 !!!"};
    }
    const ClanScienceDatas rows = tables().getClanScienceConfig()->GetClanScienceDatas(science);
    // The clan's level must suit the science level that this donation would lead to, not the
    // present one.
    const int reached = scienceLevel(rows, donatedTo(science) + silver).level;
    if (model().getClanSelfInfo().level < rowOf(rows, reached).limitLevel) return {"当前帮派等级不足，无法捐献 !!!"};
    return {nullptr, std::uint32_t(silver)};
}

const char* refusalOfUpgrade(int skill) {
    ClanScienceConfig& config = *tables().getClanScienceConfig();
    const ClanSkillDatas rows = config.GetClanSkillDatas(skill);
    const int level = skillLevel(skill);
    // The next level's row holds the required science, but the price stands in the row of the
    // present level.
    const ClanSKData next = rowOf(rows, level + 1);
    // Sciences that are no longer listed hold nobody back.
    const ClanScienceItem* science = listed(model().getClanSciences(), next.limitID);
    const int built =
        science ? scienceLevel(config.GetClanScienceDatas(next.limitID), science->devote).level : highestScience;
    if (built < next.limitLevel) return "当前需要的帮派科技等级不足，无法升级 !!!";
    if (std::int64_t(model().getClanSelfInfo().proffer) < rowOf(rows, level).donateNeed)
        return "您当前的个人贡献值不足，无法升级 !!!";
    return nullptr;
}

}  // namespace ClanRules
