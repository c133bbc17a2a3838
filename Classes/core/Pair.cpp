/*
 * Keeps the values in a map whose entries have a separate field for each kind, so a getter reads
 * its own field without looking at the type and finds the default where nothing was stored.
 * Storing a number or a text resets the entry first; a pointer is laid beside what is there.
 * getUrl walks the map, so its fields come out in key order.
 */
#include "core/Pair.h"

#include "base/Log.h"

void Pair::set(const std::string& key, int value) {
    PairValue& entry = values_[key] = {};
    entry.type = PairValue::Integer;
    entry.intValue = value;
    entry.text = std::to_string(value);
}

void Pair::set(const std::string& key, const std::string& text) {
    // The text may be one of this bag's own.
    std::string copy = text;
    PairValue& entry = values_[key] = {};
    entry.type = PairValue::Text;
    entry.text = std::move(copy);
}

void Pair::set(const std::string& key, void* pointer) {
    // A new key has the type Pointer from the start. An existing one keeps its type, so getUrl
    // still writes its number or text.
    values_[key].ptr = pointer;
}

void Pair::set(const std::string& key, std::uint64_t value, bool) {
    PairValue& entry = values_[key] = {};
    entry.type = PairValue::Unsigned;
    entry.ulValue = value;
}

const PairValue& Pair::value(const std::string& key) const {
    // One shared default entry lets a missing key be answered by reference without adding it to
    // the map.
    static const PairValue missing;
    auto entry = values_.find(key);
    return entry == values_.end() ? missing : entry->second;
}

int Pair::getInt(const std::string& key) const {
    return value(key).intValue;
}
std::string Pair::getString(const std::string& key) const {
    return value(key).text;
}
void* Pair::getPtr(const std::string& key) const {
    return value(key).ptr;
}
std::uint64_t Pair::getUInt(const std::string& key) const {
    return value(key).ulValue;
}

static std::string encoded(const std::string& text) {
    std::string result;
    // Unsigned, since a negative char would be widened and print as FFFFFFE4 instead of E4.
    for (unsigned char c : text) {
        const bool plain = (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z') || (c >= '0' && c <= '9') || c == '-' ||
                           c == '.' || c == '_' || c == '~';
        if (plain)
            result += char(c);
        else if (c == ' ')
            result += '+';
        else
            result += format("%%%02X", c);
    }
    return result;
}

std::string Pair::getUrl() const {
    std::string url;
    for (const auto& [key, entry] : values_) {
        if (!url.empty()) url += '&';
        // The service reads the keys as they are.
        url += key + '=' + (entry.type == PairValue::Integer ? entry.text : encoded(entry.text));
    }
    return url;
}
