#pragma once
#include <vector>

// Mails are named by their ids and looked up in the model; one whose text has not come has nothing attached.
namespace MailRules {

// By the `state` of its head: a mail to accept or refuse, and one of the market.
bool isRequest(int type);
bool isTrade(int type);

bool hasAttachment(int mailId);
// Whether the bag has room for all their items, were none to join a stack.
bool fitIntoBag(const std::vector<int>& mailIds);

}  // namespace MailRules
