/*
 * Gives the artefact pages their common frame, their row layout and their way of handling events.
 * A selection event makes the derived page draw itself again through displaySelectItem(), and
 * other events go to its onResult(). While drawing, the derived page calls showHead() for the
 * artefact and fills area_ with its own content, with the list and row helpers where it needs
 * them.
 */
#include "UI/shenqi/ShenQiBasePage.h"

#include "UI/common/kit/PieceCells.h"
#include "UI/item/ItemInforTrumpView.h"

namespace {

// Places the lines at heights 80, 50 and 20. It stops at the end of a shorter vector and drops
// what comes after the third line.
void putThreeLines(Node* parent, const std::vector<std::string>& lines, float x, float size) {
    for (size_t line = 0; line < lines.size() && line < 3; ++line)
        putText(parent, lines[line], {x, 80 - 30 * float(line)},
                {.size = size, .colour = UIAdapter::light, .align = Align::Left});
}

}  // namespace

// Puts up the fixed parts alone. displaySelectItem() is pure virtual and can't be called from a
// constructor, so the first drawing waits for init().
ShenQiBasePage::ShenQiBasePage(Dialog* dialog) : Page(dialog) {
    registerEvent(EventType_ShenQiSelectChanged);
    setContentSize(ui().getSize(230, 276));
    area_ = put(this, Node::create(), {0, 0});
    area_->setContentSize(getContentSize());
    head_ = put(this, Node::create(), {0, 81});
    head_->setContentSize({getContentSize().width, Sprite::create("common/item_bk5.png")->getContentSize().height});
    hint_ = putText(this, "当前没有神器可供选择", {50, 90}, {.colour = palette::red});
}

void ShenQiBasePage::showHead(const std::vector<std::string>& lines) {
    head_->removeAllChildren();
    hint_->setVisible(!artefact());
    if (!artefact()) return;
    // Asks for the artefact again at the press, as it may have left the model since the head was
    // drawn.
    const Press openInfo{this, [this] {
                             if (artefact())
                                 ItemInforTrumpView::create(getParent(), selected().itemId, ItemInforTrumpView::View);
                         }};
    putControl(this, head_, ItemCell::create(artefact()->eqId, {.animated = true, .press = openInfo}), {17, 50});
    putThreeLines(head_, lines, 30.3f, 12);
}

// The list lies inside the frame with a margin of 5 units on each side. On this page of 230 by
// 276, a share of 0.75 gives a frame 207 high and a list of 220 by 197.
RowList* ShenQiBasePage::addList(float bottom, float heightShare) {
    const Rect frame(0, ui().getSize(bottom), getContentSize().width, getContentSize().height * heightShare);
    const float margin = ui().getSize(5);
    ui().drawFrameInRect(area_, frame);
    RowList* list = RowList::create(
        nullptr, {.size = {frame.width - 2 * margin, frame.height - 2 * margin}, .cell = {0, ui().getSize(60)}});
    putControl(this, area_, list, {})->setPosition(margin, frame.y + margin);
    return list;
}

ItemCell* ShenQiBasePage::beginRow(Node* row, int itemId, int count) {
    putPicture(row, "common/lines/line1.png", {50, 0});
    ItemCell* cell = put(row, ItemCell::create(itemId, {.animated = true}), {13, 50});
    cell->setDisable(true);
    if (count > 0) addAmount(cell, std::to_string(count));
    return cell;
}

void ShenQiBasePage::putTwoLines(Node* row, const std::string& first, const std::string& second) {
    putText(row, first, {textX, 70}, {.align = Align::Left});
    putText(row, second, {textX, 30}, {.align = Align::Left});
}

void ShenQiBasePage::putLines(Node* row, const std::vector<std::string>& lines, float size) {
    putThreeLines(row, lines, textX, size);
}

// Whatever is not "select_item" ends up in onResult(), "select_fighter" too, so a derived page has
// to check the type before it reads the result.
void ShenQiBasePage::onEventFired(EventType, IPair* payload) {
    const std::string type = payload->getString("type");
    if (type == "select_item")
        displaySelectItem();
    else
        onResult(type, payload->getInt("result"));
}
