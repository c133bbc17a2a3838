#include "messages/ParserSupport.h"

// The final ranking of the camp war, which scripts read and show.
class CountryWarResultMsg : public IMsgParser {
public:
    void parse(IPacket*, IPair*) override { announce(EventType_CountryWarResult); }
};
static const ParserEntry<CountryWarResultMsg> entry(Route::Main, 146);
