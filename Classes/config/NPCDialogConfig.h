#pragma once
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

struct NPCDialogInfo {
    int id = 0;
    std::string name;
    int type = 0;
    int level = 0;
    int footHoldId = 0;  // the building where he stands
    int espType = 0;     // the service that he offers
    std::string title;
    int headImg = 0;
    std::string dialog;
    int functionId = 0;  // nothing reads this one and the next
    int half = 0;
    std::string talk;  // the sound of his greeting
};

class NPCDialogConfig : public Config {
public:
    NPCDialogInfo GetNPCDialogInfoById(int id) const;

private:
    TableReader file_{"config/npcdialog.xml"};
};
