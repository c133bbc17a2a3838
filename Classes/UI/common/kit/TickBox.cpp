/*
 * Makes tick boxes of two kinds. The one from tickBox() switches itself at a tap and then reports,
 * while those of Ticks share one set of flags and change their marks through set().
 */
#include "UI/common/kit/TickBox.h"

#include "UI/common/kit/ScreenKit.h"

SpriteButton* tickBox(bool ticked, Handler<bool> changed) {
    static constexpr const char* faces[] = {"copy/gou.png", "copy/gou1.png"};
    auto* box = SpriteButton::buttonWithSingleFile({}, faces[ticked]);
    // The tag is the box's state, 0 or 1, and also the index of its face.
    box->setTag(ticked);
    box->setPress([box, changed] {
        const bool now = !box->getTag();
        box->setTag(now);
        box->changeSingleFileButtonImage(faces[now]);
        changed(now);
    });
    return box;
}

SpriteButton* Ticks::createBox(int flags, Handler<Node*> press) {
    auto* box = SpriteButton::buttonWithSingleFile(std::move(press), "common/gou.png");
    marks_.push_back({flags, putPicture(box, "common/gou1.png", {0, 0}, 2)});
    set(flags, false);
    return box;
}

void Ticks::set(int flags, bool ticked) {
    flags_ = ticked ? flags_ | flags : flags_ & ~flags;
    // A box with several flags shows its mark as soon as one of them is set.
    for (const Mark& mark : marks_) mark.picture->setVisible(has(mark.flags));
}

void Ticks::toggle(int flags) {
    set(flags, !has(flags));
}
