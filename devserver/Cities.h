#pragma once
#include "logic/records/Scene.h"

namespace devserver {

// The city of the sample package in which this building stands, with the people in it and the player at the building.
City cityAt(int building);

}  // namespace devserver
