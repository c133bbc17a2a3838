#include "logic/FighterLook.h"

#include <algorithm>
#include <array>

#include "config/ConfigManager.h"
#include "config/FighterConfig.h"
#include "logic/DataManager.h"
#include "logic/records/Player.h"
#include "logic/rules/FighterRules.h"

namespace FighterLook {

std::string fighterName(int fighterId) {
    if (FighterRules::isCharacter(fighterId)) return model().getUser().name;
    return tables().getFighterConfig()->getFighterInfo(fighterId).name;
}

int potentialClass(float potential) {
    // Doubles, so that a potential of 1.8, as a float a little less, stays below the last step. It came with the game.
    static constexpr std::array<double, 4> steps{1.0, 1.2, 1.5, 1.8};
    return int(std::upper_bound(steps.begin(), steps.end(), double(potential)) - steps.begin());
}

}  // namespace FighterLook
