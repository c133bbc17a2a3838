/*
 * Supplies what the arena's pages have in common: the title, the button home, a cool-down that
 * ticks in both label and model, and a bar with its count. A page also reports its challenges
 * through here to the dialog that holds it.
 */
#include "UI/arena/ArenaPage.h"

#include <algorithm>

#include "UI/arena/ArenaDlg.h"
#include "UI/common/kit/Countdown.h"
#include "UI/common/kit/ScreenKit.h"
#include "core/CommonUI.h"
#include "platform/Client.h"

ArenaPage::ArenaPage(ArenaDlg* dialog, const std::string& titlePicture) : Page(dialog) {
    setContentSize(dialog->getContentSize());
    putPicture(this, titlePicture, {50, 90});
    putPictureButton(this, "common/quit.png", [] { CommonUI::sharedCommonUI()->enterScene(SceneType_Home); }, {95, 93});
}

// The reference is kept by the countdown, so it must be to something that outlives the page, as
// the model does.
void ArenaPage::countDown(std::uint16_t& seconds, Label* label) {
    shownSeconds_ = seconds;
    countdown_ = Countdown::create(this, seconds, [this, &seconds, label](int rest) {
        // The page lives on for a moment after a message, and must not write over what that has said.
        if (seconds != shownSeconds_) return countdown_->restart(shownSeconds_ = seconds);
        // Both are set together, so a difference at the next tick means that someone else has
        // changed the model.
        seconds = std::uint16_t(shownSeconds_ = rest);
        label->setString("下次挑战时间 " + convertTime(rest));
    });
}

void ArenaPage::putBarUnder(Label* count, Point place, float share, float reach) {
    Sprite* frame = putPicture(this, "arena/exp_frame.png", place, 5);
    Sprite* fill = putPicture(this, "fighter/exp_content.png", {place.x + 0.25f, place.y}, 10);
    for (Sprite* part : {frame, fill}) part->setAnchor({0, 0.5f});
    // The scale turns the wanted width into a multiple of the picture's own. Half of a 200 wide
    // frame with a 4 wide picture gives 25.
    fill->setScaleX(share * reach * frame->getContentSize().width / fill->getContentSize().width);
    const float last = frame->getPositionX() + 0.75f * frame->getContentSize().width;
    count->setPositionX(std::min(count->getPositionX(), last));
}

void ArenaPage::awaitBattle() {
    if (auto* dialog = dynamic_cast<ArenaDlg*>(getParent()))
        dialog->challengeOther();  // starts its wait for the battle
}
