#pragma once
#include "UI/common/base/Dialog.h"
#include "core/EventManager.h"

class Label;
class MateList;

// On the land: the members, to choose whose stones to look at.
class ClanMatesDlg : public Dialog, public EventHandler {
public:
    static ClanMatesDlg* create(Node* parent) { return built(new ClanMatesDlg(parent)); }

    bool onTouchBegan(Touch& touch) override;
    void onEventFired(EventType type, IPair* payload) override;

private:
    explicit ClanMatesDlg(Node* parent) : Dialog(parent, Level::feature) {}
    void init() override;
    void showCount();
    void visit(std::uint64_t memberId);

    MateList* mates_ = nullptr;
    Label* count_ = nullptr;
};
