#pragma once
#include <map>
#include <set>

#include "base/Geometry.h"
#include "base/RefPtr.h"
#include "core/EventManager.h"
#include "core/Pair.h"

class Node;

// The tutorial, and which features it has opened. The tutorial is a number of progresses, each a run of steps; step n
// of progress p has the id 100 p + n and points at one control. The open id is how far the player has come along the
// guide tasks.
class NewbieLogic : public EventHandler {
public:
    static NewbieLogic* sharedNewbieLogic();

    void init();
    void onEventFired(EventType type, IPair* payload) override;

    // -- Where the player is
    void calculateOpenId();
    int getOpenID() const { return openId_; }
    int getTotalStepNum() const { return totalSteps_; }
    bool isGuiding() const { return openId_ < totalSteps_; }
    bool isTaskUsable(int taskId);
    bool isTaskAccept(int taskId);
    bool isTaskSubmit(int taskId);
    // The progress to start now, 0 for none.
    int getProgress();
    // True from its first step on.
    bool getProgressDone(int progress) const { return begun_.count(progress) != 0; }
    void setProgressDone(int progress) { begun_.insert(progress); }
    // Tells the server that the tutorial is over.
    void doEndNewbie();

    // -- The step on screen. Its screen acts when the step is touched, and reports it; unreported steps stay.
    int getPointerID() const { return pointerId_; }
    void setPointerID(int stepId) { pointerId_ = stepId; }
    // The step that follows, 0 at the end of the chain.
    int getNextID(int stepId);
    void startReport() { reported_ = false; }
    void reportStepId(int stepId);
    bool HasReport() const { return reported_; }
    void stopCurProgress();

    // -- Where the controls of the steps are. A screen registers them, with an object and values it wants back.
    void setNewbiePointerRect(int stepId, Rect rect, Ref* sender = nullptr, const Pair& pair = Pair());
    void setNewbiePointerNode(int stepId, Node* node, Ref* sender = nullptr, const Pair& pair = Pair());
    // Idle pointers show the next step to a player who does nothing.
    void setNewbieIdlePointerRect(int idleId, Rect rect) { idlePointers_[idleId] = rect; }
    void setNewbieIdlePointerNode(int idleId, Node* node);
    Rect getNewbiePointerRect(int stepId) const;
    Rect getNewbieIdlePointerRect(int idleId) const;
    // Null once the object is gone.
    Ref* getNewbiePointerSender(int stepId) const;
    Pair getNewbiePointerPair(int stepId) const;

    // -- Whether a feature is open
    bool isFighterMenuOpen();
    bool isPackMenuOpen();
    bool isFormMenuOpen();
    bool isHotelMenuOpen();
    bool isBookMenuOpen();
    bool isUpgradeMenuOpen();
    bool isHookMenuOpen();
    bool isClanMenuOpen();
    bool isRankMenuOpen();
    bool isDailyTaskMenuOpen();
    bool isPracticeMenuOpen();
    bool isPvpLilianMenuOpen();  // the trials (历练)
    bool isPvpLadderMenuOpen();
    bool isPotMenuOpen();
    bool isRetreatMenuOpen();
    bool isSkillMenuOpen();
    bool isMarketMenuOpen();
    bool isComposeMenuOpen();
    bool isShenqiMenuOpen();
    bool isLockEvilTowerMenuOpen();
    bool isFangXianMenuOpen();
    bool isArenaMenuOpen();         // the tournament of all servers
    bool isDianFengDpuJianOpen();   // the peak duel (巅峰斗剑)
    bool isBalanceArenaMenuOpen();  // the knock-out contest (淘汰赛)
    bool isExpeditionMenuOpen();
    bool isVoyageMenuOpen();
    bool isClimbTowerMenuOpen();
    // The player is old enough for a camp and has none.
    bool isCampDue();

private:
    NewbieLogic();

    int findProgress();
    // What else starts a progress, when its task has come.
    bool canArmWeapon();
    bool canArmTrump();
    bool canArmBeiDongFaBao();  // a passive trump (被动法宝)
    bool canUpgradeEquip();
    bool canUpgradeEightEq();
    bool canAutoHook();
    // RenDe (仁德) is the weapon that the lessons make better.
    bool canEnhanceRenDe();
    bool isRenDeEnhanceTo4();
    // Punching a hole into a piece, and putting a gem there.
    bool canFill();
    bool isRenDeNotEmbed();
    bool canArmCitta();
    bool canPractice();
    bool canChongXue();  // open an acupoint (冲穴)
    // Calls the fighter of the treasure drum (震天鼓) if he is not there yet.
    bool canGetZhenBaGu();
    bool canPurify();
    // Renewing the tavern's offers fifty times at once.
    bool canRefreshHotel_50();

    // Place of a guide task, from 1; 0 for any other task. Never inserts.
    int taskPosition(int taskId) const;
    // The guide has come at least to this task.
    bool reached(int taskId) const { return openId_ >= taskPosition(taskId) - 1; }
    // And the player has accepted it.
    bool accepted(int taskId) { return reached(taskId) && !isTaskUsable(taskId); }

    struct NewbieInfo {
        Rect rect;
        WeakPtr<Ref> sender;
        Pair pair;
    };

    int openId_ = 0;
    int pointerId_ = 0;
    int totalSteps_ = 0;
    bool reported_ = false;
    int lastIdleOpenId_ = 0;  // the open id at which the guide last had nothing to teach
    std::set<int> begun_;
    std::map<int, NewbieInfo> pointers_;
    std::map<int, Rect> idlePointers_;
};
