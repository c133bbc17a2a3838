/*
 * Turns the login answer into one EventType_Login event. The result decides what is read next: 0
 * brings the name, which also goes into the model, and 5 brings a text. With 3 nothing more is
 * read, as the time comes from the local clock. Other results go out alone.
 */
#include "core/Pair.h"
#include "logic/records/Player.h"
#include "messages/ParserSupport.h"
#include "time/WallClock.h"

// The answer to the login. Result 1 is an account without a character.
class LoginMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        enum { Accepted = 0, RefusedWithTime = 3, RefusedWithText = 5 };
        const int result = body->readInt();
        Pair event;
        event.set("result", result);
        if (result == Accepted) {
            std::string& name = model().getUser().name;
            name = readName(*body);
            event.set("name", name);
        } else if (result == RefusedWithTime) {
            event.set("ts", int(wallClock::seconds()));  // for scripts that hear it
        } else if (result == RefusedWithText) {
            event.set("text", body->readString());
        }
        announce(EventType_Login, event);
    }
};
static const ParserEntry<LoginMsg> entry(Route::Main, 224);
