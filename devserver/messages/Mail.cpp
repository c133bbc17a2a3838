/*
 * Keeps the player's mails in one vector, oldest first, and answers the requests to list, read,
 * delete and accept them. The client asks for a page of ids, then for the heads of the ids it
 * names, then for the text of one, and each step finds the letter again by its id. Letters come in
 * through post, which hands back the new content for attach to fill. Since additions and deletions
 * move letters in the vector, no pointer or reference to one may be kept across them.
 */
#include "devserver/replies/Mail.h"

#include <algorithm>

#include "base/Log.h"
#include "devserver/Goods.h"
#include "devserver/World.h"
#include "devserver/messages/Mail.h"
#include "devserver/messages/People.h"
#include "logic/rules/MailRules.h"
#include "time/WallClock.h"

// The inbox. mail.count=N fills it up to so many mails, mail.later=S sends one more so many seconds after the login.
namespace devserver {
namespace {

using Letter = Player::Letter;

// Null for an unknown id. Otherwise it points into the vector, so use it before the next post or
// erase.
Letter* findLetter(Player& player, std::uint32_t id) {
    const auto found = std::ranges::find(player.mails, id, [](const Letter& letter) { return letter.head.mailId; });
    return found == player.mails.end() ? nullptr : &*found;
}

std::vector<std::uint32_t> readIds(IPacket& body) {
    std::vector<std::uint32_t> ids;
    readList(body, body.readByte(), [&](IPacket& in) { ids.push_back(in.readUInt()); });
    return ids;
}

// --- Reading

// The newest first.
void tellIds(Request& request) {
    const std::size_t page = request.body.readByte();
    const std::size_t size = request.body.readByte();
    const auto& mails = request.player.mails;
    std::vector<std::uint32_t> ids;
    // Pages count from 0. With 8 mails and pages of 5, page 1 runs i from 5 to 7 and so reads the
    // indices 2, 1 and 0. A page past the end yields no ids, yet the answer still has the total.
    for (std::size_t i = page * size; i < std::min(mails.size(), (page + 1) * size); ++i)
        ids.push_back(mails[mails.size() - 1 - i].head.mailId);
    request.answer(replies::mailIds(ids, int(mails.size())));
}

// Ids without a letter are skipped, so there may be fewer heads than were asked for.
void tellHeads(Request& request) {
    std::vector<MailStruct> heads;
    for (std::uint32_t id : readIds(request.body))
        if (const Letter* letter = findLetter(request.player, id)) heads.push_back(letter->head);
    request.answer(replies::mailHeads(heads));
}

void tellText(Request& request) {
    if (const Letter* letter = findLetter(request.player, request.body.readUInt()))
        request.answer(replies::mailText(letter->content));
}

// --- Answering

void erase(Request& request, const std::vector<std::uint32_t>& ids) {
    // The others keep their order, on which the paging relies. The answer repeats the ids as they
    // were asked for, found or not.
    std::erase_if(request.player.mails,
                  [&](const Letter& letter) { return std::ranges::count(ids, letter.head.mailId); });
    request.answer(replies::mailsDeleted(ids));
}

void handOut(Request& request, MailContent& mail) {
    if (!mail.hasAttachment) return;
    for (auto [money, amount] :
         {std::pair(Money::Tael, mail.tael), {Money::Coupon, mail.coupon}, {Money::Gold, mail.gold}})
        if (amount) earn(request, money, amount);
    for (const MailItem& item : mail.items) give(request, item.itemId, item.count);
    // The amounts stay in the letter; it is this flag that keeps a second answer from paying
    // again.
    mail.hasAttachment = 0;
}

void answer(Request& request) {
    const std::uint32_t id = request.body.readUInt();
    // 0 accepts, any other value declines.
    const bool accepts = request.body.readByte() == 0;
    if (Letter* letter = findLetter(request.player, id)) {
        if (accepts) handOut(request, letter->content);
        // A request is gone once it is answered either way, while other letters stay in the inbox.
        if (MailRules::isRequest(letter->head.state)) {
            const CTRelationInfo* inviter = otherPlayer(letter->head.sender);
            if (accepts && inviter) request.player.of<Relations>().befriend(*inviter);
            // This comes last because it destroys what `letter` points to. The answer below needs
            // only the copied id.
            erase(request, {id});
        }
    }
    request.answer(replies::mailChanged(id));
}

// --- The sample mails

void attach(MailContent& mail, unsigned tael, unsigned coupon, unsigned gold, std::list<MailItem> items) {
    // Replaces the whole content but for the id and the text. The items are counted before they
    // are moved away, as the initializers run in the order they are written.
    mail = {.mailId = mail.mailId,
            .content = mail.content,
            .hasAttachment = 1,
            .tael = tael,
            .coupon = coupon,
            .gold = gold,
            .itemCount = std::uint16_t(items.size()),
            .items = std::move(items)};
}

const startsWith start("tao", [](Player& player, const World& world) {
    using enum MailType;
    attach(post(player, System, "", "维护补偿", "昨夜维护耽误了诸位修行，特奉上薄礼一份。"), 20000, 50, 10,
           {{500, 2}, {501, 1}, {503, 3}, {504, 5}, {505, 1}, {506, 2}, {508, 2}, {509, 1}});
    post(player, Invitation, neighbour(10).userName, "好友邀请", "道友10想与你结为好友。");
    post(player, Invitation, neighbour(11).userName, "好友邀请", "道友11想与你结为好友。");
    post(player, Private, neighbour(1).userName, "明日之约", "明日午时，桃花渡口见。");
    attach(post(player, Trade, neighbour(8).userName, "寄售成功", "你寄售的物品已经卖出。"), 0, 0, 120, {});
    post(player, Private, guest().userName, "一道难题\n请教", "剑谱上写着 <b>& 这是什么意思？");
    // Counts the letters that are already there: with six in the inbox, mail.count=8 adds number 7
    // and number 8, and a count of six or less adds nothing.
    while (int(player.mails.size()) < world.setting("mail.count"))
        post(player, System, "", format("旧信%d", int(player.mails.size()) + 1), "这封信已经放了很久。");
});

const atLogin oneMore([](Request& request) {
    const int seconds = request.world.setting("mail.later");
    if (!seconds) return;
    request.later(float(seconds), [](Request& later) {
        post(later.player, MailType::Private, neighbour(2).userName, "刚到的信", "近来可好？");
        // post sends nothing, so without this the client would not hear of the letter until it
        // asks for the ids again.
        later.answer(replies::unreadMails(1));
    });
});

const on handlers[] = {
    {64, tellIds},  {65, tellHeads},
    {66, tellText}, {67, [](Request& request) { erase(request, readIds(request.body)); }},
    {70, answer},
};

}  // namespace

MailContent& post(Player& player, MailType type, const std::string& sender, const std::string& title,
                  const std::string& text) {
    struct Posted {
        std::uint32_t lastId = 7000;
    };
    // The counter belongs to the player and only goes up, from 7001 on, so the id of a deleted
    // letter does not come back.
    const std::uint32_t id = ++player.of<Posted>().lastId;
    player.mails.push_back({{id, sender, std::uint32_t(wallClock::seconds()), std::uint8_t(type), title},
                            {.mailId = id, .content = text}});
    return player.mails.back().content;
}

}  // namespace devserver
