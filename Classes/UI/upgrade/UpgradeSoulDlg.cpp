/*
 * Shows the souls of the chosen piece around its picture, with the materials for an infusion
 * below, and sends the infusion or the soul transfer. While it draws the materials, it notes in
 * materialsEnough_ whether they suffice, and the button for infusion relies on that note.
 */
#include "UI/upgrade/UpgradeSoulDlg.h"

#include "UI/common/kit/DrawnPieces.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/EqSoulConfig.h"
#include "logic/rules/EquipSoulRules.h"

constexpr Point soulPlaces[] = {{21, 80}, {79, 80}, {21, 47}, {79, 47}};
constexpr Point materialPlaces[] = {{30, 20}, {55, 20}, {80, 20}};

void UpgradeSoulDlg::init() {
    putPicture(this, "upgrade/soul_right_pattern.jpg", {50, 64});
    ui().drawFrameInRect(this, ui().getSize(5, 25, 220, 66));
    putPicture(this, "upgrade/material_word.png", {11, 20});
    for (Point place : materialPlaces) putPicture(this, "upgrade/soul_material_container.png", place);
    putButton(this, "转魂", {this, [this] { onBtnSoulOperate(upgrade::TransferSoul); }}, {30, 5}, /*width*/ 70);
    putButton(this, "注灵", {this, [this] { onBtnSoulOperate(upgrade::Infuse); }}, {70, 5}, /*width*/ 70);
    // Without a piece the page ends here, with its background, empty material places and buttons.
    if (!piece_.eqId) return;

    putPiece(this, {50, 64})->setScale(1.2f);
    putName({50, 49}, 12);
    for (int slot = 0; slot < int(std::size(soulPlaces)); ++slot) addSoul(slot, soulPlaces[slot]);
    addMaterials();
}

// The item's type decides which soul belongs in a slot; a slot without one leaves its place bare.
void UpgradeSoulDlg::addSoul(int slot, Point place) {
    const EquipSoulRules::Type type = EquipSoulRules::slotType(item_.type, slot);
    if (type == EquipSoulRules::None) return;
    Sprite* frame = putPicture(this, "common/item_bk5.png", place, 1);
    fitInto(putPicture(this, EquipSoulRules::picture(type), place), frame->getContentSize());

    const int level = EquipSoulRules::level(piece_.soul, slot);
    // A level below 1 counts as 0 and is not looked up in the table.
    const float value =
        level < 1 ? 0 : EquipSoulRules::value(type, tables().getEqSoulConfig()->getEqSoulInforByLevel(level));
    // Destruction is shown as a percentage with one decimal; the others lose their fraction, so
    // 12.7 reads 12.
    const std::string amount =
        type == EquipSoulRules::Destruction ? format("%.01f%%", value) : std::to_string(int(value));
    putText(this, EquipSoulRules::name(type) + ":" + amount, {place.x, place.y - 12},
            {.size = 10, .colour = UIAdapter::light, .outline = true});
}

void UpgradeSoulDlg::addMaterials() {
    // Two materials of the same item draw on one supply.
    std::map<int, int> spent;
    // Moves on by one place for each material, so the rules may give no more than the three in
    // materialPlaces.
    const Point* place = materialPlaces;
    for (const auto& [itemId, need] : EquipSoulRules::materials(item_.type, piece_.soul)) {
        ItemCell* cell = ItemCell::create(itemId, {.animated = true, .rule = ItemInfoRule::Ordinary});
        putControl(this, cell, *place++)->setDisable(!itemId);
        // With 10 held and two entries of 6 for the same item, the first shows 10/6 and the second
        // 4/6 in red.
        const int held = Bag::count(itemId) - spent[itemId];
        addAmount(cell, format("%d/%d", held, need), held < need ? palette::red : Colour::white);
        if (held >= need) {
            // Only a covered entry takes from the supply. With 5 held, an entry of 8 fails and a
            // later one of 4 still shows 5/4.
            spent[itemId] += need;
        } else {
            // One short entry is enough to block the infusion; no later entry sets this back.
            materialsEnough_ = false;
            putPicture(cell, "upgrade/gray_cover.png", {0, 0}, 4);
        }
    }
}

// Infusion is judged by what addMaterials found when the page was built, whereas the charms for a
// transfer are counted at the click.
void UpgradeSoulDlg::onBtnSoulOperate(upgrade::SoulOperation operation) {
    if (operation == upgrade::Infuse && !materialsEnough_) return notice("注灵材料不足");
    if (operation == upgrade::TransferSoul && Bag::count(UpgradeRules::soulCharm) < 1) return notice("转魂符数量不足");
    upgrade::requestSoul(operation, pieceId_);
}
