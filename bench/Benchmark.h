#pragma once
#include <functional>
#include <string>

// Registers itself under the name by which it is started.
struct Benchmark {
    Benchmark(std::string name, std::function<void()> run);
};

// The middle of several runs, in milliseconds.
double medianTime(int runs, const std::function<void()>& run);
