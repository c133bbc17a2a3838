/*
 * Lays a window-filling picture into a dialog, and opens the prompt for a player who is short of
 * gold.
 */
#include "UI/copy/CopyPieces.h"

#include <algorithm>

#include "UI/common/dialogs/ChoiceDlg.h"
#include "UI/common/kit/ScreenKit.h"
#include "core/Lang.h"
#include "scene/Stage.h"

void dungeon::putBackdrop(Node* dialog, const std::string& picture, const char* otherwise) {
    Sprite* found = Sprite::tryCreate(picture);
    Sprite* backdrop = put(dialog, found ? found : Sprite::create(otherwise), {50, 50});
    // The city's buttons would show beside it, dead.
    const Size window = Stage::get().getSize(), size = backdrop->getContentSize();
    // The larger ratio covers both directions, and 1 keeps the picture from shrinking. A 960 by
    // 640 picture in a 1200 by 640 window is scaled by 1.25 and overhangs in height.
    backdrop->setScale(std::max({1.f, window.width / size.width, window.height / size.height}));
}

void dungeon::promptForGold() {
    ChoiceDlg::createForPrompt(Lang::sharedLang()->convertTaiwanWord("您的仙石不足,  请充值"));
}
