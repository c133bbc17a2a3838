#pragma once
#include <vector>

#include "UI/common/base/Dialog.h"
#include "UI/mail/MailDlgDelegate.h"
#include "UI/mail/MailLoader.h"
#include "core/EventManager.h"

class MailListPage;
class MailReceivePage;

// The inbox: the list or one mail, and a bar of buttons below. Every opening loads all mails anew.
// Pages and bar are rebuilt at every change; the player's choices are kept here.
class MailDlg : public Dialog, public EventHandler, public MailDlgDelegate {
public:
    static MailDlg* create(Node* parent) { return built(new MailDlg(parent)); }

    void onEventFired(EventType type, IPair* payload) override;
    void onCallBackToDetailEmail(int mailId) override;
    void onCallBackSelectMail(int mailId) override;
    void onCallBackSelectAll() override;
    void onCallBackReceiveItem() override;
    void onCallBackDeleteEmail() override;
    void onCallBackReceiveSingleItem() override;
    void onCallBackDeleteSingleMail() override;
    void onCallBackAnswerMail(mail::Answer answer) override;
    void onCallBackReturnMailList() override;
    void onCallBackSetWebViewVisible(bool visible) override;

private:
    explicit MailDlg(Node* parent) : Dialog(parent, Level::feature) {}
    void init() override;
    void refreshPage();
    void refreshPageFired();
    void keepPlace();
    void backToList();
    void checkMailState();
    bool hasRoomFor(const std::vector<int>& mailIds);
    void answer(int mailId, mail::Answer answer);

    MailLoader loader_;
    bool refreshNeeded_ = false;
    Node *loading_ = nullptr, *bar_ = nullptr;
    MailListPage* list_ = nullptr;
    MailReceivePage* reading_ = nullptr;

    std::vector<int> selection_;
    bool allSelected_ = false;
    // How far the next list opens scrolled.
    float scrolled_ = 0;
    // The mail last opened, and whether its page is the one to show.
    int current_ = 0;
    bool reads_ = false, webViewVisible_ = true;
    // Their texts are out of date once the server has confirmed.
    std::vector<int> answered_;
};
