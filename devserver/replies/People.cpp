/*
 * Turns chat, friend and link data into message bodies, each function filling a Buffer in wire
 * order and handing it to plain() or extended(). A pushed value's type decides how many bytes it
 * takes, so retyping a record field changes the message. The samples at the end register the small
 * answers when the program starts.
 */
#include "devserver/replies/People.h"

#include "devserver/replies/EquipmentBody.h"
#include "devserver/replies/Fields.h"
#include "logic/records/Chat.h"
#include "logic/records/Friend.h"
#include "logic/records/Item.h"

namespace replies {

Reply chatLine(const ChatStruct& line) {
    Buffer body;
    body.push(line.type);
    body.push(line.name);
    // Whatever their own type, these four go out as one byte each, in this order.
    for (std::uint8_t value : {line.countryId, line.gender, line.officeId, line.platform}) body.push(value);
    body.push(line.msg);
    return plain(32, body);
}

Reply foundPlayer(const ChatAloneFriend& player) {
    // For nobody, the eight-byte id is the whole body; name and the rest are left out.
    if (!player.friendId) return plain(34, fields(0_8));
    return plain(34, fields(player.friendId, player.name, player.country, player.sex, player.office, player.guard));
}

Reply shownOff(const ChatAloneFriend& owner, const Equipment& piece) {
    // The first byte tells the client what follows: 1 for equipment, 2 for a fighter, 0 for
    // nothing.
    Buffer body =
        fields(1_1, owner.sex, owner.country, owner.name, piece.itemId, piece.binding, piece.eqId, piece.enhanceLevel);
    pushGemsAndProperties(body, piece);
    pushGrowth(body, piece, /*withSoul*/ false);
    return extended(35, body);
}

Reply shownOff(const ChatAloneFriend& owner, const ChatFlauntFighter& fighter) {
    Buffer body = fields(2_1, owner.sex, owner.country, owner.name, fighter.id, fighter.level);
    pushFloat(body, fighter.potential);
    // The named list type lets fields of different integer types share one loop. push16 then keeps
    // the low 16 bits, so 70000 would go out as 4464.
    for (std::int64_t value : std::initializer_list<std::int64_t>{
             fighter.skill, fighter.power, fighter.agility, fighter.intelligence, fighter.will, fighter.strength,
             fighter.ap, fighter.magic_ap, fighter.def, fighter.magic_def, fighter.hp, fighter.hit, fighter.dodge,
             fighter.magic_dodge, fighter.critical, fighter.pierce, fighter.repel, fighter.touch})
        push16(body, value);
    return extended(35, body);
}

Reply nothingShownOff() {
    // The zeros and the empty text fill the places of kind, sex, country and name.
    return extended(35, fields(0_1, 0_1, 0_1, ""));
}

Reply friends(int type, const std::vector<CTRelationInfo>& people) {
    Buffer body;
    push8(body, type);
    push8(body, 0);
    // One byte holds the count, so a list has to stay within 255 people.
    push8(body, std::int64_t(people.size()));
    push8(body, 0);
    for (const CTRelationInfo& person : people) {
        body.push(person.userID);
        body.push(person.userName);
        for (std::uint8_t value : {person.platformID, person.sex, person.country, person.level, person.userClass})
            body.push(value);
        body.push(person.clan);
        body.push(person.mood);
        body.push(person.sign);
        body.push(person.rank);
        body.push(person.online);
    }
    return plain(216, body);
}

Reply friendActionDone(int operation) {
    return plain(217, fields(std::uint8_t(operation)));
}

Reply signature(int type, const std::string& text) {
    return plain(23, fields(std::uint8_t(type), text));
}

static const Sample samples[]{
    Sample([] { return friendActionDone(1); }),
    Sample([] { return signature(2, "hello"); }),
};

}  // namespace replies
