#pragma once
#include <vector>

#include "UI/common/base/Page.h"
#include "UI/common/widgets/SpriteButton.h"

class MailDlgDelegate;

// The buttons below the list or below one mail. It asks before attachments are lost or many mails are touched.
class MailBottomPage : public Page {
public:
    static MailBottomPage* createForList(Dialog* dialog, MailDlgDelegate* delegate, const std::vector<int>& selection,
                                         bool allSelected);
    static MailBottomPage* createForMail(Dialog* dialog, MailDlgDelegate* delegate, int mailId);

private:
    explicit MailBottomPage(Dialog* dialog);
    SpriteButton* button(const char* text, Handler<> press, float x);
};
