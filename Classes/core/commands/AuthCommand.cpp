/*
 * Adds the channel's fields to the login request and turns the answer into the account's authInfo.
 * The old session is cleared first, then the required fields are checked together, and only then
 * is anything from the answer stored. EventType_Auth follows on success and failure alike, with
 * the outcome as "ret": 0, 1 or the error of parseAnswer.
 */
#include "core/Account.h"
#include "core/CoreSlots.h"
#include "core/EventManager.h"
#include "core/HttpConnect.h"
#include "core/Json.h"

// Exchanges the channel's session for the game account.
class AuthCommand : public CommandConnect, public CommandDecorator {
public:
    void decorate(Pair& get, Pair& post, Pair& extra) override { slots::decorate(get, post, extra); }

    void process() override {
        Pair payload;
        payload.set("ret", parseAuthInfo());
        EventManager::sharedEventManager()->fire(EventType_Auth, payload);
    }

private:
    int parseAuthInfo() {
        tagAuthInfo& info = account().authInfo;
        // Cleared before any check, so after a failed attempt the uid is 0 and the server list is
        // empty.
        info.uid = 0;
        info.hash.clear();
        info.sid.clear();
        info.via = slots::getViaID();
        info.news = {};
        if (!succeeded()) return 1;

        Json::Value result;
        if (int error = json::parseAnswer(received_, result)) return error;
        // Read into locals first, so that an answer lacking one of the four, or with a uid below
        // 1, changes none of them in the account.
        int uid = 0;
        std::string oid, token;
        std::uint32_t timestamp = 0;
        if (!json::read(result, "uid", uid) || !json::read(result, "oid", oid) || !json::read(result, "token", token) ||
            !json::read(result, "timestamp", timestamp) || uid < 1)
            return 1;

        info.uid = uid;
        info.oid = oid;
        info.token = token;
        info.timestamp = timestamp;
        info.hash = json::text(result, "hash");
        info.is_new = json::integer(result, "is_new");
        // An empty name keeps the old one.
        if (std::string nickname = json::text(result, "nickname"); !nickname.empty()) info.nickname = nickname;
        // Without an array the list stays empty, as cleared above.
        if (const Json::Value& servers = json::member(result, "sid"); servers.isArray())
            for (const Json::Value& server : servers) info.sid.push_back(json::integer(server));
        // From here on the results of the reads are ignored: these fields are optional and do not
        // fail the login.
        json::read(result, "via", info.via);
        const Json::Value& news = json::member(result, "news");
        json::read(news, "type", info.news.type);
        json::read(news, "title", info.news.title);
        json::read(news, "content", info.news.content);
        json::read(news, "popup", info.news.popup);
        return 0;
    }
};
static const CommandEntry<AuthCommand> entry(CommandType_Auth);
