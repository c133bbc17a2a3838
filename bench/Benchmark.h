#pragma once
#include <functional>
#include <string>

// Registers itself under the name by which it is started.
struct Benchmark {
    Benchmark(std::string name, std::function<void()> run);
};

// The middle of several runs, in milliseconds.
double medianTime(int runs, const std::function<void()>& run);

// How much more memory is in use after so many runs.
double kilobytesLeftBy(int runs, const std::function<void()>& run);

// Prints a figure beside its limit. The program exits with 1 when one lies beyond.
//   report("list: opening", medianTime(20, open), 16);
void report(const std::string& what, double figure, double limit, const char* unit = "ms");
