// The drop list, the hall's cards and a room are built within one frame, and paging leaves nothing behind.
#include "logic/records/Copy.h"
#include "Benchmark.h"
#include "UI/common/widgets/SpriteButton.h"
#include "UI/copy/DropDlg.h"
#include "UI/team/TeamHallDlg.h"
#include "app/Hand.h"
#include "app/Window.h"
#include "core/Pair.h"
#include "files/Files.h"
#include "logic/DataManager.h"
#include "logic/records/Team.h"
#include "scene/Scene.h"
#include "scene/Stage.h"
#include "time/FrameLoop.h"
#include "tools/Folders.h"

// Drains the pool after each event, since no frame runs between the timed calls and whatever the
// handlers autorelease would pile up until the end.
static void fire(EventType type) {
    EventManager::sharedEventManager()->fire(type);
    releasePool::drain();
}

// Found before the package's table, whose list is shorter.
static void writeSixtyDrops() {
    std::string goods = "5001";
    // The string starts with 5001 and no comma, and the loop appends 5002 to 5060, which makes 60
    // goods.
    for (int item = 5002; item <= 5060; ++item) goods += "," + std::to_string(item);
    files::setWritableDirectory(buildFolder() + "/bench-copy/");
    files::write(buildFolder() + "/bench-copy/config/formMap.xml", "<maps><map id='1' goods='" + goods + "'/></maps>");
    // Matches the id of the map just written, so that a drop list for the current formation shows
    // these goods.
    model().getFormationInfo().formationID = 1;
}

static const Benchmark copy("copy", [] {
    if (!Window::open({960, 640})) return;
    files::setPackageDirectory(buildFolder() + "/package/");
    files::setResourceDirectory("Resources/640/");
    auto* scene = Scene::create();
    Stage::get().showScene(scene);

    // The table has to be on disk before the first drop list asks for it.
    writeSixtyDrops();
    const auto openDrops = [=] {
        DropDlg::creat(scene, DropType::Formation)->close();
        releasePool::drain();
    };
    // The median of 50 openings hides the slow first one, which may still read files.
    report("copy: a drop list of 60 items", medianTime(50, openDrops), 16);

    // Even divided into pages of six this leaves 1,000 pages, more than the 412 turns made below:
    // 12 to warm up and two rounds of 200.
    model().getCopyHallRoomsInfo().max = 6000;
    for (int place = 0; place < 6; ++place)
        model().getCopyHallRoomsInfo().CopyHallRooms[place].RoomMembers.assign(3, {.name = "道友甲乙", .headId = 3});
    // Stays open, since the update events have to reach it and the tap needs its button on the
    // screen.
    TeamHallDlg::creat(scene, 1);
    report("copy: six full cards", medianTime(50, [] { fire(EventType_CopyGroupHallRoomList_Update); }), 16);

    const auto turnPage = [] {
        hand::tap("common/page_next.png");
        fire(EventType_CopyGroupHallRoomList_Update);
        // Four frames of 0.2 seconds let 0.8 seconds pass, time for what the tap and the update
        // started to run before the next turn.
        for (int i = 0; i < 4; ++i) FrameLoop::get().frame(0.2f);
    };
    for (int i = 0; i < 12; ++i) turnPage();  // until the glyphs of all digits are known
    report("copy: left behind by 200 page turns", kilobytesLeftBy(200, turnPage), 64, "KB");

    CopyCurrentRoomInfo& room = model().getCopyCurrentRoomInfo();
    room.leaderId = model().ownPlayerId();
    // The loop counts with the record's own field, so a member is written at the index before the
    // count covers it, and the count ends at 3.
    for (; room.count < 3; ++room.count)
        room.CurrentRoomMemberInfos[room.count] = {
            .Id = 9, .name = "道友甲乙", .HeroInfos = std::list(5, HeroInfo{12, 70})};
    model().getCopyRoomsJoinIndex() = 7;
    // The event carries no data, so the room has to be complete in the model before it is fired.
    fire(EventType_CopyGroupJoinRoom);
    report("copy: a full room", medianTime(50, [] { fire(EventType_CopyGroupGetRoomInfo); }), 16);
});
