/*
 * Finds, measures and draws glyphs with SDL_ttf. ofSize keeps one Font per whole size, and its
 * glyph method picks the first face that has a character and remembers the answer. getPicture and
 * getOutline draw on first request; the result is cropped to its ink and packed into an atlas
 * shared by all sizes. Fonts and atlas live until the program ends, so references to a Font stay
 * good.
 */
#include "draw/Font.h"

#include <SDL_ttf.h>

#include <algorithm>
#include <cmath>
#include <memory>
#include <set>
#include <string>
#include <utility>

#include "base/Log.h"
#include "draw/Texture.h"
#include "files/Files.h"

namespace {
constexpr char32_t unknown = 0xFFFD;

// The interface font comes first. It has the Chinese characters, but may lack Latin letters and digits. Those
// come from a face as narrow as the layouts expect; the last one has the symbols.
struct Source {
    const char* packaged;
    const char* installed;
};
constexpr Source sources[] = {
    {"fonts/DroidSansFallback.ttf", "/usr/share/fonts-droid-fallback/truetype/DroidSansFallback.ttf"},
    {"fonts/Roboto-Regular.ttf", "/usr/share/fonts/truetype/roboto/unhinted/RobotoTTF/Roboto-Regular.ttf"},
    {"fonts/DejaVuSans.ttf", "/usr/share/fonts/truetype/dejavu/DejaVuSans.ttf"},
};

TTF_Font* open(const std::string& path, int size) {
    TTF_Font* font = TTF_OpenFont(path.c_str(), size);
    // Each size opens the file anew, but the message comes once per path.
    static auto* told = new std::set<std::string>;
    if (!font && told->insert(path).second) logLine("Font \"%s\" is missing or broken.", path.c_str());
    return font;
}

// Glyph pictures of all sizes share large textures, filled row by row.
class Atlas {
public:
    Font::Picture add(SDL_Surface* glyph) {
        // One pixel stays free between glyphs and between rows. With x_ at 1000, a glyph 30 wide
        // would pass 1024 and begins a new row; only after that is it known whether the page has
        // enough height left.
        if (x_ + glyph->w > side) {
            x_ = 0;
            y_ += rowHeight_ + 1;
            rowHeight_ = 0;
        }
        if (!page_ || y_ + glyph->h > side) {
            page_ = new Texture(Size(side, side));
            x_ = y_ = rowHeight_ = 0;
        }
        page_->write(glyph, x_, y_);
        Font::Picture picture{page_, Rect(float(x_), float(y_), float(glyph->w), float(glyph->h)), {}};
        x_ += glyph->w + 1;
        rowHeight_ = std::max(rowHeight_, glyph->h);
        return picture;
    }

private:
    static constexpr int side = 1024;
    Texture* page_ = nullptr;  // pages are kept to the end
    int x_ = 0, y_ = 0, rowHeight_ = 0;
};

Atlas& atlas() {
    static auto* one = new Atlas;
    return *one;
}

// The box around what is not transparent. Empty margins would cost more to draw than the glyph itself.
SDL_Rect inkOf(const SDL_Surface* surface) {
    // The limits start reversed, so a surface without ink yields a negative width, which draw
    // checks for.
    int left = surface->w, right = 0, top = surface->h, bottom = 0;
    for (int y = 0; y < surface->h; ++y) {
        const auto* row =
            reinterpret_cast<const Uint32*>(static_cast<const Uint8*>(surface->pixels) + y * surface->pitch);
        for (int x = 0; x < surface->w; ++x) {
            if (!(row[x] & surface->format->Amask)) continue;
            left = std::min(left, x);
            right = std::max(right, x + 1);
            top = std::min(top, y);
            bottom = y + 1;
        }
    }
    return {left, top, right - left, bottom - top};
}
}  // namespace

Font& Font::ofSize(float size) {
    static auto* all = new std::unordered_map<int, std::unique_ptr<Font>>;
    // Sizes are rounded and held to 1 to 256, so 11.6 and 12.4 share the font of size 12.
    auto& font = (*all)[std::clamp(int(std::lround(size)), 1, 256)];
    if (!font) font.reset(new Font(std::clamp(int(std::lround(size)), 1, 256)));
    return *font;
}

// These measures last only if no face opens; size 20 then has a line height of 26.
Font::Font(int size) : lineHeight_(std::ceil(float(size) * 1.3f)), ascent_(float(size)), size_(float(size)) {
    if (!TTF_WasInit()) TTF_Init();
    for (const Source& source : sources) {
        TTF_Font* font = files::exists(source.packaged) ? open(files::fullPath(source.packaged), size) : nullptr;
        if (!font) font = open(source.installed, size);
        if (font) fonts_.push_back(font);
    }
    if (fonts_.empty()) return;
    // Faces that did not open were left out, so the measures come from the first one that did.
    lineHeight_ = float(TTF_FontHeight(fonts_[0]));
    ascent_ = float(TTF_FontAscent(fonts_[0]));
}

Font::Glyph& Font::glyph(char32_t code) {
    auto [place, added] = glyphs_.try_emplace(code);
    // This reference has to survive the entries that the calls below add for a space or U+FFFD, as
    // it does in the standard maps.
    Glyph& glyph = place->second;
    if (!added) return glyph;
    glyph.code = code;
    if (code == '\t') glyph.advance = 4 * getAdvance(' ');
    if (code < ' ') return glyph;
    auto has = [code](TTF_Font* font) { return TTF_GlyphIsProvided32(font, code) != 0; };
    auto font = std::find_if(fonts_.begin(), fonts_.end(), has);
    if (font != fonts_.end()) {
        int advance = 0;
        TTF_GlyphMetrics32(*font, code, nullptr, nullptr, nullptr, nullptr, &advance);
        glyph.font = *font;
        glyph.advance = float(advance);
    } else if (code != unknown) {
        // The copy takes over the code as well, so draw renders U+FFFD and not a character that no
        // face has.
        glyph = this->glyph(unknown);
    } else {
        // No face has U+FFFD either: it becomes a gap as wide as the font size, and the test above
        // keeps the lookup from calling itself without end.
        glyph.advance = size_;
    }
    return glyph;
}

const Font::Picture& Font::getPicture(char32_t code) {
    Glyph& glyph = this->glyph(code);
    // The flag is set before drawing, so a glyph that has no ink or fails to render is not tried
    // again.
    if (!std::exchange(glyph.hasPicture, true)) glyph.picture = draw(glyph, 0);
    return glyph.picture;
}

const Font::Picture& Font::getOutline(char32_t code) {
    Glyph& glyph = this->glyph(code);
    if (!std::exchange(glyph.hasOutline, true)) glyph.outline = draw(glyph, 1);
    return glyph.outline;
}

Font::Picture Font::draw(const Glyph& glyph, int outline) {
    Picture picture;
    if (!glyph.font) return picture;
    int left = 0, top = 0;
    TTF_GlyphMetrics32(glyph.font, glyph.code, &left, nullptr, nullptr, &top, nullptr);
    TTF_SetFontOutline(glyph.font, outline);
    SDL_Surface* surface = TTF_RenderGlyph32_Blended(glyph.font, glyph.code, {255, 255, 255, 255});
    // The face is shared by its glyphs, so the outline must not linger for the next one.
    TTF_SetFontOutline(glyph.font, 0);
    if (!surface) return picture;
    SDL_Rect ink = inkOf(surface);
    if (ink.w > 0) {
        auto* first = static_cast<Uint8*>(surface->pixels) + ink.y * surface->pitch + ink.x * 4;
        // The new surface borrows these pixels instead of copying them, so the full surface has to
        // be freed after it.
        SDL_Surface* part =
            SDL_CreateRGBSurfaceWithFormatFrom(first, ink.w, ink.h, 32, surface->pitch, surface->format->format);
        picture = atlas().add(part);
        SDL_FreeSurface(part);
        // The pen stands at the surface's left edge and at the ascent, except for glyphs that reach beyond.
        int ascent = std::max(TTF_FontAscent(glyph.font), top) + outline;
        // The offset leads from the pen on the baseline to the ink's lower left corner. With
        // outline 1, left 2 and ink.x 2 the first number is 1; with ascent 21, ink.y 6 and ink.h
        // 12 the second is 3, and it turns negative for ink that reaches below the baseline.
        picture.offset = {float(std::min(0, left) - outline + ink.x), float(ascent - ink.y - ink.h)};
    }
    SDL_FreeSurface(surface);
    return picture;
}
