#pragma once
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/EditBox2.h"
#include "tests/panels/PanelTest.h"

// A player with an empty bag of ten places.
class ShopTest : public PanelTest {
protected:
    ShopTest() {
        user.name = "我";
        user.capacity = 10;
    }
};
