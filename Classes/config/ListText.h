#pragma once
#include <cstddef>
#include <string>
#include <vector>

// Numbers and lists as the tables write them into one attribute.
namespace ListText {

// The number that the text begins with, 0 without one.
int integer(const std::string& text);
double decimal(const std::string& text);
// A decimal without its fraction, held to the range of an integer.
int whole(const std::string& text);

// Lists of numbers look alike and differ in which pieces keep their fraction. That came with the game.
enum class KeepFractions { OfLast, OfAll };
// "3,5,7" is 3, 5, 7. An empty piece is 0, so an empty text is one 0.
std::vector<float> numbers(const std::string& text, KeepFractions kept);
// The same with a fixed length, and OfLast: zeros at the end of a short list, further pieces dropped.
std::vector<float> numbers(const std::string& text, std::size_t size);
// A place on a picture: at least x and y.
std::vector<float> position(const std::string& text, KeepFractions kept);
std::vector<int> integers(const std::string& text, std::size_t size);
std::string lastPiece(const std::string& text);
std::vector<std::string> pieces(const std::string& text, const std::string& separator);

// One entry of "1001,2|1002,5". With more than two parts the last two count, with one there is no key. Each user has
// its own rule for entries that are no pair.
struct Entry {
    std::string key;
    std::string value;
    int parts = 1;
};
std::vector<Entry> entries(const std::string& text, const std::string& separator);

}  // namespace ListText
