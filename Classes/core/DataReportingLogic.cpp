/*
 * Sends usage reports over the web, either when a level-up event arrives or when a caller asks.
 * Each report starts from the account's request fields, gets the client's fields added, and goes
 * out as CommandType_Report. Level-ups are reported only after Initialize has run.
 */
#include "core/DataReportingLogic.h"

#include "core/Account.h"
#include "core/CoreSlots.h"
#include "core/HttpConnect.h"
#include "core/Network.h"

DataReportingLogic* DataReportingLogic::sharedDataReportingLogic() {
    static auto* logic = new DataReportingLogic;
    return logic;
}

void DataReportingLogic::Initialize() {
    // Calling this again is harmless: EventManager keeps one entry for each handler and event
    // type.
    registerEvent(EventType_Levelup);
}

void DataReportingLogic::onEventFired(EventType type, IPair*) {
    if (type == EventType_Levelup) reportEvent("LevelUp");
}

static Pair reportFields() {
    Pair fields = accountRequest("dataReporting");
    slots::addClientFields(fields);
    return fields;
}

void DataReportingLogic::reportEvent(const std::string& event) {
    Pair get = reportFields();
    get.set("event", event);
    Network::sharedNetwork()->requestCommand(CommandType_Report, get);
}

void DataReportingLogic::reportData(Pair& data) {
    Pair get = reportFields(), extra;  // nothing extra for the command that reads the answer
    Network::sharedNetwork()->requestCommand(CommandType_Report, get, data, extra);
}
