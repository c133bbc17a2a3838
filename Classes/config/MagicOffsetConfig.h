#pragma once
#include "config/Config.h"
#include "config/TableReader.h"

// The point of an effect's picture, in percent of its size, that is put on the target.
struct MagicOffsetInfo {
    int id = 0;
    float x = 0;
    float y = 0;
};

class MagicOffsetConfig : public Config {
public:
    MagicOffsetInfo getMagicOffsetInfoById(int id);

private:
    TableReader file_{"config/effectoffset.xml"};
    CachedTable<MagicOffsetInfo> effects_;
};
