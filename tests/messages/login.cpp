/*
 * Plays a whole login against an in-process server and checks what the client's model holds
 * afterwards. Server keeps fixed data and turns each request into a list of replies. The test
 * frames those replies into one byte queue, feeds the queue to the connection in uneven pieces and
 * steps the loading manager until the home scene is current. The login reply is queued before
 * login() is called, so it heads the stream and comes before every answer.
 */
#include "devserver/replies/Login.h"
#include "core/Account.h"
#include "core/CommonUI.h"
#include "core/SceneBase.h"
#include "devserver/replies/Bag.h"
#include "devserver/replies/Clan.h"
#include "devserver/replies/Fighters.h"
#include "devserver/replies/Mail.h"
#include "devserver/replies/Shops.h"
#include "devserver/replies/Tasks.h"
#include "logic/records/Clan.h"
#include "logic/records/Fighter.h"
#include "logic/records/Form.h"
#include "logic/records/Item.h"
#include "logic/records/Mail.h"
#include "logic/records/Pack.h"
#include "logic/records/Player.h"
#include "logic/records/Practice.h"
#include "logic/records/Scene.h"
#include "logic/records/Shop.h"
#include "logic/records/Task.h"
#include "platform/LoadingManager.h"
#include "tests/core/Connection.h"
#include "tests/messages/Bench.h"

namespace {

struct Home : SceneBase {
    Home() : SceneBase(SceneType_Home) {}
    void init() override {}
};

// What the server knows of one player, and how it answers while the client loads.
struct Server {
    // Some of these values come back in another form: the byte 0x0C after "abc" is shown as
    // ".S12", and 120000 experience becomes clan level 3, although no level is set here.
    Server() {
        user.gold = 12;
        user.tael = 3400;
        user.clanName = "abc\x0C";
        user.capacity = 60;
        user.guide1 = 1;
        clan.name = user.clanName;
        clan.exp = 120000;
        own.id = 1;
        own.level = 45;
        own.equipments[1] = {2600, 30001, 1, 7, {5001}};
        own.equipments[12] = {3500, 30002};
        hired.id = 11;
        hired.level = 30;
        hired.equipments[10] = {1600, 30003};
    }

    // The replies go out in the order of the list. A request id without a case gets an empty list,
    // so the client hears nothing for it.
    std::vector<Reply> answer(const GameLink::Request& request) const {
        using namespace replies;
        // An empty body counts as 0. The cast keeps bytes from 128 upwards from turning negative
        // where char is signed.
        const auto first = [&] { return request.body.empty() ? 0 : std::uint8_t(request.body[0]); };
        switch (request.id) {
            case 228:
                return {replies::user(user), fighters({own, hired}), city({1, 0, 0, {{4110, {9, 4, 1}}}}), building(9),
                        formationInUse({101, {{6, 1}, {7, 11}}})};
            case 208:
                return {gear(first() == 1 ? own : hired)};
            case 97:
                return {replies::clan(clan)};
            case 96:
                // The client finds its clan id, 77, by looking for its own clan in this list, so
                // name and country must agree with the other replies.
                return {clans(1, 0, {{77, clan.name, "Bob\x05\x02", user.country}})};
            case 192:
                return {pack({{502, 3, 27}}, {{2200, 30009}})};
            case 83:
                // Two ids are sent, but the client is expected to keep 123 alone.
                return {usableTasks({123, 7003})};
            case 82:
                return {tasks({{7, 1, 123}})};
            case 238:
                return {formations({0, {}, {101, 201}})};
            case 236:
                return {books({60, {{1200, 10}}})};
            // The first body byte picks the shop. Types 8, 9, 10 and 100 are exchanges, which
            // makes the four entries checked at the end.
            case 220:
                if (first() == 1) return {discounts({{502, 50}})};
                if (first() >= 8 && (first() <= 10 || first() == 100)) return {exchanges(first(), {{502, 503, 2}})};
                return {goods(first(), {{502, 50}})};
            case 17:
                return {serverTime(1700000000)};
            case 64:
                return {mailIds({5, 6}, 2)};
            case 65:
                return {mailHeads({{5, "Lin", 0, 0, "hello"}, {6, "Bob\x05\x02"}})};
            case 55:
                return {retreats({{11, 1, 3600}})};
        }
        return {};
    }

    User user;
    ClanSelfInfo clan;
    Fighter own, hired;
};

}  // namespace

TEST(messages_login, ClientComesFromTheLoginToTheHomeSceneAndKnowsItsPlayer) {
    Bench client(SceneType_Loading);
    static const SceneEntry<Home> home(SceneType_Home);
    client.model.getLoginVars().sid = 1;
    Connection connection;
    connection.open();
    const Server server;
    std::string waiting;
    const auto send = [&](const Reply& reply) {
        // A frame is the body length in two bytes, low byte first, then a zero, the id and the
        // body. The length leaves out these four leading bytes.
        const auto length = reply.body.size();
        waiting += std::string{char(length), char(length >> 8), 0, char(reply.id)} + reply.body;
    };
    send(replies::loggedIn("Bob\x05\x02"));
    LoadingManager::sharedLoadingManager()->login();

    std::size_t piece = 0;
    EXPECT_TRUE(connection.until([&] {
        for (const GameLink::Request& request : connection.server.poll())
            for (const Reply& reply : server.answer(request)) send(reply);
        // Frames arrive as the net likes: in pieces, and several at once.
        piece = (piece * 7 + 3) % 211;
        // Both substr and erase stop at the end of the queue, so a piece longer than what is
        // waiting, or an empty queue, needs no check. The sizes run 0, 3, 24, 171, 145 and stay
        // below 211.
        connection.server.sendBytes(waiting.substr(0, piece));
        waiting.erase(0, piece);
        LoadingManager::sharedLoadingManager()->update(0.1f);
        const SceneBase* scene = CommonUI::sharedCommonUI()->getCurrentScene();
        // The scene alone is not enough to stop on, because the mail heads are read below as well.
        return scene && scene->getSceneType() == SceneType_Home && client.model.getMailLists().size() == 2;
    }));

    DataManager& model = client.model;
    EXPECT_EQ(model.getUser().name, "Bob.S36");
    EXPECT_EQ(model.getUser().gold, 12u);
    EXPECT_EQ(model.getUser().tael, 3400u);
    // The 45 was set on the fighter with id 1, not on the User.
    EXPECT_EQ(model.getUserLevel(), 45);
    ASSERT_TRUE(model.findWorn(1, 1) && model.findWorn(1, 12) && model.findWorn(11, 10));
    EXPECT_EQ(model.findWorn(1, 1)->enhanceLevel, 7);
    EXPECT_EQ(model.findFighter(11)->retreatLeftTime, 3600);
    EXPECT_EQ(model.getClanSelfInfo().name, "abc.S12");
    EXPECT_EQ(model.getClanSelfInfo().level, 3);
    EXPECT_EQ(model.getClanID(), 77u);
    EXPECT_EQ(model.getItems()[502].unbindingNum, 27);
    EXPECT_EQ(model.getTasks().size(), 1u);
    EXPECT_EQ(model.getUsableTasks(), std::list<std::uint32_t>{123});
    EXPECT_EQ(model.getForm().data[7], 11);
    EXPECT_EQ(model.getShopDataNormal().size(), 12u);
    EXPECT_EQ(model.getShopDataExchange().size(), 4u);
    EXPECT_EQ(model.getMailLists()[6].sender, "Bob.S36");
    EXPECT_EQ(model.getCity().locID, 9);
}
