#include "core/Account.h"

Account& account() {
    static auto* one = new Account;
    return *one;
}

void tagAuthInfo::clear() {
    for (std::string* text : {&oid, &session, &hash, &nickname, &token, &username, &password}) text->clear();
    uid = is_new = 0;
    timestamp = 0;
    news = {};
}

void Account::setServerStartTime(std::uint32_t seconds) {
    serverStartTime = seconds;
    serverTimeSetAt = std::time(nullptr);
}

std::time_t Account::getServerTime() const {
    return std::time(nullptr) + serverStartTime - serverTimeSetAt;
}
