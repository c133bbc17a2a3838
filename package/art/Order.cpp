/*
 * Turns a line of text into the orders it stands for and keeps the table of painters they name.
 * readOrder splits off the name, rowsOf expands the braces of name and rest together, and each row
 * is then read as size, motif, words and options. The name alone decides how many rows there are;
 * braces in the rest just pick values to match. Motif objects fill the table when they are
 * constructed, so a motif must exist before find is asked for it.
 */
#include "Order.h"

#include <cstdio>
#include <sstream>
#include <stdexcept>

std::string Order::word(size_t place, const std::string& otherwise) const {
    return place < words.size() ? words[place] : otherwise;
}

std::string Order::option(const std::string& key, const std::string& otherwise) const {
    auto found = options.find(key);
    return found == options.end() ? otherwise : found->second;
}

double Order::number(const std::string& key, double otherwise) const {
    auto found = options.find(key);
    return found == options.end() ? otherwise : std::stod(found->second);
}

// Pictures depend on this exact sequence: another shift, order of steps or word size would redraw
// whatever uses dice.
uint32_t Dice::next() {
    state_ ^= state_ << 13;
    state_ ^= state_ >> 17;
    state_ ^= state_ << 5;
    return state_ >> 3;
}

// FNV-1a, which wraps at 32 bits on purpose. The unsigned char keeps bytes above 127 from turning
// negative where char is signed.
uint32_t seedOf(const std::string& text) {
    uint32_t hash = 2166136261u;
    for (unsigned char letter : text) hash = (hash ^ letter) * 16777619u;
    return hash;
}

// The values of one pair of braces; "01..12" stands for numbers with as many digits as the first one shows.
static std::vector<std::string> valuesOf(const std::string& inside) {
    std::vector<std::string> values;
    std::stringstream list(inside + ",");  // so that the last value may be empty
    for (std::string value; std::getline(list, value, ',');) {
        size_t dots = value.find("..");
        if (dots == std::string::npos) {
            values.push_back(value);
            continue;
        }
        int last = std::stoi(value.substr(dots + 2));
        // The place of the dots is the number of digits to show: "01..12" gives 01, 02 and so on
        // to 12, while "8..10" gives 8, 9, 10.
        for (int number = std::stoi(value.substr(0, dots)); number <= last; ++number) {
            char text[32];
            std::snprintf(text, sizeof text, "%0*d", int(dots), number);
            values.emplace_back(text);
        }
    }
    return values;
}

namespace {
struct Braces {
    size_t from, to;
    size_t follows;  // which braces of the name, from 1; 0 when not said
    std::vector<std::string> values;
};
}  // namespace

static std::vector<Braces> bracesIn(const std::string& text) {
    std::vector<Braces> found;
    for (size_t from = text.find('{'); from != std::string::npos; from = text.find('{', from + 1)) {
        size_t to = text.find('}', from);
        if (to == std::string::npos) throw std::runtime_error("brace left open: " + text);
        std::string inside = text.substr(from + 1, to - from - 1);
        // The number before the colon has one digit: "{2:a,b}" follows the second braces and holds
        // a and b.
        size_t follows = inside.size() > 1 && inside[1] == ':' ? size_t(inside[0] - '0') : 0;
        found.push_back({from, to, follows, valuesOf(follows ? inside.substr(2) : inside)});
    }
    return found;
}

// Fills braces with the chosen values. The k-th braces after the name follow the k-th braces of the name, or those
// that "{2:..." names; when the name has one pair only, all follow it.
static std::string filled(const std::string& text, const std::vector<Braces>& braces,
                          const std::vector<size_t>& choice) {
    std::string result;
    size_t at = 0;
    for (size_t k = 0; k < braces.size(); ++k) {
        size_t follows = braces[k].follows ? braces[k].follows - 1 : choice.size() == 1 ? 0 : k;
        // Braces without a partner in the name take their first value. The remainder below lets a
        // short list repeat: {x,y} beside four names gives x, y, x, y.
        size_t chosen = follows < choice.size() ? choice[follows] : 0;
        result += text.substr(at, braces[k].from - at);
        result += braces[k].values[chosen % braces[k].values.size()];
        at = braces[k].to + 1;
    }
    return result + text.substr(at);
}

template <typename Visit>
static void eachChoice(const std::vector<Braces>& braces, Visit visit) {
    // Counts like an odometer with the last braces turning fastest: {a,b}{1,2} comes out as a1,
    // a2, b1, b2. Without braces it visits once, with an empty choice.
    std::vector<size_t> choice(braces.size(), 0);
    for (;;) {
        visit(choice);
        size_t k = braces.size();
        while (k > 0 && ++choice[k - 1] == braces[k - 1].values.size()) choice[--k] = 0;
        if (k == 0) return;
    }
}

std::vector<std::string> expand(const std::string& text) {
    std::vector<std::string> result;
    for (const Row& row : rowsOf(text, "")) result.push_back(row.name);
    return result;
}

std::vector<Row> rowsOf(const std::string& name, const std::string& rest) {
    std::vector<Row> rows;
    std::vector<Braces> names = bracesIn(name), others = bracesIn(rest);
    eachChoice(names, [&](const std::vector<size_t>& choice) {
        Row row{filled(name, names, choice), filled(rest, others, choice), 0, 1};
        // Just the last braces form the row of frames. "{a,b}_{1..3}" is two rows of three, with
        // index 0 to 2 in both.
        if (!names.empty()) {
            row.index = int(choice.back());
            row.count = int(names.back().values.size());
        }
        rows.push_back(row);
    });
    return rows;
}

std::vector<Order> readOrder(const std::string& line) {
    std::istringstream start(line);
    std::string name, rest;
    start >> name;
    std::getline(start, rest);

    std::vector<Order> orders;
    for (const Row& row : rowsOf(name, rest)) {
        Order order;
        order.name = row.name;
        order.index = row.index;
        order.count = row.count;
        order.seed = seedOf(order.name);
        std::istringstream words(row.rest);
        std::string size;
        words >> size >> order.motif;
        if (std::sscanf(size.c_str(), "%dx%d", &order.width, &order.height) != 2)
            throw std::runtime_error("no size: " + line);
        for (std::string word; words >> word;) {
            if (size_t equals = word.find('='); equals != std::string::npos)
                order.options[word.substr(0, equals)] = word.substr(equals + 1);
            else
                order.words.push_back(word);
        }
        // With cycle=4 the frame of index 5 becomes index 1 of 4.
        if (int cycle = int(order.number("cycle", 0)); cycle > 0) {  // long rows repeat a few pictures
            order.index %= cycle;
            order.count = cycle;
        }
        // This replaces the hash of the name, so frames with the same seed text share their dice.
        if (order.options.count("seed")) order.seed = seedOf(order.options["seed"]);
        orders.push_back(order);
    }
    return orders;
}

static std::map<std::string, MotifPainter>& motifs() {
    // Built at the first call, so static Motif objects in other files can register in whatever
    // order they are constructed.
    static std::map<std::string, MotifPainter> all;
    return all;
}

Motif::Motif(const char* name, MotifPainter painter) {
    motifs()[name] = std::move(painter);
}

const MotifPainter& Motif::find(const std::string& name) {
    auto found = motifs().find(name);
    if (found == motifs().end()) throw std::runtime_error("no motif is called " + name);
    return found->second;
}
