#pragma once
#include "base/Handler.h"
#include "core/Pair.h"

// What a dialog, chooser or question calls when the player has answered.
using Callback = Handler<Pair&>;
