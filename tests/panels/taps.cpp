/*
 * Checks, against a played game server, how the client holds back requests when taps come faster
 * than answers. The fixture steps server and frames together; a test button turns each tap into
 * one request, and the server's record tells how many arrived. Requests that cost something must
 * arrive once per double tap, while those meant to be repeated must all get through. The last test
 * taps through a lesson without a pause and asks for steady progress.
 */
#include "UI/arena/ArenaRequests.h"
#include "UI/clan/land/LandRequests.h"
#include "UI/common/dialogs/PendingDlg.h"
#include "UI/common/kit/FindChild.h"
#include "UI/fighter/FighterRequests.h"
#include "UI/hotel/HotelRequests.h"
#include "UI/idle/IdleRequests.h"
#include "UI/lockevil/LockEvilRequests.h"
#include "UI/pack/PackRequests.h"
#include "UI/practice/PracticeRequests.h"
#include "UI/shenqi/ShenQiRequests.h"
#include "UI/shop/ShopRequests.h"
#include "UI/skill/SkillDlg.h"
#include "UI/skill/SkillRequests.h"
#include "UI/task/TaskRequests.h"
#include "UI/upgrade/UpgradeRequests.h"
#include "base/Log.h"
#include "core/SceneBase.h"
#include "input/Touches.h"
#include "logic/NewbieLogic.h"
#include "logic/records/Fighter.h"
#include "logic/rules/ArtefactRules.h"
#include "logic/rules/TaskOffice.h"
#include "tests/server/Played.h"

namespace {

// In the city, where a thumb taps faster than one reads.
struct panels_taps : testing::Test, Played {
    void enterCity() {
        begin("tao");
        wait(1);
    }
    void wait(float seconds) {
        constexpr float frame = 1 / 60.f;
        // One step of the loop is one frame: the clock moves first, then the server works, then
        // the client, so both see the same time. A remainder shorter than a frame still gets a
        // whole one.
        for (; seconds > 0; seconds -= frame) {
            wallClock::set(wallClock::now() + frame);
            game.step();
            FrameLoop::get().frame(frame);
        }
    }
    void tap(Point place, float pause) {
        touches::began(1, place);
        touches::ended(1, place);
        wait(pause);
    }
    // Counts from the beginning of the game, so whoever wants the effect of some taps has to
    // subtract an earlier count.
    long countRequests(int message) const {
        return std::ranges::count(game.getRequests(), message, &devserver::GameServer::Seen::id);
    }
    static SceneBase* city() { return CommonUI::sharedCommonUI()->getCurrentScene(); }
};

// Over everything but the waiting indicators.
struct Button : TouchDelegate {
    // Registers itself as long as it lives, and the destructor takes it out again. A button made
    // inside a loop therefore hears the taps of its own pass only. It takes every touch that
    // begins and acts when the finger is lifted.
    explicit Button(std::function<void()> press) : press(std::move(press)) { touches::add(this, -200, true); }
    ~Button() override { touches::remove(this); }
    bool onTouchBegan(Touch&) override { return true; }
    void onTouchEnded(Touch&) override { press(); }
    const std::function<void()> press;
};

}  // namespace

TEST_F(panels_taps, ADoubleTapCostsOnceWhereNothingBringsTheLossBack) {
    constexpr int character = 5, companion = 12, other = 16;
    constexpr upgrade::Piece sword{character, 41101}, mask{character, 31008};
    constexpr shenqi::Piece artefact{character, 41251};
    // Each row has a name for the trace, the id of the message to be counted and the call to make.
    // Several rows share an id, as 199, 211 and 254 show, so the id alone does not tell what was
    // asked.
    const struct {
        const char* what;
        int message;
        std::function<void()> request;
    } cases[] = {
        {"enhancing", 176, [&] { upgrade::requestEnhance(sword, false, 0, 0); }},
        {"inheriting", 188, [&] { upgrade::requestInherit(sword, mask, 1); }},
        {"exchanging artefacts", 71,
         [&] {
             shenqi::requestExchange(artefact, {0, 41252}, 1);
         }},
        {"exchanging gains", 254, [] { fighter::requestInherit(companion, other, 1); }},
        {"enhancing an artefact", 254, [&] { shenqi::requestEnhance(artefact, ArtefactRules::divineStarIron, false); }},
        {"sealing", 254, [&] { shenqi::requestSeal(artefact, 1, 2702, false); }},
        {"giving up a layer", 169, lockEvil::requestGiveUp},
        {"new heroes", 211, hotel::requestRenewal},
        {"heroes until one fits", 211, [] { hotel::requestRenewals(3, 5); }},
        {"new books", 236, shop::requestNewBooks},
        {"praying for fire", 206, [] { pack::requestFire(500, 502); }},
        {"washing talents", 223, [] { fighter::requestWash(companion, 1); }},
        {"washing a piece", 180, [&] { upgrade::requestPurify(sword, 0); }},
        {"unsealing", 187, [&] { upgrade::requestUnseal(sword); }},
        {"punching", 177, [&] { upgrade::requestPunch(sword); }},
        {"composing gems", 182,
         [] {
             pack::requestComposeGems(5001, {3, 0}, false);
         }},
        {"transferring a soul", 186, [&] { upgrade::requestSoul(upgrade::TransferSoul, sword); }},
        {"dispersing an art", 126, [] { skill::requestRelease(character, 101); }},
        {"new trials", 199, arena::requestNewTrials},
        {"new opponents", 199, arena::requestNewOpponents},
        {"the end of a pause", 199, arena::requestClearCoolDown},
        {"stamina", 199, arena::requestStamina},
        {"a place for practice", 51, [] { practice::requestOccupy(6); }},
        {"an hour of practice", 54, practice::requestSpeedUp},
        {"an hour of fights", 159, idle::requestHookSpeedUp},
        {"free tasks", 87, [] { TaskOffice::requestTaskOffice(TaskOffice::Yamen, TaskOffice::FreeRefresh); }},
        {"paid tasks", 87, [] { TaskOffice::requestTaskOffice(TaskOffice::Yamen, TaskOffice::PaidRefresh); }},
        {"abandoning a task", 84, [] { task::requestAbandon(1); }},
        {"the land's dealer", 254, [] { clanLand::requestBuy(2); }},
    };
    enterCity();
    // Every request is tried with both settings, since an answer that comes at once and one that
    // comes late release the next request at different times.
    for (const char* delay : {"delay=0", "delay=250"}) {
        world.set(delay);
        for (const auto& [what, message, request] : cases) {
            SCOPED_TRACE(format("%s, %s", what, delay));
            const Button button(request);
            // Taken anew for each row, because earlier rows with the same id have already added to
            // the count.
            const long before = countRequests(message);
            tap({500, 300}, 0.15f);
            // The second tap comes 0.15 seconds after the first. The full second after it leaves
            // time for the answer, so that the waiting sign is gone when the row ends.
            tap({500, 300}, 1);
            EXPECT_EQ(countRequests(message) - before, 1);
            EXPECT_FALSE(findChild<PendingDlg>(city())) << "a refusal is an answer too";
        }
    }

    // Infusing uses the same message 186 as transferring a soul, yet both taps must arrive here.
    // Holding back therefore has to depend on what is asked, not on the message id. The server
    // still has the last delay of the loop above.
    const Button infuse([&] { upgrade::requestSoul(upgrade::Infuse, sword); });
    const long before = countRequests(186);
    for (int i = 0; i < 2; ++i) tap({500, 300}, 0.15f);
    EXPECT_EQ(countRequests(186) - before, 2) << "what is done again and again is not held back";
}

TEST_F(panels_taps, ALessonHearsAThumbThatNeverPauses) {
    constexpr int firstLevel = 4005, uidOfTao = 10003, cultivate = 126;
    Fighter& character = world.player(uidOfTao, 1).character();
    // Starts from nothing learned and with experience to spare, so that neither ends the lesson
    // early.
    character.acupoints.clear();
    character.practiceExp = character.practiceExpMax = 1'000'000;
    enterCity();
    world.set("delay=250");
    NewbieLogic& guide = *NewbieLogic::sharedNewbieLogic();
    SkillDlg::create(city(), SkillDlg::Acupoints);
    guide.setPointerID(firstLevel);
    wait(1);
    // Read once, after the window has had a second to settle; all the taps then go to this one
    // place.
    const Point place = guide.getNewbiePointerRect(firstLevel).centre();
    for (int taps = 61; taps; --taps) tap(place, 0.28f);
    // 61 taps at 0.28 seconds take about 17 seconds. Fifteen requests mean that roughly one tap in
    // four gets through, although the next tap comes before the thumb has really rested.
    EXPECT_GE(countRequests(cultivate), 15);
    // The guide is shared, so a pointer left here would still be set for whoever uses it next.
    guide.setPointerID(0);
}
