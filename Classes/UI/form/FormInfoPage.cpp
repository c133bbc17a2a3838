/*
 * Draws one of two views of a formation: the two items its level-up takes, with a button, or the
 * bonuses of its slots. init() reads the formation's record once and picks the view by whether
 * both item ids are nonzero. The button only tells the delegate.
 */
#include "UI/form/FormInfoPage.h"

#include "UI/common/kit/DrawnPieces.h"
#include "UI/common/kit/ScreenKit.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/FormConfig.h"
#include "config/ItemConfig.h"
#include "config/ItemPropConfig.h"
#include "logic/Bag.h"
#include "logic/GameLogic.h"

void FormInfoPage::init() {
    setContentSize(ui().getSize(166, 76));
    ui().drawFrame(this, /*style*/ 3);
    ui().setLayerPosition(this, 77, 85.2f);
    putPicture(this, "form/split.png", {50, 75});

    const FormInfo info = tables().getFormConfig()->getFormInfo(formationId_);
    const bool canRise = info.item1 && info.item2;
    putText(this, canRise ? "升级阵型" : "阵法效果", {50, 88});
    canRise ? addMaterials(info) : addBonuses(info);
}

void FormInfoPage::addMaterials(const FormInfo& info) {
    for (auto [item, y] : {std::pair(info.item1, 64.f), {info.item2, 44.f}}) {
        fitInto(putPicture(this, GameLogic::sharedGameLogic()->getItemFile(item), {27, y}), ui().getSize(14, 14),
                Fit::Both);
        const std::string name = tables().getItemConfig()->getItemInfo(item).name;
        // The comparison yields 0 or 1, so seven in the bag still read as (1/1).
        putText(this, format("%s(%d/1)", name.c_str(), Bag::count(item) > 0), {34, y},
                {.size = 10, .align = Align::Left});
    }
    putButton(this, "升 级", {this, &FormInfoPage::onBtnLevelupClick}, {50, 18});
}

void FormInfoPage::addBonuses(const FormInfo& info) {
    for (int slot = 1; slot <= 5; ++slot) {
        const auto position = info.positions.find(slot);
        // A slot that the formation lacks falls back to set 0 and still gets its line.
        const int set = position == info.positions.end() ? 0 : position->second.prop;
        const std::string bonus = bonusText(tables().getItemPropConfig()->getItemPropInfo(set));
        // The lines run from 67 percent for slot 1 down to 11 for slot 5.
        putText(this, ui().getChineseNumByNum(slot) + ": " + bonus, {50, 81.f - 14 * slot}, {.size = 10});
    }
}

std::string FormInfoPage::bonusText(const ItemPropInfo& bonus) {
    using namespace qv;
    static constexpr std::pair<BASIC_ATTRIBUTE_TYPE, const char*> shown[]{
        {AAD, "破击"},   {ATK, "物攻"}, {CATT, "反击"},   {CRT, "暴击"}, {CRT_ATK, "暴击伤害"},
        {DEF, "物防"},   {EVD, "闪避"}, {HIT, "命中"},    {HP, "生命"},  {M_ATK, "法攻"},
        {M_DEF, "法防"}, {SPD, "身法"}, {SR, "法术抵抗"}, {TEN, "坚韧"}};
    std::string text;
    // All are shares but the damage of critical hits, which is shown as it stands.
    for (auto [attribute, name] : shown) {
        const float value = bonus.values[attribute];
        // Only values above 0 are named. A share of 0.125 is 12.5 percent and shows as 12, as the
        // cast cuts the fraction off.
        if (!(value > 0)) continue;
        if (!text.empty()) text += ", ";
        text += attribute == CRT_ATK ? format("%s+%d", name, int(value)) : format("%s+%d%%", name, int(value * 100));
    }
    return text;
}

void FormInfoPage::onBtnLevelupClick() {
    // The delegate is held weakly and may be gone by now.
    if (delegate_) delegate_->onFormInfoPageLevelup();
}
