#pragma once
#include <any>
#include <map>
#include <string>
#include <type_traits>
#include <typeindex>
#include <unordered_map>
#include <utility>
#include <vector>

#include "devserver/Clock.h"
#include "logic/records/Fighter.h"
#include "logic/records/Form.h"
#include "logic/records/Item.h"
#include "logic/records/Mail.h"
#include "logic/records/Pack.h"
#include "logic/records/Player.h"
#include "logic/records/Scene.h"
#include "logic/records/Task.h"

namespace Json {
class Value;
}

namespace devserver {

// One character as the game server knows it: what most features share, in the client's own records. What a single
// feature needs lives in a record of its own, beside its handlers, and is reached through of<T>().
struct Player {
    std::string account;
    int uid = 0, server = 0;
    // Which of the six figures he plays, from 0; -1 while the account has no character on this server.
    int role = -1;
    bool isSample = false;  // from a file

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
    // As messages carry them, with the server.
    std::string taggedName() const;
    std::uint64_t fullId() const;
    // A new character with what everybody starts with.
    void create(int role, const std::string& name, int level = 1);
    // One from a file, see players/.
    void load(const Json::Value& in);

    // The record of one feature, made on its first use from nothing or from the player:
    //   struct Garden { explicit Garden(const Player& player); … };
    //   player.of<Garden>().plots[2] = …;
    // One that counts something by the day has a function for it, which every midnight brings about:
    //   void startDay() { harvests = 0; }
    template <class T>
    T& of() {
        auto& [record, day] = records_[typeid(T)];
        const std::int64_t today = gameDay();
        if (!record.has_value()) {
            if constexpr (std::is_constructible_v<T, const Player&>)
                record = T(*this);
            else
                record = T();
            day = today;
        }
        T& known = *std::any_cast<T>(&record);
        if constexpr (requires { known.startDay(); })
            if (std::exchange(day, today) != today) known.startDay();
        return known;
    }

private:
    struct Record {
        std::any value;
        std::int64_t day = 0;  // of its last use
    };
    std::unordered_map<std::type_index, Record> records_;
};

}  // namespace devserver
