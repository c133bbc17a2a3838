#pragma once
#include <array>
#include <string>

#include "UI/clan/ClanLook.h"
#include "UI/common/base/Dialog.h"
#include "UI/common/base/Palette.h"
#include "UI/common/widgets/TabListPage.h"

// What the screens of the clan war have in common.
namespace clanWar {

// ClanWarOutFightInfo::status, and within the war ClanWarInSideFightInfo::status.
enum Phase { BeforeSignUp, SignUp, War };
enum RoundPhase { Preparing, Fighting };
// Of a round or a battlefield for the player's side, and of a duel for its first fighter.
enum Outcome { Undecided, Won, Lost };

struct Battlefield {
    const char* name;
    const char* picture;  // without its ending; the pressed one has a "1" before that
    int points;
};
constexpr std::array<Battlefield, 6> battlefields{{
    {"玉柱峰", "task/fYuZhu", 3},
    {"光明顶", "task/fGuangMing", 5},
    {"十王峰", "task/fShiWang", 6},
    {"万佛峰", "task/fWanFuo", 7},
    {"祝融峰", "task/fZhuRong", 8},
    {"玉虚顶", "task/fYuXu", 10},
}};
constexpr int fieldCount = int(battlefields.size());
constexpr int membersOfField = 15;

constexpr Colour red = palette::red, blue = palette::blue;

// "01 : 02 : 05"
std::string timeText(std::uint32_t seconds);

// The frame of line-up and live war: two halves under a tab for each battlefield, whose key is the field + 1.
TabListPage* frameWithFields(Dialog* dialog, TabListPageDelegate* delegate);
void replaceByWarTab(Dialog* dialog);

}  // namespace clanWar
