// Turns orders into pictures and frame sheets.
#pragma once

#include "Order.h"

#include <memory>
#include <string>
#include <vector>

class Canvas;

std::unique_ptr<Canvas> draw(const Order& order, bool opaque = false);
void savePicture(const Order& order, const std::string& folder);
// One texture and the property list that names its frames; see README.md.
void saveSheet(const std::string& name, const std::string& textureEnding, const std::vector<Order>& frames,
               const std::string& folder);

// A file to write below the folder, whose own folder is made when it is missing.
std::string prepared(const std::string& folder, const std::string& name);
