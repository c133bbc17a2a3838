/*
 * Each parser reads a fixed row of numbers and hands them on as the named values of one event,
 * storing nothing in the model. Answers that consist of result, fighter and piece share the
 * template PieceReply and differ only in the event. The others have a layout of their own and so
 * their own parse(). The entries at the end tie the classes to their message numbers.
 */
#include "base/Log.h"
#include "messages/ParserSupport.h"

// The answers to requests about a piece of equipment. The piece itself comes with other messages; these only tell the
// waiting screen how it went. Some have but one byte for the fighter's id: so the server sends them.
namespace {

// The event is a template argument, so a further answer with this layout needs only an empty class
// and an entry. The keys of the payload are what the listeners look up, and must stay the same for
// all of them.
template <EventType event>
class PieceReply : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        const int result = body->readByte();
        const int fighter = body->readByte();
        const int piece = body->readInt();
        announce(event, {{"result", result}, {"fighterId", fighter}, {"itemId", piece}});
    }
};

}  // namespace

class EquipmentPunchMsg : public PieceReply<EventType_Eq_Punch> {};
class EquipmentEmbedMsg : public PieceReply<EventType_Eq_Embedd> {};
class EquipmentPurifyMsg : public PieceReply<EventType_Eq_Purify> {};
class EquipmentTrumpUpgradeMsg : public PieceReply<EventType_Eq_Trump_Upgrade> {};
class EquipmentTrumpLOrderMsg : public PieceReply<EventType_Eq_Trump_L_Order> {};
class EquipmentUpgradeMsg : public PieceReply<EventType_Eq_Upgrade> {};
class EquipmentActiveMsg : public PieceReply<EventType_Eq_Activate> {};

// Not a PieceReply, because the fighter's id has two bytes here and two counts follow the piece.
// Read with the one-byte layout, the piece would start a byte too early.
class EquipmentEnhanceMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        const int result = body->readByte();
        const int fighter = body->readUInt16();
        const int piece = body->readInt();
        const int success = body->readUInt16();
        const int failed = body->readUInt16();
        announce(
            EventType_Eq_Enhance,
            {{"result", result}, {"fighterId", fighter}, {"itemId", piece}, {"success", success}, {"failed", failed}});
    }
};

// The layout of PieceReply with the slot behind it.
class EquipmentUnembedMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        const int result = body->readByte();
        const int fighter = body->readByte();
        const int piece = body->readInt();
        const int slot = body->readByte();
        announce(EventType_Eq_Unembed, {{"result", result}, {"fighterId", fighter}, {"itemId", piece}, {"slot", slot}});
    }
};

// The first byte goes out as optType and not as result, and the fighter's id has two bytes.
class EquipmentSoulMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        const int operation = body->readByte();
        const int fighter = body->readUInt16();
        const int piece = body->readInt();
        announce(EventType_Eq_Soul, {{"optType", operation}, {"fighterId", fighter}, {"itemId", piece}});
    }
};

// Names neither fighter nor piece, and its result is a whole int where the other answers have a
// byte.
class EquipmentInheritMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        const int result = body->readInt();
        const int count = body->readInt();
        logLine("EquipmentInheritMsg::parse result:%d, count:%d", result, count);
        announce(EventType_UpgradeInheritSuccess, {{"result", result}, {"count", count}});
    }
};

// An answer has the number of its request. Trumps have a request of their own for forging (41), and artefacts for
// inheriting (71).
static const ParserEntry<EquipmentEnhanceMsg> enhance(Route::Main, 176);
static const ParserEntry<EquipmentPunchMsg> punch(Route::Main, 177);
static const ParserEntry<EquipmentEmbedMsg> embed(Route::Main, 178);
static const ParserEntry<EquipmentUnembedMsg> unembed(Route::Main, 179);
static const ParserEntry<EquipmentPurifyMsg> purify(Route::Main, 180);
static const ParserEntry<EquipmentTrumpUpgradeMsg> melt(Route::Main, 183);
static const ParserEntry<EquipmentTrumpLOrderMsg> rankUp(Route::Main, 184);
// Both numbers lead to the same parser and event, so a listener cannot tell from the event which
// of the two requests was answered.
static const ParserEntry<EquipmentUpgradeMsg> forge(Route::Main, 41, 185);
static const ParserEntry<EquipmentSoulMsg> soul(Route::Main, 186);
static const ParserEntry<EquipmentActiveMsg> activate(Route::Main, 187);
// Here too, 71 and 188 are read alike and end in the same event.
static const ParserEntry<EquipmentInheritMsg> inherit(Route::Main, 71, 188);
