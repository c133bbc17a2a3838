/*
 * Stores a fighter's attributes under his id and brings his power up to date. The first set for an
 * id writes the power directly, while a later one goes through GameLogic.
 */
#include "logic/GameLogic.h"
#include "logic/records/Fighter.h"
#include "messages/ParserSupport.h"

// The attributes of one fighter as the server computed them.
class NewAttributeMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        AttributeInfo info;
        info.fighterId = body->readUInt16();
        // These three mean nothing to the client.
        info.attrFlag = body->readByte();
        info.attrValue1 = body->readFloat();
        info.attrValue2 = float(body->readUInt());
        using Value = float AttributeInfo::*;
        // The order of this list is the order on the wire, so members must not be sorted or moved.
        // The hit points are an integer and are therefore read between the two lists.
        for (Value value : {&AttributeInfo::strength, &AttributeInfo::agility, &AttributeInfo::intelligence,
                            &AttributeInfo::will, &AttributeInfo::vitality, &AttributeInfo::bodyMove,
                            &AttributeInfo::atk, &AttributeInfo::magatk, &AttributeInfo::def, &AttributeInfo::magdef})
            info.*value = body->readFloat();
        info.hp = body->readUInt();
        for (Value value :
             {&AttributeInfo::hit, &AttributeInfo::evade, &AttributeInfo::magicResist, &AttributeInfo::critical,
              &AttributeInfo::pierce, &AttributeInfo::counter, &AttributeInfo::tough, &AttributeInfo::criticalDamage,
              &AttributeInfo::maxAura, &AttributeInfo::aura})
            info.*value = body->readFloat();

        // The second part of the result is true when the id was not there yet. The new values are
        // stored in both cases, before the power is worked out.
        const bool isNew = model().getFightersAttribute().insert_or_assign(info.fighterId, info).second;
        if (!isNew) return GameLogic::sharedGameLogic()->refreshFighterPower(info.fighterId);
        // The first ones arrive with the login; nobody has gained power then.
        if (Fighter* fighter = model().findFighter(info.fighterId)) fighter->power = GameLogic::getPower(info);
    }
};
static const ParserEntry<NewAttributeMsg> entry(Route::Extend, 81);
