// The step "go home": back to the bare home scene, by nothing but what a player sees.
#include <random>

#include "UI/common/base/Dialog.h"
#include "UI/common/widgets/SpriteButton.h"
#include "UI/panels/StripPanel.h"
#include "app/Follow.h"
#include "app/Hand.h"
#include "app/PictureCheck.h"
#include "app/Sight.h"
#include "app/Tour.h"
#include "app/TourSetting.h"
#include "core/CommonUI.h"
#include "core/SceneBase.h"
#include "input/Keys.h"
#include "scene/Stage.h"
#include "time/FrameLoop.h"

namespace {

constexpr int tries = 120;
const std::vector<std::string> waysOn{"battle/skip.png", "battle/ok.png",     "login/start.png", "new/send.png",
                                      "/close.png",      "chat/btnClick.png", "取消",            "确定",
                                      "跳过"};

std::vector<Point> waysOut() {
    const bool isModal = dynamic_cast<Dialog*>(sight::topDialog());
    std::vector<Point> places;
    for (const sight::Seen& seen : sight::all())
        if ((seen.inFront || !isModal) && dynamic_cast<SpriteButton*>(seen.node) && seen.shows(middleOf(seen.node)) &&
            (sight::promisesToClose(seen.node) || sight::showsOneOf(seen.node, waysOn)))
            places.push_back(middleOf(seen.node));
    return places;
}

bool isHome() {
    const SceneBase* scene = CommonUI::sharedCommonUI()->getCurrentScene();
    Node* top = sight::topDialog();
    return scene && scene->getSceneType() == SceneType_Home && (!top || dynamic_cast<StripPanel*>(top));
}

void goHome(const std::string&) {
    // By lot, or a question's "取消" would undo the button that has asked it for ever.
    std::mt19937 lot;
    const Size window = Stage::get().getSize();
    // What he pressed last may open something when its answer comes.
    const int lateFrames = int(tour::answerDelay() / FrameLoop::get().getInterval());
    for (int i = 0; i < tries; ++i) {
        pictureCheck::settle();
        // Whom the tutorial leads is not lost either.
        if (isHome() || follow::pointer()) {
            hand::wait(lateFrames);
            if (isHome() || follow::pointer()) return;
        }
        if (const std::vector<Point> ways = waysOut(); !ways.empty() && i % 4 != 3) {
            hand::tap(ways[lot() % ways.size()]);
            continue;
        }
        keys::back();
        // Beside a dialog, or on a story.
        hand::tap(lot() % 2 ? Point(2, window.height / 2) : Point(window.width / 2, 2));
        hand::wait(60);
    }
    throw StepFailed("nothing in sight leads there");
}

const TourStep step("go home", goHome);

}  // namespace
