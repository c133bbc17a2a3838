#pragma once
#include <gtest/gtest.h>
#include <unistd.h>

#include <functional>
#include <string>
#include <vector>

#include "base/Log.h"
#include "core/EventManager.h"
#include "core/MsgCenter.h"
#include "core/Network.h"
#include "core/Pair.h"
#include "devserver/GameLink.h"

// The client's connection with a server of its own, both moved on by hand.
struct Connection : EventHandler {
    Connection() {
        registerEvent(EventType_Connect);
        network->init();
        MsgCenter::sharedMsgCenter()->init();
    }
    ~Connection() override { network->init(); }

    void onEventFired(EventType, IPair* payload) override {
        results.push_back(payload->getInt("result"));
        if (onResult) onResult();
    }

    void open() {
        network->start("127.0.0.1", std::uint16_t(server.getPort()));
        ASSERT_TRUE(until([&] {
            for (auto& request : server.poll()) requests.push_back(request);
            return server.isConnected() && network->getConnectStatus() == Network::Connected;
        }));
    }

    // Frames until it holds, for two seconds at most.
    bool until(const std::function<bool()>& holds) {
        for (int i = 0; i < 2000; ++i) {
            network->update(0.001f);
            if (holds()) return true;
            usleep(1000);
        }
        return false;
    }

    // The requests since the last call, each as its id and its bytes: "85:0100 43:09 ". Empty when there were none.
    std::string sent() {
        // Arrives behind everything else, and is like no request of the game.
        const std::string mark = "the end of what was sent";
        if (!MsgCenter::sharedMsgCenter()->commit(0, mark)) return "no connection";
        std::string all;
        bool whole = false;
        EXPECT_TRUE(until([&] {
            for (const GameLink::Request& request : server.poll()) {
                if (request.id == 0 && request.body == mark) {
                    whole = true;
                    continue;
                }
                if (request.id == 0) continue;  // the heartbeat comes when it likes
                all += std::to_string(request.id) + ":" + hex(request.body) + " ";
            }
            return whole;
        }));
        return all;
    }

    // Bytes as sent() shows them.
    static std::string hex(const std::string& bytes) {
        std::string all;
        for (unsigned char byte : bytes) all += format("%02x", byte);
        return all;
    }

    Network* network = Network::sharedNetwork();
    GameLink server;
    std::vector<GameLink::Request> requests;
    std::vector<int> results;
    std::function<void()> onResult;
};
