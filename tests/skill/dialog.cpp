/*
 * Tests the skill window together with the rules and requests behind it. A test sets up fighter 5
 * and the bag by hand, taps the window or calls its handlers, and compares the bytes that have
 * gone out since it last asked. Where a server would answer, the test writes the new state into
 * the model and then fires the change event. The window takes that up only at a later check, so
 * time has to pass before the result can be looked for.
 */
#include "UI/skill/SkillDlg.h"
#include "UI/skill/SkillRequests.h"
#include "UI/skill/SkillTexts.h"
#include "app/Hand.h"
#include "config/CittaEffectConfig.h"
#include "logic/NewbieLogic.h"
#include "logic/rules/SkillRules.h"
#include "tests/common/DialogTest.h"
#include "tests/core/Connection.h"
#include "tests/fighter/Party.h"

using namespace SkillRules;

class skill_dialog : public DialogTest, public Party {
protected:
    void SetUp() override {
        connection.open();
        hero.practiceExp = hero.practiceExpMax = 20000;
        hero.soulMax = 100;
        // The slot comes first, then the id, which is the art times a hundred plus its level: 201
        // is art 2 at level 1, and 920902 is art 9209 at level 2.
        hero.skills_1 = {{0, 101}, {1, 201}};
        hero.citta = hero.learncitta = {101, 201};
    }

    void open(int tab) {
        // The pointer is weak, so a window that is already gone reads as null and is not closed a
        // second time.
        if (shown) shown->close();
        shown = SkillDlg::create(current(), tab);
        pass(0.4f);
    }
    // A text or a picture.
    void press(const std::string& what, Line line = Line::current()) {
        DialogTest::press(hand::find(what), what, line);
        pass(0.4f);
    }
    static void fire(EventType type, std::map<std::string, int> values = {}) {
        Pair payload;
        for (const auto& [key, value] : values) payload.set(key.c_str(), value);
        EventManager::sharedEventManager()->fire(type, payload);
    }
    static void changed(std::map<std::string, int> values = {}) {
        fire(EventType_ChangeEquipment, values);
        // The event alone redraws nothing. This wait is long enough to reach the window's next
        // check.
        pass(0.55f);
    }
    // Whether the step had a control in the window, and was done.
    bool guided(int step) {
        NewbieLogic& guide = *NewbieLogic::sharedNewbieLogic();
        guide.setPointerID(step);
        guide.startReport();
        // An empty rectangle means that the page has no control for this step now. No touch is
        // fired then, so the same step can be asked again later, as the tutorial test does with
        // 2305.
        if (guide.getNewbiePointerRect(step) == Rect()) return false;
        fire(EventType_NewbieTouch, {{"id", step}});
        pass(0.1f);
        return guide.HasReport();
    }
    // Reading also empties the record: the next call gives only what went out in between, and ""
    // if that was nothing.
    std::string sent() { return connection.sent(); }

    Connection connection;
    Fighter& hero = member(5);
    WeakPtr<SkillDlg> shown;
};

// Numbers go out lowest byte first, so 05000000 is the fighter and c9000000 is art 201. Acupoints
// count from zero on the wire and follow the level: acupoint 3 to level 2 gives 0200 0200.
TEST_F(skill_dialog, RequestsOnTheWire) {
    using namespace skill;
    // One free and one bound copy of the book for art 301. The 01 after the item id shows that the
    // bound one is used first. Art 601 has no book in the bag, so its request sends nothing.
    stock(1202, 1, 1);
    const std::pair<std::function<void()>, std::string> cases[] = {
        {[] { requestRaiseAcupoint(5, 3, 2); }, "126:050000002902000200 "},
        {[] { requestMoveSkill(5, 201, 2); }, "126:050000002ac900000002 "},
        {[] { requestEquip(5, 41201, 1); }, "126:050000002cf1a0000001 "},
        {[] { requestUnequip(5, 201); }, "126:050000002dc9000000 "},
        {[] { requestUpgrade(5, 920901); }, "126:050000002e450d0e0001 "},
        {[] { requestRelease(5, 201); }, "126:050000002ec900000002 "},
        {[] { requestLearn(5, 301); }, "195:b20400000101000500000000 "},
        {[] { requestLearn(5, 601); }, ""},
        {[] { requestUnseal(5, 201); }, "88:0105000000c9000000 "},
        {[] {
             requestMelt(5, 102, {1410, 3, true});
         },
         "88:020500000066000000010082050000030001 "},
        {[] { requestDisperse(5, 102, true); }, "88:03050000006600000001 "}};
    for (const auto& [request, bytes] : cases) {
        request();
        EXPECT_EQ(sent(), bytes);
    }
}

TEST_F(skill_dialog, ListsOfferOnlyWhatThisFighterCanLearn) {
    hero.learncitta = {101, 601, 21101, 201};
    // Of another vocation, known already, free, of the other kind, and no book.
    for (int item : {1204, 1201, 1202, 21202, 1410}) stock(item, 1);
    const CittaLists lists = filterCittaList(hero, SkillArt);
    // The two equipped arts stand before 601, which is only learned. 21101 is missing because it
    // is a gain art.
    EXPECT_EQ(lists.learned, (std::vector{201, 101, 601}));
    EXPECT_EQ(lists.books, std::vector{301});
    EXPECT_EQ(filterCittaList(hero, GainArt).books, std::vector{41201});
}

TEST_F(skill_dialog, Refusals) {
    EXPECT_TRUE(isSkillMutual(18, 11) && isSkillMutual(11, 15) && !isSkillMutual(1, 2));
    // Four arts are already past the limit of three. That limit counts for skill arts only: with
    // the same four equipped, gain art 41201 is accepted below once the soul value allows it.
    hero.citta = {101, 201, 102, 109};
    EXPECT_EQ(equipRefusal(hero, 301), "技能心法最多只能装备3个!!!");
    hero.soul = 101;
    EXPECT_EQ(equipRefusal(hero, 41201), "元神力上限不足！！！");
    hero.soul = 90;
    EXPECT_EQ(equipRefusal(hero, 41201), "");
    // Two gain arts use up the room of a fighter without acupoints. Acupoint 1 at level 1 is
    // enough to make room for another.
    hero.citta = {21101, 21102};
    EXPECT_EQ(equipRefusal(hero, 41201), "已超过增益心法最大装备数");
    hero.acupoints = {{1, 1}};
    EXPECT_EQ(equipRefusal(hero, 41201), "");

    EXPECT_EQ(upgradeRefusal(hero, 209), "已修炼至最高的等级 !!!");
    hero.practiceExp = 199;
    EXPECT_EQ(upgradeRefusal(hero, 501), "修为不足,可以通过修炼来得到修为值!!!");

    hero.acupoints = {{1, 3}, {2, 3}, {3, 1}};
    // Acupoints 1 and 2 are full at level 3, and 3 stands at level 1, so 3 is the only one that
    // may be raised. Acupoint 4 has to wait until 3 is full. The last three rows change one value
    // at a time: the fighter's level, then 599 against 600 points.
    for (auto [acupoint, level, points, refusal] : {std::tuple{2, 70, 600, "该穴道已冲满，无法再冲！"},
                                                    {4, 70, 600, "请按穴道线提示冲穴 !!!"},
                                                    {3, 0, 600, "等级不够！"},
                                                    {3, 70, 599, "修为不足！"},
                                                    {3, 70, 600, ""}}) {
        hero.level = std::uint8_t(level);
        hero.practiceExp = unsigned(points);
        EXPECT_EQ(acupointRefusal(hero, acupoint), refusal);
    }
}

TEST_F(skill_dialog, RuneRulesAndTheGainText) {
    // Three free and 200 bound pages. A cell holds 99 at most and bound ones come first, hence 99,
    // 99 and 2 bound, then 3 free. Item 550 is no melting material and must not appear.
    stock(1410, 3, 200);
    stock(550, 1);
    std::string cells;
    for (const Bag::Cell& cell : collectMaterials()) cells += format("%d%c ", cell.count, cell.bound ? 'b' : 'f');
    EXPECT_EQ(cells, "99b 99b 2b 3f ");

    const FuWenInfo three{.attrB = 9, .flagB = 3}, four{.attrB = 10, .flagB = 4};
    EXPECT_EQ(unsealStone(&three), 550);
    EXPECT_EQ(unsealStone(&four), 551);
    EXPECT_TRUE(!canDisperse(three) && canDisperse(four));

    CittaEffectInfor effect;
    // The plus sign is written whatever the value, and whole-number attributes are cut towards
    // zero, so -2.9 reads "+-2". Percentages keep two decimals. Attributes without a value give no
    // text.
    effect.values[0] = -2.9f;
    effect.values[18] = 1.5f;
    EXPECT_EQ(skill::editPassiveCittaInfo(effect), "+-2 力量 +1.50% 暴击伤害 ");
}

TEST_F(skill_dialog, IconDroppedBetweenTheSlotsGoesBack) {
    open(SkillDlg::Skills);
    const Point home = hand::middleOf(hand::find("pskill/2.jpg"));
    // 70 down ends between two slots and sends nothing; 141 down hits slot 2. The second drag
    // starts at the same point as the first, so it works only if the icon has really gone back.
    for (auto [way, bytes] : {std::pair(-70.f, ""), {-141.f, "126:050000002ac900000002 "}}) {
        touches::began(1, home);
        touches::moved(1, home + Point(-300, way));
        touches::ended(1, home + Point(-300, way));
        EXPECT_EQ(sent(), bytes);
    }
}

TEST_F(skill_dialog, ADoubleTapOnTheSwitchLearnsNoBook) {
    hero.citta = hero.learncitta = {};
    stock(1202, 1);
    open(SkillDlg::MindArts);
    // The place has to lie on the switch and also on the learn button that appears after the tap,
    // or the test would prove nothing. The last expectation makes sure of that.
    const Rect button = Target{.text = "skill/replace_icon.png", .number = 1}.find()->getWorldBox();
    const Point place(button.x + button.width / 6, button.centre().y);
    tap(place);
    pass(0.15f);
    EXPECT_TRUE(find("学 习"));
    // 0.15 seconds after the switch the learn button is visible but does not act yet. After 0.3
    // seconds more it does.
    quickTap(place);
    EXPECT_EQ(sent(), "");
    pass(0.3f);
    quickTap(place);
    EXPECT_TRUE(sent().starts_with("195:")) << "it lies there";
}

TEST_F(skill_dialog, AnUpgradeIsDrawnAtTheNextCheckAndKeepsItsLongIdChosen) {
    hero.learncitta = {21101, 920901};
    open(SkillDlg::MindArts);
    shown->onBtnCittaSwitchClick(GainArt, 920901);
    hero.learncitta.back() = 920902;
    // Fired directly and not through changed(), because the state before the check matters here:
    // the old level has to stay on the page until then.
    fire(EventType_ChangeEquipment, {{"field", 45}, {"flag", 3}, {"cittaId", 920902}});
    EXPECT_FALSE(find("第2层"));
    pass(0.55f);
    EXPECT_TRUE(find("第2层"));
}

TEST_F(skill_dialog, AfterAnUpgradeTheNextOneOfWhateverArtIsDroppedForTwoSeconds) {
    open(SkillDlg::MindArts);
    shown->onBtnCittaUpdateConfirm(5, 201);
    EXPECT_EQ(sent(), "126:050000002ec900000001 ");
    // The pause belongs to the window and not to one art, so 101 is dropped because of 201. The
    // dropped try does not start the pause anew: 0.7 seconds after it, 2.1 after the first, the
    // request goes out.
    pass(1.4f);
    shown->onBtnCittaUpdateConfirm(5, 101);
    EXPECT_EQ(sent(), "");
    pass(0.7f);
    shown->onBtnCittaUpdateConfirm(5, 101);
    EXPECT_EQ(sent(), "126:050000002e6500000001 ");
}

TEST_F(skill_dialog, ShortListAfterALongOneIsInSight) {
    hero.citta = {201};
    // Twenty more gain arts, enough for a list that is longer than its view.
    for (unsigned id = 30001; id < 32001; id += 100) hero.learncitta.push_back(id);
    open(SkillDlg::MindArts);
    shown->onBtnCittaSwitchClick(GainArt, 0);
    tap(hand::middleOf(hand::find("装 备")) - Point(140, 0));
    shown->onBtnCittaSwitchClick(SkillArt, 0);
    press("卸 下");
    EXPECT_EQ(sent(), "126:050000002dc9000000 ");
    press("御剑术LV1");
    EXPECT_TRUE(find("升级修为:200")) << "the button has not eaten the next tap";
}

TEST_F(skill_dialog, ConfirmedRequestsOutliveTheirPage) {
    model().fuwenInfos()[5] = {{102, 100, 0, 2, 4}};
    stock(1410, 0, 3);
    open(SkillDlg::Runes);
    press("pskill/1.jpg");
    press("熔 炼");
    press("《御剑诀》残页");
    press("熔 炼");
    press("common/max.png");
    // The question is still open while its rune and the bag change below it. The request then
    // names the rune as it is now, 103 (67 in hex), but keeps the material and the amount chosen
    // before: three bound pages.
    model().fuwenInfos()[5] = {{103, 100, 0, 3, 4}};
    model().getItems().clear();
    fire(EventType_SkillStrengthen, {{"flag", 1}});
    press("确 定");
    EXPECT_EQ(sent(), "88:020500000067000000010082050000030001 ");

    press("取消");
    press("符文散功");
    // Redraws the page under the open question, which must survive it.
    changed();
    press("system/switch_bk.png");
    press("确 定");
    EXPECT_EQ(sent(), "88:03050000006700000000 ") << "without a charm the switch stays off";
    fire(EventType_SkillStrengthen, {{"flag", 3}});
    press("符文散功");
    EXPECT_FALSE(find("确 定")) << "the new page has no skill chosen";

    hero.citta = {101};
    open(SkillDlg::MindArts);
    press("补充");
    changed();
    press("确 定");
    EXPECT_EQ(sent(), "166:05000000 ");

    fire(EventType_ChangeEquipment);
    // This tap falls between the event and the redraw. The choice has to outlast the redraw, or
    // the upgrade button would have no art to send.
    tap(hand::middleOf(hand::find("第1层")));
    pass(0.6f);
    press("升级心法");
    EXPECT_EQ(sent(), "126:050000002e6500000001 ");
}

TEST_F(skill_dialog, AnUpgradeIsCelebratedOnce) {
    open(SkillDlg::MindArts);
    changed({{"field", 45}, {"flag", 3}, {"cittaId", 102}});
    EXPECT_TRUE(hand::find("升级成功"));
    pass(2);
    // Others gain experience all the time.
    changed({{"field", 3}});
    EXPECT_FALSE(hand::find("升级成功"));
}

TEST_F(skill_dialog, OddNumbersOfTheServerGiveAPageOrNone) {
    hero.skills_1 = {{200, 101}, {0, 0xFFFFFFFF}, {0, 0}, {1, 1}, {2, 7701}};
    hero.acupoints = {{1, 9}, {2, 200}, {99, 3}};
    // Zero maxima, so that no bar or ratio on the pages may rely on dividing by them.
    hero.practiceExpMax = hero.soulMax = 0;
    hero.citta = hero.learncitta = {0, 7701, 0x7FFFFFFF, 0xFFFFFFFF, 101, 102, 201, 301, 21101, 21102, 41201, 41202};
    for (int slot : {11, 12, 14, 20}) dress(5, slot, 1503);
    model().fuwenInfos()[5] = {{101, 0, 7, 150, 200}};
    // Each tab is opened and redrawn once, then the art list is asked for kinds and arts that do
    // not exist.
    auto openAll = [this] {
        for (int tab = 0; tab <= SkillDlg::Runes; ++tab) open(tab), changed();
        open(SkillDlg::MindArts);
        for (int kind : {0, 1, 7})
            for (int art : {7701, INT_MAX, -1}) shown->onBtnCittaSwitchClick(kind, art);
    };
    openAll();
    open(SkillDlg::Runes);
    press("pskill/1.jpg");
    EXPECT_TRUE(find("7/0"));

    open(SkillDlg::MindArts);
    shown->onFighterListPageFighterChanged(77);
    EXPECT_TRUE(find("0/0"));
    shown->onBtnCittaSwitchClick(SkillArt, 0);
    EXPECT_TRUE(find("当前没有可以学习的心法"));
    // Asking for the unknown fighter 77 must not add him to the model. The same holds for the
    // empty model at the end.
    EXPECT_EQ(model().getFighters().size(), 3u);
    model().getFighters().clear();
    openAll();
    EXPECT_FALSE(find("返 回"));
    EXPECT_TRUE(model().getFighters().empty());
}

TEST_F(skill_dialog, TutorialLearnsEquipsAndUpgradesASkillArt) {
    hero.citta = hero.learncitta = {101};
    stock(1202, 1);
    open(SkillDlg::Skills);
    // The order counts: each step needs the page that the one before has left, and && stops at the
    // first that fails.
    EXPECT_TRUE(guided(2302) && guided(2303) && guided(2304));
    EXPECT_EQ(sent(), "195:b20400000001000500000000 ");
    EXPECT_FALSE(guided(2305)) << "it waits for the answer";
    hero.learncitta.push_back(301);
    changed();
    EXPECT_TRUE(guided(2305) && guided(2306));
    hero.citta.push_back(301);
    changed();
    EXPECT_TRUE(guided(2307) && guided(2308) && guided(2309));
    // Two requests at once, since nothing was read after the equip step: 2c equips art 301 (2d01
    // on the wire), 2e upgrades it.
    EXPECT_EQ(sent(), "126:050000002c2d01000001 126:050000002e2d01000001 ");
    EXPECT_FALSE(find("补充"));
}

TEST_F(skill_dialog, TutorialFillsAcupointsAndFindsItsGainArtInALongList) {
    open(SkillDlg::Acupoints);
    int acupoint = 1;
    auto fill = [&](int firstStep) {
        for (int level = 1; level <= 3; ++level) {
            // ASSERT leaves only this lambda, not the test, so a failed step also keeps acupoint
            // from moving on.
            ASSERT_TRUE(guided(firstStep + level - 1)) << firstStep;
            EXPECT_EQ(sent(), format("126:0500000029%02x00%02x00 ", level, acupoint - 1));
            hero.acupoints[acupoint] = std::uint8_t(level);
            changed();
        }
        ++acupoint;
    };
    fill(2406);
    EXPECT_TRUE(guided(2409));
    open(SkillDlg::Acupoints);
    EXPECT_TRUE(guided(4002) && guided(4003) && guided(4004));
    EXPECT_EQ(sent(), "166:05000000 ");
    // Three steps for each acupoint, so the first steps lie three apart: 4005 to 4007 fill
    // acupoint 2, and 4020 to 4022 fill acupoint 7.
    for (int step : {4005, 4008, 4011, 4014, 4017, 4020}) fill(step);
    EXPECT_TRUE(guided(4023) && guided(4024));
    EXPECT_EQ(sent(), "166:05000000 ");
    fill(4025);

    for (unsigned id = 30001; id < 31001; id += 100) hero.learncitta.push_back(id);
    stock(21202, 1);
    EXPECT_TRUE(guided(4028) && guided(4029));
    // A real tap first, then the tutorial's own touch. Both have to reach the same row, even in a
    // list this long.
    tap(NewbieLogic::sharedNewbieLogic()->getNewbiePointerRect(4030).centre());
    EXPECT_EQ(sent(), "195:d25200000001000500000000 ") << "the row is where the tutorial points";
    EXPECT_TRUE(guided(4030));
    sent();
    hero.learncitta.push_front(41201);
    changed();
    tap(NewbieLogic::sharedNewbieLogic()->getNewbiePointerRect(4031).centre());
    EXPECT_TRUE(guided(4031));
    // The same request twice, once from the tap and once from the guided step.
    EXPECT_EQ(sent(), "126:050000002cf1a0000000 126:050000002cf1a0000000 ");
}
