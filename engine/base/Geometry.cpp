/*
 * Measures and combines rectangles and affine transforms in floats, with a Rect held as its lower
 * left corner and its size.
 */
#include "base/Geometry.h"

#include <algorithm>
#include <cmath>

float Point::length() const {
    return std::hypot(x, y);
}

bool Rect::intersects(const Rect& other) const {
    // Edges count: rectangles that only touch do intersect, though their common part has no area.
    return x <= other.right() && other.x <= right() && y <= other.top() && other.y <= top();
}

Rect Rect::common(const Rect& other) const {
    float left = std::max(x, other.x), bottom = std::max(y, other.y);
    return {left, bottom, std::max(0.0f, std::min(right(), other.right()) - left),
            std::max(0.0f, std::min(top(), other.top()) - bottom)};
}

Rect Affine::apply(const Rect& rect) const {
    // All four corners are needed, since a rotation can make any of them the outermost.
    Point corners[] = {apply(rect.origin()), apply(Point(rect.right(), rect.y)), apply(Point(rect.x, rect.top())),
                       apply(Point(rect.right(), rect.top()))};
    auto [left, right] = std::minmax({corners[0].x, corners[1].x, corners[2].x, corners[3].x});
    auto [bottom, top] = std::minmax({corners[0].y, corners[1].y, corners[2].y, corners[3].y});
    return {left, bottom, right - left, top - bottom};
}

// Scaling by 2 and then shifting by 10 takes x = 3 to 16; the other order gives 26.
Affine Affine::then(const Affine& o) const {
    return {o.a * a + o.c * b, o.b * a + o.d * b,          o.a * c + o.c * d,
            o.b * c + o.d * d, o.a * tx + o.c * ty + o.tx, o.b * tx + o.d * ty + o.ty};
}

Affine Affine::inverse() const {
    float area = a * d - b * c;
    if (area == 0) return {0, 0, 0, 0, 0, 0};
    // Scale 2 with shift 10 turns into scale 0.5 with shift -5, which takes 16 back to 3.
    float k = 1 / area;
    return {d * k, -b * k, -c * k, a * k, (c * ty - d * tx) * k, (b * tx - a * ty) * k};
}
