/*
 * Turns the raw fields of a mail into what the player reads. Title and body both go through
 * parseSystemInfo first; the title then has user names filtered, while the body is encoded and
 * escaped for the web view.
 */
#include "UI/mail/MailTexts.h"

#include <algorithm>
#include <ctime>

#include "base/Log.h"
#include "core/Lang.h"
#include "logic/GameLogic.h"
#include "logic/records/Mail.h"
#include "logic/rules/MailRules.h"

std::string mail::senderText(const MailStruct& head) {
    // A trade mail shows the system as its sender even when it carries a name.
    return head.sender.empty() || MailRules::isTrade(head.state) ? "系统" : head.sender;
}

std::string mail::titleText(const MailStruct& head) {
    std::string title = head.title;
    std::ranges::replace(title, '\n', ' ');
    return GameLogic::filterUserNameOfServer(GameLogic::sharedGameLogic()->parseSystemInfo(title));
}

std::string mail::dateText(std::uint32_t sendTime) {
    const std::time_t seconds = sendTime;
    std::tm day{};
    localtime_r(&seconds, &day);
    return format("%d-%02d-%02d", day.tm_year + 1900, day.tm_mon + 1, day.tm_mday);
}

// The empty script came with the game.
std::string mail::webPage(const std::string& text) {
    std::string page = R"(<html><head><script type="text/javascript"></script></head>)"
                       R"(<body bgcolor="#04151D"><font size="1" color="#ffffff">)";
    for (char byte : Lang::sharedLang()->encode(GameLogic::sharedGameLogic()->parseSystemInfo(text))) {
        // Escaping comes last, so markup that parseSystemInfo may bring in is shown as text, too:
        // "<" becomes "&#60;".
        if (std::string_view("&<>\"'").find(byte) != std::string_view::npos)
            page += format("&#%d;", byte);
        else
            page += byte;
    }
    return page;
}
