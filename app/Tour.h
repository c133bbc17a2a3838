#pragma once
#include <functional>
#include <stdexcept>
#include <string>
#include <vector>

// A step of a tour, by the words its line begins with. It runs to its end while frames pass (hand::wait), and throws
// StepFailed when it cannot be done. Later parts of the program register steps of their own from their own files:
//   static const TourStep login("log in", [](const std::string& rest) { … });
struct TourStep {
    TourStep(std::string words, std::function<void(const std::string& rest)> run);
};

struct StepFailed : std::runtime_error {
    using std::runtime_error::runtime_error;
};

namespace tour {
struct Line {
    std::string file;
    int number;
    std::string text;
};

// Goes through a file of steps, one a line; empty lines and those after "#" are for the reader, and
// "include FILE" stands for the steps of that file. False when a step cannot be done or somebody has complained
// (base/Complain.h).
bool run(const std::string& path);
bool runStep(const std::string& line);
// Where a step leaves a file of that name: in the tour's folder.
std::string pathOf(const std::string& name);
// The frame in which the last step began that was no waiting.
unsigned lastAction();

// What the steps' arguments are made of: words, and texts in double quotes.
std::vector<std::string> words(const std::string& text);
// All numbers, or the step fails.
std::vector<float> numbers(const std::string& text, size_t count);
// Lets frames pass until the condition holds; the step fails when that takes longer in the game, and by
// the clock too where servers run by themselves.
void waitUntil(const std::function<bool()>& condition, float seconds, const std::string& what);
}  // namespace tour
