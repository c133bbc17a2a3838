/*
 * Gives a page its fixed size and place in the dialog and offers two helpers that draw on it, a
 * line of text and a bar with its numbers.
 */
#include "UI/common/kit/PartyPage.h"

#include "UI/common/widgets/ProgressBars.h"

PartyPage::PartyPage(Dialog* dialog) : Page(dialog) {
    setContentSize(ui().getSize(400, 288));
    ui().setLayerPosition(this, 58, 45.5f);
}

Label* PartyPage::putLine(const std::string& text, Point place, float size, Colour colour, float width) {
    return putText(this, text, place, {.size = size, .colour = colour, .width = width, .align = Align::Left});
}

void PartyPage::putBar(std::int64_t part, std::int64_t whole, Point place, const PartyBarLook& look) {
    // The filling runs between the two edges: with edge 0.0125 from 0.0125 to 0.9875 of the width.
    auto* bar = SimpleProgressBar2::create(look.frame, /*track*/ "", "fighter/exp_content.png", /*unused*/ true,
                                           look.edge, 1 - look.edge, /*y*/ 0.5f);
    // Stretches the bar alone; the numbers are a separate child of the page.
    put(this, bar, place)->setScaleX(look.stretch);
    bar->setProgress(barShare(double(part), double(whole)));
    putText(this, std::to_string(part) + "/" + std::to_string(whole), place, {.size = 10, .outline = true});
}
