#pragma once
#include <functional>
#include <memory>
#include <vector>

#include "UI/common/kit/ScreenKit.h"
#include "base/Handler.h"
#include "input/ScrollView.h"

class CustomScrollBar;

// Sizes in points.
struct RowListLook {
    Size size;  // of the view
    // Of a row or cell. A width of 0 is the list's, shared out among the columns.
    Size cell;
    int columns = 1;
    // One row that scrolls sideways.
    bool strip = false;
    float gap = 0;
    // A finger that moves further taps nothing.
    float tapMaySlide = 10;
    bool bar = false;
    // Opens on its last row.
    bool fromBottom = false;
    // The builder gives each row its size, which moves the ones after it. Such a list is built whole, at once.
    bool ownSizes = false;
};

// Rows, a grid or a strip in a scroll view, from the top or left also when short. Rows out of sight are dead, and
// scrolling cancels presses inside them.
// A row is built when it first comes into sight, so the builder is kept: it captures by value, never a local by
// reference, and indexes a list of its own or of its screen, since the model's may have shrunk by then.
//   list_ = RowList::create(this, {.size = {600, 360}, .cell = {0, 54}});
//   list_->onTap = {this, &MailPage::openMail};
//   list_->setRows(mails.size(), [this, mails](Node* row, int index) {
//       putText(row, mails[index].title, {5, 50}, {.align = Align::Left});
//       list_->putButton(row, "删 除", [id = mails[index].id] { mail::requestDelete(id); }, {85, 50});
//   });
class RowList : public ScrollView {
public:
    // Joins the screen and its touch list; the caller places it.
    static RowList* create(TouchHost* screen, const RowListLook& look);

    using Builder = std::function<void(Node* row, int index)>;
    // Drops all rows and keeps the place, as far as the new content reaches.
    void setRows(int count, Builder build);
    int getRowCount() const { return int(rows_.size()); }
    // Built now, if it has not been. Null for a row that does not exist.
    Node* getRow(int index);

    // Controls inside a row, as those of ScreenKit.h.
    template <class T>
    T* putControl(Node* row, T* control, Point place, int z = 1) {
        addBtnToTouchList(control);
        return put(row, control, place, z);
    }
    TextButton* putButton(Node* row, const std::string& text, Press press, Point place, int width = 60);
    // One that the builder has placed itself.
    void addButton(SpriteButton* button);

    // Selecting -1 selects nothing. A tap selects before it is reported.
    void select(int index);
    void showTop();
    void showRow(int index);
    // How many points lie beyond the top or left edge: a place that can be handed from one list to its successor.
    float getScrolledAway() const;
    void scrollAway(float length);

    Handler<int> onTap;
    // Draws a row as selected or not, also when it has just been built.
    std::function<void(Node* row, bool selected)> onMark;

    bool onTouchBegan(Touch& touch) override;
    void onTouchMoved(Touch& touch) override;
    void onTouchEnded(Touch& touch) override;
    void onTouchCancelled(Touch& touch) override;

private:
    class Content;
    explicit RowList(const RowListLook& look);
    // Both return the size of the content.
    Size measureCells() const;
    Size layOutOwnSizes();
    int getColumns() const;
    Rect getRowBox(int index) const;
    void buildRowsInSight();
    void mark(int index);
    bool exists(int index) const { return index >= 0 && index < getRowCount(); }

    RowListLook look_;
    // Shared, since a builder may set new rows while it runs.
    std::shared_ptr<Builder> build_;
    std::vector<Node*> rows_;  // null until built
    CustomScrollBar* bar_ = nullptr;
    WeakPtr<Node> touched_;
    int selected_ = -1;
};
