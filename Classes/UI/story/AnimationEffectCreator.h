#pragma once
#include <string>
#include <vector>

#include "base/Geometry.h"
#include "base/RefPtr.h"

class AnimationEffectScene;
class Label;
class Motion;
class Node;
class Sprite;
class SpriteFrame;

// Somebody in a story, with the list of what he will do. Scripts may hold him longer than the story lasts.
class Actor : public Ref {
public:
    Actor();
    ~Actor() override;
    static Actor* create();
    Sprite* getActor() const;

    std::vector<RefPtr<Motion>> motions;

private:
    RefPtr<Sprite> sprite_;
};

// What story scripts build their scenes with. They fetch it once, which empties it, and fill the lists of their actors
// in one go; playAllAction starts all lists together. What is drawn on the way (dialogs, bubbles, subtitles, camera
// moves, sounds) is queued in the same order and taken when its motion comes up. Arguments called unused are there for
// the scripts, which pass them.
class AnimationEffectCreator : public Ref {
public:
    enum ActorAction { Type_Injure = 1, Type_Cast = 2, Type_Attack = 3, Type_Run = 4, Type_Idle = 5 };

    static AnimationEffectCreator* sharedAnmationEffectCreator();
    void setAnmiationEffectScene(AnimationEffectScene* player);
    // The player's story is over, and what was built for it goes, unless the next one has begun.
    static void leave(AnimationEffectScene* player);

    // Actors. Their animations are those of the one made last. Directions: "nw", "ne", "sw", "se".
    Actor* createActor(int id);
    Motion* actorMove(float seconds, Point to, const std::string& direction);
    Motion* actorAttck(const std::string& direction = "nw");
    Motion* actorIdle(float count, const std::string& direction = "nw");
    Motion* actorCast(const std::string& direction = "nw");
    Motion* actorInjure(const std::string& direction = "nw");

    // Camera. Mode 2 moves it sideways; every other up or down, and `speed` times as fast as the seconds say.
    void setMoveConfig(float seconds, float distance, int mode, float speed);
    Motion* animationSceneMove(float seconds, float distance, int mode, float speed, Motion* beside = nullptr);
    Point getScalePoint(Node* node);
    void setScaleConfig(Point anchor, float seconds, float scale);
    Motion* animationSceneScale(Point anchor = {0.5f, 0.5f}, float seconds = 1.5f, float scale = 1.5f,
                                Motion* beside = nullptr);
    void setFadeConfig(float seconds);
    Motion* animationSceneFadeIn(float delay, Motion* beside = nullptr);
    Motion* animationSceneFadeOut(float delay, Motion* beside = nullptr);

    // Words. The type of a dialog and the kind of a bubble are those of StoryDialog.h.
    void setSubtitleConfig(Label* label, float secondsPerLetter, Point place);
    Motion* animationSubtitleScene(Motion* beside = nullptr);
    void setDlgConfig(const std::string& text, float seconds, int headId, const std::string& name,
                      const std::string& direction, int type = 20);
    Motion* openDlg();
    void setBubbleConfig(Actor* actor, int kind, float unused);
    Motion* openBubble();

    // Sound
    void playMusic();
    void setMusicEffectConfig(const std::string& path);
    Motion* playAudioEffect(const std::string& path, Motion* unused);

    // The actors' lists
    void addBackActionToArray(Actor* actor, Motion* motion);
    void insertActionToArray(Actor* actor, Motion* motion, int index);
    void reomveBackActionFromArray(Actor* actor);
    void removeActionFromArrayByIndex(Actor* actor, int index);
    int getActionArraySize() const;
    void playAllAction();
    // Scripts may ask, though no list tells when it is through: the story ends by its last motion, see goBack.
    bool isFinsh(int) const { return false; }

    void setActionSpeed(float speed);
    // Ends the story. 1 and more start the music of the city again, 1 even when the player has switched music off.
    Motion* goBack(int music);
    void destoryPic(Node* node);
    Sprite* getCityMap(int mapId);

private:
    AnimationEffectCreator();
    ~AnimationEffectCreator() override;
    static AnimationEffectCreator* get();

    struct State;
    State* state_;
};
