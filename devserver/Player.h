#pragma once
#include <any>
#include <cstdint>
#include <string>
#include <type_traits>
#include <typeindex>
#include <unordered_map>
#include <vector>

namespace devserver {

// One character as the game server knows it: what most features share. What a single feature needs lives in a record of
// its own, beside its handlers, and is reached through of<T>().
struct Player {
    std::string account;
    int uid = 0, server = 0;
    // 0 to 5; -1 while the account has no character on this server.
    int role = -1;
    std::string name;  // without the server's tag
    int level = 1;
    std::uint64_t exp = 0;
    int vip = 0;
    int camp = 2;  // 2: none yet
    std::uint32_t gold = 1000, coupon = 500, tael = 100000, coin = 100;
    // Not 0 once the tutorial is over, and its last step.
    std::uint32_t guide = 1, guideStep = 0;
    int city = 1, building = 1;

    struct Stack {
        int item = 0, bound = 0, free = 0;
    };
    std::vector<Stack> items;
    struct Piece {
        std::uint32_t id = 0;
        int item = 0;
        int slot = 0;  // 1 to 12 when the character wears it, 0 in the bag
        int enhanced = 0;
    };
    std::vector<Piece> equipment;
    struct Mail {
        std::uint32_t id = 0;
        std::string sender, title, text;
    };
    std::vector<Mail> mails;
    // On offer, and accepted.
    std::vector<int> openTasks, tasks;

    bool exists() const { return role >= 0; }
    int fighter() const { return role + 1; }
    // As other players and this client see it.
    std::string taggedName() const;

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
