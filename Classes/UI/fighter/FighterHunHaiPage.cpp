/*
 * Draws a fighter's ten balls, lit up to his level, and below them the price of the next step with
 * its button. The fighter's star comes first: it decides whether he can take part at all and which
 * table rows describe his balls. The button only sends a request, and the level drawn here is
 * never changed by the page itself.
 */
#include "UI/fighter/FighterHunHaiPage.h"

#include "UI/common/kit/ItemCell.h"
#include "UI/common/kit/PlayFrames.h"
#include "UI/fighter/FighterRequests.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/FighterHunHaiConfig.h"
#include "config/FighterHunHaiDescConfig.h"
#include "config/GeneralConfig.h"
#include "config/ItemConfig.h"
#include "config/ScreenTables.h"
#include "core/CommonUI.h"
#include "logic/Bag.h"
#include "logic/GameLogic.h"
#include "logic/rules/FighterRules.h"

using namespace fighter;

namespace {
constexpr int balls = 10, lowestStar = 3, characterStar = 4;
constexpr Colour unlit{140, 148, 170};

// By what the fighter was born with, not by what washing has made of it.
int starOf(int fighterId) {
    // Characters do not go through their potential; their fixed star selects their own ten rows.
    if (FighterRules::isCharacter(fighterId)) return characterStar;
    return GameLogic::getFighterBasicStar(tables().getGeneralConfig()->getGeneralInfo(fighterId).potential);
}

// The fourth, seventh and tenth balls glow large and yellow. They are the ones whose lighting also
// brings the next background in init.
Sprite* glow(int index) {
    const bool large = index == 3 || index == 6 || index == 9;
    const std::string name = large ? "yellow" : "blue";
    Sprite* sprite =
        playFrames({"zzz/hunhai/" + name + ".plist", name + "_%03d.png", 30}, {.frameTime = 0.05f, .times = forever});
    if (!large) sprite->setScale(0.7f);
    return sprite;
}
}  // namespace

void FighterHunHaiPage::init() {
    const int star = starOf(fighter_.id), level = fighter_.hunHaiLevel;
    // Below three stars the page is this one line of text, and none of the tables for balls and
    // costs is read.
    if (star < lowestStar) {
        putText(this, "此散仙魂海无法突破", {50, 50}, {.size = 20, .colour = beige});
        return;
    }
    // Three levels share a background: 1 to 3 give the first, 4 to 6 the second, 7 to 9 the third
    // and 10 the fourth. Level 0 would give 0 and is raised to 1.
    putPicture(this, format("fighter/HunHai/bg%d.png", std::clamp((level + 2) / 3, 1, 4)), {40.4f, 50});
    // The table counts its rows by star and ball: a character's are 41 to 50.
    for (int i = 0; i < balls; ++i)
        addBall(i, tables().getFighterHunHaiDescConfig()->getFighterHunHaiDescInfo(star * 10 + 1 + i));
    // Without a next cost there is neither a price nor a button.
    if (const auto cost = tables().getFighterHunHaiConfig()->getFighterHunHaiNeedInfo(fighter_.id).nextCost(level))
        addCost(*cost);
}

void FighterHunHaiPage::addBall(int index, const std::string& bonus) {
    using ScreenTables::at;
    // The index counts from 0, so level 3 lights the balls 0, 1 and 2.
    const bool lit = index < fighter_.hunHaiLevel;
    if (lit) put(this, glow(index), at(ScreenTables::hunHaiFxPos, index));
    putPicture(this, format("fighter/HunHai/%sxiaoqiu%d.png", lit ? "" : "an", index + 1),
               at(ScreenTables::hunHaiBallPos, index));

    // "攻击+5%" in two colours.
    if (std::ranges::count(bonus, '+') != 1) return;
    const std::size_t plus = bonus.find('+');
    constexpr float size = 10;
    Label* name =
        putLine(bonus.substr(0, plus), at(ScreenTables::hunHaiTextPos, index), size, lit ? Colour::white : unlit);
    // Moved left by half the width of the whole text, not of this first piece, because the second
    // piece is attached behind it.
    name->setPositionX(name->getPositionX() - Label::measure(bonus, ui().getSize(size)) / 2);
    putAfter(name, bonus.substr(plus), lit ? green : unlit, size);
}

void FighterHunHaiPage::addCost(const Item_Pack& cost) {
    putControl(this, ItemCell::create(cost.itemId, {.size = 40}), {58.29f, 9.55f});
    const int held = Bag::count(cost.itemId);
    Label* count = putLine(std::to_string(held), {62.95f, 9.57f}, 10, held < cost.count ? red : beige);
    putAfter(count, format("/%d", cost.count), beige, 10);
    // The cost is copied into the press, which outlives the reference given here.
    putButton(this, "魂海突破", {this, [this, cost] { onBtnHunHaiEnhanceClick(cost); }}, {81.16f, 9.72f});
}

void FighterHunHaiPage::onBtnHunHaiEnhanceClick(const Item_Pack& cost) {
    // Counted again at the press, since the bag may have changed after the number was drawn.
    if (Bag::count(cost.itemId) < cost.count)
        return notice(tables().getItemConfig()->getItemInfo(cost.itemId).name + "不足");
    requestBreakThrough(fighter_.id);
    CommonUI::sharedCommonUI()->showPendingWithoutEvent(0.2f);
}
