/*
 * Turns what sight::all() lists into boxes on the stage and compares them with each other. The
 * constructor of Picture walks the nodes once and sorts them into texts, covers and buttons, each
 * with its order number; a higher number is drawn later and so lies on top. findings() then works
 * on these lists alone. The boxes hold for a single frame, so settle() belongs before it, or a
 * dialog still sliding in is measured halfway.
 */
#include "app/PictureCheck.h"

#include <algorithm>

#include "UI/common/base/Panel.h"
#include "UI/common/dialogs/PendingDlg.h"
#include "UI/common/guide/NewbieDlg.h"
#include "UI/common/widgets/SpriteButton.h"
#include "UI/common/widgets/TextAction.h"
#include "UI/common/widgets/TopLog.h"
#include "UI/panels/NotifyPanel.h"
#include "app/Hand.h"
#include "app/Sight.h"
#include "app/Target.h"
#include "app/TrialTaps.h"
#include "base/Log.h"
#include "core/SceneBase.h"
#include "draw/Label.h"
#include "draw/NineSlice.h"
#include "draw/Sprite.h"
#include "input/Touches.h"
#include "scene/Stage.h"

using sight::enclosing;
using sight::Seen;

namespace {
// In points: letters that only touch can still be read.
constexpr float tolerance = 2;

// Both sides have to exceed the tolerance: an overlap of 30 by 1.5 is a touch, one of 3 by 3 is
// more.
bool isMoreThanTouch(const Rect& overlap) {
    return overlap.width > tolerance && overlap.height > tolerance;
}

Rect around(const Rect& a, const Rect& b) {
    const float x = std::min(a.x, b.x), y = std::min(a.y, b.y);
    return {x, y, std::max(a.right(), b.right()) - x, std::max(a.top(), b.top()) - y};
}

bool isFloating(Node* node) {
    return enclosing<TextAction>(node) || enclosing<TopLog>(node) || enclosing<NotifyPanel>(node) ||
           enclosing<NewbieDlg>(node);
}

// The panels on a map are its figures' and move with it.
bool isChecked(const Seen& seen, bool hasDialog) {
    // With a dialog open, only what is in front counts. Otherwise the walk climbs to the node
    // directly below the SceneBase, and that one must be a Panel.
    if (hasDialog) return seen.inFront;
    for (Node* node = seen.node; node; node = node->getParent())
        if (dynamic_cast<SceneBase*>(node->getParent())) return dynamic_cast<Panel*>(node);
    return false;
}

// Sprites without a name are frames of figures and glows, which hide little of their box.
bool isPicture(Node* node) {
    return dynamic_cast<ColourLayer*>(node) || dynamic_cast<NineSlice*>(node) ||
           (dynamic_cast<Sprite*>(node) && !node->getShownText().empty());
}

std::string firstShownText(const Node* node, bool ofLabel) {
    if (!node->isVisible()) return "";
    std::string text = !ofLabel || dynamic_cast<const Label*>(node) ? node->getShownText() : "";
    for (const auto& child : node->getChildren())
        if (text.empty()) text = firstShownText(child, ofLabel);
    return text;
}

// As a tour would name it.
std::string nameOf(const Node* node) {
    // Labels are tried first: a button with a picture "ok.png" and a label "Yes" is called "Yes".
    // Text of other nodes serves only where no label has any.
    std::string text = firstShownText(node, true);
    if (text.empty()) text = firstShownText(node, false);
    std::ranges::replace(text, '\n', ' ');
    return text.empty() ? format("tag %d", node->getTag()) : '"' + text + '"';
}

// The picture as boxes on the stage. `order` is the place in drawing order.
class Picture {
public:
    Picture() {
        const bool hasDialog = sight::topDialog();
        int order = 0;
        for (const Seen& seen : sight::all()) {
            // One number for every node seen, skipped ones too, so that texts, covers and buttons
            // share one scale and can be compared across the lists.
            ++order;
            if (isFloating(seen.node)) continue;
            // Covers are taken before isChecked() narrows the choice, because a picture outside
            // the checked part can still hide something in it.
            if (isPicture(seen.node)) addCover(seen, order);
            if (!isChecked(seen, hasDialog)) continue;
            if (auto* label = dynamic_cast<Label*>(seen.node)) addText(label, seen.clip, order);
            if (auto* button = dynamic_cast<SpriteButton*>(seen.node)) addButton(button, seen.clip, order);
        }
    }

    std::vector<std::string> findings() {
        for (auto text = texts_.begin(); text != texts_.end(); ++text) {
            checkWindow(*text);
            checkButtonsOver(*text);
            // Texts stand in drawing order, so starting at text + 1 meets each pair once, with the
            // one beneath first.
            for (auto later = text + 1; later != texts_.end(); ++later) checkOverlap(*text, *later);
        }
        checkTaps();
        return findings_;
    }

private:
    struct Text {
        Label* label;
        int order;
        std::vector<Rect> ink;
        Rect box;  // around the ink
    };
    // With a null button it hides what was drawn before it, for isCovered(). With a button it
    // hides nothing there, but checkButtonsOver() looks for text beneath it.
    struct Cover {
        int order;
        Rect box;
        SpriteButton* button;  // whose look it is
    };
    struct Button {
        SpriteButton* button;
        int order;
    };

    void addText(Label* label, const Rect& clip, int order) {
        Text text{label, order};
        const Affine toWorld = label->toWorld();
        for (const Rect& glyph : label->getInk()) {
            const Rect shown = toWorld.apply(glyph).common(clip);
            if (shown.width <= 0 || shown.height <= 0) continue;
            // The first letter starts the box; joining it to the box not yet set would stretch the
            // result to wherever that lies.
            text.box = text.ink.empty() ? shown : around(text.box, shown);
            text.ink.push_back(shown);
        }
        if (!text.ink.empty()) texts_.push_back(text);
    }

    void addCover(const Seen& seen, int order) {
        Cover cover{order, seen.node->getWorldBox().common(seen.clip), enclosing<SpriteButton>(seen.node)};
        // Badges and tips hang over a button's edge.
        if (cover.button) cover.box = cover.box.common(cover.button->getWorldBox());
        covers_.push_back(cover);
    }

    void addButton(SpriteButton* button, const Rect& clip, int order) {
        const Rect box = button->getWorldBox();
        if (!button->isDisabled() && box.width > 0 && box.height > 0 && clip.contains(box.centre()))
            buttons_.push_back({button, order});
    }

    bool isCovered(Point place, int order) const {
        return std::ranges::any_of(covers_, [&](const Cover& cover) {
            return !cover.button && cover.order > order && cover.box.contains(place);
        });
    }

    // Where ink that can be seen meets the box.
    std::optional<Point> meets(const Text& text, const Rect& box) const {
        // The box around all letters is a quick test. Only when it meets are the letters compared
        // one by one, so that a gap between words is no fault.
        if (!text.box.intersects(box)) return {};
        for (const Rect& glyph : text.ink)
            if (const Rect both = glyph.common(box); isMoreThanTouch(both) && !isCovered(both.centre(), text.order))
                return both.centre();
        return {};
    }

    void report(const std::string& what, Point at) {
        findings_.push_back(format("%s at %.0f %.0f", what.c_str(), at.x, at.y));
    }

    void checkWindow(const Text& text) {
        const Size window = Stage::get().getSize();
        // Each value is how far the box sticks out on one side. In a window 960 wide a right edge
        // at 963 gives 3 and is reported, one at 961 is not.
        if (std::max({-text.box.x, -text.box.y, text.box.right() - window.width, text.box.top() - window.height}) >
            tolerance)
            report("Text " + nameOf(text.label) + " lies outside the window", text.box.centre());
    }

    void checkOverlap(const Text& text, const Text& later) {
        if (!text.box.intersects(later.box)) return;
        for (const Rect& glyph : later.ink)
            if (const auto at = meets(text, glyph))
                return report("Text " + nameOf(text.label) + " lies under text " + nameOf(later.label), *at);
    }

    void checkButtonsOver(const Text& text) {
        for (const Cover& cover : covers_) {
            if (!cover.button || cover.order < text.order || cover.button->isAncestorOf(text.label)) continue;
            if (const auto at = meets(text, cover.box))
                return report("Text " + nameOf(text.label) + " lies under button " + nameOf(cover.button), *at);
        }
    }

    void checkTaps() {
        std::vector<SpriteButton*> open;
        // Buttons whose middle lies under a later picture are left out. A button's own look does
        // not count as such, since isCovered() ignores covers that belong to a button.
        for (const auto& [button, order] : buttons_)
            if (!isCovered(middleOf(button), order)) open.push_back(button);
        for (const SpriteButton* button : outOfReach(open))
            report("No tap reaches button " + nameOf(button), middleOf(button));
    }

    std::vector<Text> texts_;
    std::vector<Cover> covers_;
    std::vector<Button> buttons_;
    std::vector<std::string> findings_;
};

// The indicator is a dialog with nothing to check.
bool isWaiting() {
    Node* top = sight::topDialog();
    return dynamic_cast<PendingDlg*>(top) || dynamic_cast<TimeoutPendingDlg*>(top);
}

// The dialog itself is among them, so that its slide shows even when it has no buttons. A button
// that comes or goes changes the length of the list, which counts as movement too.
std::vector<Point> placesOfWhatSlides() {
    const Node* dialog = sight::topDialog();
    std::vector<Point> places;
    for (const Seen& seen : sight::all())
        if (seen.node == dialog || (dynamic_cast<SpriteButton*>(seen.node) && isChecked(seen, dialog)))
            places.push_back(middleOf(seen.node));
    return places;
}
}  // namespace

void pictureCheck::settle() {
    // A dialog shows itself a frame after it was made, and takes its first step on the next.
    constexpr int stillFrames = 2, longest = 180;
    std::vector<Point> before = placesOfWhatSlides();
    for (int frame = 0, still = 0; still < stillFrames && frame < longest; ++frame) {
        hand::wait(1);
        const std::vector<Point> now = placesOfWhatSlides();
        const bool isAtRest = now == before && !isWaiting() && std::ranges::none_of(now, touches::isResting);
        // Any unrest starts the count again: rest, move, rest, rest gives 1, 0, 1, 2 and ends
        // after four frames.
        still = isAtRest ? still + 1 : 0;
        before = now;
    }
}

std::vector<std::string> pictureCheck::findings() {
    return Picture().findings();
}
