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
    // In double precision a potential of 1.8 is still below the last step, and one of 1.2 has reached its own.
    static constexpr std::array<double, 4> steps{1.0, 1.2, 1.5, 1.8};
    return int(std::upper_bound(steps.begin(), steps.end(), double(potential)) - steps.begin());
}

}  // namespace FighterLook
