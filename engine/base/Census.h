#pragma once
#include <atomic>

// How many there are at present, for finding what a screen leaves behind.
namespace census {
inline std::atomic<int> objects, touchDelegates, subscribers;
}
