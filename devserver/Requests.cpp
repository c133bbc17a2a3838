/*
 * Keeps one table from message paths to handlers and finds the handler for each request. The
 * constructors of on and onExtended fill it through enter, which also puts a branching handler at
 * every shorter path. handlerFor looks up the id alone; if that belongs to a family, its branch
 * reads the next number from the body and passes the request on, level by level.
 */
#include "devserver/Requests.h"

#include <cstdio>
#include <cstdlib>
#include <map>
#include <set>
#include <utility>
#include <vector>

#include "base/Complain.h"
#include "devserver/replies/Reply.h"

namespace devserver {
namespace {

constexpr int extendedMessage = 254;

// What leads to a handler: the message's id, then the number of an extended one, then a family's sub-id.
using Path = std::vector<int>;

std::string nameOf(const Path& path) {
    std::string name = "message " + std::to_string(path.front());
    for (std::size_t i = 1; i < path.size(); ++i) name += "/" + std::to_string(path[i]);
    return name;
}

// Made on the first call, so that static registrations in other files can use it whatever the
// order in which they are initialised.
std::map<Path, Handle>& handlers() {
    static std::map<Path, Handle> table;
    return table;
}

// The handler of a family: reads which member is meant.
Handle branch(const Path& family) {
    // The member is looked up when a message arrives, not now, so members registered later are
    // found too.
    return [family](Request& request) {
        Path path = family;
        // Only the number right behind 254 has 16 bits; a family below it, such as 254/30, reads a
        // single byte like the others.
        path.push_back(family == Path{extendedMessage} ? request.body.readUInt16() : request.body.readByte());
        const auto entry = handlers().find(path);
        if (entry != handlers().end()) return entry->second(request);
        complain("nobody answers %s", nameOf(path).c_str());
    };
}

// Entering 254/30/2 also enters 254/30 and then 254, each with a branch; the recursion ends when
// the path is empty.
void enter(Path path, Handle handle, Place place) {
    claim(nameOf(path), place);
    handlers()[path] = std::move(handle);
    // The first member claims its family, so that nobody else can handle it whole.
    static std::set<Path> families;
    // The set lets a family in once. Without it the second member would claim the family again and
    // stop the program.
    path.pop_back();
    if (!path.empty() && families.insert(path).second) enter(path, branch(path), place);
}

}  // namespace

// emplace keeps the earlier entry, so both places are at hand for the message.
void claim(const std::string& what, Place place) {
    static std::map<std::string, Place> owners;
    const auto [first, isNew] = owners.emplace(what, place);
    if (isNew) return;
    std::fprintf(stderr, "%s is registered twice: %s:%u and %s:%u\n", what.c_str(), first->second.file_name(),
                 unsigned(first->second.line()), place.file_name(), unsigned(place.line()));
    std::_Exit(1);
}

on::on(int id, Handle handle, Place place) {
    enter({id}, std::move(handle), place);
}
on::on(std::initializer_list<int> ids, const Handle& handle, Place place) {
    // Each id gets its own copy of the handler and its own claim, so an id listed twice stops the
    // program.
    for (int id : ids) enter({id}, handle, place);
}
on::on(int family, int sub, Handle handle, Place place) {
    enter({family, sub}, std::move(handle), place);
}

onExtended::onExtended(int number, Handle handle, Place place) {
    enter({extendedMessage, number}, std::move(handle), place);
}
onExtended::onExtended(int family, int sub, Handle handle, Place place) {
    enter({extendedMessage, family, sub}, std::move(handle), place);
}

const Handle* handlerFor(int id) {
    const auto entry = handlers().find({id});
    // The pointer stays good while more handlers are entered, because a std::map does not move its
    // elements.
    return entry == handlers().end() ? nullptr : &entry->second;
}

void Request::answerLater(float seconds, const Reply& reply) {
    // Captures a copy, as the caller's reply may be gone when the time comes.
    later(seconds, [reply](Request& request) { request.answer(reply); });
}

}  // namespace devserver
