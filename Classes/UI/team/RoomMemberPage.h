#pragma once
#include "UI/common/base/Page.h"

class CurrentRoomDlg;
struct CurrentRoomMemberInfo;

// A slot of the room as the model has it now: a member with his fighters, or the button that advertises the free seat.
class RoomMemberPage : public Page {
public:
    static RoomMemberPage* create(CurrentRoomDlg* room, int slot);

private:
    using Page::Page;
    void showMember(const CurrentRoomMemberInfo& member);
    void showFighters(const CurrentRoomMemberInfo& member);
    void showArrows(CurrentRoomDlg* room, int slot);
};
