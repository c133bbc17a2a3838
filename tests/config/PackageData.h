#pragma once

#include <map>
#include <string>
#include <vector>

// One element of a table file with the elements below it. Its key is its first attribute.
struct PackageRow {
    std::string element;
    std::string key;
    std::map<std::string, std::string> values;
    std::vector<PackageRow> rows;
};

// The tables of a game package as they are written, read without the game's own table classes.
class PackageData {
public:
    explicit PackageData(const std::string& folder);

    const std::vector<PackageRow>& rows(const std::string& table) const;
    void remove(const std::string& table, const std::string& key);

    // A line for every number that leads nowhere: "formMap.xml, map 1, flag 2: npcID 5010 is not in monster.xml".
    std::vector<std::string> brokenReferences() const;

private:
    std::map<std::string, std::vector<PackageRow>> tables_;
};
