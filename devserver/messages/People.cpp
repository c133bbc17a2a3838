/*
 * Builds a fixed cast of other players once, on the first call of otherPlayers, and finds them by
 * number, name or id. That list does not change afterwards, so the references and pointers handed
 * out stay valid until the program ends. Relations holds its own copies instead, matched by
 * userID, and asOthersSee puts the real player into the same kind of record.
 */
#include "devserver/messages/People.h"

#include <algorithm>

#include "base/Log.h"
#include "devserver/Player.h"
#include "logic/ServerName.h"

namespace devserver {

constexpr int firstNeighbour = 30001, guestServer = 12;
// The arena's ladder, on which none of them stands.
constexpr int duellists = 200;

// One role number gives both sex and class: role 5 is sex 1 and class 5 / 2 + 1 = 3.
static CTRelationInfo person(std::uint64_t id, const std::string& name, int role, int level) {
    return {.userID = id,
            .userName = name,
            .sex = std::uint8_t(role % 2),
            .level = std::uint8_t(level),
            .userClass = std::uint8_t(role / 2 + 1),
            .online = 1};
}

const std::vector<CTRelationInfo>& otherPlayers() {
    static const auto all = [] {
        constexpr const char* signatures[] = {"道法自然", "闭关中，有事留言", "一剑一壶酒，逍遥天地间，何处不是修行路"};
        std::vector<CTRelationInfo> people;
        for (int i = 0; i < neighbourCount; ++i) {
            CTRelationInfo& one = people.emplace_back(person(firstNeighbour + i, format("道友%02d", i + 1), i % 6, 45));
            // All of one clan, and so of one camp.
            one.country = 1;
            one.clan = "青云帮";
            one.sign = signatures[i % 3];
            one.rank = std::uint32_t(duellists + 10 + 7 * i);
        }
        // Has to stay the last entry, since guest() takes back(). The server number fills the id's
        // bits from 48 up, apart from the neighbours' small ids.
        people.push_back(
            person(std::uint64_t(guestServer) << 48 | 40001, ServerName::wire(format("远客.S%d", guestServer)), 5, 88));
        people.back().sign = "四海为家";
        people.back().rank = duellists + 3;
        return people;
    }();
    return all;
}

const CTRelationInfo& neighbour(int number) {
    // Numbers count from 1. For 0 the index wraps to a huge one and at() throws; 26 would give the
    // guest.
    return otherPlayers().at(std::size_t(number - 1));
}

const CTRelationInfo& guest() {
    return otherPlayers().back();
}

const CTRelationInfo* otherPlayer(const std::string& name) {
    const auto found = std::ranges::find(otherPlayers(), name, &CTRelationInfo::userName);
    return found == otherPlayers().end() ? nullptr : &*found;
}

const CTRelationInfo* otherPlayer(std::uint64_t id) {
    const auto found = std::ranges::find(otherPlayers(), id, &CTRelationInfo::userID);
    return found == otherPlayers().end() ? nullptr : &*found;
}

CTRelationInfo asOthersSee(const Player& player) {
    CTRelationInfo self = person(player.fullId(), player.taggedName(), player.role, player.fighters.front().level);
    self.country = player.user.country;
    self.clan = player.user.clanName;
    return self;
}

void Relations::befriend(const CTRelationInfo& person) {
    // Clears both lists first, so that nobody is listed twice or stays blocked as a friend.
    forget(person);
    friends.push_back(person);
}

void Relations::forget(const CTRelationInfo& person) {
    for (auto* list : {&friends, &blocked})
        std::erase_if(*list, [&](const CTRelationInfo& one) { return one.userID == person.userID; });
}

}  // namespace devserver
