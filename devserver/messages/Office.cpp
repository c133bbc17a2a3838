/*
 * Offers each player daily tasks at two offices, sect and yamen, and pays for the finished ones by
 * their grade. An office is dealt six graded tasks when it is first needed. Accepting one moves
 * its grade from the offer to `grades`, and finishing it takes the grade out again and turns it
 * into experience or silver. A new day resets offers and counts but leaves `grades` alone, so a
 * task accepted yesterday still pays today.
 */
#include "devserver/messages/Office.h"

#include <map>
#include <utility>
#include <vector>

#include "config/ConfigManager.h"
#include "config/MonsterConfig.h"
#include "devserver/Goods.h"
#include "devserver/Party.h"
#include "devserver/messages/Day.h"
#include "devserver/replies/Tasks.h"
#include "logic/rules/TaskOffice.h"

namespace devserver {
namespace {

using namespace TaskOffice;

// From this one on, the table has what the offices hand out.
constexpr int firstTask = 7011;

// Each refresh brings the next six tasks and grades. No monster is above the player's level.
void deal(Request& request, DailyTask& office) {
    std::vector<int> tasks;
    for (const auto& [id, errand] : errands(request.world))
        if (id >= firstTask && errand.type == taskType(office.cyc) &&
            tables().getMonsterConfig()->getMonsterInfo(errand.monster).level <= request.player.character().level)
            tasks.push_back(id);
    constexpr int slots = 6;
    for (int slot = 0; slot < slots; ++slot) {
        // Counts on through all refreshes: the first deal has the turns 0 to 5, the next one 6 to
        // 11. Both lists wrap around, so with 8 tasks turn 9 brings tasks[1]. Grades run from 1 to
        // bestGrade and never reach 0, which stands for no offer.
        const std::size_t turn = std::size_t(slot + slots * office.refreshCount);
        office.Tasks[slot] = {std::uint32_t(tasks[turn % tasks.size()]), std::uint8_t(1 + turn % bestGrade)};
    }
}

struct Offices {
    Offices() { startDay(); }
    void startDay() {
        // Everything but the kind falls back to its default, and the empty Tasks make officeOf
        // deal anew.
        sect = {.cyc = Sect};
        yamen = {.cyc = Yamen};
    }

    DailyTask sect, yamen;      // dealt when they are first looked at
    std::map<int, int> grades;  // of the tasks that were accepted, be it yesterday
};

DailyTask& officeOf(Request& request, int kind) {
    Offices& offices = request.player.of<Offices>();
    DailyTask& office = kind == Sect ? offices.sect : offices.yamen;
    // Empty means not dealt yet. An office whose offers are all taken still has its slots, so it
    // gets no new tasks by this.
    if (office.Tasks.empty()) deal(request, office);
    return office;
}

DailyTask& officeOf(Request& request, const Errand& errand) {
    // Whatever is not the sect's counts as the yamen's. Ask isOfAnOffice first where that matters;
    // clearOffer merely finds no match for such a task.
    return officeOf(request, errand.type == taskType(Sect) ? Sect : Yamen);
}

// The grade that the task was on offer with, or 0.
int clearOffer(Request& request, const Errand& errand) {
    // The slot stays, with a blank offer in it.
    for (auto& [slot, offer] : officeOf(request, errand).Tasks)
        if (int(offer.tId) == errand.id) return std::exchange(offer, {}).color;
    return 0;
}

bool payForRefresh(Request& request, DailyTask& office, int operation) {
    if (operation == PaidRefresh) return pay(request, Money::Gold, refreshPrice);
    // Any other operation is a mere look, which changes nothing and costs nothing.
    if (operation != FreeRefresh || office.leftCount >= freeRefreshes) return false;
    ++office.leftCount;  // those that are used, in spite of its name
    return true;
}

const on offers(87, [](Request& request) {
    DailyTask& office = officeOf(request, request.body.readByte());
    if (payForRefresh(request, office, request.body.readByte())) {
        // Raised before dealing, since deal picks by this count and would otherwise bring the same
        // six again.
        ++office.refreshCount;
        deal(request, office);
    }
    // Nobody can have the same task twice.
    for (const Task& task : request.player.tasks) clearOffer(request, errand(request.world, int(task.taskId)));
    request.answer(replies::dailyTasks(office));
});

const inDay tasks([](DailyData& day, Player& player, const World&) {
    const Offices& offices = player.of<Offices>();
    day.cycTask4 = std::uint8_t(offices.sect.finishCount);
    day.cycTask5 = std::uint8_t(offices.yamen.finishCount);
    day.cycTaskMax4 = day.cycTaskMax5 = tasksOfDay;
});

}  // namespace

bool isOfAnOffice(const Errand& errand) {
    return errand.type == taskType(Sect) || errand.type == taskType(Yamen);
}

bool takeOffer(Request& request, const Errand& errand) {
    const int grade = isOfAnOffice(errand) ? clearOffer(request, errand) : 0;
    // Kept by task, as the offer itself is blank by now and payFinished needs the grade.
    if (grade) request.player.of<Offices>().grades[errand.id] = grade;
    return grade > 0;
}

void payFinished(Request& request, const Errand& errand) {
    if (!isOfAnOffice(errand)) return;
    DailyTask& office = officeOf(request, errand);
    // Counts for the day on which the task is finished, and even when no grade is known for it.
    ++office.finishCount;
    countDeed(request.player, office.cyc == Sect ? ActivityRules::Sect : ActivityRules::Yamen);
    // Taking the grade out makes sure that one acceptance is paid for only once.
    const int grade = std::exchange(request.player.of<Offices>().grades[errand.id], 0);
    if (!grade) return;
    Fighter& character = request.player.character();
    const int factor = rewardFactor(request.world, BonusDay::Offices);
    if (office.cyc == Sect)
        gainExperience(request, character, std::uint64_t(factor * sectExperience(character.level, grade)));
    else
        earn(request, Money::Tael, unsigned(factor * yamenSilver(grade)));
}

void tellOfficeOf(Request& request, const Errand& errand) {
    if (isOfAnOffice(errand)) request.answer(replies::dailyTasks(officeOf(request, errand)));
}

}  // namespace devserver
