/*
 * Passes requests from scripts on to the openers of native screens, handing over the parent and,
 * where the opener takes one, the start value. It keeps no state besides the single object that
 * getSingleton() returns. The tower is the exception among the screens, as it is entered as a
 * scene and needs no parent.
 */
#include "UI/common/script/MainUILuaInterface.h"

#include "UI/common/widgets/TabListPage.h"
#include "core/CommonUI.h"
#include "core/Openers.h"

MainUILuaInterface* MainUILuaInterface::getSingleton() {
    // Made on the first call; later calls return the same object.
    static auto* opener = new MainUILuaInterface;
    return opener;
}

void MainUILuaInterface::openShop(Node* parent, int tab) {
    openers::shopDlg(parent, tab);
}

void MainUILuaInterface::openPack(Node* parent, int tab) {
    openShop(parent, tab);  // as scripts are used to
}

void MainUILuaInterface::openDaily(Node* parent, int tab) {
    openers::dailyDlg(parent, tab);
}

void MainUILuaInterface::openRank(Node* parent, int value) {
    openers::ranklistMainDlg(parent, value);
}

void MainUILuaInterface::openRelation(Node* parent, int tab) {
    openers::friendMainDlg(parent, tab);
}

void MainUILuaInterface::openDanDing(Node* parent) {
    openers::danDingMainDlg(parent);
}

void MainUILuaInterface::openFighter(Node* parent, int tab) {
    openers::fighterDlg(parent, tab, /*bagFromEnd*/ false);
}

void MainUILuaInterface::openTrade(Node*, int) {}  // scripts may still call it

void MainUILuaInterface::openUpgrade(Node* parent, int tab) {
    openers::upgradeDlg(parent, tab);
}

void MainUILuaInterface::openSkill(Node* parent, int tab) {
    openers::skillDlg(parent, tab);
}

void MainUILuaInterface::openTask(Node* parent, int) {
    openers::taskDlg(parent);
}

void MainUILuaInterface::openClan(Node* parent, int) {
    openers::clanDlg(parent);
}

void MainUILuaInterface::openLockEvilTower() {
    CommonUI::sharedCommonUI()->enterScene(SceneType_LockEvilTower);
}

void MainUILuaInterface::openPayRewardDlg(Node* parent, int tab) {
    // This opener takes no tab, so the tab is chosen once the dialog exists. The cast gives null
    // for a missing dialog as well as for one without tabs of this kind, and the number is then
    // ignored.
    if (auto* dialog = dynamic_cast<TabListPageDelegate*>(openers::payRewardDlg(parent)))
        dialog->onTabListPageChanged(tab);
}
