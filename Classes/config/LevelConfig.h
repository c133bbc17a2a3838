#pragma once
#include "config/Config.h"

// The experience curve of the levels 0 to 250. Any other level has 0.
class LevelConfig : public Config {
public:
    // All experience that a fighter has gathered when the level is complete.
    unsigned long getSumExpByLevel(int level) const;
    // The experience of this level alone.
    unsigned long getExpByLevel(int level) const;
};
