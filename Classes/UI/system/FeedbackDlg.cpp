/*
 * Takes a text from the player and sends it to the web service. init builds the field, the button
 * and the lift that raises the dialog over the keyboard. onBtnOKClick checks the length, covers
 * the wait with a pending display and executes a command; its process hands success or failure to
 * a function that removes the display and then calls onSent. A notice tells the result, and only
 * success closes the dialog.
 */
#include "UI/system/FeedbackDlg.h"

#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/KeyboardLift.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/TextButton.h"
#include "core/Account.h"
#include "core/CommonUI.h"
#include "core/HttpConnect.h"
#include "core/Network.h"
#include "input/TextField.h"
#include "platform/Client.h"
#include "scene/Stage.h"

namespace {

constexpr std::size_t shortest = 15, longest = 200;

// By the heights of window and keyboard. That the dialog stays down for any others came with the game.
float getRaise(float keyboard) {
    // Only exact pairs count: a window of 640 with a keyboard of 396 gives 200, and with one of
    // 324 it gives 140.
    constexpr struct {
        int window, keyboard;
        float raise;
    } table[] = {{768, 352, 110}, {768, 406, 160}, {640, 324, 140}, {640, 396, 200}};
    // Fractions are cut off before comparing, so a keyboard of 352.6 still finds the row of 352.
    for (const auto& row : table)
        if (row.window == int(Stage::get().getSize().height) && row.keyboard == int(keyboard)) return row.raise;
    return 0;
}

class FeedbackCommand : public CommandConnect {
public:
    explicit FeedbackCommand(Handler<bool> done) : done_(std::move(done)) {}
    void process() override { done_(succeeded()); }

private:
    Handler<bool> done_;
};

}  // namespace

void FeedbackDlg::init() {
    DialogFrame::small(this, {.size = {320, 210}, .opacity = 255});
    Layer* frame = ui().createFrameLayer(300, 120);
    addChild(frame, 2);
    ui().dock(frame, 0, 48, DockType_Top);
    Label* instruction =
        ui().createTextLabel("请输入您要提出的问题或建议，并提交给我们，我们会尽快与您联系(15~200字)", 240, 36, 12);
    instruction->setColour(UIAdapter::light);
    addChild(instruction, 2);
    ui().dock(instruction, 0, 10, DockType_Top);
    TextButton* ok = ui().createCommonButton("提交", {this, &FeedbackDlg::onBtnOKClick});
    addChild(ok, 2);
    ui().dock(ok, 0, 8, DockType_Bottom);
    addToTouchList(ok);

    field_ = ui().createTextField(" ", 287, 105, 10, Align::Left);
    field_->setColour(UIAdapter::light);
    put(this, field_, {50, 50});
    KeyboardLift::create(this, getRaise, /*seconds*/ 0.2f);
}

void FeedbackDlg::onTouchEnded(Touch& touch) {
    // A touch that ends on the field opens the keyboard and goes no further; others get the
    // dialog's usual handling.
    if (field_->hit(touch.current))
        field_->attachKeyboard();
    else
        Dialog::onTouchEnded(touch);
}

void FeedbackDlg::onBtnOKClick() {
    const std::size_t length = ui().splitString(field_->getString()).size();
    // Both bounds are allowed: 15 and 200 characters pass, 14 and 201 do not.
    if (length < shortest) return notice("最少15个字");
    if (length > longest) return notice("最多200个字");

    const tagAuthInfo& auth = account().authInfo;
    Pair fields, form;
    fields.set("a", "feedback");
    fields.set("c", "common");
    fields.set("uid", auth.uid);
    fields.set("sid", serverId_);
    fields.set("oid", auth.oid);
    fields.set("session_id", auth.session);
    addClientFields(fields, {"platform_id", "version", "device", "via", "screen", "model"});
    form.set("content", field_->getString());
    // On a bad line the answer takes half a minute.
    const WeakPtr<Node> waiting(
        CommonUI::sharedCommonUI()->showPendingWithoutExpired(EventType_PendingClose, /*delay*/ 0.5f));
    auto* request = new FeedbackCommand([waiting, tell = Handler<bool>(this, &FeedbackDlg::onSent)](bool succeeded) {
        if (waiting) waiting->removeFromParent();
        tell(succeeded);
    });
    request->setGetFields(fields);
    request->setPostFields(form);
    Network::sharedNetwork()->execute(request);
}

void FeedbackDlg::onSent(bool succeeded) {
    notice(succeeded ? "提交成功" : "提交失败");
    // After a failure the dialog stays with its text, so it can be sent again.
    if (succeeded) close();
}
