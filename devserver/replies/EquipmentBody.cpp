/*
 * Writes the parts of a piece of equipment that messages append to its basic data: gems, extra
 * properties and the block for its growth. The growth block depends on the item table, which is
 * looked up by the piece's id, so the configuration has to be loaded before.
 */
#include "devserver/replies/EquipmentBody.h"

#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "devserver/replies/Reply.h"
#include "logic/records/Item.h"
#include "logic/records/ItemKinds.h"

namespace replies {

void pushGemsAndProperties(Buffer& body, const Equipment& piece) {
    push8(body, std::int64_t(piece.jewelIds.size()));
    for (std::uint16_t gem : piece.jewelIds) body.push(gem);
    push8(body, std::int64_t(piece.exProps.size()));
    for (const ExProp& property : piece.exProps) {
        body.push(property.type);
        body.push(property.exValue);
    }
}

void pushTrump(Buffer& body, const Equipment& piece) {
    body.push(piece.trump.currentLevel);
    body.push(piece.trump.currentExp);
}

void pushGodWeapon(Buffer& body, const Equipment& piece) {
    const god_weapon_info& weapon = piece.god_weapon;
    body.push(weapon.currentLevel);
    body.push(weapon.currentExp);
    body.push(weapon.current_skill_Level);
    // Both counts in this block have 16 bits, unlike the one-byte counts of gems and properties.
    push16(body, std::int64_t(weapon.mosaicInfos.size()));
    for (const mosaic_info_type& seal : weapon.mosaicInfos) {
        body.push(seal.mosaicId);
        push16(body, std::int64_t(seal.attribs.size()));
        for (const attrib_info_type& attribute : seal.attribs) {
            body.push(attribute.attribType);
            body.push(attribute.attribValue);
        }
    }
}

void pushSoul(Buffer& body, const Equipment& piece) {
    const Soul& soul = piece.soul;
    for (std::uint16_t level : {soul.soul1, soul.soul2, soul.soul3, soul.soul4}) body.push(level);
    for (std::uint8_t formula : {soul.formula1, soul.formula2, soul.formula3}) body.push(formula);
}

void pushGrowth(Buffer& body, const Equipment& piece, bool withSoul) {
    const ItemInfo item = tables().getItemConfig()->getItemInfo(piece.eqId);
    // The first match decides. Gear gets its soul from colour 5 on; with colour 4, or if withSoul
    // is false, nothing is written, not even a mark. The reader therefore has to reach the same
    // choice from its own knowledge of the item.
    if (ItemType::isTrump(item.type))
        pushTrump(body, piece);
    else if (item.type == ItemType::Artefact)
        pushGodWeapon(body, piece);
    else if (withSoul && ItemType::isGear(item.type) && item.color >= 5)
        pushSoul(body, piece);
}

}  // namespace replies
