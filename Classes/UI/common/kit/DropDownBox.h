#pragma once
#include <string>
#include <vector>

#include "UI/common/base/Dialog.h"
#include "base/Handler.h"

// The open list of a choice, over its page. A touch beside it closes it.
class DropDownBox : public Dialog {
public:
    struct Entry {
        int value;
        std::string text;
    };
    using Entries = std::vector<Entry>;
    struct Look {
        std::string picture;
        Point place;      // the middle of the edge next to its button, in percents of the page
        Size row;         // in design units
        int mostInSight;  // further rows scroll
        float textSize = 14;
        bool upwards = false;  // it stands above its button
    };

    static DropDownBox* create(TouchHost* page, const Look& look, const Entries& entries, int current,
                               Handler<int> choose);

private:
    explicit DropDownBox(TouchHost* page)
        : Dialog(page, Level{.z = 99, .priority = page->getPriority() - 1}, /*sound*/ false) {}
};
