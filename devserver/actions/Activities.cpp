/*
 * Fills the activity centre that a client gets with its login variables, and hands out the daily
 * login reward. The reward's state belongs to the player and is shared by the centre, which shows
 * it, the action "act", which marks the day as taken and mails the items, and the check behind the
 * activity status. The news page and the ranking of top-ups stand apart from it, the ranking being
 * sent when a player logs in to the game. All of them register themselves as the program starts.
 */
#include "devserver/actions/Activities.h"

#include <json/json.h>

#include <set>

#include "core/Json.h"
#include "devserver/Clock.h"
#include "devserver/Goods.h"
#include "devserver/WebService.h"
#include "devserver/World.h"
#include "devserver/messages/Mail.h"
#include "devserver/messages/People.h"
#include "devserver/replies/Fields.h"
#include "devserver/replies/Mail.h"
#include "devserver/replies/Reply.h"
#include "time/WallClock.h"

// The activity centre: its posters, an activity of each kind, and the login reward.
namespace devserver {
namespace {

using namespace replies::literals;  // 2_1 is a 2 of one byte

// The parser's verdict is not looked at, so the literals passed in must be valid JSON.
Json::Value parsed(const char* text) {
    Json::Value value;
    json::parse(text, value);
    return value;
}

struct LoginReward {
    // Who has yet to begin the tutorial is here for the first time. The others missed some days, the third among them.
    explicit LoginReward(const Player& player) {
        if (player.exists() && player.user.guide1) day = 5, daysInRow = 2, taken = {1};
    }
    // Meant for a new day. After one day the row grows, and after three the day grows by 3 and the
    // row is 1 again. With no day passed the row would also fall back to 1.
    void startDay() {
        const int passed = int(gameDay() - lastLogin);
        day += passed;
        daysInRow = passed == 1 ? daysInRow + 1 : 1;
        lastLogin = gameDay();
    }

    int day = 1, daysInRow = 1;
    std::int64_t lastLogin = gameDay();
    std::set<int> taken;

    Json::Value data() const {
        Json::Value data = parsed(R"({"cfg": {
            "base_reward": {"499": 20}, "continue_reward": {"2": {"499": 10}},
            "extra_reward": {"1": {"502": 2, "14": 1}, "3": {"503": 1}, "5": {"502": 5, "506": 1, "31": 2},
                             "7": {"503": 3, "508": 2}, "10": {"506": 5}, "14": {"2600": 1, "503": 10}}}})");
        data["day"] = day;
        data["c"] = daysInRow;
        // Counts back from the present moment: on day 5 it is four whole days ago, at the same
        // time of day.
        data["start"] = int(wallClock::seconds() - (day - 1) * wholeDay);
        // Today is set to 0 first, and the loop turns it into 1 if it has been taken. With day 5
        // and {1} taken the result has "5": 0 and "1": 1, and missed days have no entry.
        data[std::to_string(day)] = 0;
        for (int earlier : taken) data[std::to_string(earlier)] = 1;
        return data;
    }
};

// The coupons repeat the numbers in data(), 20 as the base and 10 more for a row, so the two must
// be changed together.
void send(Player& player, const LoginReward& reward) {
    MailContent& letter = post(player, MailType::System, "", "登录奖励", "今日的登录奖励，请查收。");
    letter.hasAttachment = 1;
    // The base reward and that for days in a row: item 499 is the coupon.
    letter.coupon = reward.daysInRow > 1 ? 30 : 20;
    // A day without extras, such as day 2, gives null here, which has no members, so the letter
    // carries the coupons alone.
    const Json::Value items = reward.data()["cfg"]["extra_reward"][std::to_string(reward.day)];
    for (const std::string& item : items.getMemberNames())
        letter.items.push_back({std::uint16_t(std::stoi(item)), std::uint16_t(items[item].asInt())});
}

// Activities of type 0 have a page of the client's own, those of type 2 are a web page, and those of type 3 a script.
const inWebLogin centre([](Json::Value& result, Player& player) {
    Json::Value loginReward = parsed(R"({"id": 3, "type": 0, "name": "登录奖励"})");
    loginReward["data"] = player.of<LoginReward>().data();
    result["act_list"].append(loginReward);
    for (const Json::Value& activity : parsed(R"([
        {"id": 5, "type": 0, "name": "充值排行", "data": {
            "rank_cfg": {"1": {"2600": 1, "503": 20, "506": 10}, "2": {"503": 15, "506": 8}, "3": {"503": 10, "506": 5},
                         "4": {"503": 5}, "5": {"503": 3}},
            "recharge_cfg": {"100": {"502": 2}, "500": {"502": 5, "14": 2}, "1000": {"503": 2, "14": 5},
                             "2000": {"503": 4, "506": 2}, "5000": {"503": 8, "506": 4, "508": 2}, "9000": {"2600": 1}}}},
        {"id": 2, "type": 0, "name": "贵宾特权"},
        {"id": 32, "type": 3, "name": "桃花盛会", "data": {"fileName": "ActivityPage.lua", "moduleName": "ActivityPage",
            "title": "桃花渡口，以花会友", "content": "盛会期间，渡口桃花昼夜不谢，道友可携酒同游。"}},
        {"id": 33, "type": 3, "name": "登仙大会", "level": 99, "data": {"fileName": "ActivityPage.lua",
            "moduleName": "ActivityPage", "title": "九十九级，方可登仙", "content": "大会只邀请修为圆满的道友。"}}])"))
        result["act_list"].append(activity);

    // On this very service, beside the voice clips.
    Json::Value news = parsed(R"({"id": 31, "type": 2, "name": "仙界快报"})");
    // Cuts the voice address at its last slash and puts "/news" there. The login variables must
    // hold that address already.
    const std::string voice = result["voice_url"].asString();
    news["data"]["url"] = voice.substr(0, voice.rfind('/')) + "/news";
    result["act_list"].append(news);

    // The "subid" of a poster of type "act" matches the id of an activity above: 3 is the login
    // reward and 33 the one from level 99.
    result["act_home"] = parsed(R"([
        {"file": "activity/poster/banner.jpg", "w": 450, "h": 110, "x": 50, "y": 75},
        {"file": "activity/poster/greeting.png", "layer": 1, "w": 260, "h": 40, "x": 50, "y": 75},
        {"file": "activity/poster/login.png", "w": 140, "h": 120, "x": 18, "y": 28, "type": "act", "subid": 3},
        {"file": "activity/poster/shop.png", "w": 140, "h": 120, "x": 50, "y": 28, "type": "shop", "subid": 1},
        {"file": "activity/poster/summit.png", "w": 140, "h": 120, "x": 82, "y": 28, "type": "act", "subid": 33}])");
});

// The path must agree with the address that activity 31 is given above.
const onPath news("news", [](const HttpServer::Request&, World&) -> HttpServer::Answer {
    return {"<h1>仙界快报</h1><p>碧落城外雪魈出没，过往道友请结伴而行。</p>"};
});

const onAction act("act", {"platform_id", "uid", "sid", "api"}, [](WebRequest& request) -> Json::Value {
    // The account is looked up first, so that an unknown uid doesn't leave an empty character
    // behind.
    if (request.world.account(request.number("uid")) && request.text("api") == "getFourteenReward") {
        Player& player = request.world.player(request.number("uid"), request.number("sid"));
        // A reference, because the day taken must be remembered in the player's own state.
        LoginReward& reward = player.of<LoginReward>();
        // Who asks again has not had the answer.
        if (reward.taken.insert(reward.day).second) {
            send(player, reward);
            request.world.send(replies::unreadMails(1));
        }
        // Read after the day was marked, so today already counts as taken in the answer.
        return reward.data();
    }
    // Reached by an unknown account and by another "api". The empty result is not sent.
    request.error = 1;
    return {};
});

const atLogin topUpRanking([](Request& request) {
    constexpr auto rankings = 2_1, topUps = 1_1, everybody = 0_1, self = 2_1, campAndSex = 0_1, noPlace = 0_1;
    // The 5 at the end is the number of places that follow and must agree with the loop.
    Buffer best = replies::fields(rankings, topUps, everybody, 5_1);
    // The amounts fall with the place: 30000, 15000, 10000, 7500 and 6000. The cast fixes their
    // width in the message.
    for (int place = 1; place <= 5; ++place)
        best.pushRaw(replies::fields(neighbour(place).userName, std::uint32_t(30000 / place), campAndSex).data());
    request.answer(replies::plain(139, best));
    // A second answer under the same number carries the player's own amount, with 0 as his place.
    request.answer(replies::plain(139, replies::fields(rankings, topUps, self, request.player.user.vipValue, noPlace)));
});

}  // namespace

bool isLoginRewardDue(Player& player) {
    const LoginReward& reward = player.of<LoginReward>();
    // Looks at today alone. Days missed earlier don't count, and the reward is due again once the
    // day moves on.
    return !reward.taken.contains(reward.day);
}

}  // namespace devserver
