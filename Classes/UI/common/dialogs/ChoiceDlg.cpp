/*
 * Shows a short text over the current scene and waits for a press. The public makers only choose
 * what create gets: a handler or none, and one button or two. create tags each button with its
 * answer, so that a single method can serve both; it reads the tag, runs the handler for Ok alone
 * and closes the dialog after either.
 */
#include "UI/common/dialogs/ChoiceDlg.h"

#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/StrokeLabel.h"
#include "UI/common/widgets/TextButton.h"
#include "core/CommonUI.h"
#include "core/SceneBase.h"

enum Answer { Ok, Cancel };

ChoiceDlg* ChoiceDlg::createForPrompt(const std::string& text) {
    return create(text, {}, false);
}

ChoiceDlg* ChoiceDlg::createForPromptByFunc(const std::string& text, Handler<Node*> ok) {
    return create(text, std::move(ok), false);
}

ChoiceDlg* ChoiceDlg::createForChoice(const std::string& text, Handler<Node*> ok) {
    return create(text, std::move(ok), true);
}

ChoiceDlg::ChoiceDlg(Node* parent) : Dialog(parent, Level::question) {
    closeByTouchOut = true;
}

ChoiceDlg* ChoiceDlg::create(const std::string& text, Handler<Node*> ok, bool cancel) {
    Node* scene = CommonUI::sharedCommonUI()->getCurrentScene();
    // Without a scene there is nothing to stand on, and the makers above pass this null on to
    // their callers.
    if (!scene) return nullptr;
    auto* dialog = autoreleased(new ChoiceDlg(scene));
    dialog->ok_ = std::move(ok);
    DialogFrame::small(dialog, {.size = {205, 122}, .closeButton = false});

    put(dialog, ui().createStrokeLabel_Lang(text, 189, 77, 12, Align::Centre, UIAdapter::light), {50, 61.47f});

    auto addButton = [&](const char* text, Answer answer, float x) {
        auto* button = ui().createCommonButton(text, {dialog, &ChoiceDlg::onButtonClicked});
        putControl(dialog, button, {x, 16.39f}, 0)->setTag(answer);
    };
    // A single button stands in the middle; with a second one it moves to the left quarter.
    addButton("确 定", Ok, cancel ? 25 : 50);
    if (cancel) addButton("取 消", Cancel, 75);
    return dialog;
}

void ChoiceDlg::onButtonClicked(Node* sender) {
    if (sender->getTag() == Ok) ok_(this);
    close();
}
