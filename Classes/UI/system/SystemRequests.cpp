#include "UI/system/SystemRequests.h"

#include "core/Account.h"
#include "core/SendRequest.h"
#include "platform/Client.h"

// What the bare numbers and the empty texts mean is the server's affair.
void character::requestNew(const std::string& name, int role) {
    const tagAuthInfo& auth = account().authInfo;
    sendRequest(225, name, u8(role), u8(5), u8(5), u8(0), std::to_string(Client::getPlatformId()), auth.oid, "",
                auth.via, "", u8(1));
}

void character::requestName(const std::string& name) {
    sendRequest(basicInfoRequest(1), name);
}

void character::requestCamp(int camp) {
    sendRequest(241, u8(camp));
}
