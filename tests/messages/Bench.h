#pragma once
#include <gtest/gtest.h>

#include <map>
#include <string>

#include "core/EventManager.h"
#include "core/Pair.h"
#include "core/SceneType.h"
#include "devserver/replies/Reply.h"
#include "logic/DataManager.h"

class SceneBase;

// One whole message of every kind.
std::vector<Reply> everyMessage();

// A client that has just started and stands on a scene, with the tables of the sample package. Messages go through the
// real dispatcher, and the bench notes what they set off.
class Bench : EventHandler {
public:
    explicit Bench(SceneType scene = SceneType_Home);
    ~Bench() override;

    void receive(const Reply& reply);

    // The numbers of the events since the last question: "103 220 306".
    std::string heard();
    // What came with the last event of this kind.
    const Pair& payload(EventType event) { return payloads_[event]; }
    // The floating texts since the last question, one a line.
    std::string texts();

    DataManager& model = *DataManager::sharedDataManager();

private:
    void onEventFired(EventType event, IPair* payload) override;

    std::string heard_;
    std::map<EventType, Pair> payloads_;
};
