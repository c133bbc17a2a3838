#pragma once
#include "UI/common/base/Dialog.h"
#include "UI/common/widgets/TabListPage.h"
#include "core/Callback.h"

class TextButton;

// The gems that fit a piece of the item type "type", and those that the shop sells. It answers with "jewlId", and for a
// gem that has to be made first with all that UpgradeJewlUpgardeDlg says.
class UpgradeJewlleryDlg : public Dialog, public TabListPageDelegate {
public:
    static UpgradeJewlleryDlg* create(Node* parent, Callback answer, Pair& gear) {
        return built(new UpgradeJewlleryDlg(parent, std::move(answer), gear.getInt("type")));
    }
    void init() override;
    void onTabListPageChanged(int key) override;

private:
    UpgradeJewlleryDlg(Node* parent, Callback answer, int itemType);
    void setShopping(bool shopping);
    void onJewlClickCallBack(Pair& choice);

    Callback answer_;
    int itemType_;
    bool shopping_ = false;
    TextButton* switch_ = nullptr;
    Page *tabs_ = nullptr, *page_ = nullptr;
};
