#pragma once
#include <string>

// The tables of one test: an empty download area and no package, so that only what the test writes is there.
class TableFiles {
public:
    TableFiles();
    ~TableFiles();

    // Writes config/<name>.xml with the rows inside a root element.
    void write(const std::string& name, const std::string& rows) const;
    void writeRaw(const std::string& name, const std::string& text) const;

private:
    std::string folder_;
};
