#include "app/Tour.h"

#include <chrono>
#include <cstdlib>
#include <fstream>
#include <map>

#include "app/Frames.h"
#include "app/Hand.h"
#include "app/TourReport.h"
#include "base/Log.h"
#include "time/FrameLoop.h"

namespace {
std::map<std::string, std::function<void(const std::string&)>>& steps() {
    static std::map<std::string, std::function<void(const std::string&)>> all;
    return all;
}
unsigned actionFrame = 0;
}  // namespace

TourStep::TourStep(std::string words, std::function<void(const std::string&)> run) {
    steps()[words] = run;
}

namespace tour {

bool run(const std::string& path) {
    std::ifstream file(path);
    if (!file) {
        logLine("Tour \"%s\" is missing.", path.c_str());
        return false;
    }
    int number = 0;
    for (std::string line; std::getline(file, line);) {
        ++number;
        if (line.ends_with('\r')) line.pop_back();
        if (line.empty() || line[0] == '#') continue;
        tourReport::beginStep(path, number, line);
        if (FrameLoop::get().hasEnded()) {
            tourReport::tellFailure("the program has ended before");
            return false;
        }
        if (!runStep(line)) return false;
        // The lines at the top also excuse what the start has complained of.
        if (!line.starts_with("allow ")) tourReport::tellComplaints();
    }
    return tourReport::close();
}

bool runStep(const std::string& line) {
    try {
        // "wait text" before "wait"
        for (auto step = steps().rbegin(); step != steps().rend(); ++step) {
            const auto& [words, run] = *step;
            if (!line.starts_with(words) || (line.size() > words.size() && line[words.size()] != ' ')) continue;
            if (!words.starts_with("wait") && words != "allow") actionFrame = FrameLoop::get().getFrameCount();
            run(line.size() > words.size() ? line.substr(words.size() + 1) : "");
            return true;
        }
        throw StepFailed("no such step");
    } catch (const StepFailed& failure) {
        logLine("Step \"%s\" cannot be done: %s.", line.c_str(), failure.what());
        tourReport::tellFailure(failure.what());
        return false;
    }
}

static const TourStep allow("allow", [](const std::string& rest) {
    if (!rest.starts_with('"') || words(rest)[0].empty()) throw StepFailed("it takes a text in quotes");
    tourReport::allow(words(rest)[0]);
});

std::string pathOf(const std::string& name) {
    return name.starts_with('/') ? name : tourReport::getFolder() + name;
}

unsigned lastAction() {
    return actionFrame;
}

std::vector<std::string> words(const std::string& text) {
    std::vector<std::string> all;
    for (size_t at = 0; (at = text.find_first_not_of(' ', at)) != std::string::npos;) {
        bool quoted = text[at] == '"';
        size_t end = text.find(quoted ? '"' : ' ', at + 1);
        if (end == std::string::npos) end = text.size();
        all.push_back(text.substr(at + quoted, end - at - quoted));
        at = end + quoted;
    }
    return all;
}

std::vector<float> numbers(const std::string& text, size_t count) {
    std::vector<float> all;
    for (const auto& word : words(text)) {
        char* end = nullptr;
        all.push_back(std::strtof(word.c_str(), &end));
        if (*end) throw StepFailed("\"" + word + "\" is no number");
    }
    if (all.size() != count) throw StepFailed(format("it takes %d numbers", int(count)));
    return all;
}

void waitUntil(const std::function<bool()>& condition, float seconds, const std::string& what) {
    auto start = std::chrono::steady_clock::now();
    auto passed = [&] { return std::chrono::duration<float>(std::chrono::steady_clock::now() - start).count(); };
    for (int frame = 0; !condition(); ++frame) {
        if (FrameLoop::get().hasEnded()) throw StepFailed("the program has ended");
        if (float(frame) * FrameLoop::get().getInterval() > seconds && (frames::isLockstep() || passed() > seconds))
            throw StepFailed(what + " did not come");
        hand::wait(1);
    }
}

}  // namespace tour
