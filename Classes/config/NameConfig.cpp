/*
 * Builds names from a table that holds surnames as "s" rows and given names as "f" rows. A number
 * is drawn first, then the rows are walked from the start until kind and id both match; without a
 * match the name is empty. The constructor seeds std::rand, whose state the whole program shares.
 */
#include "config/NameConfig.h"

#include <cstdlib>

#include "config/ConfigManager.h"
#include "time/WallClock.h"

namespace {
std::string nameFrom(Row start, const char* kind, int id) {
    for (Row row = start; row; row = row.next())
        if (row.name() == kind && row.integer("id") == id) return row.text("d");
    return "";
}
}  // namespace

NameConfig::NameConfig() {
    std::srand(unsigned(wallClock::seconds()));
}

std::string NameConfig::getFullName(int kind) const {
    Row first = *file_.begin();
    std::string surname = getSecondName(first);
    return surname + getFirstName(first, kind);
}

std::string NameConfig::getSecondName(Row start) const {
    return nameFrom(start, "s", getRandNum2());
}

std::string NameConfig::getFirstName(Row start, int kind) const {
    return nameFrom(start, "f", getRandNum1(kind));
}

std::string NameConfig::getSecondNameByID(int id) const {
    return nameFrom(*file_.begin(), "s", id);
}

std::string NameConfig::getFirstNameByID(int id) const {
    return nameFrom(*file_.begin(), "f", id);
}

int NameConfig::getRandNum1(int kind) const {
    constexpr int ofWomen = givenNames - firstOfWomen + 1;
    // Women get rand() % 265 + 1200, which is 1200 to 1464, all others 1 to 1200.
    return kind == 1 ? std::rand() % ofWomen + firstOfWomen : std::rand() % lastOfMen + 1;
}

int NameConfig::getRandNum2() const {
    return std::rand() % surnames + 1;
}

NameConfig* ConfigManager::getNameConfig(std::string cacheKey) {
    return cached<NameConfig>(cacheKey, "getNameConfig");
}
