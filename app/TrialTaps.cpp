#include "app/TrialTaps.h"

#include <fcntl.h>
#include <sys/wait.h>
#include <unistd.h>

#include <span>

#include "UI/common/guide/NewbieDlg.h"
#include "UI/common/widgets/SpriteButton.h"
#include "app/Sight.h"
#include "app/Target.h"
#include "input/ScrollView.h"
#include "input/Touches.h"
#include "scene/Scene.h"
#include "scene/Stage.h"

namespace {
constexpr char reached = 'y', missed = 'n';

struct Ear : Node {
    bool onTouchBegan(Touch&) override { return heard = true, false; }
    bool heard = false;
};

// By the button itself, or by the list in which it lies.
bool isReached(SpriteButton* button) {
    const Point at = middleOf(button);
    if (!Rect({}, Stage::get().getSize()).contains(at)) return false;
    auto* ear = new Ear;
    Stage::get().getScene()->addChild(ear);
    button->setOtherSelector(/*touchDown*/ [ear] { ear->heard = true; });
    if (auto* list = sight::enclosing<ScrollView>(static_cast<Node*>(button))) list->addLayerToTouchList(ear);
    touches::began(0, at);
    touches::cancelled(0);
    return ear->heard;
}

// While it points, its overlay takes every touch.
void silenceTutorial(Node* node) {
    if (dynamic_cast<NewbieDlg*>(node)) touches::remove(node);
    for (const auto& child : node->getChildren()) silenceTutorial(child);
}

// The copy shares the sockets, the log and the display with the program, and must be heard on none of them.
void keepOnly(int answers) {
    const int nowhere = open("/dev/null", O_RDWR);
    for (int file = 0; file < 256; ++file)
        if (file != answers && fcntl(file, F_GETFD) != -1) dup2(nowhere, file);
}

[[noreturn]] void tryInCopy(std::span<SpriteButton* const> buttons, int answers) {
    keepOnly(answers);
    // A lock that another thread held at the fork is never given back here.
    alarm(10);
    touches::cancelAll();
    silenceTutorial(Stage::get().getScene());
    const Node* dialog = sight::topDialog();
    for (SpriteButton* button : buttons) {
        // A touch has closed or rebuilt something: the rest is for a fresh copy.
        if (!button->isOnStage() || !button->isShown() || sight::topDialog() != dialog) break;
        const char answer = isReached(button) ? reached : missed;
        if (write(answers, &answer, 1) != 1) break;
    }
    _exit(0);
}

// One letter for each of the first buttons.
std::string answersFor(std::span<SpriteButton* const> buttons) {
    int ends[2];
    if (pipe(ends) != 0) return "";
    const pid_t copy = fork();
    if (copy == 0) tryInCopy(buttons, ends[1]);
    close(ends[1]);
    std::string answers;
    for (char answer; read(ends[0], &answer, 1) == 1;) answers += answer;
    close(ends[0]);
    if (copy > 0) waitpid(copy, nullptr, 0);
    return answers;
}
}  // namespace

std::vector<SpriteButton*> outOfReach(const std::vector<SpriteButton*>& buttons) {
    std::string answers;
    while (answers.size() < buttons.size()) {
        const auto rest = std::span(buttons).subspan(answers.size());
        std::string more = answersFor(rest);
        if (more.empty()) more = answersFor(rest);
        // A touch that ends the copy twice has not got through either.
        answers += more.empty() ? std::string(1, missed) : more;
    }
    std::vector<SpriteButton*> out;
    for (size_t i = 0; i < buttons.size(); ++i)
        if (answers[i] == missed) out.push_back(buttons[i]);
    return out;
}
