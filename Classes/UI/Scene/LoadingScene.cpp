/*
 * Asks the loading manager for the percentage in each frame, shows the matching text and sends a
 * runner along the bar in steps of a tenth of a second. A black cover lies over the bar to the
 * right of the runner, so the runner's place, not the percentage, decides how much is seen. At 100
 * both vanish and the whole bar shows.
 */
#include <random>

#include "UI/common/base/GameScene.h"
#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/PlayFrames.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/StrokeLabel.h"
#include "base/Log.h"
#include "draw/Sprite.h"
#include "platform/LoadingManager.h"
#include "scene/Layer.h"
#include "scene/Motions.h"
#include "time/WallClock.h"

// How far the loading has come, until the home scene takes over: a figure runs along a bar and uncovers it.
class LoadingScene : public GameScene {
public:
    LoadingScene() : GameScene(SceneType_Loading) {}

    void init() override {
        // The clock is the seed; a remainder of 0 to 4 plus 1 names one of five pictures.
        const int picture = int(std::mt19937(unsigned(wallClock::seconds()))() % 5) + 1;
        Sprite* background = putPicture(this, format("loading/background/%d.jpg", picture), {50, 50}, 1);

        bar_ = putPicture(background, "aaa/loading/progress.png", {50, 16.5f});
        putPicture(background, "aaa/loading/frame.png", {50, 16.5f}, 2);

        cover_ = ColourLayer::create(Colour::black, bar_->getContentSize());
        bar_->addChild(cover_, 1);
        // coverTheRest() reckons with the middle of the cover.
        cover_->setPlacedByAnchor(true);
        ui().setPosition(cover_, 50, 50);
        runner_ =
            put(bar_,
                playFrames({.sheet = "zzz/loading.plist", .format = "loading_%04d.png", .last = 8}, {.times = forever}),
                {0, 50}, 3);

        text_ = put(background, ui().createStrokeLabel_Lang(" ", 240, 12, 12, Align::Centre, UIAdapter::light),
                    {50, 11.5f});
    }

    void update(float dt) override {
        GameScene::update(dt);
        timer_ += dt;
        const int percent = LoadingManager::sharedLoadingManager()->getPercent();
        updateProgressText(percent);
        // Between steps just the cover follows the runner. A step takes as long as this wait, so
        // the runner moves on without stopping. At 100 nothing is waited for.
        if (percent < 100 && timer_ < 0.1f) return coverTheRest();
        timer_ = 0;
        if (percent >= 100) {
            cover_->setVisible(false);
            runner_->setVisible(false);
        } else if (percent > lastPercent_) {
            const Size bar = bar_->getContentSize();
            // On a bar 500 wide, 40 percent sends the runner to x 200.
            runner_->runMotion(MoveTo::create(0.1f, {bar.width * float(percent) / 100, bar.height / 2}));
        }
        lastPercent_ = percent;
    }

private:
    // Everything to the right of the runner.
    void coverTheRest() {
        // With the runner at 0.4 of the bar, the cover shrinks to 0.6 and its middle moves to 70
        // percent, so it reaches from 40 to 100.
        const float done = runner_->getPositionX() / bar_->getContentSize().width;
        cover_->setScaleX(1 - done);
        ui().setPosition(cover_, (1 + done) * 50, 50);
    }

    // Between 60 and 100 there is nothing to wait for.
    void updateProgressText(int percent) {
        const char* text = percent <= 20    ? "(1/3)加载地图场景..."
                           : percent <= 40  ? "(2/3)加载界面资源..."
                           : percent <= 60  ? "(3/3)加载角色形象..."
                           : percent == 100 ? "加载完成，游戏即将开始..."
                                            : "";
        // This runs in each frame, so the label is touched just when the text changes.
        if (shown_ == text) return;
        shown_ = text;
        text_->setString(text);
    }

    RefPtr<Sprite> bar_, runner_;
    RefPtr<ColourLayer> cover_;
    RefPtr<StrokeLabel> text_;
    std::string shown_;
    float timer_ = 0;
    int lastPercent_ = 0;
};
static const SceneEntry<LoadingScene> entry(SceneType_Loading);
