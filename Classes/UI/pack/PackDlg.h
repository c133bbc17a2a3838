#pragma once
#include "UI/common/base/Dialog.h"
#include "UI/common/widgets/TabListPage.h"
#include "UI/pack/PackOperations.h"

class PackItemBottomPag;
class PackItemPage;

// The bag: tabs, the grid of the chosen one, and the bar below.
class PackDlg : public Dialog, public EventHandler, public TabListPageDelegate {
public:
    static PackDlg* create(Node* parent) { return built(new PackDlg(parent)); }

    // For its grid and its bar. The other screen takes the bag's place.
    void onShowPackToFighterPage();
    void onShowPackToUpgradePage();
    void onShowPackToComposePage();
    void onShowPackToCittaPage();
    void onRefreshPackBottom(pack::Mode mode);
    void onItemSelectConfirmClick();
    void selectAllGreenBlueEquip();
    void selectAll();

    void onTabListPageChanged(int key) override;
    void onEventFired(EventType type, IPair* payload) override;

private:
    explicit PackDlg(Node* parent) : Dialog(parent, Level::feature, /*sound*/ true, /*slidesIn*/ true) {}
    void init() override;
    void refresh();
    void refreshBar();

    PackRules::Tab tab_ = PackRules::Tab::Common;
    pack::Mode mode_ = pack::Mode::Browse;
    PackItemPage* grid_ = nullptr;
    PackItemBottomPag* bar_ = nullptr;
    bool dirty_ = false;
};
