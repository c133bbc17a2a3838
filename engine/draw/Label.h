#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "scene/Node.h"

enum class Align { Left, Centre, Right };
enum class VAlign { Top, Centre, Bottom };

// Text in one colour. Without a box (0 on an axis) it has its natural size. A box wraps at any Chinese character and at
// spaces, honours line breaks and is the label's size; taller text grows past it.
// A line is as high as the interface font, whatever glyphs it holds. The size is right directly after creation.
// All text is set in the interface font; the font's name is only kept for those who ask.
class Label : public Node {
public:
    Label();
    static Label* create(const std::string& text, const std::string& font, float size, Size box = {},
                         Align align = Align::Centre, VAlign vertical = VAlign::Top);

    virtual void setString(const std::string& text);
    virtual const std::string& getString() const { return string_; }
    void setFontName(const std::string& font) { font_ = font; }
    const std::string& getFontName() const { return font_; }
    void setFontSize(float size);
    float getFontSize() const { return fontSize_; }
    void setBox(Size box);
    Size getBox() const { return box_; }
    void setAlign(Align align);
    void setVAlign(VAlign align);
    // One black pixel around every glyph.
    void setOutline(bool outline) { outline_ = outline; }
    // Shows only this part, in points from the upper left corner and held to the text, and takes its size. Ends with
    // the next change of the text.
    void setShownPart(Rect part);

    // The box of each glyph that shows, in the label's own space.
    std::vector<Rect> getInk() const;

    void draw(Renderer& renderer) override;
    std::string getShownText() const override { return shown_; }

    // The height of a line, and the width of a text that is not wrapped.
    static float lineHeight(float size);
    static float measure(std::string_view text, float size);

protected:
    bool init(const std::string& text, const std::string& font, float size, Size box, Align align, VAlign vertical);
    // Shows a text without changing getString().
    void layOut(const std::string& text);

private:
    struct Glyph {
        char32_t code;
        Point pen;  // on the baseline
    };
    void layOut();

    std::string string_, shown_, font_;
    float fontSize_ = 12;
    Size box_, textSize_;
    Align align_ = Align::Centre;
    VAlign vertical_ = VAlign::Top;
    bool outline_ = false, inPart_ = false;
    Rect part_;
    std::vector<Glyph> glyphs_;
};
