/*
 * Loads every XML table of a folder into generic rows and checks that the ids written in one table
 * exist in another. The constructor fills tables_ through readRow. brokenReferences then goes
 * through the rules in the references array: for each it collects the known ids of the target
 * table, walks the source table at all depths, and lets the rule's function pull the ids out of
 * the attribute text. A last check compares names instead of ids. Problems in the data are
 * returned as lines of text, while a file that does not parse throws.
 */
#include "tests/config/PackageData.h"

#include <libxml/parser.h>

#include <cstdlib>
#include <filesystem>
#include <functional>
#include <set>
#include <stdexcept>

namespace {
using Ids = std::vector<int>;

// Cuts at any one of the separator characters and drops empty pieces, so "1,,2" gives "1" and "2"
// and an empty text gives nothing. When no separator is left, the end is clamped to the text size,
// which puts the next start past the end and stops the loop.
std::vector<std::string> pieces(const std::string& text, const char* separators) {
    std::vector<std::string> result;
    for (size_t from = 0; from <= text.size();) {
        size_t to = std::min(text.find_first_of(separators, from), text.size());
        if (to > from) result.push_back(text.substr(from, to - from));
        from = to + 1;
    }
    return result;
}

// How the ids stand in an attribute. Zero and negative numbers mean "none" everywhere.
Ids one(const std::string& text) {
    // Text without a leading number becomes 0, which brokenReferences skips as "none".
    return {std::atoi(text.c_str())};
}

Ids list(const std::string& text) {
    Ids ids;
    for (const std::string& piece : pieces(text, ",")) ids.push_back(std::atoi(piece.c_str()));
    return ids;
}

// Takes the entries at positions 0, 3, 6 and so on: "501,2,1,502,5,0" gives 501 and 502. The
// positions are counted after empty pieces have been dropped, so an empty entry would shift those
// behind it.
Ids everyThird(const std::string& text) {
    Ids ids, all = list(text);
    for (size_t i = 0; i < all.size(); i += 3) ids.push_back(all[i]);
    return ids;
}

// "502,2|503,1" and "502,2;503,1": items with their counts.
Ids counted(const std::string& text) {
    Ids ids;
    // atoi stops at the comma, so the piece "502,2" yields 502 and the count is left out.
    for (const std::string& piece : pieces(text, "|;")) ids.push_back(std::atoi(piece.c_str()));
    return ids;
}

// The goal of a task: "1" talk, "0,monster" beat, "monster,item" beat and collect.
Ids goalMonster(const std::string& text) {
    // A lone number names no monster. "0,5010" and "5010,502" both give 5010, since a leading 0
    // moves the monster to the second place.
    Ids goal = list(text);
    return goal.size() < 2 ? Ids{} : Ids{goal[0] == 0 ? goal[1] : goal[0]};
}
Ids goalItem(const std::string& text) {
    // Only a goal with a monster in front has an item: "5010,502" gives 502, while the second
    // number of "0,5010" is a monster and is left to goalMonster.
    Ids goal = list(text);
    return goal.size() < 2 || goal[0] == 0 ? Ids{} : Ids{goal[1]};
}

// Skills and mind arts carry their level in the last two digits.
Ids family(const std::string& text) {
    // Integer division cuts the level off: 100203 becomes 1002.
    return {std::atoi(text.c_str()) / 100};
}

// The offset between an art and its book changes after kind 210: 21003 is kind 210 and gives 1409,
// 21101 is kind 211 and gives 21001.
Ids bookOfMindArt(const std::string& text) {
    int kind = std::atoi(text.c_str()) / 100;
    return {kind + (kind <= 210 ? 1199 : 20790)};
}

// One rule: in every such element of the table, the ids that the function finds in the attribute
// must occur in the key column of the target's top rows.
struct Reference {
    const char* table;
    const char* element;
    const char* attribute;  // "prop*" takes every attribute that begins with "prop"
    // Plain functions rather than std::function keep the array below constexpr.
    Ids (*ids)(const std::string&);
    const char* target;
    // Differs from "id" where the target is looked up by another column, as with skillLevel and
    // its "level".
    const char* key = "id";
    // Only rows in which this attribute has this value, when one is given.
    const char* condition = nullptr;
    // Compared as a number, and only when a condition is named.
    int expected = 0;
};

// The rules are independent of each other and one attribute may have several: copyID of a building
// is looked up in formMap when its type is 2 and in copy when it is 3. A condition takes a single
// value, so map objects of type 2 and 6 need a rule each although both lead to monster. Two tables
// that must cover each other, such as fighter and general, have one rule in each direction.
constexpr Reference references[] = {
    // The map and who stands on it
    {"building", "building", "city", one, "city"},
    {"building", "building", "toBuildId", one, "building"},
    {"building", "building", "copyID", one, "formMap", "id", "type", 2},
    {"building", "building", "copyID", one, "copy", "id", "type", 3},
    {"monster", "monster", "footHoldId", one, "building"},
    {"monster", "monster", "id", one, "mapobject"},
    {"npcdialog", "npc", "footHoldId", one, "building"},
    {"npcdialog", "npc", "id", one, "mapobject"},
    {"mapobject", "object", "location", one, "building"},
    {"mapobject", "object", "id", one, "monster", "id", "type", 2},
    {"mapobject", "object", "id", one, "npcdialog", "id", "type", 4},
    {"mapobject", "object", "id", one, "monster", "id", "type", 6},
    {"autoFight", "fight", "id", one, "monster"},
    {"ClientTaskConf", "task", "preTaskId", one, "ClientTaskConf"},
    {"ClientTaskConf", "task", "npcPublish", one, "mapobject"},
    {"ClientTaskConf", "task", "npcFinish", one, "mapobject"},
    {"ClientTaskConf", "task", "step", goalMonster, "monster"},
    {"ClientTaskConf", "task", "step", goalItem, "item_new"},
    {"ClientTaskConf", "task", "awardTools", everyThird, "item_new"},
    // Items and gear
    {"item_new", "item", "propId", one, "itemProp2"},
    {"itemProp2", "prop", "SKILL", one, "skill"},
    {"equipSuit", "suit", "ids", list, "item_new"},
    {"equipSuit", "suit", "adds*", one, "itemProp2"},
    {"eqSoulFormular", "formula", "realItemId", one, "item_new"},
    {"evolutionStuff", "evolution", "eqid", one, "item_new"},
    {"evolutionStuff", "evolution", "targetid", one, "item_new"},
    {"evolutionStuff", "evolution", "stuff", counted, "item_new"},
    {"itemUpgrade", "recipe", "start_id", one, "item_new"},
    {"itemUpgrade", "recipe", "over_id", one, "item_new"},
    {"itemUpgrade", "recipe", "result_id", one, "item_new"},
    {"onlyEq", "item", "id", one, "item_new"},
    {"onlyEq2", "item", "id", one, "item_new"},
    {"ShenQiRestrictSanXianIdConfig", "restriction", "shenqi_id", one, "item_new"},
    {"ShenQiRestrictSanXianIdConfig", "restriction", "SanXianId", one, "fighter"},
    {"shenqi_em", "seal", "goodId", one, "item_new"},
    {"modelConfig", "model", "id", one, "item_new"},
    // Skills and mind arts
    {"skill", "skill", "id", one, "skillLevel", "level"},
    {"skill", "skill", "id", family, "skillData"},
    {"skillLevel", "skill", "level", one, "skill"},
    {"skillData", "skill", "specialbuff", list, "SpecialBuff"},
    {"skill_fuwen", "skill", "skill_type_id", one, "skillData"},
    {"cittaNew", "citta", "id", family, "cittaData"},
    {"cittaNew", "citta", "id", bookOfMindArt, "item_new"},
    {"cittaNew", "citta", "effect", one, "cittaEffect"},
    {"cittaNew", "citta", "fighterID", one, "fighter"},
    {"cittaEffect", "effect", "skill", one, "skill"},
    // Fighters
    {"fighter", "fighter", "id", one, "general"},
    {"general", "general", "id", one, "fighter"},
    {"general", "general", "skillId", one, "skill"},
    {"general", "general", "foothold", one, "building"},
    {"fighterIntroduc", "fighter", "id", one, "fighter"},
    {"fighterIntroduc", "fighter", "skill", one, "skillData"},
    {"fighterHunHai", "fighter", "fighterId", one, "fighter"},
    {"fighterHunHai", "fighter", "hun*", counted, "item_new"},
    {"soulSkill", "skill", "itemid", one, "item_new"},
    {"hotelQiYuan", "good", "itemId", one, "item_new"},
    {"form", "form", "item1", one, "item_new"},
    {"form", "form", "item2", one, "item_new"},
    {"form", "form", "prop*", one, "itemProp2"},
    // Battles
    {"skillsoundeffect", "skill", "id", one, "skillData"},
    {"skillsoundeffect", "skill", "effect", one, "effectoffset"},
    {"BattleBuffConfig", "step", "imageId", one, "battleBuff", "id", "doType", 10},
    {"battleSpeak", "line", "id", one, "skillData"},
    {"battleSpeak", "line", "fighterId", one, "fighter"},
    // Dungeons, formation maps, towers
    {"copy", "copy", "name", one, "copyLangA"},
    {"copy", "copy", "info", one, "copyLangA"},
    {"copy", "copy", "buildId", one, "building"},
    {"copy", "copy", "goods5", list, "item_new"},
    {"copy", "copy", "goods6", list, "item_new"},
    {"copy", "floor", "name", one, "copyLangA"},
    {"copy", "npc", "name", one, "copyLangA"},
    {"formMap", "map", "buildId", one, "building"},
    {"formMap", "map", "goods", list, "item_new"},
    {"formMap", "flag", "npcID", one, "monster"},
    {"climbTower", "floor", "item", counted, "item_new"},
    {"climbTower", "floor", "award", counted, "item_new"},
    {"towerCfg", "layer", "monsterId", one, "monster"},
    {"towerCfg", "layer", "itemId", one, "item_new"},
    // The rest
    {"storyAnimationConfig", "scene", "taskId", one, "ClientTaskConf"},
    {"activeAward", "box", "item", list, "item_new"},
    {"vipactive", "level", "bonus", counted, "item_new"},
    {"market", "item", "id", one, "item_new"},
    {"clanScienceCfg", "science", "id", one, "clanScienceCfgInfo"},
    {"clanSkillCfg", "skill", "id", one, "clanSkillCfgInfo"},
    {"clanSkillCfg", "level", "limitID", one, "clanScienceCfgInfo"},
};

// Copies an element and, by recursion, all elements below it into strings of its own, so the
// result outlives the libxml document.
PackageRow readRow(const xmlNode* node) {
    PackageRow row{reinterpret_cast<const char*>(node->name), {}, {}, {}};
    for (const xmlAttr* attribute = node->properties; attribute; attribute = attribute->next) {
        // An empty attribute has no child node and is stored as an empty string.
        std::string value =
            attribute->children ? reinterpret_cast<const char*>(attribute->children->content) : std::string();
        // The order of attributes in the file matters here: whichever is written first becomes the
        // key, whatever its name.
        if (attribute == node->properties) row.key = value;
        row.values[reinterpret_cast<const char*>(attribute->name)] = value;
    }
    // Text and comments between elements are nodes too and are passed over.
    for (const xmlNode* child = node->children; child; child = child->next)
        if (child->type == XML_ELEMENT_NODE) row.rows.push_back(readRow(child));
    return row;
}

// Visits rows and everything below them; "place" names the row for a reader.
void walk(const std::vector<PackageRow>& rows, const std::string& above,
          const std::function<void(const PackageRow&, const std::string&)>& visit) {
    // A row is visited before its children, and its place is carried down to them, growing from
    // "formMap.xml" to "formMap.xml, map 1, flag 2".
    for (const PackageRow& row : rows) {
        std::string place = above + ", " + row.element + " " + row.key;
        visit(row, place);
        walk(row.rows, place, visit);
    }
}

// A missing attribute reads like an empty one, and number() therefore turns it into 0.
std::string value(const PackageRow& row, const std::string& attribute) {
    auto found = row.values.find(attribute);
    return found == row.values.end() ? "" : found->second;
}

int number(const PackageRow& row, const std::string& attribute) {
    return std::atoi(value(row, attribute).c_str());
}

bool matches(const std::string& attribute, const std::string& pattern) {
    // With a star only the part before it is compared: "prop*" has four such characters and takes
    // "prop1" as well as plain "prop". The pattern must not be empty because of back().
    return pattern.back() == '*' ? attribute.compare(0, pattern.size() - 1, pattern, 0, pattern.size() - 1) == 0
                                 : attribute == pattern;
}
}  // namespace

// Each entry of the folder has to parse; throwing keeps a damaged table from passing as one
// without rows.
PackageData::PackageData(const std::string& folder) {
    for (const auto& file : std::filesystem::directory_iterator(folder)) {
        // XML_PARSE_NOENT puts the text of entities in place. readRow looks only at the first
        // child of an attribute and would lose whatever follows an entity left as a node of its
        // own.
        xmlDoc* document = xmlReadFile(file.path().c_str(), nullptr, XML_PARSE_NOENT);
        if (!document) throw std::runtime_error(file.path().string() + " does not parse");
        // The table is named after the file without its extension, and the root element is dropped
        // so that its children are the top rows.
        tables_[file.path().stem()] = readRow(xmlDocGetRootElement(document)).rows;
        xmlFreeDoc(document);
    }
}

const std::vector<PackageRow>& PackageData::rows(const std::string& table) const {
    // The result is a reference, so an unknown table needs an empty list that lives on after the
    // call.
    static const std::vector<PackageRow> none;
    auto found = tables_.find(table);
    return found == tables_.end() ? none : found->second;
}

void PackageData::remove(const std::string& table, const std::string& key) {
    // Removes every top row with this key but no nested ones. An unknown table is created empty,
    // which rows() reports just like a missing one.
    std::erase_if(tables_[table], [&](const PackageRow& row) { return row.key == key; });
}

std::vector<std::string> PackageData::brokenReferences() const {
    std::vector<std::string> broken;
    for (const Reference& reference : references) {
        std::set<int> known;
        // Only top rows of the target count as known, although the source is searched at every
        // depth.
        for (const PackageRow& row : rows(reference.target)) known.insert(number(row, reference.key));
        int met = 0;
        walk(rows(reference.table), std::string(reference.table) + ".xml",
             [&](const PackageRow& row, const std::string& place) {
                 if (row.element != reference.element) return;
                 // Counted before the condition is tested, so it tells whether the element occurs
                 // at all and not whether a row has the wanted type.
                 ++met;
                 if (reference.condition && number(row, reference.condition) != reference.expected) return;
                 // For a building of type 2 with copyID 7, the formMap rule adds a line if no row
                 // there has id 7; the copy rule has already returned because 2 is not 3.
                 for (const auto& [attribute, text] : row.values) {
                     if (!matches(attribute, reference.attribute)) continue;
                     for (int id : reference.ids(text))
                         if (id > 0 && !known.count(id))
                             broken.push_back(place + ": " + attribute + " " + std::to_string(id) + " is not in " +
                                              reference.target + ".xml");
                 }
             });
        // Without this a rule with a misspelt element, or for an absent table, would find nothing
        // and seem to hold.
        if (!met) broken.push_back(std::string(reference.table) + ".xml has no " + reference.element);
    }

    // The dungeon panel finds the head of a figure by its name.
    std::map<std::string, std::string> texts;
    std::set<std::string> monsters;
    // Texts are found by the first attribute of their row, so it has to be the number that "name"
    // in copy.xml refers to.
    for (const PackageRow& row : rows("copyLangA")) texts[row.key] = value(row, "txt");
    for (const PackageRow& row : rows("monster")) monsters.insert(value(row, "name"));
    walk(rows("copy"), "copy.xml", [&](const PackageRow& row, const std::string& place) {
        // An unknown text number gives an empty name, which is reported too unless some monster
        // row has no name.
        std::string name = texts[value(row, "name")];
        if (row.element == "npc" && !monsters.count(name))
            broken.push_back(place + ": no monster in monster.xml is called " + name);
    });
    return broken;
}
