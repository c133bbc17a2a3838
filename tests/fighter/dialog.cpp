/*
 * Opens the fighter dialog on a known party, presses its controls as a player would and compares
 * the bytes that leave with the expected ones. The fixture joins the dialog helpers with Party's
 * model and an open connection; replies and events are fed in by hand, so a request stays
 * unanswered until a test answers it. Many tests rebuild the page, change the model or press again
 * in that gap. Requests read as message number, colon, then the body in hex with the lowest byte
 * first.
 */
#include "UI/common/widgets/EditBox2.h"
#include "UI/fighter/FighterDlg.h"
#include "UI/fighter/FighterPage.h"
#include "UI/fighter/FighterRequests.h"
#include "app/Hand.h"
#include "devserver/replies/Fighters.h"
#include "logic/NewbieLogic.h"
#include "logic/records/Player.h"
#include "logic/rules/FighterRules.h"
#include "tests/common/DialogTest.h"
#include "tests/core/Connection.h"
#include "tests/core/Traditional.h"
#include "tests/fighter/Party.h"

class fighter_dialog : public DialogTest, public Party {
protected:
    void SetUp() override { connection.open(); }

    FighterDlg* open(int tab, int fighterId) {
        // The pointer is weak, so it is empty if the dialog has already gone by itself.
        if (shown) shown->close();
        shown = FighterDlg::createWithFighterId(current(), tab, fighterId, false);
        pass(0.1f);
        return shown.get();
    }
    // Dialogs show themselves a moment after they were opened.
    void press(const std::string& text, Line line = Line::current()) {
        DialogTest::press(text, line);
        pass(0.1f);
    }
    void press(int tag, Line line = Line::current()) {
        // Searches the shown dialog alone, so an equal tag elsewhere on the stage is not pressed.
        DialogTest::press(tagged(tag, shown.get()), std::to_string(tag), line);
        pass(0.1f);
    }
    static Node* tagged(int tag, Node* below) {
        // Goes depth first and tests a child before what lies below it, so the first match in
        // drawing order of the tree wins; null means that no node has the tag.
        for (Node* child : below->getChildren())
            if (Node* found = child->getTag() == tag ? child : tagged(tag, child)) return found;
        return nullptr;
    }
    // The talent with this name; its ball lies below it.
    void pressTalent(const std::string& name) { tap(find(name)->getWorldBox().centre() - Point(0, 72)); }
    static void rebuild() {
        // The same event that reports changed fighters makes the open page build itself again,
        // which replaces its controls.
        EventManager::sharedEventManager()->fire(EventType_FighterInfo);
        pass(0.1f);
    }
    // Hands out what was sent since the last call, so each comparison covers only the steps
    // between two calls.
    std::string sent() { return connection.sent(); }

    Connection connection;
    WeakPtr<FighterDlg> shown;
};

TEST_F(fighter_dialog, RequestsOnTheWire) {
    using namespace fighter;
    // In the first case 0c000000 is fighter 12, 81 the slot and 22790000 the item number 31010,
    // which is 0x7922. Devouring names each soul singly: a count of 2 is followed by d12001 twice,
    // which is 8401 with the flag for bound ones.
    const std::pair<std::function<void()>, std::string> cases[] = {
        {[] { requestWear(12, WornSlot::Implement, 31010); }, "208:0c0000008122790000 "},
        {[] { requestTakeOff(12, WornSlot::Artefact); }, "208:0c0000007000000000 "},
        {[] { requestHideShapeshift(5, true); }, "254:d500010500000001 "},
        {[] { requestWash(12, 53); }, "223:0c00000035 "},
        {[] { requestBreakThrough(12); }, "210:0c00 "},
        {[] { requestDismiss(13); }, "212:0d000000 "},
        {[] { requestInherit(19, 20, 22); }, "254:1d001300140016 "},
        {[] { requestSoul(19); }, "142:001300 "},
        {[] { requestSoulOpen(19, 3); }, "142:01130003 "},
        {[] { requestSoulLevelUp(19); }, "142:021300 "},
        {[] { requestDevour(5, 8401, 2, true); }, "142:0305000200d12001d12001 "},
        {[] { requestSoulSkillOn(5, 8502, true); }, "142:040500000036210100 "},
        {[] { requestSoulSkillOff(5, 8502); }, "142:0405003621000000 "},
        {[] { requestFullCultivation(5); }, "166:05000000 "}};
    for (const auto& [request, bytes] : cases) {
        request();
        EXPECT_EQ(sent(), bytes);
    }
}

TEST_F(fighter_dialog, QuestionsAndThePiecesWindowsOutliveTheirPage) {
    open(FighterDlg::Attributes, 19);
    press("解雇");
    // The question stands open while the page behind it is replaced; the answer must still concern
    // fighter 19, which is 13 in hex.
    rebuild();
    press("确 定");
    EXPECT_EQ(sent(), "212:13000000 ");

    model().getSoulInforMap()[5] = {.fighterId = 5, ._class = 1};
    // Only bound souls are in stock, so the request has to carry the flag 01.
    stock(8401, 0, 3);
    open(FighterDlg::Soul, 5);
    press("元神吞噬");
    press("点击选择吞噬");
    rebuild();
    press("确定吞噬");
    EXPECT_EQ(sent(), "142:0305000100d12001 ");

    own(1701);
    // Nothing answers the first request, so the item is still in the bag for the second round,
    // which runs without a rebuild.
    for (bool rebuilt : {true, false}) {
        open(FighterDlg::Equipment, 12);
        press(31001);
        if (rebuilt) rebuild();
        ASSERT_TRUE(find("紫金葫芦"));
        press("装备");
        EXPECT_FALSE(find("紫金葫芦"));
        EXPECT_EQ(sent(), "208:0c0000008119790000 ");
    }

    // What he wears by then counts.
    dress(12, WornSlot::Weapon, 2200);
    for (const char* request : {"208:0c0000002100000000 ", ""}) {
        open(FighterDlg::Equipment, 12);
        press(int(member(12).equipments.at(WornSlot::Weapon).itemId));
        // Empties his slots while the window for the weapon is still open, so the press has to
        // look again instead of relying on what the window showed.
        if (!*request) member(12).equipments.clear();
        rebuild();
        press("卸载");
        EXPECT_EQ(sent(), request);
    }
}

TEST_F(fighter_dialog, ADoubleTapWashesOnceWithThePillThatIsChosen) {
    using namespace FighterRules;
    // All four pills are in stock, so the chosen one decides the request, not the supply.
    for (Wash mode : {Aptitude, AptitudeSafe, Potential, PotentialSafe}) stock(pillOf(mode), 9);
    open(FighterDlg::Washing, 12);
    for (auto [pill, column, bytes] : {std::tuple{"凝神丹", 1, "223:0c00000003 "},
                                       {"凝神易筋丹", 1, "223:0c00000004 "},
                                       {"补髓丹", 2, "223:0c00000001 "},
                                       {"补髓益元丹", 2, "223:0c00000002 "}}) {
        press(pill);
        // Both halves of the page have a button with this text; the column tells which one is
        // meant.
        const Point button = middleOf(Target{.text = "洗  炼", .number = column}.find());
        tap(button);
        pass(0.15f);
        // Comes 0.15 seconds after the first tap and must not cause a second request.
        quickTap(button);
        EXPECT_EQ(sent(), bytes) << pill;
        // Lets the guard against double taps run out before the next pill.
        pass(0.5f);
    }
}

TEST_F(fighter_dialog, AnAnswerIsForTheFighterItNamesWhoeverIsShownByNow) {
    model().getSoulInforMap()[12] = {.fighterId = 12, ._class = 1};
    open(FighterDlg::Soul, 12);
    press("元神吞噬");
    const auto receive = [](const Reply& reply) {
        MsgCenter::sharedMsgCenter()->processPacketData(reply.id, reply.body.data(), int(reply.body.size()));
        pass(0.3f);
    };
    // The second round repeats the replies with the dialog closed, when there is no page to take
    // them.
    for (bool isOpen : {true, false}) {
        if (!isOpen) shown->close();
        for (const Reply& reply : {replies::soulOpened(5, 0), replies::soulLevel(5, 0, 2),
                                   replies::soulDevoured(5, {{8401, 100}}), replies::soulSkill(5, 0)}) {
            receive(reply);
            // The request names fighter 5 from the reply, although the dialog shows 12.
            EXPECT_EQ(sent(), "142:000500 ");
        }
        // Replies about somebody else must leave the window for choosing souls open.
        EXPECT_EQ(bool(find("选择需要吞噬的元神")), isOpen);
    }
}

TEST_F(fighter_dialog, ADismissalLeadsBackToTheFirstFighterWhoeverIsShown) {
    // The order matters: 19 is opened in both rounds and therefore must be the last to go.
    for (int gone : {12, 19}) {
        open(FighterDlg::Attributes, 19);
        receive(replies::dismissed(0, gone));
        EXPECT_FALSE(model().findFighter(gone));
        // Only the player's own character offers renaming and cannot be dismissed, so the two
        // buttons tell whose page is shown.
        EXPECT_TRUE(find("改名") && !find("解雇")) << gone;
    }
}

TEST_F(fighter_dialog, NoMoreIsDevouredThanAFrameCanName) {
    model().getSoulInforMap()[5] = {.fighterId = 5, ._class = 1};
    stock(8401, 30000);
    open(FighterDlg::Soul, 5);
    press("元神吞噬");
    press("点击选择吞噬");
    ASSERT_TRUE(hand::tap("common/max.png"));
    press("确定吞噬");
    // 5355 is 0x5553, so 21843 of the 30000 souls are named. At three bytes each, plus five in
    // front, that makes 65534 bytes; one more soul would pass 65535.
    EXPECT_EQ(sent().substr(0, 20), "142:0305005355d12000");
}

TEST_F(fighter_dialog, TooLargeANumberOfSoulsIsRefusedAgainAndAgain) {
    model().getSoulInforMap()[5] = {.fighterId = 5, ._class = 1};
    stock(8401, 30);
    open(FighterDlg::Soul, 5);
    press("元神吞噬");
    press("点击选择吞噬");
    // Ten times the stock, typed in directly instead of chosen with the buttons.
    all<EditBox2>().at(0)->setText("300");
    // The second press shows that the refusal leaves the window working and still refusing.
    for (int presses = 0; presses < 2; ++presses) {
        press("确定吞噬");
        EXPECT_EQ(sent(), "");
    }
}

TEST_F(fighter_dialog, OnlyTheLastOpenOneOfThreeTalentsLosesItsLock) {
    const auto locksShown = [] {
        return std::ranges::count_if(all<Sprite>(), [](Sprite* picture) {
            // Counts only pictures in sight, since the page may hold hidden locks as well.
            return picture->isShown() && picture->getShownText() == "fighter/p3_lock.png";
        });
    };
    // Two of the three talents are open; the third follows below, and the page is opened again to
    // take it in.
    member(12).type1 = 2;
    member(12).type2 = 3;
    open(FighterDlg::Talents, 12);
    pressTalent("耐 力");
    EXPECT_EQ(locksShown(), 2);
    member(12).type3 = 4;
    open(FighterDlg::Talents, 12);
    pressTalent("耐 力");
    EXPECT_EQ(locksShown(), 3);
    pressTalent("敏 捷");
    EXPECT_EQ(locksShown(), 2);
}

TEST_F(fighter_dialog, LocksSurviveAWashButNotTheDialog) {
    // Both fighters get the same two talents, so the requests at the end differ by the locks
    // alone.
    for (int id : {5, 12}) member(id).type1 = 2, member(id).type2 = 3;
    stock(516, 5);
    stock(547, 5);
    open(FighterDlg::Talents, 12);
    pressTalent("耐 力");
    pressTalent("敏 捷");
    rebuild();
    press("洗  炼");
    // Pressed while the wash is unanswered, so it must not undo the lock; the next request carries
    // the same last byte as before.
    pressTalent("耐 力");
    EXPECT_EQ(sent(), "223:0c00000015 ");
    const auto answer = [] {
        EventManager::sharedEventManager()->fire(EventType_Potencial);
        pass(0.5f);
    };
    answer();
    press("洗  炼");
    EXPECT_EQ(sent(), "223:0c00000015 ") << "what was pressed behind the sign counts for nothing";
    answer();
    open(FighterDlg::Talents, 5);
    press("洗  炼");
    press("洗  炼");
    // The last byte is 05 where it was 15 with locks: a new dialog starts without them. Two
    // presses give one request, as the first is still unanswered.
    EXPECT_EQ(sent(), "223:0500000005 ");
}

TEST_F(fighter_dialog, NothingIsAskedForThatCannotBeDone) {
    member(12).potential_2 = 10;
    member(12).pills[13] = 10;
    stock(506, 1);
    stock(9074, 1);
    stock(9021, 0, 1);
    open(FighterDlg::Washing, 12);
    press("洗  炼");
    open(FighterDlg::Attributes, 12);
    press("丹 药");
    press(9074);
    // This pill is not in the bag, while the one before is; the two presses have to be refused for
    // different reasons.
    press(9017);
    EXPECT_EQ(sent(), "");
    press(9021);
    // 3d23 is the pill 9021 and 0c the fighter 12, so the one pill that can be taken does go out.
    EXPECT_EQ(sent(), "195:3d2300000001000c00000000 ") << "with the binding of the item's row";

    // The soul already stands at 70, the same as the fighter's own level.
    model().getSoulInforMap()[12] = {.fighterId = 12, ._class = 1, .practice_level = 70};
    open(FighterDlg::Soul, 12);
    press("升 级");
    // Takes away what the breakthrough and the later washing would use up.
    model().getItems().clear();
    open(FighterDlg::HunHai, 12);
    press("魂海突破");
    EXPECT_EQ(sent(), "");
    // No shop sells the pill.
    open(FighterDlg::Washing, 19);
    press("洗  炼");
    EXPECT_FALSE(find("购 买"));
}

TEST_F(fighter_dialog, ExperienceBelowTheLevelIsAnEmptyBar) {
    open(FighterDlg::Attributes, 12);
    // His experience is 0 although he is at level 70; a plain subtraction of what the level needs
    // would go below zero.
    EXPECT_TRUE(find("0/52005125"));
    // The largest value there is must stop at a full bar.
    member(12).exp = ~0ull;
    rebuild();
    EXPECT_TRUE(find("52005125/52005125"));
}

TEST_F(fighter_dialog, OddNumbersOfTheServerGiveAPageOrNone) {
    // This reference is good only until the fighters are cleared further down.
    Fighter& odd = member(12);
    odd.hunHaiLevel = 200;
    odd.type1 = 99;
    odd.level = 255;
    odd.potential_1 = NAN;
    // Items, slots, levels and souls get values outside the known tables, so every page has to
    // check before it looks something up.
    dress(12, WornSlot::Weapon, 29999);
    dress(12, WornSlot::TransformTrump, 29998);
    dress(12, WornSlot::Head, 0);
    dress(12, 20, 1529);
    own(29999);
    model().getSoulInforMap()[12] = {12, 200, 200, 200, INT_MIN, {{200, 200}}};
    model().getSoulInforMap()[12].skillDataList.resize(9, {1, 1});
    auto openAll = [this](int fighterId) {
        // Relies on the tabs being numbered without gaps, with Inherit as the last.
        for (int tab = 0; tab <= FighterDlg::Inherit; ++tab) open(tab, fighterId);
    };
    openAll(12);
    open(FighterDlg::Equipment, 12);
    press(int(odd.equipments[WornSlot::Weapon].itemId));
    open(FighterDlg::Soul, 12);
    press("元神吞噬");
    open(FighterDlg::HunHai, 12);
    EXPECT_FALSE(find("魂海突破"));

    open(FighterDlg::Attributes, 77);
    EXPECT_FALSE(find("丹 药"));
    // Asking for an unknown fighter must not create him, as the index operator of a map would.
    EXPECT_EQ(model().getFighters().size(), 3u);
    model().getFighters().clear();
    openAll(0);
    EXPECT_TRUE(model().getFighters().empty());
    EXPECT_EQ(sent(), "");
}

TEST_F(fighter_dialog, TutorialGoesOnOnlyWhereItsNextControlWillBe) {
    NewbieLogic& guide = *NewbieLogic::sharedNewbieLogic();
    auto touch = [&](int step) {
        // Plays one step of the tutorial and tells whether the dialog reported it as done. The
        // guide is shared by the whole program, so the pointer goes back to 0 afterwards, once the
        // report has been read.
        guide.setPointerID(step);
        guide.startReport();
        Pair id;
        id.set("id", step);
        EventManager::sharedEventManager()->fire(EventType_NewbieTouch, id);
        const bool reported = guide.HasReport();
        guide.setPointerID(0);
        return reported;
    };
    open(FighterDlg::Equipment, 5);
    EXPECT_FALSE(touch(3108)) << "nothing to wear";
    own(2200);
    EXPECT_TRUE(touch(3110));
    EXPECT_TRUE(touch(3109));
    // Searches instead of comparing, because other messages may be sent along; 13 is fighter 19
    // and 1979 the item 31001.
    EXPECT_NE(sent().find("208:130000002119790000 "), std::string::npos);
    EXPECT_FALSE(touch(3411)) << "no fourth fighter";
    EXPECT_TRUE(touch(504));
    // The dialog may be destroyed by now or merely off the stage; both count as closed.
    EXPECT_FALSE(shown && shown->isOnStage());
}

TEST_F(fighter_dialog, WhoIsDressedNextNeedNotWaitForTheOneBefore) {
    own(2200);
    for (int fighterId : {5, 12, 19}) {
        open(FighterDlg::Equipment, fighterId);
        // The second press is held back for the same fighter, but the next one has his own turn.
        // Without an answer the single weapon stays in the bag, so all three requests name it.
        for (int i = 0; i < 2; ++i) press("一键装备");
    }
    EXPECT_EQ(sent(), "208:050000002119790000 208:0c0000002119790000 208:130000002119790000 ");
}

TEST_F(fighter_dialog, BehindGearThatIsUnderWayTheBagAndTrumpsCanStillBePressed) {
    dress(12, WornSlot::Weapon, 2200);
    for (int helmet = 0; helmet < 2; ++helmet) own(2201);
    open(FighterDlg::Equipment, 12);
    press("一键装备");
    // Of the two equal helmets the first, 31001, is taken.
    EXPECT_EQ(sent(), "208:0c0000002219790000 ");
    press(int(member(12).equipments.at(WornSlot::Weapon).itemId));
    press("一键装备");
    // Worn gear does not react while the request is under way, so no window with this button has
    // opened.
    EXPECT_FALSE(find("卸载"));
    press(31002);
    press("装备");
    // The second helmet, 31002, is the only thing sent since, so the repeated press on the button
    // for everything sent nothing.
    EXPECT_EQ(sent(), "208:0c000000221a790000 ");

    model().getEquipments().clear();
    // Numbering goes on although the bag was emptied, so this is 31003, or 1b79 in the bytes.
    own(1701);
    open(FighterDlg::Equipment, 12);
    for (int i = 0; i < 2; ++i) press("一键装备");
    // The implement is not held back like the helmet: both presses are sent.
    EXPECT_EQ(sent(), "208:0c000000811b790000 208:0c000000811b790000 ");
}

TEST_F(fighter_dialog, HiredNamesTurnTraditionalButNotThePlayersOwn) {
    // Needs a name to last until the end of the test; an unnamed object would be gone after this
    // line.
    const Traditional language;
    ::model().getUser().name = "云中客";
    ::model().getFighters()[20] = {.id = 20, .level = 70};
    for (int tab : {FighterDlg::Attributes, FighterDlg::Talents}) {
        open(tab, 20);
        EXPECT_TRUE(find("牧雲真人")) << tab;
        open(tab, 5);
        // The player's name contains a character with a traditional form, so a conversion by
        // mistake would be found here.
        EXPECT_FALSE(find("雲中客")) << tab;
    }
}
