#pragma once
#include <gtest/gtest.h>
#include <unistd.h>

#include <functional>
#include <string>
#include <utility>
#include <vector>

#include "app/Options.h"
#include "app/Window.h"
#include "core/Account.h"
#include "core/CommonUI.h"
#include "core/EventManager.h"
#include "core/HttpConnect.h"
#include "core/IntervalManager.h"
#include "core/MsgCenter.h"
#include "core/Network.h"
#include "core/Pair.h"
#include "devserver/GameServer.h"
#include "devserver/WebService.h"
#include "devserver/World.h"
#include "files/Files.h"
#include "logic/DataManager.h"
#include "platform/Client.h"
#include "platform/PlatformLogic.h"
#include "platform/PlatformSettings.h"
#include "scene/Stage.h"
#include "script/ScriptHost.h"
#include "tests/core/Folder.h"
#include "time/FrameLoop.h"
#include "tools/Folders.h"

// The client on its way into the game: with the sample package, an empty writable directory and a web service of its
// own.
struct Road : EventHandler {
    Road() {
        Window::open({1136, 640});
        Stage::get().setSize({1136, 640});
        files::setPackageDirectory(world.package);
        files::setWritableDirectory(folder.path + "data/");
        files::setResourceDirectory("Resources/640/");
        if (!ScriptHost::get().getState()) ScriptHost::get().start();
        PlatformSettings::get().webService = web.getAddress();
        account() = Account();
        DataManager::sharedDataManager()->loadClientInfo();
        hangUp();
        for (EventType type : {EventType_Version, EventType_File, EventType_Auth, EventType_Vars, EventType_Connect,
                               EventType_Login, EventType_PLCO})
            registerEvent(type);
    }
    ~Road() override { hangUp(); }

    // As a restart of the client does.
    static void hangUp() {
        Network::sharedNetwork()->init();
        MsgCenter::sharedMsgCenter()->init();
    }

    void onEventFired(EventType type, IPair* payload) override {
        events.emplace_back(type, payload ? *dynamic_cast<Pair*>(payload) : Pair());
    }

    virtual void stepServer() {}

    // Frames until it holds, for ten seconds at most.
    bool until(const std::function<bool()>& holds, float frame = 0.001f) {
        for (int i = 0; i < 10000; ++i) {
            if (holds()) return true;
            stepServer();
            FrameLoop::get().frame(frame);
            if (!CommonUI::sharedCommonUI()->getCurrentScene()) IntervalManager::sharedIntervalManager()->fire(frame);
            usleep(1000);
        }
        return false;
    }
    // The payload of the next event of that kind, from now on.
    Pair next(EventType type) {
        const std::size_t start = events.size();
        Pair found;
        EXPECT_TRUE(until([&] {
            for (std::size_t i = start; i < events.size(); ++i)
                if (events[i].first == type) {
                    found = events[i].second;
                    return true;
                }
            return false;
        })) << eventName(type);
        return found;
    }

    // What the version scene asks.
    void askVersion() {
        Pair fields;
        fields.set("a", "version");
        fields.set("height", account().clientInfo.height);
        fields.set("lang", Client::getLang());
        addClientFields(fields,
                        {"platform_id", "channel_id", "version", "device", "via", "screen", "model", "package"});
        Network::sharedNetwork()->requestCommand(CommandType_Version, fields);
        EXPECT_EQ(next(EventType_Version).getInt("result"), 0);
    }
    // At the channel and the web service, with an account of the desktop program.
    void logIn(const char* name = "new") {
        const char* arguments[] = {"client", "--account", name};
        ASSERT_TRUE(readOptions(3, const_cast<char**>(arguments)));
        PlatformLogic::sharedPlatformLogic()->loginSDK(nullptr);
        EXPECT_EQ(next(EventType_Auth).getInt("ret"), 0);
    }

    Folder folder;
    devserver::World world{buildFolder() + "/package/"};
    devserver::WebService web{world};
    std::vector<std::pair<EventType, Pair>> events;
};

// With a game server at its end, which answers while the test waits. On a thread of its own it would read the tables at
// the same time as the client.
struct RoadToGame : Road {
    void stepServer() override { game.step(); }

    devserver::GameServer game{world, devserver::GameServer::Pace::Stepped};
};
