#pragma once
#include <string>
#include <vector>

#include "scene/Layer.h"

struct MultiColorInforText {
    std::string text;
    Colour colour;
};

// A text in which the parts named take their own colours, wrapped at a width. The lines hang down from the top edge.
class MultiColorLabel : public Layer {
public:
    // Sizes in points. Without runs the text is white.
    static MultiColorLabel* createWithMultiColor(const std::string& text, float fontSize, Colour base,
                                                 const std::vector<MultiColorInforText>& runs, float width,
                                                 float height = 0, const std::string& font = "");

private:
    MultiColorLabel() = default;
    void layOut(const std::vector<std::string>& text, float fontSize, const std::vector<Colour>& colours,
                const std::string& font);
};
