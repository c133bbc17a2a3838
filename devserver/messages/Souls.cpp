/*
 * Message 142 has five kinds, which show a soul, open it, raise its level, feed it and change its
 * skills; message 166 fills up cultivation with pills. A handler finds the soul by the fighter's
 * id, changes it in place, answers with a result and then tells the attributes, except that
 * showing a soul only reads it. Cultivation comes in through medicines and replenish, and levelUp
 * spends it. Feeding and skills use up items from the bag instead, where bound and unbound pieces
 * are counted apart.
 */
#include <algorithm>

#include "config/ConfigManager.h"
#include "config/SoulConfig.h"
#include "config/SoulSkillConfig.h"
#include "devserver/Goods.h"
#include "devserver/Party.h"
#include "devserver/replies/Fighters.h"
#include "logic/rules/SoulRules.h"

// The souls of fighters, and the cultivation that they live on.
namespace devserver {
namespace {

// The values 0 to 4 are the kinds of message 142 in the table at the end, so a new one may only be
// added behind the last.
enum Sub { Record, Open, LevelUp, Devour, Skill };
constexpr int goldenPill = 9201, goldenPillGives = 5000;
constexpr int smallPill = 30, smallPillGives = 1000;
constexpr int pearl = 31, pearlGives = 500, tea = 9301, teaGives = 100;

const startsWith start("tao", [](Player& player) {
    // skill2 is the constellation. A soul that is opened here has none.
    soulOf(player, 5) = {._class = 3, .skill2 = 1, .practice_level = 5, .state_exp = 2500, .skillDataList = {{1, 1}}};
    soulOf(player, 20) = {._class = 1, .skill2 = 2, .practice_level = 3, .state_exp = 400};
    stock(player, 8401, 20, /*bound*/ 10);  // monster spirits, to be devoured
    stock(player, 8502, 2);                 // two soul skills
    stock(player, 8506, 2);
    stock(player, goldenPill, 10);
});

// The bag names a fighter for the tea only: the rest is the character's.
template <int gives>
bool drink(Request& request, const Use& use) {
    // Fighter 0 means the character. An unknown id gives null, and the medicine is then not used.
    Fighter* fighter = use.fighter ? findFighter(request.player, use.fighter) : &request.player.character();
    return fighter &&
           (gainCultivation(request, *fighter, std::uint64_t(use.count) * gives) || refuse(request, "修为已满"));
}
// The amount is a template argument, so each medicine has a handler of its own: three pearls give
// 1500. The count is widened to 64 bits before it is multiplied.
const onUse medicines[] = {
    {{smallPill}, drink<smallPillGives>}, {{pearl}, drink<pearlGives>}, {{tea}, drink<teaGives>}};

void tellAttributesOf(Request& request, int fighterId) {
    // Does nothing for an id that is none of the player's fighters, so callers need not check
    // again.
    if (const Fighter* fighter = findFighter(request.player, fighterId)) tellAttributes(request, *fighter);
}

void tellSoul(Request& request) {
    request.answer(replies::soul(soulOf(request.player, request.body.readUInt16())));
}

void open(Request& request) {
    const int id = request.body.readUInt16(), soulClass = request.body.readByte();
    SoulInfor& soul = soulOf(request.player, id);
    // Class 0 means not opened yet, so a soul can be opened once and keeps its class afterwards.
    const bool opens = findFighter(request.player, id) && !soul._class && soulClass >= 1 && soulClass <= 3;
    if (opens) soul = {._class = std::uint8_t(soulClass), .practice_level = 1};
    // The result is 0 for success, hence the negation.
    request.answer(replies::soulOpened(id, !opens));
    tellAttributesOf(request, id);
}

void levelUp(Request& request) {
    const int id = request.body.readUInt16();
    Fighter* fighter = findFighter(request.player, id);
    SoulInfor& soul = soulOf(request.player, id);
    const auto cost = std::uint32_t(tables().getSoulConfig()->getLevelupValueByLevel(soul.practice_level));
    // A cost of 0 is taken for the highest level. This line only gives the reason; the condition
    // below ends the request.
    if (!cost) refuse(request, "元神已达最高等级");
    if (!fighter || !cost || fighter->practiceExp < cost)
        return request.answer(replies::soulLevel(id, /*result*/ 1, /*level*/ 0));
    // The client gets the new total of cultivation first, then the new level: a soul at 5 is
    // reported as 6.
    request.answer(replies::fighterChange(id, replies::cultivationChange, fighter->practiceExp -= cost));
    request.answer(replies::soulLevel(id, /*result*/ 0, ++soul.practice_level));
    tellAttributes(request, *fighter);
}

struct Meals {
    // Kept with the player, so the count of pieces runs on from one message to the next. Three
    // eaten now and two later make the last one fail.
    int count = 0;
};

void devour(Request& request) {
    const int id = request.body.readUInt16();
    // Equal pieces are added up before the bag is looked at. Taken singly, three entries for a
    // stack of two would each seem to be covered.
    std::map<std::pair<int, bool>, int> wanted;
    readList(request.body, request.body.readUInt16(), [&](IPacket& in) {
        const int item = in.readUInt16();
        ++wanted[{item, in.readByte() != 0}];
    });
    SoulInfor& soul = soulOf(request.player, id);
    if (SoulRules::isTopStrength(soul.state_exp)) {
        refuse(request, "元神已达最高境界");
        return;
    }
    std::vector<replies::Devoured> pieces;
    for (const auto& [stack, count] : wanted) {
        const auto [item, bound] = stack;
        // A stack that falls short is passed over whole, and a soul that is not open eats nothing.
        // The answer is sent all the same, perhaps without pieces.
        if (!soul._class || held(request.player, item, halfOf(bound)) < count) continue;
        int eaten = 0;
        // Stops at the top strength. Five pieces from a fresh count give 4 * 100 - 20 = 380.
        for (; eaten < count && !SoulRules::isTopStrength(soul.state_exp); ++eaten) {
            // Every fifth one fails.
            const int gain = ++request.player.of<Meals>().count % 5 == 0 ? -20 : 100;
            // The strength stays between 0 and the top, while the client is told the unclamped
            // gain: at strength 10 a failure reports -20 and leaves 0.
            soul.state_exp = std::clamp(soul.state_exp + gain, 0, SoulRules::topStrength);
            pieces.push_back({item, gain});
        }
        // Only what was eaten leaves the bag, so the rest of the stack is kept when the top is
        // reached midway.
        take(request, item, eaten, halfOf(bound));
    }
    request.answer(replies::soulDevoured(id, pieces));
    tellAttributesOf(request, id);
}

SoulSkillConfigInfor skillOf(int itemId) {
    // Tries up to 60 rows. The test of row.id keeps an empty row from matching.
    for (int skill = 1; skill <= 6; ++skill)
        for (int level = 1; level <= 10; ++level)
            if (auto row = tables().getSoulSkillConfig()->getSoulSkillConfigInforByIdAndLevel(skill, level);
                row.id && row.itemid == itemId)
                return row;
    return {};
}

void changeSkill(Request& request) {
    enum { Done, Conflict, Impossible };
    const int id = request.body.readUInt16(), off = request.body.readUInt16(), on = request.body.readUInt16();
    const bool bound = request.body.readByte() != 0;
    SoulInfor& soul = soulOf(request.player, id);
    // off and on are items and 0 means none. If both are given, off decides and nothing is put on.
    const SoulSkillConfigInfor skill = skillOf(off ? off : on);
    const auto known = std::ranges::find(soul.skillDataList, skill.id, &SoulSkillData::skill_id);
    const bool has = known != soul.skillDataList.end();

    // Conflict means that the soul already has the skill to be put on, at whatever level.
    int result = !off && has ? Conflict : Impossible;
    // The level has to match too, or he could get back an item of another level than the one he
    // put in.
    if (off && has && known->skill_level == skill.level) {
        soul.skillDataList.erase(known);
        give(request, off, 1, /*bound*/ true);
        result = Done;
    } else if (!off && !has && skill.id && soul._class && take(request, on, 1, halfOf(bound))) {
        // take stands last in the condition above, so the item is gone only if everything else
        // allowed the change.
        soul.skillDataList.push_back({std::uint8_t(skill.id), std::uint8_t(skill.level)});
        result = Done;
    }
    request.answer(replies::soulSkill(id, result));
    tellAttributesOf(request, id);
}

// One golden pill, or else as many small ones as fill him.
void replenish(Request& request) {
    Fighter* fighter = findFighter(request.player, request.body.readInt());
    if (!fighter) return;
    // Subtracted as signed numbers: with 3500 of 3000 the room is -500 and not a huge unsigned
    // value.
    const int room = int(fighter->practiceExpMax) - int(fighter->practiceExp);
    const int small = std::min(piecesToFill(room, smallPillGives), held(request.player, smallPill));
    // Asked before any pill is taken, so a full fighter loses none. With room for 2500 and two
    // small pills in the bag, but no golden one, he gains 2000.
    if (room <= 0)
        refuse(request, "修为已满");
    else if (take(request, goldenPill, 1))
        gainCultivation(request, *fighter, goldenPillGives);
    else if (small && take(request, smallPill, small))
        gainCultivation(request, *fighter, std::uint64_t(small) * smallPillGives);
    else
        refuse(request, "没有可以补充修为的丹药");
}

const on handlers[] = {{142, Record, tellSoul}, {142, Open, open},         {142, LevelUp, levelUp},
                       {142, Devour, devour},   {142, Skill, changeSkill}, {166, replenish}};

}  // namespace
}  // namespace devserver
