#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "devserver/replies/Reply.h"

namespace replies {

struct ChatLine {
    int channel = 0;
    std::string name;  // with its server tag, as all names here
    int country = 0, sex = 0;
    std::string text;
};
Reply chatLine(const ChatLine& line);

struct Friend {
    std::uint64_t id = 0;
    std::string name;
    int sex = 0, country = 0, level = 1, career = 1;
    std::string clan;
    bool online = true;
};
// The list of type 1 is the black list.
Reply friendList(int type, const std::vector<Friend>& people);

}  // namespace replies
