#pragma once
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

struct BuffInfo {
    int id = 0;  // stays 0: whoever looks it up has it
    std::string name;
    std::string imgsrc;
    std::string desc;
};

// The player's own buffs. Their ids are written in hexadecimal, where an "x" counts as the digit 0.
class BuffConfig : public Config {
public:
    BuffInfo getBuffInfo(int id) const;

    // 0 for a text with any other character and for a number beyond 31 bits.
    static int dig16StrToDig10(std::string text);
    static bool checkValidChar(const char* c);
    static int getNumByChar(char c);

private:
    TableReader file_{"config/buff.xml"};
};
