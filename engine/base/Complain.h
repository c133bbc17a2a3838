#pragma once
#include <functional>
#include <string>

// A line on the log about something that somebody has to mend: a missing picture, a script error, a request that nobody
// answers. The program goes on, but a tour fails by it. From any thread.
void complain(const char* text, ...) __attribute__((format(printf, 1, 2)));

// Hears every complaint, one at a time. Null ends it.
void setComplaintReader(std::function<void(const std::string&)> reader);
