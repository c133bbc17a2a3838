#include "logic/GameLogic.h"

GameLogic* GameLogic::sharedGameLogic() {
    // Never destroyed: whoever dies at the end of the program may still ask.
    static auto* const rules = new GameLogic;
    return rules;
}
