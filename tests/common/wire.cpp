/*
 * Acts on a screen through taps and typed keys, then compares the one request that reaches the
 * test server with its expected id and exact bytes.
 */
#include "UI/common/dialogs/ItemInputDlg.h"
#include "UI/common/guide/NewbieDlg.h"
#include "UI/common/kit/GuideSteps.h"
#include "UI/common/widgets/SpriteButton.h"
#include "logic/NewbieLogic.h"
#include "tests/common/DialogTest.h"
#include "tests/core/Connection.h"

// What a player does on a screen, and the bytes that leave.
class common_wire : public DialogTest {
protected:
    // Polls until something has arrived, then insists on exactly one request. The list is not
    // emptied here, so a second call in the same test would still find the first request.
    void expect(int id, const std::string& body) {
        EXPECT_TRUE(connection.until([&] {
            for (auto& request : connection.server.poll()) connection.requests.push_back(request);
            return !connection.requests.empty();
        }));
        ASSERT_EQ(connection.requests.size(), 1u);
        EXPECT_EQ(connection.requests[0].id, id);
        EXPECT_EQ(connection.requests[0].body, body);
    }
    Connection connection;
};

TEST_F(common_wire, LoudspeakerTextIsTyped) {
    connection.open();
    Pair item;
    item.set("eqId", 440);
    auto* dialog = ItemInputDlg::create(current(), item);
    pass(0.1f);
    tap(dialog->getWorldBox().centre());
    keyboard::type("你好\n");
    press("确 定");
    // The length 9 is needed because the body holds a zero byte: three leading bytes and two
    // characters of three UTF-8 bytes each.
    expect(32, std::string("\x08\x06\0你好", 9));
}

TEST_F(common_wire, TutorialStepIsReportedWhenItsControlIsTapped) {
    connection.open();
    Dialog* page = dialog();
    auto* button = SpriteButton::buttonWithColor([this] { log += "pressed"; }, {60, 60});
    page->addChild(button);
    button->setPosition(200, 200);
    GuideSteps::create(page)->add({101}, button);
    NewbieLogic::sharedNewbieLogic()->setPointerID(101);
    auto* overlay = NewbieDlg::create(current());
    pass(0.5f);
    EXPECT_EQ(tap(button->getWorldBox().centre() + Point(100, 0)), "");
    EXPECT_EQ(tap(button->getWorldBox().centre()), "pressed");
    // The literal is split because \0 followed by 101 would be read as the octal escape \010 and a
    // 1. Each text follows its length in two bytes, low byte first: 1 + 2 + 5 + 2 + 3 = 13.
    expect(244, std::string("\0\x05\0guide\x03\0"
                            "101",
                            13));
    // The logic object is shared, so the pointer must not stay set for later tests.
    overlay->close();
    NewbieLogic::sharedNewbieLogic()->setPointerID(0);
}
