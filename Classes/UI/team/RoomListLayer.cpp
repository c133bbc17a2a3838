/*
 * Fills one page of the hall with a card for each room in the model. Every update throws away the
 * old cards and builds new ones, three to a row.
 */
#include "UI/team/RoomListLayer.h"

#include "UI/common/kit/ScreenKit.h"
#include "UI/team/RoomTitle.h"
#include "UI/team/TeamRequests.h"
#include "logic/DataManager.h"
#include "logic/records/Team.h"

RoomListLayer* RoomListLayer::creat(Join join) {
    auto* list = autoreleased(new RoomListLayer(std::move(join)));
    list->setContentSize(ui().getSize(478, 258));
    list->UpdateRoomShow();
    return list;
}

void RoomListLayer::UpdateRoomShow() {
    constexpr int columns = 3;
    clearTouchList();
    removeAllChildren();
    for (const auto& [place, room] : model().getCopyHallRoomsInfo().CopyHallRooms) {
        // Stopping here instead of skipping relies on the rooms coming in ascending order of
        // place.
        if (place >= team::roomsOnPage) break;
        const int column = place % columns, row = place / columns;
        // Handler and room are copied into the lambda, so a tap still has its room after the model
        // has received a new list.
        RoomTitle* card = RoomTitle::create(room, [join = join_, room = room] { join(room); });
        // Place 4 is column 1 of row 1, which gives 36.7 across and 2 up.
        put(this, card, {6.25f + 30.45f * float(column), 51 - 49 * float(row)});
        addToTouchList(card->getJoinButton());
    }
}
