#pragma once
#include <string>
#include <utility>
#include <vector>

// The list of everything that scripts know by name, read from api.txt.
struct ScriptApi {
    struct Entry {
        std::string name, base;
        bool isRecord = false;
        std::vector<std::string> functions, fields;
    };
    std::vector<Entry> classes;  // and records
    std::vector<std::string> functions;
    std::vector<std::pair<std::string, int>> constants;

    static const ScriptApi& get();
};
