/*
 * Plays a login against a local server and follows the loading from its first request to the home
 * scene. The fixture fills the model, opens the connection and starts the login; a test then fires
 * the events that answers would cause, runs frames, and compares the requests that arrive, the
 * percentage and the count of entered scenes. Model, event manager and loading manager are shared
 * objects, so each test begins and ends by resetting what it uses.
 */
#include "Connection.h"
#include "base/RefPtr.h"
#include "core/CommonUI.h"
#include "core/SceneBase.h"
#include "logic/DataManager.h"
#include "logic/records/Fighter.h"
#include "platform/LoadingManager.h"
#include "scene/Stage.h"

using namespace std::string_literals;

namespace {

struct Home : SceneBase {
    Home() : SceneBase(SceneType_Home) {}
    void init() override { ++entered; }
    static inline int entered = 0;
};
const SceneEntry<Home> home(SceneType_Home);

struct core_loading : testing::Test {
    void SetUp() override {
        model().init();
        // Which piece the first one wears is known, but not yet what it is.
        model().getFighters()[1].equipments[2].itemId = 30001;
        // Indexing alone creates fighter 300. An id above 255 shows the byte order of the
        // requests.
        model().getFighters()[300];
        model().getMails() = {7, 0, 9};
        Home::entered = 0;
        connection.open();
        loading->login();
    }
    void TearDown() override {
        // Stops the shared loading manager first, so that it carries no progress into the next
        // test.
        loading->init();
        Stage::get().showScene(nullptr);
        releasePool::drain();
    }

    static void fire(std::initializer_list<EventType> events) {
        for (EventType event : events) EventManager::sharedEventManager()->fire(event);
    }
    // "id" or "id:first bytes" of what the server got since the last call.
    std::string requested() {
        std::string all;
        // Ends after five rounds in a row without a request. A request sets the counter to 0 and
        // the loop raises it to 1, so four more silent rounds follow it.
        for (int quiet = 0; quiet < 5; ++quiet) {
            connection.network->update(0.01f);
            for (const auto& request : connection.server.poll(10)) {
                quiet = 0;
                all += std::to_string(request.id);
                // Unsigned, so that bytes above 127 print as 128 to 255 and not as negative
                // numbers.
                for (unsigned char byte : request.body) all += ":" + std::to_string(byte);
                all += " ";
            }
        }
        return all;
    }
    void frames(int count) {
        while (count--) loading->update(0.02f);
    }

    Connection connection;
    LoadingManager* loading = LoadingManager::sharedLoadingManager();
};

}  // namespace

TEST_F(core_loading, AsksForEverythingAndEntersTheHomeScene) {
    EXPECT_EQ(requested(), "228 ");
    fire({EventType_UserInfo});
    EXPECT_EQ(requested(), "97 ");
    fire({EventType_FighterInfo});
    // One request for each fighter, low byte first: 300 is 44 + 1 * 256, hence 44:1.
    EXPECT_EQ(requested(), "208:1:0:0:0:0:0:0:0:0 208:44:1:0:0:0:0:0:0:0 ");
    EXPECT_EQ(loading->getPercent(), 3);
    fire({EventType_MailIDList});
    // Only 7 and 9 are asked for, four bytes each; the 0 in the list of mails is left out.
    EXPECT_EQ(requested(), "65:3:7:0:0:0:9:0:0:0 ");
    fire({EventType_ClanSelfArrived});
    EXPECT_EQ(requested(),
              "192 83 82 48 238:0 236:0 211:0 207:1 197:0:0 17:1 55:0 105:3 220:1 220:2 220:3 220:4 220:5 220:6 220:7 "
              "220:8 220:9 220:10 220:11 220:12 220:13 220:14 220:16 220:17 220:100 64:0:100 230:0:0:0:0:0 46 38:1 ");

    frames(5);
    EXPECT_EQ(loading->getPercent(), 5);
    // Five frames left the bar at 5. Once the equipment has its eqId, a single frame takes it to
    // 20.
    model().getFighters()[1].equipments[2].eqId = 2200;
    // The bar steps back once, when the powers of the fighters begin to be counted: nobody sees a single frame.
    for (int percent : {20, 70, 60, 100, 100}) {
        frames(1);
        EXPECT_EQ(loading->getPercent(), percent);
    }
    fire({EventType_MapTransport, EventType_CityInsideMove, EventType_GetUsableTask, EventType_GetTaskList,
          EventType_RankList, EventType_RankSetting, EventType_BookList, EventType_StoreList, EventType_GetSvrTime});
    frames(3);
    EXPECT_EQ(Home::entered, 0);
    fire({EventType_RetreatOP});
    frames(2);
    EXPECT_EQ(Home::entered, 1);
    SceneBase* scene = CommonUI::sharedCommonUI()->getCurrentScene();
    ASSERT_TRUE(scene);
    EXPECT_EQ(scene->getSceneType(), SceneType_Home);
    EXPECT_TRUE(scene->isOnStage());
}

// The restart empties the model, which then has no fighter whose equipment is missing.
TEST_F(core_loading, ALostConnectionEndsItForGood) {
    fire({EventType_FighterInfo});
    frames(1);
    connection.server.close();
    ASSERT_TRUE(connection.until([&] { return !connection.results.empty() && connection.results.back() == 2; }));
    frames(1);
    connection.network->init();
    model().init();
    connection.open();
    // Fires every number from 100 to 319, named or not, so that an event still listened to would
    // show as a request on the new connection.
    for (int event = 100; event < 320; ++event) fire({EventType(event)});
    frames(10);
    EXPECT_EQ(requested(), "");
    EXPECT_EQ(Home::entered, 0);
}
