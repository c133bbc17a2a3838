/*
 * Draws three panels side by side, one for each class a soul can open in. Each has a button that
 * requests the opening with its own class.
 */
#include "UI/fighter/SoulChoosePage.h"

#include "UI/fighter/FighterRequests.h"
#include "config/ScreenTables.h"

using namespace fighter;

void SoulChoosePage::init() {
    ui().drawFrame(this);
    // The left edges are 131 apart and a panel is 118 wide, which leaves gaps of 13.
    addClass(1, 10, ScreenTables::qinglongDes);
    addClass(2, 141, ScreenTables::zhuqueDes);
    addClass(3, 272, ScreenTables::xuanwuDes);
}

void SoulChoosePage::addClass(int soulClass, float left, const char* description) {
    // Half the panel's width of 118.
    const float middle = left + 59;
    ui().drawFrameInRect(this, ui().getSize(left, 88, 118, 184));
    putPicture(this, soulPicture(soulClass), at(middle, 180))->setScale(0.85f);
    ui().drawFrameInRect(this, ui().getSize(left, 12, 118, 76));
    putText(this, description, at(middle, 66), {.size = 11, .colour = beige, .width = 110, .align = Align::Left});
    putButton(
        this, "开 启", [=, id = fighter_.id] { requestSoulOpen(id, soulClass); }, at(middle, 30));
}
