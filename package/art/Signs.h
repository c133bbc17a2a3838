// The signs that icons, buttons and marks are made of. A name that no sign has is written as letters.
#pragma once

#include "Canvas.h"

struct SignColours {
    Colour main = tone::bright, accent = tone::jade, edge = tone::ink;
};

void drawSign(Canvas& canvas, const std::string& name, double x, double y, double radius,
              const SignColours& colours = {});

// A name along the foot of a picture, on a dark strip; nothing for an empty one.
void drawFootName(Canvas& canvas, const std::string& name);
