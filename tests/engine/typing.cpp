/*
 * Types into a TextField through the keyboard functions and checks what the field keeps, what it
 * shows and what its delegates are told. Screen plays every delegate at once: it records
 * insertions, keyboard notices and back keys, and can refuse a change. The fixture gives each test
 * one screen with one field on it; text goes to whichever field attached the keyboard last.
 */
#include "base/Log.h"
#include "input/Keys.h"
#include "input/TextField.h"
#include "scene/Layer.h"
#include "tests/engine/StageTest.h"

namespace {
struct Screen : Layer, TextFieldDelegate, KeyboardDelegate, KeyDelegate {
    Screen() { keyboard::addDelegate(this); }
    bool onTextFieldInsert(TextField*, const std::string& text) override {
        inserted.push_back(text);
        // True refuses the text. The line break is let through even here, because it ends the
        // typing; the cast is needed since isdigit must not be given a negative char.
        return digitsOnly && text != "\n" && !isdigit(static_cast<unsigned char>(text[0]));
    }
    // Refuses to delete an exclamation mark and nothing else.
    bool onTextFieldDelete(TextField*, const std::string& text) override { return text == "!"; }
    void onKeyboardWillShow(const KeyboardNotice& notice) override {
        notices += format("show %.0f ", notice.rectangle.height);
    }
    void onKeyboardDidHide(const KeyboardNotice&) override { notices += "hidden "; }
    void onKeyBack() override { ++backs; }
    std::vector<std::string> inserted;
    std::string notices;
    bool digitsOnly = false;
    int backs = 0;
};

class engine_typing : public StageTest {
protected:
    engine_typing() : screen(add(autoreleased(new Screen))) {
        field = TextField::create("输入", "DroidSansFallback", 20);
        screen->addChild(field);
        field->setDelegate(screen);
    }
    // Holds the screen itself, so its counters can still be read after another scene has replaced
    // the one it stood in.
    RefPtr<Screen> screen;
    TextField* field;
};
}  // namespace

TEST_F(engine_typing, ComesOneCodePointAtATimeAndMayBeRefused) {
    EXPECT_TRUE(field->attachKeyboard());
    keyboard::type("你a😀");
    keyboard::type("");
    EXPECT_EQ(screen->inserted, (std::vector<std::string>{"你", "a", "😀"}));
    keyboard::backspace();
    // One backspace removes the whole emoji, not just one of its four bytes.
    EXPECT_EQ(field->getString(), "你a");
    keyboard::type("!");
    keyboard::backspace();
    // The delegate refused the deletion; 你, a and ! are counted as characters, not bytes.
    EXPECT_EQ(field->getCharCount(), 3);
    screen->digitsOnly = true;
    // x is refused, 7 goes in, the line break detaches the keyboard, and z therefore reaches
    // nobody.
    keyboard::type("x7\nz");
    EXPECT_EQ(field->getString(), "你a!7");
    EXPECT_FALSE(field->hasKeyboard());
    EXPECT_EQ(screen->inserted.back(), "\n");
}

TEST_F(engine_typing, KeyboardNoticesComeWithoutAScreenKeyboard) {
    field->attachKeyboard();
    // The notice comes even with a height of 0, so a layout that waits for it still gets its call.
    EXPECT_EQ(screen->notices, "show 0 ");
    TextField* other = TextField::create("", "DroidSansFallback", 20);
    screen->addChild(other);
    EXPECT_TRUE(other->attachKeyboard());
    EXPECT_FALSE(field->hasKeyboard());
    // The old field's notice of hiding comes before the new one's of showing.
    EXPECT_EQ(screen->notices, "show 0 hidden show 0 ");
    other->removeFromParent();
    frame();
    EXPECT_EQ(keyboard::getClient(), nullptr);
    EXPECT_EQ(screen->notices, "show 0 hidden show 0 hidden ");
    // Without a client this must simply do nothing.
    keyboard::type("nobody listens");
}

TEST_F(engine_typing, AnEmptyFieldShowsItsPlaceholderAndAPasswordOnlyDots) {
    field->setColour(Colour::red);
    EXPECT_EQ(field->getString(), "");
    EXPECT_EQ(field->getShownText(), "输入");
    // Grey belongs to the placeholder; the red set above is kept and appears with the first real
    // text.
    EXPECT_EQ(field->getColour(), Colour::grey);
    field->setPassword(true);
    field->setString("ab");
    EXPECT_EQ(field->getShownText(), "●●");
    EXPECT_EQ(field->getColour(), Colour::red);
}

TEST_F(engine_typing, BackKeyGoesToTheRunningSceneOnly) {
    keys::add(screen);
    keys::back();
    Stage::get().showScene(Scene::create());
    keys::back();
    EXPECT_EQ(screen->backs, 1);
}

TEST_F(engine_typing, ALongTextKeepsToItsBoxWithItsEndInSight) {
    // Chinese characters are as wide as the font is high, lines a third higher.
    struct {
        Size box;
        std::string shown;
    } const cases[] = {
        {{}, "一二三四五六七"}, {{65, 30}, "五六七"}, {{65, 60}, "四五六七"}, {{65, 90}, "一二三四五六七"}};
    // A width of 65 holds three characters of 20, and a line is about 27 high. Heights of 30, 60
    // and 90 thus give one, two and three lines; with two, the text broken after every third
    // character loses its first line. The single line shows the last three characters instead of a
    // lone 七.
    for (const auto& [box, shown] : cases) {
        field = TextField::create("", "DroidSansFallback", 20, box);
        field->setString("一二三四五六七");
        EXPECT_EQ(field->getShownText(), shown);
        EXPECT_EQ(field->getString(), "一二三四五六七");
        if (box.height > 0) {
            EXPECT_EQ(field->getContentSize().height, box.height);
        }
    }
}
