/*
 * Turns lesser items into higher ones, splits souls back, and handles the composing of gems in
 * message 182. recipeFrom supplies one kind of recipe for everything, made up for souls and
 * spirits and read from the table for the rest, and compose works from that alone. Both compose
 * and splitSouls return false without having given anything when the request can't be met. Gems go
 * their own way, with free and bound ones counted apart and charms that save them from a failure.
 */
#include <cstdlib>

#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "config/ItemUpgradeConfig.h"
#include "devserver/Goods.h"
#include "devserver/World.h"
#include "devserver/messages/Pack.h"
#include "devserver/replies/Bag.h"
#include "logic/records/ItemKinds.h"
#include "logic/rules/ComposeRules.h"

// Higher things out of lesser ones. What a bound material went into is bound.
namespace devserver {

using namespace ComposeRules;

static int typeOf(int itemId) {
    return tables().getItemConfig()->getItemInfo(itemId).type;
}

// Souls and spirits have no rows in the table.
static ItemUpgradeInfo recipeFrom(int material) {
    // A made-up recipe begins and ends with the same material, so compose asks for that one kind,
    // and its result is the next id.
    const int type = typeOf(material);
    // The five levels of a spirit have ids in a row, from one that 5 divides.
    const bool isLastSpirit = material % 5 == 4;
    if (ItemType::isSoul(type) && typeOf(material + 1) == type)
        return {material, material, material + 1, std::to_string(soulsForOne)};
    // Without the last condition the fifth level of one spirit would become the first of the next,
    // whose id follows directly and may have the same type.
    if (ItemType::isPrimalSpirit(type) && typeOf(material + 1) == type && !isLastSpirit)
        return {material, material, material + 1, std::to_string(spiritsForOne)};
    return tables().getItemUpgradeConfig()->getItemUpgradeInfoByMaterial(material);
}

bool compose(Request& request, int firstMaterial, int binding, int count) {
    const ItemUpgradeInfo recipe = recipeFrom(firstMaterial);
    // The request has to name the first material of the recipe; naming a later one of the range is
    // refused.
    if (count < 1 || !recipe.result_id || recipe.start_id != firstMaterial) return false;
    const Half half = binding == FreeOnly ? Half::Free : binding == BoundOnly ? Half::Bound : Half::BoundFirst;
    // The amount applies to each material: a count of 3 with num "5" needs 15 of every one.
    const int need = count * std::atoi(recipe.num.c_str());
    bool bound = false;
    // Everything is checked before anything is taken, so a missing last material can't cost the
    // first ones. A bound piece counts as used as soon as one is held, because bound ones go first
    // unless only free ones are allowed.
    for (int material = recipe.start_id; material <= recipe.over_id; ++material) {
        if (held(request.player, material, half) < need) return false;
        bound |= half != Half::Free && held(request.player, material, Half::Bound) > 0;
    }
    for (int material = recipe.start_id; material <= recipe.over_id; ++material) take(request, material, need, half);
    give(request, recipe.result_id, count, bound);
    return true;
}

bool splitSouls(Request& request, int soul, bool bound, int count) {
    const int type = typeOf(soul);
    // The lowest soul has none of its type below it and can't be split.
    if (count < 1 || !ItemType::isSoul(type) || typeOf(soul - 1) != type) return false;
    if (!take(request, soul, count, halfOf(bound))) return false;
    give(request, soul - 1, soulsForOne * count, bound);
    return true;
}

// With the switch upgrade.fail=1 every try fails. A failure costs a charm in place of the gems, while there is one.
static void composeGems(Request& request) {
    constexpr int charm = 513;
    const int material = request.body.readUInt16();
    const int free = request.body.readUInt16(), bound = request.body.readUInt16();
    const bool isProtected = request.body.readByte() != 0;
    const Player& player = request.player;
    const int gem = gemAbove(material);
    const bool isPossible =
        gem && held(player, material, Half::Free) >= free && held(player, material, Half::Bound) >= bound;

    // When the request isn't possible there are no tries, and the answer reports zeros. Gems
    // beyond a full multiple of gemsForOne stay with the player.
    const int tries = isPossible ? (free + bound) / gemsForOne : 0;
    const int failed = request.world.setting("upgrade.fail") ? tries : 0, made = tries - failed;
    const int saved = isProtected ? std::min(failed, held(player, charm)) : 0;
    // A failure covered by a charm spends no gems. Free gems are used up before bound ones.
    const int spent = gemsForOne * (tries - saved), spentFree = std::min(spent, free);
    // A result is free only if it is made of free gems alone. Were gemsForOne 4, then 6 free and 6
    // bound gems would give 3 results: 6 / 4 = 1 free one and 2 bound, the mixed one among them.
    const int madeFree = std::min(made, spentFree / gemsForOne);
    take(request, charm, saved);
    take(request, material, spentFree, Half::Free);
    take(request, material, spent - spentFree, Half::Bound);
    give(request, gem, madeFree);
    give(request, gem, made - madeFree, true);
    request.answer(replies::gemsComposed(gem, madeFree, made - madeFree, failed));
}

static const on gemHandler(182, composeGems);

}  // namespace devserver
