#include "core/EventType.h"

#include <cstring>
#include <map>
#include <string>

const char* eventName(EventType type) {
    switch (int(type)) {
#define EVENT(number, name, scripted) \
    case number:                      \
        return "EventType_" #name;
        EVENT_TYPES(EVENT)
#undef EVENT
    }
    // Texts for numbers that only scripts use stay valid for the life of the process.
    static auto& others = *new std::map<int, std::string>;
    auto& text = others[type];
    if (text.empty()) text = std::to_string(int(type));
    return text.c_str();
}

EventType eventByName(const char* name) {
    if (!std::strncmp(name, "EventType_", 10)) name += 10;
#define EVENT(number, text, scripted) \
    if (!std::strcmp(name, #text)) return EventType(number);
    EVENT_TYPES(EVENT)
#undef EVENT
    return EventType(0);
}
