#pragma once
#include "UI/arena/ArenaPage.h"

struct FightInfo2;

// The running trial: its five opponents, how many are beaten, and what it brings.
class ArenaPractiseMenuTwoPage : public ArenaPage {
public:
    static ArenaPractiseMenuTwoPage* create(ArenaDlg* dialog) {
        return built(new ArenaPractiseMenuTwoPage(dialog, "arena/title.png"));
    }

private:
    using ArenaPage::ArenaPage;
    void init() override;
    void addOpponent(const FightInfo2& opponent, Point place);
    void addAward(const std::string& text);

    void challenge(const std::string& name);
    static void challengeAll();
    static void clearCoolDown();
    static void askToAbandon();
};
