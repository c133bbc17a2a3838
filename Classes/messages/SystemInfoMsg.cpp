/*
 * Sends a text of the server to the chat, to the listeners of the idle fights or straight to the
 * screen. For a place that is not handled, parsing ends before the text is read.
 */
#include "core/Pair.h"
#include "logic/GameLogic.h"
#include "logic/records/Chat.h"
#include "messages/ParserSupport.h"

// A notice of the server. The upper half of its kind says where it goes.
class SystemInfoMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        enum { Floating = 1, Chat = 2, FloatingToo = 3, IdleFights = 6 };
        // The lower four bits are dropped: 0x2F gives 2, the chat.
        const int place = body->readByte() >> 4;
        if (place != Floating && place != FloatingToo && place != Chat && place != IdleFights) return;
        const std::string text = GameLogic::sharedGameLogic()->parseSystemInfo(body->readString());

        if (place == Chat) {
            ChatStruct line;
            line.msg = GameLogic::filterUserNameOfServer(text);
            // Stored before the event, so that its listeners find the new line.
            model().addChatLine(std::move(line));
            announce(EventType_Chat);
        } else if (place == IdleFights) {
            Pair event;
            event.set("hookMsg", text);
            announce(EventType_HookInfoArrived, event);
        } else {
            showText(text);
        }
    }
};
static const ParserEntry<SystemInfoMsg> entry(Route::Main, 36);
