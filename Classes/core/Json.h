#pragma once
#include <json/forwards.h>

#include <cstdint>
#include <string>

// Reads JSON from outside without ever throwing. What the library converts is converted, a number read as text for
// instance; anything else of the wrong type counts as missing. Sources that look into values include <json/json.h>.
namespace json {

// False when the text is no JSON document.
bool parse(const std::string& text, Json::Value& value);
// The answer of the web service: {"errno": 0, "result": …}. 0 on success, the service's own number, or 1 when the text
// is nothing of the kind. Some answers do without a result.
int parseAnswer(const std::string& text, Json::Value& result, bool needsResult = true);

// The "errno" of an answer, also when the service has written it as a text; -1 when it says nothing of the kind. For
// readers that need more than parseAnswer() tells.
int errorNumber(const Json::Value& answer);

// Null when the value is no object or has no such member.
const Json::Value& member(const Json::Value& object, const char* key);
bool has(const Json::Value& object, const char* key);

// Stores the member when it is there and fits; otherwise the target keeps its value.
bool read(const Json::Value& object, const char* key, std::int32_t& target);
bool read(const Json::Value& object, const char* key, std::uint32_t& target);
bool read(const Json::Value& object, const char* key, std::string& target);
bool read(const Json::Value& object, const char* key, bool& target);

// A value, or a neutral one.
int integer(const Json::Value& value, int otherwise = 0);
unsigned number(const Json::Value& value);
std::string text(const Json::Value& value);
bool boolean(const Json::Value& value);
int integer(const Json::Value& object, const char* key);
unsigned number(const Json::Value& object, const char* key);
std::string text(const Json::Value& object, const char* key);

}  // namespace json
