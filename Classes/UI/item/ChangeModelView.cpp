#include "UI/item/ChangeModelView.h"

#include <algorithm>

#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/DevourLayer.h"
#include "UI/item/ItemPanel.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "config/ModelConfig.h"
#include "scene/Stage.h"

namespace {
constexpr Size windowSize{150, 180};
constexpr Point feet{50, 24};  // percents
}  // namespace

ChangeModelView* ChangeModelView::create(Node* parent, int itemId, Node* reference) {
    if (!parent) return nullptr;
    auto* view = autoreleased(new ChangeModelView(parent));
    view->place(reference);
    view->build(itemId);
    return view;
}

void ChangeModelView::place(Node* reference) {
    setContentSize(ui().getSize(windowSize.width, windowSize.height));
    ui().setLayerPosition(this, 50, 70);
    // The reference's x counts in its own window. On a 960x640 screen, one of a single panel begins half a panel from
    // the left. Elsewhere the two overlap, which came with the game.
    if (reference) setPositionX(reference->getPositionX() + 1.5f * reference->getContentSize().width);
    // The window is modal, so its close button must not leave the screen.
    const float beyond = getWorldBox().right() - Stage::get().getSize().width;
    setPositionX(getPositionX() - std::max(beyond, 0.0f));
}

void ChangeModelView::build(int itemId) {
    const int colour = tables().getItemConfig()->getItemInfo(itemId).color;
    ItemPanel* panel = ItemPanel::createSmall(this, windowSize, {this, &ChangeModelView::close});
    panel->addTitle("法宝外观", ui().getColorByItemColorType(colour), /*plate*/ colour);

    figure_ = FightingPlayer::create(tables().getModelConfig()->GetModelInfoById(itemId).model, panel, this);
    figure_->setScale(1.3f);
    onActionNextId(/*unused*/ 0);

    // A tap on it makes the figure attack.
    DevourLayer* square = DevourLayer::create(this, getContentSize(), figure_);
    square->setRectPosition(convertToWorld({0, 0}));
    square->setNextPos(feet);  // it attacks where it stands
    addChild(square);
}

void ChangeModelView::onActionNextId(int) {
    figure_->playAction(ActionType_Ready);
    figure_->standAt(feet);
}
