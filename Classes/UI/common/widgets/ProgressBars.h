#pragma once
#include <algorithm>
#include <string>

#include "scene/Node.h"

class Sprite;

// How full a bar is, from 0 to 1. Numbers of the server or a table may be 0 or contradict each other.
inline float barShare(double part, double whole) {
    return whole > 0 ? float(std::clamp(part / whole, 0.0, 1.0)) : 0;
}

// A bar whose picture is cut on the right. Its size is 0, and its position the centre of its look.
class SimpleProgressBar : public Node {
public:
    static SimpleProgressBar* create(const std::string& background, const std::string& bar,
                                     const std::string& overlay = "");
    // 0 to 1; what is no number counts as 0.
    void setProgress(float share);

private:
    RefPtr<Sprite> bar_;
    Size fullSize_;
};

// A bar whose picture is stretched along a track, given by shares of the background: from `start` to `end`, at `y`.
// The unused argument came with the game.
class SimpleProgressBar2 : public Node {
public:
    static SimpleProgressBar2* create(const std::string& background, const std::string& track, const std::string& bar,
                                      bool unused, float start, float end, float y);
    void setProgress(float share);

private:
    RefPtr<Sprite> bar_;
    float length_ = 0;
};
