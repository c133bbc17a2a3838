#pragma once
#include "UI/common/base/Page.h"

class SpriteButton;
struct BookSlot;

// The merchant's shelf as the model has it now, and below it the purse and the refresh.
class BookCenterPage : public Page {
public:
    static BookCenterPage* create(Dialog* dialog);
    void init() override;

private:
    using Page::Page;
    // Returns the buy button.
    SpriteButton* addBook(int place, const BookSlot& book);
    void addBottomRow();
};
