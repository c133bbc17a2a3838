#pragma once

class IPacket;
struct Equipment;
struct Soul;
struct Trump;
struct god_weapon_info;

// The blocks of which messages build a piece of equipment. The bag, a fighter, the market and the chat each put them
// together in a way of their own.
namespace EquipmentWire {

// What every piece begins with behind its number and its binding: item, enhancement, gems and properties.
void readHead(IPacket& body, Equipment& piece);
void readTrump(IPacket& body, Trump& trump);
void readGodWeapon(IPacket& body, god_weapon_info& weapon);
void readSoul(IPacket& body, Soul& soul);

// The block that ends a piece. The item table says which one it is, so a piece that the table lacks is read as one
// without a block, and what follows it in the message is lost.
enum class Souls { Sent, LeftOut };
void readGrowth(IPacket& body, Equipment& piece, Souls souls);

}  // namespace EquipmentWire
