#pragma once
#include "UI/common/base/Page.h"
#include "UI/upgrade/UpgradeDelegates.h"
#include "UI/upgrade/UpgradePieces.h"
#include "UI/upgrade/UpgradeRequests.h"
#include "core/EventType.h"
#include "logic/records/Item.h"

class TwoSlots;

// The right half of the upgrade dialog. A page draws its piece once, as it is then, and lives until the next choice or
// result. So what a pop-up answers goes into a request without the page.
class UpgradePage : public Page, public UpgradeItemPageDelegate {
public:
    template <class Kind, class... Arguments>
    static Kind* create(Arguments... arguments) {
        auto* page = autoreleased(new Kind(arguments...));
        page->init();
        return page;
    }
    // Item 0 when there is nothing to pick.
    UpgradePage(Dialog* dialog, UpgradeDelegate* delegate, int itemId);

    // The result for which this page has just been built.
    virtual void onRepRecv(EventType, IPair*) {}
    void onBtnFighterChoose(int fighterId) override;
    void onBtnItemChoose(int itemId) override;

protected:
    // Whether the piece has left the model since it was chosen. Its page stays empty.
    bool isGone() const { return pieceId_.itemId && !piece_.eqId; }
    // What every report to the dialog carries.
    virtual Pair selection() const { return {}; }
    // The piece in its frame, or the empty frame. A press opens its window.
    ItemCell* putPiece(Node* parent, Point place, const std::string& frame = "common/item_bk6.png");
    void putName(Point place, float size = 11);
    virtual void onBtnChooseItemClick();

    UpgradeDelegate* const delegate_;  // the parent
    const upgrade::Piece pieceId_;
    const Equipment piece_;
    const ItemInfo item_;
};

// A page that moves something from one piece to another. It stays while they are picked.
class UpgradeTwoPiecesPage : public UpgradePage {
public:
    UpgradeTwoPiecesPage(Dialog* dialog, UpgradeDelegate* delegate, int source, int target, bool showsEnhanceLevels);
    void onBtnItemChoose(int itemId) override;

protected:
    Pair selection() const override;
    virtual void onPiecesChanged() {}
    void sendInheritRequest(int flags) const;  // those of InheritRules

    TwoSlots* slots_;

private:
    void openInfo(int piece, Callback takeDown);
};
