#pragma once
#include <functional>

#include "base/Handler.h"
#include "input/ScrollView.h"

class CustomScrollBar;
class SpriteButton;
class TouchHost;

// Sizes in points.
struct RowListLook {
    Size size;  // of the view
    // Of a row or cell. A width of 0 shares out the view's.
    Size cell;
    int columns = 1;
    // One row that scrolls sideways.
    bool strip = false;
    float gap = 0;
    // A finger that moves further taps nothing.
    float tapLimit = 10;
    bool bar = false;
};

// Rows, a grid or a strip in a scroll view, from the top or left also when short. Rows out of sight are dead, and
// scrolling cancels presses inside them.
//   list_ = RowList::create(this, {.size = {600, 360}, .cell = {0, 54}});
//   list_->onTap = {this, &MailPage::openMail};
//   list_->setRows(mails.size(), [&](Node* row, int index) { … });
class RowList : public ScrollView {
public:
    // Joins the screen and its touch list; the caller places it.
    static RowList* create(TouchHost* screen, const RowListLook& look);

    // Builds all rows anew and keeps the place, as far as the new content reaches. A row that gives itself another size
    // moves the ones after it.
    void setRows(int count, const std::function<void(Node* row, int index)>& build);
    int getRowCount() const { return int(rows_.size()); }
    // Null for a row that does not exist.
    Node* getRow(int index) const;
    // A button inside a row.
    void addButton(SpriteButton* button);

    // Selecting -1 selects nothing. A tap selects before it is reported.
    void select(int index);
    int getSelected() const { return selected_; }
    void showTop();
    void showRow(int index);

    Handler<int> onTap;
    // Draws a row as selected or not.
    std::function<void(Node* row, bool selected)> onMark;

    bool onTouchBegan(Touch& touch) override;
    void onTouchMoved(Touch& touch) override;
    void onTouchEnded(Touch& touch) override;
    void onTouchCancelled(Touch& touch) override;

private:
    explicit RowList(const RowListLook& look);
    // Returns the size of the content.
    Size layOut();
    void mark(int index);

    RowListLook look_;
    std::vector<Node*> rows_;
    CustomScrollBar* bar_ = nullptr;
    WeakPtr<Node> touched_;
    int selected_ = -1;
};
