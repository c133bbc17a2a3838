/*
 * Builds the messages that lead a player into the game: the login result, the making of a
 * character, clock, bonus and the player's own record, with later changes to it. Notices, renaming
 * and tutorial steps are here as well. Each function fills a fresh Buffer and holds no state, so
 * the order in which they are sent is up to the caller.
 */
#include "devserver/replies/Login.h"

#include "logic/records/Buff.h"
#include "logic/records/Player.h"

namespace replies {

// The result takes four bytes here, unlike the one-byte results further down. Messages 224 and 225
// both start with it.
static Buffer loginResult(int result) {
    Buffer body;
    push32(body, result);
    return body;
}

// Result 0 is followed by the name and result 5 by the reason of a refusal, while result 1, for no
// character, has nothing behind it.
Reply loggedIn(const std::string& name) {
    Buffer body = loginResult(0);
    body.push(name);
    return plain(224, body);
}

Reply noCharacter() {
    return plain(224, loginResult(1));
}

Reply loginRefused(const std::string& why) {
    Buffer body = loginResult(5);
    body.push(why);
    return plain(224, body);
}

Reply characterMade(int result) {
    return plain(225, loginResult(result));
}

Reply checkMark(int mark) {
    Buffer body;
    push8(body, mark);
    return plain(5, body);
}

Reply serverTime(std::uint32_t seconds) {
    Buffer body;
    push8(body, 0);
    body.push(seconds);
    return plain(17, body);
}

Reply loginBonus(bool taken, int day) {
    Buffer body;
    push8(body, taken);
    push8(body, day);
    return plain(30, body);
}

// The whole record in a fixed order. The loops over braced lists set the width by the type of
// their variable: four bytes for money and points, one byte for status, title and reserved.
Reply user(const User& user) {
    Buffer body;
    body.push(user.country);
    for (std::uint32_t money : {user.gold, user.coupon, user.tael, user.coin}) body.push(money);
    body.push(user.clanName);
    for (std::uint8_t value : {user.status, user.title, user.reserved}) body.push(value);
    body.push(user.vipValue);
    body.push(user.zwvipLv);
    body.push(user.zwvipYear);
    for (std::uint32_t points : {user.achievement, user.prestige, user.achievementScore}) body.push(points);
    body.push(user.capacity);
    body.push(user.guide1);
    body.push(user.guide2);
    body.push(user.mounts);
    push8(body, std::int64_t(user.buffs.size()));
    for (const Buff& buff : user.buffs) {
        // The buff id is shifted by firstBuffChange here, whereas a fighter's buffs are sent with
        // their plain id.
        push8(body, firstBuffChange + buff.buffId);
        body.push(buff.timeLeft);
    }
    body.push(user.moneyArena);
    body.push(user.clanProffer);
    return plain(228, body);
}

// The value has four bytes whatever the type is.
Reply userChange(int type, std::uint32_t value) {
    Buffer body;
    push8(body, type);
    body.push(value);
    return plain(229, body);
}

// A leading 0 means that the new name follows. renameRefused() uses the same message with the
// result alone, so its result must not be 0.
Reply renamed(const std::string& name) {
    Buffer body;
    push8(body, 0);
    body.push(name);
    return family(226, 1, body);
}

Reply renameRefused(int result) {
    Buffer body;
    push8(body, result);
    return family(226, 1, body);
}

Reply notice(int kind, const std::string& text) {
    Buffer body;
    push8(body, kind);
    body.push(text);
    return plain(36, body);
}

Reply floating(const std::string& text) {
    return notice(0x10, text);
}

// The count has one byte and each item number two.
Reply offlineGain(std::uint32_t exp, std::uint32_t practice, const std::vector<int>& items) {
    Buffer body;
    body.push(exp);
    body.push(practice);
    push8(body, std::int64_t(items.size()));
    for (int item : items) push16(body, item);
    return plain(8, body);
}

Reply tutorialStep(int step) {
    Buffer body;
    push8(body, 0);
    push16(body, step);
    return plain(227, body);
}

// Two bytes behind the letters serve as the server's tag. The text becomes a std::string up to its
// first zero byte, so a tag with a zero in it would be cut off here.
static constexpr char nameWithServer[] = "Bob\x05\x02";

static const Sample samples[]{
    Sample([] { return loggedIn(nameWithServer); }), Sample([] { return loginRefused("text"); }),
    Sample([] { return characterMade(1); }),         Sample([] { return serverTime(1700000000); }),
    Sample([] { return userChange(65, 30); }),       Sample([] { return renamed(nameWithServer); }),
    Sample([] { return notice(0x25, "text"); }),     Sample([] { return tutorialStep(3); }),
};

}  // namespace replies
