/*
 * Ties the channel's Java SDK to the web service for login and payment. A login at the channel
 * leaves an id and a token, which auth() sends on to be checked. A payment takes two steps:
 * purchase() asks the web service for an order through CPO(), and PLCOCommand turns the answer
 * into an event, on which onEventFired() hands the order's fields to the channel through PPL().
 * Level-ups are reported to the channel too.
 */
#include "platform/Pellor.h"

#include <json/json.h>

#include "core/Account.h"
#include "core/CommonUI.h"
#include "core/Json.h"
#include "core/Network.h"
#include "java/JavaBridge.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Fighter.h"
#include "logic/records/Player.h"
#include "platform/Client.h"

// What an order consists of, in the order in which the channel wants it.
constexpr const char* orderParameters[] = {"order", "attach", "amount", "productName", "productDesc", "callbackUrl"};

static void tellChannel(const char* method, const char* signature, const javaBridge::Arguments& arguments = {}) {
    javaBridge::callStatic(Client::getAndroidPlatformLogic(), method, signature, arguments);
}

Pellor* Pellor::getSingleton() {
    static auto* pellor = new Pellor;
    return pellor;
}

// Until the first getSingleton() nothing is registered, and neither order answers nor level-ups
// would reach the channel.
Pellor::Pellor() {
    registerEvent(EventType_PLCO);
    registerEvent(EventType_Levelup);
}

void Pellor::login(SDKLoginParameter*) {
    tellChannel("LoginPellor", "()V");
}

void Pellor::onLoginPellorSuccess(const std::string& openId, const std::string& token) {
    // Stored before the event fires, because the step that follows a login reads both in auth().
    openId_ = openId;
    token_ = token;
    EventManager::sharedEventManager()->fire(EventType_SDKLoginSuccess);
}

void Pellor::onLoginPellorFailed(int code, const std::string& text) {
    CommonUI::sharedCommonUI()->showFatalDlg(code, text);
    EventManager::sharedEventManager()->fire(EventType_SDKLoginFailed);
}

// Forgets the login on this side only; no call goes to the channel.
void Pellor::logout() {
    openId_.clear();
    token_.clear();
    sessionName_.clear();
}

void Pellor::auth() {
    Pair fields;
    fields.set("a", "auth");
    fields.set("oid", openId_);
    fields.set("session_id", token_);
    fields.set("session_name", sessionName_);
    addClientFields(
        fields, {"platform_id", "channel_id", "version", "device", "deviceToken", "via", "screen", "model", "package"});
    // The id kept with the game's files, which outlives a change of the device's own.
    fields.set("uuid", GameLogic::sharedGameLogic()->getUUID());
    Network::sharedNetwork()->requestCommand(CommandType_Auth, fields);
}

SDKOrder* Pellor::createOrder(Pair& values) {
    // A list leaves its elements in place as it grows, so pointers handed out earlier stay valid.
    // Nothing here removes an order.
    return &orders_.emplace_back(values.getString("id"), values.getString("price"));
}

void Pellor::purchase(SDKOrder* order) {
    // Null or an order made by another SDK gives null here and is dropped without a message.
    auto* own = dynamic_cast<PellorOrder*>(order);
    if (!own) return;
    const LoginVars& login = account().loginVars;
    CPO(account().authInfo.oid, login.sid, login.uid, own->productId, own->price);
}

void Pellor::CPO(const std::string& openId, int serverId, int userId, const std::string& productId,
                 const std::string& money) {
    // Without a server, a user, a product or a price no request goes out, so no order event
    // follows either.
    if (serverId <= 0 || userId <= 0 || productId.empty() || money.empty()) return;
    Pair fields;
    fields.set("a", "createOrder");
    fields.set("oid", openId);
    fields.set("sid", serverId);
    fields.set("uid", userId);
    fields.set("product", productId);
    fields.set("money", money);
    addClientFields(fields, {"platform_id", "channel_id"});
    Network::sharedNetwork()->requestCommand(CommandType_PLCO, fields);
}

void PLCOCommand::process() {
    Pair payload;
    Json::Value answer;
    // Stays -1 when the request failed or the answer cannot be parsed. The event fires all the
    // same, and only 0 leads on to a payment.
    int ret = -1;
    if (succeeded() && json::parse(received_, answer)) {
        ret = json::errorNumber(answer);
        const Json::Value& parameters = json::member(json::member(answer, "result"), "orderParams");
        if (ret == 0 && parameters.isObject()) {
            for (const char* name : orderParameters) payload.set(name, json::text(parameters, name));
            payload.set("url", json::text(parameters, "url"));  // for scripts only
        } else if (ret == 0) {
            // Success without the order's fields counts as failure, or PPL() would pass on an
            // order with nothing in it.
            ret = -1;
        }
    }
    payload.set("ret", ret);
    EventManager::sharedEventManager()->fire(EventType_PLCO, payload);
}
static const CommandEntry<PLCOCommand> plcoCommand(CommandType_PLCO);

void Pellor::onEventFired(EventType type, IPair* payload) {
    // A level-up leaves before the payload is read, so it may come without one.
    if (type == EventType_Levelup) return reportLevelUp();
    if (type == EventType_PLCO && payload->getInt("ret") == 0) PPL(*payload);
}

void Pellor::PPL(const IPair& order) {
    javaBridge::Arguments arguments;
    // The table that filled the event's payload also sets the sequence of the Java arguments. Its
    // six names match the six strings in the signature, so a further name needs a further string
    // there.
    for (const char* name : orderParameters) arguments.push_back(order.getString(name));
    tellChannel("pay",
                "(Ljava/lang/String;Ljava/lang/String;Ljava/lang/String;Ljava/lang/String;Ljava/lang/String;"
                "Ljava/lang/String;)V",
                arguments);
}

void Pellor::reportLevelUp() {
    tellChannel("reportPlayerData", "(Ljava/lang/String;Ljava/lang/String;Ljava/lang/String;Ljava/lang/String;)V",
                {account().authInfo.oid, std::to_string(account().loginVars.sid), model().getUser().name,
                 std::to_string(model().getUserLevel())});
}
