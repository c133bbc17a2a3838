#pragma once
#include <cstdint>

#include "scene/Node.h"

// A window that opens on an answer. On a phone a second passes until then, and the player goes on: it opens once,
// however often he has tapped, and neither over what he has opened since nor in another scene.
class AwaitedWindow {
public:
    // The player asks for it on that scene.
    void ask(Node* scene);
    // A request without a window that has the same answer.
    void askWithoutWindow();
    // He no longer wants it.
    void giveUp() { isWanted_ = false; }

    enum Answer { Wanted, Unwanted, AskedByOthers };
    // To be called once for each answer. Those that scripts have asked for are none of this window's.
    Answer takeAnswer(const Node* scene);

private:
    int unanswered_ = 0;
    // By which its lost answers find it, while it lives.
    RefPtr<Ref> self_ = RefPtr<Ref>::adopt(new Ref);
    bool isWanted_ = false;
    WeakPtr<Node> scene_;
    std::uint64_t newestDialog_ = 0;
};
