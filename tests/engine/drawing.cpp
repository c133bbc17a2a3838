/*
 * Checks what the engine really draws by painting small pictures, placing nodes on the stage and
 * comparing the colours at chosen points. Sizes, boxes, frame sheets, clips, loading and particles
 * are covered. A painted letter is 10 pixels wide unless a test says otherwise, and y grows
 * upwards from the bottom of the stage, so expected places can be worked out by hand. Pictures
 * must be written before a node asks for them.
 */
#include <chrono>
#include <thread>

#include "Pictures.h"
#include "base/Log.h"
#include "draw/Label.h"
#include "draw/NineSlice.h"
#include "draw/Particles.h"
#include "draw/Sprite.h"
#include "scene/Layer.h"
#include "tests/engine/StageTest.h"

namespace {
// What a place on the stage shows.
struct Look {
    Point at;
    char colour;
};

void expectLooks(const std::vector<Look>& looks) {
    for (auto [at, colour] : looks) EXPECT_EQ(pictures::at(at), colour) << at.x << ", " << at.y;
}

// show places the node before adding it to the scene and returns it, so a test can go on changing
// it while it is on the stage.
struct engine_drawing : StageTest {
    template <class T>
    T* show(T* node, Point at) {
        node->setPosition(at);
        return add(node);
    }
};

// A sheet whose frame is the picture rg / bw, 40 x 20, in the upper left of its 60 x 40 whole.
void writeSheet(const std::string& name, const std::string& rect, bool turned) {
    // The offset runs from the centre of the whole to the centre of the frame: (20, 30) less (30,
    // 20) gives -10,10. The size in rect is that of the upright frame, even if it lies turned in
    // the sheet.
    pictures::write(name + ".plist",
                    "<?xml version=\"1.0\"?><plist version=\"1.0\"><dict><key>texture</key><string>sheet.tex</string>"
                    "<key>frames</key><dict><key>" +
                        name + "_01.png</key><dict><key>rect</key><string>" + rect +
                        "</string><key>offset</key><string>-10,10</string><key>source</key><string>60,40</string>"
                        "<key>rotated</key>" +
                        (turned ? "<true/>" : "<false/>") + "</dict></dict></dict></plist>");
}
}  // namespace

TEST_F(engine_drawing, SizesAreRightBeforeThereIsAWindow) {
    // Has to stay ahead of the tests that read colours, since pictures::at opens the window.
    pictures::paint("early.png", {"rg", "bw"});
    EXPECT_EQ(Sprite::create("early.png")->getContentSize(), Size(20, 20));
}

TEST_F(engine_drawing, PicturesAndTextsStandOnTheirCentreWithASizeOfTheirOwn) {
    pictures::paint("stone.png", {"rg"});
    for (Node* node : std::vector<Node*>{Sprite::create("stone.png"), NineSlice::create("stone.png"),
                                         Label::create("仙", "DroidSansFallback", 20)}) {
        node->setPosition(100, 100);
        EXPECT_EQ(node->getWorldBox().centre(), Point(100, 100));
        node->setContentSize({40, 20});
        // The scale of -2 mirrors and doubles the width to 80, from 60 to 140. The box must keep a
        // positive width and its centre at 100.
        node->setScale(-2, 1);
        EXPECT_EQ(node->getContentSize(), Size(40, 20));
        EXPECT_EQ(node->getWorldBox(), Rect(60, 90, 80, 20));
    }
    auto* mirrored = show(Sprite::create("stone.png"), {200, 100});
    mirrored->setScaleX(-1);
    expectLooks({{{195, 100}, 'g'}, {{205, 100}, 'r'}});
    // Flipping the picture on top of the negative scale cancels it, and red is on the left again.
    mirrored->setFlipX(true);
    expectLooks({{{195, 100}, 'r'}, {{205, 100}, 'g'}});
}

TEST_F(engine_drawing, AChildBelowZeroLiesUnderItsParentsPicture) {
    pictures::paint("cover.png", {"r"}, 20);
    auto* cover = show(Sprite::create("cover.png"), {100, 100});
    // A child starts at the lower left corner of its parent, here (90, 90). The layer therefore
    // reaches to x 120 and shows at 115, beyond the cover that ends at 110.
    auto* shadow = ColourLayer::create(Colour::blue, {30, 20});
    cover->addChild(shadow, -1);
    expectLooks({{{100, 100}, 'r'}, {{115, 100}, 'b'}});
    shadow->setZ(0);
    expectLooks({{{100, 100}, 'b'}});
}

TEST_F(engine_drawing, NeighboursOfOneTextureGoOutTogether) {
    pictures::paint("leaf.png", {"g"});
    for (int i = 0; i < 20; ++i) show(Sprite::create("leaf.png"), {float(i * 30), 100})->setRotation(float(i));
    show(Label::create("一二三四五六七八九十", "DroidSansFallback", 20), {200, 200});
    // Opens the window and draws once, before the counting renderer asks for the current device.
    // Twenty rotated sprites of one texture then make one call and the label a second.
    pictures::at({});
    static auto* const counting = new Renderer(Renderer::currentDevice());
    Stage::get().draw(*counting);
    EXPECT_EQ(counting->getCallCount(), 2);
}

TEST_F(engine_drawing, TextHangsFromTheTopOfItsBoxUnlessToldOtherwise) {
    auto* label = show(Label::create("●", "DroidSansFallback", 40, {60, 200}), {200, 200});
    // The box is 200 high around y 200, so it reaches from 100 to 300, and the line lies half its
    // height inside the edge. Each alignment is checked at the three places, and only its own may
    // be white.
    const float line = Label::lineHeight(40);
    for (auto [align, middle] : std::vector<std::pair<VAlign, float>>{
             {VAlign::Top, 300 - line / 2}, {VAlign::Centre, 200}, {VAlign::Bottom, 100 + line / 2}}) {
        label->setVAlign(align);
        for (float y : {300 - line / 2, 200.0f, 100 + line / 2})
            EXPECT_EQ(pictures::at({200, y}), y == middle ? 'w' : 'k') << int(align) << " " << y;
    }
}

TEST_F(engine_drawing, MissingPicturesLeaveAnEmptySpriteWithASizeAndOneLine) {
    int lines = 0;
    setLogReader([&](const std::string&) { ++lines; });
    pictures::write("broken.png", "no picture");
    for (const char* name : {"rank_-1.png", "broken.png"}) {
        // Five failing attempts follow for each name, three with create and two that return null,
        // and together they may log one line.
        lines = 0;
        for (int i = 0; i < 3; ++i) EXPECT_GT(Sprite::create(name)->getContentSize().width, 0);
        EXPECT_EQ(Sprite::tryCreate(name), nullptr);
        EXPECT_EQ(NineSlice::create(name), nullptr);
        EXPECT_EQ(lines, 1) << name;
    }
    // A failure must not be remembered for good: once the file is there, the same name has to
    // work.
    pictures::paint("rank_-1.png", {"r"});
    EXPECT_NE(Sprite::tryCreate("rank_-1.png"), nullptr) << "downloaded meanwhile";
}

TEST_F(engine_drawing, TrimmedFramesSitWhereTheWholePictureHasThem) {
    // On the left the frame as it is, on the right turned clockwise.
    pictures::paint("sheet.tex", {"rrgg  br", "bbww  br", "      wg", "      wg"});
    writeSheet("upright", "0,0,40,20", false);
    writeSheet("turned", "60,0,40,20", true);
    for (const char* name : {"upright", "turned"}) {
        SCOPED_TRACE(name);
        ASSERT_TRUE(spriteFrames::addSheet(std::string(name) + ".plist"));
        auto* sprite = show(Sprite::createWithFrameName(std::string(name) + "_01.png"), {130, 120});
        EXPECT_EQ(sprite->getContentSize(), Size(60, 40));
        // The whole covers 100 to 160 across and 100 to 140 up, with the frame in its upper left,
        // 40 x 20. (150, 110) lies in the trimmed part and stays black. Flipped, the frame must
        // move to the right side, 120 to 160, and not just mirror in place.
        expectLooks({{{105, 135}, 'r'}, {{135, 135}, 'g'}, {{105, 125}, 'b'}, {{135, 125}, 'w'}, {{150, 110}, 'k'}});
        sprite->setFlipX(true);
        expectLooks({{{155, 135}, 'r'}, {{125, 135}, 'g'}, {{155, 125}, 'b'}, {{110, 110}, 'k'}});
        sprite->removeFromParent();
    }
    EXPECT_EQ(spriteFrames::get("upright_02.png"), nullptr);
}

TEST_F(engine_drawing, PartOfATextureIsHeldToItsEdges) {
    pictures::paint("bar.png", {"rrrrgggg"});
    auto* sprite = show(Sprite::create("bar.png"), {100, 100});
    // The picture is 80 x 10, so from x 40 only 40 x 10 of the 500 x 500 asked for exist, and the
    // sprite takes that size.
    sprite->setTextureRect({40, 0, 500, 500});
    EXPECT_EQ(sprite->getContentSize(), Size(40, 10));
    expectLooks({{{85, 100}, 'g'}, {{115, 100}, 'g'}, {{125, 100}, 'k'}});
}

TEST_F(engine_drawing, NineSliceStretchesOnlyItsMiddle) {
    pictures::paint("panel.png", {"rgr", "gbg", "wgw"});
    auto* panel = show(NineSlice::create("panel.png", {10, 10, 10, 10}), {200, 200});
    // The panel now covers 150 to 250 and 170 to 230. Its corners keep their 10 pixels, the edges
    // stretch in one direction, and the blue middle fills 160 to 240 by 180 to 220.
    panel->setContentSize({100, 60});
    expectLooks({{{155, 225}, 'r'}, {{245, 225}, 'r'}, {{155, 175}, 'w'}, {{245, 175}, 'w'}});
    expectLooks({{{170, 225}, 'g'}, {{155, 200}, 'g'}, {{170, 185}, 'b'}, {{230, 215}, 'b'}});
}

TEST_F(engine_drawing, ClipsNestAndEndWithTheirNode) {
    auto box = [](Colour colour, Rect at) {
        auto* layer = ColourLayer::create(colour, at.size());
        layer->setPosition(at.origin());
        return layer;
    };
    auto* outer = show(box(Colour::red, {}), {100, 100});
    outer->setContentSize({100, 100});
    outer->setClipping(true);
    auto* inner = box(Colour::green, {50, 50, 100, 100});
    inner->setClipping(true);
    outer->addChild(inner);
    // The band would reach from x 130 to 330. The inner clip begins at 150 and the outer one ends
    // at 200, so 140 stays red and 205 black. The white box outside both must still be drawn,
    // which shows that the clips have ended.
    inner->addChild(box(Colour::blue, {-20, 20, 200, 10}));
    show(box(Colour::white, {0, 0, 10, 10}), {210, 210});
    expectLooks({{{110, 110}, 'r'},
                 {{160, 160}, 'g'},
                 {{190, 175}, 'b'},
                 {{140, 175}, 'r'},
                 {{205, 175}, 'k'},
                 {{215, 215}, 'w'}});
}

// A mask at opacity 0 carries visible buttons.
TEST_F(engine_drawing, ColourAndOpacityStayWithTheirNodeUnlessPassedOn) {
    auto* mask = show(ColourLayer::create(Colour::red, {100, 100}), {100, 100});
    mask->addChild(ColourLayer::create(Colour::white, {20, 20}));
    mask->setOpacity(0);
    expectLooks({{{110, 110}, 'w'}, {{150, 150}, 'k'}});
    // Passed on, the mask's opacity of 0 hides the white child too. At full opacity the child
    // takes on the mask's colour, and white under red shows red.
    mask->setCascade(true);
    expectLooks({{{110, 110}, 'k'}});
    mask->setOpacity(255);
    expectLooks({{{110, 110}, 'r'}});
}

TEST_F(engine_drawing, BackgroundLoadingTellsOnTheMainThreadWhenAllAreThere) {
    pictures::paint("later1.png", {"r"});
    pictures::paint("later2.png", {"g"});
    bool done = false;
    // never.png does not exist and must not hold up the answer for the other two.
    textures::loadInBackground({"later1.png", "never.png", "later2.png"}, [&] {
        EXPECT_TRUE(FrameLoop::get().isMainThread());
        EXPECT_TRUE(textures::isLoaded("later1.png") && textures::isLoaded("later2.png"));
        done = true;
    });
    EXPECT_FALSE(done);
    // The answer needs frames to arrive, and after 500 rounds of 10 milliseconds the wait is given
    // up.
    for (int i = 0; i < 500 && !done; ++i) {
        std::this_thread::sleep_for(std::chrono::milliseconds(10));
        FrameLoop::get().frame(0.01f);
    }
    EXPECT_TRUE(done);
}

TEST_F(engine_drawing, PicturesLeaveWithTheLastSceneThatShowsThem) {
    for (const char* name : {"old.png", "shared.png"}) {
        pictures::paint(name, {"r"});
        show(Sprite::create(name), {});
    }
    // The new scene is posted and takes over during the frames below. It already holds shared.png
    // when the old scene goes, so only old.png loses its last user.
    FrameLoop::get().runOnMainThread([] {
        Scene* next = Scene::create();
        next->addChild(Sprite::create("shared.png"));
        Stage::get().showScene(next);
    });
    for (int i = 0; i < 2; ++i) FrameLoop::get().frame(0.01f);
    EXPECT_FALSE(textures::isLoaded("old.png"));
    EXPECT_TRUE(textures::isLoaded("shared.png"));
}

TEST_F(engine_drawing, ABurstOfParticlesSendsAllAndEnds) {
    pictures::paint("effect/dot.png", {"w"});
    // The sheet names its texture relative to its own folder: dot.png is found as effect/dot.png.
    pictures::write(
        "effect/burst.plist",
        "<plist><dict><key>texture</key><string>dot.png</string><key>maxParticles</key><integer>50</integer>"
        "<key>duration</key><real>0.1</real><key>life</key><real>0.5</real>"
        "<key>startColour</key><string>255,255,255,255</string></dict></plist>");
    EXPECT_EQ(Particles::create("effect/none.plist"), nullptr);
    Particles* burst = show(Particles::create("effect/burst.plist"), {100, 100});
    // After 0.15 seconds the burst of 0.1 is over, but no particle has reached its life of 0.5, so
    // about all 50 are there. After 0.75 seconds the last one, born by 0.1 and gone by 0.6, has
    // ended.
    for (int i = 0; i < 15; ++i) FrameLoop::get().frame(0.01f);
    EXPECT_NEAR(burst->getCount(), 50, 1);
    for (int i = 0; i < 60; ++i) FrameLoop::get().frame(0.01f);
    EXPECT_EQ(burst->getCount(), 0);
}
