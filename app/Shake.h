#pragma once
#include <string>
#include <vector>

#include "app/Tour.h"

// With --shake a tour is played only up to one of its pictures, where the monkey takes over. tools/shake does so for
// all of them.
namespace shake {
// The picture's name without ".png"; empty when the tour is played as it stands.
std::string place();
// False when the tour has no such picture.
bool rewrite(std::vector<tour::Line>& lines);
}  // namespace shake
