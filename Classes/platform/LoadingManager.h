#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "core/EventManager.h"
#include "core/IntervalManager.h"
#include "core/Pair.h"
#include "core/SceneType.h"

// Runs between the accepted login and the home scene: asks for everything the model needs and waits until it is there.
class LoadingManager : public EventHandler, public IntervalHandler {
public:
    static LoadingManager* sharedLoadingManager();

    void login();
    void start(SceneType scene) { start(scene, Pair()); }
    void start(SceneType scene, const Pair& pair);
    void init();
    void addEvent(EventType event);

    // What the loading scene shows, 0 to 100. It falls back twice on the way, since each phase has a number of its own.
    int getPercent() const { return percent_; }
    int getLeftEquip() const { return 0; }  // the equipment still to come is not counted
    bool checkNetMsgIsFinished();

    void collectLoadingEntryCount();
    void loadcallback(Ref* image);

    void onEventFired(EventType type, IPair* payload) override;
    void update(float dt) override;

private:
    LoadingManager() = default;
    void enterTarget();

    struct Awaited {
        EventType event;
        bool hasArrived = false;
    };
    std::vector<Awaited> awaited_;
    SceneType scene_ = SceneType_Home;
    Pair pair_;
    bool active_ = false;
    int percent_ = 0;
    int phase_ = 0;
    int preloaded_ = 0;
    std::vector<std::string> preloads_;
};
