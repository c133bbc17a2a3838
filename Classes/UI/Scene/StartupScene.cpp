/*
 * Builds the common look and writes its texts. status_ exists only after buildLook and fileLine_
 * only after addFileLine, and both are written without a test, so those calls have to come before
 * any text is shown.
 */
#include "UI/Scene/StartupScene.h"

#include <algorithm>

#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/StrokeLabel.h"
#include "base/Log.h"
#include "draw/Sprite.h"
#include "platform/Client.h"

void StartupScene::buildLook(const Look& look) {
    background_ = putPicture(this, "aaa/background.jpg", {50, 50});
    if (look.fitsScreen) ui().adaptBgWithScreenSize(background_);

    status_ = put(background_, ui().createTextLabel(look.text, look.width, 12, 12, look.align), {look.textX, 27.5f}, 1);
    status_->setColour(UIAdapter::light);

    Label* version = ui().createTextLabel(Client::getVersion(), 60, 10, 10, Align::Right);
    version->setColour(UIAdapter::light);
    addChild(version, 5);
    ui().dock(version, 6 + ui().getNotachRect().x, 2, DockType_CornerBR);
}

void StartupScene::addFileLine() {
    fileLine_ = ui().createStrokeLabel(" ", 480, 10, 10, Align::Left, UIAdapter::light);
    fileLine_->setLang(true);  // also what it will say later
    addChild(fileLine_, 1);
    ui().dock(fileLine_, 2, 2, DockType_CornerBL);
}

void StartupScene::showDots(std::function<std::string()> text) {
    schedule("dots", 0.2f, [this, text = std::move(text)](float) {
        // Counts 1, 2, 3, 4, 5 and then 1 again, since 5 % 5 + 1 is 1.
        dots_ = dots_ % 5 + 1;
        showStatus(text() + std::string(std::size_t(dots_), '.'));
    });
}

void StartupScene::showProgress(int done, int total) {
    constexpr double mega = 1048576;
    // Caps the first number at the total. Dividing by a double keeps the fraction: 13107200 bytes
    // show as 12.5M.
    showStatus(format("游戏更新中，请稍后(%0.1fM/%0.1fM)", std::min(done, total) / mega, total / mega));
}

void StartupScene::showStatus(const std::string& text) {
    status_->setString(text);
}

void StartupScene::showFile(const std::string& text) {
    fileLine_->setString(text);
}
