#pragma once
#include <cstdint>

#include "UI/common/base/Dialog.h"

// Asks for the password of a listed room and sends it; the hall hears the answer.
class RoomPasswordDlg : public Dialog {
public:
    static RoomPasswordDlg* creat(Node* hall, std::uint32_t roomId);

private:
    explicit RoomPasswordDlg(Node* hall)
        : Dialog(hall, Level{.z = Level::feature.z, .priority = Level::team.priority - 1}) {}
};
