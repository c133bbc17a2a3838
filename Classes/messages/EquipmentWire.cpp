/*
 * Reads the parts of a piece of equipment from a message into its record. A caller starts with
 * readHead(), which sets the item id, and readGrowth() later looks that id up to decide which
 * closing block to read. No block states its own kind, so the reads must match what was sent byte
 * for byte.
 */
#include "messages/EquipmentWire.h"

#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "core/Packet.h"
#include "logic/records/Item.h"
#include "logic/records/ItemKinds.h"

// Gems and properties are appended, so the piece should come in with empty lists.
void EquipmentWire::readHead(IPacket& body, Equipment& piece) {
    piece.eqId = body.readUInt16();
    piece.enhanceLevel = body.readByte();
    readList(body, body.readByte(), [&](IPacket& in) { piece.jewelIds.push_back(in.readUInt16()); });
    readList(body, body.readByte(), [&](IPacket& in) {
        ExProp property;
        property.type = in.readByte();
        property.exValue = in.readUInt16();
        piece.exProps.push_back(property);
    });
}

void EquipmentWire::readTrump(IPacket& body, Trump& trump) {
    trump.currentLevel = body.readByte();
    trump.currentExp = body.readUInt();
}

void EquipmentWire::readGodWeapon(IPacket& body, god_weapon_info& weapon) {
    weapon.currentLevel = body.readByte();
    weapon.currentExp = body.readUInt();
    weapon.current_skill_Level = body.readByte();
    // Lists within a list: each seal has its id, its own count and then that many pairs of type
    // and value.
    readList(body, body.readUInt16(), [&](IPacket& in) {
        mosaic_info_type seal;
        seal.mosaicId = in.readUInt();
        readList(in, in.readUInt16(), [&](IPacket& pair) {
            attrib_info_type attribute;
            attribute.attribType = pair.readInt16();
            attribute.attribValue = pair.readInt16();
            seal.attribs.push_back(attribute);
        });
        weapon.mosaicInfos.push_back(std::move(seal));
    });
}

void EquipmentWire::readSoul(IPacket& body, Soul& soul) {
    // Four levels of two bytes, then three formulas of one byte, in exactly this order.
    for (auto level : {&Soul::soul1, &Soul::soul2, &Soul::soul3, &Soul::soul4}) soul.*level = body.readUInt16();
    for (auto formula : {&Soul::formula1, &Soul::formula2, &Soul::formula3}) soul.*formula = body.readByte();
}

void EquipmentWire::readGrowth(IPacket& body, Equipment& piece, Souls souls) {
    const ItemInfo item = tables().getItemConfig()->getItemInfo(piece.eqId);
    // An id of 0 is how a missing item shows; the piece then gets no block.
    if (item.id == 0) logLine("item_new.xml lacks equipment %d", piece.eqId);
    if (ItemType::isTrump(item.type)) readTrump(body, piece.trump);
    if (item.type == ItemType::Artefact) readGodWeapon(body, piece.god_weapon);
    // Gear of color 5 with Souls::Sent has this block; color 4, or Souls::LeftOut, reads nothing.
    if (ItemType::isGear(item.type) && item.color >= 5 && souls == Souls::Sent) readSoul(body, piece.soul);
}
