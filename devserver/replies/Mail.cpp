/*
 * Builds the messages of the mail box, from the list of ids through heads and text to sending,
 * deleting and changes. Every list is preceded by its count, and each function depends only on its
 * arguments.
 */
#include "devserver/replies/Mail.h"

#include "logic/records/Mail.h"

namespace replies {

// The total is passed apart from the ids and has two bytes, while the count of ids sent has one.
// The sample with ids 7 and 9 writes 0, 2, 2, 7, 9.
Reply mailIds(const std::vector<std::uint32_t>& ids, int total) {
    Buffer body;
    push8(body, 0);
    push8(body, std::int64_t(ids.size()));
    push16(body, total);
    for (std::uint32_t id : ids) body.push(id);
    return plain(64, body);
}

Reply mailHeads(const std::vector<MailStruct>& mails) {
    Buffer body;
    push8(body, std::int64_t(mails.size()));
    for (const MailStruct& mail : mails) {
        body.push(mail.mailId);
        body.push(mail.sender);
        body.push(mail.sendTime);
        body.push(mail.state);
        body.push(mail.title);
    }
    return plain(65, body);
}

Reply mailText(const MailContent& mail) {
    Buffer body;
    body.push(mail.mailId);
    body.push(mail.content);
    body.push(mail.extraValue);
    body.push(mail.hasAttachment);
    // Without an attachment the body ends at this flag. The amounts and the item list must not
    // follow then, not even as zeros.
    if (!mail.hasAttachment) return plain(66, body);
    for (std::uint32_t amount : {mail.extraAmount, mail.tael, mail.coupon, mail.gold}) body.push(amount);
    push16(body, std::int64_t(mail.items.size()));
    for (const MailItem& item : mail.items) {
        body.push(item.itemId);
        body.push(item.count);
    }
    return plain(66, body);
}

Reply mailsDeleted(const std::vector<std::uint32_t>& ids) {
    Buffer body;
    push8(body, std::int64_t(ids.size()));
    for (std::uint32_t id : ids) body.push(id);
    return plain(67, body);
}

// The byte is a result, not the flag itself: an existing receiver gives 0, a missing one 1.
Reply mailSent(bool receiverExists) {
    Buffer body;
    push8(body, !receiverExists);
    return plain(68, body);
}

Reply unreadMails(int count) {
    Buffer body;
    push16(body, count);
    return plain(69, body);
}

Reply mailChanged(std::uint32_t id) {
    Buffer body;
    body.push(id);
    return plain(70, body);
}

static const Sample samples[]{
    Sample([] { return mailIds({7, 9}, 2); }), Sample([] { return mailsDeleted({7, 9}); }),
    Sample([] { return mailSent(false); }),    Sample([] { return unreadMails(2); }),
    Sample([] { return mailChanged(7); }),
};

}  // namespace replies
