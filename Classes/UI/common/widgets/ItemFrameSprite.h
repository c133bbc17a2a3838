#pragma once
#include "draw/Sprite.h"

// The glow around the icon of a special item. The caller adds it; the unused argument came with the game.
class ItemFrameSprite : public Sprite {
public:
    static ItemFrameSprite* create(Node* unused = nullptr);
};
