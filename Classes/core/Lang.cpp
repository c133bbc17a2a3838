/*
 * Converts texts for the language "tw" with two independent tables, one of single characters for
 * encode() and one of whole words for convertTaiwanWord(). The words are there from construction,
 * while the characters need init() first; before it encode() changes nothing.
 */
#include "core/Lang.h"

#include "base/Utf8.h"
#include "core/Account.h"
#include "core/LangTable.h"
#include "core/XmlParser.h"

static bool isTraditional() {
    return account().clientInfo.lang == "tw";
}

Lang* Lang::sharedLang() {
    static auto* lang = new Lang;
    return lang;
}

Lang::Lang() : words_{{"服务器", "伺服器"}, {"充值", "储值"}} {}

void Lang::init() {
    characters_.clear();
    const XmlDocument document = XMLParser::parserXmlFile("config/chinese.xml");
    std::string pairs = document.root().firstChild().text("content");
    // The built-in table steps in when the file yields no pairs. An incomplete pair at the end is
    // ignored: 14 bytes make two pairs.
    if (pairs.empty()) pairs = langTable;
    // Each simplified character, three bytes long, stands before its traditional one.
    for (std::size_t i = 0; i + 6 <= pairs.size(); i += 6) characters_[pairs.substr(i, 3)] = pairs.substr(i + 3, 3);
}

std::string Lang::encode(const std::string& text) const {
    if (!isTraditional()) return text;
    std::string result;
    for (const std::string& character : utf8::split(text)) {
        auto other = characters_.find(character);
        result += other == characters_.end() ? character : other->second;
    }
    return result;
}

std::string Lang::convertTaiwanWord(const std::string& text) const {
    if (!isTraditional()) return text;
    std::string result = text;
    // Each search starts again at the beginning of the text, so a replacement must not contain the
    // word it replaces, or the loop would not end.
    for (const auto& [word, other] : words_)
        for (std::size_t at; (at = result.find(word)) != std::string::npos;) result.replace(at, word.size(), other);
    return result;
}
