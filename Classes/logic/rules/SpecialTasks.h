#pragma once

// Current tasks for which the task table has no row: what is left for a player without ordinary tasks.
enum SpecialTask : int {
    SpecialTask_Sect = 100311,   // the daily one of the player's sect
    SpecialTask_Yamen = 100312,  // the daily one of the yamen
    SpecialTask_Hook = 100313,   // idle fights
};
