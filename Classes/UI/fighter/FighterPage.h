#pragma once
#include "UI/common/kit/PartyPage.h"
#include "UI/fighter/FighterTexts.h"
#include "logic/records/Fighter.h"

// The right side of the fighter dialog, for one fighter of the party. It is built once: the dialog replaces it whenever
// anything changes, which may be inside the page's own handlers.
class FighterPage : public PartyPage {
protected:
    FighterPage(Dialog* dialog, const Fighter& fighter);

    // Null for a fighter whom the party lacks.
    template <class P, class... Arguments>
    static P* make(Dialog* dialog, int fighterId, Arguments... arguments) {
        const Fighter* fighter = findFighter(fighterId);
        if (!fighter) return nullptr;
        P* page = autoreleased(new P(dialog, *fighter, arguments...));
        page->init();
        return page;
    }

    // A point in design units as a place on the page.
    static constexpr Point at(float x, float y) { return {x * 100 / width, y * 100 / height}; }
    // In the colour of his potential, beginning at the place.
    Label* putName(Node* parent, Point place, float size = 12);
    // Goes on where another line ends.
    Label* putAfter(Label* line, const std::string& text, Colour colour, float size = 12);
    // An item with the number that the bag holds.
    void putStock(int itemId, Point place, const char* frame = "common/item_bk5.png");

    // Emblem, name, level, experience, and the button that dismisses or renames. The question of the first names the
    // share of the cultivation that comes back; only the attribute page knows that a high VIP gets all of it.
    void initLevelInfo(int refundPercent = 60);
    // Offers the shop's item when the bag holds too few.
    static bool hasOrOffers(int itemId, int count = 1);

    // As he was when the page was built.
    const Fighter fighter_;

private:
    static constexpr float width = 400, height = 288;
    static const Fighter* findFighter(int fighterId);
};
