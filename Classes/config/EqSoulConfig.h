/*
 * Gives the attribute values for a soul level, as a plain record that the caller owns and that
 * starts at zero throughout.
 */
#pragma once
#include "config/Config.h"
#include "config/TableReader.h"

struct EqSoulInfor {
    int level = 0;
    int attack = 0;
    int defend = 0;
    int critical = 0;
    int pierce = 0;
    int action = 0;
    int tough = 0;
    float criticaldmg = 0;
    int hp = 0;
};

class EqSoulConfig : public Config {
public:
    EqSoulInfor getEqSoulInforByLevel(int level) const;

private:
    TableReader file_{"config/eqSoul.xml"};
};
