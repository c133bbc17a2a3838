/*
 * Sends requests through the game logic and compares what reaches a test server with the exact
 * bytes expected. A test opens the connection, sets up records in the shared data model, calls the
 * logic, and then lets expect() take received requests off the front of a queue. Expectations
 * therefore have to stand in the order in which the requests were sent. The model outlives a test,
 * so the fixture initialises it again for the next one.
 */
#include "core/Buffer.h"
#include "logic/Bag.h"
#include "logic/ChatLink.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Item.h"
#include "logic/records/Pack.h"
#include "logic/records/Player.h"
#include "logic/records/Shop.h"
#include "tests/core/Connection.h"
#include "tests/model/GameFiles.h"

namespace {

struct model_requests : testing::Test {
    model_requests() { model.init(); }
    // The check does not abort on failure, so the empty queue has to be caught before its first
    // entry is read.
    void expect(std::uint8_t id, const Buffer& body) {
        EXPECT_TRUE(connection.until([&] {
            for (auto& request : connection.server.poll()) connection.requests.push_back(request);
            return !connection.requests.empty();
        }));
        if (connection.requests.empty()) return;
        EXPECT_EQ(connection.requests[0].id, id);
        EXPECT_EQ(connection.requests[0].body, body.data());
        connection.requests.erase(connection.requests.begin());
    }
    // The argument's type decides how wide a value is written, hence the casts at the calls.
    template <class... Values>
    static Buffer bytes(Values... values) {
        Buffer body;
        (body.push(values), ...);
        return body;
    }
    using u8 = std::uint8_t;
    using u16 = std::uint16_t;
    using u32 = std::uint32_t;
    using u64 = std::uint64_t;
    DataManager& model = *DataManager::sharedDataManager();
    Connection connection;
};

}  // namespace

TEST_F(model_requests, BagUsesFreePiecesFirst) {
    connection.open();
    // Three bound pieces and one free: the flag after the id is 0 while a free piece is left and 1
    // afterwards.
    model.getItems()[56] = {56, 3, 1};
    Bag::useOne(56);
    expect(195, bytes(u32(56), u8(0), u16(1), u32(0), u8(0)));
    model.getItems()[56].unbindingNum = 0;
    Bag::useOne(56);
    expect(195, bytes(u32(56), u8(1), u16(1), u32(0), u8(0)));

    Bag::buyItem(56, 2, 5);
    expect(221, bytes(u8(5), u16(56), u16(2)));

    std::string cells;
    // The 150 free pieces fill a cell of 99 and one of 51, then the 20 bound ones follow in their
    // own.
    for (const Bag::Cell& cell : Bag::cells({7, 20, 150}))
        cells += std::to_string(cell.count) + (cell.bound ? "b " : " ");
    EXPECT_EQ(cells, "99 51 20b ");
}

TEST_F(model_requests, EachAttackByAScriptIsSent) {
    connection.open();
    for (int i = 0; i < 2; ++i) GameLogic::sharedGameLogic()->attackNpc(5010, true);
    for (int i = 0; i < 2; ++i) expect(155, bytes(u32(5010)));
}

// Whoever reads a link takes it apart at its marks.
TEST_F(model_requests, NamesCannotForgeALink) {
    GameFiles folder;
    folder.writeToPackage("config/item_new.xml", "<items><i id='2200' name='青锋剑'/></items>");
    connection.open();
    // Taking out the inner |gm| once joins the rest to A|gm|nn, a new mark, so the removal has to
    // be repeated until Ann is left.
    model.getUser().name = "A|g|gm|m|nn";
    model.getUser().country = 1;
    model.getEquipments()[30517] = {.eqId = 2200, .itemId = 30517};
    // Item 0 sends nothing: the first request to arrive is already about 30517.
    ChatLink::showItem(0);
    ChatLink::showItem(30517);
    expect(32, bytes(u8(0), "#bFF11EE#|gm|30517|gm|Ann|gm|青锋剑|gm|1|gm|0|gm|1|gm|0"));
    expect(35, bytes(u8(1), u64(0), u32(30517)));
}
