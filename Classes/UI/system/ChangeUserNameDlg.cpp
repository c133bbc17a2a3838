/*
 * Lets the player type a new name for the character and sends it as a request. init lays the touch
 * areas and the text field over the background; onBtnBuy checks gold, length and wording before
 * anything is sent. A refusal opens a prompt and leaves the dialog with its text, while a name
 * that passes closes it without waiting for the answer.
 */
#include "UI/system/ChangeUserNameDlg.h"

#include "UI/common/dialogs/ChoiceDlg.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/SpriteButton.h"
#include "UI/system/SystemRequests.h"
#include "base/Log.h"
#include "draw/Sprite.h"
#include "input/TextField.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Player.h"
#include "logic/rules/NameRules.h"

static std::string lengthHint() {
    return format("请最多输入%zu个字", NameRules::longest);
}

void ChangeUserNameDlg::init() {
    setContentSize(ui().getSize(202, 123));
    ui().setLayerPosition(this, 50, 50);
    putPicture(this, "fighter/changeUserName/bg.png", {50, 50});

    // Touches reach all of these that they hit, in this order: a tap anywhere ends the typing, and one on the field
    // starts it again.
    auto add = [&](const char* picture, Press press, Size size = {}) {
        auto* button = SpriteButton::buttonWithSingleFile(std::move(press), picture);
        // Without a size the button keeps that of its picture.
        if (size.width > 0) button->setContentSize(size);
        addChild(button);
        addToTouchList(button);
        return button;
    };
    // field_ is still null here; the function reads it when pressed, and by then init has set it.
    auto endTyping = [this] { field_->detachKeyboard(); };
    ui().dock(add(emptyPicture, {this, endTyping}, getContentSize()), 0, 0, DockType_CornerTR);
    ui().dock(add(emptyPicture, {this, &Dialog::close}, {50, 50}), 0, 0, DockType_CornerTR);
    ui().setPosition(add("fighter/changeUserName/input.png", {this, [this] { field_->attachKeyboard(); }}), 50, 50.9f);
    ui().setPosition(add("fighter/changeUserName/btnBuy.png", {this, &ChangeUserNameDlg::onBtnBuy}), 50, 21.57f);

    field_ = ui().createTextField(lengthHint(), 120, 16, 12);
    field_->setColour(UIAdapter::light);
    field_->setPlaceholderColour({0, 75, 110});
    put(this, field_, {50, 50.9f});
}

void ChangeUserNameDlg::onBtnBuy() {
    const std::string name = field_->getString();
    // Counts characters and not bytes: three Chinese ones are nine bytes in UTF-8 but count as
    // three.
    const std::size_t length = ui().splitString(name).size();
    // The first check that fails gives the message, so a player short of gold who typed nothing
    // hears of the gold. An empty refusal lets the name go out.
    const std::string refusal = model().getUser().gold < NameRules::renamingPrice ? "仙石不足"
                                : name.empty()                                    ? "名字不能为空"
                                : length > NameRules::longest                     ? lengthHint()
                                : GameLogic::sharedGameLogic()->hasDirtyWord(name) ? "名称中含有敏感信息,  请重新输入 !"
                                                                                   : "";
    if (!refusal.empty()) {
        ChoiceDlg::createForPrompt(refusal);
        return;
    }
    character::requestName(name);
    close();
}
