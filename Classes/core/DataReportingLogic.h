#pragma once
#include <string>

#include "core/EventManager.h"

class Pair;

// Tells the web service of selected moments of play. Nobody reads the answer.
class DataReportingLogic : public EventHandler {
public:
    static DataReportingLogic* sharedDataReportingLogic();

    // At every start of the client.
    void Initialize();
    void Finalize() {}  // there is nothing to end
    void onEventFired(EventType type, IPair* payload) override;

    void reportEvent(const std::string& event);
    void reportData(Pair& data);
};
