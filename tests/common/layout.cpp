/*
 * Holds the helpers that place, measure and colour things to fixed numbers, with the shared
 * UIAdapter as the usual way in. A test builds a few nodes, lets a helper act on them and reads
 * back position, size, colour or text. Tables of cases run through one loop that prints the input
 * on failure. Lengths handed to the adapter come out doubled in the expectations, so an offset of
 * 8 counts as 16.
 */
#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/DrawnPieces.h"
#include "UI/common/kit/PlayFrames.h"
#include "UI/common/widgets/FighterFaceSprite.h"
#include "UI/common/widgets/MultiColorLabel.h"
#include "UI/common/widgets/StrokeLabel.h"
#include "draw/Sprite.h"
#include "tests/common/Screens.h"

class common_layout : public ScreenTest {
protected:
    UIAdapter* ui = UIAdapter::sharedUIAdapter();
};

TEST_F(common_layout, DocksAgainstEdgesAndCorners) {
    Node* parent = add(Node::create());
    parent->setContentSize({960, 640});
    Sprite* sprite = Sprite::create();
    parent->addChild(sprite);
    struct Case {
        Size size;
        float x, y;
        DockType type;
        Point at;
    };
    // Positions are those of the sprite's middle: at the lower right, 960 - 25 - 16 = 919 and 25 +
    // 16 = 41. At the top, 640 - 20 - 10 = 610, while x stays at 480 despite its offset. The type
    // made from 9 must really write (0, 0), since the sprite still stands at (100, 590) from the
    // case before.
    for (const Case& c : {Case{{100, 40}, 10, 5, DockType_Top, {480, 610}},
                          {{50, 50}, 8, 8, DockType_CornerBR, {919, 41}},
                          {{200, 100}, 0, 0, DockType_CornerTL, {100, 590}},
                          {{200, 100}, 3, 3, DockType(9), {0, 0}}}) {
        sprite->setContentSize(c.size);
        ui->dock(sprite, c.x, c.y, c.type);
        EXPECT_EQ(sprite->getPosition(), c.at) << c.type;
    }
    // Layers are placed by their corner, which lands so that the middle is docked.
    Layer* layer = ui->createLayer(100, 50);
    parent->addChild(layer);
    // On the stage the layer measures 200 x 100, so its middle goes to (100, 590) and its corner
    // to (0, 540).
    ui->dock(layer, 0, 0, DockType_CornerTL);
    EXPECT_EQ(layer->getPosition(), Point(0, 540));
    parent->setContentSize({961, 640});
    // The odd width gives 961 / 2 - 100 = 380.5, which has to come out as the whole number 380.
    ui->setLayerPosition(layer, 50, 50);
    EXPECT_EQ(layer->getPosition(), Point(380, 270));
}

TEST_F(common_layout, TextsKeepRoomForTheirLines) {
    // The height asked for is too low for the text and gives way to the lines: 34 for one, 30 more
    // for the second.
    EXPECT_EQ(ui->createTextLabel("a", 100, 10, 12, Align::Left, false, 2)->getContentSize(), Size(200, 64));
    EXPECT_EQ(ui->createTextLabel("a", 0, 10, 12)->getContentSize().height, 34);

    StrokeLabel* name = ui->createStrokeLabel("短", 0, 12, 12);
    Size first = name->getContentSize();
    // A longer text must not widen the label, or whatever was laid out beside it would no longer
    // fit.
    name->setString("长得多的名字");
    EXPECT_EQ(name->getContentSize(), first);
    // One ASCII letter, one character of several bytes and one byte that is invalid in UTF-8 make
    // a piece each.
    EXPECT_EQ(ui->splitString("a中\xff").size(), 3u);
}

TEST_F(common_layout, RunsColourTheFirstPlaceTheyFit) {
    const Colour red = Colour::red, blue = Colour::blue, green = Colour::green, white = Colour::white;
    struct Case {
        const char* text;
        std::vector<MultiColorInforText> runs;
        std::vector<Colour> colours;
    };
    // The text is read from the left, and characters taken by a run are spent. In the second case
    // "ab" takes places 0 and 1, so "b好", which would begin at 1, finds no place. A run cut off by
    // the end of the text still colours what is there, as "cd" does with c. Without runs the text
    // is white, not the green passed in.
    for (const Case& c : {Case{"ab好ab", {{"ab", red}}, {red, red, green, red, red}},
                          {"ab好ab", {{"b好", red}, {"ab", blue}}, {blue, blue, green, blue, blue}},
                          {"abc", {{"cd", red}}, {green, green, red}},
                          {"abc", {{"b", red}}, {green, red, green}},
                          {"ab", {}, {white, white}}}) {
        auto* label = MultiColorLabel::createWithMultiColor(c.text, 24, green, c.runs, 1000);
        std::vector<Colour> colours;
        for (const auto& child : label->getChildren()) colours.push_back(child->getColour());
        EXPECT_EQ(colours, c.colours) << c.text;
    }
}

TEST_F(common_layout, ANewLineBeginsBehindTheCharacterThatReachesTheEdge) {
    const float character = MultiColorLabel::createWithMultiColor("好", 24, Colour::white, {}, 1000)
                                ->getChildren()[0]
                                ->getContentSize()
                                .width;
    // The third character begins at 2 widths, before the edge at 2.5, and stays although it ends
    // at 3; the fourth goes down.
    auto* question = MultiColorLabel::createWithMultiColor("是确定?", 24, Colour::white, {}, character * 2.5f);
    std::vector<bool> isOnFirstLine;
    for (const auto& child : question->getChildren())
        isOnFirstLine.push_back(child->getPositionY() == question->getChildren()[0]->getPositionY());
    EXPECT_EQ(isOnFirstLine, (std::vector{true, true, true, false}));
}

TEST_F(common_layout, ColoursOfPotentialTurnAtTheirSteps) {
    // A step includes its lower bound, as 1.0 shows, but 1.8 still belongs to the step below and
    // only 1.81 reaches the last colour.
    for (auto [potential, colour] : std::vector<std::pair<float, Colour>>{{0.99f, {54, 255, 0}},
                                                                          {1.0f, {11, 218, 255}},
                                                                          {1.2f, {226, 63, 255}},
                                                                          {1.8f, {255, 240, 0}},
                                                                          {1.81f, {247, 141, 37}}})
        EXPECT_EQ(ui->getColorByFighterPotential(potential), colour) << potential;
}

TEST_F(common_layout, NamesOfFramesAreNoFormats) {
    EXPECT_EQ(numberedFrame("pending_%04d.png", 7), "pending_0007.png");
    EXPECT_EQ(numberedFrame("num_%d.png", 12), "num_12.png");
    // Just the number's own placeholder is replaced; handing such a name to printf as its format
    // would read arguments that do not exist.
    EXPECT_EQ(numberedFrame("%s%n_%02d.png", 1), "%s%n_01.png");
    // The smallest int has no positive counterpart in int, so a count that simply negates it would
    // overflow. It is written as a difference because 2147483648 is no int literal.
    EXPECT_EQ(digitCount(-2147483647 - 1), 10);
}

// A download may have stopped half way; whoever waits for the end must not wait for ever.
TEST_F(common_layout, AnimationWithoutFramesStillEnds) {
    int ended = 0;
    WeakPtr<Sprite> sprite = add(playFrames({"zzz/missing.plist", "missing_%04d.png", 5},
                                            {.end = [&](Node*) { ++ended; }, .removeAtEnd = true}));
    // The end is not told from within playFrames, so the caller has its sprite in hand before the
    // callback runs.
    EXPECT_EQ(ended, 0);
    frame();
    frame();
    EXPECT_EQ(ended, 1);
    EXPECT_FALSE(sprite);
}

TEST_F(common_layout, WorldRectOfAPortraitLiesAroundItsPlaceWhateverItsScale) {
    Node* portrait = FighterFaceSprite::create("", "common/item_bk5.png");
    scene()->addChild(portrait);
    portrait->setPosition(300, 200);
    const Size size = portrait->getContentSize();
    EXPECT_EQ(ui->getWorldRect(portrait).centre(), Point(300, 200));
    portrait->setScale(2);
    EXPECT_EQ(ui->getWorldRect(portrait).size(), size);
}
