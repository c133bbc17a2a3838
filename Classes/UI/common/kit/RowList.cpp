#include "UI/common/kit/RowList.h"

#include <algorithm>

#include "UI/common/base/TouchHost.h"
#include "UI/common/widgets/CustomScrollBar.h"
#include "UI/common/widgets/SpriteButton.h"

// With some air.
constexpr float barWidth = 16;

RowList::RowList(const RowListLook& look) : ScrollView(look.size, nullptr), look_(look) {
    look_.columns = std::max(1, look.columns);
    int across = look.strip ? 1 : look_.columns;
    float room = look.size.width - look.gap * float(across - 1) - (look.bar ? barWidth : 0);
    if (look.cell.width <= 0) look_.cell.width = room / float(across);
    if (look.cell.height <= 0) look_.cell.height = look.size.height;
    setDirection(look.strip ? Direction::Horizontal : Direction::Vertical);
    if (!look.bar) return;
    bar_ = CustomScrollBar::create("common/scroll_bar.png", this);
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

void RowList::setRows(int count, const std::function<void(Node* row, int index)>& build) {
    // What is scrolled away at the top or left.
    Point offset = getContentOffset();
    float hidden = look_.strip ? -offset.x : offset.y - getMinOffset().y;
    if (rows_.empty()) hidden = 0;

    getContainer()->removeAllChildren();
    rows_.clear();
    for (int i = 0; i < count; ++i) {
        Node* row = Node::create();
        row->setContentSize(look_.cell);
        getContainer()->addChild(row);
        rows_.push_back(row);
        build(row, i);
    }
    setContentSize(layOut());
    Point least = getMinOffset();
    if (look_.strip)
        setContentOffset({-std::clamp(hidden, 0.0f, std::max(0.0f, -least.x)), 0});
    else
        setContentOffset({0, least.y + std::clamp(hidden, 0.0f, std::max(0.0f, -least.y))});

    if (bar_) bar_->setPosition(look_.size.width - bar_->getContentSize().width, 0);
    if (selected_ >= count) selected_ = -1;
    for (int i = 0; i < count; ++i) mark(i);
}

// Lines from the top, each as high as its highest cell. A strip is one line as wide as its cells.
Size RowList::layOut() {
    int columns = look_.strip ? int(rows_.size()) : look_.columns;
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
    for (Node* row : rows_) row->setPositionY(row->getPositionY() + all.height);
    return all;
}

Node* RowList::getRow(int index) const {
    return index >= 0 && index < getRowCount() ? rows_[size_t(index)] : nullptr;
}

void RowList::addButton(SpriteButton* button) {
    addBtnToTouchList(button);
}

void RowList::mark(int index) {
    if (onMark && getRow(index)) onMark(getRow(index), index == selected_);
}

void RowList::select(int index) {
    int before = selected_;
    selected_ = getRow(index) ? index : -1;
    if (selected_ == before) return;
    mark(before);
    mark(selected_);
}

void RowList::showTop() {
    setContentOffset(look_.strip ? Point() : Point(0, getMinOffset().y));
}

void RowList::showRow(int index) {
    Node* row = getRow(index);
    if (!row) return;
    Rect box = row->getBoundingBox();
    Point offset = getContentOffset();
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
    if (hasClaimers()) return true;
    for (Node* row : rows_)
        if (row->hit(touch.current)) touched_ = row;
    return true;
}

void RowList::onTouchMoved(Touch& touch) {
    if (touch.current.distance(touch.start) > look_.tapLimit) touched_ = nullptr;
    ScrollView::onTouchMoved(touch);
}

void RowList::onTouchEnded(Touch& touch) {
    ScrollView::onTouchEnded(touch);
    // The rows may have been built anew meanwhile.
    auto found = std::find(rows_.begin(), rows_.end(), touched_.get());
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
