#include "UI/Scene/CopyEntry.h"

#include "UI/common/kit/ScreenKit.h"
#include "core/CommonUI.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/System.h"
#include "logic/rules/CopyRules.h"

// The stories of the first dungeons; the others have none.
static int firstStory(int copyId) {
    constexpr int withStory = 7;
    return copyId >= 1 && copyId <= withStory ? copyId + 10 : 0;
}

static void tellFirstStory(int copyId) {
    GameLogic* rules = GameLogic::sharedGameLogic();
    if (model().getPreferences().copy[copyId]) return;
    // Dungeons 8 to 10 are not remembered, though later ones without a story are. That came with the game.
    if (CopyRules::isStar(copyId) || (copyId >= 8 && copyId <= 10) || rules->checkCopyProgress(copyId)) return;
    rules->writePreferencesCopy(copyId, 1);
    if (const int story = firstStory(copyId)) CommonUI::sharedCommonUI()->showNewbieStoryDlg(story);
}

void enterCopy(int copyId, int result) {
    enum { Entered = 0, Refused = 1, NormalFirst = 2 };
    if (result == NormalFirst) notice("请先通关普通模式!");
    if (result == Refused) notice("无法进入副本!");
    if (result != Entered) return;
    CommonUI::sharedCommonUI()->enterScene(SceneType_Copy);
    tellFirstStory(copyId);
}
