/*
 * Reads the tasks from a table of the package and applies them to a player: which ones open up
 * after another, and which one at hand is now done. The table is read once and shared by all
 * lookups, while the progress is kept in the Player.
 */
#include "devserver/Errands.h"

#include <cstdio>

#include "core/XmlParser.h"
#include "devserver/Requests.h"
#include "devserver/World.h"
#include "devserver/replies/Talks.h"

namespace devserver {

static std::map<int, Errand> read(const std::string& path) {
    std::map<int, Errand> errands;
    const XmlDocument tasks = XMLParser::parserXmlFile(path);
    for (XmlElement row : tasks.root()) {
        Errand errand{.id = row.integer("id"),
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
        // A number that is missing leaves its default, so an empty step is a talk. "0,5001" gives
        // monster 5001, "1" gives 0 and "5010" gives 5010.
        std::sscanf(row.text("step").c_str(), "%d,%d", &first, &second);
        errand.monster = first == 0 ? second : first == 1 ? 0 : first;
        errands[errand.id] = errand;
    }
    return errands;
}

const std::map<int, Errand>& errands(const World& world) {
    // The first call reads the file for the whole process; later calls get the same table,
    // whatever world they pass.
    static const auto all = read(world.package + "config/ClientTaskConf.xml");
    return all;
}

Errand errand(const World& world, int id) {
    const auto found = errands(world).find(id);
    return found == errands(world).end() ? Errand() : found->second;
}

void offerNext(const World& world, Player& player, int doneTask) {
    for (const auto& [id, errand] : errands(world))
        if (errand.previous == doneTask && errand.level <= player.character().level) player.usableTasks.push_back(id);
}

void completeTask(Request& request, int id) {
    // The exchange marks the task and tells whether it was marked before, so the answer goes out
    // only the first time.
    for (Task& task : request.player.tasks)
        if (int(task.taskId) == id && !std::exchange(task.isCompleted, 1)) request.answer(replies::taskCompleted(id));
}

}  // namespace devserver
