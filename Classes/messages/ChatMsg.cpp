/*
 * Reads a chat line, stores it if it is new and has text, and announces it with extra data for the
 * two festive channels.
 */
#include "core/Pair.h"
#include "logic/GameLogic.h"
#include "logic/records/Chat.h"
#include "logic/rules/ChatRules.h"
#include "messages/ParserSupport.h"

// A line of the chat, of any channel.
class ChatMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        ChatStruct line;
        line.type = body->readByte();
        line.name = readName(*body);
        line.countryId = body->readByte();
        line.gender = body->readByte();
        line.officeId = body->readByte();
        line.platform = body->readByte();
        line.msg = body->readString();

        // Some channels come with a festive effect over the whole screen.
        Pair payload;
        // For other channels the payload stays empty, so listeners start no effect.
        if (line.type == ChatChannel::Roses || line.type == ChatChannel::Qixi) {
            payload.set("msg_type", line.type);
            payload.set("love_type", line.type == ChatChannel::Roses ? 1 : 2);
            payload.set("content", line.msg);
            payload.set("name", line.name);
        }
        // True means the line is new, whatever the method's name suggests. It is called for empty
        // lines too.
        const bool isNew = GameLogic::sharedGameLogic()->checkChatMsgRepeated(line);
        if (isNew && !line.msg.empty()) model().addChatLine(line);
        // Sent even when the line was not stored, so an event does not prove that there is a new
        // line.
        announce(EventType_Chat, payload);
    }
};
static const ParserEntry<ChatMsg> entry(Route::Main, 32);
