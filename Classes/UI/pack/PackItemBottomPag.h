#pragma once
#include "UI/common/base/Page.h"
#include "UI/pack/PackOperations.h"

class PackDlg;

// The bar below the bag's grid: how full the bag is and the ways into the batches, or a batch's own buttons.
class PackItemBottomPag : public Page {
public:
    static PackItemBottomPag* create(PackDlg* bag, PackRules::Tab tab, pack::Mode mode);

private:
    using Page::Page;
    void createDefaultBottom(PackDlg* bag, PackRules::Tab tab);
    void createConfimBottom(PackDlg* bag, pack::Mode mode);
    void onBtnAddPackRoom();
};
