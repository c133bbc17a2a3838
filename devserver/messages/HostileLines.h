#pragma once
#include <string>
#include <vector>

namespace devserver {

// Chat lines that a spiteful player could send, the long ones as long as a message allows.
std::vector<std::string> hostileLines();

}  // namespace devserver
