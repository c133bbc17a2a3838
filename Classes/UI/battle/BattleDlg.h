#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <string>

#include "UI/battle/Player.h"
#include "UI/battle/ResultPage.h"
#include "UI/common/base/Dialog.h"
#include "core/EventManager.h"
#include "logic/records/Battle.h"

class BattleDebug;

// Plays a battle that the server has resolved: the two sides on the battlefield, one step after the other, and then the
// result. It is made with the next battle waiting in the queue of GameLogic, which it opens when it closes.
class BattleDlg : public Dialog, public ResultPageDelegate, public PlayerDelegate, public EventHandler {
public:
    // A replay is played like the first time: the last argument changes nothing.
    static BattleDlg* create(Node* parent, Battle& battle, bool replay = false);
    ~BattleDlg() override;

    Battle& getCurBattle() { return battle_; }
    Player* getAttPlayer(int slot) const { return figureAt({true, slot}); }
    Player* getDefPlayer(int slot) const { return figureAt({false, slot}); }
    // The step being played, or 0.
    std::uint64_t getCurrentStep() const { return step_; }

    // 1, 3 or 6 times, the last one for VIPs only.
    void setBattleSpeed(int speed);
    void onBtnSkipClick();
    // Tells the battle in words, when a text replay has been attached.
    void onBtnDebugClick();
    void attachDebug(std::unique_ptr<BattleDebug> debug);
    // For that many seconds. It came with the game, but no battle asks for it.
    void startShaking(float seconds);
    void stopShaking() { shakeTime_ = 0; }
    bool isShaking() const { return shakeTime_ > 0; }

    void onResultPageClose() override;
    void onResultPageReplay() override;
    void doPlayerMoveBack(Player* figure) override;
    // Tells who asks (EventType_QueryUIObject) that a battle is being shown.
    void onEventFired(EventType type, IPair* payload) override;
    void update(float dt) override;
    void onExit() override;

private:
    using Place = battleRules::Place;

    BattleDlg(Node* parent, const Battle& battle);
    void init() override;
    void addBackground();

    // Loading: one figure a frame
    void runPreloading();
    bool loadNextPlayer(bool sideA);
    Player* loadPlayer(Place place, int fighterId, const std::string& name, int colour, int hpPercent, bool peerless);
    void loadBattle();
    void addSpeedButtons();
    void addSkipButton();
    void showSkipButton();

    // The steps, in the order in which they happen
    void runNextAction();
    void clearAllEvents();
    bool needSpeak(const Action& action);
    void drawAction();
    void doAttack(const Action& action);
    void doDefend(const Action& action);
    void doEffect(const Action& action);
    void doStatus(const Action& action);
    void doAgainst();  // a struck target strikes back
    void doEndded();
    void doAgainstEndded();
    void onActionEndded();
    void onBattleEndded();
    void summon(Place place, const Effect& effect);

    // Effects
    void playHpAction(Player* figure, std::int64_t amount, int hitBits, bool delayed);
    void playMagicEffect(Place target, int skillId);
    void playFlag(const char* picture, Point place, int z, float delay, float seconds);
    // A dodge (闪避).
    void playShanbi(Player* figure, Place place);
    // A counterattack (反击).
    void playAgainstAction(Player* figure);
    void playSkillAction(int skillId);
    // The flourish of a peerless skill (无双), if it is one and the phone is no weak one.
    void judgePlayWsSkill(Point place, int skillId);
    void speak(Player* figure, const std::string& text);
    void playSoundLater(float delay, const std::string& name);

    // The grid
    Player* figureAt(Place place) const;
    // Who acts in a step, null unless it is one figure.
    Player* getDoAttPlayer() const;
    Point getPlayerPoint(Place place) const;  // on the background
    Point getLayerPoint(Place place) const;   // where a figure's corner lies when it stands there
    // From a row of side B to the next one, towards side A, or a part of that way.
    Point rowStep(float part = 1) const;
    const Action& currentAction() const;
    std::uint32_t maxHpAt(Place place) const;

    Battle battle_, untouched_;
    bool preloading_ = true, loaded_ = false;
    WeakPtr<Node> waiting_;  // shown while the figures are loaded
    std::map<int, Player*> sideA_, sideB_;
    Sprite* background_ = nullptr;
    SpriteButton* skip_ = nullptr;
    Sprite* skipCover_ = nullptr;
    std::map<int, SpriteButton*> speedButtons_;
    int speed_ = 1;
    std::uint64_t played_ = 0, step_ = 0;
    float shakeTime_ = 0;
    std::unique_ptr<BattleDebug> debug_;
};
