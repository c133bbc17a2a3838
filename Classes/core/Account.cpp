#include "core/Account.h"

Account& account() {
    static auto* one = new Account;
    return *one;
}

void Account::setServerStartTime(std::uint32_t seconds) {
    serverStartTime = seconds;
    serverTimeSetAt = std::time(nullptr);
}

std::time_t Account::getServerTime() const {
    return std::time(nullptr) + serverStartTime - serverTimeSetAt;
}
