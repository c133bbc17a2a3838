#pragma once
#include "app/Hand.h"
#include "logic/records/Fighter.h"
#include "tests/panels/PanelTest.h"

// A character of level 70 (fighter 1) with the fighters 12, 13 and 16 of level 30.
class FormTest : public PanelTest {
protected:
    FormTest() {
        setLevel(70);
        for (int id : {12, 13, 16}) recruit(id);
    }
    ~FormTest() override { guide.setPointerID(0); }

    void recruit(int id) { model.getFighters()[std::uint16_t(id)] = {.id = std::uint16_t(id), .level = 30}; }

    // Dialogs show themselves a moment after they were opened.
    void press(const std::string& text, Line line = Line::current()) {
        pass(0.4f);
        PanelTest::press(text, line);
        pass(0.1f);
    }
    static bool shows(const std::string& part) {
        pass(0.1f);
        return hand::find(part);
    }

    // The tutorial points at what shows the text, and the player touches it.
    void follow(int step, const std::string& text) {
        guide.setPointerID(step);
        pass(0.1f);
        Node* control = find(text);
        ASSERT_TRUE(control) << step;
        EXPECT_TRUE(guide.getNewbiePointerRect(step).contains(control->getWorldBox().centre())) << step;
        fire(EventType_NewbieTouch, {{"id", step}});
        EXPECT_TRUE(guide.HasReport()) << step;
    }
};
