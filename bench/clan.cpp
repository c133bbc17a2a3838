// The clan's longest lists open within one frame, and opening them again and again leaves nothing behind.
#include "logic/records/Clan.h"
#include "Benchmark.h"
#include "UI/clan/ClanDlg.h"
#include "UI/clan/war/ClanFightingDlg.h"
#include "app/Window.h"
#include "base/Log.h"
#include "core/Pair.h"
#include "files/Files.h"
#include "logic/DataManager.h"
#include "scene/Scene.h"
#include "scene/Stage.h"
#include "tools/Folders.h"

// Returns null when no window opens, and the benchmarks then end without a figure. The folders are
// set before the scene is made, so that pictures can be found.
static Scene* openScene() {
    if (!Window::open({960, 640})) return nullptr;
    files::setPackageDirectory(buildFolder() + "/package/");
    files::setResourceDirectory("Resources/640/");
    auto* scene = Scene::create();
    Stage::get().showScene(scene);
    return scene;
}

// open must return a dialog that is still open, since it is closed here. Whatever open does,
// events included, counts towards the time.
static void measure(const std::string& name, const std::function<Dialog*()>& open) {
    auto openAndClose = [&] {
        open()->close();
        // Frees the closed dialog within the same run, so that its cost is timed and its memory is
        // not taken for a leak.
        releasePool::drain();
    };
    openAndClose();  // reads the tables and pictures
    report(name, medianTime(50, openAndClose), 16);
    // 24 KB over 500 openings leaves about 49 bytes for each, less than one lost widget would
    // take.
    report(name + ", left behind by 500 more", kilobytesLeftBy(500, openAndClose), 24, "KB");
}

static const Benchmark clanLists("clan", [] {
    Scene* scene = openScene();
    if (!scene) return;
    for (int i = 0; i < 100; ++i)
        model().getClanMates().push_back(
            {.uId = 30001u + i, .name = format("道友%02d", i), .flag = std::uint8_t(i % 2)});
    for (int i = 0; i < 255; ++i)
        model().getClanDepotRecords().Records.push_back({.playerName = format("道友%02d", i), .itemID = 500 + i % 12});

    // The event stands in for the server's answer. It carries no data, as the lists are already in
    // the model, and it must follow ChangeMatePage so that the right page is showing when it
    // arrives.
    auto openPage = [scene](ClanDlg::MatePage page, EventType arrival) {
        ClanDlg* dialog = ClanDlg::create(scene);
        dialog->ChangeMatePage(page);
        EventManager::sharedEventManager()->fire(arrival);
        return dialog;
    };
    measure("clan: 100 members", [&] { return openPage(ClanDlg::Mates, EventType_ClanMatesArrived); });
    measure("clan: a log of 255 lines", [&] { return openPage(ClanDlg::DepotLog, EventType_ClanDepotRecordArrived); });
});

static const Benchmark warLists("clan-war", [] {
    Scene* scene = openScene();
    if (!scene) return;
    // Key and Rank are the same number, from 1 to 255.
    for (int i = 1; i <= 255; ++i) model().getClanRanks().RankItems[i] = {.Rank = i, .name = format("帮派%d", i)};
    measure("clan-war: 255 ranks", [scene] {
        ClanDlg* dialog = ClanDlg::create(scene);
        dialog->InitializeState(ClanDlg::WarTab);
        EventManager::sharedEventManager()->fire(EventType_ClanRanksArrived);
        return dialog;
    });

    ClanWarInSideFightInfo& war = model().getClanWarInSideFightInfo();
    war.dstName = "铁剑门";
    // Members are dealt to six fields in turn, so each field gets 15 a side.
    for (int i = 0; i < 90; ++i) {
        const std::string own = format("道友%02d", i), other = format("剑客%02d", i);
        const auto field = std::uint8_t(i % 6);
        war.playerNum1List.push_back(
            {.playerID = model().ownPlayerId() + i, .pname = own, .level = 45, .fightID = field, .status = 1});
        war.playerNum2List.push_back(
            {.playerID = 32001u + i, .pname = other, .level = 45, .fightID = field, .status = 1});
        // The first 18 pairs also fight, which makes three duels a field. Names and field are the
        // ones just put into the two lists, so duels and members agree: pair 7 meets in field 1,
        // as 道友07 against 剑客07.
        if (i < 18)
            war.BattleInfos[field].push_back(
                {.res = 1, .player1 = own, .pkind1 = 1, .player2 = other, .pkind2 = 2, .Id = 1000u + i});
    }
    measure("clan-war: 90 members a side, 18 duels", [scene] {
        ClanFightingDlg* dialog = ClanFightingDlg::create(scene);
        // Unlike the clan events above, this one carries a Pair, whose "type" says which part of
        // the war has arrived.
        Pair liveState;
        liveState.set("type", clanWar::LiveState);
        EventManager::sharedEventManager()->fire(EventType_ClanWarInSideArrived, liveState);
        return dialog;
    });
});
