// Draws the sample package: artist FOLDER_WITH_LISTS PACKAGE_FOLDER [ONLY_NAMES_WITH]
#include "Order.h"
#include "Picture.h"
#include "Sound.h"

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <iterator>
#include <map>
#include <set>
#include <sstream>
#include <stdexcept>

namespace fs = std::filesystem;

namespace {
// Turns text lists into the pictures, sprite sheets, sounds and particle files of a package
// folder. Each list is read line by line, and an unindented line starts a new entry. Pictures,
// sounds and particles are written as soon as their line is read, while a sheet waits until its
// indented frame lines have been gathered. The next unindented entry, or the end of the list, then
// saves it. One object serves all lists, so the names already drawn and the failure flag carry
// over from list to list.
class Artist {
public:
    Artist(std::string folder, std::string only) : folder_(std::move(folder)), only_(std::move(only)) {}

    // An exception from a line is printed with the list's name and line number, and reading goes
    // on with the next line.
    void read(const fs::path& list) {
        std::ifstream file(list);
        int number = 0;
        for (std::string line; std::getline(file, line);) {
            ++number;
            try {
                take(line);
            } catch (const std::exception& error) {
                std::cerr << list.filename().string() << ':' << number << ": " << error.what() << '\n';
                failed_ = true;
            }
        }
        // The last sheet has no later entry to trigger its saving.
        finishSheets();
    }
    bool failed() const { return failed_; }

private:
    void take(const std::string& line) {
        size_t start = line.find_first_not_of(' ');
        if (start == std::string::npos || line[start] == '#') return;
        if (start > 0) {  // indented lines are the frames of the sheet above them
            for (const std::string& name : sheets_) {
                // Each sheet gets its own copy of the line: for the sheet "ui/red", "$_1" becomes
                // "red_1".
                std::string text = line;
                // "$" stands for the sheet's own name, so that sheets can share their lines
                for (size_t at; (at = text.find('$')) != std::string::npos;)
                    text.replace(at, 1, fs::path(name).filename().string());
                for (Order& order : readOrder(text)) frames_[name].push_back(std::move(order));
            }
            return;
        }
        finishSheets();
        std::istringstream words(line);
        std::string name, kind, rest;
        words >> name >> kind;
        if (kind == "sheet") {
            // Leaves ending_ empty when the line stops after the kind, so the default below
            // applies.
            words >> ending_;
            if (ending_.empty()) ending_ = ".png";
            sheets_ = expand(name);
        } else if (kind == "sound" || kind == "particles") {
            std::getline(words, rest);
            for (const Row& row : rowsOf(name, rest)) {
                if (!wanted(row.name)) continue;
                std::istringstream settings(row.rest);
                std::vector<std::string> parts{std::istream_iterator<std::string>(settings), {}};
                kind == "sound" ? saveSound(row.name, parts, folder_) : saveParticles(row.name, parts);
            }
        } else {
            for (const Order& order : readOrder(line)) {
                // Names are recorded before the filter is applied, so a repeated name is reported
                // even when it isn't wanted.
                if (!pictures_.insert(order.name).second) throw std::runtime_error(order.name + " is listed twice");
                if (wanted(order.name)) savePicture(order, folder_);
            }
        }
    }

    void finishSheets() {
        std::vector<std::string> sheets;
        // Emptying sheets_ first means a sheet whose saving throws isn't tried again.
        sheets.swap(sheets_);
        for (const std::string& name : sheets) {
            if (wanted(name)) saveSheet(name, ending_, frames_[name], folder_);
        }
        frames_.clear();
        // Otherwise a later sheet without an ending of its own would inherit this one.
        ending_.clear();
    }

    void saveParticles(const std::string& name, const std::vector<std::string>& settings) {
        std::ofstream file(prepared(folder_, name));
        file << "<?xml version=\"1.0\" encoding=\"UTF-8\"?>\n<plist version=\"1.0\">\n<dict>\n";
        for (const std::string& setting : settings) {
            // Splits at the first equals sign only, so "a=b=c" gives key "a" and value "b=c".
            size_t equals = setting.find('=');
            file << "<key>" << setting.substr(0, equals) << "</key><string>" << setting.substr(equals + 1)
                 << "</string>\n";
        }
        file << "</dict>\n</plist>\n";
    }

    // Matches the filter anywhere in the name, and an empty filter lets every name through.
    bool wanted(const std::string& name) const { return only_.empty() || name.find(only_) != std::string::npos; }

    std::string folder_, only_, ending_;
    std::set<std::string> pictures_;
    std::vector<std::string> sheets_;
    std::map<std::string, std::vector<Order>> frames_;
    bool failed_ = false;
};
}  // namespace

int main(int count, char** arguments) {
    if (count < 3) {
        std::cerr << "usage: artist FOLDER_WITH_LISTS PACKAGE_FOLDER [ONLY_NAMES_WITH]\n";
        return 2;
    }
    std::vector<fs::path> lists;
    for (const auto& entry : fs::directory_iterator(arguments[1]))
        if (entry.path().extension() == ".txt") lists.push_back(entry.path());
    // Directory order is unspecified; sorting keeps the order of work and of messages the same
    // between runs.
    std::sort(lists.begin(), lists.end());

    Artist artist(std::string(arguments[2]) + "/Resources/640", count > 3 ? arguments[3] : "");
    for (const fs::path& list : lists) artist.read(list);
    // Exit code 1 means at least one line failed, 2 above means missing arguments.
    return artist.failed() ? 1 : 0;
}
