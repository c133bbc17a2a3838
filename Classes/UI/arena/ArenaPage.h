#pragma once
#include <cstdint>
#include <string>

#include "UI/common/base/Page.h"
#include "UI/common/base/Palette.h"

class ArenaDlg;
class Countdown;
class Label;

// A page of the arena: as large as the window, with a title and the way home.
class ArenaPage : public Page {
protected:
    static constexpr Colour green = palette::green;

    ArenaPage(ArenaDlg* dialog, const std::string& titlePicture);

    // Counts one of the model's cool-downs down, in the label and in the model, where the next page goes on with it.
    void countDown(std::uint16_t& seconds, Label* label);
    // The frame begins at the place. `reach` is the part of its width that a full bar takes. The bar does not grow with
    // the window, so in a wide one the count moves back onto it.
    void putBarUnder(Label* count, Point place, float share, float reach = 1);
    // After a challenge: the dialog starts over if no battle comes.
    void awaitBattle();

private:
    Countdown* countdown_ = nullptr;
    int shownSeconds_ = 0;
};
