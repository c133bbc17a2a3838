/*
 * Leads the player through two questions before the account is deleted. The first dialog compares
 * the typed text with a fixed sentence, and only a match opens the second, on the same parent. The
 * second asks the platform's SDK for the deletion and hears the answer as an event. On success a
 * prompt follows, whose function logs out and starts the game again. Both draw their frame, texts
 * and buttons through a shared base.
 */
#include "UI/system/AccountDeleteDlg.h"

#include "UI/common/base/Palette.h"
#include "UI/common/base/UIAdapter.h"
#include "UI/common/dialogs/ChoiceDlg.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/EditBox2.h"
#include "UI/common/widgets/TextButton.h"
#include "draw/Sprite.h"
#include "logic/GameLogic.h"
#include "platform/Client.h"
#include "platform/PlatformLogic.h"
#include "platform/SDK.h"

namespace {

constexpr Colour warning = palette::yellow;
constexpr char sentence[] = "我确认删除当前账号在所有服务器上的游戏数据";

// What both dialogs share. The box is in points, as its picture is.
class DeletionDlg : public Dialog {
protected:
    explicit DeletionDlg(Node* parent) : Dialog(parent, Level::secondPopUp) {
        setContentSize({404, 246});
        ui().setLayerPosition(this, 50, 50);
        putPicture(this, "sdk/accountDelete/bg2.png", {50, 50});
        Label* title = ui().createTextLabel("删除账号", 120, 18, 14);
        title->setColour(UIAdapter::light);
        put(this, title, {50, 90.91f}, 2);
        // The empty picture shows nothing; the size of 40 by 40 gives touches an area to hit.
        auto* corner = SpriteButton::buttonWithSingleFile({this, &Dialog::close}, emptyPicture);
        corner->setContentSize({40, 40});
        putControl(this, corner, {94.27f, 91.16f}, 2);
    }

    // Hangs from the given height.
    void addText(const char* text, float width, float size, float y, Align align, Colour colour = UIAdapter::light) {
        Label* label = ui().createTextLabel(text, width, 400, size, align);
        label->setColour(colour);
        label->setAnchor({0.5f, 1});
        put(this, label, {50, y}, 2);
    }

    void addButtons(Press confirm, float y, float scale) {
        const auto add = [&](const char* text, Press press, float x) {
            TextButton* button = ui().createFlexibleTextButton(text, std::move(press), 60, eButtonStyle0);
            button->setScale(scale);
            putControl(this, button, {x, y}, 2);
        };
        // The two stand equally far from the middle: 25.25 and 74.75 are both 24.75 away from 50.
        add("确认", std::move(confirm), 25.25f);
        add("取消", {this, &Dialog::close}, 74.75f);
    }
};

// Waits for the answer after the last warning.
class AccountDeleteConfirmDlg : public DeletionDlg, public EventHandler {
public:
    explicit AccountDeleteConfirmDlg(Node* parent) : DeletionDlg(parent) {
        // The answer comes as an event and not as a result of the SDK call, so listening has to
        // begin before the button can be pressed.
        registerEvent(EventType_AccountDelete);
        addText("删除账号后，您将无法再通过此账号登录游戏并无法找回原有的角色数据!", 170, 13, 70.29f, Align::Left);
        addButtons([] { Client::getSDK()->deactiveAccount(); }, 14.65f, 1);
    }

    void onEventFired(EventType, IPair* payload) override {
        // Any code but 0 counts as a failure: the notice appears and this dialog stays, so the
        // player can press again.
        if (payload->getInt("code") != 0) return notice("未知错误");
        ChoiceDlg* prompt = ChoiceDlg::createForPromptByFunc("\n账号删除成功\n将返回登录界面", [](Node*) {
            PlatformLogic::sharedPlatformLogic()->logout();
            GameLogic::sharedGameLogic()->start();
        });
        // The account is gone by now, so a touch beside the prompt must not dismiss it without the
        // logout.
        if (prompt) prompt->closeByTouchOut = false;
    }
};

class AccountDeleteDlg : public DeletionDlg, public EditBox2Delegate {
public:
    explicit AccountDeleteDlg(Node* parent) : DeletionDlg(parent) {
        addText(
            "删除账号后，您将无法再通过此账号登录游戏并无法找回原有的角色数据。"
            "确认删除账号时，请在下方栏位中输入以下文字后点击确认按钮:",
            190, 9, 78.68f, Align::Left);
        addText(sentence, 230, 9, 50.24f, Align::Centre, warning);
        addText("确认后将删除所有服务器上此账号的数据!", 230, 9, 23.66f, Align::Centre, warning);
        putPicture(this, "sdk/accountDelete/editbox.png", {50.64f, 32.67f});
        box_ = ui().createEditBoxWithBackground({196, 18}, emptyPicture);
        box_->setFontColor(palette::red);
        box_->setMaxLength(21);  // as long as the sentence
        box_->setFont(ui().getFontName(), int(ui().getSize(8)));
        box_->setPlaceholder("请输入......");
        box_->setDelegate(this);
        putControl(this, box_, {50.64f, 32.67f}, 10);
        addButtons({this, &AccountDeleteDlg::onBtnConfirmClick}, 8.44f, 0.625f);
    }

private:
    void onBtnConfirmClick() {
        // The comparison is exact, so an extra space or a missing character refuses the text.
        if (box_->getText() == sentence)
            createAccountDeleteConfirmDlg(getParent());
        else
            notice("输入信息有误");
        // Right or wrong, the first dialog goes; after a mistake it has to be opened anew. The
        // second hangs on the parent, so it outlives this one.
        close();
    }

    EditBox2* box_;
};

}  // namespace

Node* createAccountDeleteDlg(Node* parent) {
    return autoreleased(new AccountDeleteDlg(parent));
}

Node* createAccountDeleteConfirmDlg(Node* parent) {
    return autoreleased(new AccountDeleteConfirmDlg(parent));
}
