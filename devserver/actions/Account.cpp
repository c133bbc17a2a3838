/*
 * Leads a client through the web side of its login. Authentication stores a fresh token, timestamp
 * and secret in the world's account, and the login variables and the activity status are then
 * given to whoever sends back the matching token, name and timestamp. So "auth" must come before
 * "login" and "act_status". The policies, the test orders and the reports that are merely accepted
 * need no such proof. The table at the end registers every action while the globals are
 * initialised, and it copies the policy texts, which must therefore stand above it.
 */
#include <json/json.h>

#include <map>
#include <random>
#include <string>
#include <vector>

#include "base/Log.h"
#include "core/XmlParser.h"
#include "devserver/Goods.h"
#include "devserver/WebService.h"
#include "devserver/World.h"
#include "devserver/actions/Activities.h"
#include "time/WallClock.h"

// What the client asks on its way into the game, and what it reports.
namespace devserver {
namespace {

// The count must not be negative, since the loop counts down to 0. Each byte is the low part of a
// number from the system's random source.
std::string randomBytes(int count) {
    std::random_device source;
    std::string bytes;
    while (count--) bytes += char(source());
    return bytes;
}

std::string hex(const std::string& bytes) {
    std::string text;
    // The byte must be unsigned: a negative char would be widened and printed as "ffffff80"
    // instead of "80".
    for (unsigned char byte : bytes) text += format("%02x", byte);
    return text;
}

// Base64. What has a meaning of its own in an address is percent-encoded, and so is the first letter, since a server
// may do that to any.
std::string loginHash(const std::string& secret) {
    constexpr char alphabet[] = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";
    std::string text;
    // Three bytes make 24 bits, which are written as four letters of 6 bits each, the highest
    // first. Bytes past the end count as 0.
    for (std::size_t i = 0; i < secret.size(); i += 3) {
        unsigned bits = 0;
        for (std::size_t j = i; j < i + 3; ++j) bits = bits << 8 | (j < secret.size() ? (unsigned char)secret[j] : 0);
        for (std::size_t j = 0; j < 4; ++j) {
            // Decides on the padding. For 16 bytes the last group starts at 15, so j = 0 and 1
            // give letters and j = 2 and 3 give "=", which makes 24 letters before the encoding.
            const char letter = i + j <= secret.size() ? alphabet[bits >> (18 - 6 * j) & 63] : '=';
            // A bare plus would be read as a space in a form field, so it goes out as "%2B". A
            // leading "A" becomes "%41".
            text += text.empty() || letter == '+' ? format("%%%02X", letter) : std::string(1, letter);
        }
    }
    return text;
}

// The type of a notice or policy that is no web page.
constexpr int plainText = 1;

Json::Value authenticate(WebRequest& request) {
    const std::string name = request.text("oid");
    if (name.empty() || request.text("session_id").empty()) {
        request.error = 2;
        return {};
    }
    // A name not seen before gets its account and uid here.
    Account& account = request.world.account(name);
    // Replaces the token of an earlier authentication, which is refused from now on.
    account.token = hex(randomBytes(16));
    account.secret = randomBytes(16);
    account.timestamp = std::uint32_t(wallClock::seconds());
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
    // Set first, so that an account without characters sends an empty list and not a missing
    // field.
    result["sid"] = Json::arrayValue;
    for (int realm : request.world.realmsOf(account.uid)) result["sid"].append(realm);
    result["news"]["type"] = plainText;
    result["news"]["title"] = account.newsTitle;
    result["news"]["content"] = account.newsText;
    result["news"]["popup"] = account.newsPopsUp;
    return result;
}

// Whoever asks must show what the last authentication issued.
const Account* knownAccount(WebRequest& request) {
    // This overload looks up by number and creates nothing, so an unknown uid gives null.
    const Account* account = request.world.account(request.number("uid"));
    // An account that never authenticated has an empty token, which an empty field would match
    // without this check.
    const bool known = account && !account->token.empty() && request.text("token") == account->token &&
                       request.text("oid") == account->name &&
                       request.text("timestamp") == std::to_string(account->timestamp);
    if (!known) {
        logLine("web action %s without a valid login", request.text("a").c_str());
        // Callers just return when they get null: the error number makes the service drop their
        // result.
        request.error = 3;
    }
    return known ? account : nullptr;
}

// What the pages that have nothing but words say.
const std::map<int, const char*> pageTexts{
    {102, "修为圆满者，名列仙榜。眼下榜上尚无一人，道友当勤加修炼。"},
    {103, "与道友并肩越久，仙缘越深。不妨先去组队大厅走一走。"},
    {104, "世间奇珍，尽在图鉴。点开上方的图鉴，便可一一细看。"},
    {105, "道在日用之间。每日的修炼、斗剑与副本，都是问道的路。"},
    {106, "福缘自勤中来。每日登录，活动中便有礼包相候。"},
};

// Every page that scripts have, so that all of them can be seen.
Json::Value activities(const World& world) {
    Json::Value list = Json::arrayValue;
    const XmlDocument pages = XMLParser::parserXmlFile(world.package + "config/luaPage.xml");
    for (XmlElement page : pages.root()) {
        Json::Value activity;
        activity["id"] = page.integer("id");
        activity["type"] = 4;  // no tab in the activity centre
        activity["icon"] = page.text("icon");
        // The name shown is an attribute of the page's first child, not of the page.
        activity["name"] = page.firstChild().text("tabName");
        activity["level"] = 1;
        // Pages without a text here are listed too, but without "data".
        if (const auto text = pageTexts.find(page.integer("id")); text != pageTexts.end()) {
            activity["data"]["title"] = activity["name"];
            activity["data"]["content"] = text->second;
        }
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
    // An unknown realm is reported as closed, with no tip.
    result["server_status"] = realm ? realm->status : serverClosed;
    result["server_tips"] = realm ? realm->tips : "";
    result["voice"] = 1;
    result["voice_url"] = request.world.webAddress + format("voice?uid=%d", account->uid);
    result["act_list"] = activities(request.world);
    // Must stay behind the fields above: a handler in Activities.cpp appends to "act_list" and
    // derives an address from "voice_url".
    inWebLogin::run(result, request.world.player(account->uid, request.number("sid")));
    return result;
}

Json::Value activityStatus(WebRequest& request) {
    Json::Value result = Json::arrayValue;
    // The empty list is not sent, since knownAccount has set the error by then.
    if (!knownAccount(request)) return result;
    // Rumours are always new to somebody.
    constexpr int rumours = 101, loginReward = 3;
    Player& player = request.world.player(request.number("uid"), request.number("sid"));
    for (const auto& [id, hasNews] : {std::pair(rumours, true), {loginReward, isLoginRewardDue(player)}}) {
        Json::Value& mark = result.append(Json::objectValue);
        mark["id"] = id;
        mark["status"] = int(hasNews);
    }
    return result;
}

Json::Value createOrder(WebRequest& request) {
    // Counts over all accounts and begins again at "test-1" with each start of the program. The
    // service's lock guards it.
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

WebHandle policy(const char* title, const std::vector<const char*>& lines) {
    // The lines are copied into the handler, but the title is kept as a pointer and must be a
    // literal or live as long. The text is put together anew at each request.
    return [title, lines](WebRequest&) {
        std::string content;
        for (std::size_t i = 0; i < lines.size(); ++i) content += format("%d. %s\n", int(i) + 1, lines[i]);
        Json::Value result;
        result["title"] = title;
        result["content"] = content;
        result["type"] = plainText;
        return result;
    };
}

// Long enough to scroll.
const std::vector<const char*> privacy{
    "我们只收集运行游戏所必需的信息，并妥善保管。",
    "账号信息用于登录，以及在更换设备后找回您的角色。",
    "设备型号与屏幕尺寸用于适配画面。",
    "聊天内容只用于处理玩家的举报，到期自动删除。",
    "未经您的同意，我们不会向第三方提供您的个人信息。",
    "未满十四周岁的玩家，请在监护人陪同下阅读本政策。",
    "您可以随时在“系统”中查看个人信息收集清单。",
    "如对本政策有疑问，请通过“反馈”与我们联系。",
};
const std::vector<const char*> agreement{
    "欢迎来到仙途，请文明游戏，善待每一位道友。",       "账号仅限本人使用，请勿转让、出租或出借。",
    "请勿轻信代充与私下交易的信息，谨防受骗。",         "禁止使用外挂或利用漏洞牟利，违者将被封停账号。",
    "角色、道具与仙石仅供在游戏内使用，不可兑换现金。", "例行维护期间服务器暂停开放，时间以公告为准。",
    "适度游戏益脑，请合理安排时间，享受健康生活。",     "如有疑问或建议，请通过“反馈”与我们联系。",
};
const std::vector<const char*> collected{
    "账号标识：用于登录。",     "设备标识：用于保护账号安全。", "设备型号：用于适配画面。",
    "屏幕尺寸：用于适配画面。", "客户端版本：用于检查更新。",   "渠道编号：用于核对充值订单。",
};

// For actions where the check of the fields and the answer without an error are all that counts.
Json::Value listen(WebRequest&) {
    return Json::objectValue;
}

// An initializer list doesn't own its elements. At namespace scope they last as long as the
// program, and onAction copies them into strings anyway.
constexpr auto policyFields = {"platform_id", "channel_id", "oid",    "session_id", "version", "device",
                               "deviceToken", "via",        "screen", "model",      "uuid",    "package"};
constexpr auto accountFields = {"platform_id", "channel_id", "uid",    "sid",         "oid",    "token",  "timestamp",
                                "session_id",  "version",    "device", "deviceToken", "via",    "screen", "model",
                                "paytoken",    "pf",         "pfkey",  "uuid",        "package"};

// Building each element puts its action into the web service's table, and nothing reads the array
// afterwards. A field listed here must be sent, or the action is refused with 400 before its
// function runs.
const onAction all[] = {
    {"version",  // answered by the service itself, in XML
     {"platform_id", "channel_id", "version", "device", "via", "screen", "model", "height", "lang", "package"},
     listen},
    {"auth", policyFields, authenticate},
    {"login", accountFields, loginVariables},
    {"act_status", accountFields, activityStatus},
    {"createOrder", {"oid", "sid", "uid", "product", "money", "platform_id", "channel_id"}, createOrder},
    {"privacyPolicy", policyFields, policy("隐私政策", privacy)},
    {"userPolicy", policyFields, policy("用户协议", agreement)},
    {"personalInfoPolicy", policyFields, policy("个人信息收集清单", collected)},
    {"feedback",
     {"c", "platform_id", "uid", "sid", "oid", "session_id", "version", "device", "via", "screen", "model", "content"},
     listen},
    {"udp", {"platform_id", "uid", "sid", "p1", "p2"}, listen},  // a usage report
    {"dataReporting",
     {"event", "uid", "sid", "oid", "token", "timestamp", "session_id", "platform_id", "channel_id", "version", "via",
      "screen", "model", "uuid", "package"},
     listen},
};

}  // namespace
}  // namespace devserver
