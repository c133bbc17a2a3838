#pragma once
#include <string>

#include "base/Geometry.h"

// The front door: what happens when the app has started, goes to the background and comes back.
namespace launch {

// Display, writable directory, manifest, scripts, then the start of the game. The frame size is set on the stage.
bool didFinishLaunching();
void didEnterBackground();
void willEnterForeground();

// Points for a frame of that many pixels.
Size designSize(Size frame);
void initLocalStorage();
std::string getSDCardPath();

}  // namespace launch
