/*
 * Draws a picture as a grid of three by three pieces, of which only the middle row and column take
 * up the change in size. The inner rectangle is kept relative to the used part, and draw() derives
 * the four borders from it anew each time, so a changed content size needs no further call.
 */
#include "draw/NineSlice.h"

#include <algorithm>

#include "draw/Renderer.h"

NineSlice* NineSlice::create(const std::string& name, Rect inner) {
    return create(name, {}, inner);
}

NineSlice* NineSlice::create(const std::string& name, Rect part, Rect inner) {
    Texture* texture = textures::load(name);
    if (!texture) return nullptr;
    auto* slice = autoreleased(new NineSlice);
    slice->texture_ = texture;
    slice->name_ = name;
    Rect whole({}, texture->getSize());
    slice->part_ = part == Rect() ? whole : part.common(whole);
    // Needs part_, to which it holds the inner rectangle.
    slice->setInner(inner);
    slice->setAnchor({0.5f, 0.5f});
    slice->setContentSize(slice->part_.size());
    return slice;
}

void NineSlice::setInner(Rect inner) {
    Size size = part_.size();
    if (inner == Rect()) inner = {size.width / 3, size.height / 3, size.width / 3, size.height / 3};
    inner_ = inner.common({{}, size});
}

namespace {
struct Cuts {
    float at[4];
};

// Where the borders lie in the picture, and where they land when it is stretched. Too small a box shrinks them.
Cuts cuts(float size, float first, float last) {
    // Borders of 10 and 30 cut a length of 100 at 0, 10, 70 and 100. In a length of 20 they shrink
    // by half, to 0, 5, 5 and 20, and the middle vanishes. The small minimum avoids a division by
    // zero without borders.
    float shrink = std::min(1.0f, size / std::max(first + last, 1e-3f));
    return {{0, first * shrink, size - last * shrink, size}};
}
}  // namespace

void NineSlice::draw(Renderer& renderer) {
    float left = inner_.x, right = part_.width - inner_.right();
    float top = inner_.y, bottom = part_.height - (inner_.y + inner_.height);
    Size size = getContentSize();
    Cuts fromX = cuts(part_.width, left, right), toX = cuts(size.width, left, right);
    Cuts fromY = cuts(part_.height, top, bottom), toY = cuts(size.height, top, bottom);
    for (int row = 0; row < 3; ++row) {
        for (int column = 0; column < 3; ++column) {
            Rect from(part_.x + fromX.at[column], part_.y + fromY.at[row], fromX.at[column + 1] - fromX.at[column],
                      fromY.at[row + 1] - fromY.at[row]);
            // Rows count down from the picture's top, while the box has y up.
            Rect to(toX.at[column], size.height - toY.at[row + 1], toX.at[column + 1] - toX.at[column],
                    toY.at[row + 1] - toY.at[row]);
            if (from.width > 0 && from.height > 0 && to.width > 0 && to.height > 0)
                renderer.quad(texture_, from, to, drawnAt(), drawnTint());
        }
    }
}
