/*
 * Counts the requests still open, so that an answer can be told from those others asked for, and
 * lets one answer open the window if scene and dialogs are still as they were.
 */
#include "UI/common/kit/AwaitedWindow.h"

#include <utility>

#include "UI/common/base/Dialog.h"
#include "core/Answers.h"

void AwaitedWindow::ask(Node* scene) {
    askWithoutWindow();
    isWanted_ = true;
    scene_ = scene;
    newestDialog_ = Dialog::newestOver(scene);
}

void AwaitedWindow::askWithoutWindow() {
    ++unanswered_;
    // Lost answers are not counted down by takeAnswer(); left in, they would claim answers meant
    // for others.
    answers::whenLost(self_, [this] { unanswered_ = 0; });
}

AwaitedWindow::Answer AwaitedWindow::takeAnswer(const Node* scene) {
    if (!unanswered_) return AskedByOthers;
    --unanswered_;
    const bool isWanted = std::exchange(isWanted_, false);
    return isWanted && scene == scene_.get() && Dialog::newestOver(scene) <= newestDialog_ ? Wanted : Unwanted;
}
