#pragma once
#include <filesystem>
#include <fstream>
#include <map>
#include <regex>
#include <sstream>
#include <string>
#include <vector>

#include "tools/Folders.h"

// For the tests that hold a list against the sources, so that nothing new can be forgotten.
namespace sources {

// The texts below a folder of the project, by their paths.
inline std::map<std::string, std::string> below(const std::string& folder) {
    std::map<std::string, std::string> texts;
    for (const auto& file : std::filesystem::recursive_directory_iterator(sourceFolder() + "/" + folder)) {
        if (!file.is_regular_file()) continue;
        std::ostringstream text;
        text << std::ifstream(file.path()).rdbuf();
        texts[file.path().lexically_relative(sourceFolder())] = text.str();
    }
    return texts;
}

// The pattern's first group, wherever it matches right behind those words. Comments are passed over.
inline std::vector<std::string> behind(const std::string& words, const std::regex& pattern, const std::string& text) {
    std::vector<std::string> found;
    for (auto at = text.find(words); at != std::string::npos; at = text.find(words, at + 1)) {
        const auto line = text.rfind('\n', at) + 1;
        if (text.substr(line, at - line).find("//") != std::string::npos) continue;
        const auto rest = text.begin() + std::ptrdiff_t(at + words.size());
        if (std::smatch match;
            std::regex_search(rest, text.end(), match, pattern, std::regex_constants::match_continuous))
            found.push_back(match[1]);
    }
    return found;
}

}  // namespace sources
