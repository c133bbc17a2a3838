#include "UI/clan/RankTitle.h"

#include "UI/common/base/NotBuilt.h"

RankTitle* RankTitle::create(float, float, const ClanRankItem&) {
    return notBuilt("RankTitle");
}
