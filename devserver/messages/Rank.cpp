#include "devserver/replies/Rank.h"

#include "devserver/Player.h"
#include "devserver/Requests.h"
#include "devserver/messages/People.h"
#include "logic/records/Modes.h"

// The rank lists: twenty places, of which the tenth is the player's, except in honour.
namespace devserver {
namespace {

enum List { Level, Duel, Honour, Clan };

std::uint64_t valueAt(int list, int place) {
    switch (list) {
        case Level:
            return 60'000'000'000 >> (place + place / 4);
        case Duel:
            return place;
        case Honour:
            return 240'000 / place;
        default:
            return 51 - place;
    }
}

const on lists(218, [](Request& request) {
    constexpr int places = 20, guestPlace = 3;
    constexpr const char* clans[] = {"青云帮", "听雨楼", "", "长风镖局"};
    // Twenty names, for the list in which every clan stands once.
    constexpr const char *homes[] = {"凌霄", "沧海", "紫竹", "流云", "玄霜"}, *kinds[] = {"门", "宗", "阁", "盟"};
    const int list = request.body.readByte(), ownPlace = list == Honour ? 0 : 10;
    const Player& player = request.player;
    std::vector<CTRanklistInfo> entries;
    for (int place = 1; place <= places; ++place) {
        CTRanklistInfo entry{.raw_name = (place == guestPlace ? guest() : neighbour(place)).userName,
                             .level = std::uint8_t(80 - place),
                             .country = std::uint8_t(place % 3),
                             .rankValue = valueAt(list, place),
                             .clanName = clans[place % std::size(clans)]};
        if (list == Clan) entry.clanName = std::string(homes[place % 5]) + kinds[place % 4];
        if (place == ownPlace) {
            entry.raw_name = player.taggedName();
            entry.level = player.fighters.front().level;
            entry.country = player.user.country;
            entry.clanName = player.user.clanName;
        }
        entries.push_back(entry);
    }
    request.answer(replies::rankList(list, ownPlace, entries));
});

}  // namespace
}  // namespace devserver
