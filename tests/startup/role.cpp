/*
 * Walks a new player through the choice of a name and reads the answer on the screen. Names that
 * are blank, too long or taken must leave him in the scene with a message, so the tries follow one
 * another in the same scene. Only the last name leads on to loading.
 */
#include "UI/common/widgets/EditBox2.h"
#include "UI/common/widgets/SpriteButton.h"
#include "app/Hand.h"
#include "core/SceneBase.h"
#include "tests/startup/Road.h"

namespace {

struct startup_role : testing::Test, RoadToGame {
    // What a player reads after he has sent this name.
    bool answers(const std::string& name, const std::string& text) {
        for (const auto& child : hand::find("new/input.png")->getChildren())
            if (auto* field = dynamic_cast<EditBox2*>(child.get())) field->setText(name);
        // The picture is only the button's face; the button that can be pressed is its parent.
        dynamic_cast<SpriteButton*>(hand::find("new/send.png")->getParent())->press();
        return until([&] { return hand::find(text); }, 0.05f);
    }
    static bool isScene(SceneType type) {
        return CommonUI::sharedCommonUI()->getCurrentScene()->getSceneType() == type;
    }
};

}  // namespace

TEST_F(startup_role, OnlyAFitNameLeadsOn) {
    askVersion();
    logIn();
    PlatformLogic::sharedPlatformLogic()->login(1);
    ASSERT_TRUE(until([] { return isScene(SceneType_New) && hand::find("new/send.png"); }));
    EXPECT_TRUE(answers(" ", "请输入角色名"));
    EXPECT_TRUE(answers("一二三四五六", "角色名最多5个字"));
    EXPECT_TRUE(answers("何归", "角色名已被使用"));
    // He takes a minute over the next one.
    int frames = 0;
    // 1200 steps of 0.05 seconds make the 60 seconds. The condition does nothing but count the
    // steps.
    until([&] { return ++frames > 1200; }, 0.05f);
    EXPECT_TRUE(answers("阿九", "loading"));
    EXPECT_TRUE(isScene(SceneType_Loading));
}
