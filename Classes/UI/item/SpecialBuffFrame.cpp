/*
 * Builds a card whose height follows from the length of the buff's description. The size has to be
 * known before anything is placed, because the contents hang from the top edge. The buff's type
 * picks both the background picture and the colour of the description.
 */
#include "UI/item/SpecialBuffFrame.h"

#include "UI/common/kit/ScreenKit.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/SpecialBuffConfig.h"
#include "draw/NineSlice.h"
#include "draw/Sprite.h"

namespace {
// In points. Only the texts are measured in design units, mostly of two points each.
constexpr float width = 410, border = 15, textTop = 49, lineHeight = 24, iconWidth = 22;
constexpr int bytesInLine = 19 * 3;  // a Chinese character has three
}  // namespace

SpecialBuffFrame* SpecialBuffFrame::create(int buffId) {
    return autoreleased(new SpecialBuffFrame(buffId));
}

// Types outside 0 to 2 get black.
Colour SpecialBuffFrame::getInfoTextColor(int type) {
    static constexpr Colour colours[] = {{0, 225, 239}, {255, 96, 0}, UIAdapter::light};
    return type >= 0 && type < int(std::size(colours)) ? colours[type] : Colour::black;
}

SpecialBuffFrame::SpecialBuffFrame(int buffId) {
    const SpecialBuffInfo& buff = tables().getSpecialBuffConfig()->getSpecialBuffInfo(buffId);
    type_ = buff.type;
    // Rounds up: 20 Chinese characters are 60 bytes, so (60 + 56) / 57 gives 2 lines and a height
    // of 49 + 48 + 30 = 127.
    const int lines = (int(buff.info.size()) + bytesInLine - 1) / bytesInLine;
    const Size size(width, textTop + lineHeight * float(lines) + 2 * border);
    setContentSize(size);

    if (auto* card =
            NineSlice::create(format("iteminfo/buff_frame_%d.png", type_), {0, 0, 409, 109}, {10, 10, 389, 89})) {
        card->setContentSize(size);
        put(this, card, {50, 50});
    }
    // The depth is counted downwards from the top edge of the card, to the top of the node.
    auto hang = [&](Node* node, float x, float depth) {
        node->setAnchor({0, 1});
        node->setPosition(x, size.height - depth);
        addChild(node);
    };
    // A buff without a picture name, or whose picture cannot be created, simply has no icon.
    if (Sprite* icon = buff.pic.empty() ? nullptr : Sprite::tryCreate("battle/buff/" + buff.pic + ".png")) {
        icon->setScale(iconWidth / icon->getContentSize().width);
        hang(icon, border, border);
    }
    Label* name = ui().createSimpleLabel(buff.name, 12);
    name->setColour(UIAdapter::light);
    hang(name, 50, border);
    Label* text = ui().createTextLabel(buff.info, 190, 0, 10, Align::Left, /*unused*/ false, lines);
    text->setColour(getInfoTextColor(type_));
    hang(text, border, textTop);
}
