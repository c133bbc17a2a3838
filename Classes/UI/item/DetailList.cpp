/*
 * Builds the scrolling list of an information window from DetailLines. fill() stacks wrapped
 * labels downwards from a common node, adds up their heights, and only then sizes the content and
 * scrolls it to its start. Lengths come in design units and pass through getSize() before use.
 */
#include "UI/item/DetailList.h"

#include <algorithm>

#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/CustomScrollBar.h"

namespace {
constexpr float width = 240, textRight = 230, barX = 234;
// Keeps the last line clear of the frame.
constexpr float bottomMargin = 6;
}  // namespace

DetailList* DetailList::create(Node* panel, const DetailLines& lines, const DetailListLook& look) {
    auto* list = autoreleased(new DetailList(ui().getSize(width, look.height), Layer::create()));
    list->setDirection(Direction::Vertical);
    list->setPosition(0, ui().getSize(look.bottom));
    list->fill(lines, look);
    panel->addChild(list);

    auto* bar = CustomScrollBar::create("common/scroll_bar.png", list);
    bar->setPosition(ui().getSize(barX), ui().getSize(3));
    // The bar belongs to the panel and not to the list, or it would scroll away with the text.
    panel->addChild(bar, 25);
    return list;
}

void DetailList::fill(const DetailLines& lines, const DetailListLook& look) {
    // The lines hang from the top of the content, whose height is known only after the last of them.
    Node* top = Node::create();
    float depth = ui().getSize(look.topMargin);
    for (const DetailLine& line : lines) {
        // Text wraps at a common right edge: a line at x 20 gets 230 - 20 = 210 units, and its
        // height follows from the wrapping.
        Label* label = Label::create(line.text, ui().getFontName(), ui().getSize(line.size),
                                     ui().getSize(textRight - line.x, 0), Align::Left);
        // The label's own height is added before it is placed, because its anchor is the lower
        // left corner.
        depth += ui().getSize(line.gapAbove) + label->getContentSize().height;
        label->setColour(line.colour);
        label->setAnchor({0, 0});
        label->setPosition(ui().getSize(line.x), -depth);
        top->addChild(label);
        depth += ui().getSize(line.gapBelow);
    }
    const Size view = getViewSize();
    // At least as high as the view, so that a short list still begins at the top.
    const float height = std::max({depth + ui().getSize(bottomMargin), view.height, ui().getSize(look.leastContent)});
    top->setPosition(0, height);
    addChild(top);
    setContentSize({view.width, height});
    // Shows the top first: content of 500 in a view of 200 is moved by -300, and content that just
    // fills the view by 0.
    setContentOffset({0, view.height - height});
}
