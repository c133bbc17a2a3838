// The step "monkey N SEED": one gesture a frame, the same for the same seed. "monkey within N SEED" keeps to the
// dialog or scene in which it begins, and ends when that has gone.
#include <random>

#include "UI/common/widgets/EditBox2.h"
#include "UI/common/widgets/SpriteButton.h"
#include "app/Hand.h"
#include "app/Sight.h"
#include "app/Tour.h"
#include "input/Keys.h"
#include "input/ScrollView.h"
#include "input/Touches.h"
#include "scene/Scene.h"
#include "scene/Stage.h"

namespace {

// Among them the marks of a chat line: the separator of a link, a face, and the # of a colour.
const char* const typed[] = {"1", "0", "99999999999", "-7", "云中子", "a b", "%s%n", "|gm|!01#", "\n"};

class Monkey {
public:
    Monkey(unsigned seed, bool stays) : random_(seed), stays_(stays) {}

    void act(bool onControl) {
        if (keyboard::getClient() && oneIn(3)) return type();
        if (onControl)
            if (const std::vector<Rect> all = controls(); !all.empty()) return tap(within(all[below(all.size())]));
        if (oneIn(50)) return keys::back();
        const Rect area = playground();
        const Point from = within(area);
        oneIn(4) ? drag(from, within(area)) : tap(from);
    }

private:
    size_t below(size_t count) { return random_() % count; }
    bool oneIn(size_t count) { return below(count) == 0; }
    bool leaves() { return !stays_ && oneIn(20); }
    Point within(const Rect& box) {
        const float x = float(below(1000)) / 1000, y = float(below(1000)) / 1000;
        return {box.x + x * box.width, box.y + y * box.height};
    }

    static Rect window() { return {{}, Stage::get().getSize()}; }

    // What can be seen of those in front. A list counts as one, for its rows. Close buttons are mostly passed
    // over, or he would be out of every dialog before he had tried it.
    std::vector<Rect> controls() {
        const bool mayLeave = leaves();
        std::vector<Rect> all;
        for (const sight::Seen& seen : sight::all()) {
            if (!seen.inFront) continue;
            auto* button = dynamic_cast<SpriteButton*>(seen.node);
            if (button ? button->isDisabled()
                       : !dynamic_cast<ScrollView*>(seen.node) && !dynamic_cast<EditBox2*>(seen.node))
                continue;
            if (button && !mayLeave && sight::promisesToClose(button)) continue;
            const Rect box = seen.node->getWorldBox().common(seen.clip).common(window());
            if (box.width > 0 && box.height > 0) all.push_back(box);
        }
        return all;
    }

    // A tap beside a dialog would often close it before anything in it has been tried.
    Rect playground() {
        const Node* dialog = sight::topDialog();
        return dialog && !leaves() ? dialog->getWorldBox().common(window()) : window();
    }

    void type() {
        if (oneIn(5)) return keyboard::backspace();
        keyboard::type(typed[below(std::size(typed))]);
        if (oneIn(3)) keyboard::type("\n");
    }

    static void tap(Point at) {
        touches::began(0, at);
        touches::ended(0, at);
    }

    static void drag(Point from, Point to) {
        touches::began(0, from);
        touches::moved(0, (from + to) * 0.5f);
        touches::moved(0, to);
        touches::ended(0, to);
    }

    std::mt19937 random_;
    bool stays_;
};

void play(const std::string& rest, bool stays) {
    const auto arguments = tour::numbers(rest, 2);
    Monkey monkey(unsigned(arguments[1]), stays);
    Node* dialog = sight::topDialog();
    const WeakPtr<Node> place(dialog ? dialog : Stage::get().getScene());
    for (int i = 0; i < int(arguments[0]) && (!stays || (place && place->isOnStage())); ++i) {
        monkey.act(i % 2 == 0);
        hand::wait(1);
    }
}

const TourStep steps[] = {
    {"monkey", [](const std::string& rest) { play(rest, false); }},
    {"monkey within", [](const std::string& rest) { play(rest, true); }},
};

}  // namespace
