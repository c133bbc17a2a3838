#include "devserver/messages/Office.h"

#include <map>
#include <utility>

#include "devserver/Goods.h"
#include "devserver/Party.h"
#include "devserver/messages/Day.h"
#include "devserver/replies/Tasks.h"
#include "logic/rules/TaskOffice.h"

namespace devserver {
namespace {

using namespace TaskOffice;

// Each refresh moves the office's six tasks and their grades on by one.
void deal(DailyTask& office) {
    constexpr int slots = 6;
    const int firstTask = office.cyc == Sect ? 7011 : 7021;
    for (int slot = 0; slot < slots; ++slot) {
        const int turn = slot + office.refreshCount;
        office.Tasks[slot] = {std::uint32_t(firstTask + turn % slots), std::uint8_t(1 + turn % bestGrade)};
    }
}

struct Offices {
    Offices() { startDay(); }
    void startDay() {
        deal(sect = {.cyc = Sect});
        deal(yamen = {.cyc = Yamen});
    }

    DailyTask sect, yamen;
    std::map<int, int> grades;  // of the tasks that were accepted, be it yesterday
};

DailyTask& officeOf(Player& player, int office) {
    return office == Sect ? player.of<Offices>().sect : player.of<Offices>().yamen;
}

DailyTask& officeOf(Player& player, const Errand& errand) {
    return officeOf(player, errand.type == taskType(Sect) ? Sect : Yamen);
}

// The grade that the task was on offer with, or 0.
int clearOffer(Player& player, const Errand& errand) {
    for (auto& [slot, offer] : officeOf(player, errand).Tasks)
        if (int(offer.tId) == errand.id) return std::exchange(offer, {}).color;
    return 0;
}

bool payForRefresh(Request& request, DailyTask& office, int operation) {
    if (operation == PaidRefresh) return pay(request, Money::Gold, refreshPrice);
    if (operation != FreeRefresh || office.leftCount >= freeRefreshes) return false;
    ++office.leftCount;
    return true;
}

const on offers(87, [](Request& request) {
    DailyTask& office = officeOf(request.player, request.body.readByte());
    if (payForRefresh(request, office, request.body.readByte())) {
        ++office.refreshCount;
        deal(office);
    }
    // Nobody can have the same task twice.
    for (const Task& task : request.player.tasks) clearOffer(request.player, errand(request.world, int(task.taskId)));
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

bool takeOffer(Player& player, const Errand& errand) {
    const int grade = isOfAnOffice(errand) ? clearOffer(player, errand) : 0;
    if (grade) player.of<Offices>().grades[errand.id] = grade;
    return grade > 0;
}

void payFinished(Request& request, const Errand& errand) {
    if (!isOfAnOffice(errand)) return;
    DailyTask& office = officeOf(request.player, errand);
    ++office.finishCount;
    countDeed(request.player, office.cyc == Sect ? ActivityRules::Sect : ActivityRules::Yamen);
    const int grade = std::exchange(request.player.of<Offices>().grades[errand.id], 0);
    if (!grade) return;
    Fighter& character = request.player.character();
    const int factor = rewardFactor(request.world, Announced::Offices);
    if (office.cyc == Sect)
        gainExperience(request, character, std::uint64_t(factor * sectExperience(character.level, grade)));
    else
        earn(request, Money::Tael, unsigned(factor * yamenSilver(grade)));
}

void tellOfficeOf(Request& request, const Errand& errand) {
    if (isOfAnOffice(errand)) request.answer(replies::dailyTasks(officeOf(request.player, errand)));
}

}  // namespace devserver
