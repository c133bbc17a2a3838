#pragma once
#include <cstdint>
#include <string>

struct MailStruct;

namespace mail {

std::string senderText(const MailStruct& head);
std::string titleText(const MailStruct& head);
// "2024-03-09", in local time.
std::string dateText(std::uint32_t sendTime);
// The text of a mail as a web page, in which nothing of it is markup.
std::string webPage(const std::string& text);

}  // namespace mail
