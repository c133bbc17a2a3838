#include "UI/mail/MailDlg.h"

#include "UI/common/base/NotBuilt.h"

MailDlg* MailDlg::create(Node*) {
    return notBuilt("MailDlg");
}
