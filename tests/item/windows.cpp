/*
 * Opens the item windows in a real window of the system and checks the texts, places and sizes
 * that a player gets to see. Most texts are read by flattening the node tree; look() also saves a
 * picture on the way and closes the window. Other tests measure world boxes, the order in depth
 * and the answer to a tap. The last ones feed in ids and records that no table knows.
 */
#include <filesystem>

#include "UI/common/kit/OpenItemInfo.h"
#include "UI/item/ChangeModelView.h"
#include "UI/item/SpecialBuffFrame.h"
#include "app/Window.h"
#include "logic/records/Chat.h"
#include "logic/records/Fighter.h"
#include "logic/records/Item.h"
#include "tests/item/ItemTest.h"
#include "tools/Folders.h"

namespace {

struct item_windows : ItemTest {
    // Runs once for the whole suite. The width of 960 is also the right edge that the figure's
    // test expects.
    static void SetUpTestSuite() { Window::open({960, 640}); }

    // Leaves a picture for people to look at, closes the window and gives its texts.
    std::string look(Node* window, const std::string& name) {
        const std::string folder = sourceFolder() + "/build/pictures/item-windows/";
        std::filesystem::create_directories(folder);
        pass(0.1f);
        EXPECT_TRUE(Window::get()->savePicture(folder + name + ".png"));
        // Read before the removal, after which the node may no longer exist.
        const std::string texts = textsOf(window);
        window->removeFromParent();
        return texts;
    }
};

// Carries all the texts along, so that a failed check prints what the window really said.
testing::AssertionResult has(const std::string& texts, const std::string& part) {
    return testing::AssertionResult(texts.find(part) != std::string::npos) << texts;
}

}  // namespace

// Both pieces stand in the same window: the worn one is bound and enhanced to 3, the one from the
// bag binds when put on and is enhanced to 10.
TEST_F(item_windows, AComparisonMarksTheWornPiece) {
    const std::string texts =
        look(ItemInforEquipmentView::create(current(), wornSword, 3, {.showsFlaunt = true}, fighter, sword, 1),
             "comparison");
    for (const char* part :
         {"武器(已绑定)", "[装备中]", "正在装备中", "强化等级：3", "武器(装备后绑定)", "强化等级：10"})
        EXPECT_TRUE(has(texts, part)) << part;
    // With 0 as the number to compare with, the mark of the worn piece must be missing.
    EXPECT_FALSE(has(textsOf(ItemInforEquipmentView::create(current(), sword, 2, {}, fighter, 0, 1)), "[装备中]"));
}

TEST_F(item_windows, BuffsStandByTypeLeftOfTheWholeRowOfButtons) {
    Node* window = ItemInforTrumpView::create(current(), drum, 5, {.showsFlaunt = true}, fighter);
    pass(0.1f);
    EXPECT_GT(find("麻痹")->getWorldBox().y, find("护体")->getWorldBox().y);
    // 入鼎 is the leftmost button, so a frame that ends before it clears the whole row.
    EXPECT_LT(find("麻痹")->getParent()->getWorldBox().right(), find("入鼎")->getWorldBox().x);
    EXPECT_GT(find("展示")->getWorldBox().x, find("装备")->getWorldBox().right());
    look(window, "artefact-in-bag");

    // Without buffs no width may be set aside for them.
    EXPECT_EQ(ItemInforSkillView::createWithLayoutType(current(), 101)->getContentSize().width, 480)
        << "a skill without buffs";
}

TEST_F(item_windows, AFighterIsThePlayersOwnOrTheOneFromChat) {
    // No attributes have been stored for the fighter yet, so they are shown as zeros and the
    // window opens all the same.
    EXPECT_TRUE(has(look(ItemInforFighterView::create(current(), fighter, 1), "fighter"), "生命：0|力量：0|"));
    // Points are cut to whole numbers, 88.9 to 88, while the critical damage of 1.5 is a factor
    // and becomes 150.0%.
    model().getFightersAttribute()[fighter] = {.strength = 88.9f, .vitality = 61, .hp = 5200, .criticalDamage = 1.5f};
    const std::string own = look(ItemInforFighterView::create(current(), fighter, 1, [] {}), "fighter");
    EXPECT_TRUE(has(own, "阿牛|超级散仙|等级：42|职业：道|潜力:1.25|资质:7.00|基础属性|生命：5200|力量：88|耐力：61|"));
    EXPECT_TRUE(has(own, "暴伤:150.0%|"));

    // This record is read differently from the player's own: power is shown as 力量 and strength as
    // 耐力. The hit value counts hundredths of a percent, so 9550 becomes 95.5%.
    model().getFlauntFighter() = {
        .id = 11, .level = 9, .potential = 1.6f, .power = 31, .strength = 47, .hp = 900, .hit = 9550};
    const std::string shown = look(ItemInforFighterView::create(current(), 11, 2), "fighter-from-chat");
    EXPECT_TRUE(has(shown, "苏小小|超级散仙|等级：9|职业：儒|等级: 9级|职业: 儒|体力: 900/900|力量: 31|耐力: 47|"));
    EXPECT_TRUE(has(shown, "命中: 95.5%|"));
}

TEST_F(item_windows, TheFigureStaysOnTheScreenAndAttacksWhenTapped) {
    Node* farRight = dialog();
    auto* view = ChangeModelView::create(current(), 1600, farRight);
    pass(0.1f);
    // Beside a dialog the view would reach past the edge; it has to stop at the window's width.
    EXPECT_EQ(view->getWorldBox().right(), 960);
    FightingPlayer* figure = nullptr;
    // The figure has no text to be found by, so it is looked up among the siblings of the caption.
    for (const auto& child : find("法宝外观")->getParent()->getChildren())
        if (!figure) figure = dynamic_cast<FightingPlayer*>(child.get());
    ASSERT_TRUE(figure);
    tap(figure->getWorldBox().centre());
    EXPECT_EQ(figure->getCurrentActionType(), ActionType_Attack);
    // Long enough for the attack to end, after which the figure must be ready again by itself.
    pass(3);
    EXPECT_EQ(figure->getCurrentActionType(), ActionType_Ready);
}

// Depth 140 lifts a window above the chat, 100 is the usual one.
TEST_F(item_windows, WhatIsShownForChatStandsAboveIt) {
    for (bool inChat : {false, true}) {
        for (int itemId : {502, 2200, 21001})
            EXPECT_EQ(openItemInfo(current(), itemId, ItemInfoRule::EquipmentAndBooks, inChat)->getZ(),
                      inChat ? 140 : 100);
        for (int number : {sword, trump})
            EXPECT_EQ(openItemInfo(current(), model().getEquipments()[number], inChat)->getZ(), inChat ? 140 : 100);
        // The skill book's window is at 140 even outside the chat, unlike that of the mind art
        // book 21001.
        EXPECT_EQ(openItemInfo(current(), 1200, ItemInfoRule::EquipmentAndBooks, inChat)->getZ(), 140);
    }
}

// Whatever the id, each window must open, survive a frame and close by its button.
TEST_F(item_windows, OfNothingAreAFrameThatCloses) {
    Node* on = current();
    const std::function<Node*(int)> byId[] = {
        [=](int id) { return ItemInforItemView::createWithPackItemPage(on, id, 1); },
        [=](int id) { return ItemInforEquipmentView::createWithEqId(on, id); },
        [=](int id) { return ItemInforTrumpView::createWithEqId(on, id); },
        [=](int id) { return ItemInforSkillView::create(on, id, 1, id); },
        [=](int id) { return ItemInforSkillView::create(on, id, 0, id); },
        [=](int id) { return ItemInforCittaView::create(on, id, id, {}); },
        [=](int id) { return ItemInforSoulSkillView::create(on, id, {}); }};
    const std::function<Node*(int)> byNumber[] = {
        [=](int id) { return ItemInforEquipmentView::create(on, id, 4); },
        [=](int id) { return ItemInforEquipmentView::create(on, id, 3, {}, id, id); },
        [=](int id) { return ItemInforTrumpView::create(on, id, 5); },
        [=](int id) { return ItemInforFighterView::create(on, id, 1); },
        [=](int id) { return ItemInforFighterView::create(on, id, 2); },
        [=](int) { return ItemInforEquipmentView::createWithEquipment(on, {}); },
        [=](int) { return ItemInforTrumpView::createWithFlauntEquipment(on, {}); }};
    auto readAndClose = [&](Node* window) {
        // Holds the window weakly, so that the check after the frame can tell whether it was
        // really freed.
        const WeakPtr<Node> open(window);
        const std::string texts = textsOf(window);
        pass(0.1f);
        press("iteminfo/close.png");
        frame();
        EXPECT_FALSE(open);
        return texts;
    };
    // 0 and -1 name nothing and give no text at all. 999999 could be a kind, so windows opened by
    // kind fill in a substitute row, whereas an unknown running number leaves the window blank.
    for (int id : {0, -1, 999999}) {
        for (const auto& open : byId) EXPECT_EQ(readAndClose(open(id)).empty(), id < 1) << id;
        for (const auto& open : byNumber) EXPECT_EQ(readAndClose(open(id)), "") << id;
    }
    // The -1 for level and price comes from that substitute row.
    EXPECT_TRUE(has(readAndClose(byId[0](999999)), "道具|使用等级：-1|-1银币|"));
    EXPECT_TRUE(has(readAndClose(byId[2](999999)), "法宝(装备后绑定)|使用等级:-1|职业：无|"));
}

// Attribute 200, gem 5400, soul level 999 and enhancing to 200 lie beyond their tables. The lines
// are kept, with an empty name or a gain of zero.
TEST_F(item_windows, NumbersOutsideTheirTablesGiveEmptyNames) {
    const Equipment odd{
        .eqId = 2301, .enhanceLevel = 200, .jewelIds = {5400}, .exProps = {{200, 35}}, .soul = {.soul2 = 999}};
    const std::string texts = textsOf(openItemInfo(current(), odd));
    for (const char* part : {"+3.5 (0.0~0.0)|", "强化等级：200|+0 物理攻击|", "破击魂力 999级: +0 破击|", "：+0.0 |"})
        EXPECT_TRUE(has(texts, part)) << part;
    EXPECT_EQ(SpecialBuffFrame::create(987654)->getContentSize(), Size(410, 79));
    // A second line of text adds 48 to the height: 79 becomes 127.
    EXPECT_EQ(SpecialBuffFrame::create(190)->getContentSize(), Size(410, 127)) << "28 characters are two lines";
}
