#pragma once
#include "draw/Label.h"

// A text with a black outline. It keeps the box it was made with; a width of 0 fits that to the first text.
class StrokeLabel : public Label {
public:
    // Sizes in points.
    static StrokeLabel* create(const std::string& text, float width, float height, float fontSize,
                               const std::string& font = "", Colour colour = Colour::white,
                               Align align = Align::Centre);

    void setString(const std::string& text) override;
    const std::string& getString() const override { return Label::getString(); }
    void setColor(Colour colour) { setColour(colour); }
    Colour getColor() const { return getColour(); }
    // Later texts pass through the language conversion.
    void setLang(bool lang) { lang_ = lang; }

private:
    bool lang_ = false;
};
