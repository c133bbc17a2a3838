#pragma once
#include <vector>

#include "UI/common/base/Dialog.h"
#include "UI/common/widgets/TabListPage.h"
#include "core/EventManager.h"
#include "logic/records/Friend.h"

class RowList;

// The people the player knows. Each tab asks for its list when it is shown.
class FriendMainDlg : public Dialog, public EventHandler, public TabListPageDelegate {
public:
    enum Tab { Friends = 1, ClanMates, BlackList };
    static FriendMainDlg* create(Node* parent, int tab) {
        return built(new FriendMainDlg(parent, tab == ClanMates || tab == BlackList ? tab : Friends));
    }

    void onTabListPageChanged(int tab) override;
    void onEventFired(EventType type, IPair* payload) override;

private:
    FriendMainDlg(Node* parent, int tab)
        : Dialog(parent, Level::feature, /*sound*/ true, /*slidesIn*/ true), tab_(tab) {}
    void init() override;
    void reload();
    void show(std::vector<CTRelationInfo> people);
    int listKind() const;

    int tab_;
    RowList* list_ = nullptr;
    // A copy, since friends and clan mates share one list in the model.
    std::vector<CTRelationInfo> people_;
};
