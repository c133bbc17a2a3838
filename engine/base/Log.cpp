/*
 * Formats texts like printf and sends them to stderr and to up to two readers. complain passes its
 * text through logLine first and then to the complaint reader. One mutex guards the output and
 * both readers, so lines from several threads do not mix.
 */
#include "base/Log.h"

#include <cstdarg>
#include <cstdio>
#include <mutex>

#include "base/Complain.h"

namespace {
std::string formatList(const char* text, va_list arguments) {
    va_list again;
    // Measuring uses up a va_list, so the first pass runs on a copy.
    va_copy(again, arguments);
    int length = std::vsnprintf(nullptr, 0, text, again);
    va_end(again);
    if (length <= 0) return {};
    std::string result(size_t(length), '\0');
    std::vsnprintf(result.data(), result.size() + 1, text, arguments);
    return result;
}

// Never destroyed: worker threads may still write when the program ends.
struct Sink {
    std::mutex mutex;
    std::function<void(const std::string&)> reader, complaintReader;
};
Sink& sink() {
    static auto* one = new Sink;
    return *one;
}
}  // namespace

std::string format(const char* text, ...) {
    va_list arguments;
    va_start(arguments, text);
    std::string result = formatList(text, arguments);
    va_end(arguments);
    return result;
}

void logLine(const char* text, ...) {
    va_list arguments;
    va_start(arguments, text);
    std::string line = formatList(text, arguments);
    va_end(arguments);
    while (!line.empty() && line.back() == '\n') line.pop_back();
    std::lock_guard lock(sink().mutex);
    std::fprintf(stderr, "%s\n", line.c_str());
    // Runs under the lock, so a reader must not log, complain or set a reader itself: one thread
    // cannot lock this mutex twice.
    if (sink().reader) sink().reader(line);
}

void setLogReader(std::function<void(const std::string&)> reader) {
    std::lock_guard lock(sink().mutex);
    sink().reader = std::move(reader);
}

void complain(const char* text, ...) {
    va_list arguments;
    va_start(arguments, text);
    const std::string line = formatList(text, arguments);
    va_end(arguments);
    // logLine has let go of the mutex before it is taken again below. The text goes as an argument
    // because it may hold percent signs.
    logLine("%s", line.c_str());
    std::lock_guard lock(sink().mutex);
    if (sink().complaintReader) sink().complaintReader(line);
}

void setComplaintReader(std::function<void(const std::string&)> reader) {
    std::lock_guard lock(sink().mutex);
    sink().complaintReader = std::move(reader);
}
