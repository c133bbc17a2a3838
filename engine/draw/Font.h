#pragma once
#include <SDL_ttf.h>  // whose versions call the struct behind TTF_Font by different names

#include <unordered_map>
#include <vector>

#include "base/Geometry.h"

class Texture;

// The glyphs of one size: those of the interface font, and from the fonts behind it those that it lacks. Measures need
// no window; pictures are made when they are first drawn, and kept.
class Font {
public:
    struct Picture {
        const Texture* texture = nullptr;  // none for blanks
        Rect part;
        Point offset;  // of the picture's lower left corner from the pen on the baseline, y up
    };

    // In whole pixels.
    static Font& ofSize(float size);

    // Those of the interface font.
    float getLineHeight() const { return lineHeight_; }
    float getAscent() const { return ascent_; }

    float getAdvance(char32_t code) { return glyph(code).advance; }
    const Picture& getPicture(char32_t code);
    // The same with one pixel more around it, to lie below.
    const Picture& getOutline(char32_t code);

private:
    struct Glyph {
        TTF_Font* font = nullptr;  // none for what has no look
        char32_t code = 0;
        float advance = 0;
        Picture picture, outline;
        bool hasPicture = false, hasOutline = false;
    };

    explicit Font(int size);
    Glyph& glyph(char32_t code);
    Picture draw(const Glyph& glyph, int outline);

    std::vector<TTF_Font*> fonts_;
    float lineHeight_, ascent_, size_;
    std::unordered_map<char32_t, Glyph> glyphs_;
};
