#pragma once
#include "scene/Layer.h"

class Sprite;

class BuildingNodeDelegate {
public:
    virtual void onBuildingNodeClick(int buildingId) = 0;

protected:
    ~BuildingNodeDelegate() = default;
};

// At which buildings the tutorial points.
constexpr struct {
    int step, building;
} guidedBuildings[] = {{801, 9}, {2001, 1796}};

// For touches: after the panels and before the map.
constexpr int buildingPriority = -129;

// Where a building lies on the background of its city, in percents. Backgrounds differ in their width only.
Point buildingPlace(int buildingId, float backgroundWidth);

// The light over a way out of a map. Still on small phones.
Sprite* createTransportBeam();

// The name of a building on the map, with the mark of its tasks.
class BuildingNode : public Layer {
public:
    static BuildingNode* create(Node* parent, BuildingNodeDelegate* delegate, int buildingId);

    // Of several states the last in this order stays, until None takes the mark off.
    enum TaskState { Offered, UnderWay, Done, None };
    void showTaskState(int state);

    bool onTouchBegan(Touch& touch) override;
    void onTouchMoved(Touch& touch) override;
    void onTouchEnded(Touch& touch) override;
    void onTouchCancelled(Touch& touch) override;
    void onExit() override;

private:
    void init(Node* parent);
    void release();

    WeakPtr<BuildingNodeDelegate> delegate_;
    int buildingId_ = 0;
    Sprite* mark_ = nullptr;
    int markLevel_ = -1;
    bool pressed_ = false;
};
