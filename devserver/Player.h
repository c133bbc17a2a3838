#pragma once
#include <any>
#include <map>
#include <string>
#include <type_traits>
#include <typeindex>
#include <unordered_map>
#include <vector>

#include "logic/records/Map.h"
#include "logic/records/Player.h"
#include "logic/records/Social.h"

namespace Json {
class Value;
}

namespace devserver {

// One character as the game server knows it: what most features share, in the client's own records. What a single
// feature needs lives in a record of its own, beside its handlers, and is reached through of<T>().
struct Player {
    std::string account;
    int uid = 0, server = 0;
    // 0 to 5; -1 while the account has no character on this server.
    int role = -1;

    User user;                      // the name without the server's tag
    std::vector<Fighter> fighters;  // the character first
    std::vector<PileItem> stacks;   // in the bag
    std::vector<Equipment> pieces;  // likewise
    Form form;
    City city;
    std::vector<Task> tasks;
    std::vector<int> usableTasks;
    struct Letter {
        MailStruct head;
        MailContent content;
    };
    std::vector<Letter> mails;

    bool exists() const { return role >= 0; }
    Fighter& character() { return fighters.front(); }
    // As messages carry it.
    std::string taggedName() const;
    // A new character with what everybody starts with.
    void create(int role, const std::string& name, int level = 1);
    // One from a file, see players/.
    void load(const Json::Value& in);

    // The record of one feature, made on its first use from nothing or from the player:
    //   struct Garden { explicit Garden(const Player& player); … };
    //   player.of<Garden>().plots[2] = …;
    template <class T>
    T& of() {
        std::any& record = records_[typeid(T)];
        if (!record.has_value()) {
            if constexpr (std::is_constructible_v<T, const Player&>)
                record = T(*this);
            else
                record = T();
        }
        return *std::any_cast<T>(&record);
    }

private:
    std::unordered_map<std::type_index, std::any> records_;
};

}  // namespace devserver
