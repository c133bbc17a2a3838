#pragma once
#include "UI/common/base/TouchHost.h"
#include "base/Handler.h"

struct RoomInfo;

// One page of the hall: the cards of the rooms that the server has sent last. It gets its touches from the hall.
class RoomListLayer : public TouchHost {
public:
    using Join = Handler<const RoomInfo&>;
    static RoomListLayer* creat(Join join);

    void UpdateRoomShow();

private:
    explicit RoomListLayer(Join join) : join_(std::move(join)) {}

    Join join_;
};
