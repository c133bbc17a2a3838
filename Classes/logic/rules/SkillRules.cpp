/*
 * Decides what a fighter may do with mind arts, acupoints and runes, and collects what can be
 * offered for them. The refusals return the text to show, and an empty string means that nothing
 * stands in the way; they change nothing themselves. Arts are reached through a chain of tables,
 * from the art to its effect and from there to a skill, and whether that skill exists splits them
 * into two kinds with different limits. Acupoints feed back into the arts, since their stages open
 * more places for them.
 */
#include "logic/rules/SkillRules.h"

#include <algorithm>

#include "base/Log.h"
#include "config/AcupointConfig.h"
#include "config/CittaDataConfig.h"
#include "config/CittaEffectConfig.h"
#include "config/CittaIds.h"
#include "config/CittaNewConfig.h"
#include "config/ConfigManager.h"
#include "config/FighterConfig.h"
#include "config/ItemConfig.h"
#include "config/SkillConfig.h"
#include "logic/DataManager.h"
#include "logic/records/Fighter.h"
#include "logic/records/ItemKinds.h"
#include "logic/records/Pack.h"
#include "logic/records/Skill.h"

namespace SkillRules {

// Puts the comma-separated fields in place of {0}, {1} and so on: "+{0} for {1}" with "5,3"
// becomes "+5 for 3". Marks without a field stay as they are.
std::string editCittaInfo(std::string description, const std::string& fields) {
    // The end itself is still a valid start, which lets an empty last field count. An empty list
    // therefore has one empty field, and {0} disappears.
    for (std::size_t start = 0, index = 0; start <= fields.size(); ++index) {
        const std::size_t end = std::min(fields.find(',', start), fields.size());
        const std::string mark = format("{%zu}", index), value = fields.substr(start, end - start);
        // The search goes on behind the inserted value, so a value that contains the mark itself
        // cannot keep the loop running.
        for (auto at = description.find(mark); at != std::string::npos; at = description.find(mark, at + value.size()))
            description.replace(at, mark.size(), value);
        start = end + 1;
    }
    return description;
}

// --- Mind arts

static CittaNewInfor cittaRow(int cittaId) {
    return tables().getCittaNewConfig()->getCittaNewInforById(cittaId);
}

int skillOfCitta(int cittaId) {
    return tables().getCittaEffectConfig()->getCittaEffectInforById(cittaRow(cittaId).effect).skill;
}

// The same chain backwards, from the skill to its effect and on to an art with that effect.
int cittaOfSkill(int skillId) {
    const int effect = tables().getCittaEffectConfig()->getCittaEffectInforBySkill(skillId).id;
    return tables().getCittaNewConfig()->getCittaNewInforByEffect(effect).id;
}

// An art whose effect has no skill is a gain art.
static int kindOf(int cittaId) {
    return skillOfCitta(cittaId) ? SkillArt : GainArt;
}

static std::vector<int> ofKind(const std::list<std::uint32_t>& arts, int kind) {
    std::vector<int> ids;
    for (std::uint32_t id : arts)
        if (kindOf(int(id)) == kind) ids.push_back(int(id));
    return ids;
}

// Compares classes instead of ids, so an art also matches its own other layers.
static bool holdsClassOf(const std::vector<int>& arts, int cittaId) {
    return std::ranges::any_of(arts, [=](int id) { return classOf(id) == classOf(cittaId); });
}

// Starts with two places and adds what each stage reached so far grants, over all acupoints. The
// clamp keeps a single stage from taking places away, and the total ends at six.
int getFighterOpenCittaNum(const Fighter& fighter) {
    constexpr int least = 2, most = 6;
    int open = least;
    for (int acupoint = 1; acupoint <= acupoints; ++acupoint)
        for (int level = 1; level <= acupointLevel(fighter, acupoint); ++level)
            open += std::clamp(acupointStage(acupoint, level).plus, 0, most);
    return std::min(open, most);
}

std::vector<int> equippedCittas(const Fighter& fighter, int kind) {
    return ofKind(fighter.citta, kind);
}

bool CittaLists::isEquipped(int cittaId) const {
    return holdsClassOf(equipped, cittaId);
}

static bool mayLearn(const Fighter& fighter, const ItemInfo& book, int cittaId) {
    const int career = int(tables().getFighterConfig()->getFighterInfo(fighter.id).type);
    const int reservedFor = cittaRow(cittaId).fighterID;
    // An id of -1 marks an art that the table lacks. A career or a reserved fighter of 0 means
    // that anybody may learn it.
    return tables().getCittaDataConfig()->getCittaDataInforById(classOf(cittaId)).id != -1 &&
           (!book.career || book.career == career) && (!reservedFor || reservedFor == fighter.id);
}

CittaLists filterCittaList(const Fighter& fighter, int kind) {
    // Has to be filled first, because isEquipped() reads it while the other two lists are built.
    CittaLists lists{.equipped = equippedCittas(fighter, kind)};
    // Equipped arts go to the front, each before the last one, so they end up in reverse order. If
    // A, B and C are learned and A and C equipped, the list is C, A, B.
    for (int id : ofKind(fighter.learncitta, kind))
        lists.learned.insert(lists.isEquipped(id) ? lists.learned.begin() : lists.learned.end(), id);
    for (const auto& [itemId, stack] : model().getItems()) {
        const int id = int(getCittaIDLevel1FromItemID(unsigned(itemId)));
        // Leaves out items that lead to no art, and books of a class the fighter already has,
        // before the item table is asked.
        if (!id || lists.isEquipped(id) || holdsClassOf(lists.learned, id)) continue;
        const ItemInfo book = tables().getItemConfig()->getItemInfo(itemId);
        if (ItemType::isBook(book.type) && kindOf(id) == kind && mayLearn(fighter, book, id)) lists.books.push_back(id);
    }
    return lists;
}

bool isSkillMutual(int skillClass, int otherClass) {
    static constexpr std::pair<int, int> mutualSkill[] = {{1, 5},   {2, 6},   {3, 7},   {10, 28}, {11, 15}, {11, 18},
                                                          {12, 16}, {15, 18}, {19, 23}, {20, 24}, {21, 25}};
    // The pairs are listed with the smaller class first, so 5 and 1 have to be put in order to
    // match {1, 5}.
    const std::pair<int, int> pair = std::minmax(skillClass, otherClass);
    return std::ranges::count(mutualSkill, pair) > 0;
}

static std::string skillArtRefusal(const Fighter& fighter, int skillId) {
    const std::vector<int> equipped = equippedCittas(fighter, SkillArt);
    for (int id : equipped)
        if (const int other = skillOfCitta(id); isSkillMutual(classOf(skillId), classOf(other)))
            return format("当前已装备心法[%s],与你要装备的心法冲突",
                          tables().getSkillConfig()->getSkillInfo(other).baseName.c_str());
    // Comes after the search for conflicts, so a conflict is told even when all slots are taken.
    return std::ssize(equipped) >= skillSlots ? "技能心法最多只能装备3个!!!" : "";
}

std::string equipRefusal(const Fighter& fighter, int cittaId) {
    // Skill arts leave here, so the soul cost and the opened places below apply to gain arts only.
    if (const int skillId = skillOfCitta(cittaId)) return skillArtRefusal(fighter, skillId);
    // A fighter who uses more soul than the maximum has none free, not a negative amount.
    const int freeSoul = std::max(0, fighter.soulMax - fighter.soul);
    const int cost = cittaRow(cittaId).cost;  // -1 for an art that the tables lack
    if (cost < 0 || freeSoul < cost) return "元神力上限不足！！！";
    if (std::ssize(equippedCittas(fighter, GainArt)) >= getFighterOpenCittaNum(fighter))
        return "已超过增益心法最大装备数";
    return "";
}

int upgradePrice(int cittaId) {
    // The id of the next layer is one higher, and its row holds the price of getting there.
    return cittaRow(int(unsigned(cittaId) + 1)).pexp;
}

std::string upgradeRefusal(const Fighter& fighter, int cittaId) {
    // Checked before the price, because the id after the top layer is not a further layer of this
    // art.
    if (layerOf(cittaId) == topLayer) return "已修炼至最高的等级 !!!";
    const int price = upgradePrice(cittaId);
    // A negative price is caught before the cast, which would turn it into a huge number.
    return price < 0 || std::uint32_t(price) > fighter.practiceExp ? "修为不足,可以通过修炼来得到修为值!!!" : "";
}

bool canRaiseCitta(int cittaId, int fighterId) {
    const Fighter* fighter = model().findFighter(fighterId);
    // A fighter who is not found is judged as an empty record, so the top layer still counts.
    return (fighter ? upgradeRefusal(*fighter, cittaId) : upgradeRefusal({}, cittaId)).empty();
}

// --- Acupoints

int acupointLevel(const Fighter& fighter, int acupoint) {
    const auto found = fighter.acupoints.find(acupoint);
    // An acupoint without an entry has not been started. The cap lets callers compare with
    // fullLevel for equality.
    return found == fighter.acupoints.end() ? 0 : std::min<int>(found->second, fullLevel);
}

// Acupoints are filled strictly in order. When all are full the result is one past the last, which
// matches no acupoint.
int firstOpenAcupoint(const Fighter& fighter) {
    int acupoint = 1;
    while (acupoint <= acupoints && acupointLevel(fighter, acupoint) == fullLevel) ++acupoint;
    return acupoint;
}

AcupointInfo acupointStage(int acupoint, int level) {
    // Acupoints count from 1 here and from 0 in the table.
    return tables().getAcupointConfig()->getAcupointByIdAndClass(acupoint - 1,
                                                                 std::uint8_t(std::min(level, fullLevel)));
}

std::string acupointRefusal(const Fighter& fighter, int acupoint) {
    const int level = acupointLevel(fighter, acupoint);
    if (level == fullLevel) return "该穴道已冲满，无法再冲！";
    if (acupoint != firstOpenAcupoint(fighter)) return "请按穴道线提示冲穴 !!!";
    // A full acupoint has returned above, so the next level still exists.
    const AcupointInfo next = acupointStage(acupoint, level + 1);
    if (fighter.level < next.level) return "等级不够！";
    return fighter.practiceExp < std::uint32_t(next.exp) ? "修为不足！" : "";
}

// --- Runes

const FuWenInfo* findFuWenInfo(int fighterId, int skillClass) {
    const auto runes = model().fuwenInfos().find(fighterId);
    // The end of the map has to be ruled out before the loop reads the entry.
    if (!fighterId || !skillClass || runes == model().fuwenInfos().end()) return nullptr;
    for (const FuWenInfo& rune : runes->second)
        if (classOf(rune.fuwenId) == skillClass) return &rune;
    return nullptr;
}

int runeIdOf(int fighterId, int skillClass) {
    const FuWenInfo* rune = findFuWenInfo(fighterId, skillClass);
    // Without a rune the first id of the class is given: class 12 becomes 1201.
    return rune ? rune->fuwenId : int(unsigned(skillClass) * 100 + 1);
}

// The skill of a worn unique trump comes first, and at most one such trump is taken. The fighter's
// other skills then fill up the rest, in their order, until the rune slots are used up.
std::vector<RuneSkill> runeSkills(const Fighter& fighter) {
    std::vector<RuneSkill> skills;
    for (const auto& [slot, piece] : fighter.equipments)
        if (skills.empty() && tables().getItemConfig()->getItemInfo(piece.eqId).type == ItemType::UniqueTrump)
            skills.push_back({int(fighter.skillID), piece.eqId, int(piece.itemId)});
    for (const Skill& skill : fighter.skills_1)
        if (std::ssize(skills) < runeSlots) skills.push_back({int(skill.skillid)});
    return skills;
}

// `flagB` balls are open.
int unsealStone(const FuWenInfo* rune) {
    // Without a rune the plain stone is used, and the fine one is needed once four balls are open.
    return rune && rune->flagB > 3 ? fineUnsealStone : plainUnsealStone;
}

// `flagA` balls are lit, and `attrB` is the experience gathered.
bool canDisperse(const FuWenInfo& rune) {
    return rune.flagA > 0 || rune.attrB >= 10;
}

// Splits the stacks of books into piles as the bag holds them, bound ones first within each stack.
std::vector<Bag::Cell> collectMaterials() {
    // Far more than a bag holds; the counts are the server's.
    constexpr std::size_t mostCells = 10000;
    std::vector<Bag::Cell> cells;
    for (const auto& [itemId, stack] : model().getItems()) {
        const ItemInfo item = tables().getItemConfig()->getItemInfo(itemId);
        if (!ItemType::isBook(item.type)) continue;
        // Each turn takes off what the last cell received: 250 with piles of 99 become 99, 99 and
        // 52. An item without a valid pile goes into one cell whole, since its pile would not
        // bring the count down.
        for (auto [left, bound] : {std::pair(stack.bindingNum, true), {stack.unbindingNum, false}})
            for (; left > 0 && cells.size() < mostCells; left -= cells.back().count)
                cells.push_back({itemId, item.pile < 1 ? left : std::min(left, item.pile), bound});
    }
    return cells;
}

}  // namespace SkillRules
