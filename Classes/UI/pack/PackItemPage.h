#pragma once
#include <map>

#include "UI/common/base/Page.h"
#include "UI/pack/PackOperations.h"

class GuideSteps;
class PackDlg;
class RowList;

// The bag's grid. While browsing a tap opens the item's window; in the other modes it chooses the cell.
class PackItemPage : public Page {
public:
    static PackItemPage* create(PackDlg* bag);

    // Reads the bag anew and drops the selection. The place in the list stays.
    void show(PackRules::Tab tab, pack::Mode mode);
    void showTop();
    pack::Mode getMode() const { return mode_; }

    // Each chooses the cells of its colours, and drops them the next time.
    void selectAllGreenBlueEquip();
    void selectAll();
    // In the order of choosing.
    pack::Cells getSelection() const;

private:
    explicit PackItemPage(PackDlg* bag);
    void buildCell(Node* place, int index);
    void addGuideSteps();
    void openWindow(const PackRules::Cell& cell);
    bool isSelected(int index) const;
    void select(int index, bool selected);
    void selectColours(int lowest, int highest, bool selected);

    PackDlg* bag_;
    RowList* list_;
    GuideSteps* guide_;
    PackRules::Tab tab_ = PackRules::Tab::Common;
    pack::Mode mode_ = pack::Mode::Browse;
    pack::Cells cells_;
    std::map<int, Node*> highlights_;  // of the cells that have been built
    std::vector<int> selection_;
    bool greenAndBlue_ = false, all_ = false;
};
