#pragma once
#include <json/forwards.h>

#include <memory>
#include <string>

// JSON in a form that scripts could be given. It came with the game, and nothing calls it. A value of another kind than
// the one asked for is 0, empty or false, and so is a missing one.
class JsonLuaValue {
public:
    JsonLuaValue();
    explicit JsonLuaValue(const Json::Value& value);

    bool isMember(const std::string& key) const;
    bool isArray() const;
    JsonLuaValue operator[](const std::string& key) const;
    JsonLuaValue operator[](int index) const;
    std::string asString() const;
    int asInt() const;
    unsigned asUInt() const;
    double asDouble() const;
    bool asBool() const;

private:
    std::shared_ptr<const Json::Value> value_;
};

class JsonLuaReader {
public:
    // False when the text is no JSON document.
    bool parse(const std::string& text, JsonLuaValue& value) const;
};
