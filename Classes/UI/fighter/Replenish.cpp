/*
 * Wraps the request for full cultivation in a question, so that it is sent only after a yes.
 */
#include "UI/fighter/Replenish.h"

#include "UI/common/kit/ScreenKit.h"
#include "UI/fighter/FighterRequests.h"

void fighter::askReplenish(int fighterId) {
    ask({.title = "提示",
         .text = "使用包裹中的道法金丹补充修为？（将优先使用持有的最高品质的道法金丹进行补充，可能会浪费部分修为",
         .yes = [fighterId] { requestFullCultivation(fighterId); }});
}
