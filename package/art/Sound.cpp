/*
 * Turns beat words into a 16-bit WAV file with one channel. saveSound settles the notes, taking
 * the given words or letting song make up a tune, then pluck and noise add the parts of each beat
 * to one shared buffer, which is scaled and written last. As both only add, sounds can overlap and
 * a string rings on past its beat. The noise is seeded from the name, the tune from its own
 * number.
 */
#include "Sound.h"

#include "Order.h"
#include "Picture.h"

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <fstream>
#include <numbers>
#include <sstream>

constexpr int rate = 16000;
constexpr double middleNote = 293.7;  // hertz

// A string that was plucked: noise that runs round a loop and loses its edge there.
static void pluck(std::vector<float>& sound, size_t start, int note, uint32_t seed) {
    Dice dice(seed + uint32_t(note) * 7 + 1);
    // One period long, so the size sets the pitch: 16000 / 293.7 gives 54 samples for note 0, and
    // note 12 gets 27, an octave higher.
    std::vector<float> loop(size_t(rate / (middleNote * std::pow(2.0, note / 12.0))));
    for (float& value : loop) value = float(dice.real(-0.5, 0.5));
    size_t length = size_t(rate * 1.6), at = 0;
    for (size_t i = start; i < std::min(sound.size(), start + length); ++i) {
        size_t next = (at + 1) % loop.size();
        sound[i] += loop[at] * float(1 - double(i - start) / double(length));
        // Averaging neighbours dulls the tone on every round, and 0.498 instead of 0.5 also lets
        // it die away.
        loop[at] = (loop[at] + loop[next]) * 0.498f;
        at = next;
    }
}

static void noise(std::vector<float>& sound, size_t start, const std::string& kind, uint32_t seed) {
    Dice dice(seed);
    double length = kind == "air" ? 0.35 : kind == "hit" ? 0.18 : 0.4, smooth = 0;
    for (size_t i = start; i < std::min(sound.size(), start + size_t(rate * length)); ++i) {
        double time = double(i - start) / rate, part = time / length;
        if (kind == "drum") {
            // The pitch starts at 70 + 4 * 30 = 190 hertz and falls towards 70.
            double wave = std::sin(2 * std::numbers::pi * (70 * time + 4 * (1 - std::exp(-time * 30))));
            sound[i] += float(wave * 0.6 * std::pow(1 - part, 2));
            continue;
        }
        smooth += (dice.real(-1, 1) - smooth) * (kind == "air" ? 0.25 : 0.6);
        double shape = kind == "air" ? std::sin(part * std::numbers::pi) * 0.4 : std::pow(1 - part, 3) * 0.7;
        sound[i] += float(smooth * shape);
    }
}

static std::vector<std::string> song(uint32_t seed, int bars) {
    constexpr int scale[] = {-12, -10, -7, -5, -3, 0, 2, 5, 7, 9, 12};
    Dice dice(seed);
    std::vector<std::string> words;
    int place = 5;
    for (int beat = 0; beat < bars * 8; ++beat) {
        std::string word = beat % 8 == 0 ? std::to_string(scale[dice.below(3)]) + "+" : "";
        // The tune wanders on indices 3 to 10, above the three bass notes, and moves on even
        // during a rest.
        place = std::clamp(place + dice.below(5) - 2, 3, 10);
        bool rest = beat % 8 != 0 && dice.below(3) == 0;
        words.push_back(rest ? "-" : word + std::to_string(scale[place]));
    }
    return words;
}

template <typename Number>
static void put(std::ostream& out, Number value) {
    // Lowest byte first, as WAV wants it on any machine: a 32-bit 16 becomes 10 00 00 00 in hex.
    for (size_t i = 0; i < sizeof value; ++i) out.put(char(uint64_t(value) >> (8 * i) & 255));
}

void saveSound(const std::string& name, std::vector<std::string> words, const std::string& folder) {
    double beat = std::stod(words.at(0));
    words.erase(words.begin());
    uint32_t seed = seedOf(name);
    bool looping = !words.empty() && words[0] == "song";
    std::vector<std::string> notes = looping ? song(uint32_t(std::stoi(words.at(1))), std::stoi(words.at(2))) : words;
    if (looping && words.size() > 3) {  // the fights have a drum under the tune
        for (size_t i = 0; i < notes.size(); i += 2) notes[i] = (notes[i] == "-" ? "" : notes[i] + "+") + "drum";
    }

    // A tune gets no tail, so that it repeats on the beat; other sounds get a quarter second to
    // ring out.
    std::vector<float> sound(size_t((double(notes.size()) * beat + (looping ? 0 : 0.25)) * rate));
    for (size_t i = 0; i < notes.size(); ++i) {
        std::istringstream together(notes[i]);
        for (std::string part; std::getline(together, part, '+');) {
            size_t start = size_t(double(i) * beat * rate);
            if (part == "drum" || part == "hit" || part == "air")
                noise(sound, start, part, seed);
            else if (part != "-")
                pluck(sound, start, std::stoi(part), seed);
        }
    }

    std::ofstream file(prepared(folder, name), std::ios::binary);
    uint32_t bytes = uint32_t(sound.size() * 2);
    file << "RIFF";
    // Counts what follows this field: 4 bytes of "WAVE", 24 of format, 8 of data header, then the
    // samples.
    put(file, bytes + 36);
    file << "WAVEfmt ";
    // 16 bytes: plain samples, one channel, the rate in samples and in bytes, the bytes and bits of a sample.
    put(file, uint32_t(16));
    put(file, uint16_t(1));
    put(file, uint16_t(1));
    put(file, uint32_t(rate));
    put(file, uint32_t(rate * 2));
    put(file, uint16_t(2));
    put(file, uint16_t(16));
    file << "data";
    put(file, bytes);
    for (size_t i = 0; i < sound.size(); ++i) {
        // Fades the last 800 samples, against a click at the end; a loop must keep its level.
        double end = looping ? 1 : std::min(1.0, double(sound.size() - i) / (rate * 0.05));
        put(file, int16_t(std::clamp(sound[i] * 0.6 * end, -1.0, 1.0) * 32000));
    }
}
