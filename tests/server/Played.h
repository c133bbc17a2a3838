#pragma once
#include "devserver/Clock.h"
#include "platform/LoadingManager.h"
#include "tests/startup/Road.h"
#include "time/WallClock.h"

// A sample account that has logged in at the local servers and loaded everything, without a scene.
struct Played : RoadToGame {
    Played() { model().init(); }
    ~Played() override {
        LoadingManager::sharedLoadingManager()->init();
        wallClock::set(0);
    }

    void enterAs(const char* name) {
        askVersion();
        logIn(name);
        PlatformLogic::sharedPlatformLogic()->login(1);
        ASSERT_EQ(next(EventType_Login).getInt("result"), 0);
        ASSERT_TRUE(until([] { return LoadingManager::sharedLoadingManager()->getPercent() == 100; }));
        // Loading does not wait for everything it has asked, the bag for one.
        settle();
    }

    // In the morning, so that nothing happens by chance. From then on the clock moves only where the test moves it.
    void begin(const char* account) {
        wallClock::set(wallClock::now() + devserver::secondsUntil(9, 0));
        enterAs(account);
    }

    // What was sent is answered.
    void settle() {
        int frames = 0;
        until([&] { return ++frames > 20; });
    }
    // The clock stands still before and after.
    void pass(double seconds) {
        settle();
        wallClock::set(wallClock::now() + seconds);
        settle();
    }
};
