#pragma once
#include <functional>
#include <string>

// A text built like printf, with arguments checked by the compiler and without a buffer that could be too small.
// Texts from tables, scripts or the server are arguments, never the format.
std::string format(const char* text, ...) __attribute__((format(printf, 1, 2)));

// One line on the log, from any thread. Names things, never holds a token, key, password or full address.
void logLine(const char* text, ...) __attribute__((format(printf, 1, 2)));

// A second reader of all lines, called one at a time: the desktop program's log file, and the tests. Null ends it.
void setLogReader(std::function<void(const std::string&)> reader);
