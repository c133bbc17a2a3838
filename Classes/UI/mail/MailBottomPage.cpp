/*
 * Builds the row of buttons under the inbox, in one form for the list and another for a single
 * mail. The choice of buttons depends on whether attachments are at stake and, for a single mail,
 * on whether it is a request. Presses end in calls to the dialog, some of them only after the
 * player has said yes to a question.
 */
#include "UI/mail/MailBottomPage.h"

#include <algorithm>

#include "UI/common/base/Palette.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/mail/MailDlgDelegate.h"
#include "logic/DataManager.h"
#include "logic/records/Mail.h"
#include "logic/rules/MailRules.h"

// Buttons and questions call the dialog, not this page, which may be rebuilt while a question is open.
using Inbox = MailDlgDelegate;

constexpr const char* lossWarning = "您欲删除的邮件中还有物品未接受,确定要删除邮件吗?";

// Returns a handler that opens the question; act runs only on yes. The text is captured as a bare
// pointer, so it must outlive the button, as literals and constants do.
static Handler<> afterAsking(const char* text, Inbox* inbox, void (Inbox::*act)()) {
    return {inbox, [=] { ask({.title = "提示", .text = text, .yes = {inbox, act}}); }};
}

// The mail may be a web view of the device, which would lie over the question.
static void askToDeleteOne(Inbox* inbox) {
    // Only a no brings the web view back, since after a yes the dialog removes it anyway.
    inbox->onCallBackSetWebViewVisible(false);
    ask({.title = "提示",
         .text = lossWarning,
         .yes = {inbox, &Inbox::onCallBackDeleteSingleMail},
         .no = {inbox, [inbox] { inbox->onCallBackSetWebViewVisible(true); }},
         .yesText = "确定",
         .noText = "取消"});
}

MailBottomPage::MailBottomPage(Dialog* dialog) : Page(dialog) {
    setContentSize(ui().getSize(450, 45));
    ui().setLayerPosition(this, 50, 7);
}

SpriteButton* MailBottomPage::button(const char* text, Handler<> press, float x) {
    return putButton(this, text, [press] { press(); }, {x, 50});
}

MailBottomPage* MailBottomPage::createForList(Dialog* dialog, Inbox* inbox, const std::vector<int>& selection,
                                              bool allSelected) {
    auto* bar = autoreleased(new MailBottomPage(dialog));
    // One mail with an attachment is enough. An empty selection gives false, which disables the
    // extract button and lets delete go ahead without a question.
    const bool isThereItem = std::ranges::any_of(selection, MailRules::hasAttachment);
    putText(bar, "信件保留10天，逾期将自动清除", {35, 50}, {.size = 9, .colour = palette::green});
    bar->button(allSelected ? "取消全选" : "全 选", {inbox, &Inbox::onCallBackSelectAll}, 58);
    bar->button(isThereItem ? "提 取" : "无法提取",
                afterAsking("是否全部接受选中邮件的物品", inbox, &Inbox::onCallBackReceiveItem), 73)
        ->setDisable(!isThereItem);
    const auto erase = &Inbox::onCallBackDeleteEmail;
    bar->button("删 除", isThereItem ? afterAsking(lossWarning, inbox, erase) : Handler<>(inbox, erase), 88);
    return bar;
}

MailBottomPage* MailBottomPage::createForMail(Dialog* dialog, Inbox* inbox, int mailId) {
    auto* bar = autoreleased(new MailBottomPage(dialog));
    const Handler<> back(inbox, &Inbox::onCallBackReturnMailList);
    // The head may not have arrived yet. The mail is then not treated as a request, and
    // hasAttachment alone decides.
    const auto head = model().getMailLists().find(mailId);
    // Checked before attachments, so a request offers accept and refuse, and no delete, even if it
    // carries items.
    if (head != model().getMailLists().end() && MailRules::isRequest(head->second.state)) {
        bar->button("接 受", {inbox, [inbox] { inbox->onCallBackAnswerMail(mail::Accept); }}, 25);
        bar->button("拒 绝", {inbox, [inbox] { inbox->onCallBackAnswerMail(mail::Refuse); }}, 50);
        bar->button("返 回", back, 80);
    } else if (MailRules::hasAttachment(mailId)) {
        bar->button("收 取", {inbox, &Inbox::onCallBackReceiveSingleItem}, 25);
        bar->button("删 除", {inbox, [inbox] { askToDeleteOne(inbox); }}, 50);
        bar->button("返 回", back, 75);
    } else {
        bar->button("删 除", {inbox, &Inbox::onCallBackDeleteSingleMail}, 35);
        bar->button("返 回", back, 65);
    }
    return bar;
}
