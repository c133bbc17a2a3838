/*
 * Uses speed charms from the bag and draws their icons. A charm is spent only if its buff has room
 * left.
 */
#include "UI/idle/SpeedCharms.h"

#include "UI/common/dialogs/ChoiceDlg.h"
#include "UI/common/kit/DrawnPieces.h"
#include "UI/common/kit/ScreenKit.h"
#include "base/Log.h"
#include "logic/Bag.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/rules/CharmRules.h"

bool useSpeedCharm(int itemId) {
    // The id must be that of a charm in CharmRules, as the result is dereferenced at once.
    const CharmRules::Charm& charm = *CharmRules::find(itemId);
    if (CharmRules::isAtLimit(charm, model().buffSecondsLeft(charm.buff))) {
        ChoiceDlg::createForPrompt(
            format("当前%s符的使用数量，已经超出叠加上限，无法使用", CharmRules::buffName(charm.buff)));
        return false;
    }
    Bag::useOne(itemId);
    return true;
}

void putCharmIcon(Dialog* dialog, const SpeedCharm& charm, Point place) {
    constexpr float scale = 1.1f;
    Sprite* icon = putPicture(dialog, GameLogic::sharedGameLogic()->getItemFile(charm.itemId), place, 2);
    Sprite* frame = putPicture(dialog, "copy/item_bk2.png", place, 2);
    frame->setScale(scale);
    // The scale counts here too: a frame 60 wide is shown at 66, and the icon has to fit that.
    fitInto(icon, frame->getContentSize() * scale);
}
