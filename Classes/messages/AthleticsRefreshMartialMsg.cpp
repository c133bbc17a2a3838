#include "logic/records/Arena.h"
#include "messages/ArenaLists.h"
#include "messages/ParserSupport.h"

// The daily challenges of the arena after a choice or a refresh.
class AthleticsRefreshMartialMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        ArenaInfoStruct& arena = model().getArenaInfoStruct();
        ArenaNewFightInfo& challenges = arena.arenaNewFightInfo;
        switch (TrialChange(body->readByte())) {
            case TrialChange::NewOffer:
                challenges.state = 0;
                readChallengeTypes(*body, challenges.athlTypeInfoList);
                break;
            case TrialChange::NewOpponents:
                challenges.state = 1;
                readChallengeRivals(*body, challenges.athlRivalInfoList);
                break;
            case TrialChange::Abandoned:  // message 197 brings the new state
                break;
            case TrialChange::CoolDownCleared:
                arena.arenaBaseInfo.exsTime = 0;
                break;
            case TrialChange::Stamina:
                challenges.state = 0;  // it is bought only while no trial runs
                challenges.athlPhy = body->readByte();
                break;
        }
        announce(EventType_Athletics_refresh_martial);
    }
};
static const ParserEntry<AthleticsRefreshMartialMsg> entry(Route::Main, 199);
