#pragma once
#include "scene/Layer.h"

struct ClanRankItem;

// A row of the clan ranking: rank, name and score.
class RankTitle : public Layer {
public:
    // The size is in points.
    static RankTitle* create(float width, float height, const ClanRankItem& item);
};
