/*
 * Answers the player's lines, whispers and searches with nobody else behind them: a line comes
 * back as his own, a whisper gets a counted reply a second later. showOff stores a finished answer
 * in ShownOff when a piece or fighter is shown, and hands it out when somebody asks by the same
 * ids. The login switches send their lines through the same say, and two of those lines link to
 * samples that ShownOff holds from the start.
 */
#include <algorithm>
#include <map>

#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/FighterConfig.h"
#include "config/ItemConfig.h"
#include "devserver/Goods.h"
#include "devserver/Party.h"
#include "devserver/World.h"
#include "devserver/messages/HostileLines.h"
#include "devserver/messages/People.h"
#include "devserver/replies/Login.h"
#include "devserver/replies/People.h"
#include "logic/records/Chat.h"
#include "logic/rules/ChatRules.h"

// Lines, whispers and what their links lead to. Nobody else speaks, unless a switch says so:
//   chat.lines=1     after the login, a line of each channel and kind
//   chat.hostile=1   likewise the worst that strangers can send
//   chat.flood=N     so many lines a second
namespace devserver {
namespace {

// What the sample lines show off.
constexpr int sampleItem = 502, sampleSword = 2600, samplePiece = 39001, sampleFighter = 10;

// The class goes into the upper four bits of the gender byte and the sex into the lower ones:
// class 2 with sex 1 gives 33.
void say(Request& request, const CTRelationInfo& sender, int channel, const std::string& text) {
    request.answer(replies::chatLine({.type = std::uint8_t(channel),
                                      .name = sender.userName,
                                      .countryId = sender.country,
                                      .gender = std::uint8_t(sender.userClass << 4 | sender.sex),
                                      .msg = text}));
}

ChatAloneFriend asPartner(const CTRelationInfo& person) {
    return {.friendId = person.userID, .name = person.userName, .country = person.country, .sex = person.sex};
}

// --- Lines

void echo(Request& request) {
    const int channel = request.body.readByte();
    const User& user = request.player.user;
    // Relies on user.clanName being kept in step with the membership; enter and leave in Clan.cpp
    // set and clear it.
    if (channel == ChatChannel::Clan && user.clanName.empty())
        return request.answer(replies::floating("您还没有加入帮派"));
    if (channel == ChatChannel::Camp && user.country >= noCamp)
        return request.answer(replies::floating("您还没有选择阵营"));
    // A channel in this list costs one of its item per line. If it can't be taken, the line is
    // dropped here with no further answer. Channels that are not listed cost nothing.
    for (const ChatRules::Loudspeaker& loudspeaker : ChatRules::loudspeakers)
        if (loudspeaker.channel == channel && !take(request, loudspeaker.item, 1)) return;
    say(request, asOthersSee(request.player), channel, request.body.readString());
}

void whisper(Request& request) {
    // The client drops a line that it has just seen.
    struct Answers {
        // Kept with the player, not with the partner, so the count runs on when he whispers to
        // somebody else.
        int given = 0;
    };
    // The pointer is used again a second later, so the person it leads to has to stay in place
    // until then.
    const CTRelationInfo* partner = otherPlayer(request.body.readUInt64());
    if (!partner) return;
    request.later(1, [partner](Request& later) {
        say(later, *partner, ChatChannel::Whisper, format("#ae450fe#收到第%d条", ++later.player.of<Answers>().given));
    });
}

// A name that nobody has is answered too, with an empty friend.
void findPlayer(Request& request) {
    const CTRelationInfo* found = otherPlayer(request.body.readString());
    request.answer(replies::foundPlayer(found ? asPartner(*found) : ChatAloneFriend()));
}

// --- Links

// With the numbers of his attribute page.
ChatFlauntFighter shownFighter(Player& player, const Fighter& fighter) {
    const AttributeInfo a = attributesOf(player, fighter);
    // Capped first, because turning a float beyond 65535 into 16 bits is undefined. Fractions are
    // dropped.
    const auto whole = [](float value) { return std::uint16_t(std::min(value, 65535.f)); };
    // Rates are sent as whole percents: 0.25 becomes 25, and the cap applies after the
    // multiplication.
    const auto percent = [whole](float value) { return whole(100 * value); };
    return {.id = fighter.id,
            .level = std::uint8_t(fighter.level),
            .potential = fighter.potential_1,
            .skill = fighter.skillID,
            .power = whole(a.strength),
            .agility = whole(a.agility),
            .intelligence = whole(a.intelligence),
            .will = whole(a.will),
            .strength = whole(a.vitality),
            .ap = whole(a.atk),
            .magic_ap = whole(a.magatk),
            .def = whole(a.def),
            .magic_def = whole(a.magdef),
            .hp = a.hp,
            .hit = percent(a.hit),
            .dodge = percent(a.evade),
            .magic_dodge = percent(a.magicResist),
            .critical = percent(a.critical),
            .pierce = percent(a.pierce),
            .repel = percent(a.counter),
            .touch = percent(a.tough)};
}

// The answers to links, as things stood when they were shown off.
struct ShownOff {
    // Fills in a sword and a fighter of neighbour 2, so that the links among the sample lines find
    // an answer before the player has shown anything himself.
    ShownOff() {
        const ChatAloneFriend owner = asPartner(neighbour(2));
        Player stranger;
        Equipment sword;
        sword.eqId = sampleSword;
        // The piece's own id, which is also its key in pieces; eqId is the kind of sword.
        sword.itemId = samplePiece;
        sword.enhanceLevel = 7;
        sword.exProps = {{1, 120}, {5, 235}};
        pieces[samplePiece] = replies::shownOff(owner, sword);
        fighters[{std::uint32_t(owner.friendId), sampleFighter}] = replies::shownOff(
            owner, shownFighter(stranger, newFighter(sampleFighter, /*level*/ 45, /*potential*/ 1.3f, /*aptitude*/ 0)));
    }
    // By the piece's id alone, without an owner. Showing the same piece again replaces its answer.
    std::map<unsigned, Reply> pieces;
    std::map<std::pair<std::uint32_t, unsigned>, Reply> fighters;  // by the owner, without his server, and their id
};

// The Tell kinds store an answer and send nothing back; the Ask kinds look one up. A kind without
// a case, such as TellStack, does nothing.
void showOff(Request& request) {
    enum { TellPiece = 1, TellFighter, TellStack, AskPiece = 17, AskFighter };
    const int kind = request.body.readByte();
    // Keeps the lower 32 bits, which cuts off the server: (1 << 48) + 30002 becomes 30002. The
    // constructor of ShownOff cuts its key in the same way, and both must agree or the fighter is
    // not found.
    const auto owner = std::uint32_t(request.body.readUInt64());
    const unsigned id = request.body.readUInt();
    Player& player = request.player;
    ShownOff& known = player.of<ShownOff>();
    const ChatAloneFriend self = asPartner(asOthersSee(player));
    // Gets either map with its own kind of key. An unknown key is answered with nothingShownOff,
    // so the asker is not left waiting.
    const auto answerFrom = [&](const auto& answers, const auto& key) {
        request.answer(answers.count(key) ? answers.at(key) : replies::nothingShownOff());
    };
    switch (kind) {
        case TellPiece:
            // The answer is built now and stored, so later changes to the piece don't show in it.
            // An id the player doesn't have stores nothing and leaves an earlier answer in place.
            if (const Equipment* piece = findPiece(player, id)) known.pieces[id] = replies::shownOff(self, *piece);
            break;
        case TellFighter:
            for (const Fighter& one : player.fighters)
                if (one.id == id) known.fighters[{owner, id}] = replies::shownOff(self, shownFighter(player, one));
            break;
        case AskPiece:
            answerFrom(known.pieces, id);
            break;
        case AskFighter:
            answerFrom(known.fighters, std::pair(owner, id));
            break;
    }
}

// --- The switches

// Behind the name come the count, the owner's sex and camp, and whether it is bound. The client skips them.
std::string itemLink(int id, int itemId) {
    return format("#bFF11EE#|gm|%d|gm|道友02|gm|%s|gm|1|gm|0|gm|1|gm|0", id,
                  tables().getItemConfig()->getItemInfo(itemId).name.c_str());
}

// ChatMarkup.h explains the marks in them. The fighter's link ends in its owner's id: 道友02 of server 1.
void tellSampleLines(Request& request) {
    using namespace ChatChannel;
    say(request, {}, ChatChannel::World, "欢迎来到仙途，请文明发言。");
    say(request, neighbour(1), Camp, "#a00a8ff#今晚阵营战，八点集合!03");
    say(request, neighbour(3), Clan, "#a07ee07#帮里的灵石矿又满了，有空的道友去收一下，别让外人抢了先!12!20");
    say(request, guest(), Whisper, "#ae450fe#久仰大名，改日切磋");
    say(request, neighbour(4), Horn, "恭喜道友05渡劫成功");
    say(request, neighbour(5), Dungeon, "#b36ff00#5|gm|7|gm|1,0|gm|锁妖洞普通火爆招人中,20级请进!立刻加入|gm|0|gm|20");
    say(request, neighbour(6), Dungeon, "#b36ff00#5|gm|8|gm|1,0|gm|熟人局,有密码|gm|1|gm|20");
    say(request, neighbour(7), Camp, "|&0|5000|4");
    say(request, neighbour(2), ChatChannel::World,
        format("#bFF11EE#|gm|%d|gm|道友02|gm|%s|gm|0|gm|0|gm|0|gm|0|gm|%lld", sampleFighter,
               tables().getFighterConfig()->getFighterInfo(sampleFighter).name.c_str(), (1ll << 48) + 30002));
    // The link carries the id under which ShownOff keeps the sword, while the name is looked up by
    // the kind of sword. The next line shows a plain item, for which both numbers are the same.
    say(request, neighbour(2), ChatChannel::World, itemLink(samplePiece, sampleSword));
    say(request, neighbour(2), ChatChannel::World, itemLink(sampleItem, sampleItem));
    // Five lines for each person he has blocked, so two of them make ten lines, and an empty list
    // makes none.
    for (const CTRelationInfo& pest : request.player.of<Relations>().blocked)
        for (int channel : {ChatChannel::World, Camp, Clan, Whisper, Dungeon})
            say(request, pest, channel, format("低价出售仙石，加我%d", channel));
}

// One a second, so that the strip draws each.
void tellHostileLine(Request& request, std::size_t index) {
    // The list is fetched again for each line and just the index is handed on, so nothing has to
    // live between two steps. The chain ends when the index reaches the size, at once if the list
    // is empty.
    const std::vector<std::string> lines = hostileLines();
    if (index == lines.size()) return;
    say(request, neighbour(3), ChatChannel::World, lines[index]);
    request.later(1.1f, [index](Request& later) { tellHostileLine(later, index + 1); });
}

// Neighbours 1 to 8 take turns: number 7 is said by neighbour 8, number 8 by neighbour 1. Each
// line orders the next, without an end.
void flood(Request& request, int number) {
    say(request, neighbour(number % 8 + 1), ChatChannel::Camp, format("#a00a8ff#报数%d", number));
    // With chat.flood=4 the next line comes after 0.25 seconds. The login handler starts this only
    // for a setting above 0, which keeps the division sound.
    request.later(1.0f / float(request.world.setting("chat.flood")),
                  [number](Request& later) { flood(later, number + 1); });
}

const atLogin switches([](Request& request) {
    if (request.world.setting("chat.lines")) tellSampleLines(request);
    if (request.world.setting("chat.hostile")) tellHostileLine(request, 0);
    if (request.world.setting("chat.flood") > 0) flood(request, 1);
});

// Voice lines cost these, on the camp's channel and the world's. The line itself comes with another request.
constexpr int campCharm = 142, worldCharm = 143;
const onUse speaking({campCharm, worldCharm}, [](Request&, const Use&) { return true; });
const startsWith charms("tao", [](Player& player) {
    for (int charm : {campCharm, worldCharm}) stock(player, charm, 5);
});

const on handlers[] = {{32, echo}, {33, whisper}, {34, findPlayer}, {35, showOff}};

}  // namespace
}  // namespace devserver
