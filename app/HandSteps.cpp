// The steps of a tour that name something on the screen.
#include <cstdlib>
#include <variant>

#include "UI/common/base/Dialog.h"
#include "app/Hand.h"
#include "app/Sight.h"
#include "app/Target.h"
#include "app/Tour.h"
#include "input/Touches.h"

namespace {

using Place = std::variant<Point, Target>;

// A step's arguments, read from left to right.
class Arguments {
public:
    explicit Arguments(const std::string& rest) : rest_(rest) {}

    bool takes(std::string_view word) {
        skipSpaces();
        if (!rest_.starts_with(word)) return false;
        rest_.erase(0, word.size());
        return true;
    }

    double number() {
        char* end = nullptr;
        const double value = std::strtod(rest_.c_str(), &end);
        if (end == rest_.c_str()) throw StepFailed("a number or a text in quotes is missing");
        rest_.erase(0, size_t(end - rest_.c_str()));
        return value;
    }

    Point point() {
        const double x = number();
        return {float(x), float(number())};
    }

    Target target() {
        Target target;
        if (takes("tag ")) {
            target.tag = int(std::int64_t(number()));  // some are unsigned 32-bit ids
        } else {
            target.exactly = takes("exactly ");
            const size_t end = takes("\"") ? rest_.find('"') : std::string::npos;
            if (end == std::string::npos) throw StepFailed("it takes a text in quotes or a tag");
            target.text = rest_.substr(0, end);
            rest_.erase(0, end + 1);
        }
        if (takes("#"))
            target.number = std::max(1, int(number()));
        else if (takes("near "))
            target.near = std::make_shared<Target>(this->target());
        return target;
    }

    Place place() {
        if (takes("there")) return hand::lastPlace();
        const bool isThing = rest_.starts_with('"') || rest_.starts_with("tag ") || rest_.starts_with("exactly ");
        return isThing ? Place(target()) : Place(point());
    }

    // The last argument, which may be left out.
    float lastOr(float usual) {
        skipSpaces();
        const float value = rest_.empty() ? usual : float(number());
        end();
        return value;
    }

    void end() {
        skipSpaces();
        if (!rest_.empty()) throw StepFailed("\"" + rest_ + "\" is too much");
    }

private:
    void skipSpaces() { rest_.erase(0, rest_.find_first_not_of(' ')); }

    std::string rest_;
};

// What is about to come by itself gets a moment before the lists are searched, which would stop one that is gliding.
bool isTimeToScroll(int frame) {
    return frame % 60 == 20;
}

// topDialog() may be a strip of the home map, too. That is no Dialog: the rest of the screen stays within reach.
bool isBehindDialog(const Node* node) {
    Node* top = sight::topDialog();
    return sight::enclosing<Dialog>(top) && !top->isAncestorOf(node) && top->isDrawnAbove(node);
}

// As a player does, waits a little for it to come, to be free of a waiting indicator and to stand still.
Point reach(const Place& place) {
    if (auto* point = std::get_if<Point>(&place)) return *point;
    const Target& target = std::get<Target>(place);
    constexpr int patience = 180, longestMove = 60;
    std::optional<Point> before;
    for (int frame = 0, moving = 0; frame < patience; ++frame, hand::wait(1)) {
        Node* node = target.find();
        if ((!node || isBehindDialog(node)) && isTimeToScroll(frame)) node = target.scrollTo();
        if (!node || isBehindDialog(node)) continue;
        const Point at = middleOf(node);
        if (std::exchange(before, at) == at || ++moving > longestMove) return at;
    }
    throw StepFailed(target.find() ? "it lies behind a dialog" : "nothing in sight shows it");
}

void tap(const std::string& rest) {
    Arguments arguments(rest);
    const Place place = arguments.place();
    arguments.end();
    hand::tap(reach(place));
}

void quickTap(const std::string& rest) {
    Arguments arguments(rest);
    const Place place = arguments.place();
    arguments.end();
    hand::quickTap(reach(place));
}

void hold(const std::string& rest) {
    Arguments arguments(rest);
    const Place place = arguments.place();
    const int frames = int(arguments.lastOr(60));
    const Point at = reach(place);
    hand::press(at);
    hand::wait(frames);
    touches::ended(0, at);
    hand::wait(1);
}

// A hold in parts, for a tour that looks at what happens meanwhile.
Point finger;

void press(const std::string& rest) {
    hand::press(finger = reach(Arguments(rest).place()));
    hand::wait(1);
}

void moveFinger(const std::string& rest) {
    Arguments arguments(rest);
    touches::moved(0, finger = arguments.takes("by ") ? finger + arguments.point() : reach(arguments.place()));
    hand::wait(1);
}

void release(const std::string&) {
    touches::ended(0, finger);
    hand::wait(1);
}

void drag(const std::string& rest) {
    Arguments arguments(rest);
    const Place start = arguments.place();
    const bool relative = arguments.takes("by ");
    const Place end = relative ? arguments.point() : arguments.place();
    arguments.end();
    // The end first: what is picked up has to stay where it was found.
    const Point to = reach(end), from = reach(start);
    hand::drag(from, relative ? from + to : to);
}

void waitText(const std::string& rest) {
    Arguments arguments(rest);
    const Target target = arguments.target();
    int frame = 0;
    tour::waitUntil([&] { return target.find() || (isTimeToScroll(frame++) && target.scrollTo()); },
                    arguments.lastOr(10), "the text");
}

// What is only scrolled away is not gone.
void waitGone(const std::string& rest) {
    Arguments arguments(rest);
    const Target target = arguments.target();
    tour::waitUntil([&] { return !target.find() && !target.scrollTo(); }, arguments.lastOr(10), "its end");
}

const TourStep steps[] = {
    {"tap", tap},     {"quick tap", quickTap}, {"hold", hold},
    {"press", press}, {"move", moveFinger},    {"release", release},
    {"drag", drag},   {"wait text", waitText}, {"wait gone", waitGone},
};

}  // namespace
