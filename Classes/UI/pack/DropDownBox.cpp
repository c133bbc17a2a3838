/*
 * Builds a box with a picture and, on it, a list of entries in which the current one is
 * highlighted and scrolled to. A tap on a row closes the box and reports the entry's value, not
 * its index; a touch outside closes it without a choice.
 */
#include "UI/pack/DropDownBox.h"

#include <algorithm>

#include "UI/common/kit/RowList.h"

DropDownBox* DropDownBox::create(TouchHost* page, const Look& look, const Entries& entries, int current,
                                 Handler<int> choose) {
    constexpr float edge = 6;  // points
    auto* box = autoreleased(new DropDownBox(page));
    Sprite* picture = Sprite::create(look.picture);
    const Size size = picture->getContentSize();
    box->closeByTouchOut = true;
    box->setContentSize(size);
    ui().setLayerPosition(box, look.place.x, look.place.y);
    put(box, picture, {50, 50});

    const float row = ui().getSize(look.rowHeight);
    // The list is as high as its rows but stays within the picture's edges: in a picture of 200
    // points, 3 rows of 30 take 90, and 10 rows get 188 and scroll.
    const float height = std::min(size.height - 2 * edge, row * float(entries.size()));
    RowList* list = RowList::create(box, {.size = {size.width, height}, .cell = {size.width, row}});
    list->setPosition(0, look.upwards ? edge : size.height - edge - height);
    list->setRows(int(entries.size()), [entries, current](Node* line, int index) {
        if (entries[index].value == current)
            putPicture(line, "upgrade/select_highlight.png", {50, 50})->setScaleX(0.9f);
        putText(line, entries[index].text, {50, 50}, {.size = 14});
    });
    list->showRow(int(std::ranges::find(entries, current, &Entry::value) - entries.begin()));
    list->onTap = {box, [box, entries, choose](int index) {
                       // The box closes first, because the handler may replace the page on which
                       // it stands.
                       box->close();
                       choose(entries[index].value);
                   }};
    return box;
}
