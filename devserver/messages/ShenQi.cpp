/*
 * Handles what can be done to an artefact: smelting, enhancing, sealing, and handing its progress
 * to another one. The first five requests share operation(), which finds the piece, lets a work
 * function change a copy, writes the copy back and answers with the result. Each work function
 * reads the rest of its own message, takes the material and only then touches the copy, so a
 * refusal leaves the artefact as it was. The exchange concerns two pieces and has its own handler.
 */
#include <algorithm>
#include <cstdlib>

#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "config/ShenQiEmConfig.h"
#include "devserver/Goods.h"
#include "devserver/World.h"
#include "devserver/messages/Discipline.h"
#include "devserver/replies/Upgrade.h"
#include "logic/records/ItemKinds.h"
#include "logic/rules/ArtefactRules.h"
#include "logic/rules/SealRules.h"

// Artefacts. With the switch shenqi.result=N every request is answered with N and changes nothing.
namespace devserver {
namespace {

// The numbers go to the client as they are: Refused is 1 and AtTheTop 5.
enum Result { Done, Refused, Unlucky = 4, AtTheTop };

ItemInfo itemOf(int itemId) {
    return tables().getItemConfig()->getItemInfo(itemId);
}

Equipment* findArtefact(Request& request, unsigned number) {
    // Null both for an unknown number and for a piece of another type, so callers need one check
    // only.
    Equipment* piece = findPiece(request.player, number);
    return piece && itemOf(piece->eqId).type == ItemType::Artefact ? piece : nullptr;
}

// Works on a copy, since a twin may leave the bag meanwhile. The client hears of the change before the result.
onExtended operation(int number, int (*work)(Request&, Equipment&)) {
    return {number, [number, work](Request& request) {
                // Braces fix the order of evaluation, so the two fields are read in the order of
                // the message.
                const replies::PieceNamed named{request.body.readUInt16(), unsigned(request.body.readInt())};
                const Equipment* found = findArtefact(request, named.number);
                int result = found ? request.world.setting("shenqi.result") : Refused;
                if (result == Done) {
                    Equipment artefact = *found;
                    result = work(request, artefact);
                    // Looked up again, because found may no longer point to the piece once another
                    // has left the bag. The piece itself must still be there, which enhance
                    // ensures. Also runs after a refusal, with an unchanged copy.
                    tellPiece(request, *findPiece(request.player, named.number) = artefact);
                }
                request.answer(replies::artefactResult(number, result, named));
            }};
}

int smelt(Request& request, Equipment& artefact) {
    constexpr int perLevel = 100, topLevel = 199;
    request.body.readUInt16();  // how many materials follow, always 1
    const int fragment = request.body.readInt();
    const Half half = halfOf(/*bound*/ request.body.readByte() != 0);
    const int offered = request.body.readUInt16();
    god_weapon_info& weapon = artefact.god_weapon;
    // currentExp is the total over all levels, so the remainder is what has been gained within the
    // present one.
    const int begun = int(weapon.currentExp % perLevel), worth = itemOf(fragment).trumpExp;
    // Takes no more than is needed up to the top. At level 74 with 7420 that is 125 * 100 - 20 =
    // 12480 experience.
    const int count = std::min(offered, piecesToFill((topLevel - weapon.currentLevel) * perLevel - begun, worth));
    if (itemOf(fragment).type != ItemType::ArtefactMaterial || !count || !take(request, fragment, count, half))
        return Refused;
    // If five pieces are worth 30 each, 20 + 150 = 170 makes one level: 74 becomes 75, and 7420
    // becomes 7570.
    weapon.currentLevel = std::uint8_t(std::min(weapon.currentLevel + (begun + count * worth) / perLevel, topLevel));
    weapon.currentExp += unsigned(count * worth);
    // Only a smelting that went through counts as exercise.
    exercise(request.player, Exercise::Smelt);
    return Done;
}

// An even chance is enough.
int enhance(Request& request, Equipment& artefact) {
    using namespace ArtefactRules;
    const int id = request.body.readInt();
    const Half half = halfOf(/*bound*/ request.body.readByte() != 0);
    std::uint8_t& skill = artefact.god_weapon.current_skill_Level;
    // Checked before any material is taken.
    if (skill >= topSkillLevel) return AtTheTop;
    Material material{.cell = {id}};
    if (id == starIron || id == divineStarIron) {
        if (!take(request, id, 1, half)) return Refused;
    } else {
        const Equipment* twin = findArtefact(request, unsigned(id));
        // The same kind, but not the artefact itself: takePiece would remove it, and operation()
        // could not write it back.
        if (!twin || twin->eqId != artefact.eqId || twin->itemId == artefact.itemId) return Refused;
        // Copied before takePiece, after which the twin must not be read.
        material = {.cell = {twin->eqId}, .number = id, .skillLevel = twin->god_weapon.current_skill_Level};
        if (!takePiece(request, unsigned(id))) return Refused;
    }
    // No draw takes place, so equal material at an equal level always ends alike. An unlucky
    // attempt has already used up its material.
    if (enhanceChance(skill, material) < 50) return Unlucky;
    ++skill;
    return Done;
}

// The table only tells whether an attribute rises or falls, and roughly how far.
mosaic_info_type sealOf(const ShenQiEm& material) {
    const auto attribute = [](int type, int size) {
        // A word that begins with "降低" gives -2 whatever the size; otherwise size 1 gives 2 + 3 *
        // 1 = 5.
        const int value = SealRules::sizeWord(size).starts_with("降低") ? -2 : 2 + 3 * size;
        return attrib_info_type{std::int16_t(type), std::int16_t(value)};
    };
    return {
        unsigned(material.goodId),
        {attribute(material.extra_type1, material.extra_value1), attribute(material.extra_type2, material.extra_value2),
         attribute(material.extra_type3, material.extra_value3)}};
}

int seal(Request& request, Equipment& artefact) {
    using SealRules::Slot;
    const int slot = request.body.readByte();
    const ShenQiEm* material = tables().getShenQiEmConfig()->getInfoByID(request.body.readInt());
    const Half half = halfOf(/*bound*/ request.body.readByte() != 0);
    const Slot state = SealRules::slotState(artefact.god_weapon, slot);
    // The null check has to stand first, since take reads goodId. The material is taken last, when
    // nothing else can refuse.
    if (!material || state == Slot::Locked || state == Slot::Waiting || !take(request, material->goodId, 1, half))
        return Refused;
    auto& seals = artefact.god_weapon.mosaicInfos;
    // The next slot has no entry in the vector yet, so one is added before the assignment. A slot
    // in use is overwritten, and its old seal is not given back.
    if (state == Slot::Next) seals.emplace_back();
    seals[slot] = sealOf(*material);
    return Done;
}

int reset(Request& request, Equipment& artefact) {
    const size_t slot = request.body.readByte();
    // Both are read only to reach the byte behind them.
    request.body.readInt();  // the seal
    request.body.readInt();  // the charm
    const Half half = halfOf(/*bound*/ request.body.readByte() != 0);
    auto& seals = artefact.god_weapon.mosaicInfos;
    if (slot >= seals.size() || !take(request, SealRules::resetCharm, 1, half)) return Refused;
    // In place of a draw: the next value, always between 1 and 15.
    for (auto& [type, value] : seals[slot].attribs)
        value = std::int16_t((std::abs(value) % 15 + 1) * (value < 0 ? -1 : 1));
    return Done;
}

int release(Request& request, Equipment& artefact) {
    const int slot = request.body.readByte();
    auto& seals = artefact.god_weapon.mosaicInfos;
    if (slot >= int(seals.size()) || !take(request, SealRules::releaseCharm, 1)) return Refused;
    // Before the erase, which would put another seal at this index or none. mosaicId is the
    // material's goodId, so the same item comes back.
    give(request, int(seals[slot].mosaicId), 1);
    // Seals behind it move down by one slot.
    seals.erase(seals.begin() + slot);
    return Done;
}

const onExtended operations[] = {operation(176, smelt), operation(177, enhance), operation(178, seal),
                                 operation(179, reset), operation(180, release)};

// A skill loses a level on its way to a finer colour.
void swapMarked(Equipment& first, Equipment& second, int flags) {
    god_weapon_info &one = first.god_weapon, &other = second.god_weapon;
    if (flags & ArtefactRules::flags[ArtefactRules::SkillLevel]) {
        std::swap(one.current_skill_Level, other.current_skill_Level);
        // After the swap, with colours 4 and 3 and skills 2 and 6, the first piece has 6 and drops
        // to 5, while the second keeps 2. Equal colours cost nothing.
        const int step = itemOf(first.eqId).color - itemOf(second.eqId).color;
        std::uint8_t& finer = (step > 0 ? one : other).current_skill_Level;
        // A level of 0 stays, as the unsigned byte would wrap to 255.
        if (step && finer) --finer;
    }
    if (flags & ArtefactRules::flags[ArtefactRules::SealsAndSmelting]) {
        // Level and experience have to move together, because smelt takes the progress within a
        // level from the total.
        std::swap(one.currentLevel, other.currentLevel);
        std::swap(one.currentExp, other.currentExp);
        std::swap(one.mosaicInfos, other.mosaicInfos);
    }
}

const on exchange(71, [](Request& request) {
    request.body.readInt();  // who wears the two
    Equipment* source = findArtefact(request, unsigned(request.body.readInt()));
    Equipment* target = findArtefact(request, unsigned(request.body.readInt()));
    request.body.readByte();  // that they are artefacts
    // A piece cannot be exchanged with itself. No piece leaves the bag here, so both pointers stay
    // good and no copies are needed.
    const int result = source && target && source != target ? request.world.setting("shenqi.result") : Refused;
    if (result == Done) {
        swapMarked(*source, *target, request.body.readByte());
        for (const Equipment* artefact : {source, target}) tellPiece(request, *artefact);
    }
    request.answer(replies::pieceInherited(71, result));
});

// The worn one has a slot in each state. The charm that releases a seal is to be bought.
const startsWith start("tao", [](Player& player) {
    // Piece 41251 must already be among the player's when this runs. 7420 is level 74 and 20
    // towards the next.
    findPiece(player, 41251)->god_weapon = {.currentLevel = 74,
                                            .currentExp = 7420,
                                            .current_skill_Level = 2,
                                            .mosaicInfos = {{2701, {{1, 4}, {13, 9}, {2, -1}}}}};
    // 41252 and 41253 are of one kind, so either can be used up to enhance the other.
    player.pieces.insert(player.pieces.end(),
                         {{.eqId = 2501, .itemId = 41252},
                          {.eqId = 2501, .itemId = 41253, .god_weapon = {.current_skill_Level = 6}},
                          {.eqId = 3500, .itemId = 41254, .god_weapon = {.currentLevel = 11, .currentExp = 1100}},
                          {.eqId = 2503, .itemId = 41255, .god_weapon = {.current_skill_Level = 4}}});
    stock(player, 2602, 3, /*bound*/ 5);  // fragments, to be smelted
    stock(player, ArtefactRules::starIron, 3);
    stock(player, ArtefactRules::divineStarIron, 2);
    stock(player, 2701, 2, /*bound*/ 1);  // two materials for seals
    stock(player, 2702, 2);
    stock(player, SealRules::resetCharm, 1);
});

}  // namespace
}  // namespace devserver
