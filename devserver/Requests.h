#pragma once
#include <cstdint>
#include <functional>
#include <initializer_list>
#include <source_location>
#include <string>

#include "core/Packet.h"

struct Reply;

namespace devserver {

struct Request;
using Handle = std::function<void(Request&)>;

struct Player;
struct World;

// One connection, from the first byte to its end.
struct Visit {
    Player* player = nullptr;  // null before the login
    // Until the next one begins, what was to come later still happens, though nobody hears of it.
    bool isOver = false;
    // The line for a gateway that came before the first message, see Realm::isBehindGateway.
    std::string passLine;
    // The client says from where it comes before it logs in, and asks for the time once, while it loads.
    bool toldAddress = false, askedForTime = false;
    // The mark that every message has to carry, and the new one that the client may not know yet.
    std::uint8_t mark = 0xFF;
    int nextMark = -1;
};

// A request of the client, for the one handler that answers it. Everything runs on the game server's thread, one
// request after the other.
struct Request {
    int id;
    bool compressed;
    Packet body;
    Player& player;
    World& world;
    Visit& visit;
    // The answers leave in the order in which they are given, also those that nobody asked for.
    std::function<void(const Reply&)> answer;
    // Goes on with it some seconds later, unless he has come back meanwhile. The body is empty then.
    std::function<void(float seconds, Handle)> later;
    void answerLater(float seconds, const Reply& reply);
};

// Where something is registered.
using Place = std::source_location;
// What only one feature may have. A second claim stops the program at its start, with both places.
void claim(const std::string& what, Place place);

// The handlers of a feature stand in a file of their own, devserver/messages/<Feature>.cpp, and register themselves:
//   static const on camp(241, [](Request& request) {
//       request.player.user.country = request.body.readByte();
//       request.answer(replies::campChosen(…));
//   });
struct on {
    on(int id, Handle handle, Place place = Place::current());
    // For several ids that differ in their answers only.
    on(std::initializer_list<int> ids, const Handle& handle, Place place = Place::current());
    // One member of a family, which any message is whose first byte says what it wants. The handler reads on behind it.
    on(int family, int sub, Handle handle, Place place = Place::current());
};

// Message 254, by the 16-bit number that follows. Some of these numbers are families again.
struct onExtended {
    onExtended(int number, Handle handle, Place place = Place::current());
    onExtended(int family, int sub, Handle handle, Place place = Place::current());
};

// Null for an id that nobody handles.
const Handle* handlerFor(int id);

// Holds what was sent against what should have been, and keeps the name of the first field that differs.
struct Check {
    std::string wrong = {};

    template <class Sent, class Expected>
    void operator()(const char* name, const Sent& sent, const Expected& expected) {
        if (wrong.empty() && !(sent == Sent(expected))) wrong = name;
    }
};

}  // namespace devserver
