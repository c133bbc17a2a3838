/*
 * Builds a scene that tries the engine's parts side by side: sprites, motions, particles, a
 * scrolling list, a text field, buttons, sound and Lua. The tour step "engine" shows it and waits
 * one frame. The pictures come first, because they create the two labels that the other parts
 * write to: presses report through say, and a timer asks the script each second. The list, the
 * field's frame and the buttons are registered for touches one by one, while the rows get theirs
 * through the list.
 */
#include "app/stage/EnginePage.h"

#include <lua.hpp>

#include "app/Hand.h"
#include "app/Tour.h"
#include "audio/Audio.h"
#include "base/Log.h"
#include "draw/NineSlice.h"
#include "draw/Particles.h"
#include "draw/Sprite.h"
#include "input/ScrollView.h"
#include "input/TextField.h"
#include "input/Touches.h"
#include "scene/Layer.h"
#include "scene/Motions.h"
#include "scene/Stage.h"
#include "script/ScriptHost.h"

namespace {

constexpr const char* font = "DroidSansFallback";
constexpr Colour gold{240, 214, 140}, jade{150, 230, 200};

// A framed text that shrinks while it is pressed. It takes touches by itself, or from the list it is in.
class Button : public Node {
public:
    static Button* create(const std::string& picture, const std::string& text, Size size, Handler<> press) {
        auto* button = autoreleased(new Button);
        button->press_ = press;
        button->setContentSize(size);
        // Anchored in the middle, the button shrinks towards its centre instead of a corner.
        button->setAnchor({0.5f, 0.5f});
        // Without the picture the button still works, showing only its text.
        if (auto* look = NineSlice::create(picture)) {
            look->setContentSize(size);
            look->setPosition(size.width / 2, size.height / 2);
            button->addChild(look);
        }
        auto* label = Label::create(text, font, 22);
        label->setPosition(size.width / 2, size.height / 2);
        button->addChild(label);
        return button;
    }

    bool onTouchBegan(Touch& touch) override {
        // A touch that begins elsewhere is refused, so it stays free for others.
        if (!hit(touch.current)) return false;
        setScale(0.94f);
        return true;
    }
    void onTouchEnded(Touch& touch) override {
        // The full size comes back before the hit test. A button 116 wide reaches 58 from its
        // middle, but only about 54.5 at scale 0.94, so a release near the edge would otherwise be
        // lost.
        setScale(1);
        // A finger that has moved was scrolling.
        if (hit(touch.current) && touch.current.distance(touch.start) < 10) press_();
    }
    // Restores the size without pressing, or a cancelled touch would leave the button small.
    void onTouchCancelled(Touch&) override { setScale(1); }

private:
    Handler<> press_;
};

}  // namespace

static const TourStep engine("engine", [](const std::string&) {
    Stage::get().showScene(EnginePage::create());
    hand::wait(1);
});

EnginePage* EnginePage::create() {
    auto* page = autoreleased(new EnginePage);
    page->addPictures();
    page->addList();
    page->addField();
    page->addButtons();
    // Repeats every second for as long as the page's timer runs; until the first answer the label
    // keeps its opening text.
    page->schedule("script", 1, [page](float) { page->askScript(); });
    return page;
}

Label* EnginePage::addText(const std::string& text, float size, Point at, Colour colour) {
    auto* label = Label::create(text, font, size);
    label->setColour(colour);
    label->setPosition(at);
    addChild(label, 1);
    return label;
}

void EnginePage::addPictures() {
    Size size = Stage::get().getSize();
    auto* ground = Sprite::create("engine/ground.jpg");
    ground->setPosition(size.width / 2, size.height / 2);
    // Width and height are scaled separately, so the picture fills the stage whatever its
    // proportions and may be stretched.
    ground->setScale(size.width / ground->getContentSize().width, size.height / ground->getContentSize().height);
    addChild(ground);
    addText("引擎测试页 Engine page", 34, {size.width / 2, size.height - 40}, gold)->setOutline(true);

    for (int i = 0; i < 5; ++i) {
        auto* sign = Sprite::create("engine/sign.png");
        sign->setPosition(size.width * 0.56f + float(i) * 76, size.height - 130);
        // Each sign makes a full turn in five seconds, and neighbours turn opposite ways.
        sign->runMotion(RepeatForever::create(RotateBy::create(5, i % 2 ? -360 : 360)));
        addChild(sign, 1);
    }
    if (auto* sparks = Particles::create("engine/sparks.plist")) {
        sparks->setPosition(size.width * 0.72f, size.height * 0.48f);
        addChild(sparks, 2);
    }
    // Both labels are kept in members, since say and askScript change their text later.
    said_ = addText("点一行，或按一个按钮。", 20, {size.width * 0.72f, size.height * 0.66f}, jade);
    script_ = addText("Lua …", 20, {size.width * 0.72f, size.height * 0.6f});
}

void EnginePage::addList() {
    constexpr int rows = 20;
    constexpr Size row{340, 52}, view{350, 430};
    auto* frame = NineSlice::create("engine/panel.png");
    if (frame) {
        frame->setContentSize({view.width + 30, view.height + 30});
        // The frame has the view's centre and is 30 larger each way, which leaves a border of 15
        // around the list.
        frame->setPosition(40 + view.width / 2, 60 + view.height / 2);
        addChild(frame, 1);
    }

    auto* list = ScrollView::create(view);
    list->setDirection(ScrollView::Direction::Vertical);
    list->setPosition(40, 60);
    // Twenty rows of 52 with gaps of 4 make 1120, well above the view's 430, so there is something
    // to scroll.
    list->setContentSize({view.width, rows * (row.height + 4)});
    for (int i = 1; i <= rows; ++i) {
        std::string text = format("第%d行 Lv.%d", i, i * 10);
        auto* button = Button::create("engine/row.png", text, row, {this, [this, text] { say("选了" + text); }});
        list->addChild(button);
        button->setAnchor({0.5f, 0.5f});  // the list has set it to the corner
        // y grows upwards, so the first row gets the highest place: row 1 is centred at 19.5 times
        // 56, or 1092, and row 20 at 28.
        button->setPosition(view.width / 2, (float(rows - i) + 0.5f) * (row.height + 4));
        list->addBtnToTouchList(button);
    }
    // Begins at the upper end of the content, where row 1 is.
    list->setContentOffset(list->getMinOffset());
    addChild(list, 1);
    touches::add(list, /*priority*/ 0, /*swallows*/ true);
}

void EnginePage::addField() {
    Size size = Stage::get().getSize();
    auto* field = TextField::create("在这里输入", font, 22, {300, 30});
    field->setPosition(size.width * 0.72f, size.height * 0.36f);
    // The frame is what is pressed.
    auto* frame = Button::create("engine/field.png", "", {330, 50}, {field, [field] { field->attachKeyboard(); }});
    frame->setPosition(field->getPosition());
    addChild(frame, 1);
    addChild(field, 2);
    touches::add(frame, /*priority*/ 0, /*swallows*/ true);
}

void EnginePage::addButtons() {
    Size size = Stage::get().getSize();
    const std::pair<const char*, std::function<void()>> buttons[] = {
        {"声音", [this] { say("叮"); }},
        {"变大",
         [this] {
             // Grows to one and a half times the size and back, 0.2 seconds each way.
             said_->runMotion(Sequence::create({ScaleTo::create(0.2f, 1.5f), ScaleTo::create(0.2f, 1)}));
         }},
        {"重来", [] { Stage::get().showScene(EnginePage::create()); }},
    };
    // Three buttons 130 apart stand at -130, 0 and 130 around the column's middle. Being 116 wide,
    // they leave 14 between them.
    float x = size.width * 0.72f - 130;
    for (const auto& [text, press] : buttons) {
        // press is captured by copy, because the array it comes from is gone when this method
        // returns.
        auto* button = Button::create("engine/button.png", text, {116, 56}, {this, [press] {
                                                                                 audio::playEffect("engine/press.wav");
                                                                                 press();
                                                                             }});
        button->setPosition(x, size.height * 0.2f);
        addChild(button, 1);
        touches::add(button, /*priority*/ 0, /*swallows*/ true);
        x += 130;
    }
}

void EnginePage::say(const std::string& text) {
    said_->setString(text);
}

// The script counts, the page shows.
void EnginePage::askScript() {
    ScriptHost& host = ScriptHost::get();
    // The function is defined anew each time, but the global ticks outlives it in the Lua state.
    // It is nil at first, so the count begins at 1 and goes up with each call. If the text does
    // not run, the label stays as it is.
    if (!host.runText("function tick() ticks = (ticks or 0) + 1 return 'Lua ' .. ticks .. ' 秒' end", "page")) return;
    lua_State* lua = host.getState();
    lua_getglobal(lua, "tick");
    // The result lies on top of the stack. Its characters belong to Lua, so they are handed to the
    // label before the stack is cleared.
    if (host.call(/*arguments*/ 0, /*results*/ 1, "tick")) script_->setString(lua_tostring(lua, -1));
    host.clearStack();
}
