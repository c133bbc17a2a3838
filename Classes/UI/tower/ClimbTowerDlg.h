#pragma once
#include <map>
#include <vector>

#include "UI/common/base/Dialog.h"
#include "UI/common/kit/DebounceCom.h"
#include "core/EventManager.h"

class Label;
class TextButton;
struct ClimbTowerPlayerInfo;

// The tower challenge: the floor's guardian in the middle, those who have beaten him on the left, his rewards on the
// right. Each battle takes a ticket.
class ClimbTowerDlg : public Dialog, public EventHandler {
public:
    // Without `keepQuick` it starts on the ordinary challenge.
    static ClimbTowerDlg* create(Node* parent, bool keepQuick);

    void onEventFired(EventType type, IPair* payload) override;

private:
    explicit ClimbTowerDlg(Node* parent) : Dialog(parent, Level::feature) {}
    void init() override;
    void addPanels();
    void addChallenge();
    void addTickets();

    void refreshPage();
    void addFloorNumbers(int number);
    void addPlayer(const ClimbTowerPlayerInfo& player, float y);
    void addRewards(const std::map<int, int>& rewards, float y);
    // Something that the next refresh takes away again.
    template <class T>
    T* ofFloor(T* node) {
        floorNodes_.emplace_back(node);
        return node;
    }
    void refreshTickets();
    void refreshAward();
    void refreshQuickBattleText();

    void onTowerState(int result);
    void onBtnBattleClick();
    void quickBattle();
    void chooseQuickBattle(bool quick);
    void onBtnAwardClick();
    static void onBtnBuyPowerClick();

    Node *centre_ = nullptr, *left_ = nullptr, *right_ = nullptr;
    TextButton *challenge_ = nullptr, *award_ = nullptr;
    Label *cleared_ = nullptr, *quickText_ = nullptr, *tickets_ = nullptr;
    std::vector<RefPtr<Node>> floorNodes_;
    DebounceCom quickGuard_;
    int floor_ = 0;
};
