#pragma once

// What the operating system tells an app about its life.
namespace launch {
bool start();
void enterBackground();
void enterForeground();
}  // namespace launch
