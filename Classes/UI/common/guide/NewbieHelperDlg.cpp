/*
 * Lays out a full-window greeting, a picture that carries a text and one button, and closes when
 * that button is tapped.
 */
#include "UI/common/guide/NewbieHelperDlg.h"

#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/GuideSteps.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/SpriteButton.h"
#include "UI/common/widgets/StrokeLabel.h"
#include "draw/Sprite.h"
#include "scene/Stage.h"

void NewbieHelperDlg::init() {
    setContentSize(Stage::get().getSize());
    setPosition(0, 0);
    Sprite* picture = putPicture(this, "newbie/welcome.png", {50, 55});
    StrokeLabel* greeting = ui().createStrokeLabel_Lang(
        "少侠请留步~\n我们是昆仑、峨眉二派的接引弟子，受云隐禅师之托来渡您皈依大道，请您随我们去见他吧~", 220, 44, 11,
        Align::Left, UIAdapter::light, /*unused*/ false, /*lines*/ 4);
    put(picture, greeting, {57, 46});

    auto* ok = SpriteButton::buttonWithSingleFile({this, &NewbieHelperDlg::onBtnOKClick}, "newbie/ok.png");
    putControl(this, picture, ok, {55, 25}, /*z*/ 0);
    // Step 101 is what NewbieDlg sets right after it opens this dialog, from progress 1 as 1 * 100
    // + 1.
    GuideSteps::create(this)->add({101}, ok);
}
