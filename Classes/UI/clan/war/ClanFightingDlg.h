#pragma once
#include <array>
#include <vector>

#include "UI/clan/war/WarLook.h"

class BattleDisplayPage;

// A round of the clan war while it is fought: the duels of one battlefield on the left, how it all stands on the right.
class ClanFightingDlg : public Dialog, public EventHandler, public TabListPageDelegate {
public:
    static ClanFightingDlg* create(Node* parent) { return built(new ClanFightingDlg(parent)); }

    void onTabListPageChanged(int key) override;
    void onEventFired(EventType type, IPair* payload) override;

private:
    struct Clan {
        Label *score = nullptr, *outcome = nullptr;
    };
    struct Field {
        bool contested = false;
        int outcome = clanWar::Undecided;
        std::vector<BattleDisplayPage*> duels;
    };

    explicit ClanFightingDlg(Node* parent) : Dialog(parent, Level::feature) {}
    void init() override;
    Clan putClan(const std::string& name, float x);
    void showScores();
    void showOutcome();
    void readFields();
    void showList();
    void drawField(Node* row, int field);
    void showMembers();
    void switchView();

    // Opens the field on which the player himself fights, or says that he has missed the round.
    void takePlace();
    void loadDuels(int field);
    void showDuels();
    void onReport(std::uint32_t reportId);
    void onRoundNews(int news);

    std::array<Field, clanWar::fieldCount> fields_;
    int shownField_ = 0;
    bool showsMembers_ = false;
    bool hasPlace_ = false;

    WeakPtr<TabListPage> tabs_;
    Clan own_, other_;
    Label* countdown_ = nullptr;
    RowList* list_ = nullptr;
    TextButton* viewButton_ = nullptr;
};
