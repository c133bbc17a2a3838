#pragma once
#include "UI/common/base/Dialog.h"
#include "logic/records/Clan.h"

class CountStepper;
class Label;
class RowList;
class TextButton;

// The leader hands some of one item from the depot to one member.
class DepotAllocDlg : public Dialog {
public:
    static DepotAllocDlg* create(Node* parent, int itemId);

private:
    DepotAllocDlg(Node* parent, const ClanDepotItem& item) : Dialog(parent, Level::secondPopUp), item_(item) {}
    void init() override;
    void putMembers();
    void toggleMembers();
    void handOut();

    ClanDepotItem item_;
    std::uint64_t memberId_ = 0;
    CountStepper* count_ = nullptr;
    Label* memberName_ = nullptr;
    RowList* members_ = nullptr;
    Node* shade_ = nullptr;  // behind the members
    TextButton* send_ = nullptr;
};
