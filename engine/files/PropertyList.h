#pragma once
#include <map>
#include <optional>
#include <string>
#include <vector>

// A value of a property list: a text (numbers and truth values too) or named entries.
struct Property {
    std::string text;
    std::map<std::string, Property> entries;

    // An empty one when there is no such entry.
    const Property& operator[](const std::string& name) const;
    float number(float fallback = 0) const;
    // "1,2,3" as so many numbers, the missing ones 0.
    std::vector<float> numbers(size_t count) const;
    bool isTrue() const { return text == "true"; }
};

// Nothing when the bytes are no property list.
std::optional<Property> readPropertyList(const std::string& bytes);
