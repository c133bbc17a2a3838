/*
 * Keeps constant data for the screens, with two overloads of at() to read the tables. One checks
 * an index against a single dimension and picks the fallback by the kind of entry; the other
 * checks a row and leaves the column to the first. Position is the only key, so reordering a table
 * or removing an entry changes what the indexes in use mean. The data is inline constexpr, so all
 * sources that include it share one object for each table.
 */
#pragma once
#include <array>
#include <cstdint>
#include <iterator>
#include <type_traits>

#include "base/Geometry.h"

// Fixed texts, pictures, colours and places of single screens. The screens read them by index, so an empty text keeps
// its place. Points are in percent of the parent unless said otherwise.
namespace ScreenTables {

// The way to read them, since the index is mostly the server's or a table's:  at(realmNames, level / 10).
// Beyond the ends there is the empty text, the point (0, 0) or white.
template <class Table>
constexpr auto at(const Table& table, std::int64_t index) {
    using Entry = std::remove_cvref_t<decltype(table[0])>;
    // std::ssize keeps the comparison signed, so a negative index is not turned into a huge
    // positive one. With its 16 entries, realmNames answers index 15 with the last name, and -1
    // and 16 with the empty text.
    if (index >= 0 && index < std::ssize(table)) return table[index];
    // Texts need a branch of their own because Entry{} would be a null pointer for them. The
    // comparison works only because Entry has lost its const and reference: the element itself is
    // a const char* const&.
    if constexpr (std::is_same_v<Entry, const char*>)
        return "";
    else if constexpr (std::is_same_v<Entry, Colour>)
        return Colour{255, 255, 255};
    else
        return Entry{};
}
// For tables of rows. The row is checked before it is touched, then goes on as an array that still
// knows its length, so the other overload can check the column: at(saleSubTypes, 3, 1) gives 武 器,
// at(saleSubTypes, 11, 0) the empty text.
template <class Texts>
constexpr const char* at(const Texts& table, std::int64_t row, std::int64_t column) {
    return row >= 0 && row < std::ssize(table) ? at(table[row], column) : "";
}

// Chinese numerals: of levels from 0, of bets from 1, of digits.
inline constexpr std::array<const char*, 16> levelStrings{"零", "一", "二", "三",   "四",   "五",   "六",   "七",
                                                          "八", "九", "十", "十一", "十二", "十三", "十四", "十五"};
// Has no zero, unlike its two neighbours: index 2 gives 三 here and 二 there, so bet number 3 is
// read with index 2.
inline constexpr std::array<const char*, 10> betNumerals{"一", "二", "三", "四", "五", "六", "七", "八", "九", "十"};
// The index is the digit itself. A larger number must be split into digits first, since 10 is
// already beyond the end.
inline constexpr std::array<const char*, 10> m_a2h{"零", "一", "二", "三", "四", "五", "六", "七", "八", "九"};

// The cross-server tournament: the button of a chart cell by its kind, from 1.
inline constexpr std::array<const char*, 3> m_uiBtnImages{"gsb/2.png", "gsb/2-2.png", "gsb/2-1.png"};
inline constexpr const char* gs32RuleText =
    "32强赛规则：所在跨服战区各服晋级的选手将两两随机配对参与每一轮的比赛，当输掉3场时即被淘汰。当剩余32人时，比赛结束"
    "。剩余的选手将晋级大会天榜32强，最后淘汰的32人将晋级地磅32强。";
// The leading spaces are part of the text and indent its first line.
inline constexpr const char* gsGroupRuleText =
    "      "
    "入围赛规则：本服已经报名的选手将两两随机配对参与每一轮的比赛，当输掉三场时即被淘汰。当剩余64人时入围赛结束，剩余的"
    "选手将于明日争夺跨服32强的资格。";

// The arena: the entries of its two menus, and the five rivals with their rank.
inline constexpr std::array<Point, 5> pos{{{50, 60}, {33, 47}, {67, 47}, {15, 60}, {85, 60}}};
// Runs from the middle outwards like pos: x is 50, then 32 and 68, then 14 and 86.
inline constexpr std::array<Point, 5> position{{{50, 55}, {32, 55}, {68, 55}, {14, 55}, {86, 55}}};
// An index means the same rival here and in the two tables below.
inline constexpr std::array<Point, 5> rivalPlatformPos{{{50, 54}, {80, 42}, {28, 32}, {64, 22}, {42, 12}}};
inline constexpr std::array<Point, 5> rivalRankLabelPos{{{50, 32}, {50, 50}, {49, 44}, {50, 24}, {50, 23}}};
// Each icon shares its x with the label of the same rival and differs only in y, by 22 to 41, so
// both should be moved together.
inline constexpr std::array<Point, 5> rivalRankIconPos{{{50, 60}, {50, 72}, {49, 70}, {50, 58}, {50, 64}}};
inline constexpr const char* noChanllengeSelfTip = "不能挑战自己！！！";

// Team rooms: why a player may not join one, and the colours of the fighters' names, by how good they are.
inline constexpr std::array<const char*, 6> copyRoomJoinTips{
    "对不起，您的等级还不足以进入该副本",          "请先通关该副本的单人挑战",
    "今日进入该副本的多人挑战 （普通）次数已用完", "对不起，您的等级低于该房间最低等级要求",
    "请先通关该副本的多人挑战（普通难度）",        "今日进入该副本的多人挑战 （困难）次数已用完"};
// Green, blue, purple and yellow for 0 to 3; at() gives white for other values.
inline constexpr std::array<Colour, 4> roomMemberColors{{{0, 153, 68}, {0, 183, 238}, {96, 25, 134}, {255, 241, 0}}};

// Three paragraphs that carry their number in the text, so a new order needs new numbers. Literals
// without a comma between them are joined into one entry. The times and the 7% are plain words
// here and must be kept in step with the rules by hand.
inline constexpr std::array<const char*, 3> clanLandHelpTexts{
    "1."
    "帮派商人：大厅内随机刷新神秘帮派商人，只存在15分钟，商人那儿可以购买随机刷新的商城道具，物品消耗帮贡购买。出现时间"
    "分别为9:45，15:45，21:45。",
    "2."
    "聚仙阵：聚仙阵的6个聚灵位都满足后进度条会增加，同时给予当前6个聚灵的成员帮派贡献值，当进度条充满会有1小时领取奖励"
    "时间。",
    "3.龙魂石：点击石碑后可获得修为值，石碑的冷却时间可使用仙石重置。可以在帮派成员的石碑那里偷师，获取相当于产出总值7%"
    "的修为，同时为主人增加在收获时的修为。"};

// Fighters: the realms of cultivation, the kinds of souls, the ten stages of the sea.
inline constexpr std::array<const char*, 16> realmNames{"筑基期", "炼气期", "融合期", "炼神期",  "旋照期", "出窍期",
                                                        "返虚期", "渡劫期", "大乘期", "飞升期",  "人仙",   "地仙",
                                                        "天仙",   "玄仙",   "金仙",   "大罗金仙"};
// One text for each of the careers 儒, 释 and 道, picked by name and not by index.
inline constexpr const char* qinglongDes = "青龙元神的智力成长较高，适合儒选择";
inline constexpr const char* zhuqueDes = "朱雀元神的各属性成长平衡，适合释选择";
inline constexpr const char* xuanwuDes = "玄武元神的耐力成长较高，适合道选择";
// An index means the same stage in this table and the next two, so a stage that moves has to be
// changed in all three.
inline constexpr std::array<Point, 10> hunHaiBallPos{{{19.58f, 80.41f},
                                                      {6.78f, 51.95f},
                                                      {19.63f, 21.65f},
                                                      {29.2f, 51.9f},
                                                      {44.34f, 80.65f},
                                                      {44.36f, 21.55f},
                                                      {59.2f, 51.89f},
                                                      {75.06f, 72.79f},
                                                      {75.03f, 27.55f},
                                                      {89.43f, 51.74f}}};
// The text has nearly the x of its ball and a y that is about 6 less, or about 12 less at the
// indexes 3, 6 and 9.
inline constexpr std::array<Point, 10> hunHaiTextPos{{{19.6f, 74.04f},
                                                      {7.41f, 45.58f},
                                                      {19.98f, 15.36f},
                                                      {27.95f, 39.96f},
                                                      {44.36f, 74.23f},
                                                      {44.54f, 15.29f},
                                                      {58.62f, 39.87f},
                                                      {75.29f, 66.43f},
                                                      {75.13f, 21.28f},
                                                      {87.66f, 39.67f}}};
// Slightly off the ball: y is 1.25 to 1.81 greater, x about 1 greater, but a little less at the
// indexes 3, 6 and 9.
inline constexpr std::array<Point, 10> hunHaiFxPos{{{20.66f, 81.75f},
                                                    {7.79f, 53.34f},
                                                    {20.8f, 23.15f},
                                                    {28.53f, 53.71f},
                                                    {45.35f, 81.93f},
                                                    {45.43f, 22.92f},
                                                    {58.56f, 53.27f},
                                                    {76.09f, 74.14f},
                                                    {76.09f, 28.8f},
                                                    {88.39f, 53.18f}}};

// Acupoints and the lines between them.
inline constexpr std::array<Point, 14> linePos{{{25.8f, 71.5f},
                                                {23.7f, 60.7f},
                                                {33.5f, 59.3f},
                                                {41.5f, 51.7f},
                                                {36.3f, 42.5f},
                                                {28.1f, 50.4f},
                                                {18.4f, 45.6f},
                                                {21.8f, 36.7f},
                                                {33.2f, 33.6f},
                                                {43.4f, 20.6f},
                                                {30, 11.2f},
                                                {17.9f, 18.5f},
                                                {25.9f, 19.1f},
                                                {30.6f, 21.8f}}};
inline constexpr std::array<Point, 15> acupointPos{{{29, 80.7f},
                                                    {20.7f, 64.1f},
                                                    {28.5f, 58.5f},
                                                    {38.9f, 61},
                                                    {41.5f, 41.9f},
                                                    {32.5f, 47.3f},
                                                    {22.4f, 52.1f},
                                                    {17.7f, 38.5f},
                                                    {26.9f, 37.6f},
                                                    {38.2f, 25.7f},
                                                    {45.8f, 15.1f},
                                                    {15.6f, 15},
                                                    {23.4f, 21.6f},
                                                    {29.5f, 18.2f},
                                                    {29.9f, 28.3f}}};
// The marks of an acupoint's three levels, in design units.
inline constexpr std::array<Point, 3> acuClassPos{{{279, 196}, {311, 196}, {343, 196}}};

// Gear: the pictures of the gem families, and the attributes of the gems that fit each kind of slot.
inline constexpr std::array<const char*, 15> jewlPic{"p5001", "p5011", "p5021", "p5031", "p5041",
                                                     "p5051", "p5061", "p5071", "p5081", "p5091",
                                                     "p5101", "p5111", "p5121", "p5131", "p5141"};
// The first six attributes are the same in every row; the slots differ from column 6 on, where row
// 0 has 攻击 and row 1 has 防御. Only the last row fills all ten columns, the others end in empty
// texts.
inline constexpr const char* m_szEmbedJewlTabs[8][10] = {
    {"力量", "敏捷", "智力", "意志", "耐力", "生命", "攻击", "命中", "破击", ""},
    {"力量", "敏捷", "智力", "意志", "耐力", "生命", "防御", "命中", "", ""},
    {"力量", "敏捷", "智力", "意志", "耐力", "生命", "防御", "反击", "坚韧", ""},
    {"力量", "敏捷", "智力", "意志", "耐力", "生命", "防御", "反击", "坚韧", ""},
    {"力量", "敏捷", "智力", "意志", "耐力", "生命", "防御", "身法", "", ""},
    {"力量", "敏捷", "智力", "意志", "耐力", "生命", "防御", "闪避", "身法", ""},
    {"力量", "敏捷", "智力", "意志", "耐力", "生命", "闪避", "暴击", "身法", ""},
    {"力量", "敏捷", "智力", "意志", "耐力", "生命", "攻击", "暴击", "破击", "身法"}};

// The first text is the rules, the others tell why something cannot be done.
inline constexpr std::array<const char*, 9> upgradeInheritTexts{
    "1、传承后强化等级、附加属性将会下降\n2、传承装备的等级需高于原始装备且部位相同\n3、需要VIP4以上才可以使用\n",
    "必须选中两件装备",
    "源装备使用等级必须低于目标装备使用等级",
    "源装备强化等级必须大于1同时必须比目标装备高1级",
    "没有镶嵌任何宝石",
    "目标装备上已经镶嵌了宝石，如果进行继承，则这些宝石会在继承后消失",
    "没有注灵属性可以传承",
    "至少必须选中一项",
    "需要VIP4以上才可以使用"};
// Built like upgradeInheritTexts: index 0 is the rules, joined from three literals, and 1 to 4 are
// the reasons.
inline constexpr std::array<const char*, 5> shapeshiftTexts{
    "1、变身法宝转移后阶数、熔炼等级、附加属性不变\n2、源变身法宝阶数上限必须大于或等于目标变身法宝\n3、源变身法宝熔炼"
    "等级必须大于目标变身法宝\n4、需要VIP4以上才可以使用\n5、变身法宝转移不消耗仙石\n6、转移成功后，源变身法宝阶数、熔"
    "炼等级、附加属性清空",
    "必须选中两件装备", "源法宝阶数上限必须大于或等于目标法宝", "源法宝熔炼等级必须大于目标法宝",
    "需要VIP4以上才可以使用"};

namespace artefactExchange {
inline constexpr const char* skillNotHigher = "源装备的技能等级必须大于目标装备的技能等级";
inline constexpr const char* smeltLevelNotHigher = "源装备的熔炼等级必须大于目标装备的熔炼等级";
inline constexpr const char* notTwo = "必须选中两件装备";
inline constexpr const char* needsVip = "需要VIP4以上才可以使用";
inline constexpr const char* nothingTicked = "至少必须选中一项";
inline constexpr const char* noSeals = "源神器的封灵属性不能为空";
inline constexpr const char* skillTooLowForOrange = "神器技能等级必须大于2级才能传给橙色神器";
// The fourth rule takes one level off on the way from purple to orange, so level 3, the lowest
// that skillTooLowForOrange admits, arrives as 2.
inline constexpr const char* rules =
    "1、需要VIP4以上才可以使用。\n2、可以交换两个神器的技能等级。\n3、可以同时交换两个神器的熔炼等级和封灵属性。\n4、紫"
    "色神器的技能等级传承到橙色神器上会下降1级。\n";
// The second row covers two properties that are exchanged together, as the third rule says; the
// line breaks leave two empty lines between their titles.
inline constexpr std::array<const char*, 2> rowTitles{"技能等级", "封灵属性\n\n\n熔炼等级"};
}  // namespace artefactExchange

// The fires with what they give.
inline constexpr const char* FIRE_STATIC_CONFIG[4][2] = {{"炼狱冥火", "可获得五行精金等道具"},
                                                         {"盘木玄火", "可获得凝神易筋丹等道具"},
                                                         {"三昧真火", "可获得补髓益元丹等道具"},
                                                         {"九天离火", "可获得先天混沌元胎等道具"}};

// The market's filters. A main type without sub-types has empty texts only.
inline constexpr const char* onSaleKeepTip = "出售的道具保留72小时";
// Index 0 means everything, as in saleCareers and saleColors, and the real types start at 1.
inline constexpr std::array<const char*, 11> saleMainTypes{"全 部", "普 通", "炼 器", "装 备", "心 法", "法 宝",
                                                           "阵 法", "宝 石", "魂 魄", "元 神", "神 器"};
// Row i belongs to entry i of saleMainTypes, so both must keep the same order: row 3 lists the
// slots of 装 备. Where there are sub-types, column 0 means everything. The spare columns are
// written out because omitted ones would be null pointers, which at() would pass on.
inline constexpr const char* saleSubTypes[11][20] = {
    {"", "", "", "", "", "", "", "", "", "", "", "", "", "", "", "", "", "", "", ""},
    {"", "", "", "", "", "", "", "", "", "", "", "", "", "", "", "", "", "", "", ""},
    {"", "", "", "", "", "", "", "", "", "", "", "", "", "", "", "", "", "", "", ""},
    {"全 部", "武 器", "护 头", "护 胸", "护 肩", "护 腰", "护 腿", "项 链", "戒 指", "",
     "",      "",      "",      "",      "",      "",      "",      "",      "",      ""},
    {"全 部", "增益心法", "技能心法", "心法碎片", "", "", "", "", "", "", "", "", "", "", "", "", "", "", "", ""},
    {"全 部", "被动法宝", "无双法宝", "法宝碎片", "", "", "", "", "", "", "", "", "", "", "", "", "", "", "", ""},
    {"全 部",      "七重锁云阵", "四象元灵阵", "奇门遁甲阵", "天罡地煞阵",
     "焚天烈火阵", "颠倒八卦阵", "北斗七星阵", "五行灭绝阵", "紫薇太极阵",
     "金刚伏魔阵", "须弥九宫阵", "两仪流光阵", "",           "",
     "",           "",           "",           "",           ""},
    {"全 部", "力 量", "敏 捷", "智 力", "耐 力", "意 志", "生 命", "攻 击", "防 御", "命 中",
     "反 击", "闪 避", "暴 击", "破 击", "身 法", "坚 韧", "法 抗", "",      "",      ""},
    {"全 部", "攻击之魂", "防御之魂", "暴击之魂", "破击之魂", "身法之魂", "坚韧之魂", "毁灭之魂", "生命之源", "",
     "",      "",         "",         "",         "",         "",         "",         "",         "",         ""},
    {"全 部", "元神技能", "怪物元神", "", "", "", "", "", "", "", "", "", "", "", "", "", "", "", "", ""},
    {"全 部", "神器", "神器碎片", "", "", "", "", "", "", "", "", "", "", "", "", "", "", "", "", ""}};
inline constexpr std::array<const char*, 4> saleCareers{"全 部", "儒", "释", "道"};
// White is 1 and orange 5 here, while taskOfficeColors starts with white at 0, so an index for one
// is off by one in the other.
inline constexpr std::array<const char*, 6> saleColors{"全 部", "白 色", "绿 色", "蓝 色", "紫 色", "橙 色"};

// Tasks of the task office by quality, the last one for an accepted task.
inline constexpr std::array<Colour, 6> taskOfficeColors{
    {{255, 255, 255}, {7, 238, 7}, {0, 160, 233}, {137, 87, 161}, {243, 152, 0}, {137, 137, 137}}};

// The fireworks of the rose, in design units.
inline constexpr std::array<Point, 4> m_rose_yh_spawn_pos{{{-30, 40}, {15, -30}, {0, 35}, {55, 0}}};

}  // namespace ScreenTables
