#include "devserver/Player.h"

#include <json/json.h>

#include "base/Log.h"
#include "core/Json.h"
#include "devserver/Cities.h"
#include "logic/ServerName.h"
#include "time/WallClock.h"

namespace devserver {

// From the sample package: the inn of the first city, and a first formation with its place in the middle.
constexpr int inn = 9;
constexpr int firstFormation = 101, middlePlace = 7;
constexpr int bagPlaces = 60;

std::string Player::taggedName() const {
    return ServerName::wire(format("%s.S%d", user.name.c_str(), server));
}

void Player::create(int newRole, const std::string& name, int level) {
    role = newRole;
    user = User();
    user.name = name;
    user.country = 2;
    user.gold = 1000;
    user.coupon = 500;
    user.tael = 100000;
    user.coin = 100;
    user.capacity = bagPlaces;
    // Only one of the sample accounts goes through the tutorial: it locks screens that may not exist yet.
    user.guide1 = 1;

    Fighter fighter;
    fighter.id = std::uint16_t(role + 1);
    fighter.level = std::uint8_t(level);
    fighter.potential_1 = fighter.potential_2 = 1.2f;
    fighter.hp = std::uint32_t(500 + 120 * level);
    fighter.practiceExpMax = 1000;
    fighter.soulMax = 100;
    fighters = {fighter};
    form.id = firstFormation;
    form.list = {firstFormation};
    form.data = {{middlePlace, fighter.id}};
    city = cityAt(inn);
}

// The names of the file are those of the records.
void Player::load(const Json::Value& in) {
    server = json::integer(in, "server");
    create(json::integer(in, "role"), json::text(in, "name"), json::integer(in, "level"));
    for (auto [name, field] : {std::pair{"gold", &user.gold},
                               {"coupon", &user.coupon},
                               {"tael", &user.tael},
                               {"coin", &user.coin},
                               {"achievement", &user.achievement},
                               {"prestige", &user.prestige},
                               {"moneyArena", &user.moneyArena},
                               {"vipValue", &user.vipValue},
                               {"guide1", &user.guide1}})
        json::read(in, name, *field);
    if (json::has(in, "capacity")) user.capacity = std::int16_t(json::integer(in, "capacity"));
    if (json::has(in, "country")) user.country = std::uint8_t(json::integer(in, "country"));

    for (const Json::Value& item : json::member(in, "items"))
        stacks.push_back(
            {json::integer(item, "itemId"), json::integer(item, "bindingNum"), json::integer(item, "unbindingNum")});
    for (const Json::Value& entry : json::member(in, "equipment")) {
        Equipment piece;
        piece.itemId = json::number(entry, "itemId");
        piece.eqId = std::uint16_t(json::integer(entry, "eqId"));
        piece.enhanceLevel = std::uint8_t(json::integer(entry, "enhanceLevel"));
        if (const int slot = json::integer(entry, "slot"))
            character().equipments[slot] = piece;
        else
            pieces.push_back(piece);
    }
    for (const Json::Value& entry : json::member(in, "mails")) {
        Letter letter;
        letter.head = {json::number(entry, "mailId"), json::text(entry, "sender"), std::uint32_t(wallClock::seconds()),
                       0, json::text(entry, "title")};
        letter.content.mailId = letter.head.mailId;
        letter.content.content = json::text(entry, "content");
        mails.push_back(letter);
    }
    for (const Json::Value& task : json::member(in, "usableTasks")) usableTasks.push_back(json::integer(task));
}

}  // namespace devserver
