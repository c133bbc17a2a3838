#pragma once
#include "UI/common/base/Dialog.h"
#include "UI/common/widgets/TabListPage.h"
#include "UI/upgrade/UpgradeDelegates.h"

class UpgradeItemPage;
class UpgradePage;

// Improves a piece of equipment: the picker on the left, the tab's page on the right. It keeps the player's choice, and
// builds both anew for every other choice and every result.
class UpgradeDlg : public Dialog, public EventHandler, public UpgradeDelegate, public TabListPageDelegate {
public:
    // Tabs: 1 enhance, 2 purify, 3 gems, 4 forge, 5 melt, 6 soul, 7 inherit, 8 transfer.
    static UpgradeDlg* create(Node* parent, int tab) {
        return built(new UpgradeDlg(parent, tab, /*itemId*/ 0, /*slides*/ false));
    }
    static UpgradeDlg* createWithItemId(Node* parent, int tab, int itemId);
    // For a lesson, which chooses the first of the two enhancing materials or the second.
    static UpgradeDlg* createWithGuide(Node* parent, int tab, int itemId, bool firstMaterial);

    // Shows the piece "itemId" off in the chat.
    static void sendEquipmentFlauntRequest(Pair& piece);

    void init() override;
    void onEventFired(EventType type, IPair* payload) override;
    void onBtnNameChoose(Pair& choice) override;
    void onBtnItemChoose(Pair& choice) override;
    void onBtnStatePage(Pair& choice) override;
    void onBtnItemDeselect(Pair& choice) override;
    void onTabListPageChanged(int key) override;

private:
    enum class Scroll { Keep, ToTop };

    UpgradeDlg(Node* parent, int tab, int itemId, bool slides);
    void refreshPage(Scroll scroll);
    void refreshItmPage(Scroll scroll);
    UpgradePage* createPage();
    void refreshChoice(Pair& choice, Scroll scroll);
    void onPurchase(IPair& answer);

    int tab_, fighterId_ = 0, itemId_;
    int pageState_ = 0;              // an UpgradeMeltDlg::State
    int itemId1_ = 0, itemId2_ = 0;  // the two pieces of inheriting and transferring
    UpgradeItemPage* picker_ = nullptr;
    UpgradePage* page_ = nullptr;
};
