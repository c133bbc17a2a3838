/*
 * Lets the player choose how to pay for an automatic run. Each button checks the purse in the
 * model when tapped, then either calls startAutoRun() or explains the shortage, in which case no
 * run starts.
 */
#include "UI/idle/PayChoiceDlg.h"

#include "UI/common/dialogs/ChoiceDlg.h"
#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/copy/CopyPieces.h"
#include "base/Log.h"
#include "logic/DataManager.h"
#include "logic/records/Player.h"

namespace {

// The order matters: 0 and 1 are the payment values that requestRun() takes.
enum Payment { Silver, Gold };

void paySilver(AutoRun run, unsigned price) {
    if (model().getUser().tael >= price) return startAutoRun(run, Silver);
    ChoiceDlg::createForPrompt("您的银币不足,  可以去商城奇珍分页购买银票");
}

// Coupons will do instead, but not both together.
void payGold(AutoRun run, unsigned price) {
    const User& user = model().getUser();
    // At a price of 50, 30 gold with 30 coupons is refused, while 50 of either will do.
    if (user.gold >= price || user.coupon >= price) return startAutoRun(run, Gold);
    dungeon::promptForGold();
}

}  // namespace

PayChoiceDlg* PayChoiceDlg::create(Node* parent, AutoRun run, int silver, int gold) {
    auto* dialog = autoreleased(new PayChoiceDlg(parent));
    DialogFrame::ruled(dialog, run == AutoRun::Dungeon ? "选择自动副本消耗对象" : "选择自动阵图消耗");
    putText(dialog, format("银币自动需消耗%d银币, 仙石自动需消耗%d仙石(礼券)", silver, gold), {50, 46},
            {.colour = UIAdapter::light, .width = 191.5f, .height = 68, .outline = true});
    // The run and the price are captured by value, so the buttons keep the terms the dialog was
    // opened with.
    putButton(dialog, "仙石自动", [run, gold] { payGold(run, gold); }, {25, 11.9f});
    putButton(dialog, "银币自动", [run, silver] { paySilver(run, silver); }, {75, 11.9f});
    return dialog;
}
