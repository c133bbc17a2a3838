/*
 * Builds chat lines that strain a reader by sheer length, broken bytes, oversized numbers or marks
 * pointing at things that do not exist.
 */
#include "devserver/messages/HostileLines.h"

namespace devserver {
namespace {

// Leaves room for the sender in a body of 65,535 bytes.
std::string longest(const std::string& part, std::size_t size = 65490) {
    // Only whole copies go in, so no character is cut: 60000 bytes hold 20000 characters of three
    // bytes. An empty part would never end the loop.
    std::string text;
    while (text.size() + part.size() <= size) text += part;
    return text;
}

}  // namespace

// ChatMarkup.h explains the marks that they abuse.
std::vector<std::string> hostileLines() {
    // Thirty nines overflow even a 64-bit integer.
    const std::string digits(30, '9');
    return {
        longest("!35"),
        "!" + longest("1"),
        longest("|gm|"),
        longest("\n"),
        longest("\xE4\xFF\x80"),
        "#bFF11EE#|gm|502|gm|道友03|gm|" + longest("长", 60000) + "|gm|1|gm|0|gm|1|gm|0",
        "#bFF11EE#|gm|" + digits + "|gm|道友03|gm|%s%n|gm|1|gm|0|gm|1|gm|0",
        "#bFF11EE#|gm|" + digits + "|gm|道友03|gm|" + longest("名", 60000) + "|gm|0|gm|0|gm|0|gm|0|gm|" + digits,
        "#b36ff00#5|gm|" + digits + "|gm|" + digits + ",0|gm|" + longest("来", 60000),
        "|&0|-1|4",
        "|&0|../x|5",
        "#b36ff00#5|gm|7|gm|257,0|gm|没有这个副本|gm|0|gm|1",
        "#b36ff00#5|gm|7|gm|1,2|gm|没有这种难度|gm|0|gm|1",
    };
}

}  // namespace devserver
