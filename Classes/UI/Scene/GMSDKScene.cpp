/*
 * Shows a grey screen with a box for a number and a start button. init fills the box with the
 * number that readGMUID gives, when the client's SDK is a GMSDK. The button turns the text back
 * into a number and hands it to beginLogin.
 */
#include <cstdlib>

#include "UI/common/base/GameScene.h"
#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/EditBox2.h"
#include "UI/common/widgets/TextButton.h"
#include "platform/Client.h"
#include "platform/GMSDK.h"
#include "scene/Stage.h"

// Where a tester types the number of his account.
class GMSDKScene : public GameScene, public EditBox2Delegate {
public:
    GMSDKScene() : GameScene(SceneType_GMSDK) {}

    void init() override {
        auto* background = ColourLayer::create({100, 100, 100}, Stage::get().getSize());
        addChild(background);
        ui().setLayerPosition(background, 50, 50);

        box_ = ui().createEditBoxWithBackground({120, 26}, "aaa/input.png");
        box_->setFontColor(UIAdapter::light);
        // Ten digits are what the largest 32-bit number, 4294967295, needs.
        box_->setMaxLength(10);
        box_->setInputMode(EditBox2InputModeNumeric);
        box_->setFont(ui().getFontName(), int(ui().getSize(12)));
        box_->setDelegate(this);
        put(this, box_, {50, 70}, 1);
        const auto* sdk = dynamic_cast<GMSDK*>(Client::getSDK());
        const std::uint32_t uid = sdk ? GMSDK::readGMUID() : 0;
        // Zero means that there is no number, and leaves the box empty instead of showing a 0.
        box_->setText(uid ? std::to_string(uid) : "");

        put(this, ui().createCommonButton("开始", {this, &GMSDKScene::onBtnStartClick}), {50, 40}, 2);
    }

private:
    void onBtnStartClick(Node*) {
        const auto uid = std::uint32_t(std::strtoul(box_->getText().c_str(), nullptr, 10));
        auto* sdk = dynamic_cast<GMSDK*>(Client::getSDK());
        // strtoul gives 0 for an empty box, so a press without a number does nothing.
        if (uid && sdk) sdk->beginLogin(uid);
    }

    EditBox2* box_ = nullptr;
};
static const SceneEntry<GMSDKScene> entry(SceneType_GMSDK);
