/*
 * These tests work the upgrade dialog as a player does and check the requests, notices and texts
 * that follow. A test lays pieces and materials into the model, calls open() with a tab and
 * perhaps a piece, and then taps by text or by tag, where a piece's tag is its item id. The
 * server's answers are fired as events, or once fed in as a whole packet. Tutorial steps come as
 * events too, and the guide is asked where it points.
 */
#include <cstring>

#include "UI/upgrade/UpgradeDlg.h"
#include "UI/upgrade/UpgradeEnhance.h"
#include "UI/upgrade/UpgradeJewlUnembedDlg.h"
#include "devserver/replies/Upgrade.h"
#include "input/TextField.h"
#include "logic/records/Shop.h"
#include "logic/rules/EmbedRules.h"
#include "logic/rules/UpgradeRules.h"
#include "tests/pack/PackTest.h"

using Tab = UpgradeRules::Tab;

namespace {

struct upgrade_screens : PackTest {
    upgrade_screens() {
        // This setting belongs to the class and outlives a test, so each one starts with it on.
        UpgradeEnhance::highlightOne = true;
        model.getUser().capacity = 100;
    }
    void open(int tab, int itemId = 0) {
        // The pointer is weak, so a dialog that has already closed itself counts as none.
        if (dialog) dialog->close();
        dialog = UpgradeDlg::createWithItemId(current(), tab, itemId);
        pass(0.5f);
    }
    void wear(int slot, const Equipment& piece) { model.getFighters()[1].equipments[slot] = piece; }
    static void answerWash() {
        fire(EventType_Eq_Purify, {{"result", 0}});
        pass(0.5f);
    }
    void step(int id) {
        fire(EventType_NewbieTouch, {{"id", id}});
        pass(0.1f);
    }

    WeakPtr<UpgradeDlg> dialog;
};

}  // namespace

TEST_F(upgrade_screens, AutoEnhanceIsSentForItsPieceFromUnderARebuiltPage) {
    wear(2, {.eqId = 2600, .itemId = 41101, .enhanceLevel = 3});
    stock(503, 20);
    open(Tab::Enhance);
    // The first text ticks the material, the second opens the dialog for automatic enhancing. The
    // purchase event then rebuilds the page underneath, and the request must still go to the same
    // piece.
    taps({"太乙精金", "自动强化"});
    fire(EventType_StoreBuy);

    // Both fields count, not only the last one typed in.
    auto* level = dynamic_cast<TextField*>(find("5"));
    auto* count = dynamic_cast<TextField*>(find("1"));
    ASSERT_TRUE(level && count);
    // Each row breaks one limit: level 11 is over 10, 21 is more than the 20 stones in stock, and
    // an empty level is below the least of 5.
    for (auto [typedLevel, typedCount, refusal] : {std::tuple{"11", "20", "等级最大数不得超过10"},
                                                   {"9", "21", "使用次数最大数不得超过20"},
                                                   {"", "20", "自动强化目标等级至少为5！"}}) {
        level->setString(typedLevel);
        count->setString(typedCount);
        // The spaces count. The button with two belongs to the dialog, the one with a single space
        // closes the refusal.
        taps({"确  定"});
        EXPECT_TRUE(find(refusal)) << refusal;
        taps({"确 定"});
    }
    // The letter and the four digits must both be refused whole. Had any of 1234 been kept, the
    // level would not be 9 in the request, which ends in 1400 for the count 20 and 09 for the
    // level.
    for (const char* key : {"x", "1234", "9"}) level->insertText(key, int(std::strlen(key)));
    taps({"确  定"});
    EXPECT_EQ(sent(), "176:01008da0000001140009 ");
}

TEST_F(upgrade_screens, ASeriesOfPressesGoesOnAsFastAsItsAnswersCome) {
    own({.eqId = 2600, .itemId = 41101});
    stock(502, 20);
    open(Tab::Enhance, 41101);
    // A failed result leaves the piece as it was, so the same button can be pressed again and
    // again.
    const Reply failed = replies::enhanced(1, {.number = 41101}, 0, 0);
    const auto answer = [&](int) {
        MsgCenter::sharedMsgCenter()->processPacketData(failed.id, failed.body.data(), int(failed.body.size()));
    };
    // Fifteen quick taps with an answer to each request make eight requests, all of type 176.
    EXPECT_EQ(tapFast(middleOf(find("强 化")), 15, answer), std::vector<int>(8, 176));
}

TEST_F(upgrade_screens, ForgeQuestionsOutliveTheirPage) {
    wear(10, {.eqId = 1529, .itemId = 41101});
    wear(11, {.eqId = 1503, .itemId = 41102});
    open(Tab::Forge, 41101);
    taps({"炼 化"});
    EXPECT_TRUE(notices("炼化材料不足"));

    for (int item : {514, 515, 517, 129}) stock(item, 3);
    // The page is opened again so that it counts the new stock.
    open(Tab::Forge, 41101);
    taps({"炼 化"});
    // This answer comes while the question is still open. The first confirmation therefore sends
    // nothing, and only the second belongs to the question.
    fire(EventType_Eq_Upgrade, {{"result", 1}});
    taps({"确 定"});
    EXPECT_EQ(sent(), "");
    taps({"确 定"});
    // The piece in slot 10 is forged with the longer request, the one in slot 11 further down with
    // the short one and without a question.
    EXPECT_EQ(sent(), "41:01008da000000a000000 ");
    tapTag(41102);
    taps({"炼 化"});
    EXPECT_EQ(sent(), "41:01008ea000000b ");
}

TEST_F(upgrade_screens, MissingMaterialIsOfferedOnlyWhenItIsSold) {
    own({.eqId = 2600, .itemId = 41101});
    open(Tab::Enhance);
    taps({"强 化"});
    EXPECT_TRUE(notices("太乙真金不足，商城暂无出售"));
    EXPECT_FALSE(find("购 买"));

    // Once shop 2 sells item 502, the same press offers to buy it. 502 is f601 in the request,
    // followed by an amount of 1.
    model.getShopDataNormal()[2] = {{502, 10}};
    taps({"强 化"});
    fire(EventType_StoreBuy, {{"result", 2}, {"type", 2}});
    tap(middleOf(Target{.text = "购 买", .number = 2}.find()));
    EXPECT_EQ(sent(), "221:02f6010100 ");
    EXPECT_TRUE(notices("您的背包空间不足"));
}

TEST_F(upgrade_screens, LocksStayWithTheirPieceAndLeaveOneAttributeFree) {
    own({.eqId = 2600, .itemId = 41101, .exProps = {{1, 100}, {5, 123}}});
    own({.eqId = 2301, .itemId = 41102});
    for (int charm : {500, 501, 549}) stock(charm, 5);
    open(Tab::Purify, 41101);
    // The first tap locks the second attribute. The next would lock the last free one and must do
    // nothing, so the request ends in 02.
    taps({"+12.3", "+100.0"});
    fire(EventType_Eq_Purify, {{"result", 2}});
    EXPECT_FALSE(notices("该装备无法洗炼!"));
    taps({"洗 炼"});
    answerWash();
    // Many presses may send one unseal request only. The answer arrives in between, and the lock
    // must survive it, as the next wash shows.
    pressTooOften(find("需要解封石解封"), [] { fire(EventType_Eq_Activate, {{"result", 1}}); });
    EXPECT_EQ(sent(), "180:00008da0000002 187:00008da00000 ");
    pass(0.5f);
    taps({"洗 炼"});
    EXPECT_EQ(sent(), "180:00008da0000002 ");
    answerWash();
    tapTag(41102);
    taps({"洗 炼"});
    // The other piece has locks of its own, and here there are none.
    EXPECT_EQ(sent(), "180:00008ea0000000 ");
}

TEST_F(upgrade_screens, GemTickIsGoneWhenTheNewTargetWouldLoseGems) {
    model.getUser().vipLevel = 4;
    own({.eqId = 2600, .itemId = 41101, .enhanceLevel = 3, .jewelIds = {5001}});
    own({.eqId = 2301, .itemId = 41102});
    own({.eqId = 2301, .itemId = 41103, .jewelIds = {5002}});
    open(Tab::Inherit);
    for (int tag : {41101, 41102}) tapTag(tag);
    // The ticks are set while the target is 41102, which has no gems. The target 41103 chosen
    // later holds 5002, so the gem tick may not be carried over to it.
    for (int row : {1, 3}) tap(middleOf(Target{.text = "common/gou.png", .number = row}.find()));
    tapTag(41102);
    taps({"拆下"});
    tapTag(41103);
    taps({"开始传承"});
    EXPECT_EQ(sent(), "188:000000008da000008fa000000101 ");
    fire(EventType_PendingClose);

    tapTag(41103);
    taps({"展示"});
    EXPECT_TRUE(sent().starts_with("32:"));

    // The light that is on its way ends with its page.
    fire(EventType_UpgradeInheritSuccess);
    taps({"转移"});
    pass(3);
    fire(EventType_UpgradeInheritSuccess);
}

TEST_F(upgrade_screens, LastStoneTakesAGemOut) {
    for (auto [gem, stone, text] : {std::tuple(5001, EmbedRules::coarseStone, "拆卸需要粗制拆卸石"),
                                    {5004, EmbedRules::fineStone, "拆卸需要使用精致拆卸石"}}) {
        // The bag is emptied so that the second gem cannot be taken out with the stone of the
        // first. Gem 5004 needs the fine stone, 5001 the coarse one.
        model.getItems().clear();
        stock(stone, 1);
        Pair choice;
        choice.set("jewlId", gem);
        Dialog* question = UpgradeJewlUnembedDlg::create(current(), {}, choice);
        pass(0.1f);
        EXPECT_TRUE(find(text)) << text;
        question->close();
    }
}

TEST_F(upgrade_screens, SoulMaterialsOfOneItemShareTheSupply) {
    own({.eqId = 2600, .itemId = 41101, .soul = {.formula1 = 3, .formula2 = 3}});
    stock(7201, 5);
    open(Tab::Soul);
    // Both formulas use item 7201 and need three each. The first takes 3 of 5, which leaves 2 for
    // the second; the third slot has no formula. Each alone may look payable, but six are needed,
    // so nothing is sent.
    for (const char* amount : {"5/3", "2/3", "0/0"}) EXPECT_TRUE(find(amount)) << amount;
    press("注灵");
    EXPECT_TRUE(notices("注灵材料不足"));
    EXPECT_EQ(sent(), "");
}

TEST_F(upgrade_screens, PickerKeepsItsPlaceAndItsListKeepsTapsFromTheGrid) {
    // Only the last of the forty is a different sword, so its name on the page shows that it was
    // chosen.
    for (unsigned i = 0; i < 40; ++i) own({.eqId = std::uint16_t(i < 39 ? 2221 : 2600), .itemId = 31000 + i});
    open(Tab::Enhance);
    const Point first = middleOf(tagged(31001));
    // The drag goes far enough to bring the last piece into view, and the wait lets the list come
    // to rest before its place is measured.
    hand::drag(first - Point(0, 300), first + Point(0, 800));
    pass(2);
    const Point last = middleOf(tagged(31039));
    taps({"全  部"});
    // The open list swallows the first tap on the piece. The same tap again chooses it, and the
    // grid must not have moved.
    tapTag(31039);
    EXPECT_FALSE(find("紫电剑"));
    tapTag(31039);
    EXPECT_TRUE(find("紫电剑"));
    EXPECT_NEAR(middleOf(tagged(31039)).y, last.y, 1);

    // Picking an entry of the list brings the grid back to its start but keeps the chosen piece.
    taps({"全  部", "全 部"});
    EXPECT_TRUE(find("紫电剑"));
    EXPECT_NEAR(middleOf(tagged(31001)).y, first.y, 1);
}

TEST_F(upgrade_screens, TutorialLeadsThroughEnhancingAndSettingAGem) {
    wear(2, {.eqId = 2200, .itemId = 41101, .jewelIds = {0}});
    own({.eqId = 1503, .itemId = 41102});
    stock(502, 1);
    stock(5033, 1);
    open(Tab::Enhance);
    for (int id : {3202, 3203, 3204}) step(id);
    // The guide must point at the button itself, as its area has to contain the button's middle.
    EXPECT_TRUE(guide.getNewbiePointerRect(3205).contains(middleOf(find("强 化"))));
    step(3205);
    EXPECT_EQ(sent(), "176:01008da0000000000000 ");
    fire(EventType_Eq_Enhance);
    pass(0.1f);

    // The second lesson starts in the dialog the first one left. Setting the gem closes the
    // picker, and the last step closes the whole dialog.
    taps({"宝石"});
    for (int id : {1805, 1806}) step(id);
    EXPECT_EQ(sent(), "178:01008da00000a91300 ");
    EXPECT_FALSE(find("选择宝石"));
    step(1807);
    EXPECT_FALSE(find("宝石"));
}

TEST_F(upgrade_screens, LaterLessonsPointAtWhatTheyPress) {
    wear(2, {.eqId = 2600, .itemId = 41101, .enhanceLevel = 3, .jewelIds = {5033, 0}, .exProps = {{1, 100}}});
    for (int item : {500, 502, 503, 5065}) stock(item, 2);
    // The pointed area is checked before the step is carried out, because the step may change or
    // close the control.
    const auto follow = [this](int id, const Target& control) {
        ASSERT_TRUE(control.find()) << id;
        EXPECT_TRUE(guide.getNewbiePointerRect(id).contains(middleOf(control.find()))) << id;
        step(id);
    };
    open(Tab::Purify, 41101);
    follow(2902, {"洗 炼"});
    EXPECT_EQ(sent(), "180:01008da0000000 ");
    answerWash();

    // The cheap material is spent only below the level at which it may cost one.
    open(Tab::Enhance, 41101);
    follow(3502, {"强 化"});
    model.getFighters()[1].equipments[2].enhanceLevel = 4;
    fire(EventType_Eq_Enhance);
    follow(3503, {"强 化"});
    // Two steps pointed at the button, but there is one request: at level 4 the second one sent
    // nothing.
    EXPECT_EQ(sent(), "176:01008da0000000000000 ");

    follow(3601, {"太乙精金"});
    follow(3602, {"自动强化"});
    follow(3603, {.text = "common/add.png", .number = 1});
    follow(3604, {.text = "common/max.png", .number = 2});
    follow(3605, {"确  定"});
    EXPECT_EQ(sent(), "");
    taps({"确  定"});
    // The count is 2, all the stones of this kind in the bag, and the target level is 6. The step
    // alone had sent nothing; the player confirms himself.
    EXPECT_EQ(sent(), "176:01008da0000001020006 ");
    fire(EventType_Eq_Enhance);

    open(Tab::Gems, 41101);
    follow(3704, {"upgrade/jewl_embed_hole.png"});
    follow(3705, {.tag = 5065});
    taps({"确 定"});
    // Gem 5065 goes out as c913 and lands beside the 5033 already set.
    EXPECT_EQ(sent(), "178:01008da00000c91300 ");
}

TEST_F(upgrade_screens, OddPiecesAndTabsAreDrawn) {
    // Numbers at the ends of their ranges: seven gems for six holes, attributes that are unknown
    // or zero, and soul levels far above the last.
    own({.eqId = 2600,
         .itemId = 41101,
         .enhanceLevel = 255,
         .jewelIds = {5001, 0, 9, 0, 0, 0, 5002},
         .exProps = {{200, 65535}, {0, 1}, {1, 1}, {2, 2}},
         .trump = {255, 0xFFFFFFFF},
         .soul = {65535, 0, 0, 0, 255, 0, 1}});
    own({.eqId = 9, .itemId = 41102, .jewelIds = {0}});
    wear(2, {.eqId = 2600});  // without a running number
    // Five ids and ten tabs make fifty dialogs. The last three ids belong to no piece, and the tab
    // numbers go past those in use. Each dialog also gets answers it did not ask for and must
    // still show its tabs.
    for (int itemId : {41101, 41102, 77777, 0, -1})
        for (int tab = 0; tab <= 9; ++tab) {
            open(tab, itemId);
            for (EventType result : {EventType_Eq_Enhance, EventType_Eq_Punch, EventType_Eq_Trump_Upgrade})
                fire(result, {{"result", itemId == 41101 ? 0 : 200}});
            EXPECT_TRUE(find("转移"));
        }
    open(Tab::Gems, 41102);
    taps({"upgrade/jewl_embed_hole.png"});
    // A gem can still be looked for when the piece has no data, so the picker opens with its
    // filter.
    EXPECT_TRUE(find("全部"));
}
