/*
 * Runs the one benchmark named on the command line and tells by the exit code whether it kept its
 * limits. Benchmark objects enter their functions in a map before main starts; main looks up the
 * name and calls the function, which measures with medianTime and kilobytesLeftBy and hands its
 * figures to report. One figure beyond its limit is enough to make the exit code 1.
 */
#include <malloc.h>

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <map>
#include <vector>

#include "Benchmark.h"
#include "time/FrameLoop.h"

namespace {
bool beyondLimit = false;

// The map is created on first use, because the Benchmark objects of other files may be constructed
// before this file's own variables.
std::map<std::string, std::function<void()>>& benchmarks() {
    static std::map<std::string, std::function<void()>> all;
    return all;
}
}  // namespace

Benchmark::Benchmark(std::string name, std::function<void()> run) {
    benchmarks()[name] = run;
}

// Needs at least one run. With an even number it takes the upper of the two middle times, the 26th
// of 50.
double medianTime(int runs, const std::function<void()>& run) {
    std::vector<double> times;
    for (int i = 0; i < runs; ++i) {
        auto start = std::chrono::steady_clock::now();
        run();
        times.push_back(std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count());
    }
    std::sort(times.begin(), times.end());
    return times[times.size() / 2];
}

double kilobytesLeftBy(int runs, const std::function<void()>& run) {
    const auto inUseAfterRound = [&] {
        for (int i = 0; i < runs; ++i) run();
        FrameLoop::get().frame(0);
        return double(mallinfo2().uordblks) / 1024;
    };
    // In the first round the caches fill, those of the allocator too; a leak goes on in the second.
    const double before = inUseAfterRound();
    return inUseAfterRound() - before;
}

void report(const std::string& what, double figure, double limit, const char* unit) {
    std::printf("%s: %.2f %s (at most %g)\n", what.c_str(), figure, unit, limit);
    beyondLimit |= figure > limit;
}

int main(int count, char** arguments) {
    auto found = count == 2 ? benchmarks().find(arguments[1]) : benchmarks().end();
    if (found == benchmarks().end()) {
        std::printf("bench NAME, with one of:");
        for (const auto& [name, run] : benchmarks()) std::printf(" %s", name.c_str());
        std::printf("\n");
        return 1;
    }
    found->second();
    return beyondLimit;
}
