#pragma once
#include <cstdint>
#include <list>
#include <string>

// The head of a mail.
struct MailStruct {
    std::uint32_t mailId = 0;
    std::string sender;
    std::uint32_t sendTime = 0;  // seconds since 1970
    std::uint8_t state = 0;      // the kind of mail, see MailRules, and not whether it was read
    std::string title;
};

struct MailItem {
    std::uint16_t itemId = 0;
    std::uint16_t count = 0;
};

struct MailContent {
    std::uint32_t mailId = 0;
    std::string content;
    std::uint32_t extraValue = 0;  // kept for scripts
    std::uint8_t hasAttachment = 0;
    std::uint32_t extraAmount = 0;  // not shown
    std::uint32_t tael = 0;
    std::uint32_t coupon = 0;
    std::uint32_t gold = 0;
    std::uint16_t itemCount = 0;
    std::list<MailItem> items;
};
