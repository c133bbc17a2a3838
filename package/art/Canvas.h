// A picture being drawn: cairo with the few shapes, fills and letters that the motifs need.
#pragma once

#include <cstdint>
#include <initializer_list>
#include <string>
#include <vector>

typedef struct _cairo cairo_t;
typedef struct _cairo_surface cairo_surface_t;
typedef struct _cairo_pattern cairo_pattern_t;

struct Colour {
    double r, g, b, a = 1;
    Colour alpha(double factor) const { return {r, g, b, a * factor}; }
};

constexpr Colour rgb(uint32_t hex, double alpha = 1) {
    return {(hex >> 16 & 255) / 255.0, (hex >> 8 & 255) / 255.0, (hex & 255) / 255.0, alpha};
}
Colour mix(Colour a, Colour b, double part);

// The whole package keeps to these.
namespace tone {
constexpr Colour ink = rgb(0x0b1a24), sky = rgb(0x4f9cc4), night = rgb(0x0f2c3e), deep = rgb(0x164059),
                 jade = rgb(0x3d8a78), mint = rgb(0x9fd8bf), gold = rgb(0xc9a45c), bright = rgb(0xf6e3ab),
                 bronze = rgb(0x7d5f2e), paper = rgb(0xf0e6cd), red = rgb(0xa63c2e), rose = rgb(0xe08a78),
                 blue = rgb(0x3c78b4), purple = rgb(0x8a55b0), grey = rgb(0x7d8a86), white = rgb(0xffffff),
                 black = rgb(0x000000), skin = rgb(0xf3d3b4);
Colour named(const std::string& name);
}  // namespace tone

struct Point {
    double x, y;
};

// A fill: one colour, or several from one point to another.
struct Paint {
    Paint(Colour colour) : stops{colour} {}
    Paint(Point from, Point to, std::vector<Colour> colours) : stops(std::move(colours)), from(from), to(to) {}
    static Paint glow(Point centre, double radius, std::vector<Colour> colours);

    std::vector<Colour> stops;
    Point from{}, to{};
    double radius = 0;
};

class Canvas {
public:
    Canvas(int width, int height, bool opaque = false);
    ~Canvas();
    Canvas(const Canvas&) = delete;
    Canvas& operator=(const Canvas&) = delete;

    double width, height;  // of the motif, which may be larger than the picture that shows a part of it

    // Shapes add to the current path.
    Canvas& move(double x, double y);
    Canvas& line(double x, double y);
    Canvas& curve(double x1, double y1, double x2, double y2, double x, double y);
    Canvas& close();
    Canvas& poly(std::initializer_list<Point> points);
    Canvas& rect(double x, double y, double w, double h);
    Canvas& round(double x, double y, double w, double h, double radius);
    Canvas& circle(double x, double y, double radius);
    Canvas& ellipse(double x, double y, double rx, double ry);
    Canvas& arc(double x, double y, double radius, double from, double to);
    Canvas& star(double x, double y, double outer, double inner, int points, double turn = 0);
    // Ends the current path.
    void fill(const Paint& paint);
    void stroke(const Paint& paint, double thickness);
    void both(const Paint& inside, const Paint& edge, double thickness);
    void clip();

    // Letters centred on a point, with an edge of another colour around them when it is thicker than 0.
    void text(const std::string& text, double x, double y, double size, const Paint& paint, Colour edge = tone::ink,
              double thickness = 0);
    double textWidth(const std::string& text, double size);

    void push();
    void pop();
    void shift(double x, double y);
    void scale(double x, double y);
    void turn(double radians);
    // What is drawn until the matching call goes to the picture with that opacity.
    void group();
    void ungroup(double opacity);

    cairo_surface_t* surface() const { return surface_; }
    cairo_t* raw() const { return cairo_; }
    bool save(const std::string& path) const;

private:
    void use(const Paint& paint);

    cairo_surface_t* surface_;
    cairo_t* cairo_;
};
