/*
 * Shows a slot for each kind of pill in FighterRules::pills, with the number eaten and the most
 * allowed, and feeds the fighter from the bag on a tap. The counts come from the page's copy of
 * the fighter, so they change when the page is built anew. The button below asks the delegate for
 * the attribute page.
 */
#include "UI/fighter/FighterPillsPage.h"

#include "UI/common/kit/ItemCell.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "logic/Bag.h"

using namespace fighter;
using FighterRules::Pill;

void FighterPillsPage::init() {
    ui().drawFrame(this);
    initLevelInfo();
    constexpr int columns = 7;
    // Seven slots to a row, 14 percent apart: pill 0 is at 8, pill 6 at 92, and pill 7 begins the
    // lower row at 8 again. From pill 14 on they would cover the lower row.
    for (int i = 0; const Pill& pill : FighterRules::pills) {
        addSlot(pill, {float(8 + i % columns * 14), i < columns ? 62.f : 32.f});
        ++i;
    }
    putText(this, "仙丹可通过秘境寻宝等方法获得", {45, 6}, {.size = 10, .colour = beige});
    putButton(this, "能 力", {delegate_, &FighterPillsPageDelegate::onFighterPillsPageShowAttribute}, {88, 6});
}

void FighterPillsPage::addSlot(const Pill& pill, Point place) {
    Layer* slot = ui().createFrameLayer(56, 80);
    addChild(slot);
    ui().setLayerPosition(slot, place.x, place.y);
    const Press feed(this, [this, pill] { usePill(pill); });
    putControl(this, slot, ItemCell::create(pill.itemId, {.size = ui().getSize(48), .press = feed}), {50, 65})
        ->setTag(pill.itemId);
    if (Bag::count(pill.itemId) > 0) putPicture(slot, "fighter/pill_add.png", {74, 83}, 2);

    putText(slot, tables().getItemConfig()->getItemInfo(pill.itemId).name, {50, 26}, {.size = 9, .colour = beige});
    const int eaten = FighterRules::eaten(fighter_, pill);
    // Red for none eaten, white below the limit, green once it is reached.
    const Colour colour = eaten == 0 ? red : eaten < pill.most ? Colour::white : green;
    // The two numbers are aligned towards each other, so the slash stays in place however many
    // digits there are.
    putText(slot, std::to_string(eaten), {44, 11}, {.size = 8, .colour = colour, .align = Align::Right});
    putText(slot, "/" + std::to_string(pill.most), {45, 11}, {.size = 8, .colour = beige, .align = Align::Left});
}

void FighterPillsPage::usePill(const Pill& pill) {
    const ItemInfo item = tables().getItemConfig()->getItemInfo(pill.itemId);
    if (Bag::count(pill.itemId) == 0) return notice(item.name + "数量不足");
    if (FighterRules::eaten(fighter_, pill) >= pill.most) return notice("已达到上限无法使用");
    // The server wants the binding of the item's row here, not that of the stack.
    Bag::useItem(pill.itemId, item.binding > 0, 1, fighter_.id);
}
