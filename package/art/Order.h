// One line of a list: a name, a size, a motif and what the motif wants to know.
#pragma once

#include <cstdint>
#include <functional>
#include <map>
#include <string>
#include <vector>

class Canvas;

struct Order {
    std::string name, motif;
    int width = 0, height = 0;
    std::vector<std::string> words;              // what follows the motif
    std::map<std::string, std::string> options;  // the words of the form key=value
    int index = 0, count = 1;                    // place in the row of names that the line stands for
    uint32_t seed = 0;                           // the same name is always drawn the same

    std::string word(size_t place, const std::string& otherwise = "") const;
    std::string option(const std::string& key, const std::string& otherwise = "") const;
    double number(const std::string& key, double otherwise) const;
    // How far the row has come: phase() for what goes round for ever, progress() for what happens once.
    double phase() const { return count > 1 ? double(index) / count : 0; }
    double progress() const { return count > 1 ? double(index) / (count - 1) : 1; }
};

// All that a line stands for: "a_{1..3}.png 8x8 title {x,y,z}" is three pictures, each with its own letter.
struct Row {
    std::string name, rest;
    int index, count;
};
std::vector<Row> rowsOf(const std::string& name, const std::string& rest);
std::vector<std::string> expand(const std::string& text);
std::vector<Order> readOrder(const std::string& line);

// Random numbers that are the same on every machine.
class Dice {
public:
    explicit Dice(uint32_t seed) : state_(seed * 2654435761u + 12345u) {}
    uint32_t next();
    double real(double from, double to) { return from + (to - from) * (next() % 10000) / 10000.0; }
    int below(int count) { return int(next() % uint32_t(count)); }

private:
    uint32_t state_;
};
uint32_t seedOf(const std::string& text);

// A motif registers itself under the name that the lists use.
using MotifPainter = std::function<void(Canvas&, const Order&)>;
struct Motif {
    Motif(const char* name, MotifPainter painter);
    static const MotifPainter& find(const std::string& name);
};
