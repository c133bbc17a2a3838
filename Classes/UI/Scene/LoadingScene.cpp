#include <random>

#include "UI/common/base/GameScene.h"
#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/PlayFrames.h"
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
        UIAdapter& ui = *UIAdapter::sharedUIAdapter();
        const int picture = int(std::mt19937(unsigned(wallClock::seconds()))() % 5) + 1;
        Sprite* background = Sprite::create(format("loading/background/%d.jpg", picture));
        addChild(background, 1);
        ui.setPosition(background, 50, 50);

        bar_ = Sprite::create("aaa/loading/progress.png");
        background->addChild(bar_);
        ui.setPosition(bar_, 50, 16.5f);
        Sprite* frame = Sprite::create("aaa/loading/frame.png");
        background->addChild(frame, 2);
        ui.setPosition(frame, 50, 16.5f);

        cover_ = ColourLayer::create(Colour::black, bar_->getContentSize());
        bar_->addChild(cover_, 1);
        cover_->setPlacedByAnchor(true);
        ui.setPosition(cover_, 50, 50);
        runner_ = playFrames({.sheet = "zzz/loading.plist", .format = "loading_%04d.png", .last = 8}, {.times = 0});
        bar_->addChild(runner_, 3);
        ui.setPosition(runner_, 0, 50);

        text_ = ui.createStrokeLabel(" ", 240, 12, 12, Align::Centre, UIAdapter::light);
        text_->setLang(true);
        background->addChild(text_);
        ui.setPosition(text_, 50, 11.5f);
    }

    void update(float dt) override {
        GameScene::update(dt);
        timer_ += dt;
        const int percent = LoadingManager::sharedLoadingManager()->getPercent();
        updateProgressText(percent);
        if (percent < 100 && timer_ < 0.1f) return coverTheRest();
        timer_ = 0;
        if (percent >= 100) {
            cover_->setVisible(false);
            runner_->setVisible(false);
        } else if (percent > lastPercent_) {
            const Size bar = bar_->getContentSize();
            runner_->runMotion(MoveTo::create(0.1f, {bar.width * float(percent) / 100, bar.height / 2}));
        }
        lastPercent_ = percent;
    }

private:
    // Everything to the right of the runner.
    void coverTheRest() {
        const float done = runner_->getPositionX() / bar_->getContentSize().width;
        cover_->setScaleX(1 - done);
        UIAdapter::sharedUIAdapter()->setPosition(cover_, (1 + done) * 50, 50);
    }

    void updateProgressText(int percent) {
        const char* text = percent <= 20    ? "(1/3)加载地图场景..."
                           : percent <= 40  ? "(2/3)加载界面资源..."
                           : percent <= 60  ? "(3/3)加载角色形象..."
                           : percent == 100 ? "加载完成，游戏即将开始..."
                                            : "";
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
