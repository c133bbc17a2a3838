/*
 * Holds the one account record, builds web requests from it and keeps the server's time running on
 * the device's clock.
 */
#include "core/Account.h"

#include "core/Pair.h"
#include "time/WallClock.h"

Account& account() {
    // Not deleted, so it can still be used while the process shuts down.
    static auto* one = new Account;
    return *one;
}

Pair accountRequest(const std::string& action) {
    const AuthInfo& auth = account().authInfo;
    Pair fields;
    fields.set("a", action);
    fields.set("uid", auth.uid);
    // The one server of the login; auth.sid is a list.
    fields.set("sid", account().loginVars.sid);
    fields.set("oid", auth.oid);
    fields.set("token", auth.token);
    fields.set("timestamp", std::to_string(auth.timestamp));
    fields.set("session_id", auth.session);
    return fields;
}

void tagAuthInfo::clear() {
    for (std::string* text : {&oid, &session, &hash, &nickname, &token, &username, &password}) text->clear();
    uid = is_new = 0;
    timestamp = 0;
    news = {};
}

void Account::setServerStartTime(std::uint32_t seconds) {
    serverStartTime = seconds;
    serverTimeSetAt = wallClock::seconds();
}

std::time_t Account::getServerTime() const {
    // Told 1000 when the device showed 900, it answers 1060 at 960.
    return wallClock::seconds() + serverStartTime - serverTimeSetAt;
}
