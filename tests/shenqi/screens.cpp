/*
 * Drives the artefact dialog by touches and by invented server answers, and checks which requests
 * leave it and which windows stay open. The fixture opens the dialog on a tab, taps nodes by text
 * or by tag and fires the event that a real answer would cause. Much of it concerns timing: a
 * second tap, an answer that comes late, or a selection that changes while a question is open must
 * not cost the player anything.
 */
#include "UI/shenqi/ShenQiInterData.h"
#include "UI/shenqi/ShenQiMainDlg.h"
#include "UI/shenqi/ShenQiRequests.h"
#include "tests/pack/PackTest.h"

using Tab = ShenQiMainDlg::Tab;

namespace {

// Level 99 is shown as 100, so all four slots are open and two of them are sealed.
const god_weapon_info twoSeals{.currentLevel = 99, .mosaicInfos = {{2702, {{18, 7}}}, {2701, {{1, 5}}}}};

struct shenqi_screens : PackTest {
    void open(int tab) {
        // The pointer is weak because tests also close the dialog by its button; it is then null
        // here and nothing is closed twice.
        if (dialog) dialog->close();
        dialog = ShenQiMainDlg::create(current(), tab);
        pass(0.5f);
    }
    // Picks one of several nodes with the same text, counted from 1. The assertion leaves only
    // this helper, so the test itself goes on after a missing node.
    void tapNumber(const char* text, int number) {
        Node* node = Target{.text = text, .number = number}.find();
        ASSERT_TRUE(node) << text;
        tap(middleOf(node));
        pass(0.1f);
    }
    // Only fires the event. reply() also lets time pass, which would disturb a test that keeps its
    // own clock, as the series of fast taps does.
    static void announce(const char* type, int result) {
        Pair payload;
        payload.set("type", type);
        payload.set("result", result);
        EventManager::sharedEventManager()->fire(EventType_ShenQiSelectChanged, payload);
    }
    static void reply(const char* type, int result = 0) {
        announce(type, result);
        pass(0.1f);
    }

    WeakPtr<ShenQiMainDlg> dialog;
};

}  // namespace

TEST_F(shenqi_screens, WithoutArtefactsThereAreHintsAndNothingIsSent) {
    // Materials are there, so the hints can only come from the missing artefacts.
    stock(2601, 3);
    stock(131, 1);
    for (int tab : {Tab::Smelt, Tab::Seal, Tab::Enhance}) {
        open(tab);
        EXPECT_TRUE(find("当前没有神器可供选择")) << tab;
    }
    EXPECT_TRUE(find("强化成功概率：--%"));
    taps({"强 化", "传承", "交  换"});
    EXPECT_TRUE(notices("需要VIP4以上才可以使用"));
    EXPECT_EQ(sent(), "");
    for (int tab : {0, 5}) {
        open(tab);
        EXPECT_TRUE(find("封灵"));
        EXPECT_FALSE(findsAny({"当前没有神器可供选择", "交  换"}));
    }
}

TEST_F(shenqi_screens, SmeltButtonsFollowTheSelectionAndTheChooserKeepsItsStack) {
    // The player needs a name of his own to be found in the chooser of fighters. He wears no
    // artefact, hence the empty page after he is picked.
    model.getUser().name = "无器";
    own({2501, 41251});
    stock(2601, 3, 5);
    open(Tab::Enhance);
    taps({"全  部", "无器", "熔炼"});
    EXPECT_TRUE(find("当前没有神器可供选择"));
    taps({"upgrade/select_title.png", "全 部"});

    tapNumber("熔炼", 3);
    // The pile disappears while the chooser for it is open, and another kind takes its place.
    // Maximum and plus must still stop at the three unbound pieces it was opened with, as the
    // bytes at the end show.
    stock(2601, 0);
    stock(2602, 0, 9);
    reply("upgrade_result");
    taps({"common/max.png", "common/add.png", "确定"});
    tapNumber("熔炼", 2);
    EXPECT_TRUE(find("选择数量")) << "before the answer, too";
    EXPECT_EQ(sent(), "254:b000000023a100000100290a0000000300 ");
}

TEST_F(shenqi_screens, WhoChoosesAFighterPicksNoArtefactBeneathTheList) {
    for (unsigned number = 41251; number < 41260; ++number) own({2501, number});
    open(Tab::Enhance);
    tapTag(41253);
    const unsigned picked = ShenQiInterData::get()->selected().itemId;
    taps({"upgrade/select_title.png"});
    // This point lies on the open list and also on an artefact beneath it. The first tap may only
    // serve the list; the second, at the same place, proves that an artefact is really there.
    const Point place = middleOf(find("全 部")) - Point(20, 0);
    tap(place);
    EXPECT_EQ(ShenQiInterData::get()->selected().itemId, picked);
    tap(place);
    EXPECT_NE(ShenQiInterData::get()->selected().itemId, picked) << "one lies there";
}

TEST_F(shenqi_screens, ReleaseQuestionEndsWithItsArtefactAndItsTab) {
    for (unsigned number : {41251, 41252}) own({.eqId = 2501, .itemId = number, .god_weapon = twoSeals});
    stock(788, 0, 1);
    open(Tab::Seal);
    const auto askToRelease = [this](int row) {
        tapNumber("拆卸封灵", row);
        EXPECT_TRUE(find("确 认"));
    };
    // The question belongs to one artefact on one tab. Choosing another artefact or another tab
    // must take it away unanswered, or the consent would fall on something else.
    askToRelease(1);
    tapTag(41252);
    EXPECT_FALSE(find("确 认"));
    askToRelease(1);
    taps({"强化"});
    EXPECT_FALSE(find("确 认"));
    EXPECT_EQ(sent(), "");

    taps({"封灵"});
    askToRelease(1);
    // The second question replaces the first. Slots count from 0 in the message, so the final 01
    // is the second row, and the question opened afterwards has sent nothing.
    askToRelease(2);
    taps({"确 认"});
    EXPECT_FALSE(find("确 认"));
    askToRelease(1);
    EXPECT_EQ(sent(), "254:b400000024a1000001 ");
    taps({"common/btn_close.png"});
    EXPECT_FALSE(find("确 认"));
}

TEST_F(shenqi_screens, ADoubleTapOnAFreeSlotUsesUpNoMaterial) {
    own({.eqId = 2501, .itemId = 41252});
    stock(2701, 0, 1);
    open(Tab::Seal);
    // The place is near the button's edge, where the start button of the window that opens will
    // lie too. The second half of a double tap would thus start the sealing.
    const Rect button = Target{.text = "封 灵", .number = 1}.find()->getWorldBox();
    const Point place(button.centre().x, button.y + button.height / 6);
    tap(place);
    pass(0.15f);
    EXPECT_TRUE(find("开始封灵"));
    // The window is already visible but does not take touches yet. After another 0.3 seconds the
    // same tap is accepted.
    quickTap(place);
    EXPECT_EQ(sent(), "");
    pass(0.3f);
    quickTap(place);
    EXPECT_TRUE(sent().starts_with("254:b2")) << "it lies there";
}

TEST_F(shenqi_screens, SealingKnowsItsSlotAndResettingSparesBoundCharms) {
    own({.eqId = 2501, .itemId = 41252, .god_weapon = twoSeals});
    stock(2701, 0, 1);
    open(Tab::Seal);
    // An answer to a sealing that was not asked for must not open the window.
    reply("em_result");
    EXPECT_FALSE(find("开始封灵"));

    tapNumber("封 灵", 2);
    pass(0.3f);
    taps({"开始封灵"});
    // Another answer arrives while the question is open. The slot must survive it: the second row
    // goes out as 01.
    reply("disassemble_result");
    taps({"确定"});
    EXPECT_EQ(sent(), "254:b200000024a10000018d0a000001 ");
    reply("em_result", 1);

    for (int free : {0, 1}) {
        stock(144, free, 1);
        taps({"重置属性"});
        tapNumber("重置属性", 2);
        // The last byte says whether a bound charm is used. It is 1 only when no unbound one is
        // left, so with one of each the unbound one goes.
        EXPECT_EQ(sent(), format("254:b300000024a10000018d0a0000900000000%d ", !free));
    }
}

TEST_F(shenqi_screens, ASeriesThatHasUsedUpTheStarIronBurnsNoArtefactForASecond) {
    for (unsigned id : {41251u, 41252u}) own({.eqId = 2501, .itemId = id});
    int iron = 3;
    stock(131, iron);
    open(Tab::Enhance);
    const Point place = middleOf(find("强 化"));
    // Every failed attempt costs one iron. After the third, the twin 41252 would be the next
    // material, and the taps still coming would burn it.
    const auto fail = [&](int) {
        stock(131, --iron);
        announce("skill_result", 1);
    };
    // The last answer comes after 1.05 seconds.
    EXPECT_EQ(tapFast(place, 10, fail), std::vector(3, 254));
    // A pause ends the protection, and a deliberate tap now uses the twin: 24a10000 is 41252.
    pass(0.1f);
    quickTap(place);
    EXPECT_EQ(sent(), "254:b100000023a1000024a1000000 ");
}

TEST_F(shenqi_screens, ExchangeSendsTheTickedRowsAndShowsOff) {
    model.getUser().vipLevel = 4;
    model.getFighters()[1].equipments[13] = {.eqId = 2501, .itemId = 41251, .god_weapon = twoSeals};
    own({3500, 41252});
    open(Tab::Exchange);
    for (int tag : {41251, 41251, 41252}) tapTag(tag);
    // This takes away the only tick, hence the notice. Ticking the second row alone then sends 04
    // as the choice.
    tapNumber("common/gou.png", 1);
    taps({"交  换"});
    EXPECT_TRUE(notices("至少必须选中一项"));
    tapNumber("common/gou.png", 2);
    taps({"交  换"});
    EXPECT_EQ(sent(), "71:0100000023a1000024a100004004 ");
    fire(EventType_PendingClose);

    tapNumber("item/bell5", 1);
    taps({"展示"});
    EXPECT_TRUE(sent().starts_with("32:"));
    tapNumber("item/bell5", 1);
    taps({"拆下"});
    EXPECT_FALSE(find("common/gou1.png"));
}

TEST_F(shenqi_screens, OddSealsAndAnArtefactThatIsGoneAreDrawn) {
    // Unknown kinds, extreme values and more attributes than a row shows. The third is drawn and
    // the fourth is not.
    const mosaic_info_type odd{0, {{99, 1}, {-1, -32768}, {3, 3}, {4, 4}, {5, 5}}};
    stock(2601, 1);
    stock(2701, 1);
    stock(131, 1);
    for (auto [tab, button] : {std::pair{Tab::Smelt, "熔炼"}, {Tab::Enhance, "强 化"}, {Tab::Seal, "封 灵"}}) {
        // Five seals meet four slots here, and the level is the highest that its byte can hold.
        own({.eqId = 2501, .itemId = 41251, .god_weapon = {255, 0xFFFFFFFF, 255, {odd, odd, odd, odd, odd}}});
        open(tab);
        EXPECT_EQ(bool(find("敏捷+3%")), tab == Tab::Seal);
        EXPECT_FALSE(find("智力+4%"));

        // The page still shows the artefact that the model has lost. Neither the button nor a late
        // answer may rely on it, and nothing may be sent for it.
        model.getEquipments().clear();
        taps({button});
        for (const char* type : {"upgrade_result", "em_result", "disassemble_result", "select_item", "skill_result"})
            reply(type);
        EXPECT_TRUE(find("当前没有神器可供选择"));
        EXPECT_EQ(sent(), "");
    }
}
