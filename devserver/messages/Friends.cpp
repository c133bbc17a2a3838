#include <algorithm>

#include "devserver/Goods.h"
#include "devserver/messages/People.h"
#include "devserver/replies/People.h"
#include "logic/rules/ChatRules.h"

// Friends, clan mates, the black list and the signature.
namespace devserver {
namespace {

void tellRelations(Request& request) {
    const int kind = request.body.readByte();
    const Relations& relations = request.player.of<Relations>();
    std::vector<CTRelationInfo> people = kind == ChatRules::blackList ? relations.blocked : relations.friends;
    if (kind == ChatRules::clanMates) {
        people = otherPlayers();
        people.back() = asOthersSee(request.player);  // in the place of the guest
    }
    request.answer(replies::friends(kind, people));
}

// Nobody is there to accept an invitation, so it counts as accepted.
void act(Request& request) {
    enum { Add = 1, Remove, Block, Unblock };
    const int operation = request.body.readByte();
    Relations& relations = request.player.of<Relations>();
    const CTRelationInfo* person = otherPlayer(request.body.readString());
    const bool isBlocked = person && std::ranges::count(relations.blocked, person->userID, &CTRelationInfo::userID);
    // An invitation takes nobody off the black list.
    if (person && !(isBlocked && operation == Add)) {
        relations.forget(*person);
        if (operation == Add) relations.friends.push_back(*person);
        if (operation == Block) relations.blocked.push_back(*person);
    }
    request.answer(replies::friendActionDone(operation));
}

void sign(Request& request) {
    enum { Ask = 2, Set };
    const int type = request.body.readByte();
    std::string& signature = request.player.of<Relations>().signature;
    if (type == Set) signature = request.body.readString();
    request.answer(replies::signature(type, signature));
}

const startsWith start("tao", [](Player& player) {
    player.of<Relations>() = {
        {guest(), neighbour(1), neighbour(2), neighbour(3), neighbour(4), neighbour(5)}, {neighbour(25)}, "长生久视"};
});

const on handlers[] = {{216, tellRelations}, {217, act}, {23, sign}};

}  // namespace
}  // namespace devserver
