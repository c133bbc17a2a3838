/*
 * Converts player names between the tagged form of the messages and the readable one. For display,
 * withServer turns the tag into text and withoutOwnServer then drops what need not be seen; wire
 * goes from text to tag. Names that do not fit the expected form pass through unchanged or, in
 * battles, land whole in the owner.
 */
#include "logic/ServerName.h"

#include <cstdint>
#include <cstdlib>

#include "base/Log.h"
#include "core/Account.h"

namespace ServerName {
namespace {

// Bytes of multi-byte UTF-8 characters fail this test whether char is signed (negative) or
// unsigned (above 127), so such names keep their ends.
bool isTag(char byte) {
    return byte >= 1 && byte <= 31;
}

std::size_t tagStart(const std::string& wire) {
    std::size_t start = wire.size();
    while (start > 0 && isTag(wire[start - 1])) --start;
    return start;
}

// The result lets the chain in withoutOwnServer stop at the first match, so at most one ending is
// cut.
bool cutEnd(std::string& text, const std::string& end) {
    if (!text.ends_with(end)) return false;
    text.resize(text.size() - end.size());
    return true;
}

}  // namespace

int ownServer() {
    return account().loginVars.sid;
}

std::string bare(const std::string& wire) {
    return wire.substr(0, tagStart(wire));
}

std::string withServer(const std::string& wire) {
    // A missing name stays empty instead of becoming ".S0".
    if (wire.empty()) return wire;
    const std::size_t start = tagStart(wire);
    if (start == wire.size()) return wire + ".S0";
    // The digits of the number less one, to the base 31, the lowest first.
    std::uint32_t number = 0;
    // Bytes 5 and 2 give 1 first, then 1 * 31 + 4 = 35, shown as 36.
    for (std::size_t i = wire.size(); i > start; --i) number = number * 31 + std::uint32_t(wire[i - 1] - 1);
    return wire.substr(0, start) + ".S" + std::to_string(number + 1);
}

std::string withoutOwnServer(const std::string& name, int ownServer) {
    std::string result = name;
    // Only the end is a server; a name may well contain "S0".
    cutEnd(result, format(".S%d", ownServer)) || cutEnd(result, ".S0") || cutEnd(result, ".s0");
    return result;
}

std::string shown(const std::string& wire) {
    return shown(wire, ownServer());
}
std::string shown(const std::string& wire, int ownServer) {
    return withoutOwnServer(withServer(wire), ownServer);
}

std::string wire(const std::string& shown) {
    const std::size_t dot = shown.rfind('.');
    if (dot == std::string::npos || dot + 2 >= shown.size()) return shown;
    if (shown[dot + 1] != 'S' && shown[dot + 1] != 's') return shown;
    const std::string digits = shown.substr(dot + 2);
    // Ten digits hold the largest 32-bit number and cannot overflow the 64-bit conversion.
    if (digits.size() > 10 || digits.find_first_not_of("0123456789") != std::string::npos) return shown;
    std::uint64_t number = std::strtoull(digits.c_str(), nullptr, 10);
    if (number == 0 || number > 0xFFFFFFFF) return shown;

    std::string result = shown.substr(0, dot);
    number -= 1;
    // The body runs at least once, so server 1 still gets a tag, the byte 1; 36 gives 5, then 2.
    do {
        result += char(number % 31 + 1);
        number /= 31;
    } while (number);
    return result;
}

BattleName splitBattleName(const std::string& name, bool cutOwnServer) {
    const std::string separator = "\n ";
    BattleName result;
    const std::size_t first = name.find(separator);
    const std::size_t second = first == std::string::npos ? first : name.find(separator, first + separator.size());
    // An empty middle part counts as no split, and the owner then keeps the name unconverted.
    if (second == std::string::npos || second == first + separator.size()) {
        result.owner = name;
        return result;
    }
    result.inParts = true;
    result.fighter = shown(name.substr(0, first));
    result.middle = name.substr(first + separator.size(), second - first - separator.size());
    result.owner = withServer(name.substr(second + separator.size()));
    if (cutOwnServer) result.owner = withoutOwnServer(result.owner, ownServer());
    return result;
}

}  // namespace ServerName
