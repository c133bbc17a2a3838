#pragma once
#include <cstddef>
#include <deque>
#include <string>

// Loads pictures a little on each frame, under the waiting indicator. Its owner adds names, calls asynLoad() on every
// frame and builds itself when that is not 0.
class ResPreloader {
public:
    enum Result { Loading = 0, Finished = 1, Nothing = 2 };

    void add(const std::string& picture) { pending_.push_back(picture); }
    int asynLoad();
    float getLoadRatio() const;

private:
    std::deque<std::string> pending_;
    std::size_t total_ = 0;  // set by the first step
};
