#pragma once
#include <vector>

#include "UI/common/base/Page.h"

class MailDlgDelegate;
class RowList;

// Every mail of the model as a row, to be opened or ticked.
class MailListPage : public Page {
public:
    static MailListPage* create(Dialog* dialog, MailDlgDelegate* delegate, const std::vector<int>& selection,
                                float scrolledAway);
    float getScrolledAway() const;

private:
    MailListPage(Dialog* dialog, MailDlgDelegate* delegate, const std::vector<int>& selection);
    void createSingleMailCell(Node* row, int mailId);

    WeakPtr<MailDlgDelegate> delegate_;
    std::vector<int> mails_, selection_;
    RowList* list_ = nullptr;
};
