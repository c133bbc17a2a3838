#include "UI/friend/FriendRequests.h"

#include "core/SendRequest.h"
#include "logic/ServerName.h"
#include "logic/rules/ChatRules.h"

void friends::requestAction(Operation operation, const std::string& name) {
    sendRequest(217, u8(operation), ServerName::wire(name));
    // The chat hides by the black list, which the server does not send unasked.
    if (operation == Block) ChatRules::requestRelations(ChatRules::blackList);
}

void friends::requestAddTyped(const std::string& typed) {
    sendRequest(217, u8(Add), typed);
}

void friends::requestSignature() {
    sendRequest(23, u8(AskSignature));
}

void friends::requestSetSignature(const std::string& text) {
    sendRequest(23, u8(SetSignature), text);
}
