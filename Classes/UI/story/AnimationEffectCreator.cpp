/*
 * Turns the calls of a story script into motions and starts them on the actors. Building and
 * playing are two separate passes: calls first fill the queues and the actors' lists, and later
 * each motion takes the next record of its queue when its turn comes. Each kind of record
 * therefore has to be prepared in the order in which its motions will run, across all actors. The
 * motions share one State by plain pointer and reach the scene through a weak pointer, so they do
 * nothing to a scene that is gone.
 */
#include "UI/story/AnimationEffectCreator.h"

#include <algorithm>
#include <cmath>

#include "UI/common/base/SoundLogic.h"
#include "UI/common/kit/AnimationHelper.h"
#include "UI/common/kit/PlayFrames.h"
#include "UI/story/AnimationEffectScene.h"
#include "UI/story/StoryDialog.h"
#include "UI/story/Subtitle.h"
#include "audio/Audio.h"
#include "base/Log.h"
#include "draw/Label.h"
#include "draw/Sprite.h"
#include "files/Files.h"
#include "logic/GameLogic.h"
#include "scene/Layer.h"
#include "scene/Motions.h"
#include "time/FrameLoop.h"
#include "time/Scheduler.h"

namespace {
struct MoveConfig {
    float distance, duration, speed;
    int mode;
};
struct ScaleConfig {
    float scale, duration;
    Point anchor;
};
struct SubtitleConfig {
    RefPtr<Label> label;
    float secondsPerLetter;
    Point place;
};
struct DlgConfig {
    std::string text;
    float time;
    int headId;
    std::string name, direction;
    int type;
};
struct BubbleConfig {
    int kind;
    Point place;
};

// What the script has prepared, in its order. Motions that are built read along, for their timing, and motions that
// run take what is to be drawn. A script may also prepare a step itself; the next motion then takes that one.
template <class Record>
class Queue {
public:
    void add(Record record) { records_.push_back(std::move(record)); }
    // Reading ahead has its own counter and takes nothing away from run. With two dialogs queued,
    // two calls of build see the first and the second, and run still starts at the first.
    const Record* build() { return next(built_); }
    const Record* run() { return next(run_); }

private:
    // Past the last record the result is null and the counter stays, so a record added later is
    // still found. The pointer leads into the vector and holds only until the next add or until
    // the story is emptied; use it at once.
    const Record* next(size_t& counter) { return counter < records_.size() ? &records_[counter++] : nullptr; }

    std::vector<Record> records_;
    size_t built_ = 0, run_ = 0;
};

// These look at their sheet's picture from the other side.
bool isMirrored(const std::string& direction) {
    return direction == "sw" || direction == "ne";
}
}  // namespace

Actor::Actor() : sprite_(Sprite::create()) {}
Actor::~Actor() = default;

Actor* Actor::create() {
    return autoreleased(new Actor);
}

Sprite* Actor::getActor() const {
    return sprite_;
}

// Motions capture a pointer to this, so it has to outlive them. What belongs to a single story
// sits in play and is emptied in one assignment; the members after it carry over from story to
// story.
struct AnimationEffectCreator::State {
    // Of one story
    struct Play {
        // Set by createActor and read by animation, which is how a motion gets its pictures
        // without being told its actor.
        int model = 0;
        // Keeps the actors alive until playAllAction has started them and the story is emptied,
        // whether or not the script still holds them.
        std::vector<RefPtr<Actor>> actors;
        std::vector<RefPtr<Motion>> running;
        Queue<DlgConfig> dialogs;
        Queue<BubbleConfig> bubbles;
        Queue<ScaleConfig> zooms;
        Queue<MoveConfig> moves;
        Queue<SubtitleConfig> subtitles;
        Queue<std::string> sounds;
    } play;

    WeakPtr<AnimationEffectScene> player;
    // Lasts beyond a story: a script that sets no fade time gets that of the story before, or 3
    // seconds at first.
    float fadeDuration = 3;
    int endMusic = 0;

    // Frames of the actor made last; one pass takes a second. Null without frames.
    Motion* animation(ActorAction action, const std::string& direction, int times = 1) const {
        // Model 12 running (4) to "se" gives the name "12a", the sheet "zzz/player/12a.plist" and
        // frames such as "12a_4_01.png". For a direction other than the four, the sheet stays
        // empty and the plain name is used.
        std::string name = std::to_string(play.model), sheet;
        // These two are on the model's second sheet.
        if (direction == "se" || direction == "sw") name += "a";
        if (direction == "se" || direction == "sw" || direction == "nw" || direction == "ne")
            sheet = "zzz/player/" + name + ".plist";
        auto frames = loadFrames({.sheet = sheet,
                                  .format = format("%s_%d_", name.c_str(), action) + "%02d.png",
                                  .last = 500,
                                  .stopsAtGapFrom = 1});
        if (frames.empty()) return nullptr;
        // The time of a frame depends on their number, so that a pass comes to one second: 8
        // frames stand 0.125 seconds each. Callers rely on this when they pass seconds as the
        // number of passes.
        return Repeat::create(AnimationHelper::getSingleton()->createFramesAction(frames, 1 / float(frames.size())),
                              times);
    }

    // Does something to the player's layers when its turn comes, and lasts a while.
    template <class Step>
    Motion* step(float seconds, Motion* beside, Step act) {
        // All three begin together. The delay doesn't hold act back; it only gives the step its
        // length, so that what follows in the actor's list waits. If beside takes longer than the
        // delay, beside decides the length.
        return Parallel::create({beside, Delay::create(seconds), Call::create([this, act] {
                                     // The strong reference keeps the scene alive while act works
                                     // on it. When the scene has already gone, act is skipped.
                                     if (RefPtr<AnimationEffectScene> scene = player.get()) act(*scene);
                                 })});
    }
};

AnimationEffectCreator::AnimationEffectCreator() : state_(new State) {}
AnimationEffectCreator::~AnimationEffectCreator() {
    delete state_;
}

AnimationEffectCreator* AnimationEffectCreator::get() {
    // Created at the first call and not deleted here, which is what lets the motions keep a plain
    // pointer to its state.
    static auto* creator = new AnimationEffectCreator;
    return creator;
}

// Whoever asks for it starts anew.
AnimationEffectCreator* AnimationEffectCreator::sharedAnmationEffectCreator() {
    get()->state_->play = {};
    return get();
}

void AnimationEffectCreator::setAnmiationEffectScene(AnimationEffectScene* player) {
    // To be called after sharedAnmationEffectCreator: fetching the creator empties play but leaves
    // this pointer at the former scene.
    state_->player = player;
}

void AnimationEffectCreator::leave(AnimationEffectScene* player) {
    // Without the comparison, a scene that leaves late would wipe the actors and queues of the
    // story that has replaced it.
    if (get()->state_->player == player) get()->state_->play = {};
}

// --- Actors

Actor* AnimationEffectCreator::createActor(int id) {
    // The first ten ids all stand for the player.
    const int model = id >= 0 && id <= 9 ? GameLogic::sharedGameLogic()->getMyFlyID() : id;
    // Motions built from here on use this model. After actors 20 and 30 have been made, actorIdle
    // gives the frames of 30, even if the motion is then put into the list of 20; so build an
    // actor's motions before making the next actor.
    state_->play.model = model;
    spriteFrames::addSheet(format("zzz/player/%d.plist", model));
    Actor* actor = Actor::create();
    actor->getActor()->setFrame(spriteFrames::get(format("%d_%d_%02d.png", model, Type_Idle, 1)));
    // The tag keeps the id that the script gave, not the model: id 3 shows the player's own model
    // but is still tagged 3.
    actor->getActor()->setTag(id);
    state_->play.actors.push_back(actor);
    return actor;
}

Motion* AnimationEffectCreator::actorMove(float seconds, Point to, const std::string& direction) {
    return Sequence::create(
        {FlipX::create(isMirrored(direction)),
         Parallel::create({state_->animation(Type_Run, direction, int(seconds)), MoveTo::create(seconds, to)})});
}

Motion* AnimationEffectCreator::actorAttck(const std::string& direction) {
    return Sequence::create({FlipX::create(isMirrored(direction)), state_->animation(Type_Attack, direction)});
}

// The count is cut to whole passes of a second each, so 2.5 idles for 2 seconds.
Motion* AnimationEffectCreator::actorIdle(float count, const std::string& direction) {
    return Sequence::create(
        {FlipX::create(isMirrored(direction)), state_->animation(Type_Idle, direction, int(count))});
}

// That these two never turn a mirrored actor back came with the game.
Motion* AnimationEffectCreator::actorCast(const std::string& direction) {
    return Sequence::create(
        {isMirrored(direction) ? FlipX::create(true) : nullptr, state_->animation(Type_Cast, direction)});
}

Motion* AnimationEffectCreator::actorInjure(const std::string& direction) {
    return Sequence::create(
        {isMirrored(direction) ? FlipX::create(true) : nullptr, state_->animation(Type_Injure, direction)});
}

// --- Camera

void AnimationEffectCreator::setMoveConfig(float seconds, float distance, int mode, float speed) {
    // The braces follow the order of the fields in MoveConfig, which isn't that of the parameters.
    // Three of the fields are floats, so the compiler wouldn't notice a swap.
    state_->play.moves.add({distance, seconds, speed, mode});
}

Motion* AnimationEffectCreator::animationSceneMove(float seconds, float distance, int mode, float speed,
                                                   Motion* beside) {
    // Queued even though the values are at hand, because a script may have called setMoveConfig
    // itself. The motion then runs with that earlier record, while the length of the step still
    // comes from the arguments here.
    setMoveConfig(seconds, distance, mode, speed);
    return state_->step(seconds, beside, [state = state_](AnimationEffectScene& scene) {
        const MoveConfig* move = state->play.moves.run();
        if (!move) return;
        const bool sideways = move->mode == 2;
        const Point by = sideways ? Point(move->distance, 0) : Point(0, move->distance);
        // Action and background layer shift by the same amount, so actors keep their place in the
        // scenery; dialogs and the mask, in other layers, stay put. The target is reckoned from
        // the position at run time, so successive moves add up: 100 and then 50 end at 150.
        for (Node* layer : {scene.getActionLayer(), scene.getBackgroundLayer()}) {
            Motion* motion = MoveTo::create(move->duration, layer->getPosition() + by);
            // That the speed counts only up and down came with the game.
            layer->runMotion(sideways ? motion : Speed::create(motion, move->speed));
        }
    });
}

// Gives the node's place as a share of the scene, the form that an anchor needs: x 240 in a scene
// 960 wide is 0.25. Without a node, or before a scene with a size is set, it gives the centre.
Point AnimationEffectCreator::getScalePoint(Node* node) {
    const Size size = state_->player ? state_->player->getContentSize() : Size();
    if (!node || size.width <= 0 || size.height <= 0) return {0.5f, 0.5f};
    return {node->getPositionX() / size.width, node->getPositionY() / size.height};
}

void AnimationEffectCreator::setScaleConfig(Point anchor, float seconds, float scale) {
    state_->play.zooms.add({scale, seconds, anchor});
}

Motion* AnimationEffectCreator::animationSceneScale(Point anchor, float seconds, float scale, Motion* beside) {
    setScaleConfig(anchor, seconds, scale);
    return state_->step(seconds, beside, [state = state_](AnimationEffectScene& scene) {
        const ScaleConfig* zoom = state->play.zooms.run();
        if (!zoom) return;
        for (Node* layer : {scene.getActionLayer(), scene.getBackgroundLayer()}) {
            // Both layers need the same anchor, or they would grow away from different points and
            // the actors would slide over the background. The scale is a final value, not a factor
            // on the present one, so a scale of 1 brings the camera back.
            layer->setAnchor(zoom->anchor);
            layer->runMotion(ScaleTo::create(zoom->duration, zoom->scale));
        }
    });
}

void AnimationEffectCreator::setFadeConfig(float seconds) {
    // Not queued, unlike the other settings. Fades read it when they run, so if a script sets it
    // several times while building, the last value counts for all of them.
    state_->fadeDuration = seconds;
}

// The mask is a black layer above everything else, so fading it in darkens the scene. The fade
// starts with the step and takes fadeDuration; the argument says only how long the actor's list
// waits.
Motion* AnimationEffectCreator::animationSceneFadeIn(float delay, Motion* beside) {
    return state_->step(delay, beside, [state = state_](AnimationEffectScene& scene) {
        scene.getMaskLayer()->runMotion(FadeIn::create(state->fadeDuration));
    });
}

// Takes the black mask away again and shows the scene; the timing works as in
// animationSceneFadeIn.
Motion* AnimationEffectCreator::animationSceneFadeOut(float delay, Motion* beside) {
    return state_->step(delay, beside, [state = state_](AnimationEffectScene& scene) {
        scene.getMaskLayer()->runMotion(FadeOut::create(state->fadeDuration));
    });
}

// --- Words

void AnimationEffectCreator::setSubtitleConfig(Label* label, float secondsPerLetter, Point place) {
    // The queue holds a reference to the label, so it lives until its subtitle runs, even if the
    // script lets go of it.
    if (label) state_->play.subtitles.add({label, secondsPerLetter, place});
}

Motion* AnimationEffectCreator::animationSubtitleScene(Motion* beside) {
    // The label must be queued before this call, as its text sets the length of the step. Ten
    // Chinese letters are 30 bytes; at 0.1 seconds a letter that makes 0.1 * 30 / 2.5 + 1 = 2.2
    // seconds. With nothing queued the length is 0.
    const SubtitleConfig* built = state_->play.subtitles.build();
    // Somewhat longer than the typing takes, since a Chinese letter has three bytes.
    const float seconds = built ? built->secondsPerLetter * float(built->label->getString().size()) / 2.5f + 1 : 0;
    return state_->step(seconds, beside, [state = state_](AnimationEffectScene& scene) {
        if (const SubtitleConfig* next = state->play.subtitles.run())
            scene.getMaskLayer()->runMotion(Subtitle::create(next->label, next->secondsPerLetter, next->place));
    });
}

void AnimationEffectCreator::setDlgConfig(const std::string& text, float seconds, int headId, const std::string& name,
                                          const std::string& direction, int type) {
    state_->play.dialogs.add({text, seconds, headId, name, direction, type});
}

Motion* AnimationEffectCreator::openDlg() {
    const DlgConfig* built = state_->play.dialogs.build();
    // The actor idles as long as the panel is to be seen: one second to rise, the time of the
    // dialog, one second to sink. A dialog of 3 seconds thus takes 5 passes of idling.
    return state_->step(0, built ? actorIdle(built->time + 2, built->direction) : nullptr,
                        [state = state_](AnimationEffectScene& scene) {
                            const DlgConfig* next = state->play.dialogs.run();
                            if (!next) return;
                            Sprite* panel = storyDialog(next->text, next->headId, next->name, next->type);
                            scene.getMenuLayer()->addChild(panel);
                            // It hangs below the window by its upper edge. The 280 points that it sinks deeper in the
                            // end came with the game.
                            const float height = std::floor(panel->getContentSize().height);
                            // The rise is relative and the sinking goes to a fixed place: a panel
                            // 200 high moves from 0 to 200 and ends at -480. At the end only its
                            // children are removed, and the panel itself stays in the menu layer.
                            panel->runMotion(Sequence::create(
                                {Ease::exponentialOut(MoveBy::create(1, {0, height})), Delay::create(next->time),
                                 Ease::exponentialOut(MoveTo::create(1, {0, -height - 280})),
                                 Call::create([](Node* emptied) { emptied->removeAllChildren(); })}));
                        });
}

void AnimationEffectCreator::setBubbleConfig(Actor* actor, int kind, float) {
    // The place is read now, while the script builds, so moves that the actor makes later don't
    // shift the bubble. Without an actor it is the origin.
    state_->play.bubbles.add({kind, actor ? actor->getActor()->getPosition() : Point()});
}

Motion* AnimationEffectCreator::openBubble() {
    // Takes no time in the actor's list: the bubble runs its own motion, and the next motion
    // follows at once.
    return state_->step(0, nullptr, [state = state_](AnimationEffectScene& scene) {
        const BubbleConfig* next = state->play.bubbles.run();
        if (!next) return;
        Sprite* bubble = storyBubble(next->kind);
        scene.getMenuLayer()->addChild(bubble);
        bubble->setPosition(next->place);
    });
}

// --- Sound

void AnimationEffectCreator::playMusic() {
    SoundLogic::sharedSoundLogic()->playSceneMusic(/*respectSwitch*/ false);
}

void AnimationEffectCreator::setMusicEffectConfig(const std::string& path) {
    state_->play.sounds.add(path);
}

Motion* AnimationEffectCreator::playAudioEffect(const std::string& path, Motion*) {
    setMusicEffectConfig(path);
    // Plays the next path in the queue, which is the one given here only if sounds run in the
    // order in which they were built. It doesn't go through step, so it needs no scene.
    return Call::create([state = state_] {
        const std::string* next = state->play.sounds.run();
        if (!next) return;
        if (files::exists(*next))
            audio::playEffect(*next);
        else
            logLine("no file!");
    });
}

// --- The actors' lists

void AnimationEffectCreator::addBackActionToArray(Actor* actor, Motion* motion) {
    if (actor && motion) actor->motions.push_back(motion);
}

void AnimationEffectCreator::insertActionToArray(Actor* actor, Motion* motion, int index) {
    // An index equal to the size is allowed and appends; anything beyond would be an invalid place
    // in the vector, and the call then does nothing.
    if (actor && motion && index >= 0 && index <= int(actor->motions.size()))
        actor->motions.insert(actor->motions.begin() + index, motion);
}

void AnimationEffectCreator::reomveBackActionFromArray(Actor* actor) {
    if (actor && !actor->motions.empty()) actor->motions.pop_back();
}

void AnimationEffectCreator::removeActionFromArrayByIndex(Actor* actor, int index) {
    if (actor && index >= 0 && index < int(actor->motions.size())) actor->motions.erase(actor->motions.begin() + index);
}

int AnimationEffectCreator::getActionArraySize() const {
    // Counts the lists that playAllAction has started, one for each actor, not the motions in a
    // list. It is 0 before the start and doesn't fall when a list is through.
    return int(state_->play.running.size());
}

void AnimationEffectCreator::playAllAction() {
    for (const auto& actor : state_->play.actors) {
        // Has to come last, since it takes the actor off the stage once his list is done. An actor
        // with an empty list therefore goes as soon as he starts.
        actor->motions.push_back(RemoveSelf::create());
        Motion* sequence = Sequence::create({actor->motions.begin(), actor->motions.end()});
        state_->play.running.push_back(sequence);
        actor->getActor()->runMotion(sequence);
    }
}

// The clock is everybody's: windows would not appear while it stands still.
void AnimationEffectCreator::setActionSpeed(float speed) {
    constexpr float slowest = 0.1f, fastest = 10;
    // The scene sets the clock back to 1 when it leaves. A speed set without a scene on the stage
    // would have nobody to undo it, and the whole game would keep it.
    if (!state_->player || !state_->player->isOnStage()) return;
    // Keeps the speed between 0.1 and 10: 0 becomes 0.1 and 25 becomes 10. The comparison is
    // written so that a NaN also ends up at the slowest speed.
    FrameLoop::get().getScheduler()->setTimeScale(speed > slowest ? std::min(speed, fastest) : slowest);
}

Motion* AnimationEffectCreator::goBack(int music) {
    state_->endMusic = music;
    // The scene is noted when the motion is built, so a motion left over from an old story can't
    // end the next one. The music is read from the shared state when it runs, so the last call of
    // goBack decides.
    return Call::create([state = state_, ended = state_->player] {
        RefPtr<AnimationEffectScene> scene = ended.get();
        if (!scene) return;
        // From 1 on the city's music plays again, with 1 also when the player has switched music off.
        if (state->endMusic >= 1) SoundLogic::sharedSoundLogic()->playSceneMusic(state->endMusic != 1);
        scene->end();
    });
}

void AnimationEffectCreator::destoryPic(Node* node) {
    if (node) node->removeAllChildren();
}

Sprite* AnimationEffectCreator::getCityMap(int mapId) {
    return Sprite::create(format("storyMap/%d.jpg", mapId));
}
