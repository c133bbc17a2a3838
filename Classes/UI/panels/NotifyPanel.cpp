/*
 * Puts one line of yellow text at the top of the window, taking away the notice before it; the
 * current one is remembered by a weak pointer, so a notice destroyed along with its parent is not
 * touched again.
 */
#include "UI/panels/NotifyPanel.h"

#include "UI/common/kit/ScreenKit.h"
#include "core/TimeSchedule.h"
#include "scene/Motions.h"

static WeakPtr<NotifyPanel>& shown() {
    static WeakPtr<NotifyPanel> notice;
    return notice;
}

NotifyPanel* NotifyPanel::create(Node* parent, const std::string& text, float seconds) {
    hide();
    auto* notice = autoreleased(new NotifyPanel);
    shown() = notice;
    notice->setContentSize(ui().getSize(480, 20));
    // At 0 or less no timer is set, and the notice stays until hide() or the next create().
    if (seconds > 0) {
        notice->setScheduler(realTime());
        notice->scheduleOnce("end", seconds, [](float) { hide(); });
    }
    parent->addChild(notice, 100);
    ui().dock(notice, 0, 0, DockType_Top);

    Label* label = ui().createTextLabel(text, 480, 14, 14);
    label->setColour(Colour::yellow);
    put(notice, label, {50, 50});
    label->runMotion(Sequence::create({ScaleTo::create(1, 1.5f), Delay::create(1), ScaleTo::create(1, 1)}));
    return notice;
}

void NotifyPanel::hide() {
    if (shown()) shown()->removeFromParent();
    shown() = nullptr;
}
