/*
 * Draws the enhance page in one of two states, the chosen material with its chance or the list to
 * choose from, and sends the request. Events and button presses both end in setChoosing(), which
 * clears area_ and draws the current state from materials_ and chosen_. The materials are fetched
 * anew in displaySelectItem(), so a result from the server updates the page by the same path as a
 * new selection.
 */
#include "UI/shenqi/ShenQiEnhancePage.h"

#include "base/Log.h"
#include "core/CommonUI.h"

using ArtefactRules::Material;

namespace {

// Empty for star iron.
std::string levelText(int skillLevel) {
    // Levels are stored from 0 and shown from 1: a stored 0 reads as 1, and -1 gives an empty
    // text.
    return skillLevel < 0 ? "" : format("强化等级：%d", skillLevel + 1);
}

std::string nameOf(const Material& material) {
    return tables().getItemConfig()->getItemInfo(material.cell.itemId).name;
}

void putSeparator(Node* area, float y) {
    putPicture(area, "common/lines/line1.png", {50, y})->setScaleX(0.8f);
}

}  // namespace

// --- Layout

void ShenQiEnhancePage::displaySelectItem() {
    const size_t before = materials_.size();
    materials_ = artefact() ? ArtefactRules::enhanceMaterials(*artefact()) : std::vector<Material>();
    // Keeps chosen_ inside the list. When the number of materials falls from 3 to 2, index 2 would
    // be past the end, so the choice returns to the first. With an equal number the old index
    // still fits.
    if (materials_.size() != before) chosen_ = 0;
    // Passes the present state on, so that an event does not shut an open chooser.
    setChoosing(choosing_);
}

void ShenQiEnhancePage::setChoosing(bool choosing) {
    choosing_ = choosing;
    // A blank Equipment stands in when there is no artefact, so that the next line can read its
    // fields. showHead() then leaves the texts out and shows the hint.
    const Equipment shown = artefact() ? *artefact() : Equipment();
    showHead({tables().getItemConfig()->getItemInfo(shown.eqId).name, levelText(shown.god_weapon.current_skill_Level)});
    // Hides the artefact and its lines while the chooser is open. The hint is a child of the page
    // and not of head_, so it stays visible.
    head_->setVisible(!choosing);
    area_->removeAllChildren();
    choosing ? showChooser() : showMaterial();
}

void ShenQiEnhancePage::showMaterial() {
    for (float y : {77.f, 65.f, 40.f}) putSeparator(area_, y);
    putText(area_, "使用同种神器进行强化", {50, 72}, {.size = 14, .colour = UIAdapter::light});

    const bool isReady = artefact() && !materials_.empty();
    // Stays -1 without a material, which is shown as "--" below. A real chance of 0 would still be
    // shown as 0.
    int chance = -1;
    if (isReady) {
        const Material& material = materials_[chosen_];
        const TextLook line{.colour = UIAdapter::light, .align = Align::Left};
        put(area_, ItemCell::create(material.cell.itemId, {.animated = true}), {17, 52.5f})->setDisable(true);
        putText(area_, nameOf(material), {31.5f, 58}, line);
        putText(area_, levelText(material.skillLevel), {31.5f, 52.5f}, line);
        putControl(this, area_, ui().createCommonButton("更换", {this, [this] { setChoosing(true); }}), {85, 52.5f});
        chance = ArtefactRules::enhanceChance(artefact()->god_weapon.current_skill_Level, material);
    } else {
        putText(area_, "没有闲置的同种类型神器可供强化", {50, 52.5f}, {.colour = palette::red});
    }

    putText(area_, "强化成功概率：" + (chance < 0 ? "--" : std::to_string(chance)) + "%", {50, 35},
            {.colour = UIAdapter::light});
    putText(area_, "用做材料的神器将会消失", {50, 28}, {.colour = palette::red});
    // The button is disabled without an artefact or a material. onEnhanceClick() relies on that,
    // since it takes materials_[chosen_] without testing for an empty list.
    const Press enhance{this, &ShenQiEnhancePage::onEnhanceClick};
    putControl(this, area_, TextButton::create(enhance, "强 化", asWideAsText, eButtonStyle4), {50, 15})
        ->setDisable(!isReady);
}

void ShenQiEnhancePage::showChooser() {
    putText(area_, "选择用做材料的神器", {50, 96}, {.size = 14, .colour = UIAdapter::light});
    // The hint stands there otherwise.
    if (artefact()) putSeparator(area_, 90);
    putControl(this, area_, ui().createCommonButton("返 回", {this, [this] { setChoosing(false); }}), {50, 5});
    listMaterials(addList(/*bottom*/ 31, /*heightShare*/ 0.75f));
}

void ShenQiEnhancePage::listMaterials(RowList* list) {
    list->setRows(int(materials_.size()), [this, list](Node* row, size_t index) {
        const Material& material = materials_[index];
        beginRow(row, material.cell.itemId, material.cell.count);
        putTwoLines(row, nameOf(material), levelText(material.skillLevel));
        // Fills the same list again, which moves the disabled button to the new row. The chooser
        // stays open until the player goes back, and showMaterial() then reads chosen_.
        const auto choose = [this, list, index] {
            chosen_ = index;
            listMaterials(list);
        };
        list->putButton(row, index == chosen_ ? "已选择" : "选择", {list, choose}, {85, 50})
            ->setDisable(index == chosen_);
    });
}

// --- Handlers

void ShenQiEnhancePage::onEnhanceClick() {
    if (!artefact()) return;
    const Material& material = materials_[chosen_];
    shenqi::requestEnhance(selected(), material.id(), material.cell.bound);
}

void ShenQiEnhancePage::onResult(const std::string& type, int result) {
    if (type != "skill_result") return;
    noticeResult(result, {"神器技能升级成功！", "神器技能升级失败", "玩家等级不足", "材料是付费道具想升级请付费",
                          "升级失败，洗洗脸！", "已升级至最高级"});
    // Looks at materials_ and chosen_ at the time of the call. It has to run once before
    // displaySelectItem() replaces them and once after, or the change from star iron to an
    // artefact would go unnoticed.
    const auto offersArtefact = [this] { return !materials_.empty() && materials_[chosen_].skillLevel >= 0; };
    const bool didBefore = offersArtefact();
    displaySelectItem();
    // The last star iron is used up, and the next press would burn an artefact.
    if (!didBefore && offersArtefact()) CommonUI::sharedCommonUI()->showPendingWithoutEvent(1);
}
