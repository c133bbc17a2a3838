/*
 * Shows one mail: its sender, title, text in a web view, three amounts of money and a strip of
 * attached items. The frame is laid out first and filled only if both head and text are in the
 * model. The web view needs care from outside: the dialog hides or removes it through this page,
 * and a tap on an item hides it until the item window closes.
 */
#include "UI/mail/MailReceivePage.h"

#include <algorithm>

#include "UI/common/dialogs/WebViewDlg.h"
#include "UI/common/kit/CutLine.h"
#include "UI/common/kit/ItemCell.h"
#include "UI/common/kit/RowList.h"
#include "UI/item/ItemInforItemView.h"
#include "UI/mail/MailDlgDelegate.h"
#include "UI/mail/MailTexts.h"
#include "logic/DataManager.h"
#include "logic/records/Mail.h"

MailReceivePage* MailReceivePage::create(Dialog* dialog, MailDlgDelegate* delegate, int mailId) {
    auto* page = autoreleased(new MailReceivePage(dialog, delegate));
    page->init();
    // The calls to at would throw for a missing mail. Without this data the page stays an empty
    // frame.
    if (model().getMailLists().contains(mailId) && model().getMailContents().contains(mailId))
        page->show(model().getMailLists().at(mailId), model().getMailContents().at(mailId));
    return page;
}

void MailReceivePage::init() {
    setContentSize(ui().getSize(450, 240));
    ui().setLayerPosition(this, 50, 51);
    for (auto [caption, y] : {std::pair("发件人", 98.0f), {"标题", 85}, {"内容", 72}}) {
        putPicture(this, "fighter/pattern.png", {6, y});
        putText(this, caption, {6, y}, {.size = 11, .colour = UIAdapter::light});
    }
    // Captions are placed in percent of the page, frames in design units. The first caption at 98
    // percent of 240 is at 235, close to the middle of its frame at 222 + 12 = 234.
    for (auto [y, height] : {std::pair(222.0f, 24.0f), {191, 24}, {21, 160}})
        ui().drawFrameInRect(this, ui().getSize(70, y, 380, height));
    for (float y : {45.0f, 19.0f}) putPicture(this, "common/lines/line1.png", {55, y});
}

void MailReceivePage::show(const MailStruct& head, const MailContent& mail) {
    // Here the system is the sender of every mail. Only the list names others.
    for (auto [text, y] : {std::pair(std::string("系统"), 98.0f), {mail::titleText(head), 85}})
        put(this, cutLine(text, ui().getSize(365), ui().getSize(11), UIAdapter::light), {17.5f, y}, 2);

    const struct {
        const char* icon;
        std::uint32_t amount;
        float iconX, amountX;
    } money[] = {{"icon/tael.png", mail.tael, 31, 44},
                 {"icon/gold.png", mail.gold, 54, 66.5f},
                 {"icon/coupon.png", mail.coupon, 80, 93}};
    for (const auto& kind : money) {
        putPicture(this, kind.icon, {kind.iconX, 14});
        putText(this, std::to_string(kind.amount), {kind.amountX, 14},
                {.size = 10, .colour = UIAdapter::light, .width = 80, .align = Align::Left, .outline = true});
    }

    // Reaches from 111 to 173 in height, above the upper dividing line at 45 percent of 240, which
    // is 108, and inside the frame that ends at 181.
    webView_ = WebViewDlg::create(this, ui().getSize(77, 111, 367, 62));
    webView_->loadHTMLString(mail::webPage(mail.content));
    if (mail.hasAttachment == 1) showItems(mail);
}

void MailReceivePage::showItems(const MailContent& mail) {
    std::vector<MailItem> items;
    // The member serves as the test, so slots with an item id of 0 are left out and make no gaps
    // in the strip.
    std::ranges::copy_if(mail.items, std::back_inserter(items), &MailItem::itemId);
    auto* strip = RowList::create(this, {.size = ui().getSize(374, 60), .cell = ui().getSize(55, 60), .strip = true});
    // The strip fills 46 to 106, between the dividing lines at about 46 and 108.
    strip->setPosition(ui().getSize(72), ui().getSize(46));
    // The items are captured by value, so the row builder does not depend on this local vector
    // after the method returns.
    strip->setRows(int(items.size()), [this, strip, items](Node* cell, int index) {
        const MailItem& item = items[std::size_t(index)];
        const Press open(this, [this, id = item.itemId] { onBtnMailItemClick(id); });
        strip->putControl(cell, ItemCell::create(item.itemId, {.count = item.count, .animated = true, .press = open}),
                          {50, 50});
    });
}

void MailReceivePage::onBtnMailItemClick(int itemId) {
    // The window may outlive this page.
    const auto showText = [dialog = delegate_](bool visible) {
        if (dialog) dialog->onCallBackSetWebViewVisible(visible);
    };
    // The text is hidden only if the window did open. Otherwise no close handler would ever bring
    // it back.
    if (ItemInforItemView::createWithPackItemPage(getParent(), itemId, ItemInforItemView::View,
                                                  {.close = [showText] { showText(true); }}))
        showText(false);
}

void MailReceivePage::setWebViewVisible(bool visible) {
    // There is no web view if the mail was never shown or the view has already been removed.
    if (webView_) webView_->setSelfVisible(visible);
}

void MailReceivePage::removeWebView() {
    // The pointer is cleared along with the removal, so that a later setWebViewVisible does not
    // touch a view that is gone.
    removeChild(std::exchange(webView_, nullptr));
}
