/*
 * Keeps a table of command line options by name and fills the one Options object through it.
 * Constructing an Option only adds its entry to the table; readOptions() later looks each name up
 * and hands the value to the entry's function, which stores it and may refuse it. So all options
 * have to be registered before readOptions() runs.
 */
#include "app/Options.h"

#include <cstdio>
#include <cstdlib>
#include <map>

#include "base/Log.h"

namespace {
struct Entry {
    std::string argument, help;
    std::function<bool(const std::string&)> take;
};
// A static inside the function is made on first use, so an Option built during static
// initialisation in another file finds the table ready, whatever order the files come in.
std::map<std::string, Entry>& entries() {
    static std::map<std::string, Entry> all;
    return all;
}

auto text(std::string Options::*place) {
    return [place](const std::string& value) {
        Options::get().*place = value;
        return !value.empty();
    };
}

auto directory(std::string Options::*place) {
    return [place](std::string value) {
        // Keeps the form of the defaults, which end in a slash too: "out" is stored as "out/".
        if (!value.ends_with('/')) value += '/';
        Options::get().*place = value;
        return true;
    };
}

bool takeSize(const std::string& value) {
    int width = 0, height = 0;
    if (std::sscanf(value.c_str(), "%dx%d", &width, &height) != 2 || width < 1 || height < 1) return false;
    Options::get().size = Size(float(width), float(height));
    return true;
}

bool takeFrames(const std::string& value) {
    // atoi() gives 0 for text that does not begin with a number, so "abc" is refused just as 0 is.
    Options::get().frames = std::atoi(value.c_str());
    return Options::get().frames > 0;
}

bool takeRealtime(const std::string&) {
    return Options::get().realtime = true;
}

const Option all[] = {
    {"--package", "DIR", "the game package", directory(&Options::package)},
    {"--data", "DIR", "the writable directory", directory(&Options::data)},
    {"--service", "URL", "the web service", text(&Options::service)},
    {"--size", "WxH", "size of the window", takeSize},
    {"--frames", "N", "stop after N frames", takeFrames},
    {"--shot", "FILE.png", "a picture of the window at the end", text(&Options::shot)},
    {"--tree", "FILE", "the nodes as text at the end", text(&Options::tree)},
    {"--tour", "FILE", "steps to go through, one a line", text(&Options::tour)},
    {"--realtime", "", "no faster than real time without a display", takeRealtime},
};
}  // namespace

Options& Options::get() {
    static Options options;
    return options;
}

Option::Option(std::string name, std::string argument, std::string help, std::function<bool(const std::string&)> take) {
    // A name registered twice keeps the later entry.
    entries()[name] = {argument, help, take};
}

void listOptions() {
    for (const auto& [name, entry] : entries())
        logLine("  %s %s: %s", name.c_str(), entry.argument.c_str(), entry.help.c_str());
}

bool readOptions(int count, char** arguments) {
    for (int i = 1; i < count; ++i) {
        std::string name = arguments[i];
        auto found = entries().find(name);
        if (found == entries().end()) {
            logLine("There is no option \"%s\".", name.c_str());
            listOptions();
            return false;
        }
        const Entry& entry = found->second;
        if (!entry.argument.empty() && i + 1 == count) {
            logLine("%s needs %s.", name.c_str(), entry.argument.c_str());
            return false;
        }
        // Steps over the value, so that after "--size 800x600" the next round does not look
        // 800x600 up as an option.
        std::string value = entry.argument.empty() ? "" : arguments[++i];
        if (!entry.take(value)) {
            logLine("%s cannot use \"%s\".", name.c_str(), value.c_str());
            return false;
        }
    }
    return true;
}
