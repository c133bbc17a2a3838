// Short tones in place of the game's sounds: plucked strings, a drum and a rush of air.
#pragma once

#include <string>
#include <vector>

// The first word is the length of a beat in seconds, the others are played one after another, each for a beat: a note
// ("0" is the middle one, others count half tones up or down), "drum", "hit", "air" or "-" for silence; "5+drum" sounds
// together. "song SEED BARS [drum]" makes up a tune.
void saveSound(const std::string& name, std::vector<std::string> words, const std::string& folder);
