/*
 * Reads buildings, people and errands from the package's XML files into one Town and answers
 * questions about them. Town::of does the reading once, errand looks up a single entry, and
 * offerNext extends a player's usable tasks from the table.
 */
#include "devserver/Town.h"

#include <algorithm>
#include <cstdio>

#include "core/XmlParser.h"
#include "devserver/World.h"

namespace devserver {

static Town read(const std::string& folder) {
    Town town;
    const XmlDocument buildings = XMLParser::parserXmlFile(folder + "building.xml");
    // Buildings come first, because the people below are filed under the city of their building.
    for (XmlElement row : buildings.root()) town.cities[row.integer("id")] = row.integer("city");
    const XmlDocument people = XMLParser::parserXmlFile(folder + "mapobject.xml");
    for (XmlElement row : people.root()) {
        const int building = row.integer("location");
        town.people[town.cities[building]][std::uint32_t(row.integer("id"))] = {std::uint16_t(building),
                                                                                std::uint8_t(row.integer("type"))};
    }
    const XmlDocument tasks = XMLParser::parserXmlFile(folder + "ClientTaskConf.xml");
    for (XmlElement row : tasks.root()) {
        Town::Errand& errand = town.errands[row.integer("id")];
        errand = {.id = row.integer("id"),
                  .type = row.integer("type"),
                  .level = row.integer("playerLevel"),
                  .previous = row.integer("preTaskId"),
                  .publisher = row.integer("npcPublish"),
                  .finisher = row.integer("npcFinish"),
                  .name = row.text("name"),
                  .wish = row.text("describe"),
                  .thanks = row.text("finishDesc")};
        // "1" is a talk, "0,MONSTER" a fight, and a monster in front is one that drops something.
        int first = 1, second = 0;
        // A text without a leading number leaves the defaults, which mean a talk. "1" gives
        // monster 0, "0,205" gives 205, and "312,4" gives 312.
        std::sscanf(row.text("step").c_str(), "%d,%d", &first, &second);
        errand.monster = first == 0 ? second : first == 1 ? 0 : first;
    }
    return town;
}

// The first call decides: later ones get the same Town, even for a world with another package.
const Town& Town::of(const World& world) {
    static const Town town = read(world.package + "config/");
    return town;
}

// An unknown id gives an empty Errand rather than a failure.
Town::Errand Town::errand(int id) const {
    const auto found = errands.find(id);
    return found == errands.end() ? Errand() : found->second;
}

// After task 12 this adds each errand whose previous is 12 and whose level the character has
// reached. One that is still too high is passed over and not remembered here, and ids already in
// the list are not looked for.
void Town::offerNext(Player& player, int doneTask) const {
    for (const auto& [id, errand] : errands)
        if (errand.previous == doneTask && errand.level <= player.character().level) player.usableTasks.push_back(id);
}

}  // namespace devserver
