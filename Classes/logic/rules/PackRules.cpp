#include "logic/rules/PackRules.h"

#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "logic/records/Player.h"

namespace PackRules {

int places(const PileItem& stack) {
    const int most = tables().getItemConfig()->getItemInfo(stack.itemId).pile;
    const auto places = [most](int count) { return most < 1 ? count > 0 : (count + most - 1) / most; };
    return places(stack.bindingNum) + places(stack.unbindingNum);
}

}  // namespace PackRules
