#pragma once
#include "scene/Layer.h"

// A card with the icon, name and description of a special buff. The caller adds and places it.
class SpecialBuffFrame : public Layer {
public:
    static SpecialBuffFrame* create(int buffId);
    static Colour getInfoTextColor(int type);

    int getType() const { return type_; }

private:
    explicit SpecialBuffFrame(int buffId);

    int type_ = 0;
};
