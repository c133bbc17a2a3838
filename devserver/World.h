#pragma once
#include <cstdint>
#include <functional>
#include <map>
#include <mutex>
#include <set>
#include <string>
#include <utility>
#include <vector>

#include "core/Account.h"
#include "devserver/Player.h"

struct Reply;

namespace devserver {

// An account at the channel. What the web service issues, the game server wants to see again.
struct Account {
    std::string name, nickname;
    int uid = 0;
    // Until he enters. Told to be new, the client logs in by itself.
    bool isNew = true;
    // The news behind a button of the login screen. An account whose file has other news sees them at once.
    std::string newsTitle = "仙界公告", newsText = "本周维护已完成，祝各位道友早登仙途。";
    bool newsPopsUp = false;

    std::string token;
    std::string secret;  // 16 bytes
    std::uint32_t timestamp = 0;
    std::string via, version;  // the client's distribution channel, and its version
};

// A game server of the list. All of them are this program, but the one where nobody listens.
struct Realm {
    int id;
    const char* name;
    int open;  // its state in the list
    // The client then sends a line of text before its first message.
    bool isBehindGateway = false;
    bool listens = true;
    // The state that a login meets, and what the player is told when that is not open.
    int status = serverOpen;
    const char* tips = "";
};

// What both servers know. Each holds the lock while it answers.
struct World {
    // The folder of the complete package.
    explicit World(std::string package);

    std::mutex mutex;
    const std::string package;
    int gamePort = 0;
    std::string webAddress;
    // Lets the web service tell something over the game connection.
    std::function<void(const Reply&)> send = [](const Reply&) {};

    static const std::vector<Realm>& realms();
    static const Realm* realm(int id);

    // Sample accounts have files in devserver/players/; every other name is like a new one.
    Account& account(const std::string& name);
    Account* account(int uid);
    // The character of an account; one that does not exist yet has no role.
    Player& player(int uid, int realm);
    // Where the account has a character.
    std::vector<int> realmsOf(int uid) const;
    bool isNameTaken(const std::string& name) const;

    // "NAME=VALUE": a field of a web answer, or a switch that a handler reads.
    void set(const std::string& setting);
    int setting(const std::string& name, int otherwise = 0) const;
    std::map<std::string, std::string> settings;

private:
    void loadSample(const std::string& path);

    std::map<std::string, Account> accounts_;
    std::map<std::pair<int, int>, Player> players_;
    std::set<std::pair<int, int>> started_;  // who has got what he starts with
    int nextUid_ = 20001;
};

}  // namespace devserver
