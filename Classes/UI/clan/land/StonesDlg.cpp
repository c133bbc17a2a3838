/*
 * Draws three stones over a background, keeps their countdowns current and plays the harvest glow.
 * The arrival event of `kind_` rebuilds the stones from the model, while a buff update rewrites
 * just the time labels. Derived classes decide what is unlocked, what is drawn beside the time and
 * what a tap does; they send the first request themselves.
 */
#include "UI/clan/land/StonesDlg.h"

#include "UI/clan/ClanLook.h"
#include "UI/clan/land/ClanMatesDlg.h"
#include "UI/clan/land/LandRequests.h"
#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/PlayFrames.h"
#include "base/Log.h"
#include "logic/DataManager.h"
#include "logic/records/Clan.h"

namespace {

// Where the background shows the stones. The size is in design units, all else in percents.
struct Place {
    // Lower left corner of the area that takes the tap, not its middle.
    Point corner;
    Size size;
    Point lock;
    float timeX, glowX;
};
// Indexed by stone, so the order must match the stone numbers of the records and of the lock
// pictures.
constexpr Place places[] = {
    {{8.54f, 43}, {69, 83}, {15.7f, 56}, 14.29f, 15.3f},
    {{38.33f, 43.28f}, {83, 102}, {47, 56}, 46, 47.6f},
    {{74.37f, 45.46f}, {87, 116}, {83, 59}, 82.1f, 84.27f},
};
// Tours find the stones by it; they have neither text nor picture of their own.
constexpr int firstStoneTag = 100;

}  // namespace

void StonesDlg::init() {
    for (EventType type : {EventType_UserBuffUpdate, EventType_LandStoneHarvest, kind_.arrival}) registerEvent(type);
    DialogFrame::full(this, {.closeByTouchOut = false});
    putPicture(this, "clanLand/clanStoneBg.jpg", {50, 50});
    stones_ = put(this, ui().createLayer(480, 320), {0, 0});
    title_ = putText(this, "龙 魂 石", {50, 95}, clan::outlined(clan::centred(15)));
    steals_ = putText(this, "剩余偷师次数", {2.7f, 83}, clan::outlined(clan::leftAligned(12)));
    putButton(this, "查看成员", {this, &StonesDlg::showMembers}, {9.89f, 7});
    putButton(this, "返  回", {this, [this] { close(); }}, {90.4f, 7});
}

void StonesDlg::showStones() {
    stones_->removeAllChildren();
    // The labels went with the layer's children, so the old pointers must be dropped before
    // showTimes() can run again.
    times_ = {};
    for (int stone = 0; stone < stoneCount; ++stone) {
        const Place& place = places[stone];
        const Size size = ui().getSize(place.size.width, place.size.height);
        auto* area = SpriteButton::buttonWithColor({this, [this, stone] { onStoneClicked(stone); }}, size);
        putControl(this, stones_, area, place.corner);
        // Moves the area from its corner to its middle. For stone 0, which is 69 by 83 design
        // units, that is 34.5 to the right and 41.5 up.
        area->setPosition(area->getPosition() + Point(size.width / 2, size.height / 2));
        area->setTag(firstStoneTag + stone);
        if (!isUnlocked(stone)) {
            putPicture(stones_, format("clanLand/stonelock%d.png", stone), place.lock);
            continue;
        }
        putPicture(stones_, "clanLand/stoneI1.png", {place.timeX + 2, 26});
        times_[stone] = putText(stones_, "", {place.timeX, 26}, {.size = 10, .width = 49, .outline = true});
        decorate(stones_, stone, place.timeX);
    }
    showTimes();
}

void StonesDlg::showTimes() {
    for (int stone = 0; stone < stoneCount; ++stone) {
        if (!times_[stone]) continue;
        // The countdowns of one kind have consecutive ids: stone 2 reads firstCountdown + 2. Zero
        // seconds left means ripe, the same rule as in isRipe().
        if (const int seconds = int(model().buffSecondsLeft(kind_.firstCountdown + stone)))
            clan::write(times_[stone], kind_.waitText + ui().getTime(seconds), UIAdapter::light);
        else
            clan::write(times_[stone], "该龙魂石 可以收获", clan::green);
    }
}

bool StonesDlg::isRipe(int stone) const {
    return isUnlocked(stone) && model().buffSecondsLeft(kind_.firstCountdown + stone) == 0;
}

void StonesDlg::harvest(std::uint64_t owner, int stone) {
    // The glow starts before the server has answered; the stones and the remaining count change
    // when events arrive.
    put(this, playFrames({"zzz/stone.plist", "stone_%04d.png", 10}, {.removeAtEnd = true}), {places[stone].glowX, 50},
        3);
    clanLand::requestHarvest(owner, stone);
}

void StonesDlg::showMembers() {
    // Opened in the parent, because this dialog closes right after.
    ClanMatesDlg::create(getParent());
    close();
}

void StonesDlg::onEventFired(EventType type, IPair*) {
    if (type == EventType_UserBuffUpdate) return showTimes();
    if (type == kind_.arrival) showStones();
    // Reached by the harvest event as well, which refreshes this count without rebuilding the
    // stones.
    steals_->setString(format("剩余偷师次数 : %d", model().getClanStone().steal_count));
}
