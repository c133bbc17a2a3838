#pragma once
#include <array>
#include <map>

#include "UI/common/base/Page.h"
#include "logic/records/Battle.h"
#include "logic/records/Clan.h"

class Label;
class Sprite;

// One duel of the clan war, replayed as two faces with their bars.
class BattleDisplayPage : public Page {
public:
    static BattleDisplayPage* create(Dialog* dialog, const ClanWarBattleInfo& duel) {
        return built(new BattleDisplayPage(dialog, duel));
    }

    std::uint32_t getReportId() const { return duel_.Id; }
    void SetBattle(const Battle& battle);
    // One step. After the last one, or without a battle, it shows who has won.
    void Update();

private:
    struct Side {
        float x = 0;                 // of its middle, in percents
        Sprite* portrait = nullptr;  // null for a figure that has no picture
        Sprite* bar = nullptr;
        Label* level = nullptr;
        std::uint64_t fullHp = 0;
    };

    BattleDisplayPage(Dialog* dialog, const ClanWarBattleInfo& duel) : Page(dialog), duel_(duel) {}
    void init() override;
    Side putSide(const std::string& name, int figure, float x, Colour colour);
    void ChangeHP(const Side& side, int change, int left);
    void showResult(const Side& winner, const Side& loser);

    ClanWarBattleInfo duel_;
    Side first_, second_;
    std::map<std::uint32_t, ActionBrief> steps_;
    std::uint32_t step_ = 0;
};
