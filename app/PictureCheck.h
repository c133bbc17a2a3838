#pragma once
#include <string>
#include <vector>

// The faults of a picture that a program can see, in the topmost dialog or else in the scene's panels: texts over each
// other, outside the window or under a button that is not their own, and enabled buttons that a tap does not reach.
// What is clipped away, or lies under a later picture that is no button's, does not count.
namespace pictureCheck {
// Lets frames pass until answers have come, dialogs have slid in and buttons stand still; three seconds at most.
void settle();
// One line for each.
std::vector<std::string> findings();
}  // namespace pictureCheck
