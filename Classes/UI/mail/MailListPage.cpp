/*
 * Draws the inbox as a scrolling list, one row per mail with a tick box, a face, a title line and
 * a date. The page works on copies of the mail ids and the selection made when it is built, so a
 * change shows only once the dialog builds a new page. Taps go to the dialog through delegate_, a
 * weak pointer that is checked before each call.
 */
#include "UI/mail/MailListPage.h"

#include <algorithm>

#include "UI/common/kit/CutLine.h"
#include "UI/common/kit/RowList.h"
#include "UI/common/widgets/FighterFaceSprite.h"
#include "UI/mail/MailDlgDelegate.h"
#include "UI/mail/MailTexts.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Fighter.h"
#include "logic/records/Mail.h"

// The model keeps its ids in a linked list. The vector gives each row its mail by index, and the
// indices hold even if the model changes while the page is open.
MailListPage::MailListPage(Dialog* dialog, MailDlgDelegate* delegate, const std::vector<int>& selection)
    : Page(dialog),
      delegate_(delegate),
      mails_(model().getMails().begin(), model().getMails().end()),
      selection_(selection) {}

MailListPage* MailListPage::create(Dialog* dialog, MailDlgDelegate* delegate, const std::vector<int>& selection,
                                   float scrolledAway) {
    auto* page = autoreleased(new MailListPage(dialog, delegate, selection));
    page->setContentSize(ui().getSize(450, 240));
    ui().setLayerPosition(page, 50, 51);
    const int count = int(page->mails_.size());
    if (!count) putText(page, "您当前没有任何邮件", {50, 50}, {.size = 15});

    // The bar appears from four rows on: three take 210 of the 240 in height, four would take 280.
    RowList* list = page->list_ =
        RowList::create(page, {.size = page->getContentSize(), .cell = ui().getSize(450, 70), .bar = count >= 4});
    list->onTap = {page, [page](int index) {
                       if (page->delegate_) page->delegate_->onCallBackToDetailEmail(page->mails_[std::size_t(index)]);
                   }};
    list->setRows(count,
                  [page](Node* row, int index) { page->createSingleMailCell(row, page->mails_[std::size_t(index)]); });
    // Comes after setRows, since there is nothing to scroll before the rows exist.
    list->scrollAway(scrolledAway);
    return page;
}

float MailListPage::getScrolledAway() const {
    return list_->getScrolledAway();
}

void MailListPage::createSingleMailCell(Node* row, int mailId) {
    putPicture(row, "mail/pattern1.png", {50, 50});
    const Press tick(this, [this, mailId] {
        if (delegate_) delegate_->onCallBackSelectMail(mailId);
    });
    auto* box = list_->putControl(row, SpriteButton::buttonWithSingleFile(tick, "mail/select.png"), {7, 50});
    if (std::ranges::count(selection_, mailId)) box->addChild(Sprite::create("mail/check.png"), 2);
    // The player's own face: mails do not tell their sender's.
    const Fighter* self = model().getMajorFigher();
    const std::string portrait = GameLogic::sharedGameLogic()->getHeadFile(self ? self->id : 0);
    put(row, FighterFaceSprite::create(portrait, "common/item_bk5.png"), {17, 50});

    const auto head = model().getMailLists().find(mailId);
    // The page can be rebuilt before all heads have come, for instance by a deletion. Such a row
    // shows only the box and the face but can still be ticked.
    if (head == model().getMailLists().end()) return;
    const std::string line = mail::senderText(head->second) + ":" + mail::titleText(head->second);
    // Cut to a fixed width to leave room for the date, which is aligned to the right on the same
    // line.
    put(row, cutLine(line, ui().getSize(245), ui().getSize(12), UIAdapter::light), {24, 67});
    putText(row, mail::dateText(head->second.sendTime), {94, 67},
            {.size = 11, .colour = UIAdapter::light, .align = Align::Right});
}
