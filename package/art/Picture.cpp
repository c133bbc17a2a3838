/*
 * Draws orders with the motif each one names and writes the result to disk, as a single picture or
 * as a sheet of frames in one texture with a property list. A sheet takes its frames through fixed
 * steps: draw, coarsen, trim, arrange, copy. These share a vector of Cut records, which hold a
 * frame's canvas, its visible part and its place in the texture. Coarsening comes before trimming
 * because it turns the faintest pixels into empty ones. The helpers work on cairo's own pixel
 * memory, so a surface is flushed before it is read.
 */
#include "Picture.h"

#include "Canvas.h"

#include <cairo.h>
#include <algorithm>
#include <cstring>
#include <filesystem>
#include <fstream>
#include <map>
#include <stdexcept>

std::string prepared(const std::string& folder, const std::string& name) {
    std::filesystem::path path = std::filesystem::path(folder) / name;
    std::filesystem::create_directories(path.parent_path());
    return path.string();
}

// The stride counts bytes and may be more than four times the width, so the offset is added before
// the cast to pixels.
static uint32_t* row(cairo_surface_t* surface, int y) {
    return reinterpret_cast<uint32_t*>(cairo_image_surface_get_data(surface) +
                                       size_t(y) * size_t(cairo_image_surface_get_stride(surface)));
}

// The look of things that cannot be used: without colour and a little darker.
static void makeGrey(cairo_surface_t* surface) {
    cairo_surface_flush(surface);
    for (int y = 0; y < cairo_image_surface_get_height(surface); ++y) {
        uint32_t* pixels = row(surface, y);
        for (int x = 0; x < cairo_image_surface_get_width(surface); ++x) {
            uint32_t pixel = pixels[x];
            // The weights 3, 6 and 1 add up to 10 and the factor 8/100 leaves 80 percent: white
            // gives 2550 * 8 / 100 = 204. The result stays below alpha, as premultiplied colour
            // must.
            uint32_t light = ((pixel >> 16 & 255) * 3 + (pixel >> 8 & 255) * 6 + (pixel & 255)) * 8 / 100;
            pixels[x] = (pixel & 0xff000000) | light << 16 | light << 8 | light;
        }
    }
    cairo_surface_mark_dirty(surface);
}

// Options that every motif understands: "of" draws it larger and shows a part, "fade" makes it transparent,
// "grey" takes the colour away.
std::unique_ptr<Canvas> draw(const Order& order, bool opaque) {
    auto canvas = std::make_unique<Canvas>(order.width, order.height, opaque);
    canvas->push();
    if (std::string part = order.option("of"); !part.empty()) {
        int w = 0, h = 0, x = 0, y = 0;
        // With "200x100@50,20" the motif lays itself out for 200 by 100, and its point (50, 20)
        // falls on the corner of the surface, which keeps the order's own size.
        if (std::sscanf(part.c_str(), "%dx%d@%d,%d", &w, &h, &x, &y) != 4)
            throw std::runtime_error("of=WIDTHxHEIGHT@X,Y");
        canvas->width = w;
        canvas->height = h;
        canvas->shift(-x, -y);
    }
    double fade = order.number("fade", 1);
    if (fade < 1) canvas->group();
    Motif::find(order.motif)(*canvas, order);
    if (fade < 1) canvas->ungroup(fade);
    canvas->pop();
    // Works on finished pixels, so it has to follow the motif and the fade.
    if (order.option("grey") == "1") makeGrey(canvas->surface());
    return canvas;
}

void savePicture(const Order& order, const std::string& folder) {
    // All pictures are PNG data, so one that is called ".jpg" may be transparent, if its order says "alpha=1".
    bool opaque = order.name.ends_with(".jpg") && order.option("alpha") != "1";
    if (!draw(order, opaque)->save(prepared(folder, order.name)))
        throw std::runtime_error("cannot write " + order.name);
}

namespace {
// The part of a drawn frame that shows anything, and its place in the texture.
struct Cut {
    // x and y lie in the frame's own canvas, left and top in the texture. The size of 1 by 1 is
    // what an empty frame keeps.
    std::unique_ptr<Canvas> canvas;
    int x = 0, y = 0, width = 1, height = 1;
    int left = 0, top = 0;
    const Cut* same = nullptr;  // an earlier frame that looks alike
};
}  // namespace

static void trim(Cut& cut) {
    cairo_surface_t* surface = cut.canvas->surface();
    cairo_surface_flush(surface);
    int width = cairo_image_surface_get_width(surface), height = cairo_image_surface_get_height(surface);
    // The bounds start inside out, so the first visible pixel sets all four. Columns 3 to 7 give a
    // width of 5.
    int left = width, right = -1, top = height, bottom = -1;
    for (int y = 0; y < height; ++y) {
        const uint32_t* pixels = row(surface, y);
        for (int x = 0; x < width; ++x) {
            if (pixels[x] >> 24 == 0) continue;
            left = std::min(left, x), right = std::max(right, x);
            top = std::min(top, y), bottom = y;
        }
    }
    if (right < 0) return;  // an empty frame keeps one transparent pixel
    cut.x = left, cut.y = top;
    cut.width = right - left + 1, cut.height = bottom - top + 1;
}

// Soft lights have far more shades than anyone sees; without the last two bits a texture packs to half its size.
static void coarsen(cairo_surface_t* surface) {
    cairo_surface_flush(surface);
    for (int y = 0; y < cairo_image_surface_get_height(surface); ++y) {
        uint32_t* pixels = row(surface, y);
        // Alpha of 252 and more becomes 255, so that solid areas stay solid. Elsewhere all four
        // bytes lose the same bits, which keeps colour within alpha; alpha 1 to 3 becomes 0.
        for (int x = 0; x < cairo_image_surface_get_width(surface); ++x)
            pixels[x] = pixels[x] >= 0xfc000000 ? 0xff000000 | (pixels[x] & 0xfcfcfc) : pixels[x] & 0xfcfcfcfc;
    }
    cairo_surface_mark_dirty(surface);
}

// Compares only the trimmed parts, so the same image at another place in its frame still counts as
// alike.
static bool alike(const Cut& a, const Cut& b) {
    if (a.width != b.width || a.height != b.height) return false;
    for (int y = 0; y < a.height; ++y) {
        if (std::memcmp(row(a.canvas->surface(), a.y + y) + a.x, row(b.canvas->surface(), b.y + y) + b.x,
                        size_t(a.width) * 4))
            return false;
    }
    return true;
}

// Shelves from the top down, tall frames first, a free pixel between neighbours.
static std::pair<int, int> arrange(std::vector<Cut>& cuts) {
    std::vector<Cut*> order;
    double area = 0;
    int widest = 0;
    for (Cut& cut : cuts) {
        for (const Cut& earlier : cuts) {
            if (&earlier == &cut) break;
            // Copies are passed over, so "same" points to a frame with a place of its own. It
            // points into the vector, which must not grow afterwards.
            if (!earlier.same && alike(earlier, cut)) {
                cut.same = &earlier;
                break;
            }
        }
        if (cut.same) continue;
        order.push_back(&cut);
        area += double(cut.width + 1) * (cut.height + 1);
        widest = std::max(widest, cut.width);
    }
    std::stable_sort(order.begin(), order.end(), [](const Cut* a, const Cut* b) { return a->height > b->height; });
    // Widths run 1, 2, 4 up to 64, then 128, 192 and so on. For a widest frame of 100 and an area
    // of 20000, 128 is too small (16384 < 22000) and 192 is taken.
    int shelf = 1;
    while (shelf < widest + 2 || double(shelf) * shelf < area * 1.1) shelf = shelf < 64 ? shelf * 2 : shelf + 64;
    int x = 1, y = 1, tallest = 0;
    for (Cut* cut : order) {
        if (x + cut->width + 1 > shelf) {
            x = 1;
            y += tallest + 1;
            tallest = 0;
        }
        cut->left = x, cut->top = y;
        x += cut->width + 1;
        tallest = std::max(tallest, cut->height);
    }
    for (Cut& cut : cuts) {
        if (cut.same) cut.left = cut.same->left, cut.top = cut.same->top;
    }
    return {shelf, y + tallest + 1};
}

void saveSheet(const std::string& name, const std::string& textureEnding, const std::vector<Order>& frames,
               const std::string& folder) {
    std::vector<Cut> cuts(frames.size());
    for (size_t i = 0; i < frames.size(); ++i) {
        cuts[i].canvas = draw(frames[i]);
        coarsen(cuts[i].canvas->surface());
        trim(cuts[i]);
    }
    auto [width, height] = arrange(cuts);
    Canvas texture(width, height);
    for (const Cut& cut : cuts) {
        if (cut.same) continue;
        // The shift brings the cut's first visible pixel to (left, top), and the rectangle keeps
        // the rest of the frame off its neighbours.
        cairo_set_source_surface(texture.raw(), cut.canvas->surface(), cut.left - cut.x, cut.top - cut.y);
        cairo_rectangle(texture.raw(), cut.left, cut.top, cut.width, cut.height);
        cairo_fill(texture.raw());
    }
    if (!texture.save(prepared(folder, name + textureEnding))) throw std::runtime_error("cannot write " + name);

    std::ofstream list(prepared(folder, name + ".plist"));
    list << "<?xml version=\"1.0\" encoding=\"UTF-8\"?>\n<plist version=\"1.0\">\n<dict>\n<key>texture</key><string>"
         << std::filesystem::path(name).filename().string() << textureEnding
         << "</string>\n<key>frames</key>\n<dict>\n";
    for (size_t i = 0; i < frames.size(); ++i) {
        const Cut& cut = cuts[i];
        // From the middle of the frame to the middle of the cut, with y upwards. A 100x80 frame
        // cut to 40x30 at (10, 20) gives -20,5.
        double dx = cut.x + cut.width / 2.0 - frames[i].width / 2.0,
               dy = frames[i].height / 2.0 - cut.y - cut.height / 2.0;
        list << "<key>" << frames[i].name << "</key><dict><key>rect</key><string>" << cut.left << ',' << cut.top << ','
             << cut.width << ',' << cut.height << "</string><key>offset</key><string>" << dx << ',' << dy
             << "</string><key>source</key><string>" << frames[i].width << ',' << frames[i].height
             << "</string><key>rotated</key><false/></dict>\n";
    }
    list << "</dict>\n</dict>\n</plist>\n";
}
