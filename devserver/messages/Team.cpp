/*
 * Answers the client's messages about team dungeons, both in the hall with its list of rooms and
 * inside the room that the player is in. His Stay holds the chosen dungeon and his own copy of a
 * room, so nothing that happens there changes the list. He enters the hall, which sets the
 * dungeon, then creates or joins a room, signals that he is ready and fights, after which the room
 * is gone. Whatever comes with a delay goes through plan(), which drops it once Stay::turn has
 * moved on.
 */
#include "devserver/replies/Team.h"

#include <algorithm>
#include <optional>

#include "config/ConfigManager.h"
#include "config/CopyConfig.h"
#include "devserver/Goods.h"
#include "devserver/Party.h"
#include "devserver/World.h"
#include "devserver/messages/Copy.h"
#include "devserver/messages/Day.h"
#include "devserver/messages/People.h"
#include "devserver/replies/Battles.h"
#include "logic/FighterLook.h"
#include "logic/records/Team.h"
#include "logic/rules/BattleRules.h"
#include "logic/rules/CopyRules.h"

// The hall of team dungeons. Every hall lists the same rooms, which never change; the player gets a copy of the one
// that he joins.
//   team.rooms=N   so many rooms instead of 13
//   team.spent=1   today's runs are used up
namespace devserver {
namespace {

using Member = CurrentRoomMemberInfo;

struct Room {
    std::uint32_t id = 0;
    std::uint64_t captain = 0;
    std::uint8_t level = 0;
    std::string password = {};
    std::vector<Member> members = {};

    bool isFull() const { return members.size() >= CopyRules::seats; }
    Member* find(std::uint64_t memberId) {
        const auto found = std::ranges::find(members, memberId, &Member::Id);
        return found == members.end() ? nullptr : &*found;
    }
};

// Kept for each player; without a room he is in the hall or outside. Handlers get a reference into
// this room, so they must not use it after moveTo() has emptied it.
struct Stay {
    int copy = 0;
    std::optional<Room> room;
    std::uint32_t roomsCreated = 0;
    // What was planned for an earlier room, or before the player's last signal, does not happen.
    int turn = 0;
};

// --- People

Member companion(int number) {
    // Numbers start at 1 and wrap round after neighbourCount. The same number gives the same id,
    // by which create() finds its companions again.
    const CTRelationInfo& person = neighbour((number - 1) % neighbourCount + 1);
    const std::uint16_t head = characterOf(person.userClass, person.sex);
    Member member{.Id = person.userID, .name = person.userName, .lv = person.level, .headId = head};
    member.HeroInfos.push_back({head, person.level, /*color*/ 3});
    // One to three more fighters beside his own. Number 5 has 1 + 2 = 3 of them: ids 15, 16 and 17
    // at levels 40, 39 and 38.
    for (int i = 0; i < 1 + number % 3; ++i)
        member.HeroInfos.push_back({std::uint32_t(10 + (number + i) % 11), std::uint8_t(40 - i), std::uint8_t(i)});
    return member;
}

// With the fighters of his formation.
Member asMember(Player& player) {
    Member member{.Id = player.fullId(),
                  .name = player.taggedName(),
                  .lv = player.character().level,
                  .headId = std::uint16_t(player.character().id)};
    for (const auto& [place, id] : player.form.data)
        if (const Fighter* one = findFighter(player, id))
            member.HeroInfos.push_back({id, one->level, std::uint8_t(FighterLook::potentialClass(one->potential_1))});
    return member;
}

// --- The hall

std::vector<Room> listedRooms(const World& world) {
    enum { Open = 7, Locked, Full, TooHigh };
    std::vector<Room> rooms;
    int person = 5;
    for (int id = Open; id < Open + world.setting("team.rooms", 13); ++id) {
        Room room{.id = std::uint32_t(id), .level = std::uint8_t(id == TooHigh ? 99 : 20)};
        if (id == Locked) room.password = "123456";
        // Room 9 has three members, room 11 two and room 12 one. As person starts at 5 in each
        // call, room 9 gets companions 7, 8 and 9 again, and join() can rebuild the list that the
        // client saw.
        for (int count = id == Full ? 3 : id > TooHigh ? 1 + id % 2 : 1; count > 0; --count)
            room.members.emplace_back(companion(person++)).status = 1;
        room.captain = room.members.front().Id;
        rooms.push_back(room);
    }
    return rooms;
}

void tellProgress(Request& request) {
    const auto usedUpToday = std::uint8_t(request.world.setting("team.spent"));
    std::vector<CopyProgressInfo> all;
    for (auto copies : {tables().getCopyConfig()->GetCopyInfoList(), tables().getCopyConfig()->GetStarCopyInfoList()})
        for (const auto& [id, copy] : copies) {
            // A copy for the reply: the two values set below leave the player's stored progress as
            // it is.
            CopyProgressInfo& one = all.emplace_back(progressIn(request.player, id));
            one.pass1 = one.pass2 = usedUpToday;  // the normal and the hard runs
        }
    request.answer(replies::teamProgress(all));
}

// The one way into and out of a room. Raising the turn cancels earlier plans, so call plan() after
// this, not before.
void moveTo(Request& request, std::optional<Room> room) {
    Stay& stay = request.player.of<Stay>();
    stay.room = std::move(room);
    ++stay.turn;
}

void enterOrLeaveHall(Request& request) {
    Stay& stay = request.player.of<Stay>();
    const bool enters = request.body.readByte() == 0;
    stay.copy = request.body.readByte();
    moveTo(request, {});
    request.answer(replies::teamHall(enters));
}

void tellRooms(Request& request) {
    const std::vector<Room> rooms = listedRooms(request.world);
    const std::uint32_t first = request.body.readUInt();
    const std::size_t count = request.body.readByte();
    std::vector<RoomInfo> page;
    // Here first is an index, not an id. With 13 rooms, first 10 and count 5 the page holds the
    // ids 17, 18 and 19; from 13 on it is empty.
    for (std::size_t i = first; i < rooms.size() && page.size() < count; ++i) {
        const Room& room = rooms[i];
        page.push_back(
            {.roomId = room.id, .leaderId = room.captain, .st = room.level, .hasPWD = !room.password.empty()});
        for (const Member& one : room.members)
            page.back().RoomMembers.push_back({one.Id, one.name, one.lv, one.color, one.headId});
    }
    request.answer(replies::teamRooms(std::uint32_t(rooms.size()), first, page));
}

// Takes the room by value, as the player is added to a copy of his own. A refusal changes nothing,
// so quickJoin() can go on to the next room.
bool tryToJoin(Request& request, Room room, const std::string& password) {
    if (room.password != password || room.isFull() || room.level > request.player.character().level) return false;
    room.members.push_back(asMember(request.player));
    moveTo(request, room);
    return true;
}

void join(Request& request) {
    const std::uint32_t id = request.body.readUInt();
    const std::string password = request.body.readString();
    const bool joined = std::ranges::any_of(listedRooms(request.world), [&](const Room& room) {
        return room.id == id && tryToJoin(request, room, password);
    });
    request.answer(replies::teamRoomJoined(joined ? id : 0));
}

void quickJoin(Request& request) {
    // The search stops at the first room that accepts him, so he joins one at most.
    request.answer(replies::teamRoomFound(std::ranges::any_of(
        listedRooms(request.world), [&](const Room& room) { return tryToJoin(request, room, ""); })));
}

// --- The room

using RoomHandle = std::function<void(Request&, Room&)>;

// Wraps a handler that needs a room. A message from a player without one is dropped with no
// answer.
Handle inRoom(RoomHandle handle) {
    return [handle](Request& request) {
        if (std::optional<Room>& room = request.player.of<Stay>().room) handle(request, *room);
    };
}

// Remembers the turn at planning and runs the handle only if it is still the same when the time
// has come and the player still has a room.
void plan(Request& request, float seconds, RoomHandle handle) {
    request.later(seconds, [turn = request.player.of<Stay>().turn, handle](Request& later) {
        if (later.player.of<Stay>().turn == turn) inRoom(handle)(later);
    });
}

void tellRoom(Request& request, Room& room) {
    CopyCurrentRoomInfo details{.roomId = room.id, .leaderId = room.captain, .st = room.level};
    for (const Member& member : room.members) details.CurrentRoomMemberInfos[details.count++] = member;
    request.answer(replies::teamRoom(details));
}

void create(Request& request) {
    const Member captain = asMember(request.player);
    const std::string password = request.body.readString();
    const std::uint32_t id = 1000 + ++request.player.of<Stay>().roomsCreated;
    // The password precedes the level in the message, hence it is read above. The move must come
    // before the plans below, or they would hold the old turn and never run.
    moveTo(request, Room{id, captain.Id, request.body.readByte(), password, {captain}});
    request.answer(replies::teamRoomCreated(id));

    // Companion 1 comes after 2 seconds and is ready after 4, companion 2 comes after 4 and is
    // ready after 6. If one stays away for his level, his second step finds nobody and just tells
    // the room again.
    for (int number : {1, 2}) {
        plan(request, 2.f * float(number), [number](Request& later, Room& room) {
            if (companion(number).lv < room.level) return;
            room.members.push_back(companion(number));
            tellRoom(later, room);
        });
        plan(request, 2.f * float(number) + 2, [number](Request& later, Room& room) {
            if (Member* member = room.find(companion(number).Id)) member->status = 1;
            tellRoom(later, room);
        });
    }
}

void leaveRoom(Request& request) {
    moveTo(request, {});
    request.answer(replies::teamRoomLeft());
}

void kick(Request& request, Room& room) {
    // The capture reads the id once; inside the body, the read would take new bytes for each
    // member.
    std::erase_if(room.members, [id = request.body.readUInt64()](const Member& member) { return member.Id == id; });
    tellRoom(request, room);
}

void swapSlots(Request& request, Room& room) {
    const std::size_t slot = request.body.readByte(), other = request.body.readByte();
    if (std::max(slot, other) < room.members.size()) std::swap(room.members[slot], room.members[other]);
    tellRoom(request, room);
}

// Against the last figure of the dungeon. The others of the room stand by the player's party. The room closes whoever
// has won.
void fight(Request& request, Room& room) {
    Player& player = request.player;
    const int copy = player.of<Stay>().copy;
    BattleRecord::Side party = partyOf(player);
    auto& fighters = party.fighters;
    const auto isTaken = [&](int place) { return std::ranges::count(fighters, place, &BattleRecord::Fighter::slot); };
    int place = 0;
    // Each member but the player sends the first fighter of his side to the lowest free slot. If
    // the party holds slots 0 and 2, the first friend gets 1 and the next 3.
    for (const Member& member : room.members) {
        if (member.Id == player.fullId()) continue;
        while (place < battleRules::slotCount && isTaken(place)) ++place;
        fighters.push_back(sideOf({member.name, member.lv, member.headId}).fighters.front());
        fighters.back().slot = place;
    }
    const BattleRecord battle = hunt(player, party, lastFight(AutoRun::Dungeon, copy).foe);
    std::map<int, int> spoils;
    for (int item : CopyRules::drops(tables().getCopyConfig()->GetCopyInfoById(copy).goods6Values)) spoils[item] = 1;
    constexpr unsigned experience = 240;  // twice what a fight alone brings, as the schedule says
    settle(request, battle, experience, spoils);
    if (battle.isWonByA()) {
        progressIn(player, copy).isPass1 = 1;
        countDeed(player, ActivityRules::TeamCopy);
        tellProgress(request);
    }
    // Comes last, because it empties the optional that room refers to.
    leaveRoom(request);
}

void takeSignal(Request& request, Room& room) {
    enum { Battle, Ready };
    const int signal = request.body.readByte();
    if (signal == Battle) return fight(request, room);
    if (Member* self = room.find(request.player.fullId())) self->status = signal == Ready;
    tellRoom(request, room);
    // Cancels a fight that is still due and companions who have not come yet. So taking back the
    // ready signal within 3 seconds stops the fight. A new one must be planned after this line.
    ++request.player.of<Stay>().turn;
    if (signal == Ready) plan(request, 3, fight);
}

const on handlers[] = {
    {153, 0, enterOrLeaveHall},
    {153, 1, tellRooms},
    {153, 2, create},
    {153, 3, join},
    {153, 4, leaveRoom},
    {153, 5, quickJoin},
    {153, 15, tellProgress},
    {153, 16, inRoom(tellRoom)},
    {153, 18, inRoom(kick)},
    {153, 19, inRoom(swapSlots)},
    {153, 20, inRoom(takeSignal)},
};

}  // namespace
}  // namespace devserver
