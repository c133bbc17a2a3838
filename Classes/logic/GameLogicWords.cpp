#include "base/Utf8.h"
#include "core/StringUtil.h"
#include "core/XmlParser.h"
#include "logic/GameLogic.h"

// Words that players may not use where others read them. Names with one are refused, chat lines get asterisks.

void GameLogic::initDirtyWords() {
    if (!dirtyWords_.empty()) return;
    const XmlDocument file = XMLParser::parserXmlFile("config/dirtywords.xml");
    dirtyWords_ = StringUtility::splitStringByString(file.root().firstChild().text("content"), "|");
    dirtyWords_.remove("");
}

bool GameLogic::hasDirtyWord(const std::string& text) {
    initDirtyWords();
    for (const std::string& word : dirtyWords_)
        if (text.find(word) != std::string::npos) return true;
    return false;
}

std::string GameLogic::getCleanWord(const std::string& text) {
    initDirtyWords();
    std::string clean = text;
    for (const std::string& word : dirtyWords_) {
        const std::string mask(std::size_t(utf8::length(word)), '*');
        // On from behind the mask, since a word may consist of asterisks itself.
        for (std::size_t at = clean.find(word); at != std::string::npos; at = clean.find(word, at + mask.size()))
            clean.replace(at, word.size(), mask);
    }
    return clean;
}
