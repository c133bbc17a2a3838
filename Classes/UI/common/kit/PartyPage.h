#pragma once
#include "UI/common/base/Page.h"
#include "UI/common/kit/ScreenKit.h"

struct PartyBarLook {
    const char* frame = "fighter/exp_frame.png";
    float stretch = 1;
    // The empty part of the frame, at either end.
    float edge = 0.0125f;
};

// What a dialog shows of one fighter, beside the list of the party.
class PartyPage : public Page {
protected:
    explicit PartyPage(Dialog* dialog);

    // It begins at the place; with a width, it lies in a box around the place.
    Label* putLine(const std::string& text, Point place, float size = 12, Colour colour = UIAdapter::light,
                   float width = 0);

    // "part/whole" on a bar.
    void putBar(std::int64_t part, std::int64_t whole, Point place, const PartyBarLook& look = {});
};
