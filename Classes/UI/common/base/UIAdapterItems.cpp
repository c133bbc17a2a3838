/*
 * Makes the pictures and buttons that stand for items. itemFrames settles which form an item
 * takes: if its animation is on the device, a button becomes a ground with the moving icon as its
 * child, otherwise the still picture is the button itself. The creators for code and for scripts
 * follow the same two branches but load and scale differently. The button with a count asks for no
 * frames and so stays still.
 */
#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/PlayFrames.h"
#include "UI/common/widgets/AsyncImageButton.h"
#include "UI/common/widgets/StrokeLabel.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "core/DownloadLogic.h"
#include "core/FileUtil.h"
#include "draw/Sprite.h"
#include "files/Files.h"
#include "logic/GameLogic.h"

static bool isOnDevice(const std::string& name) {
    return isFileExist(files::downloadPath(name));
}

// The moving picture of an item, empty for one without or while its files are missing.
static std::vector<RefPtr<SpriteFrame>> itemFrames(int itemId) {
    // Every icon begins here, and GameLogic::getItemFile shows the placeholder while its own picture is missing.
    constexpr const char* placeholder = "item/g0000.jpg";
    // Each call asks again for as long as the file is not on the device.
    if (!isOnDevice(placeholder)) DownloadLogic::sharedDownloadLogic()->downloadFile(placeholder);
    std::string picture = tables().getItemConfig()->getItemInfo(itemId).imageId;
    std::string files = "itemAction/" + picture;
    // Half a download counts as none, and the caller falls back to the still picture.
    if (!isOnDevice(files + ".plist") || !isOnDevice(files + ".tex")) return {};
    // Frame names come from the picture's name and a number of two digits: number 7 of "abc" is
    // "abc_07.png". That is also why 99 is the last.
    return loadFrames({.sheet = files + ".plist", .format = picture + "_%02d.png", .last = 99, .stopsAtGapFrom = 1});
}

// Without a frame time the frames share out one second.
static Sprite* itemIcon(int itemId, const std::vector<RefPtr<SpriteFrame>>& frames, float frameTime = 0) {
    Sprite* icon = Sprite::create(GameLogic::sharedGameLogic()->getItemFile(itemId));
    // Twenty frames without a frame time last 1/20 second each; at 0.1 seconds each they take two
    // seconds for a round. The test for an empty list also keeps the division away from zero.
    if (!frames.empty())
        playFrames(icon, frames, {.frameTime = frameTime > 0 ? frameTime : 1 / float(frames.size()), .times = forever});
    return icon;
}

// A scale of 1 stands for "as large as fits", with a narrow margin. A size of width 0 leaves every scale as it is.
static float iconScale(Node* icon, Size size, float scale) {
    // Because 1 means "fit", it cannot be used to ask for the picture's own size; a width of 0
    // does that.
    return scale == 1 ? UIAdapter::sharedUIAdapter()->getScaleByContentSize(size, icon->getContentSize().width) : scale;
}

static void putIcon(SpriteButton* button, Sprite* icon, Size size, float scale) {
    button->addChild(icon, 22);
    // A box without a width has nothing to fit into, so this has to come before iconScale.
    if (size.width == 0) return;
    icon->setScale(iconScale(icon, size, scale));
    if (scale != 1) button->setScale(scale);  // the icon has it twice then, which came with the game
}

SpriteButton* UIAdapter::CreateActionButtonAsync(int itemId, Handler<Node*> press, Size size, float scale) const {
    auto frames = itemFrames(itemId);
    if (!frames.empty()) {
        // This picture is only the ground that takes the touch; the item shows in the child on
        // top.
        auto* button = SpriteButton::buttonWithSingleFileAsync(std::move(press), "fighter/icon_s_eq.png", size);
        if (button) putIcon(button, itemIcon(itemId, frames), size, scale);
        return button;
    }
    std::string picture = GameLogic::sharedGameLogic()->getItemFile(itemId);
    auto* button = SpriteButton::buttonWithSingleFileAsync(std::move(press), picture, size);
    if (!button) return nullptr;
    button->setContentSize(size);  // as large as its stretched look
    if (size.width == 0) return button;
    // The content size was just set to the box, so with a scale of 1 the fit takes off no more
    // than the margin. Measured before that, it would go by another width.
    float factor = iconScale(button, size, scale);
    // Multiplied into the scale that the button already has, on each axis by itself, since the
    // picture may be stretched differently in width and height. Setting one scale outright would
    // undo the stretching.
    button->setScale(button->getScaleX() * factor, button->getScaleY() * factor);
    return button;
}

Sprite* UIAdapter::CreateActionSprite(int itemId, Ref*, Size size, float scale) const {
    Sprite* icon = itemIcon(itemId, itemFrames(itemId));
    if (size.width != 0) icon->setScale(iconScale(icon, size, scale));
    return icon;
}

SpriteButton* UIAdapter::CreateActionButtonByLua(int itemId, const char* handler, Size size, float scale) const {
    constexpr int missingItem = -99;
    // Returns before the item is looked up, as this number stands for no entry in the tables. Size
    // and scale have no effect on it.
    if (itemId == missingItem) return SpriteButton::createWithLua("common/img_miss.jpg", handler);

    auto frames = itemFrames(itemId);
    if (!frames.empty()) {
        auto* button = SpriteButton::createWithLua("fighter/icon_s_eq.png", handler);
        if (button) putIcon(button, itemIcon(itemId, frames, 0.1f), size, scale);
        return button;
    }
    auto* button = SpriteButton::createWithLua(GameLogic::sharedGameLogic()->getItemFile(itemId).c_str(), handler);
    // Here the content size is still the picture's, so the scale can be set directly.
    if (button && size.width != 0) button->setScale(iconScale(button, size, scale));
    return button;
}

SpriteButton* UIAdapter::CreateCommonBtnItemWithNum(int itemId, int count, const char* handler, int fontSize) const {
    auto* button = AsyncImageButton::createByLua(GameLogic::sharedGameLogic()->getItemFile(itemId).c_str(), handler);
    if (!button) return nullptr;
    Sprite* background = Sprite::create("common/item_bk5.png");
    button->addChild(background);
    setPosition(background, 50, 50);
    // The added 0.12 lets the background stand out around the button. For a button of 80 and a
    // background of 100 the scale is 0.8 + 0.12 = 0.92, which makes it 92 wide, 6 more on either
    // side.
    background->setScale(button->getContentSize().width / background->getContentSize().width + 0.12f);

    // The font size is passed as the height, too, and boxHeight raises it: a size of 10 gets a box
    // of 14. Aligned to the right, longer counts grow to the left.
    StrokeLabel* label = createStrokeLabel(count, 60, float(fontSize), float(fontSize), Align::Right, light);
    button->addChild(label, 2);
    setPosition(label, 35, 15);
    return button;
}

// For scripts that pass a colour.
SpriteButton* UIAdapter::CreateCommonBtnItemWithNum(int itemId, int count, const char* handler, int fontSize,
                                                    Colour) const {
    return CreateCommonBtnItemWithNum(itemId, count, handler, fontSize);
}
