#include "logic/rules/InheritRules.h"

#include <algorithm>
#include <iterator>

#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "config/ScreenTables.h"
#include "logic/DataManager.h"
#include "logic/records/Item.h"
#include "logic/rules/MeltRules.h"
#include "logic/rules/PurifyRules.h"

namespace {

Equipment pieceOf(int instanceId) {
    const Equipment* piece = model().findEquipment(std::uint32_t(instanceId));
    return piece ? *piece : Equipment();
}

ItemInfo itemOf(const Equipment& piece) {
    return tables().getItemConfig()->getItemInfo(piece.eqId);
}

bool hasGem(const Equipment& piece) {
    return std::any_of(piece.jewelIds.begin(), piece.jewelIds.end(), [](std::uint16_t gem) { return gem != 0; });
}

// The places of the reasons among the texts of the page.
enum Reason { NotTwoPieces = 1, WrongLevels, EnhancedTooLittle, NoGems, TargetLosesGems, NoSouls };

const char* textOf(Reason reason) {
    return ScreenTables::at(ScreenTables::upgradeInheritTexts, reason);
}

InheritRules::State refused(Reason reason) {
    return {InheritRules::Refused, textOf(reason)};
}

std::map<int, InheritRules::State> refuseAll(Reason reason) {
    std::map<int, InheritRules::State> states;
    for (int option = InheritRules::EnhanceLevel; option <= InheritRules::SoulLevels; ++option)
        states[option] = refused(reason);
    return states;
}

}  // namespace

std::map<int, InheritRules::State> InheritRules::options(int sourceId, int targetId) {
    if (!sourceId || !targetId) return refuseAll(NotTwoPieces);
    const Equipment source = pieceOf(sourceId), target = pieceOf(targetId);
    if (itemOf(source).level >= itemOf(target).level) return refuseAll(WrongLevels);

    std::map<int, State> states;
    states[ExtraAttributes] = {};
    states[EnhanceLevel] =
        source.enhanceLevel >= 2 && source.enhanceLevel > target.enhanceLevel ? State{} : refused(EnhancedTooLittle);
    states[Gems] = !hasGem(source)  ? refused(NoGems)
                   : hasGem(target) ? State{Warned, textOf(TargetLosesGems)}
                                    : State{};
    const Soul& soul = source.soul;
    states[SoulLevels] = soul.soul1 || soul.soul2 || soul.soul3 || soul.soul4 ? State{} : refused(NoSouls);
    return states;
}

InheritRules::State InheritRules::transfer(int sourceId, int targetId) {
    // Whatever their colours, both are measured by the steps of this one.
    constexpr int colour = 5;
    const auto& [rules, notTwo, lowerRank, meltedLess, needsVip] = ScreenTables::shapeshiftTexts;
    if (!sourceId || !targetId) return {Refused, notTwo};
    const Trump source = pieceOf(sourceId).trump, target = pieceOf(targetId).trump;
    if (source.currentLevel < target.currentLevel) return {Refused, lowerRank};
    if (MeltRules::level(source.currentExp, colour) <= MeltRules::level(target.currentExp, colour))
        return {Refused, meltedLess};
    return {};
}

// The target takes over the kinds of the source's attributes and what is left of their values; both keep at least the
// lowest part of their own range.
void InheritRules::attributesAfter(const Equipment& source, const Equipment& target, std::list<ExProp>& sourceAfter,
                                   std::list<ExProp>& targetAfter) {
    constexpr float loss = 15;  // percent of the best that the source could have
    const int sourceLowest = lowestPercentage(itemOf(source).color);
    const int targetLowest = lowestPercentage(itemOf(target).color);
    const int step = percentage(0, 1) - percentage(0, 0);  // for the log, whose line came with the game
    logLine("UpgradeInheritPage::getMoveEquipPurify fdics:%d ffactor:%d tdis:%d tfactor:%d", step, sourceLowest, step,
            targetLowest);
    std::list<ExProp> left, moved;
    for (const ExProp& attribute : source.exProps) {
        // Stored values reach 100 times the maximum(), so it is multiplied by whole percents.
        const float sourceHundredth = PurifyRules::maximum(attribute.type, source);
        const float targetHundredth = PurifyRules::maximum(attribute.type, target);
        const int kept =
            std::max(int(targetHundredth * float(targetLowest)), int(attribute.exValue - loss * sourceHundredth));
        moved.push_back({attribute.type, std::uint16_t(kept)});
        left.push_back({attribute.type, std::uint16_t(sourceHundredth * float(sourceLowest))});
    }
    sourceAfter = std::move(left);
    targetAfter = std::move(moved);
}

int InheritRules::percentage(int /*row*/, int column) {
    static constexpr int everyRow[] = {25, 40, 50, 60, 70, 80, 90, 96, 100};
    return column < 0 || column >= int(std::size(everyRow)) ? 0 : everyRow[column];
}

// The first column. The hundredth of a step that is added came with the game, and never makes a whole percent.
int InheritRules::lowestPercentage(int colour) {
    const int lowest = percentage(colour - 3, 0);
    return int((percentage(colour - 3, 1) - lowest) / 100.0 + lowest);
}

std::string InheritRules::resultText(std::uint8_t code) {
    // The blanks belong to the texts.
    static constexpr const char* texts[] = {"转换成功",
                                            "装备不存在 ",
                                            "装备类型或品质不同 ",
                                            "仙石不足 ",
                                            "原始装备强化等级小于2级",
                                            "继承装备强化等级将无法提升 ",
                                            "装备的类型错误 ",
                                            "请留出6个背包格子存放宝石",
                                            "原始装备未开孔 ",
                                            "活动期间转移次数达到上限 ",
                                            "原始装备没有注灵 ",
                                            "继承装备必须为墨的装备 ",
                                            "转移或继承的装备不是变身法宝",
                                            "原始法宝不是被动法宝或者继承法宝不是裂地神斧",
                                            "原始法宝的等级或者熔炼值小于等于继承法宝",
                                            "原始装备使用等级必须低于目标装备使用等级"};
    return code < std::size(texts) ? texts[code] : "";
}
