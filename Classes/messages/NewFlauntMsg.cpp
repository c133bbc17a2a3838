/*
 * Keeps the piece or fighter shown off in the chat in the model and announces who showed it. There
 * is one place for a piece and one for a fighter, so the next one replaces the last. The record is
 * stored before the event goes out.
 */
#include "core/Pair.h"
#include "logic/records/Chat.h"
#include "logic/records/Item.h"
#include "messages/EquipmentWire.h"
#include "messages/ParserSupport.h"

// A piece of equipment or a fighter that somebody shows off in the chat.
class NewFlauntMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        enum { Piece = 1, Hero = 2 };
        Pair payload;
        const int kind = body->readByte();
        payload.set("userGender", body->readByte());
        payload.set("userCountry", body->readByte());
        payload.set("userName", body->readString());
        if (kind == Piece) model().getFlauntEquipment() = readPiece(*body);
        if (kind == Hero) model().getFlauntFighter() = readFighter(*body);
        // Another kind is announced without a type, and neither record is touched.
        if (kind == Piece || kind == Hero) payload.set("type", kind);
        announce(EventType_ChatFlauntGood, payload);
    }

private:
    static Equipment readPiece(IPacket& body) {
        Equipment piece;
        piece.itemId = body.readUInt();
        piece.binding = body.readByte();
        // The head comes before the growth data, as in the other messages that carry a piece.
        EquipmentWire::readHead(body, piece);
        // What is shown off comes without its soul.
        EquipmentWire::readGrowth(body, piece, EquipmentWire::Souls::LeftOut);
        return piece;
    }

    static ChatFlauntFighter readFighter(IPacket& body) {
        ChatFlauntFighter fighter;
        fighter.id = body.readUInt16();
        fighter.level = body.readByte();
        fighter.potential = body.readFloat();
        fighter.skill = body.readUInt16();
        using F = ChatFlauntFighter;
        // Each value has 16 bits here, unlike the floats of NewAttributeMsg, and the order differs
        // too. The list must keep the order of the wire.
        for (auto value : {&F::power, &F::agility, &F::intelligence, &F::will, &F::strength, &F::ap, &F::magic_ap,
                           &F::def, &F::magic_def})
            fighter.*value = body.readUInt16();
        fighter.hp = body.readUInt16();
        for (auto value : {&F::hit, &F::dodge, &F::magic_dodge, &F::critical, &F::pierce, &F::repel, &F::touch})
            fighter.*value = body.readUInt16();
        return fighter;
    }
};
static const ParserEntry<NewFlauntMsg> entry(Route::Extend, 35);
