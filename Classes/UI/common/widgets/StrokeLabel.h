#pragma once
#include "draw/Label.h"

// A text with a black outline, in the middle of a box that never changes. A width of 0 fits the box to the first text.
class StrokeLabel : public Node {
public:
    // Sizes in points.
    static StrokeLabel* create(const std::string& text, float width, float height, float fontSize,
                               const std::string& font = "", Colour colour = Colour::white,
                               Align align = Align::Centre);

    void setString(const std::string& text);
    std::string getString() const { return label_->getString(); }
    // What scripts call setColour() and getColour().
    void setColor(Colour colour) { setColour(colour); }
    Colour getColor() const { return getColour(); }
    // Later texts pass through the language conversion.
    void setLang(bool lang) { lang_ = lang; }

    void setColour(Colour colour) override;
    void setOpacity(int opacity) override;

private:
    StrokeLabel() = default;

    RefPtr<Label> label_;
    bool lang_ = false;
};
