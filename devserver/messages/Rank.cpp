/*
 * Answers request 218 with one of four lists and the player's own place in it. Clans and duellists
 * come from the records of their own modules, while the lists by level and honour are made up from
 * formulas that fall from place to place. All four become the same kind of entry, so one search by
 * name finds the player whichever list was asked for.
 */
#include "devserver/replies/Rank.h"

#include "devserver/Player.h"
#include "devserver/Requests.h"
#include "devserver/messages/Arena.h"
#include "devserver/messages/Clan.h"
#include "devserver/messages/People.h"
#include "logic/records/Arena.h"
#include "logic/records/Friend.h"
#include "logic/records/Rank.h"

// The rank lists: twenty places each, and all clans by their members. By level the player has the place that is his, if
// he has come that far; the duellists are those of the arena.
namespace devserver {
namespace {

enum List { Level, Duel, Honour, Clans };
constexpr int places = 20;

std::uint8_t levelAt(int place) {
    // Falls by two down to 76 at place 9, then goes on from 70 at place 10 to 60 at place 20.
    // players() needs it to fall throughout.
    return std::uint8_t(place < 10 ? 94 - 2 * place : 80 - place);
}

std::vector<CTRanklistInfo> clansBySize(Player& player) {
    std::vector<CTRanklistInfo> entries;
    for (const ClanItemInfo& clan : allClans(player))
        entries.push_back({.raw_name = clan.chiefName,
                           .level = clan.level,
                           .country = clan.countryID,
                           .rankValue = clan.count,
                           .clanName = clan.clanName});
    // Stable, so clans of equal size keep the order of allClans.
    std::ranges::stable_sort(entries, std::greater(), &CTRanklistInfo::rankValue);
    return entries;
}

const char* clanOf(int camp) {
    constexpr const char* clans[] = {"听雪阁", "铁剑门", ""};
    // The camp has to be 0, 1 or 2, as it is not checked.
    return clans[camp];
}

std::vector<CTRanklistInfo> duellists(Player& player) {
    std::vector<CTRanklistInfo> entries;
    for (const ArenaInfo& one : firstDuellists(player, places)) {
        const bool isSelf = one.userName == player.taggedName();
        entries.push_back({.raw_name = one.userName,
                           .level = std::uint8_t(one.level),
                           .country = one.country,
                           .rankValue = entries.size() + 1,
                           .clanName = isSelf ? player.user.clanName : clanOf(one.country)});
    }
    return entries;
}

// But for the guest, whom he knows, all are strangers: what he can see of the others elsewhere would not fit.
std::vector<CTRanklistInfo> players(const Player& player, int list) {
    // At this place levelAt gives 94 - 2 * 3 = 88, the level the guest has in People.cpp.
    constexpr int guestPlace = 3;
    const int level = player.fighters.front().level;
    // The first place whose level is not above the player's: level 75 gives place 10, between 76
    // and 70. Level 45 gives place 35, beyond the list, so he does not appear.
    int ownPlace = 1;
    while (levelAt(ownPlace) > level) ++ownPlace;
    constexpr const char *families[] = {"沈", "顾", "陆", "谢", "柳"}, *names[] = {"无尘", "知秋", "行云", "照雪"};
    std::vector<CTRanklistInfo> entries;
    for (int place = 1; place <= places; ++place) {
        const int camp = place % 3;
        // Each place halves the value, each fourth place once more: 30,000,000,000 at place 1 and
        // 1,788 at place 20.
        const std::uint64_t value = list == Level ? 60'000'000'000 >> (place + place / 4) : 240'000 / place;
        // Five families and four names have no common divisor, so twenty places get twenty
        // different names.
        CTRanklistInfo entry{.raw_name = std::string(families[place % 5]) + names[place % 4],
                             .level = levelAt(place),
                             .country = std::uint8_t(camp),
                             .rankValue = value,
                             .clanName = clanOf(camp)};
        if (place == guestPlace) {
            entry.raw_name = guest().userName;
            entry.clanName.clear();
        }
        // Comes after the guest, so a player who has reached place 3 takes it from him.
        if (place == ownPlace && list == Level) {
            entry.raw_name = player.taggedName();
            entry.level = std::uint8_t(level);
            entry.country = player.user.country;
            entry.clanName = player.user.clanName;
        }
        entries.push_back(entry);
    }
    return entries;
}

const on lists(218, [](Request& request) {
    Player& player = request.player;
    const int list = request.body.readByte();
    const auto entries = list == Clans ? clansBySize(player) : list == Duel ? duellists(player) : players(player, list);
    const auto own = std::ranges::find(entries, player.taggedName(), &CTRanklistInfo::raw_name);
    // Places count from 1, and 0 says that he is not listed. Among clans raw_name is the chief.
    request.answer(replies::rankList(list, own == entries.end() ? 0 : int(own - entries.begin()) + 1, entries));
});

}  // namespace
}  // namespace devserver
