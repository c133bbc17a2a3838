/*
 * Runs the inbox dialog: it loads the mails through loader_, shows the list or one mail, and turns
 * presses on the pages into server requests. Server events drive the loader, and once every mail
 * is whole checkMailState sets a flag that a timer turns into a rebuild. Presses that only change
 * the view call refreshPage directly. Since refreshPage discards the pages, the selection, the
 * scroll place and the open mail are held here.
 */
#include "UI/mail/MailDlg.h"

#include <algorithm>

#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/TabListPage.h"
#include "UI/mail/MailBottomPage.h"
#include "UI/mail/MailListPage.h"
#include "UI/mail/MailReceivePage.h"
#include "input/Touches.h"
#include "logic/DataManager.h"
#include "logic/records/Mail.h"
#include "logic/rules/MailRules.h"

static bool isListed(int mailId) {
    return std::ranges::count(model().getMails(), mailId);
}

// --- Layout

void MailDlg::init() {
    for (EventType type : {EventType_MailIDList, EventType_MailList, EventType_MailContents, EventType_MailChange,
                           EventType_MailDelete, EventType_MailSend, EventType_FriendAction, EventType_NewMailReceived})
        registerEvent(type);
    DialogFrame::full(
        this, {.titlePicture = "common/title/mail.png", .closeButtonOnBackground = true, .resizesDialog = false});
    TabListPage::create(this, nullptr, {{1, "收信"}}, 1);
    loading_ = putText(this, "正在加载邮件内容，请稍后", {50, 55}, {.size = 15});
    // Several events within 0.8 seconds set the same flag and so cost one rebuild.
    schedule("refresh", 0.8f, [this](float) { refreshPageFired(); });

    model().getUnreadMailNum() = 0;
    // The loader asks only for heads and texts the model lacks, so without this old ones would
    // stay. It has to come before load.
    model().clearMailData();
    loader_.load();
}

// While a touch is under way the flag is not even read, so the rebuild is put off to a later tick
// and not lost.
void MailDlg::refreshPageFired() {
    // What is built anew under a finger loses its press.
    if (!touches::areUnderWay() && std::exchange(refreshNeeded_, false)) refreshPage();
}

void MailDlg::refreshPage() {
    // First, since the old page takes the device's only web view along.
    removeChild(std::exchange(reading_, nullptr));
    removeChild(std::exchange(list_, nullptr));
    // Unlike the two pages, bar_ needs no reset, because both branches below assign a new one.
    removeChild(bar_);
    loading_->setVisible(false);
    if (reads_) {
        reading_ = MailReceivePage::create(this, this, current_);
        // New mail can cause a rebuild while a question or an item window is open above, so the
        // new web view has to take over the hidden state.
        if (!webViewVisible_) reading_->setWebViewVisible(false);
        bar_ = MailBottomPage::createForMail(this, this, current_);
    } else {
        list_ = MailListPage::create(this, this, selection_, scrolled_);
        bar_ = MailBottomPage::createForList(this, this, selection_, allSelected_);
    }
}

// --- Events

void MailDlg::onEventFired(EventType type, IPair* payload) {
    switch (type) {
        case EventType_MailIDList:
            loader_.onIds(payload->getInt("mailNum"));
            // With no mails at all, no heads or texts will follow, and this check alone ends the
            // loading.
            return checkMailState();
        case EventType_MailList:
            // Each batch of heads that arrives sets off the request for the next.
            loader_.askForHeads();
            return checkMailState();
        case EventType_MailContents:
            return checkMailState();
        case EventType_MailChange:
            // The loader would skip these mails, as it still has their old texts, so they are
            // asked for here. The exchange empties the list, so an answer leads to one new
            // request.
            for (int id : std::exchange(answered_, {}))
                if (isListed(id)) mail::requestText(id);
            [[fallthrough]];
        case EventType_FriendAction:
            backToList();
            [[fallthrough]];
        case EventType_NewMailReceived:
            return loader_.load();
        case EventType_MailDelete:
            // Keeps deleted ids out of later requests and out of the size comparison in
            // onCallBackReturnMailList.
            std::erase_if(selection_, [](int id) { return !isListed(id); });
            backToList();
            refreshPage();
            return checkMailState();
        default:
            // Of the registered events only EventType_MailSend gets here.
            if (const std::string info = payload->getString("info"); !info.empty()) notice(info);
    }
}

void MailDlg::checkMailState() {
    if (!loader_.isWhole()) return;
    refreshNeeded_ = true;
    scrolled_ = 0;
    loading_->setVisible(false);
}

void MailDlg::backToList() {
    reads_ = allSelected_ = false;
    scrolled_ = 0;
}

// --- In the list

void MailDlg::keepPlace() {
    if (list_) scrolled_ = list_->getScrolledAway();
}

void MailDlg::onCallBackToDetailEmail(int mailId) {
    // A tap on a mail whose text has not arrived does nothing.
    if (!model().getMailContents().contains(mailId)) return;
    // Has to precede refreshPage, which drops the list that knows the place.
    keepPlace();
    current_ = mailId;
    reads_ = webViewVisible_ = true;
    refreshPage();
}

void MailDlg::onCallBackSelectMail(int mailId) {
    // Erase returns how many it removed, so 0 means the mail was not ticked. From {3, 5}, a press
    // on 5 leaves {3} and a press on 7 gives {3, 5, 7}.
    if (!std::erase(selection_, mailId)) selection_.push_back(mailId);
    keepPlace();
    refreshPage();
}

void MailDlg::onCallBackSelectAll() {
    allSelected_ = !allSelected_;
    selection_.clear();
    if (allSelected_) selection_.assign(model().getMails().begin(), model().getMails().end());
    keepPlace();
    refreshPage();
}

void MailDlg::onCallBackReceiveItem() {
    // The selection is taken as a whole: if it does not fit, no mail in it is accepted.
    if (!hasRoomFor(selection_)) return;
    for (int id : std::exchange(selection_, {}))
        if (MailRules::hasAttachment(id)) answer(id, mail::Accept);
    loader_.load();
}

void MailDlg::onCallBackDeleteEmail() {
    mail::requestDelete(selection_);
}

// --- One mail

void MailDlg::onCallBackReceiveSingleItem() {
    if (hasRoomFor({current_})) onCallBackAnswerMail(mail::Accept);
}

void MailDlg::onCallBackDeleteSingleMail() {
    if (reading_) reading_->removeWebView();
    mail::requestDelete({&current_, 1});
}

void MailDlg::onCallBackAnswerMail(mail::Answer given) {
    answer(current_, given);
    selection_.clear();
}

void MailDlg::onCallBackReturnMailList() {
    reads_ = false;
    // Works out the caption of the select-all button anew: of 5 mails, 5 ticked give true and 4
    // give false. scrolled_ is left alone, so the list opens where the player left it.
    allSelected_ = selection_.size() == model().getMails().size();
    refreshPage();
}

void MailDlg::onCallBackSetWebViewVisible(bool visible) {
    webViewVisible_ = visible;
    if (reading_) reading_->setWebViewVisible(visible);
}

bool MailDlg::hasRoomFor(const std::vector<int>& mailIds) {
    const bool fits = MailRules::fitIntoBag(mailIds);
    if (!fits) notice("您的背包空间不足");
    return fits;
}

void MailDlg::answer(int mailId, mail::Answer answer) {
    mail::requestAnswer(mailId, answer);
    answered_.push_back(mailId);
}
