#pragma once
#include <array>
#include <vector>

#include "UI/common/base/Dialog.h"
#include "UI/common/widgets/TabListPage.h"
#include "logic/records/Clan.h"

class Label;
class RowList;

// What both lists of clans are made of: five clans at a time on the left, the selected one's details on the right.
class ClanBrowser : public Dialog, public EventHandler, public TabListPageDelegate {
public:
    void onEventFired(EventType type, IPair* payload) override;

protected:
    explicit ClanBrowser(Node* parent) : Dialog(parent, Level::feature) {}
    void init() override;
    // Asks for its first page.
    void showCamp(int camp);
    // Tabs by camp + 1.
    static std::map<int, std::string> campTitles() { return {{1, "峨眉"}, {2, "昆仑"}}; }

    // The clan whose details came last.
    std::uint32_t selectedId_ = 0;
    bool showsRanks_ = true;

private:
    void turnPage(int by);
    void showClans();
    void select(int index);
    void showDetails();

    int camp_ = 0;
    std::vector<ClanItemInfo> clans_;
    RowList* list_ = nullptr;
    Label *pageNumber_ = nullptr, *name_ = nullptr, *declaration_ = nullptr;
    std::array<Label*, 5> details_{};
};
