#pragma once
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

// Proposes names for new characters: a surname and a given name. Kind 1 is a woman, whose given names come last; the
// first of them is also a man's.
class NameConfig : public Config {
public:
    static constexpr int surnames = 495, givenNames = 1464, firstOfWomen = 1200, lastOfMen = 1200;

    NameConfig();

    std::string getFullName(int kind) const;
    // Drawn at random. `start` is the first row of the table.
    std::string getSecondName(Row start) const;
    std::string getFirstName(Row start, int kind) const;
    std::string getSecondNameByID(int id) const;
    std::string getFirstNameByID(int id) const;
    int getRandNum1(int kind) const;  // of a given name
    int getRandNum2() const;          // of a surname

private:
    TableReader file_{"config/name.xml"};
};
