/*
 * Joins the client's web requests to an HttpServer within the test and collects the events they
 * end in. The constructor points the address slots and the writable directory at this fixture. A
 * test then calls listen() for the events it expects, makes a request, and takes the payload from
 * next(), which moves the client's time on until one arrives.
 */
#pragma once
#include <gtest/gtest.h>
#include <unistd.h>

#include <functional>
#include <string>
#include <utility>
#include <vector>

#include "core/Account.h"
#include "core/CoreSlots.h"
#include "core/EventManager.h"
#include "core/HttpConnect.h"
#include "core/IntervalManager.h"
#include "core/Network.h"
#include "core/Pair.h"
#include "devserver/HttpServer.h"
#include "files/Files.h"
#include "tests/core/Folder.h"

// The client's web requests with a service of their own and an empty writable directory.
struct Web : EventHandler {
    Web() {
        address = server.getAddress();
        slots::getAppUrl.fill([] { return address + "/api"; });
        slots::getResUrl.fill([] { return address + "/files/"; });
        slots::getViaID.fill([] { return std::string("via"); });
        slots::decorate.fill([](Pair&, Pair&, Pair&) {});
        slots::getActId.fill([](const std::string& api) { return api == "wheel" ? 3 : 0; });
        files::setWritableDirectory(folder.path + "data/");
        // Starts from a fresh account, so that nothing set by an earlier test gets into the
        // requests.
        account() = Account();
        account().clientInfo.height = 640;
        Network::sharedNetwork()->init();
    }
    ~Web() override { files::setWritableDirectory(before); }

    void listen(std::initializer_list<EventType> types) {
        for (EventType type : types) registerEvent(type);
    }
    void onEventFired(EventType type, IPair* payload) override {
        // Copies the payload, which can then be read after the firing is over. One that is present
        // must be a Pair; a null one is kept as an empty Pair.
        events.emplace_back(type, payload ? *dynamic_cast<Pair*>(payload) : Pair());
    }

    // Frames until it holds, for five seconds at most.
    bool until(const std::function<bool()>& holds) {
        for (int i = 0; i < 5000; ++i) {
            if (holds()) return true;
            IntervalManager::sharedIntervalManager()->fire(0.001f);
            usleep(1000);
        }
        return false;
    }
    // The payload of the next event.
    Pair next() {
        // Only an event that comes after this call counts. After a timeout the result is an empty
        // Pair.
        const std::size_t heard = events.size();
        EXPECT_TRUE(until([&] { return events.size() > heard; }));
        return events.size() > heard ? events[heard].second : Pair();
    }
    // What a command reports when the service gives this answer.
    Pair answer(CommandType type, const std::string& body, Pair extra = Pair()) {
        server.on("test", {body});
        Pair get;
        get.set("a", "test");
        Network::sharedNetwork()->requestCommandWithExtra(type, get, extra);
        return next();
    }

    // Static, because the slots' functions capture nothing and can outlive the fixture.
    static inline std::string address;
    HttpServer server;
    Folder folder;
    // Read before the constructor's body sets the new directory, so the destructor can put the old
    // one back.
    std::string before = files::getWritableDirectory();
    std::vector<std::pair<EventType, Pair>> events;
};
