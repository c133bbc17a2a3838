/*
 * Draws the two kinds of speech in a story. storyDialog lays out a panel with text, name plate and
 * portrait by a table of arrangements and leaves adding and moving it to the caller, while
 * storyBubble returns a bubble that already runs its own appearance and disappearance. Neither
 * keeps any state.
 */
#include "UI/story/StoryDialog.h"

#include "UI/common/kit/DrawnPieces.h"
#include "UI/common/kit/ScreenKit.h"
#include "base/Log.h"
#include "draw/Label.h"
#include "draw/Sprite.h"
#include "logic/DataManager.h"
#include "logic/records/Player.h"
#include "scene/Motions.h"
#include "scene/Stage.h"

namespace {
enum class Portrait { None, Framed, Large, Mirrored };

// Places in percents of the panel.
struct Arrangement {
    int type;
    Portrait portrait;
    Point face, text, name;
};
constexpr Arrangement arrangements[] = {
    {11, Portrait::Framed, {10, 65}, {58, 10}, {10, 19}},
    {12, Portrait::Framed, {90, 65}, {48, 10}, {90, 19}},
    {20, Portrait::Large, {15, 5}, {63, 12}, {12.5f, 19}},
    {21, Portrait::Mirrored, {85, 5}, {42, 10}, {88, 19}},
};
// Used for every type that the table doesn't list: text in the middle, with neither portrait nor
// name.
constexpr Arrangement plain{0, Portrait::None, {}, {50, 13}, {50, 19}};

const Arrangement& arrangementOf(int type) {
    for (const Arrangement& one : arrangements)
        if (one.type == type) return one;
    return plain;
}
}  // namespace

Sprite* storyDialog(const std::string& text, int headId, const std::string& name, int type) {
    const Arrangement& places = arrangementOf(type);
    const float width = Stage::get().getSize().width;

    Sprite* panel = Sprite::create("buildDlg/build_bg.png");
    const float stretch = width / panel->getContentSize().width;
    panel->setAnchor({0, 1});
    panel->setScaleX(stretch);
    // The panel is stretched, what stands on it is not.
    auto stand = [&](Node* node, Point place, int z) {
        // Children inherit the panel's stretch, so it is divided out again: with a panel stretched
        // by 2, a node of scale 1 gets 0.5 and looks unchanged. It builds on the scale that the
        // node has, so any fitting must be done before.
        node->setScaleX(node->getScaleX() / stretch);
        put(panel, node, place, z);
    };

    // The points pass for design units, so the text gets 0.6 of the window's width where a unit is two points.
    stand(ui().createTextLabel(text, width * 0.3f, panel->getContentSize().height * 0.7f, 13, Align::Left), places.text,
          24);

    Sprite* plate = Sprite::create("buildDlg/build_bg_item3.png");
    stand(plate, places.name, 10);
    // Without a name the player himself speaks.
    Label* speaker = ui().createTextLabel(name.empty() ? model().getUser().name : name, 72, 12, 12);
    // Put without stand, because the plate has already been freed from the stretch; dividing again
    // would make the name too narrow.
    put(plate, speaker, {50, 50}, 4);

    const std::string face = format("head/%04d.jpg", headId);
    switch (places.portrait) {
        case Portrait::None:
            // Plate and name are both made before the portrait is known, so here they are made
            // invisible one by one.
            plate->setOpacity(0);
            speaker->setOpacity(0);
            break;
        case Portrait::Framed: {
            Sprite* frame = Sprite::create("common/item_bk2.png");
            stand(frame, places.face, 4);
            // A missing face leaves the frame empty, whereas the large portraits below fall back
            // to a general head.
            if (Sprite* head = Sprite::tryCreate(face)) {
                fitInto(head, frame->getContentSize(), Fit::Both);
                stand(head, places.face, 4);
            }
            break;
        }
        case Portrait::Large:
        case Portrait::Mirrored: {
            Sprite* head = Sprite::tryCreate(face);
            if (!head) head = Sprite::create("head/0001.jpg");
            // Anchored at the middle of its lower edge, so heads of different height stand on the
            // same line.
            head->setAnchor({0.5f, 0});
            head->setFlipX(places.portrait == Portrait::Mirrored);
            stand(head, places.face, 4);
            break;
        }
    }
    return panel;
}

Sprite* storyBubble(int kind) {
    Sprite* bubble = Sprite::create("storyResource/bubble.png");
    if (kind == 99) putPicture(bubble, "storyResource/map.png", {50, 55}, 5);
    constexpr float hidden = 0.001f;
    bubble->setScale(hidden);
    // Grows for one second, stays for two and shrinks for one, 4 seconds in all. It isn't removed
    // afterwards, only too small to be seen.
    bubble->runMotion(Sequence::create(
        {Ease::backOut(ScaleTo::create(1, 1)), Delay::create(2), Ease::exponentialOut(ScaleTo::create(1, hidden))}));
    return bubble;
}
