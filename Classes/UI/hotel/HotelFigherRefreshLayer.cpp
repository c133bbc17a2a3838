/*
 * Plays the reveal as a chain of motions in which the end of one step calls the next: the cards
 * slide in one by one, turn one by one, and a white flash closes the layer. The fighter ids are
 * copied from the model into the card tags at the start, and class, face and effects are all taken
 * from the tag afterwards.
 */
#include "UI/hotel/HotelFigherRefreshLayer.h"

#include <cstdlib>

#include "UI/common/kit/ScreenKit.h"
#include "UI/hotel/HotelPieces.h"
#include "base/Log.h"
#include "draw/Particles.h"
#include "logic/DataManager.h"
#include "logic/records/Hotel.h"
#include "logic/rules/HotelRules.h"
#include "scene/Motions.h"
#include "scene/Stage.h"

namespace {
// Grows over its time, and leaves the node where it was.
class ShakeAction : public Motion {
public:
    static ShakeAction* create(float seconds, float strength) {
        return autoreleased(new ShakeAction(seconds, strength));
    }

    void start(Node* node) override {
        Motion::start(node);
        // Taken at the start and not on creation, because in a sequence the node may have moved in
        // between.
        home_ = node->getPosition();
    }
    // Each jolt is measured from home_, so they do not add up. With strength 10 and a share of 0.5
    // the node is at most 5 off on either axis.
    void update(float share) override { node()->setPosition(home_ + Point(jolt(), jolt()) * share); }
    void stop() override { node()->setPosition(home_); }

private:
    ShakeAction(float seconds, float strength) : Motion(seconds), strength_(strength) {}
    // Maps the random number from 0..1 to -1..1 and then scales it, so the result lies between
    // -strength_ and strength_.
    float jolt() const { return (float(std::rand()) / float(RAND_MAX) * 2 - 1) * strength_; }

    float strength_;
    Point home_;
};

// The tag is the fighter, 0 where he has been recruited.
int classOf(const Node* card) {
    // A recruited place has no fighter to look up. It counts as green and so gets the plain turn
    // without a shake.
    return card->getTag() ? HotelRules::classOf(card->getTag()) : HotelRules::Green;
}

void playParticles(Node* card, const char* name, int z) {
    if (!card->getTag()) return;
    // When no particles can be created the effect is left out and the turn goes on.
    if (Particles* particles = Particles::create(format("particle/%s.plist", name))) put(card, particles, {50, 50}, z);
}

void playShakeEffect(Node* card) {
    playParticles(card, format("shake_%d", classOf(card)).c_str(), 10);
}

void playBoomEffect(Node* card) {
    playParticles(card, format("boomColor_%d", classOf(card)).c_str(), -10);
    playParticles(card, format("boompoint_%d", classOf(card)).c_str(), -10);
    if (classOf(card) == HotelRules::Orange) playParticles(card, "boomColor_4_1", -8);
}

// Mirrored, as the turned card is.
void showFace(Node* card) {
    put(card, hotel::card(card->getTag()), {50, 50}, 2)->setScaleX(-1);
}
}  // namespace

void HotelFigherRefreshLayer::init() {
    const Size window = Stage::get().getSize();
    setContentSize(window);
    setPosition(0, 0);
    // At once, or the new offer would be seen for a frame before it is revealed.
    setVisible(true);
    addChild(backdrop_ = ColourLayer::create({0, 0, 0}, window));
    for (const HotelList& offer : model().getHotelData().fighters) {
        Sprite* card = Sprite::create("hotel/cardBack.jpg");
        backdrop_->addChild(card, 10, offer.fighterId);
        // Half its width and one unit more to the left of the edge, so the card starts out of
        // sight.
        card->setPosition(-card->getContentSize().width / 2 - 1, window.height / 2);
        cards_.push_back(card);
    }
    doNextCardMove(0);
}

void HotelFigherRefreshLayer::doNextCardMove(size_t index) {
    // An empty offer passes straight through both chains to the flash, so the layer still closes.
    if (index >= cards_.size()) return doNextCardFlip(0);
    const Size window = getContentSize();
    // The cards split the width evenly with a gap at both ends: with an offerSize of 6 and a
    // window 840 wide they stand at 120, 240 and so on up to 720.
    const Point place(window.width / (HotelRules::offerSize + 1) * float(index + 1), window.height / 2);
    // The time grows with the way but is capped: x 48 takes 0.1 seconds, and from x 86.4 on it is
    // 0.18.
    cards_[index]->runMotion(Sequence::create({Ease::sineOut(MoveTo::create(std::min(place.x / 480, 0.18f), place)),
                                               Call::create({this, [this, index] { doNextCardMove(index + 1); }})}));
}

void HotelFigherRefreshLayer::doNextCardFlip(size_t index) {
    if (index >= cards_.size()) return flashAndGoBack();
    cards_[index]->runMotion(Sequence::create(
        {createNextFlipAction(cards_[index]), Call::create({this, [this, index] { doNextCardFlip(index + 1); }})}));
}

Motion* HotelFigherRefreshLayer::createNextFlipAction(Node* card) {
    // The face is put on when the width has shrunk to 0, so the change of picture is not seen.
    const auto turnAway = [](float seconds) {
        return Sequence::create({Parallel::create({SkewTo::create(seconds, 0, 12), ScaleTo::create(seconds, 0, 1)}),
                                 Call::create(showFace)});
    };
    const auto turnBack = [](float size) {
        // The width ends negative, which mirrors the card. The face was mirrored by showFace, so
        // the two cancel out and it reads the right way round.
        return Parallel::create({SkewTo::create(0.12f, 0, 0), ScaleTo::create(0.22f, -size, size)});
    };
    const auto shake = [](float seconds, float strength) {
        return Sequence::create({Call::create(playShakeEffect), ShakeAction::create(seconds, strength)});
    };
    // Green and blue cards only turn, purple ones shake for half a second before that. The null
    // entry stands for the missing shake.
    if (classOf(card) != HotelRules::Orange)
        return Sequence::create({classOf(card) == HotelRules::Purple ? shake(0.5f, 10) : nullptr, turnAway(0.12f),
                                 Call::create(playBoomEffect), turnBack(1)});
    const auto shakeBackdrop = [this] { backdrop_->runMotion(ShakeAction::create(0.15f, 30)); };
    // An orange card swells to 2.5 times its size while turning back, then drops to normal in 0.1
    // seconds. The backdrop, which carries all the cards, shakes as it lands.
    return Sequence::create({shake(0.7f, 15), turnAway(0.09f), turnBack(2.5f), ScaleTo::create(0.1f, -1, 1),
                             Call::create({this, shakeBackdrop}), Call::create(playBoomEffect)});
}

void HotelFigherRefreshLayer::flashAndGoBack() {
    ColourLayer* flash = ColourLayer::create(Colour::white, getContentSize());
    addChild(flash, 80);
    // Starts invisible and waits 1.5 seconds, so the open cards can be looked at. The layer closes
    // only when the white is full.
    flash->setOpacity(0);
    flash->runMotion(
        Sequence::create({Delay::create(1.5f), FadeTo::create(0.5f, 255), Call::create({this, &Dialog::close})}));
}

// Also when the scene goes in the middle of the show.
void HotelFigherRefreshLayer::onExit() {
    // HotelDlg starts a show whenever an offer arrives with this flag set. If it stayed set, the
    // next plain offer would be revealed as well.
    model().hotelRefreshPending() = false;
    Dialog::onExit();
}
