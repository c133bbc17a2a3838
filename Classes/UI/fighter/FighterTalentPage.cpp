/*
 * Shows a fighter's talents with their locks and sends a wash that spares the locked ones. The
 * locks are kept outside the page, because the page is replaced after a wash. When it is built,
 * the icons are made first, then the locks are fitted to this fighter, and showLocks brings the
 * two together. A tap on a lock changes the shared state and calls showLocks again; the wash
 * button turns that state into the mode's bits.
 */
#include "UI/fighter/FighterTalentPage.h"

#include "UI/common/base/Palette.h"
#include "UI/fighter/FighterPotentialPage.h"
#include "UI/fighter/FighterRequests.h"
#include "base/Log.h"

using namespace fighter;
using namespace FighterRules;

namespace {
// One set for whichever fighter is shown, hence the call of fit in init.
TalentLocks locks;

// In percent of the page: row 0 in the middle, row 1 on the left, row 2 on the right.
constexpr Point rowPlaces[talentRows] = {{45, 35}, {24, 35}, {66, 35}};

// The picture's colour word is part of a file name, and the colour is for the texts. The table
// below is indexed by the number of the band, so its order must follow that enum.
struct BandLook {
    const char* picture;
    Colour colour;
};
// By Band.
constexpr BandLook bandLooks[] = {
    {"black", brown}, {"green", green}, {"blue", blue}, {"purple", purple}, {"yellow", palette::yellow},
    {"yellow", beige}};
}  // namespace

void FighterTalentPage::resetLastLock() {
    locks = {};
}

void FighterTalentPage::init() {
    ui().drawFrame(this);
    putPicture(this, "fighter/p3.jpg", {45, 50});
    if (const std::string vocation = vocationName(fighter_.id); !vocation.empty())
        putPicture(this, "fighter/icon_" + vocation + ".png", {36, 89});
    putName(this, at(164, 264));
    putLine(format("等级 %d", fighter_.level), at(164, 249), 10);
    addMaterial(pillOf(Talents), 80, "天赋洗炼丹", "洗炼需要消耗洗炼丹");
    addMaterial(talentCharm, 36, "天赋保护符", "锁定单条属性不变");

    for (int row = 0; const Talent talent : talents(fighter_)) createTalentIcon(row++, talent);
    locks.fit(fighter_);
    showLocks();
    putButton(this, "洗  炼", {this, &FighterTalentPage::onTouchConfirm}, {45, 9});
}

void FighterTalentPage::addMaterial(int itemId, float y, const char* name, const char* purpose) {
    putStock(itemId, {90, y}, "fighter/icon_s.png");
    putText(this, name, {90, y - 14}, {.colour = purple});
    putText(this, purpose, {90, y - 23}, {.size = 10, .colour = beige, .width = 54});
}

void FighterTalentPage::createTalentIcon(int row, Talent talent) {
    const BandLook& look = bandLooks[int(band(talent))];
    const std::string picture = format("fighter/p3_icon_%s.png", look.picture);
    const Point place = rowPlaces[row];
    // Type 0 is a row without a talent. It shows what unlocks it and returns before the lock nodes
    // are set, which leaves them null.
    if (!talent.type) {
        putPicture(this, picture, place)->setScale(1.1f);
        putText(this, row == 1 ? "潜力1.2解锁" : "潜力1.5资质7.5解锁", place - at(0, 36), {.size = 9, .colour = beige});
        return;
    }
    // Both the talent's picture and the small lock below it toggle the same row.
    const auto addLockButton = [=, this](const std::string& shown, Point where) {
        return putControl(this, SpriteButton::buttonWithFiles({this, [=, this] { onTouchLock(row); }}, shown), where);
    };
    addLockButton(picture, place)->setScale(1.1f);
    const TextLook text{.colour = look.colour, .outline = true};
    putText(this, FighterPotentialPage::getPotNameByType(talent.type), place + at(0, 36), text);
    putText(this, talentBonus(talent.value), place + at(0, 52), text);
    lockable_[std::size_t(row)] = addLockButton("fighter/p3_lock.png", place - at(0, 38));
    // The pictures are named after what a tap does: this one covers a locked talent.
    locked_[std::size_t(row)] = putPicture(this, "fighter/p3_unlock.png", place, 2);
}

// One talent always stays open. With three, its lock disappears once the others are locked; with two it stays and does
// nothing, which came with the game.
void FighterTalentPage::showLocks() {
    const int open = talentCount(fighter_);
    for (int row = 0; row < talentRows; ++row) {
        if (!locked_[std::size_t(row)]) continue;
        locked_[std::size_t(row)]->setVisible(locks.isLocked(row));
        // With three talents and two locked, 2 + 1 < 3 fails, so the open talent loses its lock
        // button, while the locked ones keep theirs and can be opened again. A single talent has
        // no button at all.
        lockable_[std::size_t(row)]->setVisible(open > 1 && (locks.isLocked(row) || locks.count() + 1 < talentRows));
    }
}

void FighterTalentPage::onTouchLock(int row) {
    locks.toggle(fighter_, row);
    showLocks();
}

void FighterTalentPage::onTouchConfirm() {
    // One washing pill, and one charm for each lock. The charms are not looked at while the pill
    // is missing, so a tap makes one offer at most.
    if (!hasOrOffers(pillOf(Talents)) || !hasOrOffers(talentCharm, locks.count())) return;
    // Takes copies of the id and the mode, so that a later answer sends what was locked at the
    // tap, even if the page has been replaced by then.
    auto send = [id = fighter_.id, mode = Talents | locks.bits()] { requestWash(id, mode); };
    bool risksOrange = false;
    // The row has to advance for every talent, which is why the lock is tested first: behind the
    // test for orange, row++ would be skipped for other bands and the locks would be read from the
    // wrong rows.
    for (int row = 0; const Talent talent : talents(fighter_))
        risksOrange |= !locks.isLocked(row++) && band(talent) == Band::Orange;
    if (!risksOrange) return send();
    ask({.title = "提示",
         .text = "欲洗炼属性中有橙色属性，是否继续洗炼？",
         .yes = send,
         .yesText = "确定",
         .noText = "取消"});
}
