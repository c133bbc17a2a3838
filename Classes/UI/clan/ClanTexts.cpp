/*
 * Turns times and levels into the lines that the clan's screens show. The time texts compare or
 * print local calendar fields. The level texts start from the wording for a level with no effect
 * and no next level, then overwrite the lines for which the config tables have a row.
 */
#include "UI/clan/ClanTexts.h"

#include "base/Log.h"
#include "config/ConfigManager.h"
#include "logic/rules/ClanRules.h"

namespace {

// Fills a struct of the caller's own, so that lastOnlineText can hold two calendars at once.
std::tm calendar(std::time_t time) {
    std::tm fields{};
    localtime_r(&time, &fields);
    return fields;
}

clan::LevelTexts withoutRows(const std::string& name) {
    return {name, "等级已满", "当前效果 : 无", "升级效果 : 已到最大等级"};
}

}  // namespace

// The largest unit that differs decides, and smaller ones are dropped: from 30 January to 1
// February the month goes from 0 to 1, which gives "1个月前" after two days. The clock time is left
// for the same day.
std::string clan::lastOnlineText(std::time_t then, std::time_t now) {
    const std::tm last = calendar(then), today = calendar(now);
    if (today.tm_year > last.tm_year) return format("%d年前", today.tm_year - last.tm_year);
    if (today.tm_mon > last.tm_mon) return format("%d个月前", today.tm_mon - last.tm_mon);
    if (today.tm_mday > last.tm_mday) return format("%d天前", today.tm_mday - last.tm_mday);
    return format("%02d:%02d  %d月%d日", last.tm_hour, last.tm_min, last.tm_mon + 1, last.tm_mday);
}

std::string clan::logTimeText(std::time_t time) {
    const std::tm day = calendar(time);
    return format("%02d:%02d   %02d-%02d", day.tm_hour, day.tm_min, day.tm_mon + 1, day.tm_mday);
}

clan::LevelTexts clan::scienceTexts(int science, int level) {
    enum { MoreMembers = 3, BodySkills, MindSkills };
    ClanScienceConfig& config = *tables().getClanScienceConfig();
    const ClanScienceInfo info = config.GetClanScienceInfo(science);
    const ClanScienceDatas rows = config.GetClanScienceDatas(science);
    // For these two, 4 and 5, a row's main is the skill level unlocked; for the others it is an
    // amount put after a caption.
    const bool unlocks = science == BodySkills || science == MindSkills;
    auto effect = [&](int main) {
        if (unlocks) return format("解锁%d级的帮派技能", main);
        return (science == MoreMembers ? "增加帮派人数上限" : info.mainInfo) + std::to_string(main);
    };

    LevelTexts texts = withoutRows(info.name);
    // A main of 0 keeps the "无" line from withoutRows.
    if (const int main = ClanRules::rowOf(rows, level).main) {
        const char* which =
            science == BodySkills ? "(只包括物攻,物防,法攻,法防,生命增强)" : "(只包括身法增强,命中增强,元神增强)";
        texts.effect = unlocks ? "当前效果:" + effect(main) + which : "当前效果 : " + effect(main);
    }
    // At the highest level there is no row for level + 1, so the lines saying that the level is
    // full remain.
    if (const auto next = rows.datas.find(level + 1); next != rows.datas.end()) {
        texts.need = format("升级需要:帮派等级%d级", next->second.limitLevel);
        texts.nextEffect = "升级效果 : " + effect(next->second.main);
    }
    return texts;
}

clan::LevelTexts clan::skillTexts(int skill, int level) {
    ClanScienceConfig& config = *tables().getClanScienceConfig();
    const ClanSkillInfo info = config.GetClanSkillInfo(skill);
    const ClanSkillDatas rows = config.GetClanSkillDatas(skill);

    LevelTexts texts = withoutRows(info.name);
    if (const int main = ClanRules::rowOf(rows, level).main)
        texts.effect = format("当前效果 : %s%d", info.mainInfo.c_str(), main);
    if (const auto next = rows.datas.find(level + 1); next != rows.datas.end()) {
        const ClanSKData& row = next->second;
        texts.need =
            format("升级需要 : 帮派科技/%s%d级", config.GetClanScienceInfo(row.limitID).name.c_str(), row.limitLevel);
        texts.nextEffect = format("升级效果 : %s%d", info.mainInfo.c_str(), row.main);
    }
    return texts;
}
