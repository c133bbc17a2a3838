#pragma once
#include <array>
#include <list>
#include <map>
#include <string>
#include <utility>

#include "UI/common/widgets/FightingPlayer.h"
#include "logic/rules/BattleRules.h"
#include "scene/Layer.h"

class Label;
class Player;
class StrokeLabel;

class PlayerDelegate {
public:
    // The figure has struck and runs back to its place.
    virtual void doPlayerMoveBack(Player* figure) = 0;

protected:
    ~PlayerDelegate() = default;
};

// A fighter on the battlefield: the model with its name and hit points, and everything that effects put on it. It shows
// what it is told to; the battle dialog decides.
class Player : public Layer, public FightingPlayerDelegate, public battleRules::Figure {
public:
    static Player* create(const std::string& model, const std::string& name, int colour, Node* parent, int z,
                          bool isAttack, int index, PlayerDelegate* delegate);

    void setHPPercent(int percent);
    void setHasPeerlessSkill(bool has) { hasPeerlessSkill_ = has; }
    void setFighterID(int id) { fighterId_ = id; }
    int getFighterID() const { return fighterId_; }
    int getIndex() const { return index_; }
    bool isAttack() const { return isAttack_; }
    bool isDead() const { return dead_; }
    // Brings a dead figure back, or takes it away at once.
    void setFightingPlayerShow(bool shown);

    // At once, beside the queue.
    void playAction(ActionType action);
    // What follows an animation of the queue. After any other number its last frame stays.
    enum NextId { RunBack = 1, BeReady = 2, BeReadyAfterHit = 3 };
    // Behind what is queued already.
    void addUnionAction(ActionType action, int nextId);
    void runNextUnionAction();
    void onActionNextId(int id) override;
    void clearAllEvents();
    void update(float) override { runNextUnionAction(); }

    // Pictures and animations that stay until they are removed.
    void buff_add(int id) override;
    void buff_remove(int id) override;
    void body_add(int id) override { add(body_, id); }
    void body_remove(int id) override { remove(body_, id); }
    void icon_add(int id) override { add(icon_, id); }
    void icon_remove(int id) override { remove(icon_, id); }
    void head_add(int id) override { add(head_, id); }
    void head_remove(int id) override { remove(head_, id); }
    void change_model(int id) override;
    void remove_model() override;
    void setIsAngry(bool angry);

    // Pictures and texts that go by themselves
    void showBuffName(int id) override;
    void showHitType(int hitBits, bool delayed);
    void showSkill(int skillId);
    void showSpeak(int speakId);

    void die();
    void doDieEnd();

    // Counted for each step, so that several pictures do not cover each other.
    void initSkill() { skillRows_ = 0; }
    void initHpAction() { hpActions_ = 0; }
    int getHpActionNum() const { return hpActions_; }
    void addHpActionNum() { ++hpActions_; }

private:
    using Layers = std::map<int, Sprite*>;

    Player(const std::string& model, bool isAttack, int index, PlayerDelegate* delegate);
    void init(const std::string& name, int colour);
    FightingPlayer* makeModel(const std::string& model);

    void add(Layers& layer, int id);
    void remove(Layers& layer, int id);
    void adjust();
    void setNameAndHpPosition();
    void adjustEffect();
    Point placeOf(const Layers& layer) const;
    // From the middle of the figure to the top of the model's head.
    float headHeight() const;

    std::string modelId_;
    int fighterId_ = 0, index_ = 0;
    bool isAttack_ = false, dead_ = false, busy_ = false, hasPeerlessSkill_ = false;
    WeakPtr<PlayerDelegate> delegate_;

    FightingPlayer* model_ = nullptr;
    FightingPlayer* ownModel_ = nullptr;  // hidden behind a substitute
    Sprite* hpBack_ = nullptr;
    Sprite* hp_ = nullptr;
    StrokeLabel* name_ = nullptr;
    Label* fighterName_ = nullptr;  // in brackets, where name_ is that of the fighter's owner
    Layers buffs_, body_, icon_, head_;
    Sprite* aura_ = nullptr;

    std::list<std::pair<ActionType, int>> unionActions_;
    int skillRows_ = 0, hpActions_ = 0;
};
