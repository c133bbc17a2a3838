#include <random>
#include <utility>

#include "base/Log.h"
#include "devserver/Goods.h"
#include "devserver/World.h"
#include "devserver/messages/Tutorial.h"
#include "devserver/replies/Day.h"
#include "devserver/replies/Login.h"
#include "logic/rules/NameRules.h"

// From the first byte of a connection to the character, and what the player changes about it.
namespace devserver {
namespace {

constexpr int platform = 102;
constexpr unsigned couponsForCamp = 100;
// The protocol wants these of every client, in the login and with a new character.
const std::string clientBytes("\5\5\0", 3);

// "1.0.0" as the client sends it to the game server.
int versionNumber(const std::string& text) {
    int parts[3] = {};
    std::sscanf(text.c_str(), "%d.%d.%d", &parts[0], &parts[1], &parts[2]);
    return parts[0] | parts[1] << 8 | parts[2] << 16;
}

void welcome(Request& request) {
    // After a logout, the client would log a new account in again by itself.
    request.world.account(request.visit.player->uid)->isNew = false;
    request.answer(replies::loggedIn(request.visit.player->taggedName()));
    // From now on the client has to show a new mark.
    request.visit.nextMark = int(std::random_device()() % 0xFF);
    request.answer(replies::checkMark(request.visit.nextMark));
}

void takeAddress(Request& request) {
    using namespace std::string_literals;
    // An internet address, laid out like a socket's: this machine.
    request.visit.toldAddress = request.body.getBuffer() == "\2\0\0\0\x7F\0\0\1\0\0\0\0\0\0\0\0"s;
    if (!request.visit.toldAddress) logLine("message 2 does not say from where the client comes");
}

void login(Request& request) {
    Packet& in = request.body;
    const std::int64_t uid = std::int64_t(in.readUInt64());
    const Account* account = request.world.account(int(uid));
    static const Account nobody;
    const Account& known = account ? *account : nobody;

    Check check;
    check("address", request.visit.toldAddress, true);
    check("uid", account && uid == account->uid && !known.secret.empty(), true);
    check("client", in.read(3), clientBytes);
    check("version", in.readInt(), versionNumber(known.version));
    check("hash", in.read(int(known.secret.size())), known.secret);
    int sentPlatform = 0, id = 0;
    const std::string server = in.readString();
    std::sscanf(server.c_str(), "%d_%d", &sentPlatform, &id);
    const Realm* realm = World::realm(id);
    check("server", server, format("%d_%d", platform, realm && realm->listens ? id : 0));
    check("platform", in.readString(), std::to_string(platform));
    check("open id", in.readString(), known.name);
    check("empty text", in.readString(), "");
    check("via", in.readString(), known.via);
    check("length", in.atEnd(), true);
    // Some realms stand behind a gateway, to which the client says this line first.
    const bool passes = realm && realm->isBehindGateway;
    check("pass line", request.visit.passLine,
          passes ? format("GET / HTTP 1.1\r\nHost: 127.0.0.1:%d\r\n\r\n", request.world.gamePort) : "");
    if (!check.wrong.empty()) {
        logLine("login refused: %s", check.wrong.c_str());
        return request.answer(replies::loginRefused(check.wrong));
    }

    request.visit.player = &request.world.player(known.uid, id);
    logLine("%s logs in on server %d", known.name.c_str(), id);
    if (request.visit.player->exists())
        welcome(request);
    else
        request.answer(replies::noCharacter());
}

void createCharacter(Request& request) {
    Packet& in = request.body;
    const std::string name = in.readString();
    const int role = in.readByte();
    Check check;
    check("role", role < 6, true);
    check("client", in.read(3), clientBytes);
    check("platform", in.readString(), std::to_string(platform));
    check("open id", in.readString(), request.player.account);
    check("empty text", in.readString(), "");
    check("via", in.readString(), request.world.account(request.player.uid)->via);
    check("second empty text", in.readString(), "");
    check("end", in.readByte(), 1);
    check("length", in.atEnd(), true);
    check("no character yet", request.player.exists(), false);
    if (!check.wrong.empty()) return logLine("no new character: %s", check.wrong.c_str());

    const bool taken = request.world.isNameTaken(name);
    request.answer(replies::characterMade(taken));
    if (taken) return;
    request.player.create(role, name);
    tutorial::begin(request.player, request.world);
    // At its first look at him the world gives him his start, so that switches such as gold=0 hold before he is told
    // what he owns.
    request.world.player(request.player.uid, request.player.server);
    welcome(request);
}

void rename(Request& request) {
    enum { TooPoor = 1, Unavailable = 2 };
    const std::string name = request.body.readString();
    if (name.empty() || request.world.isNameTaken(name)) return request.answer(replies::renameRefused(Unavailable));
    if (!pay(request, Money::Gold, NameRules::renamingPrice)) return request.answer(replies::renameRefused(TooPoor));
    request.player.user.name = name;
    request.answer(replies::renamed(request.player.taggedName()));
}

void chooseCamp(Request& request) {
    const int choice = request.body.readByte();
    // 2 leaves it to the server.
    const int camp = choice < 2 ? choice : request.player.uid % 2;
    const bool isFirst = std::exchange(request.player.user.country, std::uint8_t(camp)) == noCamp;
    request.answer(replies::userChange(replies::campChange, std::uint32_t(camp)));
    if (isFirst) earn(request, Money::Coupon, couponsForCamp);
    request.answer(replies::campChosen(camp));
}

const on handlers[] = {
    {0, [](Request&) {}},  // the client is still there
    {2, takeAddress},     {224, login}, {225, createCharacter}, {226, 1, rename}, {241, chooseCamp},
};

}  // namespace
}  // namespace devserver
