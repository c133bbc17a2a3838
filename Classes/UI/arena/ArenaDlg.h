#pragma once
#include <optional>

#include "UI/common/base/Dialog.h"
#include "core/EventManager.h"

// What the duel ranking and the trials share. Each fills the arena's scene with one page, which is built anew within
// half a second of a change, and watches for a challenge that gets no answer.
class ArenaDlg : public Dialog, public EventHandler {
public:
    // A page has sent a challenge.
    void challengeOther() { sinceChallenge_ = 0; }

protected:
    explicit ArenaDlg(Node* parent);

    void init() override;
    virtual void refreshPage() = 0;
    // The rebuild waits while the page is in the middle of something.
    virtual bool isPageBusy() const { return false; }

    bool dirty_ = false;
    std::optional<float> sinceChallenge_;  // seconds; empty while none waits for its battle

private:
    void checkPageDirty(float dt);
    void checkWait();
};
