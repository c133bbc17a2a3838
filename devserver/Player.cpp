/*
 * Builds a player's record in memory, either as a new character or from a JSON object. load calls
 * create first, so a loaded player begins with what a new one gets, and the entries of the file
 * then replace or extend it. The fighters have to be in place before worn gear is handed out,
 * because character() is simply the first of them. readFighter and readPiece turn single entries
 * into records and touch no player themselves.
 */
#include "devserver/Player.h"

#include <json/json.h>

#include "base/Log.h"
#include "config/LevelConfig.h"
#include "core/Json.h"
#include "devserver/Cities.h"
#include "devserver/Party.h"
#include "logic/ServerName.h"
#include "time/WallClock.h"

namespace devserver {

// From the sample package: the inn of the first city, and a first formation with its place in the middle.
constexpr int inn = 9;
constexpr int firstFormation = 101, middlePlace = 7;
constexpr int bagPlaces = 60;

// For the name Ann on server 3, format makes Ann.S3, and ServerName::wire gets that text.
std::string Player::taggedName() const {
    return ServerName::wire(format("%s.S%d", user.name.c_str(), server));
}

// The server takes the top 16 bits and the uid the low 32: server 3 with uid 5 gives 3 * 2^48 + 5.
// Without the cast to 32 bits a negative uid would be sign-extended over the server's bits.
std::uint64_t Player::fullId() const {
    return std::uint64_t(server) << 48 | std::uint32_t(uid);
}

// Replaces the user, the fighters, the formation and the city, but leaves the bag, the tasks and
// the mails as they were. The server is not set here either; load does that itself.
void Player::create(int newRole, const std::string& name, int level) {
    role = newRole;
    user = User();
    user.name = name;
    user.country = noCamp;
    user.gold = 1000;
    user.coupon = 500;
    user.tael = 100000;
    user.coin = 100;
    user.capacity = bagPlaces;
    // The tutorial is over, unless tutorial::begin follows.
    user.guide1 = 1;

    // Role 2 gets fighter 3. This must come before the formation's data, which asks character()
    // for the id to put in the middle.
    fighters = {newFighter(role + 1, level, 1.2f, 1.2f)};
    form.id = firstFormation;
    form.list = {firstFormation};
    form.data = {{middlePlace, character().id}};
    city = cityAt(inn);
}

// The levels have to fit the 8 bits of their fields, since the casts do not check: 300 would
// become 44.
static Equipment readPiece(const Json::Value& in) {
    Equipment piece{.eqId = std::uint16_t(json::integer(in, "eqId")),
                    .itemId = json::number(in, "itemId"),
                    .enhanceLevel = std::uint8_t(json::integer(in, "enhanceLevel"))};
    for (const Json::Value& gem : json::member(in, "jewelIds")) piece.jewelIds.push_back(std::uint16_t(gem.asInt()));
    const Json::Value &trump = json::member(in, "trump"), &artefact = json::member(in, "god_weapon");
    piece.trump = {std::uint8_t(json::integer(trump, "currentLevel")), json::number(trump, "currentExp")};
    piece.god_weapon = {.currentLevel = std::uint8_t(json::integer(artefact, "currentLevel")),
                        .currentExp = json::number(artefact, "currentExp"),
                        .current_skill_Level = std::uint8_t(json::integer(artefact, "current_skill_Level"))};
    // The four levels stand in one array, so place 0 goes to soul1 and place 3 to soul4.
    const auto soulLevel = [&in](int place) { return std::uint16_t(json::integer(in["soul"][place])); };
    // The formulas name the slots whose materials the next infusion takes.
    if (json::has(in, "soul"))
        piece.soul = {.soul1 = soulLevel(0),
                      .soul2 = soulLevel(1),
                      .soul3 = soulLevel(2),
                      .soul4 = soulLevel(3),
                      .formula1 = 1,
                      .formula2 = 2,
                      .formula3 = 3};
    return piece;
}

// newFighter supplies the state at the beginning of the level; what follows adds to it or
// overwrites it.
static Fighter readFighter(const Json::Value& in) {
    Fighter fighter = newFighter(json::integer(in, "id"), json::integer(in, "level"), in["potential"].asFloat(),
                                 in["aptitude"].asFloat());
    // A third of the way to the next level, or all of it.
    const unsigned long level = LevelConfig().getExpByLevel(fighter.level);
    // Added to what newFighter has set. If the level takes 1000, an unfinished fighter gets 333
    // more, as the division drops the rest.
    fighter.exp += json::boolean(in["isComplete"]) ? level : level / 3;
    fighter.practiceExp = 20000;
    // The file can replace the practice experience by the read below, but this limit is the same
    // for each fighter read here.
    fighter.practiceExpMax = 50000;
    json::read(in, "practiceExp", fighter.practiceExp);
    fighter.hunHaiLevel = std::uint8_t(json::integer(in, "hunHaiLevel"));
    json::read(in, "skillID", fighter.skillID);
    // A talent is a pair of type and value: a first row of [3, 40] sets type1 to 3 and value1 to
    // 40.
    auto talent = [&in](int row, std::uint8_t& type, std::uint16_t& value) {
        type = std::uint8_t(json::integer(in["talents"][row][0]));
        value = std::uint16_t(json::integer(in["talents"][row][1]));
    };
    talent(0, fighter.type1, fighter.value1);
    talent(1, fighter.type2, fighter.value2);
    talent(2, fighter.type3, fighter.value3);
    // Here too a pair, key before value: [7, 2] sets pills[7] to 2. A later pair with the same key
    // wins.
    for (const Json::Value& pill : in["pills"]) fighter.pills[pill[0].asInt()] = std::uint16_t(pill[1].asInt());
    // Gear is kept by slot, so a second piece for the same slot replaces the first.
    for (const Json::Value& piece : in["equipment"])
        fighter.equipments[json::integer(piece, "slot")] = readPiece(piece);
    return fighter;
}

// The names of the file are those of the records.
void Player::load(const Json::Value& in) {
    isSample = true;
    server = json::integer(in, "server");
    // Roles count from 0, the ids of their fighters from 1.
    create(json::integer(in, "hero") - 1, json::text(in, "name"), json::integer(in, "level"));
    // Runs after create, whose starting amounts would otherwise overwrite these. The first pair
    // fixes the type of the table, so a field added here needs the same type as gold.
    for (auto [name, field] : {std::pair{"gold", &user.gold},
                               {"coupon", &user.coupon},
                               {"tael", &user.tael},
                               {"coin", &user.coin},
                               {"achievement", &user.achievement},
                               {"prestige", &user.prestige},
                               {"moneyArena", &user.moneyArena},
                               {"vipValue", &user.vipValue}})
        json::read(in, name, *field);
    if (json::has(in, "capacity")) user.capacity = std::int16_t(json::integer(in, "capacity"));
    if (json::has(in, "country")) user.country = std::uint8_t(json::integer(in, "country"));

    for (const Json::Value& item : json::member(in, "items"))
        stacks.push_back(
            {json::integer(item, "itemId"), json::integer(item, "bindingNum"), json::integer(item, "unbindingNum")});
    // A list in the file replaces the fighter from create, and its first entry becomes the
    // character, so it has to begin with him. The formation still holds the id that create placed
    // there, which is the number under "hero".
    if (json::has(in, "fighters")) fighters.clear();
    for (const Json::Value& entry : json::member(in, "fighters")) {
        fighters.push_back(readFighter(entry));
        if (const Json::Value& soul = json::member(entry, "soul"); !soul.isNull())
            soulOf(*this, json::integer(entry, "id")) = {
                ._class = std::uint8_t(json::integer(soul, "_class")),
                .practice_level = std::uint8_t(json::integer(soul, "practice_level")),
                .state_exp = json::integer(soul, "state_exp")};
    }
    if (json::has(in, "formations")) form.list.clear();
    for (const Json::Value& formation : json::member(in, "formations"))
        form.list.push_back(std::uint16_t(formation.asInt()));
    // The first formation listed becomes the current one. Without a list this is still the one
    // from create; with an empty list the id from create stays, though form.list is empty.
    if (!form.list.empty()) form.id = form.list.front();
    // A slot other than 0 puts the piece on the character, over anything his own entry has there;
    // 0 or no slot puts it into the bag. This waits until the fighters are read, since clearing
    // them would lose the gear.
    for (const Json::Value& entry : json::member(in, "equipment")) {
        if (const int slot = json::integer(entry, "slot"))
            character().equipments[slot] = readPiece(entry);
        else
            pieces.push_back(readPiece(entry));
    }
    // Letters count as sent at the moment of loading. The id goes into both the head and the
    // content, which are separate records.
    for (const Json::Value& entry : json::member(in, "mails")) {
        Letter letter;
        letter.head = {.mailId = json::number(entry, "mailId"),
                       .sender = json::text(entry, "sender"),
                       .sendTime = std::uint32_t(wallClock::seconds()),
                       .title = json::text(entry, "title")};
        letter.content.mailId = letter.head.mailId;
        letter.content.content = json::text(entry, "content");
        mails.push_back(letter);
    }
    for (const Json::Value& task : json::member(in, "usableTasks")) usableTasks.push_back(json::integer(task));
}

}  // namespace devserver
