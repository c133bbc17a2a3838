/*
 * Drives the item windows from Lua and checks what a script gets back. The fixture shows an empty
 * scene and stores it in the global variable scene, which the scripts then use as parent.
 */
#include "tests/script/Scripts.h"

#include "scene/Scene.h"
#include "scene/Stage.h"
#include "time/FrameLoop.h"

struct item_scripts : Scripts {
    item_scripts() {
        Stage::get().showScene(Scene::create());
        run("scene = Stage:get():getScene()");
    }
    // Without the extra frame the removed scene could outlive the test.
    ~item_scripts() override {
        Stage::get().showScene(nullptr);
        FrameLoop::get().frame(0);
    }
};

// An unknown item, a missing parent or a kind without a window gives nil, and none of the calls
// may leave a child behind.
TEST_F(item_scripts, GetNilWhereNothingOpens) {
    for (const char* call :
         {"TipsAdapter:showItemInfoWithItemId(scene, 502)", "TipsAdapter:showItemInfoWithItemId(scene, -1)",
          "TipsAdapter:showItemInfoWithRunningNumber(scene, 39999)", "TipsAdapter:showItemInfoWithItemId(nil, 2200)",
          "TipsAdapter:showItemInfoWithItemId(nil, 1200)",
          "ItemInforItemView:createWithPackItemPageLua(nil, 502, 0, false)",
          "ItemInforEquipmentView:createWithLua(nil, 2200, 100)", "ItemInforTrumpView:createWithLua(nil, 30902)",
          "ItemInforTrumpView:createWithEqId(nil, 1590)", "ItemInforSkillView:createWithPackItemPageLua(nil, 101)",
          "ItemInforCittaView:createWithPackItemPageLua(nil, 21101)",
          "ItemInforSoulSkillView:createWithLua(nil, 8501, 0)"})
        EXPECT_EQ(eval(call), "nil") << call;
    EXPECT_EQ(eval("scene:getChildrenCount()"), "0");
}

TEST_F(item_scripts, AWindowKeptBeyondItsCloseIsAnError) {
    ASSERT_TRUE(run("window = ItemInforTrumpView:createWithEqId(scene, 1590)")) << log;
    EXPECT_EQ(eval("window:getZ()"), "100");
    run("window:removeFromParent()");
    // The frame frees the window; the script's variable remains, and using it must end in a Lua
    // error.
    FrameLoop::get().frame(0);
    EXPECT_EQ(eval("window:getZ()"), "invalid 'self' in function 'getZ'");
}
