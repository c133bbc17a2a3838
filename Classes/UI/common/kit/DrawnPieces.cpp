/*
 * Puts larger pictures together from small ones and stretches pictures to a wanted size. A number
 * becomes a row of digit sprites, laid from right to left on a new layer that the caller places. A
 * box becomes eight border pieces around an optional fill, added straight to the caller's node.
 * Pictures that cannot be found are left out and the rest keep their places.
 */
#include "UI/common/kit/DrawnPieces.h"

#include <cstdlib>

#include "UI/common/kit/PlayFrames.h"
#include "draw/Sprite.h"
#include "scene/Layer.h"

// The minus sign does not count: -120 has 3 digits, and 0 has 1.
int digitCount(long long number) {
    return int(std::to_string(std::llabs(number)).size());
}

Layer* digitRow(long long number, const DigitLook& look) {
    if (!look.sheet.empty()) spriteFrames::addSheet(look.sheet);
    int cells = look.cells > 0 ? look.cells : digitCount(number);
    Size size = look.size == Size() ? Size(look.cell.width * cells, look.cell.height) : look.size;
    Layer* row = Layer::create();
    row->setContentSize(size);

    // The centre of the last digit. With three cells 10 wide and no margin, the digits stand at
    // 25, 15 and 5.
    Point at{size.width - look.margin - look.cell.width / 2, size.height / 2};
    auto put = [&](SpriteFrame* frame) {
        if (frame) {
            Sprite* sprite = Sprite::createWithFrame(frame);
            sprite->setPosition(at);
            row->addChild(sprite);
        }
        // Moves on even without a frame, so a missing digit leaves a gap and the others keep their
        // places.
        at.x -= look.step > 0 ? look.step : look.cell.width;
    };
    long long rest = std::llabs(number);
    if (rest > 0 || look.showsZero) {
        // The body runs before the test, so that 0 gets its one digit.
        do {
            int digit = int(rest % 10);
            put(spriteFrames::get(numberedFrame(look.format, digit)));
            rest /= 10;
        } while (rest > 0);
    }
    // The sign takes the next place to the left, for which the default width has no cell: 42 in
    // cells 10 wide makes a row of 20 with the sign at -5. More cells or a larger size make room
    // for it.
    if (!look.sign.empty()) put(spriteFrames::get(look.sign));
    return row;
}

void fitInto(Node* picture, Size box, Fit fit) {
    if (!picture) return;
    constexpr float spare = 2;
    Size size = picture->getContentSize();
    // By width, a picture 48 wide in a box of 100 gets (100 - 4) / 48 = 2. The box's height then
    // plays no part, so a tall picture may reach out of it.
    float x = size.width > 0 ? (fit == Fit::Width ? box.width - 2 * spare : box.width) / size.width : 1;
    float y = size.height > 0 ? box.height / size.height : 1;
    picture->setScale(x, fit == Fit::Width ? x : y);
}

void frameBox(Node* node, const Rect& rect, const FrameLook& look) {
    if (!node) return;
    const float corner = look.corner, half = corner / 2;
    const Point centre = rect.centre();
    const float left = rect.x + half, right = rect.right() - half, bottom = rect.y + half, top = rect.top() - half;
    // The edges fill what the two corners leave: for a width of 100, corners of 10 and a picture
    // 20 long, the scale is 80 / 20 = 4.
    const float stretchX = look.edge > 0 ? (rect.width - 2 * corner) / look.edge : 1;
    const float stretchY = look.edge > 0 ? (rect.height - 2 * corner) / look.edge : 1;
    const struct {
        const char* name;
        Point at;
        float x = 1, y = 1;
    } pieces[] = {
        {"top", {centre.x, top}, stretchX},
        {"top_left", {left, top}},
        {"top_right", {right, top}},
        {"left", {left, centre.y}, 1, stretchY},
        {"right", {right, centre.y}, 1, stretchY},
        {"bottom", {centre.x, bottom}, stretchX},
        {"bottom_left", {left, bottom}},
        {"bottom_right", {right, bottom}},
    };
    for (const auto& piece : pieces) {
        Sprite* sprite = Sprite::tryCreate(look.folder + piece.name + ".png");
        if (!sprite) continue;
        sprite->setPosition(piece.at);
        sprite->setScale(piece.x, piece.y);
        node->addChild(sprite, 1);
    }
    if (!look.fill) return;
    // It came with the game that the fill reaches 2 points under the frame on the right and at the top only.
    auto* fill = ColourLayer::create(*look.fill, {rect.width - 2 * corner + 2, rect.height - 2 * corner + 2});
    fill->setPosition(rect.x + corner, rect.y + corner);
    // Below the pieces, which have 1, so they cover the rim of the fill.
    node->addChild(fill, 0);
}
