#pragma once
#include <string>

#include "draw/Sprite.h"

// A reward line of the battle's result: after a delay it sparkles and shows its text. The caller adds it.
class BattleRewardSprite : public Sprite {
public:
    static BattleRewardSprite* create(const std::string& text, float delay, Colour colour);
    void onDelayInfor();

private:
    std::string text_;
    Colour textColour_;
};
