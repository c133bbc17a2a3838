/*
 * Opens item windows of several kinds, presses their buttons and compares what the opener hears
 * with what is expected. Each Open function hides the differing parameters of one window, so that
 * tables of cases can mix them. The fixture's show() puts the window on a fresh screen and hands
 * it actions that append their name and values to calls. The tests then vary the surroundings: an
 * opener that is gone, a forbidden operation, a tutorial touch instead of a press.
 */
#include "logic/GameLogic.h"
#include "tests/item/ItemTest.h"

namespace {

using Open = std::function<ItemInfor*(Node* parent, const ItemActions&)>;

// clang-format off
Open item(int id, int layout)   { return [=](Node* on, auto& a) { return ItemInforItemView::createWithPackItemPage(on, id, layout, a); }; }
// Shows the worn sword of fighter 10 beside the bag's sword. Layouts 0 and 2 flaunt the worn one,
// 30905, but layout 3 flaunts the compared one, 30901.
Open gear(int layout)           { return [=](Node* on, auto& a) { return ItemInforEquipmentView::create(on, 30905, layout, a, 10, 30901, 1); }; }
Open relic(int number, int layout) { return [=](Node* on, auto& a) { return ItemInforTrumpView::create(on, number, layout, a); }; }
Open skill(int id, int fighter) { return [=](Node* on, auto& a) { return ItemInforSkillView::create(on, id, 1, fighter, a); }; }
Open citta(int id, int fighter) { return [=](Node* on, auto& a) { return ItemInforCittaView::create(on, id, fighter, a); }; }
// Opened by the skill it teaches, 101, yet it flaunts the number of the book, 1200. The mind art
// book below does the same with 21101 and 21001.
const Open skillBook = [](Node* on, auto& a) { return ItemInforSkillView::createWithPackItemPage(on, 101, a); };
const Open cittaBook = [](Node* on, auto& a) { return ItemInforCittaView::createWithPackItemPage(on, 21101, a); };
// This window takes a single action, so its other button can do no more than close.
const Open soulSkill = [](Node* on, auto& a) { return ItemInforSoulSkillView::create(on, 8501, a.firstButton); };
const Open ownFighter = [](Node* on, auto& a) { return ItemInforFighterView::create(on, 10, 1, a.flaunt); };

// Buttons without words are found by their picture, the others by their text.
const char *closeButton = "iteminfo/close.png", *sendButton = "iteminfo/send.png";

struct Case {
    Open open;
    // The expected record is the action's name, a blank and its values, as in "first function=1".
    // It ends with the blank where no values are passed and is empty where the button merely
    // closes.
    std::string button, call;
};
// The function number does not follow from the button's place: 使用 hands back 3 as the third button
// of layout 1 and also as the first of layout 2.
const Case presses[] = {
    {item(502, 0), closeButton, "close "},
    {item(502, 1), "入鼎", "first function=1"},     {item(502, 1), "卖出", "second function=2"},
    {item(19, 1), "使用", "third function=3"},      {item(502, 1), "展示", "flaunt itemId=502"},
    {item(19, 2), "使用", "first function=3"},      {item(5002, 2), "镶嵌", "third function=3"},
    {item(502, 3), "合成", "third function=3"},     {item(502, 4), "分解", "third function=4"},
    {item(502, 5), "熔 炼", "first "},
    {gear(0), sendButton, "flaunt itemId=30905"},   {gear(0), closeButton, "close "},
    {gear(1), "卸载", "main "},                     {gear(2), "装备", "main "},
    {gear(2), "展示", "flaunt itemId=30905"},       {gear(3), "装备", "main "},
    {gear(3), "展示", "flaunt itemId=30901"},       {gear(3), closeButton, "close "},
    {gear(4), "入鼎", "first function=1"},          {gear(4), "卖出", "second function=2"},
    {gear(4), "装备", "third "},                    {gear(5), "拆下", "first function=1"},
    {relic(30902, 1), "更换法宝", "first itemId=30902"}, {relic(30902, 1), "强化法宝", "second itemId=30902"},
    {relic(30902, 2), "装备", "main "},             {relic(30902, 3), "卸载", "main "},
    {relic(30902, 5), "入鼎", "first function=1"},  {relic(30902, 5), "卖出", "second function=2"},
    {relic(30902, 5), "装备", "third "},            {relic(30902, 5), "展示", "flaunt itemId=30902"},
    {relic(30903, 6), "拆下", "first function=1"},  {relic(30902, 100), closeButton, "close "},
    {skill(101, 10), "更换心法", "first cittaType=0"},  {skill(101, 10), "升级心法", "second cittaId=101"},
    {skillBook, "入鼎", "first function=1"},        {skillBook, "卖出", "second function=2"},
    {skillBook, "学习", "third "},                  {skillBook, "展示", "flaunt itemId=1200"},
    {citta(101, 10), "更换心法", "first cittaType=1"},  {citta(101, 10), "升级心法", "second cittaId=101"},
    {cittaBook, "学习", "third "},                  {cittaBook, "展示", "flaunt itemId=21001"},
    {soulSkill, "取 下", "first itemId=8501"},      {soulSkill, "取 消", ""},
    {ownFighter, sendButton, "flaunt fighterId=10"},
};
// clang-format on

struct item_buttons : ItemTest {
    // Opens a window on a screen of its own, with actions that write down their calls.
    void show(const Open& open) {
        // Some tests leave their window open, and its buttons could be found in place of the new
        // ones. The pointer is already null if the action removed the screen itself.
        if (screen) screen->removeFromParent();
        screen = dialog();
        opener = Node::create();
        calls.clear();
        auto hear = [this](std::string name) {
            // The callback is tied to the opener, so it falls silent when that node dies.
            return Callback(opener.get(), [this, name](Pair& values) {
                calls += name + " " + values.getUrl();
                // Takes the screen away while the window is still handling its own press.
                if (removesScreen) screen->removeFromParent();
            });
        };
        auto plain = [&](const char* name) {
            // Copies the callback into the handler, because the local one is gone by the time a
            // button is pressed. The empty Pair leaves just the name and a blank.
            return Handler<>(opener.get(), [call = hear(name)] {
                Pair none;
                call(none);
            });
        };
        // The order has to match the fields of ItemActions, since they are filled by position.
        window = open(screen, {hear("first"), hear("second"), hear("third"), hear("flaunt"), plain("main"),
                               plain("close"), true});
        pass(0.1f);
    }
    // Plays a touch on the tutorial's pointer. The event reaches the window without any button,
    // which lets steps be tested whose button is not there.
    void touchStep(int step) {
        newbie->setPointerID(step);
        newbie->startReport();
        Pair payload;
        payload.set("id", step);
        EventManager::sharedEventManager()->fire(EventType_NewbieTouch, payload);
    }
    // A closed window may live on until the next frame, so being off the stage counts as closed,
    // too.
    bool isOpen() { return window && window->isOnStage(); }

    WeakPtr<Dialog> screen;
    WeakPtr<ItemInfor> window;
    // The test alone owns this node; clearing the pointer is how the opener dies.
    RefPtr<Node> opener;
    std::string calls;
    bool removesScreen = false;
};

}  // namespace

// Goes through all cases twice, the second time with an action that removes the whole screen.
TEST_F(item_buttons, HandBackTheirOperationAndClose) {
    for (bool leaves : {false, true}) {
        removesScreen = leaves;
        for (const auto& [open, button, call] : presses) {
            show(open);
            press(button);
            EXPECT_EQ(calls, call) << button;
            // The window is freed with the frame after its closing, so the weak pointer is checked
            // after that.
            frame();
            EXPECT_FALSE(window) << button << ", " << call;
        }
    }
}

// With nobody to call, a press still has to close the window and must not leave the player stuck
// in it.
TEST_F(item_buttons, OnlyCloseOnceTheOpenerHasDiedOrLetGo) {
    for (bool dies : {false, true}) {
        for (const auto& [open, button, call] : presses) {
            show(open);
            if (dies)
                opener = nullptr;
            else
                window->clearTarget();
            press(button);
            EXPECT_EQ(calls, "") << button;
            EXPECT_FALSE(isOpen()) << button << ", " << call;
        }
    }
}

// A refused operation differs from a lost one: the window stays open and nothing is called.
TEST_F(item_buttons, ThatAreForbiddenDoNothing) {
    auto expectRefused = [&](std::initializer_list<std::tuple<Open, const char*, const char*>> cases) {
        for (const auto& [open, button, why] : cases) {
            show(open);
            press(button);
            EXPECT_TRUE(isOpen() && calls.empty()) << why;
        }
    };
    expectRefused({{item(502, 1), "使用", "not usable"},
                   {item(5002, 2), "使用", "a gem that is not usable"},
                   {item(19, 1), "卖出", "worth nothing"},
                   {item(2601, 1), "入鼎", "material of a divine weapon"},
                   {relic(divine, 5), "入鼎", "a divine weapon"},
                   {relic(drum, 1), "强化法宝", "enhanced to 10"},
                   {skill(109, fighter), "升级心法", "the top layer"},
                   {skill(102, fighter), "升级心法", "no row for the next layer"},
                   {skill(101, 99), "升级心法", "not the player's fighter"},
                   {citta(21101, fighter), "升级心法", "200 of 300 points"}});
    // Closes the cauldron again. The cases above need it open, or 入鼎 would be refused for this
    // reason instead of their own.
    newbie->init();
    expectRefused({{item(502, 1), "入鼎", "no cauldron yet"},
                   {item(19, 2), "使用", "in the cauldron's place"},
                   {gear(4), "入鼎", "no cauldron for equipment"},
                   {cittaBook, "入鼎", "no cauldron for books"}});
}

// The notice about the chat must depend on whether the flaunt action reached its target. The case
// that does show it runs last, so that its text cannot be found by the others.
TEST_F(item_buttons, SayThatSomethingWasSentOnlyWhenSomebodyHeard) {
    auto noticeAfter = [&](const Open& open, bool heard) {
        enterScene();
        show(open);
        if (!heard) window->clearTarget();
        press("展示");
        ui->update(5);
        return textsOf(current()).find("道具信息已经发送至聊天栏") != std::string::npos;
    };
    // Lets notices queued by earlier tests run out before the first search.
    for (int queued = 0; queued < 50; ++queued) ui->update(5);
    EXPECT_FALSE(noticeAfter(relic(trump, 5), false));
    // A book stays silent even though its action was heard.
    EXPECT_FALSE(noticeAfter(cittaBook, true));
    EXPECT_TRUE(noticeAfter(relic(trump, 5), true));
}

// An empty button name marks a window that lacks the button; the touch must then act all the same.
// In layout 4 the tutorial hands back function=3, whereas a press on 分解 hands back 4.
TEST_F(item_buttons, TheTutorialActsAlsoWhereItsButtonIsMissing) {
    for (const auto& [open, step, button, call] : std::vector<std::tuple<Open, int, std::string, std::string>>{
             {item(19, 1), 703, "使用", "third function=3"},
             {item(502, 4), 3803, "分解", "third function=3"},
             {item(502, 0), 3103, "", "third function=3"},
             {gear(2), 503, "装备", "main "},
             {gear(4), 503, "", "main "},
             {relic(trump, 2), 1003, "装备", "main "},
             {relic(trump, 0), 3003, "", "main "},
             {skill(101, fighter), 2308, "升级心法", "second cittaId=101"}}) {
        show(open);
        // Also on a panel that has moved aside for its buffs.
        if (!button.empty()) {
            EXPECT_TRUE(newbie->getNewbiePointerRect(step).contains(find(button)->getWorldBox().centre())) << step;
        }
        // A touch meant for the neighbouring step has to leave the window alone.
        touchStep(step + 1);
        EXPECT_TRUE(isOpen()) << step;
        touchStep(step);
        EXPECT_EQ(calls, call) << step;
        EXPECT_TRUE(newbie->HasReport() && !isOpen()) << step;
    }
}

// Windows answer to the one name ItemInforView, whatever their class, and stop doing so at once
// when closed, without waiting for a frame.
TEST_F(item_buttons, OthersCanAskWhetherAWindowIsOpen) {
    const Open preview = [](Node* on, auto&) { return ItemInforTrumpView::createWithEqId(on, 1590); };
    GameLogic* logic = GameLogic::sharedGameLogic();
    for (const Open& open : {item(502, 0), gear(0), relic(trump, 0), skillBook, cittaBook}) {
        show(open);
        EXPECT_TRUE(logic->hasUIObject("ItemInforView"));
        EXPECT_FALSE(logic->hasUIObject("ItemInfor"));
        press(closeButton);
        EXPECT_FALSE(logic->hasUIObject("ItemInforView"));
    }
    // These never register the name. The preview is a trump window too, but one made from a kind
    // instead of a piece the player owns.
    for (const Open& open : {soulSkill, ownFighter, preview}) {
        show(open);
        EXPECT_FALSE(logic->hasUIObject("ItemInforView"));
    }
}
