#pragma once
#include <cstddef>

#include "base/Complain.h"

// The body of a front door whose screen is still to come. It complains as an opener does that nobody has registered.
inline std::nullptr_t notBuilt(const char* name) {
    complain("%s is not there yet", name);
    return nullptr;
}
