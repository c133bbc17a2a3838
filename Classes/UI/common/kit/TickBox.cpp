#include "UI/common/kit/TickBox.h"

#include "UI/common/widgets/SpriteButton.h"

SpriteButton* tickBox(bool ticked, Handler<bool> changed) {
    static constexpr const char* faces[] = {"copy/gou.png", "copy/gou1.png"};
    auto* box = SpriteButton::buttonWithSingleFile({}, faces[ticked]);
    box->setTag(ticked);
    box->setPress([box, changed] {
        const bool now = !box->getTag();
        box->setTag(now);
        box->changeSingleFileButtonImage(faces[now]);
        changed(now);
    });
    return box;
}
