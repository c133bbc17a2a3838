#pragma once
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

// A short line that the server brings up by its id. The client uses only `id` and `msg`.
struct AlertInfo {
    int id = 0;
    std::string msg;
    int type = 0;
    int btn1 = 0;
    int btn2 = 0;
    std::string title;
};

class AlertConfig : public Config {
public:
    AlertInfo GetAlertInfoById(int id);

private:
    TableReader file_{"config/alert.xml"};
    CachedTable<AlertInfo> alerts_;
};
