#pragma once
#include <json/forwards.h>

#include <functional>
#include <string>
#include <vector>

#include "devserver/Player.h"
#include "devserver/Requests.h"

// How every feature gives and takes. What has a Request changes the player and tells the client; false means that
// nothing has changed. Items are those of tables().
namespace devserver {

// Lets a line float over the player's screen, for refusals that the client has no words for. Where the client waits for
// the request's own answer, that still follows. Always false:
//   if (isFull) return refuse(request, "修为已满");
bool refuse(Request& request, const std::string& why);

// -- The purse

// By their numbers in message 229.
enum class Money { Gold = 1, Coupon, Tael, Coin, Achievement = 8, Prestige = 21, Arena };

unsigned owned(const Player& player, Money money);
bool pay(Request& request, Money money, unsigned amount);
void earn(Request& request, Money money, unsigned amount);

// -- Stacks

// Which of a stack's items are meant.
enum class Half { Free, Bound, FreeFirst, BoundFirst };
// For the flag that requests carry.
constexpr Half halfOf(bool bound) {
    return bound ? Half::Bound : Half::Free;
}

int held(const Player& player, int itemId, Half half = Half::BoundFirst);
int freePlaces(const Player& player);
bool hasRoom(const Player& player, int itemId, int count);
bool take(Request& request, int itemId, int count, Half half = Half::BoundFirst);
// Also into a full bag. Equipment comes as new pieces, with numbers from 50001 on.
void give(Request& request, int itemId, int count, bool bound = false);
// Tops a stack up to these counts and sends nothing: several features may want the same material.
void stock(Player& player, int itemId, int free, int bound = 0);

// How many pieces fill something up, of which the last may go to waste in part. None when there is no room.
constexpr int piecesToFill(int room, int worthOfPiece) {
    return room > 0 && worthOfPiece > 0 ? (room + worthOfPiece - 1) / worthOfPiece : 0;
}

// -- Pieces of equipment, by their running number

// In the bag or worn. Good until the next piece comes or goes.
Equipment* findPiece(Player& player, unsigned number);
// Tells a piece that was changed in its place, in the bag or on its fighter.
void tellPiece(Request& request, const Equipment& piece);
// Into the bag as it is; one without a number gets the next.
void givePiece(Request& request, Equipment piece);
// Out of the bag; a worn one stays.
bool takePiece(Request& request, unsigned number);

// -- What a feature adds, each from its own file

// Once, when a sample account's character is first asked for; not for one that the account makes on another server. The
// second form sees the switches.
//   static const startsWith start("tao", [](Player& player) { stock(player, 506, 20); });
struct startsWith {
    using Start = std::function<void(Player&, const World&)>;
    startsWith(std::string account, const std::function<void(Player&)>& start);
    startsWith(std::string account, Start start);
    static void run(Player& player, const World& world);
};

// Messages that nobody asks for, at every login of every account, after the party.
//   static const atLogin push([](Request& request) { request.answer(…); });
struct atLogin {
    explicit atLogin(Handle handle);
    static void run(Request& request);
};

// More login variables, or entries of "act_list". The second form sees who logs in, perhaps without a character yet.
//   static const inWebLogin more([](Json::Value& result) { result["fuwen"] = 1; });
struct inWebLogin {
    using Add = std::function<void(Json::Value& result, Player& player)>;
    explicit inWebLogin(const std::function<void(Json::Value& result)>& add);
    explicit inWebLogin(Add add);
    static void run(Json::Value& result, Player& player);
};

struct Use {
    int item = 0, count = 0, fighter = 0;
    bool bound = false;
};

// What using an item does. The items have left the bag by then; false refuses and brings them back.
//   static const onUse pills({9017, 9018}, [](Request& request, const Use& use) { …; return true; });
struct onUse {
    using Effect = std::function<bool(Request&, const Use&)>;
    onUse(const std::vector<int>& items, const Effect& effect, Place place = Place::current());
};
// Takes the items and runs their effect. What has none stays in the bag.
bool useUp(Request& request, const Use& use);

// What a shop sells for money. An item stands in one shop only, since the client takes the first that has it.
//   static const onSale goods(2, {{506, 10}, {508, 20}});
struct onSale {
    struct Offer {
        int item, price;
    };
    onSale(int shop, const std::vector<Offer>& offers, Place place = Place::current());
    static const std::vector<Offer>& in(int shop);
};

}  // namespace devserver
