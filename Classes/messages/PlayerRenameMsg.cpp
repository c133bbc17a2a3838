#include "logic/records/Player.h"
#include "messages/ParserSupport.h"

// The player's new name, or why he keeps the old one.
class PlayerRenameMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        const int result = body->readByte();
        if (result != 0) return showResult(result, {{1, "仙石不足"}, {2, "名称不可用"}});
        model().getUser().name = readName(*body);
        announce(EventType_PlayerRename);
    }
};
static const ParserEntry<PlayerRenameMsg> entry(Route::ChangeBasicInfo, 1);
