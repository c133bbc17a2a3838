/*
 * Walks the node tree of the current scene to tell what can be seen, in what order it is drawn and
 * which dialog is in front. all() first asks topDialog() for the front node; collect() then
 * descends from the scene and passes clip and inFront down by value, so that a node affects its
 * own subtree and not its siblings.
 */
#include "app/Sight.h"

#include <algorithm>

#include "UI/battle/ResultPage.h"
#include "UI/common/base/Dialog.h"
#include "UI/common/dialogs/WebViewDlg.h"
#include "UI/common/guide/NewbieDlg.h"
#include "UI/panels/StripPanel.h"
#include "app/TextDialog.h"
#include "scene/Scene.h"
#include "scene/Stage.h"

namespace sight {
namespace {
constexpr Rect everywhere{-1e5f, -1e5f, 2e5f, 2e5f};

bool isDialog(Node* node) {
    if (!dynamic_cast<Layer*>(node) || dynamic_cast<NewbieDlg*>(node)) return false;
    // It is a part of the screen that holds it, whose buttons stay within reach.
    if (dynamic_cast<WebViewDlg*>(node)) return false;
    return dynamic_cast<Dialog*>(node) || dynamic_cast<ResultPage*>(node) || dynamic_cast<StripPanel*>(node) ||
           dynamic_cast<TextDialog*>(node);
}

// Tries the last child first and goes deep before it tests the node itself: of a dialog that holds
// another visible one, the inner is returned.
Node* lastDialogIn(Node* node) {
    if (!node->isVisible()) return nullptr;
    const auto& children = node->getChildren();
    for (auto child = children.rbegin(); child != children.rend(); ++child)
        if (Node* dialog = lastDialogIn(*child)) return dialog;
    return isDialog(node) ? node : nullptr;
}

void collect(Seen seen, const Node* front, std::vector<Seen>& all) {
    Node* node = seen.node;
    if (!node->isVisible() || node->getScaleX() == 0 || node->getScaleY() == 0) return;
    // Only a cascading opacity takes the children along. Without it a node at 0 is left out of the
    // list below, but its children are still visited.
    if (node->isCascade() && node->getOpacity() == 0) return;
    seen.inFront |= node == front;
    if (node->isClipping()) seen.clip = seen.clip.common(node->toWorld().apply(node->getClipBox()));

    const auto& children = node->getChildren();
    // Children with a negative z are drawn beneath their parent and so come before it in the list.
    // The first loop stops at the first other child, so it relies on children sorted by z.
    auto child = children.begin();
    for (; child != children.end() && (*child)->getZ() < 0; ++child)
        collect({*child, seen.clip, seen.inFront}, front, all);
    if (node->getOpacity() > 0) all.push_back(seen);
    for (; child != children.end(); ++child) collect({*child, seen.clip, seen.inFront}, front, all);
}
}  // namespace

bool Seen::shows(Point place) const {
    return clip.contains(place) && Rect({}, Stage::get().getSize()).contains(place);
}

std::vector<Seen> all() {
    std::vector<Seen> all;
    const Node* front = topDialog();
    // With no dialog open the scene itself starts as in front, and with it everything below.
    if (Scene* scene = Stage::get().getScene()) collect({scene, everywhere, !front}, front, all);
    return all;
}

Node* topDialog() {
    Scene* scene = Stage::get().getScene();
    return scene ? lastDialogIn(scene) : nullptr;
}

bool showsOneOf(const Node* node, const std::vector<std::string>& words) {
    if (!node->isVisible()) return false;
    std::string shown = node->getShownText();
    // Spaces go first, so that a label "返 回" still matches "返回".
    std::erase(shown, ' ');
    return std::ranges::any_of(words, [&](const std::string& word) { return shown.find(word) != std::string::npos; }) ||
           std::ranges::any_of(node->getChildren(), [&](const auto& child) { return showsOneOf(child, words); });
}

bool promisesToClose(const Node* button) {
    static const std::vector<std::string> looks{"btn_close.png",
                                                "iteminfo/close.png",
                                                "common/quit.png",
                                                "leave.png",
                                                "copy/copyLeave.png",
                                                "battle/back.png",
                                                "chat/btnClick.png",
                                                "关闭",
                                                "返回",
                                                "离开",
                                                "退出"};
    return showsOneOf(button, looks);
}

}  // namespace sight
