#pragma once
#include <map>
#include <optional>
#include <random>

#include "devserver/replies/Reply.h"

namespace devserver {

// For the setting "noise": replies that were sent before, once more and unasked; whole, cut short or with a byte
// changed.
class Noise {
public:
    void remember(const Reply& reply);
    // Some twenty times a second.
    std::optional<Reply> next(unsigned seed);

private:
    // The last of each kind, so that the frequent ones do not crowd the others out.
    std::map<std::string, Reply> sent_;
    std::optional<std::mt19937> lot_;
    double due_ = 0;
};

}  // namespace devserver
