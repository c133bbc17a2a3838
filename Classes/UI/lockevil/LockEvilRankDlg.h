/*
 * Declares the ranking dialog, which listens for the tower's events from init on and redraws its
 * rows with each ranking answer.
 */
#pragma once
#include "UI/common/base/Dialog.h"
#include "core/EventManager.h"

class TextButton;
struct CTLockEvilRankInfo;

// The layers of the lock-evil tower with their guards, page by page.
class LockEvilRankDlg : public Dialog, public EventHandler {
public:
    static LockEvilRankDlg* create(Node* parent) { return built(new LockEvilRankDlg(parent)); }
    void onEventFired(EventType type, IPair* payload) override;

private:
    explicit LockEvilRankDlg(Node* parent) : Dialog(parent, Level::feature) {}
    void init() override;
    void addRow(int index, const CTLockEvilRankInfo& rank);
    void showPrevious();
    void showNext();
    void visitLayer(int layer);
    void leaveFor(int layer);

    Node* rows_ = nullptr;
    TextButton *previous_ = nullptr, *next_ = nullptr;
    // Index of the first layer shown and length of the whole ranking, both taken from the latest
    // answer.
    int start_ = 0, total_ = 0;
};
