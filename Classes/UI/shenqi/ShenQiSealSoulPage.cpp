/*
 * Swaps one list area between two views: the slots with their seals, and the materials for the
 * slot chosen. Both views clear area_ and refill it, and both have switchTitleDisplay redraw the
 * head. Choosing a slot stores it in slot_, which onSealClick reads later, so showMaterials has to
 * run before a material can be tapped. Handlers only send requests or open questions; the views
 * are drawn again when onResult hears of a success.
 */
#include "UI/shenqi/ShenQiSealSoulPage.h"

#include "UI/common/base/Dialog.h"
#include "UI/common/kit/DrawnPieces.h"
#include "UI/shenqi/ShenQiResetDlg.h"
#include "UI/shenqi/ShenQiSealSoulTipsPage.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/ShenQiEmConfig.h"
#include "core/CommonUI.h"
#include "logic/GameLogic.h"
#include "logic/rules/ArtefactRules.h"
#include "logic/rules/SealRules.h"

using SealRules::Slot;

namespace {

// Null for an empty slot, and without an artefact.
const mosaic_info_type* sealIn(const Equipment* artefact, int slot) {
    // The vector may be shorter than the row of slots: with two entries, slots 0 and 1 have a seal
    // and slot 2 gives null. The pointer leads into the artefact's own data, so callers use it at
    // once and let no callback keep it.
    if (!artefact || slot >= int(artefact->god_weapon.mosaicInfos.size())) return nullptr;
    return &artefact->god_weapon.mosaicInfos[slot];
}

std::vector<std::string> linesOf(const mosaic_info_type* seal) {
    if (!seal) return std::vector<std::string>(3, "(无封灵属性)");
    std::vector<std::string> lines;
    for (const attrib_info_type& attribute : seal->attribs) lines.push_back(SealRules::attributeText(attribute));
    return lines;
}

}  // namespace

// --- Layout

void ShenQiSealSoulPage::displaySelectItem() {
    // An open question still names the artefact it was asked about, so it must go before another
    // one is shown.
    closeQuestion();
    showSlots(slot_);  // with the slot whose materials were shown last in the head, which came with the game
}

void ShenQiSealSoulPage::switchTitleDisplay(std::optional<int> slot) {
    if (!artefact()) return showHead({});
    // The stored level counts from 0 and the shown one from 1: 4 is displayed as 5.
    if (!slot)
        return showHead({tables().getItemConfig()->getItemInfo(artefact()->eqId).name,
                         format("熔炼等级：%d", artefact()->god_weapon.currentLevel + 1)});
    const mosaic_info_type* seal = sealIn(artefact(), *slot);
    showHead(linesOf(seal));
    // Only the slot number is kept; onResetClick looks the seal up again at the tap.
    const Press reset{this, [this, slot] { onResetClick(*slot); }};
    putControl(this, head_, ui().createCommonButton("重置属性", reset), {80, 50})->setDisable(!seal);
}

void ShenQiSealSoulPage::showSlots(std::optional<int> slotInHead) {
    switchTitleDisplay(slotInHead);
    area_->removeAllChildren();
    if (!artefact()) return;
    RowList* list = addList(/*bottom*/ 0, /*heightShare*/ 0.8f);
    // The callback has its own copy of the weapon data, so the rows do not depend on the
    // artefact's record staying in place.
    list->setRows(SealRules::slots, [this, list, weapon = artefact()->god_weapon](Node* row, int slot) {
        drawSlot(list, row, weapon, slot);
    });
}

void ShenQiSealSoulPage::drawSlot(RowList* list, Node* row, const god_weapon_info& weapon, int slot) {
    const Slot state = SealRules::slotState(weapon, slot);
    // The index relies on slotState answering Sealed only for slots that have an entry in
    // mosaicInfos.
    const mosaic_info_type* seal = state == Slot::Sealed ? &weapon.mosaicInfos[slot] : nullptr;
    // A sealed slot can be sealed over and the next one can be filled. The others show the reason
    // in red instead: the smelt level is too low, or the slot before is still empty.
    const bool isOpen = seal || state == Slot::Next;

    ItemCell* cell = beginRow(row, seal ? int(seal->mosaicId) : 0);
    if (!cell->getItem()) {
        // A seal may come without its item; then it looks like an item that the tables do not know.
        const std::string picture = seal ? GameLogic::sharedGameLogic()->getItemFile(0) : "fighter/icon-fabao.png";
        fitInto(putPicture(cell, picture, {0, 0}, 1), cell->getContentSize());
    }
    if (isOpen) {
        putLines(row, linesOf(seal));
    } else {
        putLines(row, {format("封灵位置%d", slot + 1)});
        putText(row, state == Slot::Locked ? format("熔炼等级%d开放", SealRules::openingLevel(slot)) : "前置位置未封灵",
                {textX, 50}, {.colour = palette::red, .align = Align::Left});
    }
    const Press choose{this, [this, slot] {
                           showMaterials(slot);
                           // The first material's button comes under the finger: a second tap would use it up.
                           CommonUI::sharedCommonUI()->showPendingWithoutEvent(0.3f);
                       }};
    list->putButton(row, "封 灵", choose, {85, 72})->setDisable(!isOpen);
    list->putButton(row, "拆卸封灵", {this, [this, slot] { onReleaseClick(slot); }}, {85, 28})->setDisable(!seal);
}

void ShenQiSealSoulPage::showMaterials(int slot) {
    // The artefact may be gone by the time a row's button is tapped; showSlots then leaves an
    // empty area.
    if (!artefact()) return showSlots({});
    slot_ = slot;
    switchTitleDisplay(slot);
    area_->removeAllChildren();
    putControl(this, area_, ui().createCommonButton("返 回", {this, [this] { showSlots({}); }}), {50, 4});
    RowList* list = addList(/*bottom*/ 26, /*heightShare*/ 0.7f);
    const std::vector<Bag::Cell> stacks = ArtefactRules::sealMaterials();
    // The rows index a copy of the stacks taken now, so a change in the bag cannot shift which
    // material a row stands for.
    list->setRows(int(stacks.size()), [=, this](Node* row, int index) { drawMaterial(list, row, stacks[index]); });
}

void ShenQiSealSoulPage::drawMaterial(RowList* list, Node* row, const Bag::Cell& material) {
    // Relies on each item from sealMaterials having an entry in this table.
    const ShenQiEm& em = *tables().getShenQiEmConfig()->getInfoByID(material.itemId);
    const auto effect = [](int type, int size) { return SealRules::attributeName(type) + SealRules::sizeWord(size); };
    beginRow(row, material.itemId, material.count);
    putLines(row,
             {effect(em.extra_type1, em.extra_value1), effect(em.extra_type2, em.extra_value2),
              effect(em.extra_type3, em.extra_value3)},
             10);
    list->putButton(row, "开始封灵", {this, [this, material] { onSealClick(material); }}, {85, 50});
}

// --- Handlers

void ShenQiSealSoulPage::onSealClick(const Bag::Cell& material) {
    if (!artefact()) return;
    // Piece, slot and material are fixed before the question is asked, so a yes sends what the
    // player was asked about. slot_ is set here, because material rows exist only after
    // showMaterials.
    const auto send = [piece = selected(), slot = *slot_, material] {
        shenqi::requestSeal(piece, slot, material.itemId, material.bound);
    };
    if (!sealIn(artefact(), *slot_)) return send();
    ask({.title = "提示",
         .text = "当前位置已经封灵过，你需要要覆盖原效果么？",
         .yes = send,
         .yesText = "确定",
         .noText = "取消"});
}

void ShenQiSealSoulPage::onReleaseClick(int slot) {
    closeQuestion();
    // Nothing opens if the slot has lost its seal since the row was drawn.
    if (const mosaic_info_type* seal = sealIn(artefact(), slot))
        question_ =
            ShenQiSealSoulTipsPage::create(static_cast<Dialog*>(getParent()), selected(), slot, int(seal->mosaicId));
}

void ShenQiSealSoulPage::onResetClick(int slot) {
    // Unlike the release question, this dialog is not kept in question_, so closeQuestion does not
    // touch it.
    if (const mosaic_info_type* seal = sealIn(artefact(), slot))
        ShenQiResetDlg::create(getParent(), selected(), slot, int(seal->mosaicId));
}

void ShenQiSealSoulPage::closeQuestion() {
    // The pointer is weak: a question that has closed itself and is gone reads as null.
    if (question_) question_->close();
}

void ShenQiSealSoulPage::onResult(const std::string& type, int result) {
    const bool isRelease = type == "disassemble_result";
    if (isRelease)
        noticeResult(result, {"拆卸成功！"});
    else if (type == "em_result" || type == "reset_result")
        noticeResult(result, {"神器镶嵌成功！", "神器镶嵌失败", "玩家等级不足", "材料是付费道具想升级请付费"});
    else
        return;
    // After a failure the notice is all that changes; the view and an open question stay.
    if (result != 0) return;
    // The slot may hold another seal now than the one that the question names.
    closeQuestion();
    // A release leads back to the slots, a sealing or reset to the materials of the slot chosen
    // last, if there is one.
    isRelease || !slot_ ? showSlots(slot_) : showMaterials(*slot_);
}

void ShenQiSealSoulPage::onExit() {
    // The question is a child of the dialog, not of this page, and would otherwise outlive it.
    closeQuestion();
    ShenQiBasePage::onExit();
}
