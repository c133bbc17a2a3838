#pragma once
#include <string>

#include "UI/panels/MapDelegates.h"
#include "core/EventManager.h"
#include "scene/Layer.h"

class FightingPlayer;
class Sprite;
class StrokeLabel;

// Where players leave the land: in front of the light that leads out, in percents of the map.
constexpr int landExitX = 89, landExitY = 17;

class LandBuildingDelegate {
public:
    virtual void onMoveToBuilding(BuildingType type, int x, int y) = 0;

protected:
    ~LandBuildingDelegate() = default;
};

// A place of the clan land. A tap sends the player there or takes the reward.
class LandBuildingNode : public Layer {
public:
    static LandBuildingNode* create(LandBuildingDelegate* delegate, BuildingType type);

    // The guard of a seat, in place of another one.
    void AddPlayerModel(int model, const std::string& name);
    void RemovePlayerModel();
    // The reward can be taken.
    void AddReleaseAnimation();
    void RemoveReleaseAnimtion();

    bool onTouchBegan(Touch& touch) override;
    void onTouchMoved(Touch& touch) override;
    void onTouchEnded(Touch& touch) override;
    void onExit() override;

private:
    void init();
    void takeReward();

    WeakPtr<LandBuildingDelegate> delegate_;
    BuildingType type_ = BuildingType_Stone;
    int guardModel_ = 0;
    FightingPlayer* guard_ = nullptr;
    StrokeLabel* guardName_ = nullptr;
    Sprite* seatEffect_ = nullptr;
    Sprite* release_ = nullptr;
    Sprite* plate_ = nullptr;
};

// How far the gathering array is, and when the merchant comes and goes.
class LandInfoNode : public Layer, public EventHandler {
public:
    // Tells the scene nothing. That it is passed here came with the game.
    static LandInfoNode* create(LandInfoNodeDelegate* unused);

    void onEventFired(EventType type, IPair* payload) override;
    bool onTouchBegan(Touch& touch) override;
    void onExit() override;

private:
    void init();
    void showBar(bool shown);
    void showReward();
    void showArray();
    void showMerchant();

    StrokeLabel* array_ = nullptr;
    StrokeLabel* merchant_ = nullptr;
    Sprite* barBack_ = nullptr;
    Sprite* bar_ = nullptr;
};
