/*
 * Reads a tour into a flat list of lines, then finds for each the step whose words it begins with
 * and runs it. Steps put themselves into a shared map through TourStep objects, mostly before the
 * tour starts. A step fails by throwing StepFailed, which runStep turns into a report and false,
 * and that ends the tour. Mere complaints let it go on, but close() then makes the result false.
 */
#include "app/Tour.h"

#include <chrono>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <map>

#include "app/Frames.h"
#include "app/Hand.h"
#include "app/Shake.h"
#include "app/TourReport.h"
#include "base/Log.h"
#include "time/FrameLoop.h"

namespace {
// Built on first use, so that it is there for whichever file's static TourStep comes first.
std::map<std::string, std::function<void(const std::string&)>>& steps() {
    static std::map<std::string, std::function<void(const std::string&)>> all;
    return all;
}
unsigned actionFrame = 0;
}  // namespace

// Registering the same words again replaces the earlier step.
TourStep::TourStep(std::string words, std::function<void(const std::string&)> run) {
    steps()[words] = run;
}

namespace tour {

// An included file is named as seen from the one that includes it.
static bool read(const std::filesystem::path& path, std::vector<Line>& lines, int depth = 0) {
    // The tour itself has depth 0, so includes may nest eight deep. A file that includes itself is
    // stopped at depth 9, where it still opens; this is how the message below tells the two cases
    // apart.
    constexpr int deepest = 8;
    constexpr std::string_view include = "include ";
    std::ifstream file(path);
    if (!file || depth > deepest) {
        tourReport::tellFailure(path.string() + (file ? " includes itself" : " is missing"));
        return false;
    }
    int number = 0;
    for (std::string line; std::getline(file, line);) {
        // Skipped lines count too, so that a report gives the line's place in its own file.
        ++number;
        if (line.ends_with('\r')) line.pop_back();
        if (line.empty() || line[0] == '#') continue;
        if (!line.starts_with(include))
            lines.push_back({path, number, line});
        else if (!read(path.parent_path() / line.substr(include.size()), lines, depth + 1))
            return false;
    }
    return true;
}

bool run(const std::string& path) {
    std::vector<Line> lines;
    if (!read(path, lines)) return false;
    if (!shake::place().empty() && !shake::rewrite(lines)) {
        tourReport::tellFailure("the tour has no shot " + shake::place());
        return false;
    }
    for (const auto& [file, number, line] : lines) {
        tourReport::beginStep(file, number, line);
        // Asked after beginStep, so that the failure names the step that could no longer begin.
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
            // The words must end where the line does or at a space: "waiting" is not "wait". The
            // map is gone through backwards because longer words sort after the shorter ones they
            // begin with.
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

// The empty text is found in any complaint, so excusing them all takes the bare word "anything";
// an empty text in quotes is refused.
static const TourStep allow("allow", [](const std::string& rest) {
    if (rest == "anything") return tourReport::allow("");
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
    // From "a b" in quotes followed by 12 come two words, a b and 12. A quote that is never closed
    // reaches to the end of the text.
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
        // strtof stops at the first character it cannot use: "12px" leaves "px" and fails.
        if (*end) throw StepFailed("\"" + word + "\" is no number");
    }
    if (all.size() != count) throw StepFailed(format("it takes %d numbers", int(count)));
    return all;
}

void waitUntil(const std::function<bool()>& condition, float seconds, const std::string& what) {
    auto start = std::chrono::steady_clock::now();
    auto passed = [&] { return std::chrono::duration<float>(std::chrono::steady_clock::now() - start).count(); };
    // The condition is asked before a frame passes, so one that already holds costs no time.
    for (int frame = 0; !condition(); ++frame) {
        if (FrameLoop::get().hasEnded()) throw StepFailed("the program has ended");
        // Game time is frames times interval: 2 seconds at 1/60 are about 120 frames. In lockstep
        // that alone decides; otherwise the clock must have run over as well, so quick frames do
        // not cut the wait short.
        if (float(frame) * FrameLoop::get().getInterval() > seconds && (frames::isLockstep() || passed() > seconds))
            throw StepFailed(what + " did not come");
        hand::wait(1);
    }
}

}  // namespace tour
