/*
 * Draws an item's icon at depth -1, behind the frame picture that carries it.
 */
#include "UI/pack/FramedItem.h"

#include "UI/common/kit/ScreenKit.h"

Node* framedItem(int itemId, const std::string& picture) {
    Sprite* frame = Sprite::create(picture);
    put(frame, ui().CreateActionSprite(itemId, /*unused*/ nullptr, frame->getContentSize()), {50, 50}, -1);
    return frame;
}
