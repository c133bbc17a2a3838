/*
 * Works out what daily tasks pay by their grade and sends the requests for offers.
 */
#include "logic/rules/TaskOffice.h"

#include <algorithm>

#include "core/SendRequest.h"

int TaskOffice::sectMaster(int country) {
    switch (country) {
        case 0:
            return 4140;
        case 1:
            return 4146;
        default:
            return 0;
    }
}

int TaskOffice::yamenSilver(int grade) {
    constexpr int silver[bestGrade] = {600, 800, 1000, 1300, 1600};
    // Grade 0 counts as 1 and grade 9 as 5.
    return silver[std::clamp(grade, 1, bestGrade) - 1];
}

int TaskOffice::sectExperience(int level, int grade) {
    constexpr int factors[bestGrade] = {7, 10, 14, 21, 36};
    const int factor = factors[std::clamp(grade, 1, bestGrade) - 1];
    if (level < 30) return level * factor + 25;
    // From level 30 on the factor covers the 25 as well: level 45 at grade 3 gives (4 * 35 * 5 +
    // 25) * 14 = 10150. The tens stop at 9, while level - 10 keeps growing.
    return (std::min(level / 10, 9) * (level - 10) * 5 + 25) * factor;
}

void TaskOffice::requestTaskOffice(int office, Operation operation) {
    // The last two fields are reserved.
    sendRequest(operation == Fetch ? 87 : once(87), u8(office), u8(operation), u8(0), u32(0));
}
