#include <arpa/inet.h>

#include <cctype>
#include <string>
#include <string_view>

#include "base/Log.h"
#include "core/Account.h"
#include "core/Network.h"
#include "core/SendRequest.h"
#include "platform/Client.h"
#include "platform/PlatformLogic.h"

// The first bytes on a fresh connection. The game server checks them strictly.

void PlatformLogic::sendHttpPass() {
    const auto& servers = account().updateInfo.servers;
    auto server = servers.find(account().loginVars.sid);
    if (server == servers.end() || !server->second.pass) return;
    // Only for a server whose gateway wants it. The space before the version is what that expects.
    Network::sharedNetwork()->sendData(
        format("GET / HTTP 1.1\r\nHost: %s:%d\r\n\r\n", server->second.host.c_str(), server->second.port));
}

// The address under which the web service sees the client, laid out like a socket address.
void PlatformLogic::reportIPAddress() {
    constexpr std::uint16_t internetFamily = 2;
    in_addr address;
    if (inet_pton(AF_INET, account().loginVars.client_ip.c_str(), &address) != 1) address.s_addr = INADDR_NONE;
    sendRequest(2, u16(internetFamily), u16(0), u32(le32toh(address.s_addr)), u64(0));
}

static int digitValue(char letter) {
    if (!std::isxdigit((unsigned char)letter)) return -1;
    return std::isdigit((unsigned char)letter) ? letter - '0' : std::tolower(letter) - 'a' + 10;
}

static std::string percentDecoded(std::string_view text) {
    std::string result;
    for (std::size_t i = 0; i < text.size(); ++i) {
        if (text[i] == '%' && i + 2 < text.size() && digitValue(text[i + 1]) >= 0 && digitValue(text[i + 2]) >= 0) {
            result += char(digitValue(text[i + 1]) << 4 | digitValue(text[i + 2]));
            i += 2;
        } else {
            result += text[i] == '+' ? ' ' : text[i];
        }
    }
    return result;
}

// Ends at the first group that is none.
static std::string base64Decoded(std::string_view text) {
    constexpr std::string_view alphabet = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";
    std::string result;
    while (!text.empty()) {
        if (text[0] == '\r' || text[0] == '\n') {
            text.remove_prefix(1);
            continue;
        }
        const std::string_view group = text.substr(0, 4);
        const std::size_t letters = std::min(group.find('='), group.size());
        const bool padded = group.find_first_not_of('=', letters) == std::string_view::npos;
        if (group.size() < 4 || letters < 2 || !padded) break;
        unsigned bits = 0;
        for (char letter : group) {
            const std::size_t value = letter == '=' ? 0 : alphabet.find(letter);
            if (value == std::string_view::npos) return result;
            bits = bits << 6 | unsigned(value);
        }
        const char bytes[] = {char(bits >> 16), char(bits >> 8), char(bits)};
        result.append(bytes, letters - 1);
        text.remove_prefix(4);
    }
    return result;
}

// What the bare numbers and the empty text mean is the server's affair.
void PlatformLogic::sendLoginPacket() {
    const LoginVars& vars = account().loginVars;
    const tagAuthInfo& auth = account().authInfo;
    Buffer ticket;  // goes without a length
    ticket.pushRaw(base64Decoded(percentDecoded(auth.hash)));
    sendRequest(224, u64(vars.uid), u8(5), u8(5), u8(0), u32(Client::getVersionEx()), ticket,
                format("%d_%d", Client::getPlatformId(), vars.sid), std::to_string(Client::getPlatformId()), auth.oid,
                "", auth.via);
}
