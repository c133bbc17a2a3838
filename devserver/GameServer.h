#pragma once
#include <atomic>
#include <list>
#include <mutex>
#include <set>
#include <string>
#include <thread>
#include <vector>

#include "devserver/GameLink.h"
#include "devserver/Noise.h"
#include "devserver/Requests.h"

namespace devserver {

// The game server of every realm, for one client at a time. It insists on the protocol and hands the requests to
// whoever registered for them.
class GameServer {
public:
    enum class Pace { OwnThread, Stepped };
    // Port 0 takes a free one.
    explicit GameServer(World& world, Pace pace = Pace::OwnThread, int port = 0);
    ~GameServer();
    GameServer(const GameServer&) = delete;
    GameServer& operator=(const GameServer&) = delete;

    int getPort() const { return link_.getPort(); }
    // For one without a thread: answers what has arrived and what is due, after waiting for so long at most.
    void step(int milliseconds = 0);
    // The connection ends when this message comes; 0 never.
    void setDropAfter(int id) { dropAfter_ = id; }
    // Out of the blue, to whoever is connected.
    void send(const Reply& reply);

    struct Seen {
        int id;
        std::string body;
    };
    // Everything since the start, also what was refused.
    std::vector<Seen> getRequests() const;

private:
    void serve(GameLink::Request& message);
    void handle(const Handle& handle, int id, bool compressed, std::string body);
    void handleDue();
    void sendDue();
    void doMischief();
    bool knowsMark(std::uint8_t mark);
    bool isMute(const GameLink::Request& message);

    World& world_;
    GameLink link_;
    Visit visit_;
    int visitNumber_ = 0;
    double visitBegan_ = 0;
    std::set<int> unknown_;

    struct Due {
        double time;
        int id;
        Handle handle;
    };
    std::list<Due> due_;
    // Answers on their way, which the setting "delay" makes long.
    struct Late {
        double time;
        Seen reply;
    };
    std::list<Late> late_;
    Noise noise_;
    // When the setting "cut" ends the connection, which it does once until it has been 0 again.
    std::optional<double> cutTime_;

    mutable std::mutex mutex_;
    std::vector<Seen> seen_;
    std::vector<Seen> unasked_;
    std::atomic<int> dropAfter_{0};
    std::atomic<bool> ends_{false};
    std::thread thread_;
};

}  // namespace devserver
