/*
 * Sends an attack on one of the boss room's two ids and covers the wait with a dialog. The battle
 * event closes it, or else a timer after 3.5 seconds, and both go through onCloseDlg, which tells
 * the delegate.
 */
#include "UI/boss/AttackBossDlg.h"

#include "UI/common/kit/PlayFrames.h"
#include "UI/common/kit/ScreenKit.h"
#include "core/TimeSchedule.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Boss.h"

AttackBossDlg* AttackBossDlg::create(Node* parent, int kind, AttackBossDlgDelegate* delegate) {
    // The constructor registers for the battle event, so the dialog is listening before the
    // request goes out.
    auto* dialog = autoreleased(new AttackBossDlg(parent, delegate));
    const BossRoom& room = model().getBossRoom();
    constexpr int soul = 1;
    GameLogic::sharedGameLogic()->attackNpc(int(kind == soul ? room.small_boss_id : room.big_boss_id),
                                            /*showPending*/ false);
    return dialog;
}

AttackBossDlg::AttackBossDlg(Node* parent, AttackBossDlgDelegate* delegate)
    : Dialog(parent, Level::feature), delegate_(delegate) {
    registerEvent(EventType_Battle);
    setContentSize(ui().getSize(120, 60));
    ui().setLayerPosition(this, 50, 50);
    // In real time, however fast battles play. The timer by which a dialog shows itself goes with the old clock.
    setScheduler(realTime());
    setVisible(true);
    // An answer within half a second closes the dialog before any animation is seen.
    scheduleOnce("spin", 0.5f, [this](float) { onShowPending(); });
    scheduleOnce("giveUp", 3.5f, [this](float) { onCloseDlg(); });
}

void AttackBossDlg::onShowPending() {
    put(this, playFrames({.sheet = "zzz/pending.plist", .format = "pending_%04d.png", .last = 10}, {.times = forever}),
        {50, 50});
}

void AttackBossDlg::onCloseDlg() {
    // Emptied before the call, so the delegate hears of the end once even if the event and the
    // timer both get here.
    if (AttackBossDlgDelegate* delegate = std::exchange(delegate_, {})) delegate->onAttackBossDlgEnded();
    close();
}
