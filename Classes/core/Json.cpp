/*
 * Turns JSON text into values and values into plain C++ types, with every failure reported through
 * a return value or a fallback. parse() fills a tree, and parseAnswer() takes the error number and
 * the result out of it. The typed read() overloads share readAs(), which tests for presence and
 * type before it converts. The functions that return a value directly go through read() as well,
 * so one set of conversion rules holds for all of them.
 */
#include "core/Json.h"

#include <json/json.h>

#include <cstdlib>
#include <memory>

namespace json {

bool parse(const std::string& text, Json::Value& value) {
    value = Json::Value();
    const std::unique_ptr<Json::CharReader> reader(Json::CharReaderBuilder().newCharReader());
    // Deep nesting throws even here.
    try {
        return reader->parse(text.data(), text.data() + text.size(), &value, nullptr);
    } catch (const std::exception&) {
        value = Json::Value();
        return false;
    }
}

int parseAnswer(const std::string& text, Json::Value& result, bool needsResult) {
    result = Json::Value();
    Json::Value answer;
    int error = 0;
    // A text as "errno" does not convert to an integer, so {"errno": "5"} ends here with 1.
    // errorNumber() reads the same answer as 5.
    if (!parse(text, answer) || !read(answer, "errno", error)) return 1;
    if (error) return error;
    if (needsResult && !has(answer, "result")) return 1;
    // member() refers into the local answer, so the result has to be copied out before that goes
    // away. Without a "result" it becomes null.
    result = member(answer, "result");
    return 0;
}

int errorNumber(const Json::Value& answer) {
    const Json::Value& error = member(answer, "errno");
    if (!error.isString()) return integer(error, -1);
    const std::string text = error.asString();
    char* end = nullptr;
    const long number = std::strtol(text.c_str(), &end, 10);
    // "12" gives 12, while "12x" stops at the x and gives -1. The empty text needs its own test,
    // because strtol() then stops at the terminator just as after a complete number.
    return text.empty() || *end || number != int(number) ? -1 : int(number);
}

// The reference points into the object or to the library's shared null, so it must not outlive the
// object. Looking up a missing key adds nothing, since the object is const.
const Json::Value& member(const Json::Value& object, const char* key) {
    return object.isObject() ? object[key] : Json::Value::nullSingleton();
}

bool has(const Json::Value& object, const char* key) {
    return object.isObject() && object.isMember(key);
}

template <class T>
static bool readAs(const Json::Value& object, const char* key, T& target, Json::ValueType type,
                   T (Json::Value::*get)() const) {
    if (!has(object, key) || !object[key].isConvertibleTo(type)) return false;
    // The library's own test lets some numbers through that it then refuses to convert.
    try {
        // The target is assigned after the getter has returned, so an exception leaves its old
        // value in place.
        target = (object[key].*get)();
        return true;
    } catch (const std::exception&) {
        return false;
    }
}

bool read(const Json::Value& object, const char* key, std::int32_t& target) {
    return readAs(object, key, target, Json::intValue, &Json::Value::asInt);
}
bool read(const Json::Value& object, const char* key, std::uint32_t& target) {
    return readAs(object, key, target, Json::uintValue, &Json::Value::asUInt);
}
bool read(const Json::Value& object, const char* key, std::string& target) {
    return readAs(object, key, target, Json::stringValue, &Json::Value::asString);
}
bool read(const Json::Value& object, const char* key, bool& target) {
    return readAs(object, key, target, Json::booleanValue, &Json::Value::asBool);
}

// A value on its own is read like a member.
template <class T>
static T valueOr(const Json::Value& value, T otherwise) {
    // The wrapping object lets the type T pick the matching read(). The fallback serves as its
    // target: a text "abc" with the fallback 7 does not convert, so 7 comes back.
    Json::Value object(Json::objectValue);
    object["value"] = value;
    read(object, "value", otherwise);
    return otherwise;
}

int integer(const Json::Value& value, int otherwise) {
    return valueOr(value, std::int32_t(otherwise));
}
unsigned number(const Json::Value& value) {
    return valueOr(value, std::uint32_t(0));
}
std::string text(const Json::Value& value) {
    return valueOr(value, std::string());
}
bool boolean(const Json::Value& value) {
    return valueOr(value, false);
}

int integer(const Json::Value& object, const char* key) {
    std::int32_t value = 0;
    read(object, key, value);
    return value;
}

unsigned number(const Json::Value& object, const char* key) {
    std::uint32_t value = 0;
    read(object, key, value);
    return value;
}

std::string text(const Json::Value& object, const char* key) {
    std::string value;
    read(object, key, value);
    return value;
}

}  // namespace json
