/*
 * Turns the text of table attributes into numbers and lists. The lists are cut by pieces and then
 * converted piece by piece, and the forms with a fixed size pad or shorten the result at its end.
 * Text that does not begin with a number counts as 0.
 */
#include "config/ListText.h"

#include <cfloat>
#include <cmath>
#include <cstdlib>

#include "base/Numbers.h"
#include "core/StringUtil.h"

namespace ListText {

int integer(const std::string& text) {
    // strtol gives a long, which may be wider than int, so the result is limited before it is
    // returned.
    return saturated(std::strtol(text.c_str(), nullptr, 10));
}

double decimal(const std::string& text) {
    // strtod also accepts "inf" and "nan". A comparison with NaN is false, so the test below turns
    // that into 0 too and later casts to float stay in range.
    const double value = std::strtod(text.c_str(), nullptr);
    // Beyond every use of a table, infinite or no number at all.
    return std::abs(value) <= FLT_MAX ? value : 0;
}

int whole(const std::string& text) {
    return saturated(decimal(text));
}

std::vector<float> numbers(const std::string& text, KeepFractions kept) {
    std::vector<std::string> all = pieces(text, ",");
    std::vector<float> values;
    for (const std::string& piece : all) {
        // Comparing addresses finds the last piece by its place, not its content, so the loop must
        // use references. "1.5,2.5" gives 1 and 2.5 with OfLast, 1.5 and 2.5 with OfAll.
        bool keeps = kept == KeepFractions::OfAll || &piece == &all.back();
        values.push_back(keeps ? float(decimal(piece)) : float(integer(piece)));
    }
    return values;
}

std::vector<float> numbers(const std::string& text, std::size_t size) {
    std::vector<float> values = numbers(text, KeepFractions::OfLast);
    values.resize(size);
    return values;
}

std::vector<float> position(const std::string& text, KeepFractions kept) {
    std::vector<float> values = numbers(text, kept);
    // Only short lists are filled up: "7" becomes 7, 0, while a third number stays.
    if (values.size() < 2) values.resize(2);
    return values;
}

std::vector<int> integers(const std::string& text, std::size_t size) {
    std::vector<int> values;
    for (const std::string& piece : pieces(text, ",")) values.push_back(integer(piece));
    values.resize(size);
    return values;
}

std::string lastPiece(const std::string& text) {
    // Without a comma rfind gives npos, and npos + 1 wraps to 0, so the whole text is returned.
    return text.substr(text.rfind(',') + 1);
}

std::vector<std::string> pieces(const std::string& text, const std::string& separator) {
    auto all = StringUtility::splitStringByString(text, separator);
    return {all.begin(), all.end()};
}

std::vector<Entry> entries(const std::string& text, const std::string& separator) {
    std::vector<Entry> all;
    for (const std::string& piece : pieces(text, separator)) {
        std::vector<std::string> parts = pieces(piece, ",");
        // "5,1001,2" gives the key "1001", the value "2" and 3 parts; "7" gives an empty key, the
        // value "7" and 1 part.
        all.push_back({parts.size() > 1 ? parts[parts.size() - 2] : "", parts.back(), int(parts.size())});
    }
    return all;
}

}  // namespace ListText
