/*
 * Lists formations in two columns, the owned ones as buttons and the locked ones as grey pictures.
 * refreshForm() rebuilds the rows from the model and the selection; a tap on an unselected icon
 * runs it again and then tells the delegate. The selected formation and the one in use are marked
 * apart, as they can differ.
 */
#include "UI/form/FormListPage.h"

#include <set>

#include "UI/common/kit/RowList.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/FormConfig.h"
#include "logic/DataManager.h"
#include "logic/records/Form.h"
#include "logic/rules/FormRules.h"

namespace {
constexpr int rows = 6, slotsInSight = 2 * rows;

std::string iconOf(int formation) {
    return format("form/icon/%d.jpg", FormRules::typeOf(formation));
}

// The slots in sight fill column by column, those below them line by line.
size_t slotAt(int index) {
    // Index 3 is the right cell of the second line: 1 * 6 + 1 gives entry 7. From index 12 on the
    // number stays.
    return size_t(index < slotsInSight ? index % 2 * rows + index / 2 : index);
}

void addLocked(Node* slot, int id) {
    Sprite* icon = putPicture(slot, iconOf(id), {50, 50});
    icon->setScale(47.f / 38);
    icon->setColour({95, 95, 95});
    Sprite* frame = putPicture(icon, "form/item.png", {50, 50}, 1);
    frame->setScale(icon->getContentSize().width / frame->getContentSize().width + 0.05f);
    putPicture(icon, "form/lock.png", {50, 50});
    putText(icon, format("Lv%d开启", tables().getFormConfig()->getFormInfo(id).level), {50, 10}, {.size = 6});
}
}  // namespace

FormListPage* FormListPage::create(Dialog* dialog, FormListPageDelegate* delegate, std::uint16_t selectedId) {
    auto* page = autoreleased(new FormListPage(dialog, delegate));
    page->init();
    // Needs the RowList that init() makes.
    page->refreshForm(selectedId);
    return page;
}

void FormListPage::init() {
    const Size size = ui().getSize(102, 308);
    setContentSize(size);
    ui().setLayerPosition(this, 12.3f, 50);
    list_ = RowList::create(this, {.size = size, .cell = {0, size.height / rows}, .columns = 2});
}

void FormListPage::refreshForm(std::uint16_t selectedId) {
    const auto& list = model().getForm().list;
    // With nothing owned a 0 stays 0. front() is the first in the model's order, which need not be
    // the lowest id.
    selectedId_ = selectedId || list.empty() ? selectedId : list.front();

    const std::set<int> owned(list.begin(), list.end());
    std::vector<int> ids(owned.begin(), owned.end());
    // Ids end in the level, 1 or 2. A formation that he lacks shows as its first.
    for (const auto& [id, info] : tables().getFormConfig()->getForms())
        if (ids.size() < slotsInSight && !owned.count(id) && !owned.count(id + 1) && id % 100 != 2) ids.push_back(id);

    // At least twelve cells are made. With 8 entries, index 5 maps to entry 8 and stays blank.
    list_->setRows(std::max(slotsInSight, int(ids.size())), [this, ids, owned](Node* slot, int index) {
        if (slotAt(index) >= ids.size()) return;
        const int id = ids[slotAt(index)];
        owned.count(id) ? addOwned(slot, std::uint16_t(id)) : addLocked(slot, id);
    });
}

void FormListPage::addOwned(Node* slot, std::uint16_t id) {
    auto* icon = SpriteButton::buttonWithSingleFile({this, [this, id] { onBtnFormClick(id); }}, iconOf(id));
    list_->putControl(slot, icon, {50, 50}, 0)->setScale(1.125f);
    putPicture(slot, "form/item.png", {50, 50});
    if (id == selectedId_) putPicture(slot, "fighter/icon_s.png", {50, 50}, 1);
    if (id != model().getForm().id) return;
    Sprite* inUse = putPicture(slot, "form/using.png", {50, 50}, 4);
    inUse->setPosition(inUse->getPosition() + Point(1, 1) * ui().getSize(6));
}

void FormListPage::onBtnFormClick(std::uint16_t id) {
    if (id == selectedId_) return;
    refreshForm(id);
    if (delegate_) delegate_->onFormListPageFormChanged(id);
}
