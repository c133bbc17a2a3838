/*
 * Builds the page for one slot of a room, from the room info in the model. An empty slot gets a
 * recruit button; a taken one shows the member with his heroes, and a captain also sees arrows for
 * swapping and a button for kicking. Pages are not updated: CurrentRoomDlg makes new ones on each
 * room info, after it has stored whether the player is captain.
 */
#include "UI/team/RoomMemberPage.h"

#include <algorithm>

#include "UI/common/kit/ScreenKit.h"
#include "UI/team/CurrentRoomDlg.h"
#include "UI/team/TeamPieces.h"
#include "UI/team/TeamRequests.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/FighterConfig.h"
#include "config/ScreenTables.h"
#include "logic/DataManager.h"
#include "logic/records/Team.h"

static Colour nameColour(std::size_t color) {
    constexpr auto& colours = ScreenTables::roomMemberColors;
    // The index is unsigned, so a negative number turns into a huge one and also ends at the light
    // colour.
    return color < std::size(colours) ? colours[color] : UIAdapter::light;
}

RoomMemberPage* RoomMemberPage::create(CurrentRoomDlg* room, int slot) {
    auto* page = autoreleased(new RoomMemberPage(room));
    page->setContentSize(ui().getSize(124, 220));
    page->addChild(ColourLayer::create(Colour::black, page->getContentSize()));
    ui().drawFrameInRect(page, ui().getSize(-3, -3, 130, 226));
    team::putDividers(page, {67.2f, 53.2f, 40.2f, 27.2f, 14.2f, 0.5f});

    const auto& members = model().getCopyCurrentRoomInfo().CurrentRoomMemberInfos;
    if (!members.contains(slot)) {
        putPicture(page, "copy/headframe3.png", {50, 86.5f});
        putButton(page, "招募队友", {room, &CurrentRoomDlg::recruit}, {50, 6});
        return page;
    }
    page->showFighters(members.at(slot));
    page->showMember(members.at(slot));
    if (model().getCopyRoomIsCaptain()) page->showArrows(room, slot);
    return page;
}

void RoomMemberPage::showMember(const CurrentRoomMemberInfo& member) {
    team::putHead(this, "copy/headframe3.png", member.headId, {50, 86.5f}, 1.16f);
    team::putName(this, member.name, {50, 71.2f}, 70, 10, Colour::white)->setOutline(true);

    const bool leads = member.Id == model().getCopyCurrentRoomInfo().leaderId;
    const bool isReady = member.status != 0;
    // One mark at most is shown, and the leader's goes before the ready one. A member who neither
    // leads nor is ready has none.
    if (leads || isReady) putPicture(this, leads ? "copy/dui.png" : "copy/bei.png", {70.96f, 98.5f})->setAnchor({1, 1});
    // The leader's own page gets no kick button. The lambda keeps just the id, not the member,
    // whose record may be replaced.
    if (!leads && model().getCopyRoomIsCaptain())
        putButton(this, "踢出队伍", [id = member.Id] { team::requestKick(id); }, {50, 6})->setZ(3);
}

void RoomMemberPage::showFighters(const CurrentRoomMemberInfo& member) {
    constexpr int rows = 5;
    int row = 0;
    for (const HeroInfo& hero : member.HeroInfos) {
        if (row == rows) break;
        // Each row lies 13 lower than the one before: the third hero has row 2 and an offset of
        // 26, so his head is at 33.81. Heroes after the fifth are left out.
        const float down = 13 * float(row++);
        team::putHead(this, "copy/headframe2.png", int(hero.Id), {25.8f, 59.81f - down}, 0.61f);
        putText(this, tables().getFighterConfig()->getFighterInfo(int(hero.Id)).name, {60.8f, 61.63f - down},
                {.size = 9, .colour = nameColour(hero.color)});
        putText(this, format("Lv.%d", hero.lv), {60.8f, 57 - down}, {.size = 8, .colour = UIAdapter::light});
    }
}

void RoomMemberPage::showArrows(CurrentRoomDlg* room, int slot) {
    // The number of members limits the right arrow, so nobody is swapped into a seat beyond them.
    // With two members, slot 0 has only the right arrow and slot 1 only the left; with three, slot
    // 1 has both.
    const int taken = std::min(int(model().getCopyCurrentRoomInfo().CurrentRoomMemberInfos.size()), CopyRules::seats);
    const auto swapWith = [=](int other) { return Press(room, [=] { room->swap(slot, other); }); };
    if (slot > 0) putPictureButton(this, "copy/left1.png", swapWith(slot - 1), {12.3f, 74.5f});
    if (slot + 1 < taken) putPictureButton(this, "copy/right1.png", swapWith(slot + 1), {88, 74.5f});
}
