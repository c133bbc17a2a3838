/*
 * Keeps the accounts, characters and settings of the running program in memory. The constructor
 * loads the sample accounts, and other names get an account when first asked for. Accounts are
 * found by name or uid, characters by uid and realm. The lookups by name and by uid with realm
 * create what they miss, and their references stay valid while the maps grow. No method here takes
 * the mutex, so the caller must hold it once the servers run.
 */
#include "devserver/World.h"

#include <json/json.h>

#include <algorithm>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <sstream>

#include "base/Log.h"
#include "core/Json.h"
#include "devserver/Goods.h"
#include "tools/Folders.h"

namespace devserver {

World::World(std::string package) : package(std::move(package)) {
    std::error_code failure;
    // With the error code, a missing folder means no samples instead of an exception.
    for (const auto& file : std::filesystem::directory_iterator(sourceFolder() + "/devserver/players", failure))
        loadSample(file.path());
}

void World::loadSample(const std::string& path) {
    std::stringstream text;
    text << std::ifstream(path).rdbuf();
    Json::Value in;
    if (!json::parse(text.str(), in)) {
        logLine("%s is no JSON", path.c_str());
        return;
    }
    Account sample;
    // The file's name without its extension is the account's name: "guest.json" belongs to
    // "guest".
    sample.name = std::filesystem::path(path).stem();
    sample.uid = json::integer(in, "uid");
    json::read(in, "nickname", sample.nickname);
    json::read(in, "isNew", sample.isNew);
    sample.newsPopsUp = in.isMember("news");
    json::read(json::member(in, "news"), "title", sample.newsTitle);
    json::read(json::member(in, "news"), "text", sample.newsText);
    for (const Json::Value& character : json::member(in, "characters")) {
        Player player;
        player.account = sample.name;
        player.uid = sample.uid;
        player.load(character);
        // The realm is half of the key, so the character must be loaded first. Of two on the same
        // realm the later one stays.
        players_[{player.uid, player.server}] = player;
    }
    accounts_[sample.name] = sample;
}

const std::vector<Realm>& World::realms() {
    static const std::vector<Realm> all{
        {1, "一区", serverOpen},
        {2, "二区", serverClosed},
        {.id = 3, .name = "三区", .open = serverOpen, .listens = false},
        {.id = 4, .name = "四区", .open = serverOpen, .status = serverClosed, .tips = "今晚八点开服"},
        {.id = 51, .name = "五一区", .open = serverOpen, .isBehindGateway = true},
    };
    return all;
}

// Null for an unknown id. The pointer stays valid, as the list is static and constant.
const Realm* World::realm(int id) {
    const auto& all = realms();
    auto found = std::find_if(all.begin(), all.end(), [id](const Realm& realm) { return realm.id == id; });
    return found == all.end() ? nullptr : &*found;
}

Account& World::account(const std::string& name) {
    Account& account = accounts_[name];
    // A uid of 0 marks an entry just made by the lookup. The first new name gets 20001.
    if (!account.uid) {
        account.name = name;
        account.uid = nextUid_++;
    }
    return account;
}

Account* World::account(int uid) {
    for (auto& [name, account] : accounts_)
        if (account.uid == uid) return &account;
    return nullptr;
}

Player& World::player(int uid, int realm) {
    Player& player = players_[{uid, realm}];
    if (!player.uid) {
        // An unknown uid still gets an entry, but one without an account name.
        if (const Account* owner = account(uid)) player.account = owner->name;
        player.uid = uid;
        player.server = realm;
    }
    // Not sooner: the switches are set and the tables can be read by now.
    if (player.exists() && started_.insert({uid, realm}).second) {
        player.user.vipValue = std::uint32_t(setting("vipValue", int(player.user.vipValue)));
        player.user.gold = std::uint32_t(setting("gold", int(player.user.gold)));
        startsWith::run(player, *this);
    }
    return player;
}

std::vector<int> World::realmsOf(int uid) const {
    std::vector<int> ids;
    // Entries that were merely looked up have no role and are passed over. The map's order makes
    // the realms ascend.
    for (const auto& [key, player] : players_)
        if (key.first == uid && player.exists()) ids.push_back(key.second);
    return ids;
}

bool World::isNameTaken(const std::string& name) const {
    return std::any_of(players_.begin(), players_.end(),
                       [&](const auto& entry) { return entry.second.exists() && entry.second.user.name == name; });
}

void World::set(const std::string& setting) {
    // The first sign divides, so "a=b=c" sets "a" to "b=c". A name alone is a switch and gets "1".
    const std::size_t sign = setting.find('=');
    settings[setting.substr(0, sign)] = sign == std::string::npos ? "1" : setting.substr(sign + 1);
}

int World::setting(const std::string& name, int otherwise) const {
    auto entry = settings.find(name);
    // The default serves a missing setting only. One that is no number gives 0.
    return entry == settings.end() ? otherwise : std::atoi(entry->second.c_str());
}

}  // namespace devserver
