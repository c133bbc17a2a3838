// These screens are built anew on every answer of the server, so that has to fit into a frame.
#include <filesystem>

#include "Benchmark.h"
#include "UI/form/FormDlg.h"
#include "UI/hotel/HotelDlg.h"
#include "UI/practice/PracticingDlg.h"
#include "app/Window.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "core/Pair.h"
#include "files/Files.h"
#include "logic/DataManager.h"
#include "logic/records/Fighter.h"
#include "logic/records/Form.h"
#include "scene/Scene.h"
#include "scene/Stage.h"
#include "tools/Folders.h"

// Judges one screen in three ways: opening and closing it, redrawing it while it stays open, and
// the memory left by opening it repeatedly. Each call of open has to return a new dialog, because
// the function closes every one it gets.
static void measure(const std::string& what, const std::function<Dialog*()>& open, EventType redraw) {
    auto openAndClose = [&] {
        open()->close();
        releasePool::drain();
    };
    // This opening is not timed; it reads what the later ones find already loaded.
    openAndClose();
    report("form: opening " + what, medianTime(30, openAndClose), 16);

    Dialog* dialog = open();
    auto answer = [redraw] {
        // The event goes out with an empty payload, so a redraw has to take its content from the
        // model.
        Pair payload;
        EventManager::sharedEventManager()->fire(redraw, payload);
        releasePool::drain();
    };
    report("form: redrawing " + what, medianTime(30, answer), 16);
    dialog->close();
    report("form: left behind by 100 more", kilobytesLeftBy(100, openAndClose), 24, "KB");
}

static const Benchmark forms("form", [] {
    if (!Window::open({960, 640})) return;
    files::setPackageDirectory(buildFolder() + "/package/");
    files::setResourceDirectory("Resources/640/");
    const std::string folder = buildFolder() + "/bench-form/";
    files::setWritableDirectory(folder);
    std::string roster;
    // Ids 10 to 116 make 107 generals, whose potential falls from 1.90 to 0.84.
    for (int id = 10; id < 117; ++id)
        roster += format(R"(<general id="%d" name="散仙%d" career="1" potential="%.2f"/>)", id, id, 2 - id * 0.01);
    files::write(folder + "config/general.xml", "<generals>" + roster + "</generals>");
    // The tables are read only after the roster has been written to the writable directory, or
    // they would not contain it.
    tables().init();

    auto* scene = Scene::create();
    Stage::get().showScene(scene);
    for (std::uint16_t id = 5; model().getFighters().size() < 50; id = id == 5 ? 10 : id + 1)
        model().getFighters()[id] = {.id = id, .potential_1 = 1.6f, .level = 70};
    // The second numbers in data, 10, 5, 11, 12 and 13, are ids of fighters added just above.
    model().getForm() = {.id = 101, .data = {{6, 10}, {7, 5}, {8, 11}, {11, 12}, {13, 13}}, .list = {101, 201}};

    measure(
        "the editor", [scene] { return FormDlg::create(scene, /*tutorial*/ false); }, EventType_RankSetting);
    const auto openRoster = [scene] {
        HotelDlg* tavern = HotelDlg::create(scene);
        // Turning to the page is part of opening, so its cost is in the measured time too.
        tavern->onTabListPageChanged(2);
        return tavern;
    };
    measure("the roster", openRoster, EventType_HotelList);
    measure(
        "the practice", [scene] { return PracticingDlg::create(scene); }, EventType_PracticeOccupy);

    // The order matters: the writable directory changes first, so that reading the tables again
    // does not bring back the made-up generals, and the folder is deleted last, when the tables
    // have let go of it.
    files::setWritableDirectory("");
    tables().init();
    std::filesystem::remove_all(folder);
});
