#pragma once
#include <map>
#include <mutex>
#include <string>
#include <utility>

#include "devserver/Player.h"

namespace devserver {

// What the web service gave an account, and the game server wants to see again.
struct Pass {
    std::string account, token;
    std::string secret;  // 16 bytes
    int uid = 0;
};

// What both servers know. The web service answers on threads of its own, so accounts are reached under the lock; the
// characters belong to the game server.
struct World {
    World();

    // Sample accounts have files in devserver/players/; every other name is like a new one.
    int uidOf(const std::string& account);
    Pass issue(const std::string& account);
    // Empty for an uid without one.
    Pass passOf(int uid);

    // The character of an account on a server; a new one has no role.
    Player& player(int uid, int server);
    bool isNameTaken(const std::string& name, int server);

    // "--set NAME=VALUE": fields of web answers, and switches that handlers read.
    void set(const std::string& setting);
    std::string setting(const std::string& name, const std::string& fallback = {}) const;
    std::map<std::string, std::string> settings;

private:
    std::mutex mutex_;
    std::map<std::string, int> uids_;
    std::map<int, Pass> passes_;
    std::map<std::pair<int, int>, Player> players_;
};

}  // namespace devserver
