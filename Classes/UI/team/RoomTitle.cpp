/*
 * Draws one room as a card from a RoomInfo. create sizes the card first, since the dividers are
 * stretched to its width, then fills it from both ends: members downwards, free seats upwards. The
 * player's level against the room's required level decides the colour of the free seats and
 * whether a join button exists at all. The card is a snapshot and does not follow later changes of
 * the room.
 */
#include "UI/team/RoomTitle.h"

#include <algorithm>

#include "UI/common/base/Palette.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/team/TeamPieces.h"
#include "base/Log.h"
#include "logic/GameLogic.h"
#include "logic/records/Team.h"
#include "logic/rules/CopyRules.h"

RoomTitle* RoomTitle::create(const RoomInfo& room, Press join) {
    auto* card = autoreleased(new RoomTitle);
    card->setColour(Colour::black);
    card->setContentSize(ui().getSize(122, 119));
    team::putDividers(card, {86.1f, 63.4f, 44.95f, 24.36f});
    card->showMembers(room);
    card->showEmptySeats(room, std::move(join));
    return card;
}

void RoomTitle::showMembers(const RoomInfo& room) {
    // Without a member whose Id equals leaderId the card simply has no heading.
    const auto captain = std::ranges::find(room.RoomMembers, room.leaderId, &RoomMemberInfo::Id);
    if (captain != room.RoomMembers.end())
        team::putName(this, captain->name + "的房间", {50, 92.4f}, 118, 11, UIAdapter::light)->setOutline(true);

    int seat = 0;
    for (const RoomMemberInfo& member : room.RoomMembers) {
        if (seat == CopyRules::seats) break;
        // The step grows with the seat: the first head stands at 71.87, the second at 52.67.
        // Members beyond the number of seats are not drawn.
        const float down = 19.2f * float(seat++);
        team::putHead(this, "copy/headframe.png", member.headId, {25.4f, 71.87f - down}, 0.5f)->setScaleY(0.46f);
        team::putName(this, member.name, {41.39f, 75 - down}, 68, 9, UIAdapter::light)->setAnchor({0, 0.5f});
        putText(this, format("Lv. %d", member.lv), {41.39f, 66.96f - down},
                {.size = 8, .colour = UIAdapter::light, .align = Align::Left});
    }
}

void RoomTitle::showEmptySeats(const RoomInfo& room, Press join) {
    const bool mayJoin = GameLogic::sharedGameLogic()->getPlayerLevel() >= room.st;
    const Colour colour = mayJoin ? palette::green : palette::red;
    // The cast keeps the subtraction signed: with more members than seats the result is negative,
    // the loop does not run and the room counts as full.
    const int empty = CopyRules::seats - int(room.RoomMembers.size());
    for (int seat = 0; seat < empty; ++seat) {
        const float up = 18.7f * float(seat);
        putText(this, mayJoin ? "等级限制" : "当前等级不足", {50, 39 + up}, {.size = 9, .colour = colour});
        putText(this, format("Lv. %d", room.st), {50, 30.6f + up}, {.size = 8, .colour = colour});
    }

    // A player below the level gets neither button nor the notice of a full room, so joinButton_
    // stays null.
    if (!mayJoin) return;
    if (empty > 0)
        joinButton_ = put(this, ui().createCommonButton("加 入", std::move(join)), {50, 13});
    else
        putText(this, "该房间已满", {50, 13}, {.size = 10, .colour = palette::red});
}
