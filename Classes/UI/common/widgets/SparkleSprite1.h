#pragma once
#include <string>

#include "base/Handler.h"
#include "draw/Sprite.h"

// A frame animation that tells its end. The caller adds it. It came with the game, unused argument and all; new code
// uses playFrames().
class SparkleSprite1 : public Sprite {
public:
    static SparkleSprite1* create(const std::string& sheet, const std::string& format, int count, bool loop, int repeat,
                                  Node* unused, Handler<Node*> end, float delay = 0.1f, bool removeAtEnd = true);
};
