#include "logic/rules/TaskOffice.h"

#include "core/Buffer.h"
#include "core/MsgCenter.h"

int TaskOffice::sectMaster(int country) {
    switch (country) {
        case 0:
            return 4140;
        case 1:
            return 4146;
        default:
            return 0;
    }
}

void TaskOffice::requestTaskOffice(int office) {
    Buffer body;
    body.push(std::uint8_t(office));
    body.push(std::uint8_t(0));
    body.push(std::uint8_t(0));
    body.push(std::uint32_t(0));
    MsgCenter::sharedMsgCenter()->send(87, body, true);
}
