/*
 * One base class reads the common body of five artefact messages, logs it and fires the same event
 * for all. The subclasses differ only in the label they hand to the base, and each is registered
 * under its own id from 176 to 180. Nothing is written to the model.
 */
#include "base/Log.h"
#include "core/Pair.h"
#include "messages/ParserSupport.h"

// How an operation on an artefact went. The screens of the artefacts tell these apart by "type", since they use
// the same event for the player's choices.
namespace {

// To add another operation with this body, derive a class with a new label and register it; parse
// stays as it is.
class ArtefactResult : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        const int result = body->readByte();
        const int fighter = body->readUInt16();
        const int item = body->readInt();
        logLine("result = %d , fighterID = %d , itemId = %d", result, fighter, item);
        Pair payload;
        // Listeners depend on this exact text, "upgrade_result" for id 176 for example, so a
        // changed label must change there too.
        payload.set("type", type_);
        payload.set("result", result);
        payload.set("fighterID", fighter);
        payload.set("itemId", item);
        announce(EventType_ShenQiSelectChanged, payload);
    }

protected:
    explicit ArtefactResult(const char* type) : type_(type) {}

private:
    // Not owned: the pointer is kept without a copy, so pass a string literal, which lives as long
    // as the program.
    const char* type_;
};

}  // namespace

class ShenQiMsg : public ArtefactResult {
public:
    ShenQiMsg() : ArtefactResult("upgrade_result") {}
};
class ShenQiSkillMsg : public ArtefactResult {
public:
    ShenQiSkillMsg() : ArtefactResult("skill_result") {}
};
class ShenQiEMMsg : public ArtefactResult {
public:
    ShenQiEMMsg() : ArtefactResult("em_result") {}
};
class ShenQiResetMsg : public ArtefactResult {
public:
    ShenQiResetMsg() : ArtefactResult("reset_result") {}
};
class ShenQiDisassembleMsg : public ArtefactResult {
public:
    ShenQiDisassembleMsg() : ArtefactResult("disassemble_result") {}
};
static const ParserEntry<ShenQiMsg> upgrade(Route::Extend, 176);
static const ParserEntry<ShenQiSkillMsg> skill(Route::Extend, 177);
static const ParserEntry<ShenQiEMMsg> seal(Route::Extend, 178);
static const ParserEntry<ShenQiResetMsg> reset(Route::Extend, 179);
static const ParserEntry<ShenQiDisassembleMsg> disassemble(Route::Extend, 180);
