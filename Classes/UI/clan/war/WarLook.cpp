#include "UI/clan/war/WarLook.h"

#include "UI/clan/ClanDlg.h"
#include "UI/common/kit/DialogFrame.h"
#include "base/Log.h"

std::string clanWar::timeText(std::uint32_t seconds) {
    return format("%02u : %02u : %02u", seconds / 3600, seconds / 60 % 60, seconds % 60);
}

TabListPage* clanWar::frameWithFields(Dialog* dialog, TabListPageDelegate* delegate) {
    // So the home scene opens no second dialog of the clan over this one when the war's state arrives.
    dialog->setTag(ClanDlg::sceneTag);
    DialogFrame::full(dialog, {.titlePicture = "home/left/clanW.png", .closeByTouchOut = false});
    clan::drawFrame(dialog, {5, 4, 233, 282});
    clan::drawFrame(dialog, {242, 4, 233, 282});
    std::map<int, std::string> titles;
    for (int field = 0; field < fieldCount; ++field) titles[field + 1] = battlefields[field].name;
    return TabListPage::create(dialog, delegate, titles, 1);
}

void clanWar::replaceByWarTab(Dialog* dialog) {
    ClanDlg::create(dialog->getParent())->InitializeState(ClanDlg::WarTab);
    dialog->close();
}
