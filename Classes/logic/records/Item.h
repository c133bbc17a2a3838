#pragma once
#include <cstdint>
#include <list>
#include <vector>

struct ExProp {
    std::uint8_t type = 0;      // 1 to 9, see PurifyRules
    std::uint16_t exValue = 0;  // points for types 1 and 2, else tenths
};

// How far a trump has grown.
struct Trump {
    std::uint8_t currentLevel = 0;  // its rank, up to UpgradeRules::highestRank
    std::uint32_t currentExp = 0;   // from melting; MeltRules has the levels that follow from it
};

// The soul levels infused into a piece, and the formulas of the next infusion.
struct Soul {
    std::uint16_t soul1 = 0;
    std::uint16_t soul2 = 0;
    std::uint16_t soul3 = 0;
    std::uint16_t soul4 = 0;
    std::uint8_t formula1 = 0;
    std::uint8_t formula2 = 0;
    std::uint8_t formula3 = 0;
};

// One attribute of a seal, in percent.
struct attrib_info_type {
    std::int16_t attribType = 0;
    std::int16_t attribValue = 0;
};

// A seal set into an artefact.
struct mosaic_info_type {
    std::uint32_t mosaicId = 0;
    std::vector<attrib_info_type> attribs;
};

// How far an artefact has grown. Both levels count from 0 and are shown from 1.
struct god_weapon_info {
    std::uint8_t currentLevel = 0;  // from smelting
    std::uint32_t currentExp = 0;
    std::uint8_t current_skill_Level = 0;
    std::vector<mosaic_info_type> mosaicInfos;  // one for each slot that is sealed
};

// One piece of equipment. eqId says what it is, itemId which one it is.
struct Equipment {
    std::uint16_t eqId = 0;    // the row of the item table
    std::uint32_t itemId = 0;  // the instance; 0 is none
    std::uint8_t binding = 0;
    std::uint8_t enhanceLevel = 0;
    std::list<std::uint16_t> jewelIds;  // in socket order; 0 is an empty hole
    std::list<ExProp> exProps;
    Trump trump;
    Soul soul;
    god_weapon_info god_weapon;
};
