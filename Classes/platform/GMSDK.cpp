/*
 * Logs a player in by a bare number and passes the outcome on as the general SDK login events.
 * beginLogin() stores the number and sends the request; the command reads the answer into the
 * singleton's result_ and fires an event, which brings control back to onEventFired(). Orders take
 * a shorter way: createOrder() makes them, purchase() sends them, and no outcome is reported. The
 * flag result_.ok ties it together, since both login() and onEventFired() decide by it.
 */
#include "platform/GMSDK.h"

#include <json/json.h>

#include <cstdlib>
#include <list>

#include "base/Log.h"
#include "core/Account.h"
#include "core/CommonUI.h"
#include "core/HttpConnect.h"
#include "core/Json.h"
#include "core/Network.h"
#include "core/XmlParser.h"
#include "files/Files.h"
#include "platform/Client.h"
#include "platform/PlatformSettings.h"
#include "time/WallClock.h"

static void addEndpoint(Pair& get, const char* action) {
    get.set("c", "gm");
    get.set("a", action);
    get.set("key", PlatformSettings::get().testLoginKey);
    get.set("ts", int(wallClock::seconds()));
}

class GMSDKLoginCommand : public CommandConnect, public CommandDecorator {
public:
    void decorate(Pair& get, Pair&, Pair&) override { addEndpoint(get, "uidauth"); }

    void process() override {
        // The result has to be filled before the event goes out, because onEventFired() looks at
        // nothing else to tell success from failure.
        read(GMSDK::getSingleton()->getResult());
        EventManager::sharedEventManager()->fire(EventType_GMSDKLogin);
    }

private:
    // Clears ok first and sets it last, so each early return leaves a failed result behind. A
    // refusal does not touch openid, uid, signature or timestamp; check ok before using them.
    void read(GMResult& result) {
        const auto refuse = [&](int code, const char* text) {
            result.code = code;
            result.text = text;
        };
        result.ok = 0;
        Json::Value answer;
        if (!succeeded() || !json::parse(received_, answer) || !json::has(answer, "errno"))
            return refuse(-1, "未知错误");
        // The service's own error number is kept as the code with an empty text, while -1 stands
        // for an answer that could not be used.
        if (const int code = json::errorNumber(answer)) return refuse(code, "");
        if (!json::has(answer, "result")) return refuse(-1, "No result");
        const Json::Value& issued = json::member(answer, "result");
        result.openid = json::text(issued, "openid");
        result.uid = json::number(issued, "uid");
        result.signature = json::text(issued, "signature");
        result.timestamp = json::number(issued, "timestamp");
        result.ok = 1;
    }
};
static const CommandEntry<GMSDKLoginCommand> loginCommand(CommandType_GMSDKLogin);

// Nobody looks at the answer.
class GMSDKPayCommand : public CommandConnect, public CommandDecorator {
public:
    void decorate(Pair& get, Pair&, Pair&) override { addEndpoint(get, "pay"); }
};
static const CommandEntry<GMSDKPayCommand> payCommand(CommandType_GMSDKPay);

// Takes the identity from the SDK that Client::getSDK() gives, not from result_. Both fields are
// set before the event, so listeners find them in place.
static void reportLogin() {
    account().authInfo.oid = Client::getSDK()->openID();
    account().authInfo.session = Client::getSDK()->openKey();
    EventManager::sharedEventManager()->fire(EventType_SDKLoginSuccess);
}

GMSDK* GMSDK::getSingleton() {
    static auto* sdk = new GMSDK;
    return sdk;
}

GMSDK::GMSDK() {
    registerEvent(EventType_GMSDKLogin);
}

// A login that still holds is reported at once, without a new request. logout() clears ok, which
// makes the next call show the scene again.
void GMSDK::login(SDKLoginParameter*) {
    if (result_.ok)
        reportLogin();
    else
        CommonUI::sharedCommonUI()->enterScene(SceneType_GMSDK);
}

void GMSDK::logout() {
    result_.ok = result_.code = 0;
    result_.uid = result_.timestamp = 0;
}

void GMSDK::beginLogin(std::uint32_t uid) {
    // Written before the answer is known, so a refused number is remembered too.
    writeGMUID(uid);
    Pair fields;
    fields.set("uid", int(uid));
    Network::sharedNetwork()->requestCommand(CommandType_GMSDKLogin, fields);
}

void GMSDK::onEventFired(EventType type, IPair*) {
    if (type != EventType_GMSDKLogin) return;
    if (result_.ok)
        reportLogin();
    else
        EventManager::sharedEventManager()->fire(EventType_SDKLoginFailed);
}

void GMSDK::auth() {
    Pair fields;
    fields.set("a", "auth");
    fields.set("oid", Client::getSDK()->openID());
    fields.set("session_id", Client::getSDK()->openKey());
    addClientFields(fields);
    Network::sharedNetwork()->requestCommand(CommandType_Auth, fields);
}

SDKOrder* GMSDK::createOrder(Pair& values) {
    // Callers keep their orders for as long as they like.
    static std::list<GMPayOrder> orders;
    // A list never moves its elements as it grows, so pointers given out earlier stay valid. The
    // list owns the orders; callers must not delete them.
    return &orders.emplace_back(values.getString("id"), values.getString("price"));
}

void GMSDK::purchase(SDKOrder* order) {
    // The cast yields null for a null order as well as for one of another SDK's type, and both are
    // dropped without an event.
    const auto* own = dynamic_cast<GMPayOrder*>(order);
    if (!own) return;
    Pair fields;
    fields.set("oid", account().authInfo.oid);
    fields.set("uid", account().loginVars.uid);
    fields.set("sid", account().loginVars.sid);
    fields.set("product", own->productId);
    fields.set("money", own->price);
    Network::sharedNetwork()->requestCommand(CommandType_GMSDKPay, fields);
}

static std::string uidFile() {
    return files::getWritableDirectory() + "uid.xml";
}

std::uint32_t GMSDK::readGMUID() {
    const XmlDocument document = XMLParser::parserXmlFile(uidFile());
    // Takes the root's first child whatever its name, so writeGMUID() has to keep the item in
    // first place. Text that does not start with a number becomes 0.
    return std::uint32_t(std::strtoul(document.root().firstChild().text("uid").c_str(), nullptr, 10));
}

void GMSDK::writeGMUID(std::uint32_t uid) {
    files::write(uidFile(),
                 format("<?xml version=\"1.0\" encoding=\"utf-8\"?>\n<root>\n  <item uid=\"%u\"/>\n</root>\n", uid));
}
