/*
 * Splits the work between a page that shows a single fighter and a delegate that knows which one
 * comes before or after him.
 */
#pragma once
#include <string>

#include "UI/common/base/Page.h"

class HotelFighterShowDelegate {
public:
    virtual ~HotelFighterShowDelegate() = default;
    virtual void onPreBtnClick() = 0;
    virtual void onNextBtnClick() = 0;
};

// One fighter of the roster, with his signature skill and his story.
class HotelFighterShowPage : public Page {
public:
    static HotelFighterShowPage* create(Dialog* dialog, HotelFighterShowDelegate* delegate, int fighterId) {
        return built(new HotelFighterShowPage(dialog, delegate, fighterId));
    }
    void init() override;

private:
    HotelFighterShowPage(Dialog* dialog, HotelFighterShowDelegate* delegate, int fighterId)
        : Page(dialog, /*z*/ 20, /*priorityOffset*/ 20), delegate_(delegate), fighterId_(fighterId) {}
    void addSkill(Node* background, int skill);
    void addIntroduction(const std::string& text);

    // Held weakly, so the page does not keep its opener alive.
    WeakPtr<HotelFighterShowDelegate> delegate_;
    // Set once by the constructor; showing another fighter takes another page.
    int fighterId_;
};
