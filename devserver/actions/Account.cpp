#include <json/json.h>

#include <ctime>
#include <random>

#include "base/Log.h"
#include "core/XmlParser.h"
#include "devserver/WebService.h"
#include "devserver/World.h"

// What the client asks on its way into the game, and what it reports.
namespace devserver {
namespace {

std::string randomBytes(int count) {
    std::random_device source;
    std::string bytes;
    while (count--) bytes += char(source());
    return bytes;
}

std::string hex(const std::string& bytes) {
    std::string text;
    for (unsigned char byte : bytes) text += format("%02x", byte);
    return text;
}

// Base64, with the first letter percent-encoded and so is what has a meaning of its own in an address.
std::string loginHash(const std::string& secret) {
    constexpr char alphabet[] = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";
    std::string text;
    for (std::size_t i = 0; i < secret.size(); i += 3) {
        unsigned bits = 0;
        for (std::size_t j = i; j < i + 3; ++j) bits = bits << 8 | (j < secret.size() ? (unsigned char)secret[j] : 0);
        for (std::size_t j = 0; j < 4; ++j) {
            const char letter = i + j <= secret.size() ? alphabet[bits >> (18 - 6 * j) & 63] : '=';
            text += text.empty() || letter == '+' ? format("%%%02X", letter) : std::string(1, letter);
        }
    }
    return text;
}

Json::Value authenticate(WebRequest& request) {
    const std::string name = request.text("oid");
    if (name.empty() || request.text("session_id").empty()) {
        request.error = 2;
        return {};
    }
    Account& account = request.world.account(name);
    account.token = hex(randomBytes(16));
    account.secret = randomBytes(16);
    account.timestamp = std::uint32_t(std::time(nullptr));
    account.via = request.text("via");
    account.version = request.text("version");

    Json::Value result;
    result["uid"] = account.uid;
    result["oid"] = account.name;
    result["token"] = account.token;
    result["timestamp"] = account.timestamp;
    result["hash"] = loginHash(account.secret);
    result["is_new"] = int(account.isNew);
    result["nickname"] = account.nickname;
    result["sid"] = Json::arrayValue;
    for (int realm : request.world.realmsOf(account.uid)) result["sid"].append(realm);
    if (!account.newsTitle.empty()) {
        result["news"]["type"] = 1;
        result["news"]["title"] = account.newsTitle;
        result["news"]["content"] = account.newsText;
        result["news"]["popup"] = true;
    }
    return result;
}

// Whoever asks must show what the last authentication issued.
const Account* knownAccount(WebRequest& request) {
    const Account* account = request.world.account(request.number("uid"));
    const bool known = account && !account->token.empty() && request.text("token") == account->token &&
                       request.text("oid") == account->name &&
                       request.text("timestamp") == std::to_string(account->timestamp);
    if (!known) {
        logLine("web action %s without a valid login", request.text("a").c_str());
        request.error = 3;
    }
    return known ? account : nullptr;
}

// Every page that scripts have, so that all of them can be seen.
Json::Value activities(const World& world) {
    Json::Value list = Json::arrayValue;
    const XmlDocument pages = XMLParser::parserXmlFile(world.package + "config/luaPage.xml");
    for (XmlElement page : pages.root()) {
        Json::Value activity;
        activity["id"] = page.integer("id");
        activity["type"] = 4;
        activity["icon"] = page.text("icon");
        activity["name"] = page.firstChild().text("tabName");
        activity["level"] = 1;
        list.append(activity);
    }
    return list;
}

Json::Value loginVariables(WebRequest& request) {
    const Account* account = knownAccount(request);
    if (!account) return {};
    const Realm* realm = World::realm(request.number("sid"));
    Json::Value result;
    result["uid"] = account->uid;
    result["client_ip"] = "127.0.0.1";
    result["server_status"] = realm ? realm->status : 3;
    result["server_tips"] = realm ? realm->tips : "";
    result["act_list"] = activities(request.world);
    return result;
}

Json::Value activityStatus(WebRequest& request) {
    Json::Value result = Json::arrayValue;
    if (knownAccount(request)) {
        result[0]["id"] = 101;
        result[0]["status"] = 1;
    }
    return result;
}

Json::Value createOrder(WebRequest& request) {
    static int number = 0;
    Json::Value result;
    Json::Value& order = result["orderParams"];
    order["order"] = format("test-%d", ++number);
    order["attach"] = request.text("uid");
    order["amount"] = request.text("money");
    order["productName"] = request.text("product");
    order["productDesc"] = "测试商品";
    order["callbackUrl"] = "http://127.0.0.1/";
    return result;
}

WebHandle policy(const char* title, const char* text) {
    return [title, text](WebRequest&) {
        Json::Value result;
        result["title"] = title;
        for (int i = 1; i <= 12; ++i) result["content"] = result["content"].asString() + format("%d. %s\n", i, text);
        result["type"] = 1;
        return result;
    };
}

Json::Value listen(WebRequest&) {
    return Json::objectValue;
}

constexpr auto policyFields = {"platform_id", "channel_id", "oid",    "session_id", "version", "device",
                               "deviceToken", "via",        "screen", "model",      "uuid",    "package"};
constexpr auto accountFields = {"platform_id", "channel_id", "uid",    "sid",         "oid",    "token",  "timestamp",
                                "session_id",  "version",    "device", "deviceToken", "via",    "screen", "model",
                                "paytoken",    "pf",         "pfkey",  "uuid",        "package"};

const onAction all[] = {
    {"version",
     {"platform_id", "channel_id", "version", "device", "via", "screen", "model", "height", "lang", "package"},
     listen},
    {"auth", policyFields, authenticate},
    {"login", accountFields, loginVariables},
    {"act_status", accountFields, activityStatus},
    {"createOrder", {"oid", "sid", "uid", "product", "money", "platform_id", "channel_id"}, createOrder},
    {"privacyPolicy", policyFields, policy("隐私政策", "只收集运行游戏必需的信息，并妥善保管。")},
    {"userPolicy", policyFields, policy("用户协议", "请文明游戏，勿轻信代充与交易信息。")},
    {"personalInfoPolicy", policyFields, policy("个人信息收集清单", "设备型号：用于适配画面。")},
    {"feedback",
     {"c", "platform_id", "uid", "sid", "oid", "session_id", "version", "device", "via", "screen", "model", "content"},
     listen},
    {"udp", {"platform_id", "uid", "sid", "p1", "p2"}, listen},
    {"dataReporting",
     {"event", "uid", "sid", "oid", "token", "timestamp", "session_id", "platform_id", "channel_id", "version", "via",
      "screen", "model", "uuid", "package"},
     listen},
};

}  // namespace
}  // namespace devserver
