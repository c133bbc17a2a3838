// The selection page is built anew for every tap on a row, and the materials for every melt: each has to fit into a
// frame.
#include <cstdio>

#include "Benchmark.h"
#include "UI/skill/SkillDlg.h"
#include "app/Window.h"
#include "core/Pair.h"
#include "files/Files.h"
#include "logic/DataManager.h"
#include "logic/records/Fighter.h"
#include "logic/records/Pack.h"
#include "logic/rules/SkillRules.h"
#include "scene/Scene.h"
#include "scene/Stage.h"
#include "tools/Folders.h"

static const Benchmark skills("skill", [] {
    if (!Window::open({960, 640})) return;
    files::setPackageDirectory(buildFolder() + "/package/");
    files::setResourceDirectory("Resources/640/");
    auto* scene = Scene::create();
    Stage::get().showScene(scene);
    // The reference leads to the record inside the model, so the arts added next are stored there
    // too.
    Fighter& fighter = model().getFighters()[5] = {.id = 5, .level = 70, .skills_1 = {{0, 101}, {1, 201}}};
    // Nine arts, 201 to 209, repeated up to a hundred entries; i = 1 gives 202, the one chosen
    // below.
    for (unsigned i = 0; i < 100; ++i) fighter.learncitta.push_back(201 + i % 9);
    model().getItems()[1410] = {1410, 100 * 99, 100 * 99};  // 200 full cells of a material for runes

    // The selection page appears only after this click, so opening the arts always includes
    // building it.
    auto openArts = [scene] {
        SkillDlg* dialog = SkillDlg::create(scene, SkillDlg::MindArts);
        dialog->onBtnCittaSwitchClick(SkillRules::SkillArt, 0);
        return dialog;
    };
    auto openRunes = [scene] { return SkillDlg::create(scene, SkillDlg::Runes); };
    // Wraps an action so that the pool is drained after it and the cost of freeing is timed as
    // well. The action is copied into the result, which can therefore outlive the argument.
    auto drained = [](auto act) { return [act] { act(), releasePool::drain(); }; };
    const auto arts = drained([=] { openArts()->close(); });
    const auto runes = drained([=] { openRunes()->close(); });
    auto both = [&] { arts(), runes(); };
    // One run of both pages reads what they need; it is printed but not judged.
    std::printf("skill: reading its tables and pictures: %.2f ms\n", medianTime(1, both));
    report("skill: opening 100 arts", medianTime(50, arts), 16);
    report("skill: opening 200 materials", medianTime(50, runes), 16);

    SkillDlg* dialog = openArts();
    report("skill: rebuilding 100 arts", medianTime(50, drained([dialog] { dialog->onBtnCittaChoose(202); })), 16);
    dialog->close();

    dialog = openRunes();
    // Fires the event of a finished melt without taking any material from the model, so that the
    // 200 cells are there for the next run.
    auto melted = [] {
        Pair news;
        news.set("flag", 1);
        EventManager::sharedEventManager()->fire(EventType_SkillStrengthen, news);
    };
    report("skill: rebuilding 200 materials", medianTime(50, drained(melted)), 16);
    dialog->close();

    // Each run opens both pages, which makes 400 openings in a round.
    report("skill: left behind by 200 more", kilobytesLeftBy(200, both), 24, "KB");
});
