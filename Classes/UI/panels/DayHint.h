#pragma once
#include <optional>
#include <string>

// What else the player could do today, as the window of the idle hook shows it.
struct DayHint {
    int state = 0;  // which hint it is, for wayTo()
    std::string picture;
    std::string first, second;

    static DayHint current();

    // Where a tap on the hint leads: to a building, to a tab of the daily dialog, or only out of the idle fights.
    struct Way {
        int building = 0;
        int dailyTab = 0;
    };
    // Nothing for what is over or still to come: the tap does nothing, and the idle fights go on.
    static std::optional<Way> wayTo(int state);
};
