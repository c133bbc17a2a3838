// The bag and the compose dialog build their pages anew all the time, each within a frame.
#include "logic/records/Pack.h"
#include "Benchmark.h"
#include "UI/pack/ComposeDlg.h"
#include "UI/pack/PackDlg.h"
#include "app/Window.h"
#include "files/Files.h"
#include "logic/DataManager.h"
#include "logic/records/Item.h"
#include "scene/Scene.h"
#include "scene/Stage.h"
#include "tools/Folders.h"

static const Benchmark bag("pack", [] {
    if (!Window::open({960, 640})) return;
    files::setPackageDirectory(buildFolder() + "/package/");
    files::setResourceDirectory("Resources/640/");
    auto* scene = Scene::create();
    Stage::get().showScene(scene);
    for (int i = 0; i < 300; ++i) {
        // Pieces 30001 to 30300, of six kinds in turn, 2230 to 2235.
        model().getEquipments()[30001 + i] = {.eqId = std::uint16_t(2230 + i % 6), .itemId = std::uint32_t(30001 + i)};
    }
    // At 99 to a pile, the bound ones fill 100 cells and the unbound ones 200.
    model().getItems()[14] = {.itemId = 14, .bindingNum = 99 * 100, .unbindingNum = 99 * 200};  // 300 piles

    const auto open = [scene] {
        PackDlg::create(scene)->close();
        releasePool::drain();
    };
    report("pack: opening on 300 cells", medianTime(20, open), 16);

    // The reference keeps the dialog alive while the pool is drained between rebuilds, and even
    // after close.
    const RefPtr<PackDlg> dialog(PackDlg::create(scene));
    const auto rebuild = [&] {
        // Calls the handler of the tab directly, so the time is that of building the page, without
        // a tap.
        dialog->onTabListPageChanged(int(PackRules::Tab::Gear));
        releasePool::drain();
    };
    report("pack: rebuilding 300 pieces", medianTime(20, rebuild), 16);
    dialog->close();

    const RefPtr<ComposeDlg> compose(ComposeDlg::create(scene, eComposeType_BaoShi));
    const auto choose = [&] {
        compose->chooseResult(5002);
        releasePool::drain();
    };
    report("pack: rebuilding the gem page", medianTime(20, choose), 16);
    compose->close();

    // The two dialogs above are still held here, but equally in both rounds, so they do not add to
    // the growth.
    report("pack: growth over 200 openings", kilobytesLeftBy(200, open), 32, "KB");
});
