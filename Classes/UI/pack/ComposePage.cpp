/*
 * Lays out what the compose pages have in common and passes the taps on to the dialog. A derived
 * page calls addTypes, addResults and addBottom while it is built, and each draws from choice_.
 * That is a constant copy, so a tap changes nothing here: the dialog stores the new value and
 * replaces the page. The list exists from addResults on, so its place can be read or set only
 * after that.
 */
#include "UI/pack/ComposePage.h"

#include <algorithm>

#include "UI/common/kit/RowList.h"
#include "UI/pack/ComposeDlg.h"
#include "UI/pack/FramedItem.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"

// A value that is not among the entries gives an empty text, and so a button without a label.
static std::string textOf(const DropDownBox::Entries& entries, int value) {
    const auto entry = std::ranges::find(entries, value, &DropDownBox::Entry::value);
    return entry == entries.end() ? "" : entry->text;
}

ComposePage::ComposePage(ComposeDlg* dialog, const ComposeChoice& choice)
    : Page(dialog), dialog_(dialog), choice_(choice) {
    setContentSize(ui().getSize(480, 290));
    ui().setLayerPosition(this, 50, 46);
    ui().drawFrameInRect(this, ui().getSize(10, 8, 220, 274));
}

void ComposePage::addTypes(const DropDownBox::Entries& types, Colour titleColour, bool canChoose) {
    // The entries are captured by value, because the box is made at the tap, long after the
    // caller's list is gone. The choice goes straight to the dialog, which outlives this page.
    const Press open(this, [this, types] {
        const DropDownBox::Look look{
            .picture = "compose/select_box.png", .place = {25, 86}, .row = {150, 29.42f}, .mostInSight = 7};
        DropDownBox::create(this, look, types, choice_.type, {dialog_, &ComposeDlg::chooseType});
    });
    SpriteButton* button = putPictureButton(this, "compose/select_button.png", open, {25, 92});
    button->setScale(1.2f);
    button->setDisable(!canChoose);
    // The text is a child of the button and grows with it: 15 / 1.2 is 12.5, which the scale of
    // 1.2 brings back to 15.
    putText(button, textOf(types, choice_.type), {0, 0}, {.size = 15 / 1.2f, .colour = titleColour});
}

void ComposePage::addResults(const std::vector<Row>& rows) {
    list_ = RowList::create(this, {.size = ui().getSize(200, 236), .cell = ui().getSize(200, 64)});
    list_->setPosition(ui().getSize(20), ui().getSize(16));
    // The list reports an index, which the copied rows turn back into an item id. Both callbacks
    // hold copies, as they run after the caller's rows are gone.
    list_->onTap = {this, [this, rows](int index) { dialog_->chooseResult(rows[index].itemId); }};
    list_->setRows(int(rows.size()), [rows, chosen = choice_.result](Node* line, int index) {
        const Row& row = rows[index];
        // The chosen item's row gets another frame. The choice is fixed for the life of the page,
        // so the highlight needs no later update.
        Layer* frame = ui().createFrameLayer(180, 56, row.itemId == chosen ? 4 : 1);
        line->addChild(frame);
        ui().setLayerPosition(frame, 50, 50);
        Node* item = put(frame, framedItem(row.pictureOf), {15, 50}, 2);
        // 0 is a number worth showing; -1 stands for none.
        if (row.number >= 0)
            putText(item, std::to_string(row.number), {90, 20}, {.align = Align::Right, .outline = true});
        putText(frame, tables().getItemConfig()->getItemInfo(row.itemId).name, {64.5f, 52}, {.size = 14, .width = 116});
    });
}

void ComposePage::addBottom(const DropDownBox::Entries& bindings) {
    // The button stands low on the page, so its box opens upwards.
    const Press open(this, [this, bindings] {
        const DropDownBox::Look look{.picture = "compose/select_box2.png",
                                     .place = {75, 34.5f},
                                     .row = {150, 30},
                                     .mostInSight = 4,
                                     .upwards = true};
        DropDownBox::create(this, look, bindings, choice_.binding, {dialog_, &ComposeDlg::chooseBinding});
    });
    SpriteButton* button = putPictureButton(this, "compose/select_button.png", open, {75, 30});
    putText(button, textOf(bindings, choice_.binding), {0, 0}, {.size = 14, .colour = Colour::yellow});

    putText(this, "数量:", {58.1f, 20.1f}, {.size = 16});
    // The handlers are virtual, so a pointer to the base's method still reaches the derived page's
    // version, as with the gem page's onBtnCut.
    putPictureButton(this, "common/cut.png", {this, &ComposePage::onBtnCut}, {65, 20.1f});
    putText(putPicture(this, "common/num_input.png", {72.5f, 20.1f}), std::to_string(choice_.count), {50, 50},
            {.size = 14});
    putPictureButton(this, "common/add.png", {this, &ComposePage::onBtnAdd}, {80, 20.1f});
    putPictureButton(this, "common/max.png", {this, &ComposePage::onBtnMax}, {86.3f, 20.1f});
    putButton(this, "合 成", {this, &ComposePage::onBtnComfirm}, {75, 6.8f});
}

// The dialog carries this over from the old page to the new one when a result is chosen.
float ComposePage::getListPlace() const {
    return list_->getScrolledAway();
}

void ComposePage::setListPlace(float place) {
    list_->scrollAway(place);
}

void ComposePage::onBtnCut() {
    // Stops at 0, not at 1, so a page may be built with a count of 0.
    dialog_->chooseCount(std::max(choice_.count - 1, 0));
}
