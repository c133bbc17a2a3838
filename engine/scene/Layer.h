#pragma once
#include "scene/Node.h"

// What dialogs, pages, panels and scroll views are: placed by the lower-left corner, scaled about the centre, as large
// as the stage until told otherwise.
class Layer : public Node {
public:
    Layer();
    static Layer* create();
};

// A layer with a fill.
class ColourLayer : public Layer {
public:
    static ColourLayer* create(Colour colour);
    static ColourLayer* create(Colour colour, Size size);
    void draw(Renderer& renderer) override;
};
