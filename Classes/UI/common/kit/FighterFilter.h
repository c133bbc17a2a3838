#pragma once
#include <utility>
#include <vector>

#include "UI/common/base/TouchHost.h"
#include "base/Handler.h"

class Label;
class RowList;
class SpriteButton;

// The frame of a page that lists pieces, and at its top the drop-down that says whose: everybody's (0) or one
// fighter's. The page needs its size before. The open list keeps its touches from the page, but not from a dialog
// above.
//   filter_ = FighterFilter::create(this, fighterId, {this, &ListPage::chooseFighter});
//   void ListPage::choosePiece(int id) { if (filter_->swallowsTap()) return; … }
class FighterFilter : public TouchHost {
public:
    // A choice closes the list and shows in the title before it is reported.
    static FighterFilter* create(TouchHost* page, int fighterId, Handler<int> choose);

    void setFighter(int fighterId);
    // True for the first tap on a piece after one on the title: the player was about to choose a fighter.
    bool swallowsTap() { return std::exchange(titleTapped_, false); }

    // For the tutorial. Null for a fighter who is not the player's.
    SpriteButton* getTitle() const { return title_; }
    Node* getRow(int fighterId);

    bool onTouchBegan(Touch& touch) override;

private:
    void addTitle();
    void addList();
    int rowOf(int fighterId) const;
    void toggle();
    void setOpen(bool open);

    Handler<int> choose_;
    std::vector<int> fighters_;  // by row
    SpriteButton* title_ = nullptr;
    Label* name_ = nullptr;
    Node* box_ = nullptr;
    RowList* list_ = nullptr;
    bool titleTapped_ = false;
};
