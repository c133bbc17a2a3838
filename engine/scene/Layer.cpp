/*
 * Sets up layers at the stage's size, which the coloured ones then replace by the size they are
 * given, and fills those with their tint.
 */
#include "scene/Layer.h"

#include "draw/Renderer.h"
#include "scene/Stage.h"

Layer::Layer() {
    setAnchor({0.5f, 0.5f});
    setPlacedByAnchor(false);
    setContentSize(Stage::get().getSize());
}

Layer* Layer::create() {
    return autoreleased(new Layer);
}

ColourLayer* ColourLayer::create(Colour colour) {
    return create(colour, Stage::get().getSize());
}

ColourLayer* ColourLayer::create(Colour colour, Size size) {
    auto* layer = autoreleased(new ColourLayer);
    layer->setColour(colour);
    // The colour's alpha is handed on as the node's opacity.
    layer->setOpacity(colour.a);
    layer->setContentSize(size);
    return layer;
}

void ColourLayer::draw(Renderer& renderer) {
    renderer.fill({{}, getContentSize()}, drawnAt(), drawnTint());
}
