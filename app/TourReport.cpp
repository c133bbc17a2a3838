/*
 * Gathers what goes wrong during a tour and prints it with the step's place, a picture and the end
 * of the log. open() comes first: it sends stderr to the log and starts taking complaints, which
 * may arrive from other threads and wait in a list until tellComplaints prints them. beginStep
 * sets the place that later messages name. Complaints and failures both set the same flag, from
 * which close() draws its verdict.
 */
#include "app/TourReport.h"

#include <algorithm>
#include <cstdio>
#include <deque>
#include <filesystem>
#include <fstream>
#include <mutex>
#include <set>
#include <utility>
#include <vector>

#include "app/Window.h"
#include "base/Complain.h"
#include "base/Log.h"
#include "scene/Scene.h"
#include "scene/Stage.h"

namespace {

constexpr std::size_t logLinesShown = 8, textsShown = 40;

struct Excuse {
    std::string text, place;
    bool needed = false;
};

struct Report {
    std::string folder, place = "the start";
    int line = 0;
    bool failed = false;
    std::vector<Excuse> excuses;
    // Complaints already printed; the same one is not told twice in a tour.
    std::set<std::string> told;
    // The servers complain from their threads.
    std::mutex mutex;
    std::vector<std::string> complaints;
};
// Never destroyed, so that a complaint or crash during the program's exit still finds it.
Report& report = *new Report;

void say(const std::string& line) {
    std::puts(line.c_str());
    // Flushed at once, so that the line is not lost if the program breaks down next.
    std::fflush(stdout);
}

bool isExcused(const std::string& complaint) {
    // Only the first excuse that fits is marked as needed; a later one that fits the same
    // complaint gains nothing from it.
    for (Excuse& excuse : report.excuses)
        if (complaint.find(excuse.text) != std::string::npos) return excuse.needed = true;
    return false;
}

void leavePicture() {
    const std::string name = format("%sfailed-%d", report.folder.c_str(), report.line);
    std::ofstream(name + ".txt") << Stage::get().describe();
    if (Window::get() && Window::get()->savePicture(name + ".png"))
        say("    picture: " + name + ".png, its nodes in .txt");
}

void collectTexts(const Node& node, bool pictures, std::vector<std::string>& texts) {
    // A hidden node hides all below it. Further down, a text equal to the one just before it is
    // left out.
    if (!node.isVisible()) return;
    const std::string text = node.getShownText();
    const bool isPicture = text.ends_with(".png") || text.ends_with(".jpg");
    if (!text.empty() && isPicture == pictures && (texts.empty() || texts.back() != text)) texts.push_back(text);
    for (const auto& child : node.getChildren()) collectTexts(*child, pictures, texts);
}

void tellEndOfLog() {
    std::deque<std::string> last;
    std::ifstream log(report.folder + "log.txt");
    for (std::string line; std::getline(log, line);) {
        last.push_back(line);
        if (last.size() > logLinesShown) last.pop_front();
    }
    say("    the end of " + report.folder + "log.txt:");
    for (const std::string& line : last) say("        " + line);
}

void tellCrash() {
    // Unlike tellFailure, this neither takes the lock nor touches the stage, as a crash may come
    // in the middle of work on either.
    if (report.folder.empty()) return;
    say(report.place + "\n    FAILED: the program breaks down");
    tellEndOfLog();
}

}  // namespace

// The sanitizers call these when they have found something.
extern "C" void __asan_on_error() {
    tellCrash();
}
extern "C" void __ubsan_on_report() {
    tellCrash();
}

namespace tourReport {

std::string topmost(bool pictures) {
    std::vector<std::string> texts;
    if (const Scene* scene = Stage::get().getScene()) collectTexts(*scene, pictures, texts);
    std::string line = pictures ? "topmost pictures:" : "topmost texts:";
    // With 50 texts it starts at 10 and shows the last 40; with 3 it starts at 0. Without the min
    // the unsigned difference would wrap around.
    for (std::size_t i = texts.size() - std::min(texts.size(), textsShown); i < texts.size(); ++i)
        line += " \"" + texts[i] + "\"";
    return line;
}

bool open(const std::string& folder) {
    std::error_code failure;
    std::filesystem::remove_all(folder, failure);
    std::filesystem::create_directories(folder, failure);
    std::FILE* log = std::fopen((folder + "log.txt").c_str(), "w");
    // The errors of the two calls above are ignored; whether the log can be opened decides.
    if (!log) {
        logLine("The tour cannot write to \"%s\".", folder.c_str());
        return false;
    }
    // Written out line by line, because tellEndOfLog reads the file through a stream of its own
    // while this one stays open.
    std::setvbuf(log, nullptr, _IOLBF, BUFSIZ);
    // The stream only: the sanitizers go on writing to the terminal.
    stderr = log;
    // Set only once the log is open: while it is empty, tellFailure and tellCrash stay silent.
    report.folder = folder;
    setComplaintReader([](const std::string& complaint) {
        const std::lock_guard lock(report.mutex);
        report.complaints.push_back(complaint);
    });
    return true;
}

const std::string& getFolder() {
    return report.folder;
}

void beginStep(const std::string& file, int number, const std::string& line) {
    report.line = number;
    report.place = format("%s:%d: %s", file.c_str(), number, line.c_str());
    logLine("--- %d: %s", number, line.c_str());
}

void allow(const std::string& text) {
    report.excuses.push_back({text, report.place});
}

void tellComplaints() {
    std::vector<std::string> complaints;
    {
        const std::lock_guard lock(report.mutex);
        // Taken out under the lock and printed after it, so that a complaining thread does not
        // wait for the picture.
        complaints.swap(report.complaints);
    }
    std::string lines;
    for (const std::string& complaint : complaints)
        if (!isExcused(complaint) && report.told.insert(complaint).second) lines += "\n    COMPLAINT: " + complaint;
    if (lines.empty()) return;
    say(report.place + lines);
    // Only the first complaint of a tour leaves a picture.
    if (!std::exchange(report.failed, true)) leavePicture();
}

void tellFailure(const std::string& why) {
    if (report.folder.empty()) return;
    // Set before tellComplaints, which then leaves the picture to this function.
    report.failed = true;
    tellComplaints();
    say(report.place + "\n    FAILED: " + why);
    leavePicture();
    say("    " + topmost());
    tellEndOfLog();
}

bool close() {
    tellComplaints();
    // Unneeded excuses are told only after a tour without failure; one cut short may not have
    // reached what they were for.
    if (report.failed) return false;
    for (const Excuse& excuse : report.excuses)
        if (!excuse.needed) say(excuse.place + "\n    was not needed");
    return true;
}

}  // namespace tourReport
