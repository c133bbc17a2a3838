/*
 * Checks by round trip that the client keeps the fields of a message in their places. The table
 * pairs a function that builds a message with one that builds it again from what the client holds
 * after receiving it, and the tests compare the two bodies byte by byte. The templates kept, as
 * and inOrder fit the model's containers to the arguments of the builders. In each test one Bench
 * goes through the table from top to bottom, so an entry may rely on what those above it have
 * stored. everyMessage() gives the same messages to callers outside.
 */
#include <functional>

#include "devserver/replies/AutoRuns.h"
#include "devserver/replies/Bag.h"
#include "devserver/replies/Battles.h"
#include "devserver/replies/Clan.h"
#include "devserver/replies/Day.h"
#include "devserver/replies/Expedition.h"
#include "devserver/replies/Fields.h"
#include "devserver/replies/Fighters.h"
#include "devserver/replies/Hotel.h"
#include "devserver/replies/LockEvil.h"
#include "devserver/replies/Login.h"
#include "devserver/replies/Mail.h"
#include "devserver/replies/Modes.h"
#include "devserver/replies/People.h"
#include "devserver/replies/Rank.h"
#include "devserver/replies/Rooms.h"
#include "devserver/replies/Shops.h"
#include "devserver/replies/Skills.h"
#include "devserver/replies/Talks.h"
#include "devserver/replies/Tasks.h"
#include "devserver/replies/Team.h"
#include "devserver/replies/Tournament.h"
#include "devserver/replies/Trade.h"
#include "logic/records/Activity.h"
#include "logic/records/Arena.h"
#include "logic/records/Boss.h"
#include "logic/records/CampWar.h"
#include "logic/records/Chat.h"
#include "logic/records/Copy.h"
#include "logic/records/Daily.h"
#include "logic/records/Fighter.h"
#include "logic/records/Form.h"
#include "logic/records/Friend.h"
#include "logic/records/Hotel.h"
#include "logic/records/Idle.h"
#include "logic/records/Item.h"
#include "logic/records/LockEvil.h"
#include "logic/records/Mail.h"
#include "logic/records/Pack.h"
#include "logic/records/Panels.h"
#include "logic/records/Player.h"
#include "logic/records/Practice.h"
#include "logic/records/Rank.h"
#include "logic/records/Scene.h"
#include "logic/records/Shop.h"
#include "logic/records/Skill.h"
#include "logic/records/Task.h"
#include "logic/records/Team.h"
#include "logic/records/Tower.h"
#include "logic/records/Trade.h"
#include "tests/messages/Bench.h"

using namespace replies;

namespace {

// A message, and the same one built again from what the client keeps of it. Each field has a value of its own, so one
// that the parser drops, or puts into another's place, comes back wrong.
struct Kept {
    // Builds the message anew on each call, from values that the entry owns.
    std::function<Reply()> sent;
    // Call this right after the client has received the message. Some entries read part of their
    // values from the payload of an event, and others share a record in the model with their
    // neighbours, so a later message could change the answer.
    std::function<Reply(Bench&)> again;
    // What it does not name stays as earlier ones have told. The others replace it all.
    bool adds = false;
};
// Takes the entry by value and returns the marked copy, so it can wrap an entry right inside the
// table. NothingIsLeftOfTheOneBefore skips what is marked here.
Kept adding(Kept message) {
    message.adds = true;
    return message;
}

template <class Item>
std::vector<Item> inOrder(const std::list<Item>& items) {
    return {items.begin(), items.end()};
}
template <class Key, class Item>
std::vector<Item> inOrder(const std::map<Key, Item>& items) {
    // Walks by rising key and drops the key. An entry in the table therefore has to list such
    // items by rising key too, or the rebuilt body has them in another order than the one sent.
    std::vector<Item> result;
    for (const auto& [key, item] : items) result.push_back(item);
    return result;
}

// Builders take vectors, the model has lists and maps.
template <class Record, class Stored>
Record as(const Stored& stored) {
    // The choice has to be made at compile time: inOrder takes only lists and maps, so that branch
    // would not compile for a plain record or a number. Either way the result is a copy, which
    // does not change with the model.
    if constexpr (std::is_convertible_v<const Stored&, Record>)
        return stored;
    else
        return inOrder(stored);
}

// The builder, its record, and where the model has that: an accessor, or a function that fetches it.
template <class Arg, class Stored, class Record = std::decay_t<Arg>>
Kept kept(Reply (*build)(Arg), std::decay_t<Arg> sent, Stored stored) {
    // Arg is deduced from the builder alone, since the decayed type of the sent value takes no
    // part in deduction. That is why the table can pass bare braces there. Both lambdas capture by
    // copy, so the entry does not depend on the temporaries it was made from.
    return {[=] { return build(sent); },
            [=](Bench& client) {
                // An accessor such as &M::getUser is called on the client's model; anything else
                // is called with the Bench itself, which also gives it the event payloads.
                if constexpr (std::is_member_pointer_v<Stored>)
                    return build(as<Record>((client.model.*stored)()));
                else
                    return build(as<Record>(stored(client)));
            }};
}

// The same for a builder with several arguments.
template <class... Args, class Stored>
requires(sizeof...(Args) > 1) Kept
    kept(Reply (*build)(Args...), std::tuple<std::decay_t<Args>...> sent, Stored stored) {
    // The constraint to more than one argument keeps builders with a single one to the overload
    // above. The sent values are held as a tuple and spread over the builder's parameters.
    return {[=] { return std::apply(build, sent); },
            [=](Bench& client) { return std::apply(build, std::tuple<std::decay_t<Args>...>(stored(client))); }};
}

using M = DataManager;

// The three pieces differ in the block that follows their common fields: 2600 fills the soul with
// 11 to 17, 1600 the pair {5, 600}, and 3500 the god weapon. Empty braces hold the place of the
// blocks that a piece does not have.
Equipment sword() {
    return {2600, 30001, 1, 3, {5001, 0, 5002}, {{1, 100}, {3, 200}}, {}, {11, 12, 13, 14, 15, 16, 17}};
}
Equipment talisman() {
    return {1600, 30002, 0, 4, {}, {}, {5, 600}};
}
Equipment artefact() {
    // The value -30 shows whether the sign survives, and 7002 has no attributes, so an empty inner
    // list has to survive as well.
    return {3500, 30003, 1, 5, {}, {}, {}, {}, {6, 700, 2, {{7001, {{1, 20}, {2, -30}}}, {7002, {}}}}};
}

Fighter fighter() {
    // The exp of 5000000000 is above 4294967295, the largest number that fits in 32 bits, so it
    // comes back whole only if it is kept in a wider type all the way.
    Fighter one{.id = 1, .potential_1 = 1.5f, .potential_2 = 2.5f, .level = 45, .exp = 5000000000, .practiceExp = 2};
    one.practiceExpMax = 3, one.soul = 4, one.soulMax = 5, one.skillID = 6, one.hp = 7, one.c_open = 8;
    one.type1 = 1, one.value1 = 11, one.type2 = 2, one.value2 = 12, one.type3 = 3, one.value3 = 13;
    one.pills = {{1, 21}, {14, 22}}, one.acupoints = {{1, 23}, {15, 24}};
    // One piece of each kind, so that the three different blocks are read one after another within
    // the same fighter.
    one.equipments = {{1, sword()}, {10, talisman()}, {12, artefact()}};
    one.skills_1 = {{1, 101}, {2, 102}}, one.skills_2 = {{0, 103}}, one.learnskills_1 = {{0, 104}, {0, 105}};
    one.learnskills_2 = {{0, 106}}, one.citta = {1001}, one.learncitta = {1002, 1003}, one.buffs = {{1, 60}};
    one.hideFashion = 1, one.hunHaiLevel = 9;
    return one;
}

ClanSelfInfo ownClan() {
    ClanSelfInfo clan{.pos = 3, .count = 20, .countMax = 50, .task_done = 2, .task_all = 5, .exp = 120000};
    clan.money = 600, clan.proffer = 700, clan.stationID = 4;
    // The entries for notice, declaration and contribution further down send other values than
    // these, such as 701 against 700. An update that the client ignored would thus show the old
    // value.
    clan.name = "clan", clan.gname = "leader", clan.createName = "founder", clan.watchName = "guard";
    clan.zw = "123", clan.notice = "notice", clan.declaration = "declaration";
    return clan;
}

DailyData day() {
    DailyData day{1, 2, 3, 4, 5, 6, 7, 8};
    // The counters run on from 11 here to 27 in rankData without a repeat, so two that changed
    // places would change the bytes. The two zeros in the lines below stand where this one has 14
    // and 15.
    day.copyData = {{2, 11, 12, 13, 14, 15, {3, 7}, {16, 17, 18}, {19, 20, 21}}};
    day.pkData = {{1, 22, 23, 24, 0, 0, {4}}};
    day.rankData = {{1, 25, 26, 27, 0, 0, {5}}};
    return day;
}

Expedition expeditionOf(Bench& client) {
    DataManager& model = client.model;
    // The state is spread over several containers of the model and is put together again here. The
    // members start out empty and are filled in the loop.
    Expedition state{model.expeditionMapPoints(), model.expeditionStateValue(), model.expeditionTempForm(), {}};
    // The list of players decides who is a member, while the greatest hp comes from the hero
    // status under the same id. For the sent {11, {0, 90, true}} the 0 and the flag come from the
    // players and the 90 from the status.
    for (const auto& [id, left] : model.expeditionPlayers())
        state.members[id] = {left.first, model.expeditionHeroStatus()[id].maxHp, left.second != 0};
    return state;
}

ChatAloneFriend whoShowsOff(Bench& client) {
    // Who shows off is read from the event, not from the model. The numbers need explicit casts,
    // because an initialiser in braces does not allow an int to be narrowed to a byte.
    const Pair& event = client.payload(EventType_ChatFlauntGood);
    return {.name = event.getString("userName"),
            .country = std::uint8_t(event.getInt("userCountry")),
            .sex = std::uint8_t(event.getInt("userGender"))};
}

ArenaNewFightInfo trialsOf(Bench& client) {
    // The trials are nested in the arena's record, so no accessor can be named for them and both
    // entries use this function.
    return client.model.getArenaInfoStruct().arenaNewFightInfo;
}

// One instance serves the whole process, so the tournament's state does not end with a Bench. The
// entries that read it leave their Bench argument unnamed.
const GSBData& cup = *GSBData::getInstance();
// Stands above the table because entries copy it when the table is built at start-up, and objects
// of one file are initialised in the order of their definition.
const SwordPlayerInfo eve{"Eve", "abc", 1, 2, 3, 4, 5, 6, 70, 80};

// The order matters. The fighters come before the gear, which is read back from fighter 1, and the
// clan's own record comes before the messages that change a single field of it.
const Kept messages[]{
    // The player and his fighters
    kept(user,
         {"", 1, 2, 3, 4, 5, "abc", 6, 7, 8, 9, 0, 10, 11, 12, 13, 14, 15, 16, 17, 18, {{1, 60}, {200, 30}}, 19, 20},
         &M::getUser),
    kept(offlineGain, {700, 80, {502, 503}},
         [](Bench& client) {
             const OfflineEXPData& gain = client.model.getOfflineEXPData();
             // The builder wants a vector of int, so the items are copied over whatever container
             // the model keeps them in.
             return std::tuple(gain.exp, gain.practiceExp, std::vector<int>(gain.items.begin(), gain.items.end()));
         }),
    kept(loginBonus, {true, 4},
         [](Bench& client) {
             return std::tuple(client.model.getLoginBonusTakeFlag(), client.model.getLoginBonusDay());
         }),
    adding(kept(fighters, {fighter()}, &M::getFighters)),
    adding(kept(gear, fighter(),
                [](Bench& client) {
                    // This has to be a copy, since the next line removes slots from it and the
                    // model must keep its own.
                    Fighter one = client.model.getFighters()[1];
                    // Slots without an item have the id 0 in the model. They were not in the
                    // message, so they must not get into the rebuilt one.
                    std::erase_if(one.equipments, [](const auto& slot) { return slot.second.itemId == 0; });
                    return one;
                })),
    kept(soul, {1, 2, 3, 5, 2500, {{4, 6}, {7, 8}}}, [](Bench& client) { return client.model.getSoulInforMap()[1]; }),
    adding(kept(rune, {1, {1201, 100, 50, 2, 4}},
                [](Bench& client) { return std::tuple(1, client.model.fuwenInfos()[1].back()); })),
    kept(formations, {101, {}, {101, 201}}, &M::getForm),
    kept(formationInUse, {101, {{6, 1}, {7, 11}}}, &M::getForm),
    kept(retreats, {{11, 1, 3600}, {12, 2, 60}}, &M::getCTRetreatHeroInfoData),

    // The bag and the shops
    adding(kept(pack, {{{502, 3, 27}}, {sword(), talisman(), artefact()}},
                [](Bench& client) {
                    // The whole bag is rebuilt, not just what this message brought. An entry
                    // further up that put another item into it would make this one fail.
                    return std::tuple(inOrder(client.model.getItems()), inOrder(client.model.getEquipments()));
                })),
    kept(cauldron, {{1, 2, 3, 502}, 100, 50},
         [](Bench& client) {
             // The two totals, 100 and 50, travel in the event, while the rest is kept in the
             // model.
             const Pair& event = client.payload(EventType_DanDingOP);
             return std::tuple(client.model.getDanDingInfo(), event.getInt("totalValue"), event.getInt("currentValue"));
         }),
    kept(discounts, {{502, 50, 1, 3, 4, 5, 0, 40}, {503, 60, 2}},
         [](Bench& client) { return client.model.getShopDataDiscount()[1]; }),
    kept(exchanges, {100, {{502, 503, 2}, {503, 502, 9}}},
         [](Bench& client) { return std::tuple(100, inOrder(client.model.getShopDataExchange()[100])); }),
    kept(goods, {5, {{502, 50}, {503, 60}}},
         [](Bench& client) { return std::tuple(5, inOrder(client.model.getShopDataNormal()[5])); }),
    kept(gifts, {1, {{1, 3, 4, 600}, {2, 1, 0, 60}}},
         [](Bench& client) { return std::tuple(1, inOrder(client.model.timeLimitGifts())); }),
    kept(books, {60, {{1200, 10}, {1204, 20}, {1, 2}, {3, 4}, {5, 6}, {7, 8}}}, &M::getBookData),
    kept(
        listings,
        {10,
         13,
         {{1, "Bob", 9, 2, 0, 0, {0, 502, 1, 5}}, {2, "", 0, 0, 1}, {3, "Eve", 8, 1, 0, 0, {1, 30001, 0, 1, sword()}}}},
        [](Bench& client) {
            // Start and total come from the event and the page from the model. The total of 13 is
            // the start of 10 plus the three offers, which are a plain item, one without details
            // and a piece of equipment.
            const Pair& event = client.payload(EventType_SaleList);
            return std::tuple(event.getInt("start"), event.getInt("totalNum"),
                              inOrder(client.model.getCurrentTradeSaleList()));
        }),

    // The day
    kept(dailyData, day(), &M::getDailyData),
    kept(activityPoints, {50, 100, 7, 1, 502, 2, 3, 2, {{1, 1}, {7, 1}}, {{0, {1, 2, 3}}, {1, {4, 5, 6}}}},
         &M::getActiveData),
    kept(onlineGift, {60, {{502, 1}, {503, 2}}}, &M::getRewardData),
    kept(memberGifts, {true, true, true, {{0, {{502, 1}, {503, 2}}}, {1, {{502, 3}}}}, {{504, 5}}},
         &M::getMemberAwardInfo),
    kept(tavern, {60, 1, {{12, 100}, {13, 200}, {1, 2}, {3, 4}, {5, 6}, {7, 8}}, 30, true}, &M::getHotelData),
    kept(practising, {0, 60, 1, 2, 6, "", 2, {1, 11}}, &M::getPracticeOccpuyInfo),
    adding(kept(practicePlaces, {{1, 2, 3, "Bob", 20, 4, "Eve", 50, 5, 6, 7, 8}},
                [](Bench& client) { return client.model.getPracticeInfos().JebelInfoList; })),
    kept(monthlyCard, {1700000000, 1, 2}, &M::getYueKa98Info),

    // People
    adding(kept(mailHeads, {{7, "Bob", 1700000000, 2, "title"}}, &M::getMailLists)),
    kept(mailText, {7, "text", 1, 2, 3, 100, 50, 10, 2, {{502, 4}, {503, 5}}},
         [](Bench& client) { return client.model.getMailContents()[7]; }),
    adding(kept(foundPlayer, {77, "Bob", 1, 2, 3, 4},
                [](Bench& client) { return client.model.getChatFriendList().back(); })),
    adding(kept(chatLine, {7, "Bob", 1, 2, 3, 4, "hello"},
                [](Bench& client) { return client.model.getChatList().front(); })),
    kept<const ChatAloneFriend&, const Equipment&>(
        shownOff, {{0, "Bob", 1, 2}, artefact()},
        [](Bench& client) { return std::tuple(whoShowsOff(client), client.model.getFlauntEquipment()); }),
    kept<const ChatAloneFriend&, const ChatFlauntFighter&>(
        shownOff, {{0, "Bob", 1, 2}, {12, 45, 1.5f, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20}},
        [](Bench& client) { return std::tuple(whoShowsOff(client), client.model.getFlauntFighter()); }),
    kept(friends, {0, {{8, "Bob", 1, 2, 3, 40, 5, "abc", 6, "mood", 7, 9}}},
         [](Bench& client) { return std::tuple(0, inOrder(client.model.getCTRelationList())); }),
    kept(rankList, {0, 12, {{"Bob", 1, 70, 2, 5000000000, "Clan"}}},
         [](Bench& client) { return std::tuple(0, client.model.getMyRank(), inOrder(client.model.getRanklist())); }),

    // The clan
    kept(clan, ownClan(), &M::getClanSelfInfo),
    kept(clanNotice, "news", [](Bench& client) { return client.model.getClanSelfInfo().notice; }),
    kept(clanDeclaration, "other purpose", [](Bench& client) { return client.model.getClanSelfInfo().declaration; }),
    kept(clanContribution, 701, [](Bench& client) { return client.model.getClanSelfInfo().proffer; }),
    kept(clans, {9, 6, {{7, "abc", "Bob", 1, 3, 20, 50}, {8, "def", "Lin", 0, 1, 2, 40}}},
         [](Bench& client) {
             const ClanItemInfoList& list = client.model.getClanItemInfoList();
             // The total of 9 is a field of its own. It must not be taken from the length of the
             // list, which has just the two clans of this page.
             return std::tuple(list.all_len, list.idx, inOrder(list.Items));
         }),
    kept(clanDetails, {77, "123", "purpose"}, &M::getClanSomeOneInfo),
    kept(clanRanks, {12, {{77, 1, "abc", "Bob", 1, 10, 2, 3}}},
         [](Bench& client) {
             return std::tuple(client.model.getClanRanks().all_len, inOrder(client.model.getClanRanks().RankItems));
         }),
    kept(clanMates, {{7, "Bob", 4, "", 30, 1, 100, 900, 0x21}}, &M::getClanMates),
    kept(clanApplicants, {{8, "Eve", 30, 900, 1}}, &M::getClanApplies),
    kept(clanSciences, {{3, 100}, {4, 200}}, &M::getClanSciences),
    kept(clanSkills, {{1, 5}, {2, 6}}, &M::getClanSkills),
    kept(clanDepot, {100, 5, 10, 1}, &M::getClanDepotBase),
    kept(clanDepotItems, {{502, 20}, {503, 30}},
         [](Bench& client) { return client.model.getClanDepotItemList().Items; }),
    kept(clanDepotLog, {12, {{1, 900, "Bob", "", 502, 5}}},
         [](Bench& client) {
             return std::tuple(client.model.getClanDepotRecords().all_len,
                               inOrder(client.model.getClanDepotRecords().Records));
         }),

    // The war of the clans, and their land
    {[] { return plain(89, fields(0_1, 1_4, 2_4, 3_2, 4_2, 5_1, 600_4, 6_1, 7_1, 8_1, "xyz", 9_4, 10_4)); },
     [](Bench& client) {
         // The layout is written out twice by hand here, once with literals and once with the
         // model's fields. A change to one has to be made in the other, and a field that is kept
         // in another width than the literal shows up as a difference.
         const ClanWarOutFightInfo& war = client.model.getClanWarOutFightInfo();
         return plain(89, fields(0_1, war.score, war.honour, war.lastRanking, war.ranking, war.status, war.time,
                                 war.isIn, war.signNum, war.isClanIn, war.other, war.win, war.lost));
     }},
    {[] {
         return plain(90, fields(5_1, 1_1, 2_4, 3_4, 4_4, 5_1, 6_1, 7_1, 8_1, 9_1, 10_1,  //
                                 1_1, 7_8, "Bob", 30_1, 3_1, 2_1, 1_1, 8_8, "Eve", 40_1, 4_1, 1_1));
     },
     [](Bench& client) {
         const ClanWarInSideFightInfo& war = client.model.getClanWarInSideFightInfo();
         // The binding compiles only if the results have exactly six parts. They are the 5 to 10
         // of the message, in that order.
         const auto& [a, b, c, d, e, f] = war.results;
         const auto first = [](const std::list<ClanWarFightingInfo>& side) {
             // Each side needs at least one fighter, for front() is undefined on an empty list.
             // The count is written from the real size, so a fighter kept twice gives 2 in place
             // of 1 and is noticed.
             const ClanWarFightingInfo& one = side.front();
             return fields(std::uint8_t(side.size()), one.playerID, one.pname, one.level, one.fightID, one.status);
         };
         return plain(90, fields(5_1, war.result, war.score1, war.score2, war.extScore1, a, b, c, d, e, f,
                                 first(war.playerNum1List), first(war.playerNum2List)));
     }},
    {[] { return extended(4, 1, fields(1_4, 2_2, 3_2, 4_2, 1_2, 600_4, 5_2, 6_2)); },
     [](Bench& client) {
         const ClanStone& own = client.model.getClanStone();
         // at() throws if no stone was stored, so the test fails here and does not go on with an
         // empty one.
         const StoneEachInfo& stone = own.selfStoneInfoes.at(0);
         return extended(4, 1,
                         fields(own.kill_cd_count, own.steal_count, own.up_level_money, own.up_level_vip, own.level,
                                stone.cd_time, stone.steal_count, stone.cd_money));
     }},
    {[] { return extended(5, 1, fields(1_4, 2_4, 0_4, 50_4, 1_1, 3_1, 4_1, 7_8, "Bob", 5_2, 6_1)); },
     [](Bench& client) {
         const ClanTurnTable& table = client.model.getClanTurnTable();
         // The place is found under its position, the 3_1 of the message, and not under its number
         // in the list.
         const HoldPlace& seat = table.HoldPlaces.at(3);
         return extended(5, 1,
                         fields(table.progress, table.final_progress, 0_4, table.fill_cost_gold, 1_1, seat.pos,
                                seat.status, seat.player_id, seat.name, seat.oname, seat.cls));
     }},

    // Tasks and the city
    kept(tasks, {{7, 1, 123, 1700000000, {{1, 4}, {2, 5}}, 8, 9, 1, 2}}, &M::getTasks),
    kept(dailyTasks, {1, 2, 3, 4, {{0, {5, 6}}, {1, {7, 8}}, {5, {9, 10}}}}, &M::getDailyTask),
    kept(city, {1, 0, 0, {{4110, {9, 4, 1}}, {4131, {10, 5, 0}}}}, &M::getCity),
    kept(talk, {4110, 2, 1, {{123, {1, 3, 123, 4, "task"}}}}, &M::getNpcDialog_Start),
    kept(talkLine, {4110, "line", 1, 2, "answer", 123, 3}, &M::getNpcDialog_Interact),
    kept(hook, {5010, 1, 2, 3600, 3}, &M::getHookInfo),

    // Dungeons, formations and teams
    kept(dungeon, {1, 2, 3, 0x45, 0, 0, 0x67, 0, 0, 0x89, 0, 0, 0xAB, 0, 0, 4, 5, 6}, &M::getCurrentCopyInfo),
    kept(dungeonRun, {6, 1, 2, 3, 0, {}, 4, 5, 7}, &M::getCopyAutoFightInfo),
    kept(formation, {0, 1, 0x35, 0, 0, 2, {{1, 255}, {2, 3}}}, &M::getFormationInfo),
    kept(formationRun, {6, 1, 2, 0, {}, 3, 4, 5}, &M::getFormationAutoFightInfo),
    kept(teamRoom, {42, 8, 1, 1, {{0, {8, "Bob", 1, 30, 2, 7, 3, 1, {{12, 40, 4}}}}}}, &M::getCopyCurrentRoomInfo),
    adding(
        {[] {
             // The builder is called directly, for it is given an array here and a vector when the
             // message is built again.
             return teamProgress(std::array{CopyProgressInfo{1, 2, 3, 4, 5}});
         },
         [](Bench& client) { return teamProgress(inOrder(client.model.getCurrentCopyProgressInfo().ProgressInfos)); }}),
    {[] {
         return teamRooms(9, 6, std::array{RoomInfo{42, 8, 1, 2, 3, 1, {{8, "Bob", 30, 4, 5}}}});
     },
     [](Bench& client) {
         const CopyHallRoomsInfo& hall = client.model.getCopyHallRoomsInfo();
         return teamRooms(hall.max, hall.index, inOrder(hall.CopyHallRooms));
     }},

    // The arena, the towers and the wars
    kept(arena, {0, {5, 3, 2, 4, 60, 100, 200, 6}, {}, {}, {{4, "Bob", 1, 2, 30, 9, 3, 20}}}, &M::getArenaInfoStruct),
    kept(arenaReports, {0, {}, {}, {}, {}, {{77, "Bob", 1, 2}}}, &M::getArenaInfoStruct),
    kept(trials, {5, 6, 2, 0, 0, 0, "", {{1, 2, 3, "502,1"}}}, trialsOf),
    kept(trials, {7, 8, 3, 1, 4, 5, "503,1", {}, {{"Bob", 1, 2, 3, 30, 4, 5, 6}}}, trialsOf),
    kept(tower, {1, {12, 2, 3, 4, {{1, {"Bob", 77, 5, 6, 7}}}}},
         [](Bench& client) { return std::tuple(1, client.model.getClimbTowerData()); }),
    kept(lockEvil::state, {3, 8, 0, 2, 0, 0, 0, 600, 1, 10, 4, 50, 20, ""}, &M::getLockEvilTowerObject),
    kept(lockEvil::layer, {0, 0, 5, 0, 30, 7, 1, 0, 0, 11, 0, 0, 21, "Bob"}, &M::getLockEvilTowerObject),
    kept(lockEvil::ranking, {12, 5, {{6, "Bob", 70, 1, 2}}},
         [](Bench& client) {
             const Pair& event = client.payload(EventType_LockEvilEvent);
             // The length of 12 and the index 5 are found in the event only; the model supplies
             // the ranked players.
             return std::tuple(event.getInt("all_len"), event.getInt("idx"), client.model.getLockEvilRankList());
         }),
    kept(lockEvil::reward, {2, 502, 3, "Bob"}, &M::getLockEvilRewardInfo),
    kept(campWar,
         {1, 600, 2, 0, 10, 20, 5, 3, 4, 6, 7, 1, "Bob", 8, {{0, 3, 1, {{"Eve", 0, 0, 1}}}}, {{0, 4, 1, {{"Ann"}}}}},
         &M::getCTInforStruct),
    kept(expedition, {{{1, {{2, 3}, 4}}, {2, {{}, 5}}}, 101, {{7, 1}}, {{1, {50, 100}}, {11, {0, 90, true}}}},
         expeditionOf),
    kept(expeditionMerit, 5, &M::getMerit),

    // The tournament
    kept(tournamentState, {12, 11, true, false},
         [](Bench&) { return std::tuple(cup.tournamentNo, cup.m_state1, cup.m_state2, cup.hasGroundList); }),
    kept(signupState, {true, 90, 300},
         [](Bench&) { return std::tuple(cup.signedUp, cup.signupSeconds, cup.signupCount); }),
    kept(ownReports, {2, {{1, 2, 77, "Bob"}}}, [](Bench&) { return std::tuple(2, inOrder(cup.automatchReports)); }),
    kept(bracket,
         {5,
          1,
          3,
          {{3, 2, 1, 9}},
          std::vector<GSPlayer>(8, {1, 70, 9000, 5, "Bob"}),
          std::vector<GSTaoTaiData>(4, {2, {71, 72, 73}})},
         [](Bench&) {
             // The cup counts from zero: group 1 is at index 0, and the bet that begins with 3 is
             // at index 2. The 5 and the 1 are repeated as literals, while the round is read back.
             return Bracket{5, 1, cup.currentRound, {cup.bets[2]}, cup.groupPlayers[0], cup.groupReports[0]};
         }),
    kept(pastChampions, {{1, "Bob"}}, [](Bench&) { return cup.championList; }),
    kept(champion, {"Bob", 90, 9000, 3}, [](Bench&) { return cup.championInfo.back(); }),

    // Who flies about on the boss map and the clan land. These come last, for the player leaves the scene.
    adding(kept(roomPlayers, {Room::Boss, {{8, eve}}},
                [](Bench& client) { return std::tuple(Room::Boss, client.model.getBossRoom().players); })),
    adding(kept(roomPlayers, {Room::Land, {{8, eve}}},
                [](Bench& client) { return std::tuple(Room::Land, client.model.getLandRoom().players); })),
    kept(roomEntered, {Room::Land, 9, eve, 0, 0},
         [](Bench& client) {
             // The land has no bosses to read back, so the two zeros are repeated as they were
             // sent.
             return std::tuple(Room::Land, client.model.getLandRoom().uid, client.model.getLandRoom().my, 0, 0);
         }),
    // The badges come from elsewhere.
    kept(roomEntered, {Room::Boss, 9, {"Eve", "abc", 1, 2, 3, 0, 0, 0, 70, 80}, 4, 5},
         [](Bench& client) {
             const BossRoom& room = client.model.getBossRoom();
             // Here the last two numbers are the bosses, 4 for the big one and 5 for the small
             // one, and they are read from the room.
             return std::tuple(Room::Boss, room.uid, room.my, room.big_boss_id, room.small_boss_id);
         }),
};

}  // namespace

// Defined outside the unnamed namespace, so that other files can link to it. It must not be called
// while static objects are still being initialised, because the table may not exist yet. The
// samples come first, then the table in its own order.
std::vector<Reply> everyMessage() {
    std::vector<Reply> all = Sample::all();
    for (const Kept& message : messages) all.push_back(message.sent());
    return all;
}

TEST(messages_kept, NoFieldIsLostOrMixedUp) {
    Bench client;
    for (const Kept& message : messages) {
        const Reply sent = message.sent();
        client.receive(sent);
        // The second copy must change nothing. A list that is added to without being cleared, or
        // an entry that is not found by its key, would now be there twice and lengthen the rebuilt
        // body.
        client.receive(sent);
        const std::string again = message.again(client).body;
        // With both ends given, the search stops at the end of the shorter body, so it stays in
        // range when the client has lost or gained bytes. The iterator into the sent body gives
        // the position of the first difference.
        const auto difference = std::mismatch(sent.body.begin(), sent.body.end(), again.begin(), again.end()).first;
        // The test goes on after a failure, so one run reports all the messages that come back
        // wrong.
        EXPECT_EQ(again, sent.body) << "message " << int(sent.id) << " from byte " << difference - sent.body.begin();
    }
}

// Each comes after one that differs somewhere, such as in the key of a list's entry.
TEST(messages_kept, NothingIsLeftOfTheOneBefore) {
    Bench client;
    for (const Kept& message : messages) {
        // These keep entries that a message does not name, so what the altered message brought in
        // would rightly stay.
        if (message.adds) continue;
        const Reply sent = message.sent();
        // A working copy, altered one byte at a time, while the original stays as the measure.
        Reply before = sent;
        for (char& byte : before.body) {
            // The byte may be a count, the length of a text or part of a key, so the client must
            // also get through messages that end too early or have bytes left over. With a key of
            // 7 turned into 8, an entry 8 would remain if the next message did not clear the list.
            ++byte;
            client.receive(before);
            // The true message has to come last, as the rebuilt one may draw on the latest event.
            client.receive(sent);
            // Restored before the comparison can leave this round, so that each altered message
            // differs from the true one in a single byte.
            --byte;
            if (message.again(client).body == sent.body) continue;
            // Only the first byte that leaves a trace is reported for a message. The break then
            // moves on to the next message, since further bytes of the same list would mostly
            // repeat the finding.
            ADD_FAILURE() << "message " << int(sent.id) << " after one with another byte "
                          << &byte - before.body.data();
            break;
        }
    }
}
