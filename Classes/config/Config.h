#pragma once
#include "base/Ref.h"

// The base of all tables. Scripts hold tables like any other object, so a restart turns their values invalid.
class Config : public Ref {};
