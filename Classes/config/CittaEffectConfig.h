#pragma once
#include <array>

#include "config/Config.h"
#include "config/ItemPropConfig.h"
#include "config/TableReader.h"

struct CittaEffectInfor {
    int id = 0;
    int skill = 0;
    std::array<float, qv::BASIC_ATTRIBUTE_COUNT> values{};
};

// Both lookups answer id -1 for an effect that does not exist.
class CittaEffectConfig : public Config {
public:
    CittaEffectInfor getCittaEffectInforById(int id) const;
    // That the values lose their fractions here came with the game.
    CittaEffectInfor getCittaEffectInforBySkill(int skill) const;

private:
    TableReader file_{"config/cittaEffect.xml"};
};
