/*
 * Declares a dialog that shows one rank list at a time and pages through it. Tab changes reach it
 * through the TabListPageDelegate override and game events through the EventHandler one. The
 * constructor just stores the tab, so the widget pointers are null until the dialog is built.
 */
#pragma once
#include <array>
#include <vector>

#include "UI/common/base/Dialog.h"
#include "UI/common/widgets/TabListPage.h"
#include "logic/records/Rank.h"

class Label;
class TextButton;

// The server's four rank lists, eight places a page.
class RanklistMainDlg : public Dialog, public EventHandler, public TabListPageDelegate {
public:
    // Counts from 1, so LevelTab is 1 and ClanTab is 4, and 0 names no tab.
    enum Tab { LevelTab = 1, DuelTab, HonourTab, ClanTab };
    static RanklistMainDlg* create(Node* parent, int tab) { return built(new RanklistMainDlg(parent, tab)); }

    void onTabListPageChanged(int key) override;
    void onEventFired(EventType type, IPair* payload) override;

private:
    RanklistMainDlg(Node* parent, int tab)
        : Dialog(parent, Level::feature, /*sound*/ true, /*slidesIn*/ true), tab_(tab) {}
    void init() override;
    void addListArea();
    void addPageButtons();
    void requestTab();
    void turnTo(int page);
    void showPage(int page);
    void addRow(int row, int place, const CTRanklistInfo& entry);
    int getPageCount() const;

    int tab_, page_ = 0;
    // Of this tab, and none until its answer.
    std::vector<CTRanklistInfo> entries_;
    Node* rows_ = nullptr;
    Label *playerTitle_ = nullptr, *valueTitle_ = nullptr, *ownPlace_ = nullptr, *pageNumber_ = nullptr;
    // Each array has braces of its own, so that the four pointers start as null and not as
    // indeterminate values.
    std::array<TextButton*, 2> backButtons_{}, onButtons_{};
};
