#pragma once
#include "UI/common/widgets/SpriteButton.h"
#include "scene/Layer.h"

struct RoomInfo;

// The card of a room: its members from the top, its empty seats from the bottom.
class RoomTitle : public ColourLayer {
public:
    static RoomTitle* create(const RoomInfo& room, Press join);

    // Null when the room is full or asks for a higher level.
    SpriteButton* getJoinButton() const { return joinButton_; }

private:
    RoomTitle() = default;
    void showMembers(const RoomInfo& room);
    void showEmptySeats(const RoomInfo& room, Press join);

    SpriteButton* joinButton_ = nullptr;
};
