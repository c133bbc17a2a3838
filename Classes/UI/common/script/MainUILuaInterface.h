#pragma once
#include "base/Ref.h"

class Node;

// Opens native screens for scripts. The number is the screen's own start value, mostly the first tab.
// openPack opens the shop, too, and openTrade nothing, as scripts are used to.
class MainUILuaInterface : public Ref {
public:
    static MainUILuaInterface* getSingleton();

    void openShop(Node* parent, int tab);
    void openPack(Node* parent, int tab);
    void openDaily(Node* parent, int tab);
    void openRank(Node* parent, int value);
    void openRelation(Node* parent, int tab);
    void openDanDing(Node* parent);
    void openFighter(Node* parent, int tab);
    void openTrade(Node* parent, int unused);
    void openUpgrade(Node* parent, int tab);
    void openSkill(Node* parent, int tab);
    void openTask(Node* parent, int unused);
    void openClan(Node* parent, int unused);
    void openLockEvilTower();
    void openPayRewardDlg(Node* parent, int tab);
};
