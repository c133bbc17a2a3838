#pragma once
#include <cstdint>

// Points of the stage: origin lower left, y up.
struct Point {
    float x = 0, y = 0;
    constexpr Point() = default;
    constexpr Point(float x, float y) : x(x), y(y) {}
    constexpr bool operator==(const Point&) const = default;
    constexpr Point operator+(Point o) const { return {x + o.x, y + o.y}; }
    constexpr Point operator-(Point o) const { return {x - o.x, y - o.y}; }
    constexpr Point operator*(float k) const { return {x * k, y * k}; }
    float length() const;
    float distance(Point other) const { return (*this - other).length(); }
};

struct Size {
    float width = 0, height = 0;
    constexpr Size() = default;
    constexpr Size(float width, float height) : width(width), height(height) {}
    constexpr bool operator==(const Size&) const = default;
    constexpr Size operator*(float k) const { return {width * k, height * k}; }
};

struct Rect {
    float x = 0, y = 0, width = 0, height = 0;
    constexpr Rect() = default;
    constexpr Rect(float x, float y, float width, float height) : x(x), y(y), width(width), height(height) {}
    constexpr Rect(Point origin, Size size) : Rect(origin.x, origin.y, size.width, size.height) {}
    constexpr bool operator==(const Rect&) const = default;
    constexpr Point origin() const { return {x, y}; }
    constexpr Size size() const { return {width, height}; }
    constexpr Point centre() const { return {x + width / 2, y + height / 2}; }
    constexpr float right() const { return x + width; }
    constexpr float top() const { return y + height; }
    constexpr bool contains(Point p) const { return p.x >= x && p.x <= right() && p.y >= y && p.y <= top(); }
    bool intersects(const Rect& other) const;
    // What both cover; of size 0 when they are apart.
    Rect common(const Rect& other) const;
};

struct Colour {
    std::uint8_t r = 255, g = 255, b = 255, a = 255;
    constexpr Colour() = default;
    constexpr Colour(int r, int g, int b, int a = 255)
        : r(std::uint8_t(r)), g(std::uint8_t(g)), b(std::uint8_t(b)), a(std::uint8_t(a)) {}
    constexpr bool operator==(const Colour&) const = default;

    static const Colour white, black, red, green, blue, yellow, grey;
};
inline constexpr Colour Colour::white{255, 255, 255}, Colour::black{0, 0, 0}, Colour::red{255, 0, 0},
    Colour::green{0, 255, 0}, Colour::blue{0, 0, 255}, Colour::yellow{255, 255, 0}, Colour::grey{166, 166, 166};

// x' = a x + c y + tx, y' = b x + d y + ty.
struct Affine {
    float a = 1, b = 0, c = 0, d = 1, tx = 0, ty = 0;
    Point apply(Point p) const { return {a * p.x + c * p.y + tx, b * p.x + d * p.y + ty}; }
    // The upright box around the transformed rectangle.
    Rect apply(const Rect& rect) const;
    // First this, then the outer one.
    Affine then(const Affine& outer) const;
    // All zero where a scale of 0 leaves no way back.
    Affine inverse() const;
};
