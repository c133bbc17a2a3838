/*
 * Plays sample accounts through client requests against the local server and checks how much
 * experience, cultivation, items, marks and power comes of it. A test enters as an account, sends
 * requests, lets ask, settle or pass bring the replies into the client's model, and compares that
 * with a value read earlier. Some tests also read or change the server's own Player record through
 * world.player. The clock is moved by pass, in seconds, and hangUp followed by enterAs stands for
 * a player who has been away. References into the model follow later updates, so what is to be
 * compared must be copied first.
 */
#include "UI/activity/ActivityData.h"
#include "UI/fighter/FighterRequests.h"
#include "UI/form/FormRequests.h"
#include "UI/idle/IdleRequests.h"
#include "UI/pack/PackRequests.h"
#include "UI/practice/PracticeRequests.h"
#include "UI/shenqi/ShenQiRequests.h"
#include "UI/skill/SkillRequests.h"
#include "UI/task/TaskRequests.h"
#include "UI/upgrade/UpgradeRequests.h"
#include "config/LevelConfig.h"
#include "core/SendRequest.h"
#include "devserver/Clock.h"
#include "devserver/Goods.h"
#include "devserver/Party.h"
#include "logic/Bag.h"
#include "logic/GameLogic.h"
#include "logic/records/Daily.h"
#include "logic/records/Fighter.h"
#include "logic/records/Form.h"
#include "logic/records/Idle.h"
#include "logic/records/ItemKinds.h"
#include "logic/rules/ActivityRules.h"
#include "logic/rules/ArtefactRules.h"
#include "logic/rules/FighterRules.h"
#include "logic/rules/MeltRules.h"
#include "logic/rules/UpgradeRules.h"
#include "tests/server/Played.h"

// What the local server gives for time, and for time that is bought.
struct server_gains : testing::Test, Played {
    // Registers the answers that ask waits for in the tests of practice, retreat and idle fights.
    // A test that waits for another kind has to register it itself, as the cauldron's does.
    server_gains() {
        for (EventType type : {EventType_PracticeOccupy, EventType_RetreatOP, EventType_HookUpdate})
            registerEvent(type);
    }
    // Sends it and hears the answer; what was gained has come before.
    Pair ask(const std::function<void()>& request, EventType answer) {
        request();
        // The payload goes back to the caller, and the cauldron's test reads its value from it. A
        // request that is sent without ask needs a settle, a pass or a later ask before the model
        // is read.
        return next(answer);
    }
};

TEST_F(server_gains, AnHourThatIsBoughtBringsWhatAnHourBrings) {
    constexpr int companion = 16, commonSite = 6, normalGround = 1, monster = 5010;
    enterAs("tao");
    const auto& fighters = model().getFighters();
    // A copy, while fighters refers into the model: the sums below need the state from before the
    // requests.
    const Fighter before = fighters.at(companion);

    ask([] { practice::requestOccupy(commonSite); }, EventType_PracticeOccupy);
    practice::requestStart(companion);
    ask(practice::requestSpeedUp, EventType_PracticeOccupy);
    // The bought hour equals what the next test sees time bring: 100 a minute, thus 60 * 100 =
    // 6000.
    EXPECT_EQ(fighters.at(companion).practiceExp, before.practiceExp + 6000);

    ask([] { practice::requestRetreat(companion, normalGround, 3); }, EventType_RetreatOP);
    ask([] { practice::requestHurry(companion); }, EventType_RetreatOP);
    // Three hours were chosen and hurried once, so one hour's share is due: 5625000 / 3 = 1875000.
    // The experience is read after the list has been answered as well.
    ask(practice::requestRetreatList, EventType_RetreatOP);
    // A third of what the choice of three hours has promised at his level.
    EXPECT_EQ(fighters.at(companion).exp, before.exp + 5625000 / 3);

    const auto self = model().getMajorFigher();
    const std::uint64_t gathered = self->exp;
    ask([] { idle::requestHook(monster); }, EventType_HookUpdate);
    ask(idle::requestHookSpeedUp, EventType_HookUpdate);
    // One fight in ten seconds makes 360 in an hour, and at 1200 each they bring 432000.
    EXPECT_EQ(model().getMajorFigher()->exp, gathered + 360 * 1200);
}

TEST_F(server_gains, TimeBringsItsGainsOnceAlsoToWhoHasBeenAway) {
    constexpr int companion = 16, commonSite = 6, monster = 5010;
    enterAs("tao");
    const std::uint64_t gathered = model().getMajorFigher()->exp;
    ask([] { idle::requestHook(monster); }, EventType_HookUpdate);
    // The hook is ended and begun anew before time is passed. If the ended one went on paying
    // beside the new one, the four seconds would bring 2400 instead of 1200.
    idle::requestHookEnd();
    idle::requestHook(monster);
    pass(4);
    EXPECT_EQ(model().getMajorFigher()->exp, gathered + 1200);

    // Looks the companion up anew at each call, so it can be used on both sides of the second
    // login.
    const auto cultivation = [] { return model().getFighters().at(companion).practiceExp; };
    const std::uint32_t before = cultivation();
    ask([] { practice::requestOccupy(commonSite); }, EventType_PracticeOccupy);
    practice::requestStart(companion);
    pass(60);
    EXPECT_EQ(cultivation(), before + 100);
    hangUp();
    pass(600);
    enterAs("tao");
    // One minute online gave 100 and ten minutes away give 1000, together 1100. The minute after
    // that must add just 100 again: the practice goes on, and the absence is not paid twice.
    EXPECT_EQ(cultivation(), before + 1100);
    pass(60);
    EXPECT_EQ(cultivation(), before + 1200);
}

TEST_F(server_gains, AnIdleFightGoesOnForWhoIsAwayAndEndsInTime) {
    constexpr int monster = 5010, wholeTime = 8 * 3600;
    enterAs("tao");
    const std::uint64_t gathered = model().getMajorFigher()->exp;
    ask([] { idle::requestHook(monster); }, EventType_HookUpdate);
    pass(4);
    hangUp();
    // Four seconds online and 596 away make 600. Fights fall at 3, 13, 23 and so on up to 593,
    // which makes 60, the first of them before he hung up.
    pass(596);
    enterAs("tao");
    // After three seconds, and then every ten.
    EXPECT_EQ(model().getMajorFigher()->exp, gathered + 60 * 1200);
    EXPECT_NEAR(model().getHookInfo().time, wholeTime - 600, 2);

    // The bought hour is taken off the time that is left: 28800 - 600 - 3600 = 24600 seconds.
    // Passing just these must bring it to 0.
    ask(idle::requestHookSpeedUp, EventType_HookUpdate);
    EXPECT_NEAR(model().getHookInfo().time, wholeTime - 600 - 3600, 2);
    pass(wholeTime - 600 - 3600);
    EXPECT_EQ(model().getHookInfo().time, 0u);
}

TEST_F(server_gains, TheCauldronFillsWithTimeAndWhatIsFedComesOnTop) {
    constexpr int ironEssence = 502, yield = 31, uidOfTao = 10003;
    world.set("cauldron=0");
    devserver::stock(world.player(uidOfTao, 1), ironEssence, 1);
    enterAs("tao");
    registerEvent(EventType_DanDingOP);
    // Sends a request at each call and returns the server's value of that moment, so it must be
    // called again after time has passed or something was fed.
    const auto value = [this] { return ask(pack::requestCauldron, EventType_DanDingOP).getInt("currentValue"); };
    pass(0);  // from here on the clock stands still
    // At his VIP level it is 10 a second.
    const int before = value();
    pass(50);
    EXPECT_EQ(value(), before + 500);
    // The clock does not move between the two readings, so the step from 500 to 600 is what the
    // essence alone is worth.
    pack::requestIntoCauldron({{.itemId = ironEssence, .count = 1}});
    settle();
    EXPECT_EQ(value(), before + 600);

    const int yields = Bag::count(yield);
    pack::requestCauldronReward();
    settle();
    // Well below 10000 the reward is refused. The value read after the next login, 600 + 100 * 10
    // = 1600 above the first, shows that the refused request has not emptied the cauldron either.
    EXPECT_EQ(Bag::count(yield), yields) << "too early";
    hangUp();
    pass(100);
    enterAs("tao");
    EXPECT_EQ(value(), before + 1600);
    pass(1000);
    // Another 1000 seconds would add 10000 to what is there, but the value stops at 10000. With
    // the cauldron full, the same request brings two yields and sets the value back to 0.
    EXPECT_EQ(value(), 10000);
    pack::requestCauldronReward();
    settle();
    EXPECT_EQ(Bag::count(yield), yields + 2);
    EXPECT_EQ(value(), 0);
}

TEST_F(server_gains, APaidRunIsFoughtToItsEndForWhoIsAway) {
    constexpr int dungeon = 1, fights = 4, inSilver = 0, cleared = 4;
    // He is back before its end, or long after.
    for (int minutes : {0, 20}) {
        SCOPED_TRACE(minutes);
        enterAs("tao");
        idle::requestRun(AutoRun::Dungeon, dungeon, inSilver);
        pass(4);
        EXPECT_NE(model().getCopyAutoFightInfo().type, cleared);
        hangUp();
        // Passes the absence in steps of a minute. With 0 the loop does nothing, so he returns at
        // the moment he left, and the run must be reported as cleared all the same.
        for (int i = 0; i < minutes; ++i) pass(60);
        enterAs("tao");
        EXPECT_EQ(model().getCopyAutoFightInfo().type, cleared);
        int found = 0;
        // Adds the counts over the different items: the four fights must have dropped four in all,
        // whichever they are.
        for (const auto& [item, count] : model().getCopyAutoFightInfo().FightDrops) found += count;
        EXPECT_EQ(found, fights);
        // The model outlives the login, so the result is wiped here. Otherwise what the first
        // round has left could satisfy the checks of the second.
        model().getCopyAutoFightInfo() = {};
        hangUp();
    }
}

TEST_F(server_gains, ABeginnersLoginRewardIsThatOfHisFirstDay) {
    // However far he has come in the tutorial.
    world.set("guide.task=55");
    enterAs("lin");
    const activity::LoginRewards rewards = activity::readLoginRewards(activity::dataOf(3));
    EXPECT_EQ(rewards.today, 1);
    EXPECT_EQ(rewards.daysInARow, 1);

    hangUp();
    // No gift was fetched on the first day. After a whole day away the second day is today, the
    // row has grown to 2, and the first gift is missed.
    pass(devserver::wholeDay);
    enterAs("lin");
    const activity::LoginRewards next = activity::readLoginRewards(activity::dataOf(3));
    EXPECT_EQ(next.today, 2);
    EXPECT_EQ(next.daysInARow, 2);
    EXPECT_EQ(next.gifts.at(1).state, activity::LoginRewards::State::Missed);
}

TEST_F(server_gains, ANewcomersDayHasJustBegun) {
    enterAs("lin");
    sendRequest(74);
    settle();
    using namespace ActivityRules;
    constexpr int loginPoints = 20, tasksOfAnOffice = 5, speedUps = 3;
    // Deeds that are not in this table are not checked for their total: the search below does not
    // find them, and the expectation lets them pass.
    const std::map<int, int> mostThatCanBeDone{
        {Sect, tasksOfAnOffice}, {Yamen, tasksOfAnOffice}, {IdleFight, speedUps}, {PracticeSpeedUp, speedUps}};
    EXPECT_EQ(model().getActiveData().currActive, loginPoints);
    for (const auto& [place, deed] : model().getActiveData().activeList) {
        // The comparison yields 1 for LogIn and 0 for other deeds, so entering must have been
        // counted once and nothing else yet. The 20 points are therefore those of entering alone.
        EXPECT_EQ(deed.makeActiveNum, deed.activeId == LogIn) << int(deed.activeId);
        const auto most = mostThatCanBeDone.find(deed.activeId);
        EXPECT_TRUE(most == mostThatCanBeDone.end() || deed.totalActive == most->second) << int(deed.activeId);
    }
}

TEST_F(server_gains, AFormationAndAGiftComeWithTheirLevel) {
    constexpr int pearl = 14, uidOfHe = 10004;
    // Refers to the list in the model, so it shows the formations of whoever has entered last, and
    // those that are added later.
    const auto& formations = model().getForm().list;
    enterAs("mei");
    EXPECT_EQ(formations, (std::list<std::uint16_t>{101, 201}));

    hangUp();
    enterAs("he");
    EXPECT_EQ(formations, std::list<std::uint16_t>{101});
    devserver::Player& he = world.player(uidOfHe, 1);
    const std::size_t letters = he.mails.size();
    devserver::stock(he, pearl, 130);
    // A single use of 130 pearls lifts him to level 40 or above. Formation 201 must then appear
    // without a new login, and just one letter may come, however many levels that use brings.
    Bag::useItem(pearl, false, 130, 0);
    settle();
    EXPECT_GE(model().getMajorFigher()->level, 40);
    EXPECT_EQ(formations, (std::list<std::uint16_t>{101, 201}));
    EXPECT_EQ(he.mails.size(), letters + 1);
}

TEST_F(server_gains, ExercisesEarnMarksAndWhatTheseBringComesByMail) {
    constexpr int pearl = 14, commonSite = 6, shop = 2, marks = 8, uidOfTao = 10003;
    enterAs("tao");
    const auto& mails = world.player(uidOfTao, 1).mails;
    const std::size_t before = mails.size();
    // Counts the letters since the test began, not since the last deed, so the expected numbers
    // carry over from call to call.
    const auto lettersAfter = [&](const std::function<void()>& deed) {
        deed();
        sendRequest(43, u8(marks));
        settle();
        return int(mails.size() - before);
    };
    // He has 35 marks. Each exercise of the day gives 5, and the next letter comes at 50.
    EXPECT_EQ(lettersAfter([] { practice::requestOccupy(commonSite); }), 0);
    EXPECT_EQ(lettersAfter([] { sendRequest(221, u8(shop), u16(56), u16(1)); }), 0);
    EXPECT_EQ(lettersAfter([] { Bag::useItem(pearl, false, 1, 0); }), 0);
    // 35 + 3 * 5 = 50, so three exercises are needed, and among these four deeds the letter comes
    // with the last. The empty deed that follows only repeats the request and must not bring a
    // second one.
    EXPECT_EQ(lettersAfter([] { Bag::useItem(pearl, false, 1, 0); }), 1);
    EXPECT_EQ(lettersAfter([] {}), 1);
}

TEST_F(server_gains, WhatPillAndSoulPromiseShowsInTheAttributes) {
    constexpr int character = 5, pillOfLife = 9068, skillOfMind = 8506, uidOfTao = 10003;
    devserver::Player& tao = world.player(uidOfTao, 1);
    devserver::stock(tao, pillOfLife, 3);
    // A percent of his life from what he wears would come on top.
    tao.character().equipments.clear();
    enterAs("tao");
    const auto& self = model().getFightersAttribute().at(character);
    const unsigned life = self.hp;
    Bag::useItem(pillOfLife, false, 3, character);
    settle();
    EXPECT_EQ(self.hp, life + 3);
    // With one level more, each of his five points a level is worth 1.2 * 1.05 * 10 of life.
    const float strength = self.strength;
    fighter::requestSoulLevelUp(character);
    settle();
    // 5 * 1.2 * 1.05 * 10 = 63, on top of the 3 from the pills. Strength gets four points for the
    // same level, which is 4 * 1.2 * 1.05 = 5.04.
    EXPECT_EQ(self.hp, life + 3 + 63);
    EXPECT_NEAR(self.strength, strength + 4 * 1.2 * 1.05, 0.01);
    // A tenth of what his soul gives: one point a level, of which there are six.
    const float mind = self.intelligence;
    fighter::requestSoulSkillOn(character, skillOfMind, false);
    settle();
    // 6 * 1.2 * 0.1 = 0.72. The old value was read after the level-up, so the skill's share is
    // measured alone.
    EXPECT_NEAR(self.intelligence, mind + 6 * 1.2 * 0.1, 0.01);
}

TEST_F(server_gains, CompanionsLearnFromWonFightsUpToTheLevelOfTheirMaster) {
    constexpr int snake = 5010, companion = 12, uidOfTao = 10003;
    devserver::Player& tao = world.player(uidOfTao, 1);
    // Refers to the server's record, so the level set in the loop holds for the next fight without
    // a request or a new login.
    Fighter& beside = *devserver::findFighter(tao, companion);
    enterAs("tao");
    // At level 20 a won fight teaches him, at 70 it must bring nothing. His experience is read
    // anew in each round because the first one raises it.
    for (const auto& [level, learns] : {std::pair(20, true), {70, false}}) {
        beside.level = level;
        const std::uint64_t before = beside.exp;
        GameLogic::sharedGameLogic()->attackNpc(snake, false);
        settle();
        EXPECT_EQ(beside.exp > before, learns) << level;
    }
}

TEST_F(server_gains, OnItsDayTheWorldBossGivesTwiceTheExperience) {
    constexpr int boss = 5000;
    enterAs("tao");
    // The weekday changes while he stays logged in, so the reward has to go by the day of the
    // fight, not by that of the login.
    for (const auto& [weekday, experience] : {std::pair("weekday=3", 500u), {"weekday=4", 1000u}}) {
        world.set(weekday);
        const std::uint64_t before = model().getMajorFigher()->exp;
        GameLogic::sharedGameLogic()->attackNpc(boss, false);
        settle();
        EXPECT_EQ(model().getMajorFigher()->exp, before + experience) << weekday;
    }
}

TEST_F(server_gains, ANewcomersFriendComesWhomeverElseHeHasHiredAndFreeFightsPay) {
    constexpr int parcel = 207, wolf = 5001, uidOfLin = 10001;
    world.set("guide.task=207");
    enterAs("lin");
    devserver::Player& lin = world.player(uidOfLin, 1);
    // Puts three companions straight into his record and counts afterwards, so that the one more
    // comes from the parcel.
    for (int hired : {12, 13, 14}) lin.fighters.push_back(devserver::newFighter(hired, 1, 1, 1));
    const std::size_t before = lin.fighters.size();
    task::requestAccept(parcel);
    task::requestHandIn(parcel);
    settle();
    EXPECT_EQ(lin.fighters.size(), before + 1);

    const std::uint64_t experience = lin.character().exp;
    GameLogic::sharedGameLogic()->attackNpc(wolf, false);
    settle();
    EXPECT_GT(lin.character().exp, experience);
}

// A hundredth of her power is what she sees without comparing.
TEST_F(server_gains, WhatMakesAFighterStrongerShowsInHerPower) {
    constexpr int character = 4, weapon = 2, ironEssence = 502, pearl = 14, gemOfCrits = 5111, uidOfMei = 10002;
    constexpr unsigned sword = 30501, better = 30999;
    devserver::Player& mei = world.player(uidOfMei, 1);
    devserver::stock(mei, ironEssence, 3);
    devserver::stock(mei, gemOfCrits, 1);
    // One point short of the sum for level 45, so that a single pearl is enough for the level that
    // the second deed needs.
    mei.character().exp = LevelConfig().getSumExpByLevel(45) - 1;
    mei.pieces.push_back({.eqId = 2222, .itemId = better, .enhanceLevel = 7, .jewelIds = {0}});
    enterAs("mei");
    const Fighter& self = model().getFighters().at(character);
    // The order counts: the gem goes into the better sword, which the deed before it has put on.
    // Each deed also starts from the power that the earlier ones have left.
    const std::pair<const char*, std::function<void()>> deeds[]{
        {"an enhancement",
         [] {
             upgrade::requestEnhance({character, sword}, false, 1, 7);
         }},
        {"a level", [] { Bag::useItem(pearl, false, 1, character); }},
        {"a better sword", [] { fighter::requestWear(character, weapon, better); }},
        {"a gem",
         [] {
             upgrade::requestEmbed({character, better}, gemOfCrits, false);
         }},
    };
    for (const auto& [what, deed] : deeds) {
        const int before = self.power;
        deed();
        settle();
        // Integer division rounds the hundredth down: from a power of 5050, at least 5100 is asked
        // for.
        EXPECT_GE(self.power, before + before / 100) << what;
    }
}

TEST_F(server_gains, AnArtStrikesHarderWithEachLayerWhereverItIsEquipped) {
    constexpr int character = 5, uidOfTao = 10003;
    constexpr unsigned sword = 101, fire = 201;
    devserver::Player& tao = world.player(uidOfTao, 1);
    tao.character().practiceExp = 100000;
    enterAs("tao");
    // Fights a new battle at each call, with the party made from the record as it is then, so
    // upgrades count. The enemy's huge life keeps him standing long enough for the skill's turn to
    // come. The result is the first hit of the first step that uses the skill, or 0 if there is no
    // such step.
    const auto damageOf = [&](unsigned skill) {
        const BattleRecord battle = devserver::fightOut(devserver::partyOf(tao, tao.form.id, {{0, character}}),
                                                        {.fighters = {{.slot = 5, .hp = 100'000'000}}});
        const auto step = std::ranges::find(battle.steps, skill, &BattleRecord::Step::skill);
        return step == battle.steps.end() ? 0 : double(step->hits.front().damage);
    };
    const double swordBefore = damageOf(sword), fireBefore = damageOf(fire);
    // Without this, a fire that is not used at all would pass the last comparison with 0 on both
    // sides.
    EXPECT_GT(fireBefore, 0);
    skill::requestUpgrade(character, sword);
    // The id changes with the layer, so each upgrade must name the one just reached: 201, 202,
    // 203, 204, which leaves him with 205. The first settle covers the sword's upgrade too.
    for (unsigned layer = 0; layer < 4; ++layer) {
        skill::requestUpgrade(character, int(fire + layer));
        settle();
    }
    // Their texts promise 130 % after 120 %, and 150 % after 110 %.
    EXPECT_NEAR(damageOf(sword + 1), swordBefore * 130 / 120, 1);
    EXPECT_NEAR(damageOf(fire + 4), fireBefore * 150 / 110, 1);
}

// His seals add 4 % to his strength and 9 % to his life.
TEST_F(server_gains, WhatTheForgeHasPromisedShowsAtOnceInAttributesPowerAndFights) {
    constexpr int character = 5, formation = 101, art = 21101, uidOfTao = 10003;
    constexpr int fragment = 2602, sealOfCrits = 2702;
    constexpr upgrade::Piece sword{character, 41101}, mask{character, 31008}, swords{character, 31009},
        artefact{character, 41251};
    devserver::Player& tao = world.player(uidOfTao, 1);
    for (int item : {UpgradeRules::unsealStone, UpgradeRules::rankCrystal}) devserver::stock(tao, item, 2);
    devserver::stock(tao, fragment, 10);
    enterAs("tao");
    const AttributeInfo& self = model().getFightersAttribute().at(character);
    const Fighter& fighter = model().getFighters().at(character);
    struct Deed {
        const char* what;
        // A pointer to member names the attribute that the deed raises, so that one loop can read
        // a different one for each row.
        float AttributeInfo::*raised;
        double by;
        std::function<void()> act;
    };
    // The gains are written as sums to show where they come from. Smelting gives 15 * 0.008 *
    // (5929 - 5625) = 36.48, melting 15 * 1.308 = 19.62, the mind art 25 * 1.04 = 26 with the
    // seals' share, and the formation 0.08 * 1856.2, about 148.5.
    const Deed deeds[]{
        {"washing: 22.7 to 34.7", &AttributeInfo::critical, 12, [&] { upgrade::requestPurify(sword, 0); }},
        {"an opened attribute", &AttributeInfo::bodyMove, 27, [&] { upgrade::requestUnseal(sword); }},
        {"an infused soul", &AttributeInfo::atk, 20, [&] { upgrade::requestSoul(upgrade::Infuse, sword); }},
        {"forging, for twenty levels", &AttributeInfo::atk, 20,
         [&] { upgrade::requestForgeTrump(swords, WornSlot::UniqueTrump); }},
        {"melting, to the first of its levels", &AttributeInfo::will, 15 * 1.308,
         [&] { upgrade::requestMeltStack(mask, {MeltRules::crystal, 40, false}); }},
        {"a trump's rank", &AttributeInfo::atk, 20, [&] { upgrade::requestRankUp(mask); }},
        {"smelting, from level 75 to 77", &AttributeInfo::will, 15 * 0.008 * (77 * 77 - 75 * 75),
         [&] { shenqi::requestSmelt(artefact, {fragment, 10, false}); }},
        {"an artefact's skill", &AttributeInfo::atk, 20,
         [&] { shenqi::requestEnhance(artefact, ArtefactRules::divineStarIron, false); }},
        {"a seal of 11 %", &AttributeInfo::critical, 11,
         [&] { shenqi::requestSeal(artefact, 1, sealOfCrits, false); }},
        {"a mind art, from 5 to 30", &AttributeInfo::strength, 25 * 1.04,
         [&] { skill::requestUpgrade(character, art); }},
        {"a formation, from 7 to 15 % for his place", &AttributeInfo::magdef, 0.08 * 1856.2,
         [&] { form::requestLevelUp(formation); }},
    };
    // The same hunt is fought before and after the deeds. Lost at first and won at the end, it
    // shows that the gains count in battle and not just in the attributes on display.
    const auto beatsTwentyLevelsAbove = [&] { return devserver::hunt(tao, {"山贼", 90, 5001}).isWonByA(); };
    EXPECT_FALSE(beatsTwentyLevelsAbove());
    for (const auto& [what, raised, by, act] : deeds) {
        // Both values are read again for each deed, so a row answers for its own gain alone. The
        // attribute must match within 0.1, while for the power a rise of any size will do.
        const float before = self.*raised;
        const int power = fighter.power;
        act();
        settle();
        EXPECT_NEAR(self.*raised, before + by, 0.1) << what;
        EXPECT_GT(fighter.power, power) << what;
    }
    EXPECT_TRUE(beatsTwentyLevelsAbove());
}
