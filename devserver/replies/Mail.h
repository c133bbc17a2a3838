#pragma once
#include <vector>

#include "devserver/replies/Reply.h"

struct MailContent;
struct MailStruct;

// The mail box: ids first, then the heads of some, then the text of one.
namespace replies {

Reply mailIds(const std::vector<std::uint32_t>& ids, int total);  // 64
Reply mailHeads(const std::vector<MailStruct>& mails);            // 65
Reply mailText(const MailContent& mail);                          // 66
Reply mailsDeleted(const std::vector<std::uint32_t>& ids);        // 67
Reply mailSent(bool receiverExists);                              // 68
Reply unreadMails(int count);                                     // 69
Reply mailChanged(std::uint32_t id);                              // 70

}  // namespace replies
