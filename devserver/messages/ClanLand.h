#pragma once

namespace devserver {

struct Request;

// What nobody asks for: whether the dealer is there, and whether the array's reward is open and still to be had.
void welcomeToLand(Request& request);

}  // namespace devserver
