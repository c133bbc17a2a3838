#pragma once
#include "UI/common/kit/PartyPage.h"
#include "logic/records/Fighter.h"
#include "logic/rules/SkillRules.h"

// The right side of the skill dialog, for one fighter. It is built once: the dialog replaces it whenever anything
// changes, which may be inside the page's own handlers or under a window that the page has opened.
class SkillPage : public PartyPage {
protected:
    SkillPage(Dialog* dialog, int fighterId);

    template <class P>
    static P* built(P* page) {
        static_cast<Page*>(autoreleased(page))->init();
        return page;
    }

    // As he is now; an empty one when the party lacks him.
    const Fighter& getFighter() const;
    // Shows the refusal, if there is one.
    static bool refuses(const std::string& refusal);

    // Of this dialog's bars.
    static constexpr float barEdge = 0.02f;
    // The cultivation along the top with "修炼". The first form has "补充" too and returns it.
    TextButton* putCultivationRow();
    void putLongCultivationRow();

    const int fighterId_;

private:
    void putCultivation(float x, float stretch, eButtonImageStyle style);
    void onBtnPractiseClick();
};
