#pragma once
#include <map>
#include <string>

// All texts are simplified Chinese. For packages of the language "tw" this turns them into traditional characters.
class Lang {
public:
    static Lang* sharedLang();

    // Reads the character table, at every start.
    void init();
    std::string encode(const std::string& text) const;
    // A few words that are called otherwise there.
    std::string convertTaiwanWord(const std::string& text) const;
    void check() {}  // does nothing, and scripts may call it

private:
    Lang();

    std::map<std::string, std::string> characters_, words_;
};
