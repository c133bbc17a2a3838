/*
 * Draws on a cairo image through a small set of calls. Shapes add to the current path and return
 * the canvas, so they can be chained; fill(), stroke(), both() and clip() then use the path up.
 * use() turns a Paint into cairo's source just before each drawing. The transformations, the clip
 * and the source belong to cairo's state, which push() and pop() or group() and ungroup() save and
 * restore in matching pairs.
 */
#include "Canvas.h"

#include <cairo.h>
#include <algorithm>
#include <cmath>
#include <map>
#include <numbers>
#include <stdexcept>

// Part 0 gives a and part 1 gives b, alpha included; from 0.2 to 0.6, a part of 0.25 gives 0.3.
// Parts outside 0 to 1 are not clamped and run past the two colours.
Colour mix(Colour a, Colour b, double part) {
    auto between = [part](double from, double to) { return from + (to - from) * part; };
    return {between(a.r, b.r), between(a.g, b.g), between(a.b, b.b), between(a.a, b.a)};
}

Colour tone::named(const std::string& name) {
    static const std::map<std::string, Colour> names{{"ink", ink},
                                                     {"night", night},
                                                     {"deep", deep},
                                                     {"jade", jade},
                                                     {"mint", mint},
                                                     {"gold", gold},
                                                     {"bright", bright},
                                                     {"bronze", bronze},
                                                     {"paper", paper},
                                                     {"red", red},
                                                     {"rose", rose},
                                                     {"blue", blue},
                                                     {"purple", purple},
                                                     {"grey", grey},
                                                     {"white", white},
                                                     {"black", black},
                                                     {"green", rgb(0x4fae52)},
                                                     {"yellow", rgb(0xe3b83a)},
                                                     {"orange", rgb(0xd9782d)}};
    auto found = names.find(name);
    // An unknown name throws instead of falling back to some colour.
    if (found == names.end()) throw std::runtime_error("no colour is called " + name);
    return found->second;
}

// Both points are the centre; it is the radius above 0 that makes use() choose a radial gradient.
Paint Paint::glow(Point centre, double radius, std::vector<Colour> colours) {
    Paint paint(centre, centre, std::move(colours));
    paint.radius = radius;
    return paint;
}

// The context is made from the surface, so surface_ has to stay declared before cairo_: members
// are initialised in the order of their declaration.
Canvas::Canvas(int width, int height, bool opaque)
    : width(width),
      height(height),
      surface_(cairo_image_surface_create(opaque ? CAIRO_FORMAT_RGB24 : CAIRO_FORMAT_ARGB32, width, height)),
      cairo_(cairo_create(surface_)) {
    cairo_set_line_join(cairo_, CAIRO_LINE_JOIN_ROUND);
    cairo_set_line_cap(cairo_, CAIRO_LINE_CAP_ROUND);
}

Canvas::~Canvas() {
    cairo_destroy(cairo_);
    cairo_surface_destroy(surface_);
}

Canvas& Canvas::move(double x, double y) {
    cairo_move_to(cairo_, x, y);
    return *this;
}

Canvas& Canvas::line(double x, double y) {
    cairo_line_to(cairo_, x, y);
    return *this;
}

Canvas& Canvas::curve(double x1, double y1, double x2, double y2, double x, double y) {
    cairo_curve_to(cairo_, x1, y1, x2, y2, x, y);
    return *this;
}

Canvas& Canvas::close() {
    cairo_close_path(cairo_);
    return *this;
}

Canvas& Canvas::poly(std::initializer_list<Point> points) {
    // After this there is no current point, so the first line() only sets the start. Otherwise a
    // line would lead there from the shape before.
    cairo_new_sub_path(cairo_);
    for (Point point : points) line(point.x, point.y);
    return close();
}

Canvas& Canvas::rect(double x, double y, double w, double h) {
    cairo_rectangle(cairo_, x, y, w, h);
    return *this;
}

Canvas& Canvas::round(double x, double y, double w, double h, double radius) {
    constexpr double quarter = std::numbers::pi / 2;
    // At most half the shorter side, so that the corners don't overlap: 100 by 40 with radius 30
    // gets 20, and its short ends become half circles.
    radius = std::max(0.0, std::min({radius, w / 2, h / 2}));
    cairo_new_sub_path(cairo_);
    // The arcs go clockwise from the top right corner, as y grows downwards. cairo joins each to
    // the end of the one before with a straight line, which makes the sides.
    cairo_arc(cairo_, x + w - radius, y + radius, radius, -quarter, 0);
    cairo_arc(cairo_, x + w - radius, y + h - radius, radius, 0, quarter);
    cairo_arc(cairo_, x + radius, y + h - radius, radius, quarter, 2 * quarter);
    cairo_arc(cairo_, x + radius, y + radius, radius, 2 * quarter, 3 * quarter);
    return close();
}

Canvas& Canvas::circle(double x, double y, double radius) {
    cairo_new_sub_path(cairo_);
    cairo_arc(cairo_, x, y, radius, 0, 2 * std::numbers::pi);
    return close();
}

Canvas& Canvas::ellipse(double x, double y, double rx, double ry) {
    // A scale of 0 can't be inverted and would put the context into an error state, in which cairo
    // draws nothing more.
    if (rx <= 0 || ry <= 0) return *this;
    cairo_save(cairo_);
    cairo_translate(cairo_, x, y);
    cairo_scale(cairo_, rx, ry);
    circle(0, 0, 1);
    // The path keeps its place when the state is restored. Only the scale goes, so a later stroke
    // is equally thick all round.
    cairo_restore(cairo_);
    return *this;
}

// Left open, unlike circle(), so a stroke draws just the curve. Angles are in radians, from the
// right and clockwise.
Canvas& Canvas::arc(double x, double y, double radius, double from, double to) {
    cairo_new_sub_path(cairo_);
    cairo_arc(cairo_, x, y, radius, from, to);
    return *this;
}

Canvas& Canvas::star(double x, double y, double outer, double inner, int points, double turn) {
    cairo_new_sub_path(cairo_);
    for (int i = 0; i < points * 2; ++i) {
        // Corners alternate between outer and inner, starting straight up when turn is 0. Five
        // points make ten corners, 36 degrees apart.
        double angle = turn - std::numbers::pi / 2 + std::numbers::pi * i / points, radius = i % 2 ? inner : outer;
        line(x + std::cos(angle) * radius, y + std::sin(angle) * radius);
    }
    return close();
}

// cairo ties a gradient to the coordinates in force when it becomes the source, so this has to
// come after any shift, scale or turn meant for it.
void Canvas::use(const Paint& paint) {
    if (paint.stops.size() == 1) {
        const Colour& colour = paint.stops[0];
        cairo_set_source_rgba(cairo_, colour.r, colour.g, colour.b, colour.a);
        return;
    }
    cairo_pattern_t* pattern =
        paint.radius > 0
            ? cairo_pattern_create_radial(paint.from.x, paint.from.y, 0, paint.to.x, paint.to.y, paint.radius)
            : cairo_pattern_create_linear(paint.from.x, paint.from.y, paint.to.x, paint.to.y);
    for (size_t i = 0; i < paint.stops.size(); ++i) {
        const Colour& colour = paint.stops[i];
        // Colours are spread evenly: three lie at 0, 0.5 and 1. A single one has returned above,
        // which keeps the divisor from being 0.
        cairo_pattern_add_color_stop_rgba(pattern, double(i) / double(paint.stops.size() - 1), colour.r, colour.g,
                                          colour.b, colour.a);
    }
    cairo_set_source(cairo_, pattern);
    // The context holds its own reference to the pattern, so ours can go.
    cairo_pattern_destroy(pattern);
}

void Canvas::fill(const Paint& paint) {
    use(paint);
    cairo_fill(cairo_);
}

void Canvas::stroke(const Paint& paint, double thickness) {
    use(paint);
    cairo_set_line_width(cairo_, thickness);
    cairo_stroke(cairo_);
}

void Canvas::both(const Paint& inside, const Paint& edge, double thickness) {
    use(inside);
    // Keeps the path for the stroke, whose inner half then covers the rim of the fill.
    cairo_fill_preserve(cairo_);
    stroke(edge, thickness);
}

void Canvas::clip() {
    // Narrows the clip already in force. To widen it again, put push() before and pop() after.
    cairo_clip(cairo_);
}

// The interface font has no Latin letters, so a text is split where the font changes.
static std::vector<std::pair<bool, std::string>> runs(const std::string& text) {
    std::vector<std::pair<bool, std::string>> result;
    for (char letter : text) {
        // In UTF-8 every byte of a character beyond ASCII is 0x80 or more, so no character is torn
        // apart. Two Latin letters, three Chinese characters and a digit give runs of 2, 9 and 1
        // bytes.
        bool latin = static_cast<unsigned char>(letter) < 0x80;
        if (result.empty() || result.back().first != latin) result.emplace_back(latin, "");
        result.back().second += letter;
    }
    return result;
}

static void useFont(cairo_t* cairo, bool latin, double size) {
    cairo_select_font_face(cairo, latin ? "DejaVu Sans" : "Droid Sans Fallback", CAIRO_FONT_SLANT_NORMAL,
                           latin ? CAIRO_FONT_WEIGHT_BOLD : CAIRO_FONT_WEIGHT_NORMAL);
    // Latin letters are set a little smaller than the others: at size 50 they get 46.
    cairo_set_font_size(cairo, latin ? size * 0.92 : size);
}

double Canvas::textWidth(const std::string& text, double size) {
    double sum = 0;
    for (const auto& [latin, run] : runs(text)) {
        useFont(cairo_, latin, size);
        cairo_text_extents_t box;
        cairo_text_extents(cairo_, run.c_str(), &box);
        // The advance, unlike the width of the ink, includes spaces and the gap to the next
        // letter, so runs placed by it follow on properly.
        sum += box.x_advance;
    }
    return sum;
}

void Canvas::text(const std::string& text, double x, double y, double size, const Paint& paint, Colour edge,
                  double thickness) {
    // A path left over from earlier shapes would be stroked and filled along with the letters.
    cairo_new_path(cairo_);
    double left = x - textWidth(text, size) / 2;
    for (const auto& [latin, run] : runs(text)) {
        useFont(cairo_, latin, size);
        cairo_text_extents_t box;
        cairo_text_extents(cairo_, run.c_str(), &box);
        // Moves the baseline below y so that the letters are roughly centred on it: by 18 at size
        // 50.
        cairo_move_to(cairo_, left, y + size * 0.36);
        cairo_text_path(cairo_, run.c_str());
        left += box.x_advance;
    }
    if (thickness > 0) {
        use(edge);
        // Half of a stroke falls inside the letter and is painted over, hence the doubling. At
        // size 50 and thickness 3 the line is 8 wide, 4 of it outside; the bold line below covers
        // 0.875 of that.
        cairo_set_line_width(cairo_, thickness * 2 + size * 0.04);
        cairo_stroke_preserve(cairo_);
    }
    // The font knows one weight only; a thin line in the same colour makes it read as bold.
    use(paint);
    cairo_set_line_width(cairo_, size * 0.035);
    cairo_stroke_preserve(cairo_);
    cairo_fill(cairo_);
}

void Canvas::push() {
    cairo_save(cairo_);
}

void Canvas::pop() {
    cairo_restore(cairo_);
}

// Transformations add up, each working in the coordinates left by those before. After shift(100,
// 0) and scale(2, 2), x = 10 lands at 120; in the reverse order it lands at 220.
void Canvas::shift(double x, double y) {
    cairo_translate(cairo_, x, y);
}

void Canvas::scale(double x, double y) {
    cairo_scale(cairo_, x, y);
}

void Canvas::turn(double radians) {
    cairo_rotate(cairo_, radians);
}

// Drawing goes to a layer of its own, so shapes that overlap don't show through each other when
// ungroup() applies the opacity to the whole. Transformations made inside end with the group.
void Canvas::group() {
    cairo_push_group(cairo_);
}

void Canvas::ungroup(double opacity) {
    cairo_pop_group_to_source(cairo_);
    cairo_paint_with_alpha(cairo_, opacity);
}

bool Canvas::save(const std::string& path) const {
    // Completes any drawing still pending before the pixels are read.
    cairo_surface_flush(surface_);
    return cairo_surface_write_to_png(surface_, path.c_str()) == CAIRO_STATUS_SUCCESS;
}
