#pragma once
#include <string>

// Where this checkout and its build lie, without a slash at the end. Only one source knows, so that the compiler cache
// can share all others between checkouts.
std::string sourceFolder();
std::string buildFolder();
