#pragma once
#include <string>

#include "UI/common/base/Panel.h"
#include "core/EventManager.h"

struct ChatStruct;

// The way to the chat, and beside it the newest line. It is drawn anew once a second at most.
class ChatPanel : public Panel, public EventHandler {
public:
    static ChatPanel* create(Node* parent);
    void onEventFired(EventType type, IPair* payload) override;
    // The line is hidden while one of these boxes on the stage lies on it.
    void giveWayTo(const std::vector<Rect>& buttons);

    // What the strip shows of a line, without its channel: no colours, no faces, links as texts.
    static std::string shownText(const ChatStruct& line);

private:
    explicit ChatPanel(Node* parent) : Panel(parent) {}
    void init();
    void checkPageDirty();
    void showChatMessage();

    bool dirty_ = false;
    Node* strip_ = nullptr;
};
