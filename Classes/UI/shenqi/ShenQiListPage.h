#pragma once
#include <vector>

#include "UI/common/base/Page.h"
#include "core/EventManager.h"

class FighterFilter;
class RowList;

// The left half of the artefact dialog: whose artefacts, and which of them. One of those listed is always selected.
class ShenQiListPage : public Page, public EventHandler {
public:
    static ShenQiListPage* create(Dialog* dialog) { return built(new ShenQiListPage(dialog)); }
    void init() override;
    void onEventFired(EventType type, IPair* payload) override;

private:
    using Page::Page;
    void listArtefacts();
    void drawArtefact(Node* cell, int index);
    void select(int index);
    void onChangeFighter(int fighterId);
    void onChangeItem(int index);

    int fighterId_ = 0;
    std::vector<int> artefacts_;
    FighterFilter* filter_ = nullptr;
    RowList* grid_ = nullptr;
};
