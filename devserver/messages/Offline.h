#pragma once
#include "devserver/replies/Reply.h"

namespace devserver {

// What the setting "offline" lets the player have gained while he was away.
Reply offlineGain();

}  // namespace devserver
