/*
 * Registers the options of the shake and rewrites a tour's lines for it. rewrite() finds the shot
 * whose stem equals place(), drops what follows it, and appends the monkey with his gestures and
 * seed. With --then the servers get new options first, and the way home is left out.
 */
#include "app/Shake.h"

#include <algorithm>
#include <filesystem>

#include "app/Options.h"

namespace {

std::string picture, seed = "1", gestures = "1000", mischief;

auto into(std::string& place) {
    // Keeps a reference to one of the strings above, which last as long as the program, so the
    // function can be called long after this returns.
    return [&place](const std::string& value) { return !(place = value).empty(); };
}

const Option options[] = {
    {"--shake", "PICTURE", "the monkey takes the tour over at that shot, and the way home is tried after him",
     into(picture)},
    {"--seed", "N", "of that monkey", into(seed)},
    {"--gestures", "N", "how many he makes", into(gestures)},
    {"--then", "\"OPTIONS\"", "for the local servers from then on; with them only a breakdown fails the tour",
     into(mischief)},
};

std::string stemOf(const std::string& name) {
    return std::filesystem::path(name).stem();
}

// These pages show samples outside the game, and no road leads from them into it.
bool showsSamples(const tour::Line& line) {
    return line.text == "engine" || line.text == "widgets";
}

}  // namespace

std::string shake::place() {
    return stemOf(picture);
}

bool shake::rewrite(std::vector<tour::Line>& lines) {
    const std::string shot = "shot ";
    const auto last = std::ranges::find_if(lines, [&](const tour::Line& line) {
        // Folder and ending do not count: "--shake home" finds "shot pictures/home.png".
        return line.text.starts_with(shot) && stemOf(line.text.substr(shot.size())) == place();
    });
    if (last == lines.end()) return false;
    // The chosen shot itself stays and becomes a settle below.
    lines.erase(last + 1, lines.end());
    // The same frames pass, but nothing is drawn.
    for (tour::Line& line : lines)
        if (line.text.starts_with(shot)) line.text = "settle";

    const auto add = [&](const std::string& text) { lines.push_back({lines.back().file, lines.back().number, text}); };
    if (!mischief.empty()) {
        add("allow anything");
        add("server " + mischief);
    }
    add("monkey " + gestures + " " + seed);
    if (mischief.empty() && std::ranges::none_of(lines, showsSamples)) add("go home");
    return true;
}
