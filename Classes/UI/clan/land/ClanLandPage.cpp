/*
 * Lays out the land tab once: three help texts, the number of members and a button that asks to
 * enter the land. The page ignores events, so the count stays as it was when the page was made.
 */
#include "UI/clan/land/ClanLandPage.h"

#include "UI/clan/land/LandRequests.h"
#include "base/Log.h"
#include "config/ScreenTables.h"
#include "logic/DataManager.h"
#include "logic/records/Clan.h"

void ClanLandPage::init() {
    clan::drawFrame(this, {10, 43, 459, 238});
    putText(this, "帮派领地", {50, 90.34f}, clan::outlined(clan::centred(15)));
    // The help texts share one look and wrap within 416 units; only height and wording differ.
    auto explain = [this](float y, const char* text) {
        putText(this, text, {50.62f, y},
                {.size = 13, .colour = UIAdapter::light, .width = 416, .align = Align::Left, .outline = true});
    };
    explain(76, ScreenTables::clanLandHelpTexts[0]);
    explain(52, ScreenTables::clanLandHelpTexts[1]);
    explain(30.46f, ScreenTables::clanLandHelpTexts[2]);

    const ClanSelfInfo& own = model().getClanSelfInfo();
    putText(this, format("帮派成员 : %d / %d", own.count, own.countMax), {10, 7.5f},
            clan::outlined(clan::leftAligned(14)));
    putButton(
        this, "进入帮派领地", [] { clanLand::requestEnter(); }, {87.5f, 7.5f}, asWideAsText);
}
