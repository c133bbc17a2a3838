/*
 * Supplies the wording of the tournament: the player's record, the reason why he has no reports,
 * and the fixed pages of awards and rules. The status functions test the phase first, then the
 * player's part in it. The pages are static, so the spans and pointers handed out stay valid for
 * as long as the program runs.
 */
#include "UI/tournament/TournamentTexts.h"

#include <algorithm>

#include "base/Log.h"
#include "logic/records/Tournament.h"

std::string tournament::recordText(const GSBData& data) {
    // Wins are the reports whose `lost` is 0 and the rest count as losses: five reports with three
    // such zeros give 3胜2负. An empty list gives 0 and 0.
    const int won = int(std::ranges::count(data.automatchReports, 0, &GSReportData::lost));
    return format("我的战绩: %d胜%d负", won, int(data.automatchReports.size()) - won);
}

// In these two, `m_state2` is not 0 while the player takes part.
const char* tournament::qualifyingStatus(const GSBData& data) {
    constexpr int places = 64;
    // The times in these texts are also written in ruleLines(), and a new schedule has to change
    // both.
    if (data.m_state1 == GSBData::BeforeQualifying) return "入围赛将于13:00开始，请注意整理装备与同步元神";
    // Any phase other than these two is taken as after the round.
    if (data.m_state1 != GSBData::Qualifying) return "入围赛已结束，报名人数未超过64人，所有报名者都已晋级";
    if (data.m_state2) return "入围赛进行中，没有你的战报";
    // The round ends when 64 are left. With 65 it is still running without him; with 64 or fewer,
    // the text says that all who signed up went through.
    return data.remainCount > places ? "入围赛进行中，很遗憾您没有参赛" : "报名人数未超过64人，所有报名者都已晋级";
}

const char* tournament::top32Status(const GSBData& data) {
    if (data.m_state1 == GSBData::BeforeTop32) return "32强赛将于13:00开始，请注意整理装备与同步元神";
    // As above, every remaining phase counts as after the round, so the waiting phase has to be
    // tested first.
    if (data.m_state1 != GSBData::Top32) return "32强赛已结束，很遗憾您没有参赛";
    return data.m_state2 ? "32强赛进行中，没有你的战报" : "32强赛进行中，很遗憾您没有参赛";
}

tournament::Lines tournament::awardLines() {
    // Static, because a span does not own its lines and would point to a dead array after the
    // return. Sentences are broken by hand, one entry for each row of the list, so a longer
    // wording may need new breaks.
    static constexpr const char* lines[] = {
        "支持选手:",
        "从16强赛开始，玩家将可以使用龙魂对喜爱的参赛选手进行支持，",
        "若支持的选手获胜，则可以获得不同数额的龙魂奖励。同一时段的",
        "比赛，只能支持其中一场",
        "",
        "参与奖:",
        "入围赛奖励：在入围赛中每胜一场可获得40点龙魂，每负一场可",
        "获得20点龙魂",
        "32强奖励：在32强赛中每胜一场可获得50点龙魂，每负一场可",
        "获得25点龙魂",
        "",
        "天榜排名奖励：",
        "第1名：仙界第一宝箱1个，神武精金1个，15000点龙魂",
        "第2名：仙界王者宝箱1个，神武精金1个，12000点龙魂",
        "第3-4名：仙界霸主宝箱1个，神武精金1个，10000点龙魂",
        "第5-8名：仙界英雄宝箱1个，神武结晶2个，6000点龙魂",
        "第9-16名：仙界剑侠宝箱1个，神武结晶2个，5000点龙魂",
        "第17-32名：仙界橙色宝箱1个，神武结晶1个，4000点龙魂",
        "",
        "地榜排名奖励：",
        "第1名：仙界橙色宝箱1个，4000点龙魂",
        "第2名：仙界紫色宝箱1个，3000点龙魂",
        "第3-4名：仙界蓝色宝箱1个，2500点龙魂",
        "第5-8名：仙界蓝色宝箱1个，2000点龙魂",
        "第9-16名：仙界绿色宝箱1个，1500点龙魂",
        "第17-32名：仙界绿色宝箱1个，1000点龙魂",
    };
    return lines;
}

tournament::Lines tournament::ruleLines() {
    // The match lengths of 3, 5 and 7 games repeat what gamesOfRound() returns, and the 64 repeats
    // `places` in qualifyingStatus(). Nothing ties the text to those numbers.
    static constexpr const char* lines[] = {
        "报名:",
        "报名条件:等级达到70级",
        "报名时间:周一0:00至周二0:00",
        "报名方式:点击报名界面下方的报名按钮即可",
        "",
        "入围赛:",
        "入围赛规则：本服已经报名的选手将两两随机配对参与每一轮的",
        "比赛，当输掉3场时即被淘汰。当剩余64人时入围赛结束，剩余",
        "的选手将于明日争夺跨服32强的资格",
        "入围赛时间:周二13:00开始每隔5分钟进行一轮比赛",
        "",
        "32强赛:",
        "32强赛规则：所在跨服战区各服晋级的选手将两两随机配对参与",
        "每一轮的比赛，当输掉3场时即被淘汰。当剩余32人时比赛结束，",
        "剩余的选手将晋级大会天榜32强，最后淘汰的32人将晋级地榜32",
        "强",
        "32强赛时间:周三13:00开始每隔5分钟进行一轮比赛",
        "",
        "8强赛:",
        "8强赛规则:晋级天地榜32强的选手,将随机分组进行淘汰赛,赛制为3局2胜",
        "8强赛时间:周四13:00,13:15,13:30将分别进行16强赛的3场比",
        "赛。15:00,15:15,15:30将分别进行8强赛的3场比赛",
        "",
        "1/4决赛:",
        "1/4决赛规则:晋级天地榜8强的选手,将随机分组进行淘汰赛,赛制为",
        "5局3胜",
        "1/4决赛赛时间:周五13:00,13:15,13:30,13:45,14:00将分别进行",
        "1/4决赛的5场比赛",
        "",
        "半决赛:",
        "半决赛规则:晋级天地榜4强的选手,将随机分组进行淘汰赛,赛制为",
        "5局3胜",
        "半决赛赛时间:周六13:00,13:15,13:30,13:45,14:00将分别进行半",
        "决赛的5场比赛",
        "",
        "决赛:",
        "决赛规则:晋级天地榜决赛的选手,将随机分组进行淘汰赛,赛制为",
        "7局4胜",
        "决赛赛时间:周日13:00,13:15,13:30,13:45,14:00,14:15,14:30",
        "将分别进行半决赛的7场比赛",
    };
    // The span takes its length from the array, so lines can be added or removed without changing
    // a count.
    return lines;
}
