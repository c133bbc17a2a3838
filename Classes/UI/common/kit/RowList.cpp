/*
 * Lays out rows, a grid or a strip inside a scroll view and builds rows as they come into sight.
 * setRows drops the old rows, sizes the content and restores the scroll place; each move of the
 * content then calls buildRowsInSight, which creates what is missing through getRow. Lists with
 * ownSizes are built whole instead, because their layout needs the size of each row. A touch
 * remembers the row under it and becomes a tap if it ends there without sliding too far.
 */
#include "UI/common/kit/RowList.h"

#include <algorithm>
#include <cmath>

#include "UI/common/widgets/CustomScrollBar.h"

// With some air.
constexpr float barWidth = 16;

// Tells the list of every move. The view's one delegate belongs to the bar or to the screen.
class RowList::Content : public Layer {
public:
    void setPosition(Point position) override {
        Layer::setPosition(position);
        // The content may be moved before it has a parent.
        if (auto* list = static_cast<RowList*>(getParent())) list->buildRowsInSight();
    }
};

RowList::RowList(const RowListLook& look) : ScrollView(look.size, autoreleased(new Content)), look_(look) {
    setContentSize(look.size);
    // At least 1, since later code divides by it.
    look_.columns = std::max(1, look.columns);
    int across = look.strip ? 1 : look_.columns;
    // A view 600 wide with 3 columns, gap 4 and a bar leaves 600 - 8 - 16 = 576, so each cell gets
    // 192.
    float room = look.size.width - look.gap * float(across - 1) - (look.bar ? barWidth : 0);
    if (look.cell.width <= 0) look_.cell.width = room / float(across);
    if (look.cell.height <= 0) look_.cell.height = look.size.height;
    setDirection(look.strip ? Direction::Horizontal : Direction::Vertical);
    if (!look.bar) return;
    bar_ = CustomScrollBar::create("common/scroll_bar.png", this);
    // A child of the list itself, not of the content, so it stays in place while the rows scroll.
    Layer::addChild(bar_, 1, noTag);
    addLayerToTouchList(bar_);
}

RowList* RowList::create(TouchHost* screen, const RowListLook& look) {
    auto* list = autoreleased(new RowList(look));
    if (screen) {
        screen->addChild(list);
        screen->addToTouchList(list);
    }
    return list;
}

// --- Rows

void RowList::setRows(int count, Builder build) {
    // Read before the rows and the content size change, as it depends on both. INFINITY is cut
    // down to the far end by scrollAway.
    const float hidden = !rows_.empty() ? getScrolledAway() : look_.fromBottom ? INFINITY : 0;

    getContainer()->removeAllChildren();
    // Follows the removal at once, because rows_ holds plain pointers to the removed children. The
    // measuring below also takes its row count from here.
    rows_.assign(size_t(std::max(0, count)), nullptr);
    build_ = std::make_shared<Builder>(std::move(build));
    if (selected_ >= count) selected_ = -1;
    setContentSize(look_.ownSizes ? layOutOwnSizes() : measureCells());
    scrollAway(hidden);
    if (bar_) bar_->setPosition(look_.size.width - bar_->getContentSize().width, 0);
}

int RowList::getColumns() const {
    return look_.strip ? std::max(1, getRowCount()) : look_.columns;
}

Size RowList::measureCells() const {
    auto length = [this](int cells, float cell) {
        // There is one gap fewer than cells; the maximum keeps an empty list at 0 instead of minus
        // one gap.
        return std::max(0.0f, float(cells) * (cell + look_.gap) - look_.gap);
    };
    // The division rounds up: 10 cells in 4 columns make (10 + 3) / 4 = 3 lines.
    return {look_.strip ? length(getRowCount(), look_.cell.width) : look_.size.width,
            length((getRowCount() + getColumns() - 1) / getColumns(), look_.cell.height)};
}

Rect RowList::getRowBox(int index) const {
    // A built row may have another size than look_.cell, so its own box counts.
    if (Node* row = rows_[size_t(index)]) return row->getBoundingBox();
    // y grows upwards, so rows are counted down from the content's top. Five rows of height 54
    // with gap 6 make 294, and row 2 starts at 294 - 54 - 120 = 120.
    Point corner(
        float(index % getColumns()) * (look_.cell.width + look_.gap),
        getContentSize().height - look_.cell.height - float(index / getColumns()) * (look_.cell.height + look_.gap));
    return {corner, look_.cell};
}

// Lines from the top, each as high as its highest cell. A strip is one line as wide as its cells.
Size RowList::layOutOwnSizes() {
    // All rows are built first, since the builder sets the sizes used below.
    for (int i = 0; i < getRowCount(); ++i) getRow(i);
    const int columns = getColumns();
    Size all;
    for (size_t first = 0; first < rows_.size(); first += size_t(columns)) {
        size_t end = std::min(rows_.size(), first + size_t(columns));
        float x = 0, height = 0;
        for (size_t i = first; i < end; ++i) height = std::max(height, rows_[i]->getContentSize().height);
        all.height += height + (first ? look_.gap : 0);
        for (size_t i = first; i < end; ++i) {
            // From the top for now.
            rows_[i]->setPosition(x, -all.height + height - rows_[i]->getContentSize().height);
            x += rows_[i]->getContentSize().width + look_.gap;
        }
        all.width = std::max(all.width, x - look_.gap);
    }
    if (!look_.strip) all.width = look_.size.width;
    // The full height is known only now. Single rows of 30 and 50 with gap 10 were put at -30 and
    // -90, and adding 90 brings them to 60 and 0.
    for (Node* row : rows_) row->setPositionY(row->getPositionY() + all.height);
    return all;
}

void RowList::buildRowsInSight() {
    const float pitch = (look_.strip ? look_.cell.width : look_.cell.height) + look_.gap;
    // Also guards the divisions below against a pitch of 0.
    if (look_.ownSizes || pitch <= 0) return;
    const float hidden = getScrolledAway(), view = look_.strip ? getViewSize().width : getViewSize().height;
    const int perLine = look_.strip ? 1 : look_.columns;
    // Clamped before the cast, so a list pulled beyond its edge still yields a line within range.
    auto held = [this](float line) { return int(std::clamp(line, 0.0f, float(getRowCount()))); };
    // With one column, pitch 60, 130 hidden and a view of 360, rows 2 to 8 are built. A last line
    // that is not full gives indexes past the end, which getRow ignores.
    const int end = held(std::ceil((hidden + view) / pitch)) * perLine;
    for (int i = held(hidden / pitch) * perLine; i < end; ++i) getRow(i);
}

Node* RowList::getRow(int index) {
    if (!exists(index)) return nullptr;
    if (rows_[size_t(index)]) return rows_[size_t(index)];
    Node* row = Node::create();
    row->setContentSize(look_.cell);
    const Rect box = getRowBox(index);
    row->setPosition(box.x, box.y);
    // Later rows lie over earlier ones, in whatever order they come into sight.
    getContainer()->addChild(row, index);
    // Stored before the builder runs, so a builder that asks for this row gets it instead of
    // starting it again.
    rows_[size_t(index)] = row;
    if (auto build = build_; *build) (*build)(row, index);
    // Goes by index, not by the pointer, because the builder may have replaced the rows.
    mark(index);
    return row;
}

TextButton* RowList::putButton(Node* row, const std::string& text, Press press, Point place, int width) {
    return putControl(row, ui().createFlexibleTextButton(text, std::move(press), width, eButtonStyle0), place);
}

void RowList::addButton(SpriteButton* button) {
    addBtnToTouchList(button);
}

void RowList::mark(int index) {
    // Rows not yet built are passed over; getRow marks them when they are made.
    if (onMark && exists(index) && rows_[size_t(index)]) onMark(rows_[size_t(index)], index == selected_);
}

void RowList::select(int index) {
    int before = selected_;
    selected_ = exists(index) ? index : -1;
    if (selected_ == before) return;
    mark(before);
    mark(selected_);
}

// --- The place

float RowList::getScrolledAway() const {
    // The content's y offset is at its minimum when the top shows. With a view of 360 and content
    // of 600 that is -240, so an offset of -240 means 0 hidden and 0 means 240.
    return look_.strip ? -getContentOffset().x : getContentOffset().y - getMinOffset().y;
}

void RowList::scrollAway(float length) {
    const Point least = getMinOffset();
    // Content shorter than the view has a positive least offset; the upper bound is then 0, which
    // holds it at the top or left.
    length = std::clamp(length, 0.0f, std::max(0.0f, look_.strip ? -least.x : -least.y));
    setContentOffset(look_.strip ? Point(-length, 0) : Point(0, least.y + length));
}

void RowList::showTop() {
    scrollAway(0);
}

void RowList::showRow(int index) {
    if (!exists(index)) return;
    Rect box = getRowBox(index);
    Point offset = getContentOffset();
    // Shifts just far enough to bring the row in, and not at all if it is in view. For a row
    // longer than the view the outer comparison wins, which shows its left or top edge.
    if (look_.strip)
        offset.x = std::max(std::min(offset.x, getViewSize().width - box.right()), -box.x);
    else
        offset.y = std::min(std::max(offset.y, -box.y), getViewSize().height - box.top());
    setContentOffset(offset);
}

// --- Touches

bool RowList::onTouchBegan(Touch& touch) {
    touched_ = nullptr;
    if (!ScrollView::onTouchBegan(touch)) return false;
    // A finger on the bar moves the bar alone, and one on a button only presses that.
    setDragging(!bar_ || !bar_->hit(touch.current));
    // A control in a row has claimed the touch, so no row is remembered and no tap follows.
    if (hasClaimers()) return true;
    for (Node* row : rows_)
        if (row && row->hit(touch.current)) touched_ = row;
    return true;
}

void RowList::onTouchMoved(Touch& touch) {
    // Once forgotten, the row is not taken up again if the finger slides back.
    if (touch.current.distance(touch.start) > look_.tapMaySlide) touched_ = nullptr;
    ScrollView::onTouchMoved(touch);
}

void RowList::onTouchEnded(Touch& touch) {
    ScrollView::onTouchEnded(touch);
    // The rows may have been built anew meanwhile.
    auto found = touched_ ? std::find(rows_.begin(), rows_.end(), touched_.get()) : rows_.end();
    touched_ = nullptr;
    if (found == rows_.end()) return;
    int index = int(found - rows_.begin());
    select(index);
    onTap(index);
}

void RowList::onTouchCancelled(Touch& touch) {
    touched_ = nullptr;
    ScrollView::onTouchCancelled(touch);
}
