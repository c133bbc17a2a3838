/*
 * Plays all clans for one player, whose membership is a Clan record in his own state; the other
 * clans are made anew from fixed tables when they are needed. enter fills the record on joining,
 * founding or the start of some accounts, leave empties it, and an id of 0 in it means no clan.
 * allClans lays the live clan over the samples, and searching and ranking build on that. The level
 * follows from the experience, the head count and leader from the member list, so change those and
 * then tell the client.
 */
#include "devserver/messages/Clan.h"

#include <algorithm>

#include "base/Log.h"
#include "devserver/Goods.h"
#include "devserver/Party.h"
#include "devserver/World.h"
#include "devserver/messages/ClanErrands.h"
#include "devserver/replies/Clan.h"
#include "devserver/replies/Login.h"
#include "logic/ServerName.h"
#include "logic/rules/ClanRules.h"
#include "time/WallClock.h"

// The clans of both camps, joining and founding one, and its members.
//   --set clanPost=0        the post of tao, up to 4
//   --set clanMembers=100   how many his clan has, with him
//   --set clanRefuses=1     signing in, handing over and deleting a memo fail
namespace devserver {

// The samples use 101 to 112 and 201 to 212, so 201 is the first clan of camp 1 and 300 can't meet
// any of them.
constexpr std::uint32_t clanOfTao = 201, foundedClan = 300;

// The result points into the members vector. Adding or erasing members can make it invalid, so
// don't keep it across such a step. It is null for an id that is not in the list.
ClanMateInfo* Clan::member(std::uint64_t memberId) {
    const auto found = std::ranges::find(members, memberId, &ClanMateInfo::uId);
    return found == members.end() ? nullptr : &*found;
}

static WarRecord sampleRecord(std::uint32_t clanId) {
    // The formula below fits the sample ids alone: for 300 it would give place 1, which belongs to
    // clan 101.
    if (!clanId || clanId == foundedClan) return {};
    // The camps take turns, so the clan of tao is second, with 2400 points.
    const std::uint16_t place = std::uint16_t((clanId % 100 - 1) * 2 + clanId / 100);
    // Falls from 25 for place 1 to 2 for place 24, so it stays above zero. Clan 201 has place 2
    // and lead 24: 2400 points, 4 wars won and 1 lost. Won and lost add up to 5.
    const std::uint32_t lead = 26 - place;
    return {.score = 100 * lead,
            .honour = 300,
            .won = lead / 5,
            .lost = 5 - lead / 5,
            .place = place,
            .lastPlace = std::uint16_t(place + 1)};
}

// Adds to the stored contribution and sends the new total, not the amount.
void earnContribution(Request& request, unsigned amount) {
    request.answer(replies::clanContribution(request.player.of<Clan>().info.proffer += amount));
}

// The check comes before the subtraction because the numbers are unsigned and would wrap round. On
// false nothing has changed and nothing was sent, so the caller has to tell the player.
bool payContribution(Request& request, unsigned amount) {
    std::uint32_t& contribution = request.player.of<Clan>().info.proffer;
    if (contribution < amount) return false;
    request.answer(replies::clanContribution(contribution -= amount));
    return true;
}

namespace {

using namespace ClanRules;

constexpr int camps = 2, highestLevel = 10;
constexpr std::uint32_t expOfLevel = 60000;

// Experience 0 to 59999 is level 1, 60000 is level 2. buildClan stops at 540000, which is level
// 10.
std::uint8_t levelOf(const ClanSelfInfo& clan) {
    return std::uint8_t(1 + clan.exp / expOfLevel);
}

// --- All clans

// Those of camp 0 have the ids from 101 on, those of camp 1 from 201 on. The third of each is full.
std::vector<ClanItemInfo> sampleClans() {
    constexpr const char* names[camps][12] = {{"烟雨楼", "听雪阁", "百花谷", "明月宫", "紫竹林", "碧波潭", "落霞山庄",
                                               "凌波阁", "清音坊", "忘忧谷", "栖凤台", "玉女峰"},
                                              {"青云帮", "铁剑门", "万仞山", "玄冰宫", "天机阁", "赤炎堂", "青松观",
                                               "惊雷寨", "瀚海盟", "北辰殿", "孤鸿岭", "藏锋谷"}};
    std::vector<ClanItemInfo> clans;
    // Levels run 3, 4, 5, 1, 2 and then repeat. The leader's name starts with the first 6 bytes of
    // the clan's name, which are two Chinese characters in UTF-8; a cut at another length could
    // split one.
    for (int camp = 0; camp < camps; ++camp)
        for (int i = 0; i < 12; ++i)
            clans.push_back({std::uint32_t(100 * camp + 101 + i), names[camp][i],
                             std::string(names[camp][i], 6) + "真人", std::uint8_t(camp), std::uint8_t(1 + (i + 2) % 5),
                             std::uint8_t(i == 2 ? 50 : 26 - i), 50});
    return clans;
}

// Works on a copy: count and gname are filled in for the answer, while those in the stored info
// are not kept up to date. Send this rather than clan.info.
ClanSelfInfo infoOf(const Clan& clan) {
    ClanSelfInfo info = clan.info;
    info.count = std::uint8_t(clan.members.size());
    for (const ClanMateInfo& mate : clan.members)
        if (mate.pos == Leader) info.gname = mate.name;
    return info;
}

}  // namespace

void tellClan(Request& request) {
    const Clan& clan = request.player.of<Clan>();
    request.answer(clan.id ? replies::clan(infoOf(clan)) : replies::noClan());
}

// The level before is noted first, to see whether it rose. One large gift can pass several levels:
// 120000 from nothing leads straight to level 3, with a single message. At the cap the experience
// stays put and no message comes.
void buildClan(Request& request, unsigned building) {
    ClanSelfInfo& info = request.player.of<Clan>().info;
    const int before = levelOf(info);
    info.exp = std::min(info.exp + building, (highestLevel - 1) * expOfLevel);
    tellClan(request);
    if (levelOf(info) > before) request.answer(replies::floating(format("帮派升到了%d级", levelOf(info))));
}

std::vector<ClanItemInfo> allClans(Player& player) {
    std::vector<ClanItemInfo> clans = sampleClans();
    const Clan& own = player.of<Clan>();
    if (!own.id) return clans;
    // A founded clan is not among the samples, so an empty entry is added for the search below to
    // find. Without it the search would return the end, and writing there is undefined.
    if (own.id == foundedClan) clans.push_back({.Id = own.id});
    const ClanSelfInfo info = infoOf(own);
    *std::ranges::find(clans, own.id, &ClanItemInfo::Id) = {
        own.id, info.name, info.gname, player.user.country, levelOf(info), info.count, info.countMax};
    return clans;
}

namespace {

ClanSomeOneInfo sampleDetails(std::uint32_t id) {
    return {.clanID = id,
            .ZW = format("8800%u", id),  // the number of its chat group
            .purpose = "广纳四方道友，同修长生大道。每日签到，帮战必到。"};
}

void tellClans(Request& request) {
    enum { Page, ByName, ByLeader };
    const int kind = request.body.readByte();
    const std::size_t first = request.body.readUInt16(), size = request.body.readByte();
    const int camp = request.body.readByte();
    const std::string text = ServerName::bare(request.body.readString());

    std::vector<ClanItemInfo> clans = allClans(request.player);
    // Drops clans of another camp, unless noCamp is asked for, and those whose name lacks the
    // text. Every kind but ByLeader looks at the clan's name, so a page can be filtered as well.
    std::erase_if(clans, [&](const ClanItemInfo& clan) {
        return (camp != noCamp && clan.countryID != camp) ||
               (kind == ByLeader ? clan.chiefName : clan.clanName).find(text) == std::string::npos;
    });
    // Counted before the cut, since a page reports how many clans there are in all. With 24 clans,
    // first 20 and size 10, four clans are sent along with the total 24.
    const std::size_t total = clans.size();
    clans.erase(clans.begin(), clans.begin() + long(std::min(first, total)));
    constexpr std::size_t mostFound = 5;
    clans.resize(std::min(clans.size(), kind == Page ? size : mostFound));
    request.answer(replies::clans(int(kind == Page ? total : clans.size()), int(first), clans));
}

void tellDetails(Request& request) {
    const std::uint32_t id = request.body.readUInt();
    const Clan& own = request.player.of<Clan>();
    request.answer(replies::clanDetails(id == own.id ? ClanSomeOneInfo{id, own.info.zw, own.info.declaration}
                                                     : sampleDetails(id)));
}

// The best first.
std::vector<ClanRankItem> rankedClans(Player& player) {
    const Clan& own = player.of<Clan>();
    std::vector<ClanRankItem> ranks;
    for (const ClanItemInfo& clan : allClans(player)) {
        // The player's own clan is ranked by its live record, which countWar changes; the others
        // keep their computed ones.
        const WarRecord record = clan.Id == own.id ? own.wars : sampleRecord(clan.Id);
        ranks.push_back(
            {clan.Id, 0, clan.clanName, clan.chiefName, clan.countryID, record.score, record.won, record.lost});
    }
    // Stable, so clans with equal points stay in the order of allClans.
    std::ranges::stable_sort(ranks, std::greater(), &ClanRankItem::score);
    return ranks;
}

void tellRanks(Request& request) {
    request.body.readUInt16();  // the first place, always 0
    const std::size_t count = request.body.readByte();
    std::vector<ClanRankItem> ranks = rankedClans(request.player);
    const int total = int(ranks.size());
    // A count of 0 asks for the whole list. The total was taken before this cut.
    if (count) ranks.resize(std::min(count, ranks.size()));
    request.answer(replies::clanRanks(total, ranks));
}

}  // namespace

// The points must be added before the ranking, or the place would be that of before the war. Clan
// 201 has 2400 points behind 2500 of clan 101: a war worth 150 lifts it to place 1, one worth 100
// makes a tie and leaves it second, because 101 is listed earlier.
void countWar(Player& player, bool won, std::uint32_t score) {
    Clan& own = player.of<Clan>();
    own.wars.score += score;
    ++(won ? own.wars.won : own.wars.lost);
    const std::vector<ClanRankItem> ranks = rankedClans(player);
    own.wars.place = std::uint16_t(1 + (std::ranges::find(ranks, own.id, &ClanRankItem::Id) - ranks.begin()));
}

namespace {

// --- Coming in

// The first 25 are the players of People.h. Number 1 leads, unless the player does; every other one is offline.
ClanMateInfo sampleMember(int number, bool leads) {
    constexpr std::uint32_t hour = 3600, day = 24 * hour;
    // Picked by half the number, modulo 5: member 4 has been away 5 days, 6 for 70 days, 8 for 400
    // days, 10 for 3 hours and 12 for 2 days.
    constexpr std::uint32_t away[] = {3 * hour, 2 * day, 5 * day, 70 * day, 400 * day};
    const Post post = number == 1 ? (leads ? Leader : ViceLeader) : number <= 3 ? Elder : number <= 6 ? Elite : Member;
    const bool online = number <= 3 || number % 2;
    return {.uId = std::uint64_t(30000 + number),
            .name = format("道友%02d", number),
            .pos = std::uint8_t(post),
            .level = 45,
            .flag = online,
            .proffer = std::uint32_t(100 * number),
            .time = std::uint32_t(wallClock::seconds()) - (online ? 0 : away[number / 2 % 5])};
}

// Replaces the whole record, so contribution, applicants and members of an earlier clan are gone.
// It sends nothing; a caller with a request follows it with tellMembership. The reference it
// returns is to the record in the player's state.
Clan& enter(Player& player, const ClanItemInfo& listed, int post, int members) {
    // Has to be read before the assignment on the next line wipes it.
    const std::uint8_t errandsOfToday = player.of<Clan>().info.task_done;  // also those done for another clan
    Clan& clan = player.of<Clan>() = {.id = listed.Id, .wars = sampleRecord(listed.Id)};
    const ClanSomeOneInfo details = sampleDetails(listed.Id);
    // countMax grows with the members asked for, so a clan of 100 is not over its limit. The
    // experience is the least that gives the listed level: 120000 for level 3.
    clan.info = {.pos = std::uint8_t(post),
                 .countMax = std::uint8_t(std::max<int>(listed.countMax, members)),
                 .task_done = errandsOfToday,
                 .task_all = 5,
                 .exp = std::uint32_t((listed.level - 1) * expOfLevel),
                 .name = listed.clanName,
                 .zw = details.ZW,
                 .notice = "每晚八点四十帮战，请各位道友提前报名。",
                 .declaration = details.purpose};
    // The player is first, and sample member 1 comes right behind him. join counts on that order.
    clan.members = {{.uId = player.fullId(),
                     .name = player.taggedName(),
                     .pos = std::uint8_t(post),
                     .level = std::uint8_t(player.character().level),
                     .flag = 1}};
    // Starts at 1 because the player is already in, so the list ends up with as many entries as
    // members says. Number 1 gets the leader's post if the player doesn't have it.
    for (int number = 1; number < members; ++number) clan.members.push_back(sampleMember(number, post != Leader));
    player.user.clanName = listed.clanName;
    return clan;
}

// What the steward wants and what the skills add come and go with it.
void tellMembership(Request& request) {
    tellClan(request);
    tellTasksOnOffer(request);
    tellAllAttributes(request);
}

// Somebody accepts the application three seconds later.
void join(Request& request) {
    enum { Sent, NoCamp, Full };
    const std::vector<ClanItemInfo> clans = sampleClans();
    const auto wanted = std::ranges::find(clans, request.body.readUInt(), &ClanItemInfo::Id);
    if (request.player.user.country >= noCamp) return request.answer(replies::clanJoined(NoCamp));
    // A clan that doesn't exist is answered like a full one. The test for the end must come first,
    // as the others read the entry.
    if (wanted == clans.end() || wanted->count >= wanted->countMax) return request.answer(replies::clanJoined(Full));
    request.answer(replies::clanJoined(Sent));
    // The entry is copied into the lambda, since the list it comes from is gone when the three
    // seconds are over.
    request.later(3, [listed = *wanted](Request& accepted) {
        // He may have founded a clan or been accepted by another one meanwhile; then this
        // application lapses.
        if (accepted.player.of<Clan>().id) return;
        // Sample member 1 leads here and takes the name from the clan list, so infoOf tells the
        // same leader as the list did. There are at least two members, because the listed count is
        // never 0.
        enter(accepted.player, listed, Member, listed.count + 1).members[1].name = listed.chiefName;
        tellMembership(accepted);
    });
}

void found(Request& request) {
    enum { Done, NameTaken, NoSilver = 3, LowLevel, NoCamp };
    Player& player = request.player;
    const std::string name = request.body.readString(), chatGroup = request.body.readString();
    // The first reason that applies is the one told: a taken name comes before a missing camp,
    // then the level, then the silver.
    const int result = std::ranges::count(allClans(player), name, &ClanItemInfo::clanName) ? NameTaken
                       : player.user.country >= noCamp                                     ? NoCamp
                       : player.character().level < foundingLevel                          ? LowLevel
                       : owned(player, Money::Tael) < foundingPrice                        ? NoSilver
                                                                                           : Done;
    request.answer(replies::clanFounded(result));
    if (result != Done) return;
    pay(request, Money::Tael, foundingPrice);
    // enter fills in sample texts, so the player's own texts are put over them afterwards. Level 1
    // means experience 0.
    ClanSelfInfo& info =
        enter(player, {.Id = foundedClan, .clanName = name, .level = 1, .countMax = 50}, Leader, 1).info;
    info.zw = chatGroup;
    // The third text of the request is read at this point, after the other two, and stays unread
    // when the founding fails.
    info.declaration = request.body.readString();
    info.notice.clear();
    tellMembership(request);
}

// --- Inside

void tellPeople(Request& request) {
    const Clan& clan = request.player.of<Clan>();
    request.answer(request.body.readByte() ? replies::clanApplicants(clan.applicants)
                                           : replies::clanMates(clan.members));
}

void changeText(Request& request) {
    enum { Notice = 1 };
    ClanSelfInfo& info = request.player.of<Clan>().info;
    if (request.body.readByte() == Notice)
        request.answer(replies::clanNotice(info.notice = request.body.readString()));
    else
        request.answer(replies::clanDeclaration(info.declaration = request.body.readString()));
}

// These numbers are the second key in the handlers of message 100 and go back to the client in the
// answer, so they can't be renumbered here alone.
enum Operation { Expel = 1, Accept, Refuse, Leave, HandOver, Appoint };

// The answer is the same if nobody has this id; the list then stays as it is.
void expel(Request& request) {
    const std::uint64_t id = request.body.readUInt64();
    std::erase_if(request.player.of<Clan>().members, [id](const ClanMateInfo& mate) { return mate.uId == id; });
    request.answer(replies::clanMateExpelled(id));
}

template <Operation operation>
void answerApplicant(Request& request) {
    Clan& clan = request.player.of<Clan>();
    const std::uint64_t id = request.body.readUInt64();
    const auto one = std::ranges::find(clan.applicants, id, &ClanApplyInfo::uId);
    // Refusing needs no free place, accepting does: at 50 of 50 the answer is a failure and the
    // applicant stays on the list.
    const bool done = one != clan.applicants.end() && (operation == Refuse || clan.members.size() < clan.info.countMax);
    request.answer(replies::clanMateOperated(operation, done, id));
    if (!done) return;
    if (operation == Accept) {
        clan.members.push_back({.uId = id, .name = one->name, .level = one->level, .flag = 1});
        request.answer(replies::clanMatesChanged());
    }
    // Erased last, because the new member's name and level are read through this iterator. Adding
    // to members doesn't disturb it, as that is another vector.
    clan.applicants.erase(one);
}

void leave(Request& request) {
    Clan& clan = request.player.of<Clan>();
    // The day's errands are read before the old record is overwritten and carry over, so leaving
    // and joining again doesn't bring them back. All else falls to its defaults, with it the id to
    // 0.
    clan = {.info = {.task_done = clan.info.task_done}};
    request.player.user.clanName.clear();
    request.answer(replies::clanMateOperated(Leave, true, request.player.fullId()));
    tellTasksOnOffer(request);
    tellAllAttributes(request);
}

void handOver(Request& request) {
    Clan& clan = request.player.of<Clan>();
    const std::uint64_t id = request.body.readUInt64();
    const bool done = clan.member(id) && !request.world.setting("clanRefuses");
    if (done) {
        // The player's post is held twice, in the member list and in info.pos, and both change
        // here. He must be in the list himself, since the pointer is not tested; enter puts him
        // there.
        clan.member(request.player.fullId())->pos = clan.info.pos = Member;
        clan.member(id)->pos = Leader;
    }
    request.answer(replies::clanMateOperated(HandOver, done, id));
}

void appoint(Request& request) {
    const std::uint64_t id = request.body.readUInt64();
    ClanMateInfo* mate = request.player.of<Clan>().member(id);
    // The new post is read if the member exists. Otherwise the pointer is null, which also makes
    // the answer a failure.
    if (mate) mate->pos = request.body.readByte();
    request.answer(replies::clanMateOperated(Appoint, mate, id));
}

const startsWith start("tao", [](Player& player, const World& world) {
    // The list needs a name of its own: the search returns an iterator into it, which must still
    // be valid when enter reads the entry.
    const std::vector<ClanItemInfo> clans = sampleClans();
    Clan& clan = enter(player, *std::ranges::find(clans, clanOfTao, &ClanItemInfo::Id),
                       world.setting("clanPost", Leader), std::min(world.setting("clanMembers", 26), 255));
    // Clan 201 starts at level 3 with 120000 experience. The 48000 added below make 168000, which
    // is 12000 short of level 4.
    clan.info.proffer = 5000;
    clan.info.task_done = 1;
    // What is left of the day's tasks completes its next level.
    clan.info.exp += 48000;
    clan.applicants = {{31001, "云中鹤影", 38}, {31002, "石上清泉", 52}, {31003, "柳如烟", 41}};
});

const startsWith veteran("bai", [](Player& player) {
    constexpr int members = 50;
    const std::vector<ClanItemInfo> clans = sampleClans();
    Clan& clan = enter(player, *std::ranges::find(clans, clanOfTao, &ClanItemInfo::Id), Leader, members);
    // Set after enter, which had given the experience of the listed level. This is the highest
    // level, so buildClan can't add to it.
    clan.info.exp = (highestLevel - 1) * expOfLevel;
    clan.info.proffer = 50000;
});

const on handlers[] = {
    {91, tellRanks},
    {96, tellClans},
    {97, tellClan},
    {98, found},
    {99, join},
    {100, Expel, expel},
    {100, Accept, answerApplicant<Accept>},
    {100, Refuse, answerApplicant<Refuse>},
    {100, Leave, leave},
    {100, HandOver, handOver},
    {100, Appoint, appoint},
    {101, changeText},
    {102, tellDetails},
    {103, tellPeople},
};
// Comes before a member is expelled, to send him off the clan's land. It wants no answer.
const onExtended offTheLand(2, 5, [](Request&) {});

}  // namespace
}  // namespace devserver
