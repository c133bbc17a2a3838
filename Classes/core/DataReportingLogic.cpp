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
    registerEvent(EventType_Levelup);
}

void DataReportingLogic::onEventFired(EventType type, IPair*) {
    if (type == EventType_Levelup) reportEvent("LevelUp");
}

static Pair reportFields() {
    const AuthInfo& auth = account().authInfo;
    Pair fields;
    fields.set("a", "dataReporting");
    fields.set("uid", auth.uid);
    fields.set("sid", account().loginVars.sid);
    fields.set("oid", auth.oid);
    fields.set("token", auth.token);
    fields.set("timestamp", std::to_string(auth.timestamp));
    fields.set("session_id", auth.session);
    slots::addClientFields(fields);
    return fields;
}

void DataReportingLogic::reportEvent(const std::string& event) {
    Pair get = reportFields();
    get.set("event", event);
    Network::sharedNetwork()->requestCommand(CommandType_Report, get);
}

void DataReportingLogic::reportData(Pair& data) {
    Pair get = reportFields(), extra;
    Network::sharedNetwork()->requestCommand(CommandType_Report, get, data, extra);
}
