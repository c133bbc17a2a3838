#include "messages/ParserSupport.h"

// The final ranking of the camp war. Scripts get the body too, and they alone read it.
class CountryWarResultMsg : public IMsgParser {
public:
    void parse(IPacket*, IPair*) override { announce(EventType_CountryWarResult); }
};
static const ParserEntry<CountryWarResultMsg> entry(Route::Main, 146);
