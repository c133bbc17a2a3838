#pragma once
#include <optional>

#include "UI/common/guide/NewbieDlg.h"

// The step "follow": a newcomer who does what the tutorial shows him, and nothing else.
namespace follow {
// Where the tutorial points, unless something covers it.
std::optional<NewbieDlg::Pointer> pointer();
}  // namespace follow
