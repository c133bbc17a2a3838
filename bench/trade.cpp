// The market's pages are built within one frame, however full the bag, and leave nothing behind.
#include "logic/records/Trade.h"
#include "Benchmark.h"
#include "UI/trade/TradeDlg.h"
#include "UI/trade/TradeSellDlg.h"
#include "app/Window.h"
#include "files/Files.h"
#include "logic/DataManager.h"
#include "logic/records/Pack.h"
#include "scene/Scene.h"
#include "scene/Stage.h"
#include "tools/Folders.h"

static const Benchmark trade("trade", [] {
    if (!Window::open({960, 640})) return;
    files::setPackageDirectory(buildFolder() + "/package/");
    files::setResourceDirectory("Resources/640/");
    auto* scene = Scene::create();
    Stage::get().showScene(scene);
    model().getItems()[502] = {.itemId = 502, .unbindingNum = 300 * 20};
    for (std::uint32_t id = 1; id <= 10; ++id) {
        model().getTradeSaleLists()[id] = {.id = id, .name = "Bob", .is = {.itemId = 500 + id, .itemNums = id}};
        model().getCurrentTradeSaleList().push_back({.id = id});
    }

    const auto market = [=] {
        TradeDlg* dialog = TradeDlg::create(scene, /*tab*/ 1);
        // Its page comes with the first answer, or with a tap on a tab.
        dialog->onTabListPageChanged(1);
        return dialog;
    };
    const std::pair<std::string, std::function<Node*()>> screens[] = {
        {"a sell tab of 300 cells", [=] { return TradeSellDlg::create(scene); }}, {"the market page", market}};
    for (const auto& [name, open] : screens) {
        const auto openAndClose = [&] {
            open()->removeFromParent();
            releasePool::drain();
        };
        report("trade: " + name, medianTime(50, openAndClose), 16);
        report("trade: " + name + ", left behind by 500 more", kilobytesLeftBy(500, openAndClose), 64, "KB");
    }
});
