/*
 * Answers the requests that spend materials, gems or other pieces on improving equipment. A
 * handler reads which piece is meant, lets change run the actual work on a copy, and answers with
 * the work's result. The works read their further arguments from the same body, so the order of
 * the reads is the order on the wire. Each work checks and pays first and alters the piece last.
 * Inheriting goes its own way, because it alters two pieces at once and takes nothing from the
 * bag.
 */
#include "devserver/replies/Upgrade.h"

#include <algorithm>
#include <array>
#include <bit>
#include <map>

#include "config/ConfigManager.h"
#include "config/EvolutionStuffConfig.h"
#include "config/ItemConfig.h"
#include "devserver/Goods.h"
#include "devserver/World.h"
#include "devserver/messages/Day.h"
#include "devserver/replies/Fields.h"
#include "logic/Bag.h"
#include "logic/GameLogic.h"
#include "logic/records/ItemKinds.h"
#include "logic/rules/EmbedRules.h"
#include "logic/rules/EnhanceRules.h"
#include "logic/rules/EquipSoulRules.h"
#include "logic/rules/GemRules.h"
#include "logic/rules/InheritRules.h"
#include "logic/rules/MeltRules.h"
#include "logic/rules/PurifyRules.h"
#include "logic/rules/UpgradeRules.h"

// Upgrading equipment. Every try succeeds; with the switch upgrade.fail=1 it is paid for and fails.
namespace devserver {
namespace {

using namespace replies::literals;  // 0_4 is a 0 of four bytes
using replies::PieceNamed;
using UpgradeRules::Material;

// Done has to stay 0: inherit returns it beside the numbers of Refusal, which begin at 1.
enum Result { Done, Failed, Impossible };

ItemInfo itemOf(int itemId) {
    return tables().getItemConfig()->getItemInfo(itemId);
}

bool fails(const Request& request) {
    return request.world.setting("upgrade.fail") != 0;
}

// The braces make the two reads happen from left to right. As arguments in the parentheses of a
// call they would have no fixed order.
PieceNamed readPiece(Request& request) {
    return {request.body.readUInt16(), unsigned(request.body.readInt())};
}

// All of them or none.
bool takeAll(Request& request, const auto& materials) {
    // Two entries may name the same item, so their needs are added up first. Entries of 2 and 3
    // need 5 pieces together, where separate checks would be content with 3.
    std::map<int, int> needs;
    for (const Material& material : materials) needs[material.itemId] += material.need;
    for (const auto& [itemId, need] : needs)
        if (held(request.player, itemId) < need) return false;
    // Begins only after the loop above has compared each sum with the bag, so nothing has to be
    // given back when one material is short.
    for (const auto& [itemId, need] : needs) take(request, itemId, need);
    return true;
}

// Works on a copy, since pieces may leave the bag meanwhile. The client hears of the change before the result.
int change(Request& request, PieceNamed named, const std::function<int(Request&, Equipment&)>& work) {
    const Equipment* found = findPiece(request.player, named.number);
    // The work does not run at all here, so its arguments stay unread and nothing is paid.
    if (!found) return Impossible;
    Equipment piece = *found;
    const int result = work(request, piece);
    // Looked up again because work may have removed other pieces, as melt does, which can leave
    // the earlier pointer stale. The copy is stored whatever the result, so a work that refuses
    // must leave it unchanged, and none may take away the named piece itself.
    tellPiece(request, *findPiece(request.player, named.number) = piece);
    return result;
}

// For the requests that begin with a piece and are answered with a result.
Handle answering(int (*work)(Request&, Equipment&)) {
    return [work](Request& request) {
        // Has to be read before change runs, since the work goes on reading right behind it.
        const PieceNamed named = readPiece(request);
        request.answer(replies::pieceResult(request.id, change(request, named, work), named));
    };
}

// -- Enhancing

void enhance(Request& request) {
    const PieceNamed named = readPiece(request);
    const bool isFine = request.body.readByte() != 0;
    const int count = request.body.readUInt16(), target = request.body.readByte();  // both 0 for a single try
    const int vipLevel = GameLogic::sharedGameLogic()->getVipLevelByVipValue(request.player.user.vipValue);
    int successes = 0, failures = 0;
    const int result = change(request, named, [&](Request&, Equipment& piece) {
        const int type = itemOf(piece.eqId).type, highest = EnhanceRules::maxLevel(type, vipLevel);
        const int material = isFine ? EnhanceRules::materials(type).second : EnhanceRules::materials(type).first;
        // A single try comes as 0 and is raised to 1. The material at hand limits the rest: a
        // count of 10 with 6 held makes 6 tries.
        const int tries = std::min(std::max(count, 1), held(request.player, material));
        // The levels still open. The target counts only when there is a count: at level 4 with
        // target 6 the room is 2, so of 10 tries only 2 succeed and are paid.
        const int room = (count ? std::min(target, highest) : highest) - piece.enhanceLevel;
        if (tries < 1 || room < 1) return Impossible;
        (fails(request) ? failures : successes) = fails(request) ? tries : std::min(tries, room);
        // One of the two numbers is 0 here, so the sum is what was really used up.
        take(request, material, successes + failures);
        // Each failure with the coarse material costs a level, but never below 0: 3 failures bring
        // level 5 down to 2. With the fine material it stays at 5.
        piece.enhanceLevel = std::uint8_t(std::max(0, piece.enhanceLevel + successes - (isFine ? 0 : failures)));
        return successes ? Done : Failed;
    });
    // Counts once per request, however many tries it held, and not when nothing was tried.
    if (successes + failures) countDeed(request.player, ActivityRules::Enhance);
    request.answer(replies::enhanced(result, named, successes, failures));
}

// -- Gems

int punch(Request& request, Equipment& piece) {
    // The number of holes so far is also the index of the next one, counted from 0.
    const int hole = int(piece.jewelIds.size());
    // The order matters: the recipe is asked only for a hole that may exist, and the stone is
    // taken as the last condition.
    if (hole >= EmbedRules::holes || !take(request, EmbedRules::punch(hole).stone, 1)) return Impossible;
    if (fails(request)) return Failed;
    // 0 marks an open hole without a gem, which is what embed searches for.
    piece.jewelIds.push_back(0);
    return Done;
}

// A gem whose family is already set is turned away before anything is taken. Otherwise it goes
// into the first empty hole, and the payment is the last condition, so a refusal costs nothing.
int embed(Request& request, Equipment& piece) {
    const int gem = request.body.readUInt16();
    const Half half = halfOf(/*bound*/ request.body.readByte() != 0);
    // Empty holes are 0 and must not be compared as if they were gems.
    const auto isAlike = [gem](int set) { return set && GemRules::family(set) == GemRules::family(gem); };
    if (std::ranges::any_of(piece.jewelIds, isAlike)) return Failed;
    const auto hole = std::ranges::find(piece.jewelIds, 0);
    if (hole == piece.jewelIds.end() || !GemRules::isGem(gem) || !take(request, gem, 1, half)) return Impossible;
    *hole = std::uint16_t(gem);
    return Done;
}

// Not made by answering, because its answer also names the hole.
void unembed(Request& request) {
    const PieceNamed named = readPiece(request);
    const int hole = request.body.readByte();
    const bool isFine = request.body.readByte() != 0;
    const int result = change(request, named, [&](Request&, Equipment& piece) {
        // The request counts holes from 1, so hole 2 is element 1. The check has to come before
        // std::next, which must not step outside the list.
        if (hole < 1 || hole > int(piece.jewelIds.size())) return Impossible;
        std::uint16_t& gem = *std::next(piece.jewelIds.begin(), hole - 1);
        if (!gem || (!isFine && EmbedRules::isOverDegreeThreeJewl(gem))) return Impossible;
        if (!take(request, isFine ? EmbedRules::fineStone : EmbedRules::coarseStone, 1)) return Impossible;
        // The exchange leaves 0 behind, so the hole stays open for another gem.
        give(request, std::exchange(gem, 0), 1);
        return Done;
    });
    request.answer(replies::gemRemoved(result, named, hole));
}

// -- Extra attributes

// Another value between a quarter of the maximum and the maximum. That counts as 8 at least, so that there is another.
ExProp rolled(const Equipment& piece, ExProp old) {
    const bool isTrump = ItemType::isTrump(itemOf(piece.eqId).type);
    const float maximum = isTrump ? PurifyRules::trumpMaximum(old.type, piece) : PurifyRules::maximum(old.type, piece);
    // With a maximum of 1.0 the top is 100, the lowest 25 and the range 75. A top of 8 still gives
    // a range of 6 and a step of 2, while a top of 2 would give a step of 0.
    const int top = std::max(int(100 * maximum), 8), lowest = top / 4, range = top - lowest;
    return {old.type, std::uint16_t(lowest + (std::max(old.exValue - lowest, 0) + range * 3 / 8) % range)};
}

// Bit n of the locks keeps attribute n. Locks of 5 keep the first and the third, cost two lock
// charms beside the one purify charm, and let only the second change.
int purify(Request& request, Equipment& piece) {
    const unsigned locks = request.body.readByte();
    const Material charms[] = {{UpgradeRules::purifyCharm, 1}, {UpgradeRules::lockCharm, std::popcount(locks)}};
    if (piece.exProps.empty() || !takeAll(request, charms)) return Impossible;
    // Stands before the switch is asked, so a failed try counts as a deed too.
    countDeed(request.player, ActivityRules::Purify);
    if (fails(request)) return Failed;
    for (int slot = 0; ExProp & attribute : piece.exProps)
        if (!(locks >> slot++ & 1)) attribute = rolled(piece, attribute);
    return Done;
}

int activate(Request& request, Equipment& piece) {
    if (piece.exProps.size() >= UpgradeRules::attributeSlots || !take(request, UpgradeRules::unsealStone, 1))
        return Impossible;
    // Finds the lowest type that the piece does not have yet: beside 1, 2 and 4 it takes 3. The
    // old value of 0 then makes rolled begin one step above the lowest value.
    std::uint8_t type = 1;
    while (std::ranges::count(piece.exProps, type, &ExProp::type)) ++type;
    piece.exProps.push_back(rolled(piece, {type, 0}));
    return Done;
}

// -- Trumps

// Takes no more than fills it.
int melt(Request& request, Equipment& trump) {
    // The last threshold is the experience at which the trump is full.
    const std::uint32_t full = MeltRules::thresholds(itemOf(trump.eqId).color).back();
    unsigned worth = 0;
    bool isPaid = false;
    // What is still missing, with the gains of this request included. The min holds it at 0 when a
    // whole piece has carried the sum beyond full.
    const auto room = [&] { return int(full) - int(std::min(full, trump.trump.currentExp + worth)); };
    for (int count = request.body.readUInt16(); count > 0; --count) {
        const auto id = unsigned(request.body.readInt());
        // Entries come in two shapes. Numbers below firstPiece are stacked items and are followed
        // by a bound mark and a count, others are single pieces with nothing behind them.
        if (id < Bag::firstPiece) {
            const Half half = halfOf(/*bound*/ request.body.readByte() != 0);
            // Read before the entry can be skipped, or the next one would be read from the wrong
            // place.
            const int offered = request.body.readUInt16(), value = itemOf(int(id)).trumpExp;
            const int number = std::min(offered, piecesToFill(room(), value));
            const bool isMaterial = id == MeltRules::crystal || id == MeltRules::essence;
            if (!isMaterial || !number || !take(request, int(id), number, half)) continue;
            worth += unsigned(number * value);
        } else {
            const Equipment* material = findPiece(request.player, id);
            if (!room() || !material || id == trump.itemId || !ItemType::isTrump(itemOf(material->eqId).type)) continue;
            // Has to be worked out before takePiece, after which the pointer may no longer be
            // valid.
            const auto value = unsigned(MeltRules::value(*material, itemOf(material->eqId)));
            if (!takePiece(request, id)) continue;
            worth += value;
        }
        isPaid = true;
    }
    // Entries that cannot be used are merely skipped, so the request is refused only if none was
    // taken.
    if (!isPaid) return Impossible;
    if (fails(request)) return Failed;
    trump.trump.currentExp += worth;
    return Done;
}

int rankUp(Request& request, Equipment& trump) {
    if (trump.trump.currentLevel >= UpgradeRules::highestRank || !take(request, UpgradeRules::rankCrystal, 1))
        return Impossible;
    if (fails(request)) return Failed;
    ++trump.trump.currentLevel;
    return Done;
}

// -- Forging. The request for a trump also names its slot, which is not needed to find it.

int forge(Request& request, Equipment& piece) {
    // 0 means that nothing can be forged from this piece.
    const int target = tables().getEvolutionStuffConfig()->getTargetIdByEqId(piece.eqId);
    if (!target || !takeAll(request, UpgradeRules::forgeRecipe(piece.eqId).materials)) return Impossible;
    if (fails(request)) return Failed;
    // Only the kind changes. Level, gems, attributes and soul stay with the piece.
    piece.eqId = std::uint16_t(target);
    return Done;
}

// -- Souls

int infuse(Request& request, Equipment& piece) {
    constexpr std::uint32_t topLevelAlert = 2;
    Soul& soul = piece.soul;
    const int slot = EquipSoulRules::risingSlot(soul);
    const auto materials = EquipSoulRules::materials(itemOf(piece.eqId).type, soul);
    // A negative slot must be refused before it serves as an index below. A material with item 0
    // counts as having no recipe.
    if (slot < 0 || std::ranges::count(materials, 0, &Material::itemId)) return Impossible;
    // Slots 0 to 3 stand for soul1 to soul4. The reference reaches into the piece, so raising it
    // is all that is left to do after paying.
    std::uint16_t& level = *std::array{&soul.soul1, &soul.soul2, &soul.soul3, &soul.soul4}[std::size_t(slot)];
    if (!EquipSoulRules::canRise(level)) {
        // The result itself says nothing to the player.
        request.answer(replies::plain(243, replies::fields(0_1, topLevelAlert, 0_4)));
        return Impossible;
    }
    if (!takeAll(request, materials)) return Impossible;
    ++level;
    return Done;
}

// A charm moves all three formulas on.
int transferSoul(Request& request, Equipment& piece) {
    if (!take(request, UpgradeRules::soulCharm, 1)) return Impossible;
    Soul& soul = piece.soul;
    // Goes round from 1 to 4 and back to 1. A formula of 0 becomes 1.
    for (std::uint8_t* formula : {&soul.formula1, &soul.formula2, &soul.formula3}) *formula = *formula % 4 + 1;
    return Done;
}

// The operation stands before the piece, so answering does not fit. On success the answer repeats
// the operation instead of Done.
void changeSoul(Request& request) {
    const int operation = request.body.readByte();
    const PieceNamed named = readPiece(request);
    const int result = change(request, named, operation == 0 ? infuse : transferSoul);
    request.answer(replies::soulChanged(result == Done ? operation : Impossible, named));
}

// -- Inheriting. The results are those of InheritRules::resultText.

enum Refusal { NoSuchPiece = 1, OtherType = 2, LevelTooLow = 4, NoGain = 5, NoShapeshift = 12, NoBetterPiece = 15 };

int transfer(Equipment& source, Equipment& target) {
    // Asking the source is enough, since inherit has already compared the types of both.
    if (itemOf(source.eqId).type != ItemType::TransformTrump) return NoShapeshift;
    target.trump = std::exchange(source.trump, {});
    target.exProps = std::exchange(source.exProps, {});
    return Done;
}

// Every refusal stands before the first write, so a refused request leaves both pieces as they
// were.
int inherit(Equipment& source, Equipment& target, int flags) {
    using namespace InheritRules;
    const auto moves = [flags](Option option) { return flags & InheritRules::flags[option]; };
    if (itemOf(source.eqId).type != itemOf(target.eqId).type) return OtherType;
    // Comes before the comparison of levels, which therefore does not bind a transfer.
    if (flags == transferFlag) return transfer(source, target);
    if (itemOf(source.eqId).level >= itemOf(target.eqId).level) return NoBetterPiece;
    if (moves(EnhanceLevel) && source.enhanceLevel < 2) return LevelTooLow;
    if (moves(EnhanceLevel) && source.enhanceLevel <= target.enhanceLevel) return NoGain;

    // One level is lost on the way: a source at 7 gives the target 6 and falls to 0. That is why
    // the source needs at least 2.
    if (moves(EnhanceLevel)) target.enhanceLevel = std::exchange(source.enhanceLevel, 0) - 1;
    if (moves(ExtraAttributes)) attributesAfter(source, target, source.exProps, target.exProps);
    // The target's own gems and holes are replaced, and the source keeps neither.
    if (moves(Gems)) target.jewelIds = std::exchange(source.jewelIds, {});
    if (moves(SoulLevels)) {
        // The formulas are copied along with the levels, but the source loses only its levels.
        target.soul = source.soul;
        source.soul.soul1 = source.soul.soul2 = source.soul.soul3 = source.soul.soul4 = 0;
    }
    return Done;
}

void inheritBetween(Request& request) {
    // The value is dropped, but it has to be read to reach the numbers behind it.
    request.body.readInt();  // who wears the two
    Equipment* source = findPiece(request.player, unsigned(request.body.readInt()));
    Equipment* target = findPiece(request.player, unsigned(request.body.readInt()));
    const int flags = request.body.readByte();
    // The pointers stay valid because inherit moves values only between the two and leaves the
    // bag's list alone. Naming one piece twice is refused like a missing one.
    const int result = source && target && source != target ? inherit(*source, *target, flags) : NoSuchPiece;
    if (result == Done)
        for (const Equipment* piece : {source, target}) tellPiece(request, *piece);
    request.answer(replies::pieceInherited(188, result));
}

// 41 and 185 share forge, and answering replies under the number of the request, so each gets its
// own answer.
const on handlers[] = {{176, enhance},           {177, answering(punch)},    {178, answering(embed)},
                       {179, unembed},           {180, answering(purify)},   {183, answering(melt)},
                       {184, answering(rankUp)}, {185, answering(forge)},    {41, answering(forge)},
                       {186, changeSoul},        {187, answering(activate)}, {188, inheritBetween}};

// Something for every tab, but no stone to open an attribute: that one is to be bought.
const startsWith start("tao", [](Player& player) {
    for (int item : {500, 501, 503, 504, 505, 510, 511, 512, 514, 515, 517, 548}) stock(player, item, 20);
    for (int soul : {7001, 7201, 7301, 7401, 7002, 7202, 7402}) stock(player, soul, 12);
    for (int soul : {7102, 7103}) stock(player, soul, 3);
    stock(player, MeltRules::crystal, 52);
    stock(player, 5033, 1);  // gems
    stock(player, 5011, 3);

    // Piece 41101 has to be in the bag already when this runs.
    Equipment& sword = *findPiece(player, 41101);
    sword.enhanceLevel = 3;
    sword.jewelIds = {5002, 5063, 0};
    sword.exProps = {rolled(sword, {1, 0}), rolled(sword, {5, 0})};
    sword.soul = {.soul1 = 2, .soul2 = 1, .formula1 = 1, .formula2 = 2, .formula3 = 3};
    // Must come after the last use of sword, since growing the list may move its elements and
    // leave the reference stale.
    player.pieces.insert(player.pieces.end(),
                         {{.eqId = 2301, .itemId = 41102},
                          {.eqId = 1600, .itemId = 41103, .exProps = {{1, 120}}, .trump = {4, 10400}},
                          {.eqId = 2401, .itemId = 41104, .trump = {1, 950}},
                          {.eqId = 2402, .itemId = 41105},
                          {.eqId = 2402, .itemId = 41106, .enhanceLevel = 1},
                          {.eqId = 2221, .itemId = 41107, .enhanceLevel = 4},
                          {.eqId = 1503, .itemId = 41108},
                          {.eqId = 1529, .itemId = 41109},
                          {.eqId = 2304, .itemId = 41110, .soul = {.soul1 = 8}}});
});

}  // namespace
}  // namespace devserver
