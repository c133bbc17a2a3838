#include "logic/rules/TaskOffice.h"

#include "core/SendRequest.h"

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
    sendRequest(87, u8(office), u8(0), u8(0), u32(0));
}
