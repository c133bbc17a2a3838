/*
 * Checks the client's side of the Android device and the payment channel, with the Java methods
 * replaced by answers that the tests give. A test registers an answer under a class and a method
 * name, calls the client's function and looks at the result or at the arguments that arrived.
 * Purchases also pass through the web service, whose replies are shaped by the settings of the
 * world. The last test needs none of this and covers plain text helpers.
 */
#include "java/JavaBridge.h"
#include "platform/Pellor.h"
#include "tests/startup/Road.h"

namespace {

struct startup_device : testing::Test, Road {
    startup_device() {
        javaBridge::answer(Client::getAndroidPlatformLogic(), "pay", [this](const javaBridge::Arguments& arguments) {
            // std::get throws for any other type, so every argument of the payment has to be a
            // text.
            for (const auto& argument : arguments) paid.push_back(std::get<std::string>(argument));
            return javaBridge::Value();
        });
    }
    ~startup_device() override {
        // The first answer holds a pointer to this fixture and would outlive it, so one without a
        // capture takes its place.
        javaBridge::answer(Client::getAndroidPlatformLogic(), "pay",
                           [](const javaBridge::Arguments&) { return javaBridge::Value(); });
    }

    // Event 85's "ret".
    int buy() {
        Pair values;
        values.set("id", "gold60");
        values.set("price", "6");
        SDK* channel = Client::getSDK();
        channel->purchase(channel->createOrder(values));
        // next() counts only events from this call on, so the answer to the order must not arrive
        // before purchase() has returned.
        return next(EventType_PLCO).getInt("ret");
    }
    std::vector<std::string> paid;
};

}  // namespace

TEST_F(startup_device, ChannelTakesPaymentForAnOrderOfTheWebServiceOnly) {
    // The apostrophe makes the service write a text: '3 is still error 3. An answer without a
    // readable number counts as -1 and not as success, and the channel is not asked to pay in any
    // of these cases.
    account().loginVars.uid = account().loginVars.sid = 1;
    // Some services write their numbers as texts.
    for (auto [answered, told] : {std::pair("3", 3), {"'3", 3}, {"none", -1}, {"'", -1}}) {
        world.set(std::string("createOrder.errno=") + answered);
        EXPECT_EQ(buy(), told) << answered;
    }
    EXPECT_TRUE(paid.empty());
    // Assigning replaces all settings, so the error number of the loop is gone. The order still
    // fails, now because it has no parameters.
    world.settings = {{"createOrder.result.orderParams", "none"}};
    EXPECT_EQ(buy(), -1);
    EXPECT_TRUE(paid.empty());
    world.settings = {{"createOrder.errno", "'0"}, {"createOrder.result.orderParams.order", "A1"}};
    EXPECT_EQ(buy(), 0);
    EXPECT_EQ(paid, (std::vector<std::string>{"A1", "1", "6", "gold60", "测试商品", "http://127.0.0.1/"}));
}

TEST_F(startup_device, VersionIsOneNumberOfThreeParts) {
    const std::string device = Client::getAndroidUserInterface();
    // The first part is the lowest byte: 1.2.3 becomes 0x030201. Each part keeps eight bits, so
    // 300 (0x12C) is cut to 0x2C. Anything but three parts gives 0. The numbers do not sort by
    // age: 2.0.0 would be 2, below 1.2.3.
    for (auto [version, number] : std::vector<std::pair<std::string, int>>{{"1.2.3", 0x030201},
                                                                           {"1.2.3-beta", 0x030201},
                                                                           {"1.2.300", 0x2C0201},
                                                                           {"1.2", 0},
                                                                           {"1.2.3.4", 0},
                                                                           {"1.0.0", 1}}) {
        javaBridge::answer(device, "GetVersion", [version](const javaBridge::Arguments&) { return version; });
        EXPECT_EQ(Client::getVersionEx(), number) << version;
    }
}

TEST_F(startup_device, EachQuestionGoesToItsOwnMethodOfTheDevice) {
    const std::string device = Client::getAndroidUserInterface();
    // The two flags differ, as do the two coordinates, so a mix-up of the methods would be
    // noticed.
    for (auto [method, answer] : std::map<std::string, javaBridge::Value>{{"GetLatitude", 39.9},
                                                                          {"GetLongitude", 116.4},
                                                                          {"GetIsOpenLocationGPS", false},
                                                                          {"GetIsOpenLocationNet", true}})
        javaBridge::answer(device, method, [answer](const javaBridge::Arguments&) { return answer; });
    EXPECT_EQ(std::pair(Client::getLatitude(), Client::getLongitude()), std::pair(39.9, 116.4));
    EXPECT_EQ(std::pair(Client::getIsOpenLocationGPS(), Client::getIsOpenLocationNet()), std::pair(false, true));
}

TEST_F(startup_device, ThePortalIsForItsOwnVips) {
    // Static, because the answer stays registered after the test has ended.
    static int opened = 0;
    javaBridge::answer(Client::getAndroidUserInterface(), "JumpURL", [](const javaBridge::Arguments&) {
        ++opened;
        return javaBridge::Value();
    });
    // The expected number is a running total, and only type 1 adds to it.
    for (auto [type, shown] : {std::pair(0, 0), {2, 0}, {1, 1}}) {
        account().loginVars.vip.type = type;
        PlatformLogic::sharedPlatformLogic()->gotoVipPage();
        EXPECT_EQ(opened, shown) << type;
    }
}

TEST_F(startup_device, TimesAndReplacements) {
    // Days appear from 86400 seconds on: 90061 is one day, one hour, one minute and one second.
    // Negative parts are left out. For -100 the hours are 0 and remain as "00:", while for -4000
    // the hours are -1 already and nothing is left.
    for (auto [seconds, text] : std::vector<std::pair<int, std::string>>{{0, "00:00:00"},
                                                                         {86399, "23:59:59"},
                                                                         {90061, "01天:01:01:01"},
                                                                         {8640000, "100天:00:00:00"},
                                                                         {-100, "00:"},
                                                                         {-4000, ""}})
        EXPECT_EQ(convertTime(seconds), text);
    std::string text = "a.b.";
    // The inserted dots are not searched again, or this would never end.
    EXPECT_EQ(replace_all(text, ".", ".."), "a..b..");
    // Four pieces give three numbers, so a place in the result is not the place in the text.
    EXPECT_EQ(split("1..b.2", "."), (std::vector<int>{1, 0, 2}));
}
