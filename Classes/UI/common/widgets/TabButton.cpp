/*
 * Builds a tab from two complete looks, plain and selected, in the same place, and shows one at a
 * time. Selecting a tab swaps the looks, hides the red dot and saves the tab as seen under its
 * tag. updateState() asks for that record before it shows the dot again.
 */
#include "UI/common/widgets/TabButton.h"

#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/Badges.h"
#include "UI/common/widgets/StrokeLabel.h"

static Sprite* tabLook(const std::string& picture, const std::string& title, Colour colour) {
    UIAdapter* ui = UIAdapter::sharedUIAdapter();
    auto* look = Sprite::create(picture);
    auto* label = ui->createStrokeLabel_Lang(title, 64, 14, 14, Align::Centre, colour);
    look->addChild(label);
    ui->setPosition(label, 50, 50);
    return look;
}

TabButton* TabButton::create(Press press, const std::string& title, int key) {
    auto* tab = autoreleased(new TabButton);
    tab->setPress(std::move(press));
    tab->setTag(key);
    tab->setContentSize(UIAdapter::sharedUIAdapter()->getSize(64, 28));
    tab->addChild(tab->normal_ = tabLook("common/tab/normal.png", title, {152, 152, 152}), 1);
    tab->addChild(tab->selected_ = tabLook("common/tab/select.png", title, UIAdapter::light), 1);
    tab->selected_->setVisible(false);
    tab->redDot_ = RedDot::create(tab, {.x = 37, .y = 29});
    return tab;
}

void TabButton::setSelect(bool selected) {
    // The visibility of the selected look is the only record of the state. A repeated call ends
    // here, so it neither saves the tab nor releases its red count again.
    if (selected == selected_->isVisible()) return;
    normal_->setVisible(!selected);
    selected_->setVisible(selected);
    if (!selected) return;
    redDot_->setVisible(false);
    RedPointManager::getInstance()->saveTabState(getTag(), true);
    RedPointManager::getInstance()->PanelBtnRedCountRelease(getTag());
}

void TabButton::updateState() {
    if (!RedPointManager::getInstance()->searchTabState(getTag())) redDot_->setVisible(true);
}
