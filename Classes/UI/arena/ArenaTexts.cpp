/*
 * Turns arena numbers into what the pages show: captions, frame pictures, colours, head numbers
 * and trial awards.
 */
#include "UI/arena/ArenaTexts.h"

#include <algorithm>

#include "UI/common/base/Palette.h"
#include "base/Log.h"
#include "config/ListText.h"
#include "logic/records/Arena.h"
#include "logic/rules/ArenaRules.h"

namespace {

struct DifficultyLook {
    const char* frame;
    Colour colour;
};

DifficultyLook lookOf(int difficulty) {
    // Difficulty 1 and whatever else lies outside 2 to 5 get the white look.
    switch (difficulty) {
        case 2:
            return {"green", palette::green};
        case 3:
            return {"blue", palette::blue};
        case 4:
            return {"purple", palette::purple};
        case 5:
            return {"yellow", palette::orange};
        default:
            return {"white", Colour::white};
    }
}

}  // namespace

std::string arena::rivalCaption(const ArenaInfo& rival) {
    const char* camp = rival.country == 0 ? "峨眉" : rival.country == 1 ? "昆仑" : "暂无阵营";
    return format("Lv.%u %s\n<%s>", rival.level, rival.userName.c_str(), camp);
}

arena::TrialAward arena::trialAward(const std::string& text) {
    // "1001:5" gives item 1001, count 5; "1001" or "1:2:3" gives item 0, count 0.
    if (std::count(text.begin(), text.end(), ':') != 1) return {};
    const size_t colon = text.find(':');
    return {ListText::integer(text.substr(0, colon)), ListText::integer(text.substr(colon + 1))};
}

std::string arena::trialFrame(int state, int difficulty) {
    if (state == Open) return format("arena/practise_frame_challenge_%s.png", lookOf(difficulty).frame);
    if (state == Won) return "arena/practise_frame_won.png";
    return state == Abandoned ? "arena/practise_frame_abandon.png" : "";
}

Colour arena::difficultyColour(int difficulty) {
    return lookOf(difficulty).colour;
}

int arena::opponentHead(int career, int sex) {
    // Heads come in pairs by career, 1 and 2, 3 and 4, 5 and 6: career 2 with sex 1 gives 3 + 1 =
    // 4.
    return (career == 1 ? 1 : career == 2 ? 3 : 5) + (sex != 0);
}

int arena::opponentsBeaten(int left) {
    // More left than the total counts as none beaten, a negative number as all beaten.
    return std::clamp(ArenaRules::opponentsOfTrial - left, 0, ArenaRules::opponentsOfTrial);
}
