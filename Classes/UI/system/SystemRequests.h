#pragma once
#include <string>

// What the player says of himself.
namespace character {

// Of a new account. The role is one of the figures to choose from.
void requestNew(const std::string& name, int role);
void requestName(const std::string& name);
// The server chooses for who takes any.
constexpr int anyCamp = 2;
void requestCamp(int camp);

}  // namespace character
