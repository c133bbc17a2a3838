/*
 * Serves the game protocol to one client: step() takes the requests from the link, checks them and
 * hands the accepted ones to the handler registered for their id. Answers go through late_, which
 * can hold them back, and handlers can have more work done later through due_. What is sent
 * unasked waits in unasked_ for the next step. The link, the visit and both lists belong to
 * whoever runs step(); mutex_ guards what other threads reach, and the world's own mutex is held
 * while a handler runs.
 */
#include "devserver/GameServer.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "base/Complain.h"
#include "base/Log.h"
#include "devserver/World.h"
#include "devserver/replies/Login.h"
#include "time/WallClock.h"

namespace devserver {

constexpr int pollInterval = 10;  // milliseconds
constexpr int heartbeat = 0, addressMessage = 2, loginMessage = 224, creationMessage = 225;
// All that can be asked without a character.
constexpr int withoutCharacter[]{heartbeat, addressMessage, loginMessage, creationMessage};

static std::string hex(const std::string& bytes) {
    std::string text;
    for (unsigned char byte : bytes) text += format(" %02X", byte);
    return text;
}

GameServer::GameServer(World& world, Pace pace, int port) : world_(world), link_(port) {
    world_.gamePort = getPort();
    world_.send = [this](const Reply& reply) { send(reply); };
    if (pace == Pace::Stepped) return;
    // Starts last, so that the world already has the port and the way to send when the first
    // request is handled.
    thread_ = std::thread([this] {
        while (!ends_) step(pollInterval);
    });
}

GameServer::~GameServer() {
    // The thread looks at this between two steps, so the join waits for the current one to end.
    ends_ = true;
    if (thread_.joinable()) thread_.join();
}

// Only queues the message, since the link may be in use by the thread that runs step(). A handler
// can call it too: that one holds the world's mutex, not this one.
void GameServer::send(const Reply& reply) {
    const std::lock_guard lock(mutex_);
    unasked_.push_back({reply.id, reply.body});
}

std::vector<GameServer::Seen> GameServer::getRequests() const {
    const std::lock_guard lock(mutex_);
    return seen_;
}

void GameServer::step(int milliseconds) {
    auto messages = link_.poll(milliseconds);
    // A new connection starts with a fresh visit before its first messages are served; follow-ups
    // and delayed answers of the old one must not reach it.
    if (visitNumber_ != link_.getVisitNumber()) {
        visitNumber_ = link_.getVisitNumber();
        visitBegan_ = wallClock::now();
        visit_ = Visit();
        due_.clear();
        late_.clear();
    }
    sendDue();
    visit_.isOver = !link_.isConnected();
    handleDue();
    for (GameLink::Request& message : messages) serve(message);
    std::vector<Seen> unasked;
    {
        const std::lock_guard lock(mutex_);
        unasked.swap(unasked_);
    }
    for (const Seen& reply : unasked) link_.send(std::uint8_t(reply.id), reply.body);
    if (visit_.player) doMischief();
}

void GameServer::doMischief() {
    const std::lock_guard lock(world_.mutex);
    if (const int seed = world_.setting("noise"))
        if (const auto reply = noise_.next(unsigned(seed))) link_.send(reply->id, reply->body);

    // The client passes over this message unless it begins with a 2.
    if (world_.setting("flood") && !link_.isSending())
        for (int i = 0; i < 20; ++i) link_.send(139, std::string(50000, '\0'));

    const int seconds = world_.setting("cut");
    if (!seconds) cutTime_.reset();
    // cutTime_ is empty before the cut is set, a moment while it is awaited, and infinite once it
    // has happened. As it is not empty then, a setting that stays at 5 does not cut again.
    if (seconds && !cutTime_) cutTime_ = wallClock::now() + seconds;
    if (cutTime_ && wallClock::now() >= *cutTime_) {
        cutTime_ = INFINITY;
        logLine("connection cut");
        link_.close();
    }
}

void GameServer::sendDue() {
    for (; !late_.empty() && late_.front().time <= wallClock::now(); late_.pop_front())
        link_.send(std::uint8_t(late_.front().reply.id), late_.front().reply.body);
}

// The old mark counts until the client has shown that it knows the new one.
bool GameServer::knowsMark(std::uint8_t mark) {
    if (mark == visit_.nextMark) {
        visit_.mark = mark;
        visit_.nextMark = -1;
    }
    return mark == visit_.mark;
}

// By the setting "mute": 17, or 38/3 where the body begins with a 3.
bool GameServer::isMute(const GameLink::Request& message) {
    const std::lock_guard lock(world_.mutex);
    const auto mute = world_.settings.find("mute");
    if (mute == world_.settings.end() || wallClock::now() < visitBegan_ + world_.setting("mute.after")) return false;
    const std::string id = std::to_string(message.id);
    return mute->second == id ||
           (!message.body.empty() && mute->second == id + "/" + std::to_string(std::uint8_t(message.body[0])));
}

void GameServer::serve(GameLink::Request& message) {
    const int id = message.id;
    {
        const std::lock_guard lock(mutex_);
        seen_.push_back({id, message.body});
    }
    // The login holds the player's secret.
    if (id != loginMessage) logLine("message %d:%s", id, hex(message.body).c_str());
    // 0 is also the value for never dropping, so message 0 must not match it.
    if (id && id == dropAfter_) {  // 0 is the heartbeat
        logLine("connection dropped");
        return link_.close();
    }

    const auto refuse = [&](const char* what) {
        logLine("message %d refused: %s", id, what);
        link_.send(loginMessage, replies::loginRefused(what).body);
    };
    if (!knowsMark(message.checkMark)) return refuse("check byte");
    // The login must come compressed, and everything else must not.
    if (message.compressed != (id == loginMessage)) return refuse("compression");
    if (!visit_.player && id != loginMessage && id != addressMessage) return refuse("not logged in");
    if (visit_.player && !visit_.player->exists() && !std::ranges::count(withoutCharacter, id))
        return logLine("message %d ignored: no character yet", id);

    if (isMute(message)) return;
    const Handle* handle = handlerFor(id);
    if (!handle) {
        if (unknown_.insert(id).second) complain("nobody answers message %d", id);
        return;
    }
    visit_.passLine = link_.getPassLine();  // what came for a gateway; the login checks it
    this->handle(*handle, id, message.compressed, std::move(message.body));
}

void GameServer::handleDue() {
    const double now = wallClock::now();
    for (auto due = due_.begin(); due != due_.end();) {
        if (due->time > now) {
            ++due;
            continue;
        }
        // Taken out before it runs, because the handler may add to the list. A std::list keeps the
        // position of the next entry valid meanwhile.
        const Due next = std::move(*due);
        due = due_.erase(due);
        handle(next.handle, next.id, false, {});
    }
}

void GameServer::handle(const Handle& handle, int id, bool compressed, std::string body) {
    static Player nobody;
    const std::lock_guard lock(world_.mutex);
    // Milliseconds become seconds: 250 holds an answer back for 0.25. sendDue() looks only at the
    // front, so after a change from 2000 to 0 a newer answer still waits for the older one, and
    // the order is kept.
    const double delay = world_.setting("delay") / 1000.0;
    Request request{id,
                    compressed,
                    Packet(std::move(body)),
                    visit_.player ? *visit_.player : nobody,
                    world_,
                    visit_,
                    [&](const Reply& reply) {
                        noise_.remember(reply);
                        late_.push_back({wallClock::now() + delay, {reply.id, reply.body}});
                        sendDue();
                    },
                    [this, id](float seconds, Handle next) {
                        due_.push_back({wallClock::now() + seconds, id, std::move(next)});
                    }};
    handle(request);
}

}  // namespace devserver
