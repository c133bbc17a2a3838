#pragma once
#include <optional>
#include <string>

#include "core/EventManager.h"
#include "logic/ChatMarkup.h"
#include "scene/Node.h"

// Follows a team link: asks how far the player is in that dungeon, checks, asks for the password, then closes the chat,
// whose child it is, and sends him on his way. The dungeon's dialog joins the room when he arrives.
class ChatTeamJoin : public Node, public EventHandler {
public:
    static ChatTeamJoin* create();

    // Does nothing for a link that leads nowhere.
    void begin(const ChatMarkup::Team& team);
    // Why the player may not join, or null.
    static const char* refusal(const ChatMarkup::Team& team);

    void onEventFired(EventType type, IPair* payload) override;
    void onExit() override;

private:
    ChatTeamJoin() = default;
    void enterRoomRequest(const ChatMarkup::Team& team, const std::string& password);

    // Others ask for the progress too, so an answer counts only after a tap.
    std::optional<ChatMarkup::Team> pending_;
};
