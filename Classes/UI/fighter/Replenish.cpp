#include "UI/fighter/Replenish.h"

#include "UI/common/base/NotBuilt.h"

void fighter::askReplenish(int) {
    notBuilt("askReplenish");
}
