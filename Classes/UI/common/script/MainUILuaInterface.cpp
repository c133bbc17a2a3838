#include "UI/common/script/MainUILuaInterface.h"

#include "UI/common/widgets/TabListPage.h"
#include "core/CommonUI.h"
#include "core/Openers.h"

MainUILuaInterface* MainUILuaInterface::getSingleton() {
    static auto* opener = new MainUILuaInterface;
    return opener;
}

void MainUILuaInterface::openShop(Node* parent, int tab) {
    open("ShopDlg", parent, tab);
}

void MainUILuaInterface::openPack(Node* parent, int tab) {
    openShop(parent, tab);
}

void MainUILuaInterface::openDaily(Node* parent, int tab) {
    open("DailyDlg", parent, tab);
}

void MainUILuaInterface::openRank(Node* parent, int value) {
    open("RanklistMainDlg", parent, value);
}

void MainUILuaInterface::openRelation(Node* parent, int tab) {
    open("FriendMainDlg", parent, tab);
}

void MainUILuaInterface::openDanDing(Node* parent) {
    open("DanDingMainDlg", parent);
}

void MainUILuaInterface::openFighter(Node* parent, int tab) {
    open("FighterDlg", parent, tab, false);
}

void MainUILuaInterface::openTrade(Node*, int) {}

void MainUILuaInterface::openUpgrade(Node* parent, int tab) {
    open("UpgradeDlg", parent, tab);
}

void MainUILuaInterface::openSkill(Node* parent, int tab) {
    open("SkillDlg", parent, tab);
}

void MainUILuaInterface::openTask(Node* parent, int) {
    open("TaskDlg", parent);
}

void MainUILuaInterface::openClan(Node* parent, int) {
    open("ClanDlg", parent);
}

void MainUILuaInterface::openLockEvilTower() {
    CommonUI::sharedCommonUI()->enterScene(SceneType_LockEvilTower);
}

void MainUILuaInterface::openPayRewardDlg(Node* parent, int tab) {
    if (auto* dialog = dynamic_cast<TabListPageDelegate*>(open("PayRewardDlg", parent)))
        dialog->onTabListPageChanged(tab);
}
