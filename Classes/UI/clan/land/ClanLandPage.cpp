#include "UI/clan/land/ClanLandPage.h"

#include "UI/clan/land/LandRequests.h"
#include "base/Log.h"
#include "logic/DataManager.h"
#include "logic/records/Clan.h"

ClanLandPage* ClanLandPage::create(ClanDlg* dialog) {
    auto* page = autoreleased(new ClanLandPage(dialog, {}));
    page->init();
    return page;
}

void ClanLandPage::init() {
    clan::drawFrame(this, {10, 43, 459, 238});
    putText(this, "帮派领地", {50, 90.34f}, clan::outlined(clan::centred(15)));
    auto explain = [this](float y, const char* text) {
        putText(this, text, {50.62f, y},
                {.size = 13, .colour = UIAdapter::light, .width = 416, .align = Align::Left, .outline = true});
    };
    explain(76,
            "1.帮派商人：大厅内随机刷新神秘帮派商人，只存在15分钟，商人那儿可以购买随机刷新的商城道具，"
            "物品消耗帮贡购买。出现时间分别为9:45，15:45，21:45。");
    explain(52,
            "2.聚仙阵：聚仙阵的6个聚灵位都满足后进度条会增加，同时给予当前6个聚灵的成员帮派贡献值，"
            "当进度条充满会有1小时领取奖励时间。");
    explain(30.46f,
            "3.龙魂石：点击石碑后可获得修为值，石碑的冷却时间可使用仙石重置。可以在帮派成员的石碑那里偷师，"
            "获取相当于产出总值7%的修为，同时为主人增加在收获时的修为。");

    const ClanSelfInfo& own = model().getClanSelfInfo();
    putText(this, format("帮派成员 : %d / %d", own.count, own.countMax), {10, 7.5f},
            clan::outlined(clan::leftAligned(14)));
    putButton(
        this, "进入帮派领地", [] { clanLand::requestEnter(); }, {87.5f, 7.5f}, 0);
}
