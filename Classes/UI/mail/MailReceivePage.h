#pragma once
#include "UI/common/base/Page.h"

class MailDlgDelegate;
class WebViewDlg;
struct MailContent;
struct MailStruct;

// One mail: its title, its text in the device's web view, and what is attached.
class MailReceivePage : public Page {
public:
    static MailReceivePage* create(Dialog* dialog, MailDlgDelegate* delegate, int mailId);

    void setWebViewVisible(bool visible);
    void removeWebView();

private:
    MailReceivePage(Dialog* dialog, MailDlgDelegate* delegate) : Page(dialog), delegate_(delegate) {}
    void init() override;
    void show(const MailStruct& head, const MailContent& mail);
    void showItems(const MailContent& mail);
    void onBtnMailItemClick(int itemId);

    WeakPtr<MailDlgDelegate> delegate_;
    WebViewDlg* webView_ = nullptr;
};
