#include "UI/common/kit/AwaitedWindow.h"

#include <utility>

#include "UI/common/base/Dialog.h"
#include "core/Answers.h"
#include "time/WallClock.h"

void AwaitedWindow::ask(Node* scene) {
    askWithoutWindow();
    isWanted_ = true;
    scene_ = scene;
    newestDialog_ = Dialog::newestOver(scene);
}

void AwaitedWindow::askWithoutWindow() {
    ++unanswered_;
    asked_ = wallClock::now();
}

AwaitedWindow::Answer AwaitedWindow::takeAnswer(const Node* scene) {
    const double passed = wallClock::now() - asked_;
    const bool isLost = passed < 0 || passed > answers::longestWait;
    if (isLost) unanswered_ = 0;
    if (!unanswered_) return AskedByOthers;
    --unanswered_;
    const bool isWanted = std::exchange(isWanted_, false);
    return isWanted && scene == scene_.get() && Dialog::newestOver(scene) <= newestDialog_ ? Wanted : Unwanted;
}
