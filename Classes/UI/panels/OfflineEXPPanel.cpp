/*
 * Shows the experience and items gained offline and lets the player claim them. The figures come
 * from one record in the model, read while the panel is built: the top greets the player, the
 * bottom lays out a sideways strip with two tiles of experience followed by the items. A press on
 * the claim button checks the room in the bag, sends the request, clears the experience in the
 * record and closes the panel.
 */
#include "UI/panels/OfflineEXPPanel.h"

#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/DrawnPieces.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/SpriteButton.h"
#include "UI/practice/PracticeRequests.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "draw/Sprite.h"
#include "input/ScrollView.h"
#include "logic/Bag.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Panels.h"
#include "logic/records/Player.h"

namespace {
// In points, whatever the scale.
constexpr float firstTile = 5, nextTile = 124, tileY = 6.5f;
constexpr Point itemTile{63, 86.5f};  // of its middle, for it is a button
// Icons of the two kinds of experience.
constexpr int expIcon = 14, practiceIcon = 31;

// Hands out a reference, so clearing the experience after a claim changes the model's own record
// and not a copy.
OfflineEXPData& gained() {
    return model().getOfflineEXPData();
}

Label* lightLabel(Label* label) {
    label->setColour(UIAdapter::light);
    return label;
}

// Around that point of the tile, in percents, which begin at the middle of a button.
void showIcon(Node* tile, int itemId, float x, float y) {
    // The frame has the higher order, 6 against 5, so its rim covers the edge of the icon.
    Sprite* frame = putPicture(tile, "common/item_bk5.png", {x, y}, 6);
    Sprite* icon = Sprite::create(GameLogic::sharedGameLogic()->getItemFile(itemId));
    fitInto(icon, frame->getContentSize());
    put(tile, icon, {x, y}, 5);
}
}  // namespace

// Counts one slot for each entry of the list, whatever the bag already holds: 3 items with 2 free
// slots are refused. With no items the claim passes even when the bag is full, as 0 <= 0.
bool OfflineEXPPanel::checkCanReward() {
    return int(gained().items.size()) <= Bag::freeSlots();
}

void OfflineEXPPanel::init() {
    const Size size = ui().getSize(340, 240);
    setContentSize(size);
    ui().setLayerPosition(this, 50, 50);
    ui().drawCommonDlg(this, /*withTitle*/ true);
    put(this, lightLabel(ui().createTextLabel_Lang("回归奖励", 64, 16, 16)), {50, 93}, 4);
    // Each pair is the left edge and the width as shares of the panel: the first frame runs from
    // 0.014 to 0.764, the second, behind the claim button, from 0.768 to 0.978.
    for (auto [left, width] : {std::pair(0.014f, 0.75f), {0.768f, 0.21f}})
        ui().drawFrameInRect(this, {size.width * left, size.height * 0.07f, size.width * width, size.height * 0.4f});
    showTop();
    showBottom();
}

void OfflineEXPPanel::showTop() {
    GameLogic* logic = GameLogic::sharedGameLogic();
    Sprite* frame = putPicture(this, "common/item_bk5.png", {13.2f, 65.75f}, 4);
    Sprite* head = Sprite::create(logic->getHeadFile(logic->getMyFighterId()));
    fitInto(head, frame->getContentSize());
    put(this, head, {13.2f, 65.75f}, 3);

    const std::string& name = model().getUser().name;
    put(this, lightLabel(ui().createTextLabel(name, 160, 16, 16, Align::Left)), {48, 74});
    put(this,
        lightLabel(
            ui().createTextLabel_Lang("真是好久不见了呢，您离开了之后真是感到好寂寞呢！不过，我们还是一直在努力的修"
                                      "炼盼望着您回来的这一天呐！",
                                      250, 48, 10, Align::Left)),
        {61, 60});
}

void OfflineEXPPanel::showBottom() {
    // The picture is chosen once, while the panel is built. A grey button can still be pressed,
    // and onBtnRewardClick() decides afresh.
    putPictureButton(this, checkCanReward() ? "offlineExp/get_normal.png" : "offlineExp/get_gray.png",
                     Press(this, &OfflineEXPPanel::onBtnRewardClick), {87.4f, 27.13f});

    constexpr float width = 249, height = 87, tile = 62.25f;
    const int items = int(gained().items.size());
    // The strip holds the items and the two experience tiles. Four tiles of 62.25 fill the visible
    // 249 exactly, so up to 2 items need no scrolling; 3 items make it 5 * 62.25 = 311.25 wide.
    rewards_ = ScrollView::create(ui().getSize(width, height),
                                  ui().createLayer(std::max(width, tile * float(items + 2)), height));
    rewards_->setDirection(ScrollView::Direction::Horizontal);
    addChild(rewards_, 100);
    // A longer strip is measured by its whole length; its left end stays where it is.
    ui().setLayerPosition(rewards_, 39.5f + 9.15f * float(std::max(items - 2, 0)), 27.16f);
    addToTouchList(rewards_);

    showExpIcon(firstTile, expIcon, "离线经验", gained().exp);
    showExpIcon(firstTile + nextTile, practiceIcon, "离线修为", gained().practiceExp);
    // The experience tiles stand at 5 and 129; the first item comes at 2 * 124 + 63 = 311, the
    // next at 435.
    float x = 2 * nextTile + itemTile.x;
    for (int item : gained().items) {
        showItemIcon(x, item);
        x += nextTile;
    }
}

void OfflineEXPPanel::showExpIcon(float x, int icon, const char* name, std::uint32_t amount) {
    Sprite* tile = Sprite::create("offlineExp/shadow.png");
    rewards_->addChild(tile);
    tile->setPosition(x, tileY);
    showIcon(tile, icon, 50, 63);
    put(tile, lightLabel(ui().createTextLabel_Lang(name, 48, 10, 10)), {50, 24});
    put(tile, lightLabel(ui().createTextLabel(format("%u", amount), 100, 10, 10)), {50, 11});
}

void OfflineEXPPanel::showItemIcon(float x, int itemId) {
    const ItemInfo item = tables().getItemConfig()->getItemInfo(itemId);
    // It gives way under the finger and does nothing else.
    auto* tile = SpriteButton::buttonWithSingleFile({}, "offlineExp/shadow.png");
    rewards_->addChild(tile);
    tile->setPosition(x, itemTile.y);
    // Registered with the scroll view and not with the panel, since the tile lies inside the strip
    // and moves with it.
    rewards_->addBtnToTouchList(tile);
    showIcon(tile, itemId, 0, 13);
    Label* name = ui().createTextLabel(item.name, 100, 20, 10);
    name->setColour(ui().getColorByItemColorType(item.color));
    put(tile, name, {0, -36}, 11);
}

void OfflineEXPPanel::onBtnRewardClick() {
    // Asked again, for the player may have made room meanwhile.
    if (!checkCanReward()) return notice("请清理背包，然后再领取");
    practice::requestOfflineClaim();
    // Has to come before the experience is cleared below, or the notice would report 0.
    notice(format("获得经验%u,修为经验%u", gained().exp, gained().practiceExp));
    gained().exp = 0;  // or the next home scene would offer it again
    close();
}
