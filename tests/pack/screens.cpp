/*
 * Plays the bag and the composing window by taps on what they show and compares the requests that
 * go out. The tests stock the model first, open a window through the fixture, which also lets half
 * a second pass, and then tap, fire events or receive replies. Requests are compared as text: the
 * message number in decimal, then the body in hex with the low byte of each number first. Asking
 * for them also takes them away, so a later check sees only what went out since.
 */
#include "UI/pack/ComposeDlg.h"
#include "UI/pack/DanDingMainDlg.h"
#include "UI/pack/PackDlg.h"
#include "app/Hand.h"
#include "devserver/replies/Bag.h"
#include "logic/records/Item.h"
#include "logic/records/Pack.h"
#include "logic/records/Player.h"
#include "tests/pack/PackTest.h"

namespace {

struct pack_screens : PackTest {
    void openBag() {
        PackDlg::create(current());
        pass(0.5f);
    }
    void openCompose(eComposeType tab) {
        ComposeDlg::create(current(), tab);
        pass(0.5f);
    }
    // Another stack comes before all others, and the grid is built anew.
    void changeBag() {
        // The 99 are added to what is already there, and the itemId follows the number of gear
        // records, 31001 with one and 31002 with two, so that repeated calls keep changing the
        // bag.
        stock(14, model.getItems()[14].unbindingNum + 99);
        own({.eqId = 2301, .itemId = std::uint32_t(31000 + model.getEquipments().size())});
        fire(EventType_PackInfoChange);
        pass(0.6f);
    }
};

}  // namespace

TEST_F(pack_screens, TappedItemIsSentWhateverHappensToTheGrid) {
    stock(502, 0, 3);
    own({.eqId = 2233, .itemId = 30014, .binding = 1, .enhanceLevel = 3});
    openBag();
    taps({"太乙真金"});
    // The grid is rebuilt between the steps, so the sale has to hold on to the item itself. A
    // remembered cell would by now show another stack.
    changeBag();
    taps({"卖出"});
    changeBag();
    taps({"common/max.png", "确 定"});
    // One entry: f6010000 is 502, 01 marks the bound half, and 0300 is the whole stack of three.
    EXPECT_EQ(sent(), "194:0100f6010000010300 ");

    taps({"装备", "赤霄剑", "入鼎", "确 定"});
    EXPECT_TRUE(find(" 所选装备经过了强化，是否确认入鼎（卖出）?"));
    EXPECT_EQ(sent(), "");
    changeBag();
    taps({"确 定"});
    // 3e750000 is 30014, the itemId of this very piece and not its eqId 2233.
    EXPECT_EQ(sent(), "193:01003e750000010100 ");

    EXPECT_EQ(model.getReadyToInBoxList(), std::list{30014u});
    DanDingMainDlg::create(current());
    // The piece sent off waits in the list until an event of type 2 reaches the window, which
    // therefore has to stand before the event is fired.
    fire(EventType_DanDingOP, {{"type", 2}});
    EXPECT_TRUE(model.getReadyToInBoxList().empty());
}

TEST_F(pack_screens, MorePlacesAreAskedForWhateverCameSince) {
    User& user = model.getUser();
    user.capacity = 100;
    user.gold = 49;
    openBag();
    taps({"common/add.png"});
    EXPECT_TRUE(notices("仙石不足"));
    user.gold = 1000;
    taps({"common/add.png"});
    EXPECT_TRUE(find("增加背包上限50格,花费50仙石,是否继续?"));
    // The capacity grows from 100 to 150 while the question is still open. The answer must go out
    // all the same, and only the next question names the higher price, 100 instead of 50.
    receive(replies::packExtended(150));
    taps({"确 定"});
    EXPECT_EQ(sent(), "196: ");
    taps({"common/add.png"});
    EXPECT_TRUE(find("增加背包上限50格,花费100仙石,是否继续?"));
}

TEST_F(pack_screens, AChangeOfTheBagTakesNoPressAway) {
    stock(502, 0, 3);
    openBag();
    const Point place = find("太乙真金")->getWorldBox().centre();
    // The finger stays down during the change. The press must still end on the item where it
    // began, though the bag holds a new first stack by then.
    touches::began(1, place);
    changeBag();
    touches::ended(1, place);
    pass(0.1f);
    EXPECT_TRUE(find("卖出"));
    pass(0.6f);
    // The item has moved by now, which proves that the change did reach the grid and was not
    // simply dropped.
    EXPECT_NE(find("太乙真金")->getWorldBox().centre(), place);
}

TEST_F(pack_screens, BatchGoesInTheOrderOfChoosing) {
    own({.eqId = 2230, .itemId = 30011});
    own({.eqId = 2231, .itemId = 30012});
    own({.eqId = 2232, .itemId = 30013});
    stock(2601, 1);
    openBag();
    taps({"装备", "装备分解", "桃木剑", "全选蓝绿装备", "确 定"});
    // 0200 counts two pieces, followed by 30011 and 30012. The third piece, 30013, is not among
    // those that the button selects.
    EXPECT_EQ(sent(), "181:0002003b7500003c750000 ");
    EXPECT_EQ(model.getReadyToInBoxList(), (std::list{30011u, 30012u}));
    taps({"确 定", "取 消", "批量卖出", "桃木剑"});
    // A single highlight shows that the choice made for the earlier batch has not come along into
    // this one.
    EXPECT_EQ(count("pack/item_highlight.png"), 1);
    // The second press takes the selection back, so that confirming has nothing to send.
    taps({"全选蓝绿白装备", "全选蓝绿白装备", "确 定"});
    EXPECT_EQ(sent(), "");
    taps({"神器", "轩辕剑碎片", "确 定"});
    EXPECT_EQ(sent(), "");
    EXPECT_TRUE(notices(" 神器无法进行批量操作"));
}

TEST_F(pack_screens, StackAmongTheGearGoesByItsItemId) {
    stock(9302, 2);
    stock(29999, 1234);
    openBag();
    taps({"装备", "剑穗", "卖出", "确 定"});
    // A stack is named by its item number, 56240000 for 9302, where gear is named by its itemId.
    // The single sale starts with one piece, while the batch below takes the whole stack of two.
    EXPECT_EQ(sent(), "194:010056240000000100 ");
    taps({"批量入鼎", "剑穗", "确 定"});
    EXPECT_EQ(sent(), "193:010056240000000200 ");
}

TEST_F(pack_screens, CharmsAreHeldToTheRoomOfTheirBuff) {
    stock(57, 3);
    // One charm adds an hour: 97 hours and 10 minutes become 98:10, but a second one would pass
    // the limit of 99 hours. Of the three asked for, only one may be sent.
    model.getUserBuffList() = {{4, 97 * 3600 + 600}, {22, 3600}, {23, 3600}};
    openBag();
    taps({"修炼加速符", "使用", "common/max.png", "确 定"});
    EXPECT_TRUE(find("您当前已使用超值修为加速,  继续使用将会覆盖效果,  确定使用吗?"));
    taps({"确 定"});
    EXPECT_EQ(sent(), "195:390000000001000000000000 ");
    EXPECT_TRUE(notices("使用数量超出叠加上限，仅能使用1个修为加速符"));

    model.getUserBuffList() = {{4, 200 * 3600}};
    taps({"修炼加速符", "使用", "确 定"});
    EXPECT_TRUE(find("当前修为加速符的使用数量，已经超出叠加上限，无法使用"));
    EXPECT_EQ(sent(), "");
}

TEST_F(pack_screens, GridKeepsItsPlaceOverAChangeButNotOverATab) {
    // So many pieces push the tea out of the first view, so that it can be seen only while the
    // grid stays scrolled.
    stock(31, 99 * 40);
    stock(9301, 1);
    openBag();
    ASSERT_TRUE(Target{"清心茶"}.scrollTo());
    stock(9302, 1);
    fire(EventType_PackInfoChange);
    pass(0.6f);
    EXPECT_TRUE(hand::find("清心茶"));
    taps({"宝石", "普通"});
    EXPECT_FALSE(hand::find("清心茶"));
}

TEST_F(pack_screens, WindowsLeadOnToTheScreenThatUsesTheItem) {
    constexpr int forLevel120 = 2301;
    own({.eqId = forLevel120, .itemId = 30011});
    for (int item : {5001, 1200, 21001, 8500}) stock(item, 1);
    for (auto [tab, item, button, screen] : {std::tuple{"装备", "太虚剑", "装备", "FighterDlg"},
                                             {"宝石", "一级力量宝石", "镶嵌", "UpgradeDlg"},
                                             {"心法", "《御剑诀》", "学习", "SkillDlg"},
                                             {"心法", "《龙象功》", "学习", "SkillDlg"},
                                             {"元神", "一级全之魂", "合成", "ComposeDlg"}}) {
        // Each case needs a new scene, as the window opened by the case before would otherwise
        // still be among the children.
        enterScene();
        openBag();
        taps({tab, item, button});
        std::string opened;
        // Dereferencing the child gives the name of its dynamic type. How that name is spelt
        // depends on the compiler, so only the class name within it is looked for.
        for (const auto& child : current()->getChildren()) opened += typeid(*child.get()).name();
        EXPECT_NE(opened.find(screen), std::string::npos) << item;
        EXPECT_EQ(opened.find("PackDlg"), std::string::npos) << item;
        EXPECT_FALSE(notices("装备需要等级120"));
    }
    EXPECT_TRUE(find("二级元神"));
}

TEST_F(pack_screens, GuideOpensItsBoxAndStopsWithoutOne) {
    stock(19, 0, 1);
    openBag();
    guide.setPointerID(702);
    fire(EventType_NewbieTouch, {{"id", 702}});
    EXPECT_EQ(guide.getPointerID(), 0);
    fire(EventType_NewbieTouch, {{"id", 3102}});
    pass(0.1f);
    taps({"使用", "确 定"});
    // Searched for within the text, because other requests may have gone out beside it.
    EXPECT_NE(sent().find("195:130000000101000000000000 "), std::string::npos);
}

TEST_F(pack_screens, CauldronFillsByItselfAndSurvivesOddAnswers) {
    DanDingMainDlg::create(current());
    pass(2);
    EXPECT_TRUE(find("1/100000"));
    model.getUser().vipLevel = 5;
    model.getDanDingInfo() = {200, 9, 1, 29999};
    // The count goes on without further answers, from 70 to 90 in one second. Two more seconds
    // would make 130, so it has to stop at the total of 100.
    fire(EventType_DanDingOP, {{"type", 0}, {"totalValue", 100}, {"currentValue", 70}});
    pass(1);
    EXPECT_TRUE(find("90/100"));
    pass(2);
    EXPECT_TRUE(find("100/100"));
    // A total of zero leaves no share to work out, and the window must still take the next tap.
    fire(EventType_DanDingOP, {{"type", 0}, {"totalValue", 0}, {"currentValue", 0}});
    taps({"领取奖励"});
    EXPECT_EQ(sent(), "206:00 206:02 ");

    stock(49, 1);
    taps({"祈 火", "DanDing/btn0.png", "DanDing/btn2.png", "DanDing/btn0.png", "祈 火"});
    EXPECT_TRUE(find("三昧真火(100%)"));
    EXPECT_TRUE(notices("所需材料不足"));
    // Each press sends, except the second of a double tap, also after another fire.
    stock(47, 0, 1);
    // The two ids are 47 and 49. With 49 alone the press above was refused.
    const std::string prayer = "206:01022f00000031000000 ";
    for (int type : {0, 1}) {
        model.getDanDingInfo().fire_type = type;
        fire(EventType_DanDingOP, {{"type", 1}});
        for (int i = 0; i < 2; ++i) quickTap(middleOf(find("祈 火")));
        EXPECT_EQ(sent(), prayer) << type;
        // Long enough that the first press of the next round does not count as part of this double
        // tap.
        pass(0.5f);
    }
}

TEST_F(pack_screens, GemsAreComposedFromBothHalves) {
    stock(5001, 4, 5);
    openCompose(eComposeType_BaoShi);
    taps({"合 成"});
    EXPECT_TRUE(notices("请选择需要合成的宝石"));
    taps({"二级力量宝石", "common/add.png", "system/close.png"});
    pressTooOften(find("合 成"), [] { fire(EventType_GemUpgrade); });
    // Two compositions take six gems: all 4 unbound ones and 2 of the 5 bound. However often the
    // button is pressed, one request goes out, and it names the material 5001, not the result.
    EXPECT_EQ(sent(), "182:89130400020001 ");

    pass(0.5f);
    taps({"二级坚韧宝石"});
    EXPECT_TRUE(hand::find("二级坚韧宝石"));
    EXPECT_EQ(count("common/item_bk5_gray.png"), 3);
    taps({"合 成"});
    EXPECT_EQ(sent(), "");
}

TEST_F(pack_screens, ResultStaysOnItsOwnTab) {
    stock(7301, 1, 15);
    openCompose(eComposeType_HunPo);
    taps({"二级破魂", "优先使用绑定材料", "仅使用绑定材料", "common/max.png", "合 成"});
    // Only bound pieces are allowed, and the 15 of them are enough for three results, hence 01 and
    // 0300.
    EXPECT_EQ(sent(), "195:851c00000103000000000001 ");

    // A spirit's recipe would take four of those souls.
    taps({"元神", "合 成"});
    EXPECT_EQ(sent(), "");
}

TEST_F(pack_screens, SharedRuleThatAPageLacksBecomesItsDefault) {
    stock(5001, 3);
    openCompose(eComposeType_BaoShi);
    taps({"二级力量宝石", "魂魄", "优先使用绑定材料", "仅使用非绑定材料", "宝石", "合 成"});
    // The rule chosen on the other page must not keep the gems from being composed: three unbound
    // ones and no bound one are sent.
    EXPECT_EQ(sent(), "182:89130300000000 ");
    pass(0.5f);
    taps({"优先使用非绑定材料", "仅使用绑定材料", "魂魄"});
    EXPECT_TRUE(find("优先使用绑定材料"));
}

TEST_F(pack_screens, AllOfTwelveMaterialsCount) {
    setRecipes(R"(<r start_id="3501" over_id="3512" result_id="3001" num="1,1,1,1,1,1,1,1,1,1,1,1"/>)");
    // Eleven of the twelve materials are there, so a check that leaves out the last one would send
    // a request too early.
    for (int material = 3501; material <= 3511; ++material) stock(material, 1);
    openCompose(eComposeType_ZhenFa);
    taps({"天罡阵旗", "合 成"});
    EXPECT_EQ(sent(), "");
    stock(3512, 1);
    taps({"天罡阵旗", "合 成"});
    EXPECT_EQ(sent(), "195:ad0d00000201000000000001 ");
}
