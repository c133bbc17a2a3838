/*
 * Supplies the pieces that pages about one fighter have in common: his name in the colour of his
 * potential, stock cells, the level block and the check for missing items. What it draws of the
 * fighter comes from fighter_, a copy made at construction, while bag counts are read at the
 * moment of drawing or tapping. Dismissal goes through a question first, and the request is sent
 * from its answer.
 */
#include "UI/fighter/FighterPage.h"

#include "UI/common/kit/ItemCell.h"
#include "UI/fighter/FighterRequests.h"
#include "UI/shop/ShopBuyTipDlg.h"
#include "UI/system/ChangeUserNameDlg.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/FighterHunHaiConfig.h"
#include "config/LevelConfig.h"
#include "core/CommonUI.h"
#include "core/Lang.h"
#include "core/SceneBase.h"
#include "logic/Bag.h"
#include "logic/DataManager.h"
#include "logic/FighterLook.h"
#include "logic/rules/FighterRules.h"

using namespace fighter;

FighterPage::FighterPage(Dialog* dialog, const Fighter& fighter) : PartyPage(dialog), fighter_(fighter) {}

const Fighter* FighterPage::findFighter(int fighterId) {
    return model().findFighter(fighterId);
}

// --- Pieces of layout

Label* FighterPage::putName(Node* parent, Point place, float size) {
    const Colour colour = nameColour(fighter_.potential_1);
    std::string text = FighterLook::fighterName(fighter_.id);
    // The player's own name stays as he spelled it.
    if (!FighterRules::isCharacter(fighter_.id)) text = Lang::sharedLang()->encode(text);
    Label* name = putText(parent, text, place, {.size = size, .colour = colour, .align = Align::Left});
    // The colour of the best cannot be read on the dark pages.
    if (colour == brown) name->addChild(ColourLayer::create(beige, name->getContentSize()), -1);
    return name;
}

// The text is created at the origin and then moved to the right edge of the given line, at the
// same height. The new label is returned, so that a further piece can follow it in turn.
Label* FighterPage::putAfter(Label* line, const std::string& text, Colour colour, float size) {
    Label* label = putLine(text, {}, size, colour);
    label->setPosition(line->getBoundingBox().right(), line->getPositionY());
    return label;
}

void FighterPage::putStock(int itemId, Point place, const char* frame) {
    const int count = Bag::count(itemId);
    ItemCell* cell = put(this, ItemCell::create(itemId, {.frame = frame}), place, 1);
    cell->setDisable(true);
    putText(cell, std::to_string(count), {42, -32},
            {.colour = count < 1 ? red : Colour::white, .align = Align::Right, .outline = true, .z = 10});
}

// --- The level block

static void askDismissal(int fighterId, int refundPercent) {
    const std::string name = FighterLook::fighterName(fighterId);
    // The percentage for experience is fixed text and the one for cultivation is filled in: 60
    // reads as 60%. The name is passed a second time as a run, which colours it red. The answer
    // captures the id by value and does not depend on the page.
    ask({.title = "提示",
         .text =
             format("您是否要解雇%s?解雇散仙后将会返回其经验的50%%和修为的%d%%,是否确定?", name.c_str(), refundPercent),
         .yes = [fighterId] { requestDismiss(fighterId); },
         .runs = {{name, red}}});
}

void FighterPage::initLevelInfo(int refundPercent) {
    const int id = fighter_.id;
    if (const std::string vocation = vocationName(id); !vocation.empty())
        putPicture(this, "fighter/icon_" + vocation + "_ball.png", {12, 86});
    Label* name = putName(this, at(82, 252), 15);
    putLine(format("等级 %d", fighter_.level), at(82, 233), 10);

    const LevelConfig* levels = tables().getLevelConfig();
    // The bar counts from the start of the current level. With a start of 1000 and a need of 500,
    // 1200 experience fills 200 of 500. Clamping comes before the subtraction because the numbers
    // are unsigned: 900 would wrap round to a huge value, but becomes 0, and 1700 becomes 500.
    const std::uint64_t start = levels->getSumExpByLevel(fighter_.level - 1),
                        need = levels->getExpByLevel(fighter_.level);
    putBar(std::int64_t(std::clamp(fighter_.exp, start, start + need) - start), std::int64_t(need), {60, 81});

    // Nobody with a soul sea can be dismissed.
    TextButton* button = nullptr;
    // The player's character can be renamed. Another fighter can be dismissed if the table has no
    // entry for him, which shows as a fighterId of 0; the rest get no button.
    if (FighterRules::isCharacter(id))
        button = putButton(
            this, "改名", [] { ChangeUserNameDlg::create(CommonUI::sharedCommonUI()->getCurrentScene()); },
            at(166, 252), asWideAsText);
    else if (!tables().getFighterHunHaiConfig()->getFighterHunHaiNeedInfo(id).fighterId)
        button = putButton(
            this, "解雇", [=] { askDismissal(id, refundPercent); }, at(166, 252), asWideAsText);
    if (!button) return;
    button->setScaleY(0.8f);
    // A long name pushes it aside.
    const float clear = name->getBoundingBox().right() + button->getContentSize().width / 2 + ui().getSize(4);
    button->setPositionX(std::max(button->getPositionX(), clear));
}

// --- Buying what is missing

bool FighterPage::hasOrOffers(int itemId, int count) {
    // False tells the caller to stop: the offer has been made, and the player has to tap again. A
    // count of 0 passes without an offer.
    if (Bag::count(itemId) >= count) return true;
    shop::offer(itemId);
    return false;
}
