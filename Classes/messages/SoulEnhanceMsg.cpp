/*
 * Adds up a series of attempts into successes, failures and one net amount of experience, then
 * requests the soul anew and announces the totals.
 */
#include "base/Log.h"
#include "logic/rules/SoulRules.h"
#include "messages/ParserSupport.h"

// Several attempts to strengthen a soul. A failed one costs experience.
class SoulEnhanceMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        int success = 0, failure = 0;
        std::uint32_t experience = 0;
        const int fighter = body->readUInt16();
        readList(*body, body->readUInt16(), [&](IPacket& in) {
            // Not used, but it must be read to reach the fields behind it.
            in.readUInt16();
            const bool failed = in.readByte() != 0;
            const std::uint32_t amount = in.readUInt16();
            ++(failed ? failure : success);
            // The unsigned sum may wrap below zero: a gain of 30 and a loss of 50 give 4294967276,
            // which int() turns into -20.
            experience += failed ? 0 - amount : amount;
        });
        logLine("SoulEnhanceMsg::parse success:%d, failure:%d, exp:%d", success, failure, int(experience));
        SoulRules::requestSoul(fighter);
        announce(EventType_SoulSystem_Enhance, {{"success", success}, {"failure", failure}, {"exp", int(experience)}});
    }
};
static const ParserEntry<SoulEnhanceMsg> entry(Route::SoulSystem, 3);
