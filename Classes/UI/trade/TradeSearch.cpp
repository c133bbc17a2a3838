#include "UI/trade/TradeSearch.h"

#include "base/Log.h"

namespace {

struct CategoryTexts {
    const char* name;
    std::vector<const char*> subCategories = {};
};
// clang-format off
const CategoryTexts categories[]{
    {"全 部"},
    {"普 通"},
    {"炼 器"},
    {"装 备", {"全 部", "武 器", "护 头", "护 胸", "护 肩", "护 腰", "护 腿", "项 链", "戒 指"}},
    {"心 法", {"全 部", "增益心法", "技能心法", "心法碎片"}},
    {"法 宝", {"全 部", "被动法宝", "无双法宝", "法宝碎片"}},
    {"阵 法", {"全 部", "七重锁云阵", "四象元灵阵", "奇门遁甲阵", "天罡地煞阵", "焚天烈火阵", "颠倒八卦阵",
               "北斗七星阵", "五行灭绝阵", "紫薇太极阵", "金刚伏魔阵", "须弥九宫阵", "两仪流光阵"}},
    {"宝 石", {"全 部", "力 量", "敏 捷", "智 力", "耐 力", "意 志", "生 命", "攻 击", "防 御", "命 中", "反 击",
               "闪 避", "暴 击", "破 击", "身 法", "坚 韧", "法 抗"}},
    {"魂 魄", {"全 部", "攻击之魂", "防御之魂", "暴击之魂", "破击之魂", "身法之魂", "坚韧之魂", "毁灭之魂", "生命之源"}},
    {"元 神", {"全 部", "元神技能", "怪物元神"}},
    {"神 器", {"全 部", "神器", "神器碎片"}},
};
// clang-format on

}  // namespace

std::vector<const char*> TradeSearch::options(Condition condition) const {
    if (condition == SubCategory) return categories[chosen[Category]].subCategories;
    if (condition == Career) return {"全 部", "儒", "释", "道"};
    if (condition == Quality) return {"全 部", "白 色", "绿 色", "蓝 色", "紫 色", "橙 色"};
    std::vector<const char*> names;
    for (const CategoryTexts& category : categories) names.push_back(category.name);
    return names;
}

void TradeSearch::choose(Condition condition, int option) {
    chosen[condition] = option;
    if (chosen[SubCategory] >= std::ssize(options(SubCategory))) chosen[SubCategory] = 0;
}

std::string TradeSearch::pageCounter() const {
    const int pages = (totalNum + pageSize - 1) / pageSize, page = start / pageSize + 1;
    return format("%d/%d", page > pages ? 0 : page, pages);
}
