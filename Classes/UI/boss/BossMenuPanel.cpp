/*
 * Docks a row of picture buttons in the bottom right corner, one for each feature that NewbieLogic
 * reports as open. The check is made once, when the panel is built.
 */
#include "UI/boss/BossMenuPanel.h"

#include "UI/common/kit/ScreenKit.h"
#include "UI/fighter/FighterDlg.h"
#include "UI/form/FormDlg.h"
#include "UI/skill/SkillDlg.h"
#include "logic/NewbieLogic.h"

constexpr float cell = 42, cells = 3;

void BossMenuPanel::init() {
    setBlockAll(false);
    setContentSize(ui().getSize(cells * cell, cell));
    ui().dock(this, 0, 0, DockType_CornerBR);

    // From the right, without gaps for what is still closed.
    float placed = 0;
    const auto add = [&](const char* picture, auto open) {
        // placed counts the buttons so far, and half a cell more gives the centre. With three
        // cells the buttons stand at about 83.3, 50 and 16.7 percent.
        putPictureButton(this, picture, {this, open}, {100 - (placed++ + 0.5f) * 100 / cells, 50});
    };
    NewbieLogic& features = *NewbieLogic::sharedNewbieLogic();
    if (features.isFormMenuOpen())
        add("home/flexmenu/form.png", [this] { FormDlg::create(getParent(), /*tutorial*/ false); });
    if (features.isSkillMenuOpen())
        add("home/flexmenu/skill.png", [this] { SkillDlg::create(getParent(), SkillDlg::Skills); });
    if (features.isFighterMenuOpen())
        add("home/flexmenu/fighter.png",
            [this] { FighterDlg::create(getParent(), FighterDlg::Equipment, /*bagFromEnd*/ false); });
}
