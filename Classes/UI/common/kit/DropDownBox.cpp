/*
 * Builds a dialog just large enough for its rows, up to a limit, and places it against its button.
 * The rows come from a RowList, whose builder marks the current entry. A tap closes the box and
 * then reports the entry's value, not its row.
 */
#include "UI/common/kit/DropDownBox.h"

#include <algorithm>

#include "UI/common/kit/DrawnPieces.h"
#include "UI/common/kit/RowList.h"

DropDownBox* DropDownBox::create(TouchHost* page, const Look& look, const Entries& entries, int current,
                                 Handler<int> choose) {
    constexpr float edge = 6;  // points
    const Size row = ui().getSize(look.row.width, look.row.height);
    // Three entries with a limit of five give a view three rows high; eight give five and scroll.
    const Size view{row.width, row.height * float(std::min(int(entries.size()), look.mostInSight))};
    const Size size{view.width, view.height + 2 * edge};
    auto* box = autoreleased(new DropDownBox(page));
    box->closeByTouchOut = true;
    box->setContentSize(size);
    ui().setLayerPosition(box, look.place.x, look.place.y);
    // The place is an edge's middle, but the box was just centred on it. Half its height moves it
    // off: 50 points up or down for a box 100 high.
    box->setPositionY(box->getPositionY() + (look.upwards ? size.height : -size.height) / 2);
    fitInto(putPicture(box, look.picture, {50, 50}), size, Fit::Both);

    RowList* list = RowList::create(box, {.size = view, .cell = row});
    list->setPosition(0, edge);
    // The entries are captured by copy, since the rows and taps may need them after create has
    // returned.
    list->setRows(int(entries.size()), [entries, current, textSize = look.textSize](Node* line, int index) {
        if (entries[index].value == current)
            fitInto(putPicture(line, "upgrade/select_highlight.png", {50, 50}), line->getContentSize() * 0.92f,
                    Fit::Both);
        putText(line, entries[index].text, {50, 50}, {.size = textSize});
    });
    list->showRow(int(std::ranges::find(entries, current, &Entry::value) - entries.begin()));
    list->onTap = {box, [box, entries, choose](int index) {
                       box->close();
                       choose(entries[index].value);
                   }};
    return box;
}
