/*
 * Holds the chosen tab and mode and hands both to the grid and the bar. Events do not rebuild the
 * grid at once: they leave a mark in dirty_ or mode_, and a timer or the player's next step brings
 * the screen into line. Presses in the bar come back here and go on to the grid or to
 * pack::submit.
 */
#include "UI/pack/PackDlg.h"

#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/GuideSteps.h"
#include "UI/fighter/FighterDlg.h"
#include "UI/pack/ComposeDlg.h"
#include "UI/pack/PackItemBottomPag.h"
#include "UI/pack/PackItemPage.h"
#include "UI/skill/SkillDlg.h"
#include "UI/upgrade/UpgradeDlg.h"
#include "input/Touches.h"
#include "logic/rules/UpgradeRules.h"

using PackRules::Tab;

void PackDlg::init() {
    SpriteButton* closeButton = DialogFrame::full(this, {.titlePicture = "common/title/pack.png"}).closeButton;
    GuideSteps::create(this)->add({705, 3105, 3405, 3805}, closeButton);
    const std::map<int, std::string> titles{
        {int(Tab::Common), "普通"},     {int(Tab::Gear), "装备"},    {int(Tab::Trumps), "法宝"},
        {int(Tab::Formations), "阵法"}, {int(Tab::Books), "心法"},   {int(Tab::Gems), "宝石"},
        {int(Tab::Souls), "魂魄"},      {int(Tab::Spirits), "元神"}, {int(Tab::Artefacts), "神器"}};
    TabListPage::create(this, this, titles, int(tab_));
    grid_ = PackItemPage::create(this);
    refresh();

    for (EventType type : {EventType_PackInfoChange, EventType_PackExtend, EventType_BatchDecompose})
        registerEvent(type);
    // A burst of changes costs one rebuild.
    schedule("updateDirtyPage", 0.5f, [this](float) {
        // While a touch is under way the mark stays set and the rebuild waits for a later tick,
        // since it would replace the cells and drop the selection.
        if (dirty_ && !touches::areUnderWay()) refresh();
    });
}

void PackDlg::refresh() {
    dirty_ = false;
    grid_->show(tab_, mode_);
    refreshBar();
}

void PackDlg::refreshBar() {
    removeChild(bar_);
    bar_ = PackItemBottomPag::create(this, tab_, mode_);
}

void PackDlg::onEventFired(EventType type, IPair*) {
    if (type == EventType_PackInfoChange) dirty_ = true;
    if (type == EventType_PackExtend) refreshBar();
    // Nothing is redrawn here. The new mode shows at the next refresh(), so until then mode_ can
    // differ from the grid's own.
    if (type == EventType_BatchDecompose) mode_ = pack::Mode::Browse;
}

// --- Tabs and modes

void PackDlg::onTabListPageChanged(int key) {
    tab_ = Tab(key);
    // The mode carries over to the new tab, but the selection does not, because showing a tab
    // clears it.
    onRefreshPackBottom(mode_);
}

void PackDlg::onRefreshPackBottom(pack::Mode mode) {
    mode_ = mode;
    // Needed because show() keeps the place in the list, which would leave the new content
    // scrolled as the old was.
    grid_->showTop();
    refresh();
}

void PackDlg::selectAllGreenBlueEquip() {
    grid_->selectAllGreenBlueEquip();
}

void PackDlg::selectAll() {
    grid_->selectAll();
}

void PackDlg::onItemSelectConfirmClick() {
    // The one that the player sees, whatever has come from the server since.
    mode_ = grid_->getMode();
    pack::submit(tab_, mode_, grid_->getSelection());
    refresh();
}

// --- On to other screens

void PackDlg::onShowPackToFighterPage() {
    // The new screen hangs on the bag's parent and not on the bag, which closes right after.
    FighterDlg::create(getParent(), FighterDlg::Equipment, /*bagFromEnd*/ false);
    close();
}

void PackDlg::onShowPackToUpgradePage() {
    UpgradeDlg::create(getParent(), UpgradeRules::Enhance);
    close();
}

void PackDlg::onShowPackToComposePage() {
    // Tabs other than these three lead to the gems, the common one included.
    ComposeDlg::create(getParent(), tab_ == Tab::Souls       ? eComposeType_HunPo
                                    : tab_ == Tab::Spirits   ? eComposeType_YuanShen
                                    : tab_ == Tab::Artefacts ? eComposeType_ShenQi
                                                             : eComposeType_BaoShi);
    close();
}

void PackDlg::onShowPackToCittaPage() {
    // That it opens on the skills, though the mind arts have a tab of their own, came with the game.
    SkillDlg::create(getParent(), SkillDlg::Skills);
    close();
}
