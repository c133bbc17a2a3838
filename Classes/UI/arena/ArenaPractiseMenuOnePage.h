#pragma once
#include "UI/arena/ArenaPage.h"

struct AthlTypeInfo;

// The trials on offer, and the stamina that is left for them today.
class ArenaPractiseMenuOnePage : public ArenaPage {
public:
    static ArenaPractiseMenuOnePage* create(ArenaDlg* dialog) {
        return built(new ArenaPractiseMenuOnePage(dialog, "arena/title.png"));
    }

private:
    using ArenaPage::ArenaPage;
    void init() override;
    void addTrial(const AthlTypeInfo& trial, Point place);
    void addAward(const std::string& text, Point place);

    static void buyStamina();
};
