#include "app/Target.h"

#include <algorithm>
#include <cctype>
#include <cmath>

#include "app/Sight.h"
#include "draw/Label.h"
#include "input/ScrollView.h"

using sight::Seen;

namespace {
enum Fit { None, InPieces, Partly, Wholly };

// A text of several colours is a label for each piece. Gives the one in which the wanted text begins.
Node* pieceWith(const Node* parent, const std::string& text) {
    std::string whole;
    std::map<size_t, Node*> pieces;
    for (const auto& child : parent->getChildren()) {
        if (!child->isVisible() || !dynamic_cast<Label*>(child.get())) continue;
        pieces[whole.size()] = child;
        whole += child->getShownText();
    }
    const size_t at = whole.find(text);
    return at == std::string::npos ? nullptr : std::prev(pieces.upper_bound(at))->second;
}

Fit fitOf(const Node* node, const Target& target) {
    if (target.tag) return node->getTag() == *target.tag ? Wholly : None;
    const std::string shown = node->getShownText();
    if (shown == target.text) return Wholly;
    if (target.exactly) return None;
    if (shown.find(target.text) == std::string::npos) return None;
    // The number "20" is not shown by "icon/1200.png".
    const bool isPicture = shown.ends_with(".png") || shown.ends_with(".jpg");
    const bool hasLetter = std::ranges::any_of(target.text, [](unsigned char c) { return std::isalpha(c); });
    return isPicture && !hasLetter ? None : Partly;
}

// Those that fit best, in drawing order.
std::vector<Seen> matches(const Target& target, bool clippedToo) {
    std::vector<Seen> best;
    std::pair<bool, Fit> bestRank{false, None};
    auto offer = [&](const Seen& seen, Fit fit) {
        const std::pair rank{seen.inFront, fit};
        if (fit == None || rank < bestRank || !(clippedToo || seen.shows(middleOf(seen.node)))) return;
        if (std::exchange(bestRank, rank) != rank) best.clear();
        best.push_back(seen);
    };
    for (const Seen& seen : sight::all()) {
        offer(seen, fitOf(seen.node, target));
        if (target.tag || target.exactly || seen.node->getChildrenCount() < 2) continue;
        if (Node* piece = pieceWith(seen.node, target.text); piece && piece->getOpacity() > 0)
            offer({piece, seen.clip, seen.inFront}, InPieces);
    }
    return best;
}

Node* nearest(const Target& target, const Node* anchor) {
    // By the family first: the button of the next row may be closer than that of the anchor's own.
    auto distance = [anchor](const Seen& seen) {
        int generations = 0;
        for (const Node* node = anchor; !node->isAncestorOf(seen.node); node = node->getParent()) ++generations;
        return std::pair(generations, middleOf(seen.node).distance(middleOf(anchor)));
    };
    const std::vector<Seen> all = matches(target, true);
    const auto best = std::ranges::min_element(all, {}, distance);
    return best != all.end() && best->shows(middleOf(best->node)) ? best->node : nullptr;
}

// From the upper left corner on, half a view at a time. Lists build their rows as these come into view.
Node* leafThrough(ScrollView* list, const Target& target) {
    auto found = [&] {
        Node* node = target.find();
        return list->isAncestorOf(node) ? node : nullptr;
    };
    const Point before = list->getContentOffset(), least = list->getMinOffset();
    const bool sideways = list->getDirection() != ScrollView::Direction::Vertical && least.x < 0;
    const bool upright = list->getDirection() != ScrollView::Direction::Horizontal && least.y < 0;
    const Size step = list->getViewSize() * 0.5f;
    if (!(sideways || upright) || step.width <= 0 || step.height <= 0) return nullptr;

    auto move = [&](Point offset) {
        list->setContentOffset({sideways ? std::clamp(offset.x, least.x, 0.0f) : before.x,
                                upright ? std::clamp(offset.y, least.y, 0.0f) : before.y});
    };
    for (float down = 0; down < (upright ? step.height - least.y : 1); down += step.height) {
        for (float right = 0; right < (sideways ? step.width - least.x : 1); right += step.width) {
            move({-right, least.y + down});
            Node* node = found();
            if (!node) continue;
            // To the middle, where all of its row can be seen.
            move(list->getContentOffset() + Point(step.width, step.height) - list->convertToNode(middleOf(node)));
            return found();
        }
    }
    list->setContentOffset(before);
    return nullptr;
}
}  // namespace

Node* Target::find() const {
    if (text.empty() && !tag) return nullptr;
    if (near) {
        const Node* anchor = near->find();
        return anchor ? nearest(*this, anchor) : nullptr;
    }
    std::vector<Seen> all = matches(*this, false);
    if (all.empty() || number > int(all.size())) return nullptr;
    if (number == 0) return all.back().node;
    std::ranges::stable_sort(all, {}, [](const Seen& seen) {
        const Point at = middleOf(seen.node);
        return std::pair(-std::round(at.y), at.x);
    });
    return all[size_t(number - 1)].node;
}

Node* Target::scrollTo() const {
    // Which is the second depends on where the list stands.
    if (number) return nullptr;
    std::vector<RefPtr<ScrollView>> lists;
    for (const Seen& seen : sight::all())
        if (auto* list = dynamic_cast<ScrollView*>(seen.node); list && seen.inFront) lists.push_back(list);
    for (const auto& list : lists)
        if (Node* node = list->isOnStage() ? leafThrough(list, *this) : nullptr) return node;
    return nullptr;
}

Point middleOf(const Node* node) {
    // A short text may stand at one end of a wide box.
    auto* label = dynamic_cast<const Label*>(node);
    const std::vector<Rect> ink = label ? label->getInk() : std::vector<Rect>();
    if (ink.empty()) return node->getWorldBox().centre();
    float left = ink[0].x, right = left;
    for (const Rect& glyph : ink) left = std::min(left, glyph.x), right = std::max(right, glyph.right());
    return node->convertToWorld({(left + right) / 2, node->getOwnBox().centre().y});
}
