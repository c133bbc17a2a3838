/*
 * Wraps a JSON tree in a small value type whose lookups yield further wrappers, so they can be
 * chained without testing each step. JsonLuaReader::parse() makes the first wrapper, and the
 * conversions rest on the functions of namespace json.
 */
#include "core/JsonLuaReader.h"

#include <json/json.h>

#include "core/Json.h"

JsonLuaValue::JsonLuaValue() : JsonLuaValue(Json::Value()) {}
// Copies the whole tree, so a child stays valid after its parent is gone. Copies of a wrapper
// share one tree, which is const and therefore cannot change under the others.
JsonLuaValue::JsonLuaValue(const Json::Value& value) : value_(std::make_shared<Json::Value>(value)) {}

bool JsonLuaValue::isMember(const std::string& key) const {
    return json::has(*value_, key.c_str());
}
bool JsonLuaValue::isArray() const {
    return value_->isArray();
}
JsonLuaValue JsonLuaValue::operator[](const std::string& key) const {
    return JsonLuaValue(json::member(*value_, key.c_str()));
}
JsonLuaValue JsonLuaValue::operator[](int index) const {
    // A negative index would turn into a huge one in the unsigned ArrayIndex. An index past the
    // end yields null from the library.
    return index >= 0 && isArray() ? JsonLuaValue((*value_)[Json::ArrayIndex(index)]) : JsonLuaValue();
}
std::string JsonLuaValue::asString() const {
    return json::text(*value_);
}
int JsonLuaValue::asInt() const {
    return json::integer(*value_);
}
unsigned JsonLuaValue::asUInt() const {
    return json::number(*value_);
}
double JsonLuaValue::asDouble() const {
    // Numbers and booleans convert, true becoming 1, but a text such as "1.5" gives 0.
    return value_->isConvertibleTo(Json::realValue) ? value_->asDouble() : 0;
}
bool JsonLuaValue::asBool() const {
    return json::boolean(*value_);
}

bool JsonLuaReader::parse(const std::string& text, JsonLuaValue& value) const {
    // Parsing goes into a local, so the caller's value stays as it was when the text is refused.
    Json::Value parsed;
    if (!json::parse(text, parsed)) return false;
    value = JsonLuaValue(parsed);
    return true;
}
