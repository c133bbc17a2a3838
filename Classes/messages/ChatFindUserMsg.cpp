/*
 * Handles the answer to a search for a chat partner. A player who was found joins the chat
 * partners and goes out in the event; otherwise a system line is added to the whisper channel.
 * Listeners tell the two apart by findUser, 1 or 0.
 */
#include <algorithm>

#include "core/Pair.h"
#include "logic/records/Chat.h"
#include "logic/rules/ChatRules.h"
#include "messages/ParserSupport.h"

// The player somebody wants to whisper to, or id 0.
class ChatFindUserMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        Pair payload;
        // An id of 0 ends the message, so no partner is read after it.
        if (const std::uint64_t id = body->readUInt64()) {
            const ChatAloneFriend found = readPartner(id, *body);
            auto& partners = model().getChatFriendList();
            // A partner already listed is neither added twice nor updated; the event still carries
            // the name just received.
            if (std::none_of(partners.begin(), partners.end(),
                             [&](const ChatAloneFriend& known) { return known.friendId == id; }))
                partners.push_back(found);
            payload.set("user", found.name);
            payload.set("id", id, true);  // among the 64-bit numbers
            payload.set("findUser", 1);
        } else {
            ChatStruct line;
            line.type = ChatChannel::Whisper;
            line.name = "系统";
            line.msg = "对不起，没有找到该用户";
            model().addChatLine(line);
            payload.set("findUser", 0);
        }
        announce(EventType_ChatFindUser, payload);
    }

private:
    static ChatAloneFriend readPartner(std::uint64_t id, IPacket& body) {
        ChatAloneFriend partner;
        partner.friendId = id;
        partner.name = readName(body);
        partner.country = body.readByte();
        partner.sex = body.readByte();
        partner.office = body.readByte();
        partner.guard = body.readByte();
        return partner;
    }
};
static const ParserEntry<ChatFindUserMsg> entry(Route::Main, 34);
